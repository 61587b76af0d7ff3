import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  call: {
    grant_verification_bonus: 'pays once a level',
    nc_redeem_coupon: 'pays who knows the code',
  },
  bannedAdd: {
    reward_program_acks: 'it only notes what was read',
  },
} satisfies OpenOnPurpose;
