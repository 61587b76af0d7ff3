import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  call: {
    grant_verification_bonus: 'pays once a level',
    nc_redeem_coupon: 'pays who knows the code',
  },
  ownMatter: {
    'admin_earning_distribute_inr: pool_shares': 'points decide who gets what',
    'admin_earning_distribute_inr: wallets': 'points decide who gets what',
  },
  onHoldAdd: {
    wallet_transactions: 'credits still come in; a frozen wallet pays nothing',
  },
  bannedAdd: {
    reward_program_acks: 'it only notes what was read',
  },
  unread: {
    'nc_purchases.provider_order_id': "finds a payment in the store's books",
    'reward_program_acks.app_version': 'a proof of what was agreed to',
  },
} satisfies OpenOnPurpose;
