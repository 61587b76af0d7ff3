// Withdrawals of earned rupees. Amounts are rupees, not paise, and no operation throws a backend error.
import '@/design/texts/wallet/refusals';
import { rpc } from '../rpc';
import { type Amount, formatNumber } from '../values/numbers';
import { resultOf } from './result';

export { watchRedemptionRate } from './wallet/redemptionRate';

export type PanStatus = 'NONE' | 'PENDING' | 'APPROVED' | 'REJECTED';
export type WithdrawStatus = 'pending' | 'approved' | 'paid' | 'rejected' | 'cancelled';
export type WithdrawMethod = 'bank' | 'upi';

/** What holds where a quota is silent. */
export const QUOTA_DEFAULTS = {
  redemption_percent: 95,
  balance_inr: 0,
  min_inr: 100,
  max_inr: 10_000,
  day_cap_inr: 10_000,
  day_used_inr: 0,
  month_cap_inr: 30_000,
  month_used_inr: 0,
  hold_days: 30,
  /** Up to this much came back to the person, and has only so many days left to wait. */
  returned_inr: 0,
  returned_hold_days: 30,
  velocity_max_per_hour: 1,
  velocity_max_per_day: 3,
  count_last_hour: 0,
  count_last_24h: 0,
};

export type FullWithdrawQuota = typeof QUOTA_DEFAULTS &
  Record<
    | 'level2'
    | 'pan_required'
    | 'require_full_name'
    | 'require_home_city'
    | 'require_home_neighborhood'
    | 'require_phone',
    boolean
  > & { is_frozen: boolean | null; pan_status: PanStatus; pan_note: string | null };
export type WithdrawQuota = Partial<FullWithdrawQuota> & { ok?: boolean };

export type WithdrawRequestRow = {
  id: string;
  user_id: string | null;
  status: WithdrawStatus;
  gross_inr: number;
  net_inr: number;
  redemption_percent: number;
  pool_return_inr: number;
  method: WithdrawMethod;
  /** A UPI id, or a bank with the account's last four digits. */
  destination: string | null;
  payee_name: string;
  city_id: string | null;
  requested_at: string;
  earliest_payout_at: string;
  days_remaining: number;
  paid_at: string | null;
  reject_reason: string | null;
  ifsc: string | null;
  /** Asked for again after a cancellation, it needn't wait from the start. */
  keeps_days: boolean;
};
export type WithdrawRequestResult = WithdrawRequestRow & { hold_days: number };

export type AdminWithdrawRow = WithdrawRequestRow & {
  full_name: string | null;
  payout_eligible: boolean;
  fraud_score: number;
  verification_level: number | null;
  risk_flags: string[];
  is_banned: boolean;
};

export const formatINR = (amount: Amount) => `₹${formatNumber(amount)}`;

export const getWithdrawQuota = () => resultOf(rpc('inr_withdraw_get_quota'));

export const getWithdrawableInr = () => resultOf(rpc('get_my_withdrawable_inr'));

export type PayoutDestination = {
  method: WithdrawMethod;
  bankName?: string | null;
  ifsc?: string;
  accountNumber?: string;
  accountHolder?: string;
  upiVpa?: string;
  upiHolder?: string;
};
type NewRequest = PayoutDestination & {
  amountInr: number;
  /** The rate that the person saw. If it has changed since, the request is refused with `rate_changed`. */
  shownPercent?: number;
  /** Sent twice with the same key, a form makes one request. */
  formKey?: string;
};

export const createWithdrawRequest = (request: NewRequest) =>
  resultOf(
    rpc('inr_withdraw_create_request', {
      p_amount_inr: Number(request.amountInr),
      p_method: request.method,
      p_bank_name: request.bankName || null,
      p_ifsc: request.ifsc || null,
      p_account_number: request.accountNumber || null,
      p_account_holder: request.accountHolder || null,
      p_upi_vpa: request.upiVpa || null,
      p_upi_holder: request.upiHolder || null,
      p_shown_percent: request.shownPercent ?? null,
      p_form_key: request.formKey ?? null,
    }),
  );

export const getWithdrawHistory = () => resultOf(rpc('inr_withdraw_user_history'));

export const cancelWithdrawRequest = (requestId: string) =>
  resultOf(rpc('inr_withdraw_user_cancel', { p_request_id: requestId }));

type Queue = { status?: WithdrawStatus | null; cityId?: string | null; limit?: number; offset?: number };

export const adminWithdrawList = ({ status, cityId, limit = 100, offset = 0, id }: Queue & { id?: string } = {}) =>
  resultOf(
    rpc('admin_inr_withdraw_list', {
      p_status: status ?? null,
      p_city_id: cityId ?? null,
      p_limit: limit,
      p_offset: offset,
      p_id: id,
    }),
  );

/** `from` and `to` are days, YYYY-MM-DD. */
type Log = Queue & { method?: WithdrawMethod | null; from?: string | null; to?: string | null; search?: string | null };

export type WithdrawalLedger = {
  items: AdminWithdrawRow[];
  totals: Record<'requests' | 'users' | 'paid_inr' | 'in_flight_inr' | 'pool_returned_inr' | 'returned_inr', number>;
  by_city: { city_id: string; requests: number; requested_inr: number; paid_inr: number }[];
  by_month: { month: string; requests: number; paid_inr: number }[];
};

export const adminWithdrawLedger = ({ limit = 100, offset = 0, ...filter }: Log = {}) =>
  resultOf(
    rpc('admin_inr_withdraw_ledger', {
      p_status: filter.status || null,
      p_city_id: filter.cityId || null,
      p_method: filter.method || null,
      p_from: filter.from || null,
      p_to: filter.to || null,
      p_search: filter.search || null,
      p_limit: limit,
      p_offset: offset,
    }),
  );

export type WithdrawalDetail = {
  request: AdminWithdrawRow;
  audit: { at: string; action: string; to: WithdrawStatus | null; actor: string | null; note: string | null }[];
  ledger: { at: string; type: string; note: string | null; inr: number }[];
};

export const adminWithdrawDetail = (requestId: string) =>
  resultOf(rpc('admin_inr_withdraw_detail', { p_request_id: requestId }));

export type RevealedAccount = Record<'account_number' | 'ifsc' | 'account_holder_name' | 'bank_name', string>;

/** Each call is written to the request's trail. */
export const adminRevealAccount = (requestId: string, reason: string | null = null) =>
  resultOf(rpc('admin_inr_withdraw_reveal_account', { p_request_id: requestId, p_reason: reason }));

type Decision = {
  requestId: string;
  action: 'approve' | 'reject' | 'mark_paid';
  note?: string | null;
  /** The request's status in the list that it is decided from. */
  seenStage?: string;
};

export const adminWithdrawDecide = ({ requestId, action, note = null, seenStage }: Decision) =>
  resultOf(
    rpc('admin_inr_withdraw_decide', {
      p_request_id: requestId,
      p_action: action,
      p_note: note,
      p_seen_stage: seenStage ?? null,
    }),
  );
