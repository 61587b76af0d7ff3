import type { CpBreakdown, EarningsHistory, EarningsLedger, MyEarnings } from '../api/earnings';
import type {
  AdminWithdrawRow,
  FullWithdrawQuota,
  RevealedAccount,
  WithdrawalDetail,
  WithdrawalLedger,
  WithdrawRequestResult,
  WithdrawRequestRow,
  WithdrawStatus,
} from '../api/inrWithdraw';
import type { RewardProgramStatus } from '../api/rewardProgram';
import type { BankMasterEntry } from '../api/wallet/banks';
import type { Reply } from './reply';

export interface WalletReplies {
  admin_inr_withdraw_decide: Reply<{ new_status: WithdrawStatus }>;
  admin_inr_withdraw_detail: Reply<WithdrawalDetail>;
  admin_inr_withdraw_ledger: { ok: true } & WithdrawalLedger;
  admin_inr_withdraw_list: { ok: true; items: AdminWithdrawRow[] };
  admin_inr_withdraw_reveal_account: Reply<RevealedAccount>;
  get_my_cp_breakdown: CpBreakdown;
  get_my_earnings_history: EarningsHistory | null;
  get_my_earnings_inr: MyEarnings;
  get_my_earnings_ledger: Reply<EarningsLedger>;
  get_my_withdrawable_inr: { ok: true; withdrawable_inr: number };
  inr_withdraw_create_request: Reply<WithdrawRequestResult, { redemption_percent: number }>;
  inr_withdraw_get_quota: Reply<FullWithdrawQuota>;
  inr_withdraw_user_cancel: Reply<{ refunded_inr: number }>;
  inr_withdraw_user_history: { ok: true; items: WithdrawRequestRow[] };
  list_bank_master: { ok: true; banks: BankMasterEntry[] };
  nc_redeem_coupon: Reply<{ credited_amount: number }>;
  reward_program_acknowledge: Reply;
  reward_program_status: { ok: true } & RewardProgramStatus;
  user_get_lifetime_earnings_ledger: Reply<EarningsLedger>;
}
