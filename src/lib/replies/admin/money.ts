/*
 * Types the answers of the procedures that grant, move, list and total credits and rupees. Changes
 * answer through `Reply`, while many reads give their array or object directly, so a caller must
 * know which of the two it holds. `Sum` and `LedgerEntry` are each used by several procedures, and
 * an edit to either reaches them all.
 */
import type { CreditsCouponRow } from '../../api/admin/coupons';
import type { CityBreakdown, NcLog, TxWindowPage } from '../../api/admin/creditDrills';
import type { EarningDistributionResult, EarningPoolStatus } from '../../api/admin/earningPoolApi';
import type { SystemWalletSummary } from '../../api/admin/today';
import type { Json, Tables } from '../../database';
import type { Reply } from '../reply';

/**
 * `Sum<'day' | 'currency'>` gives two strings, `day` and `currency`, beside a count and an amount.
 * Keys passed in cannot be null, which is why `admin_tx_breakdown` adds its nullable `key`
 * separately.
 */
type Sum<Key extends string> = Record<Key, string> & { count: number; amount_paise: number };

/**
 * The template multiplies two unions into four names: `from_user_id`, `from_system_key`,
 * `to_user_id` and `to_system_key`. Each may be null, so check a side before using it.
 */
type LedgerEntry = Record<'tx_id' | 'created_at' | 'currency' | 'tx_type', string> &
  Record<
    `${'from' | 'to'}_${'user_id' | 'system_key'}` | 'related_table' | 'related_id' | 'note' | 'city_id',
    string | null
  > & { amount_paise: number; meta: Json };

/** What the console's pages about credits and rupees read and change. */
export interface MoneyReplies {
  admin_adjust_system_wallet: Reply<{ tx_id: string }>;
  admin_analytics_nc_economy: {
    totals: Record<'minted' | 'spent' | 'circulated' | 'system_balance', number>;
    by_source: { source: string; amount: number }[];
  };
  admin_create_credits_coupon: Reply<{ coupon_id: string }>;
  admin_delete_credits_coupon: Reply;
  admin_earning_distribute_inr: Reply<EarningDistributionResult>;
  admin_earning_pool_status: Reply<EarningPoolStatus>;
  admin_get_dashboard: Record<'users' | 'banned_users' | 'waiting_decisions', number> & {
    system_wallets: Record<string, number>;
  };
  admin_grant_nc_to_user: Reply<{ amount_nc: number; tx_id: string }>;
  admin_list_cities_with_tx: { id: string; name: string; count: number }[];
  admin_list_credits_coupons: CreditsCouponRow[];
  admin_list_module_fees: Tables<'app_fees'>[];
  admin_list_wallet_transactions: LedgerEntry[];
  /**
   * Null differs from 0 days: a fallback such as `?? 0` would show a missing figure as a runway
   * that has run out.
   */
  admin_nc_runway: { runway_days: number | null; avg_daily_mint_paise: number };
  admin_nc_top_edges: {
    /**
     * Expands to `from_user_id`, `from_handle`, `to_user_id` and `to_handle`, none of them
     * nullable, unlike the sides of a `LedgerEntry`.
     */
    rows: (Record<`${'from' | 'to'}_${'user_id' | 'handle'}`, string> & Record<'amount_paise' | 'tx_count', number>)[];
  };
  admin_nc_velocity: { velocity_ratio: number };
  admin_set_city_pool_inr: Reply;
  admin_set_module_fee: Reply;
  admin_system_wallet_summary: SystemWalletSummary;
  /** Without a module a move belongs to none. */
  admin_take_back_grant: Reply<{ amount_nc: number }>;
  admin_tx_breakdown: (Sum<'currency'> & { key: string | null })[];
  admin_tx_by_city: Sum<'city_id' | 'name' | 'currency'>[];
  admin_tx_city_breakdown: CityBreakdown;
  admin_tx_daily: Sum<'day' | 'currency'>[];
  /**
   * One entry in the shape of the list's rows, or null, which has to be ruled out before a field
   * is read.
   */
  admin_tx_detail: LedgerEntry | null;
  /** By currency. */
  admin_tx_kpis: Record<string, Record<'count' | 'amount_paise' | 'payers' | 'payees', number>>;
  admin_tx_list_window: TxWindowPage;
  admin_tx_top_users: Sum<'user_id' | 'handle' | 'currency'>[];
  admin_user_nc_log: NcLog;
}
