import { rpc } from '../../rpc';
import { type Moment, toDate } from '../../values/dates';
import { dataOf } from '../result';

// Reports on the whole ledger. What is left out of a filter, or empty, does not filter.

type Span = { from?: Moment; to?: Moment };
type Filter = Span & { currency?: string | null; cityId?: string | null };

export const toISOOrNull = (moment: Moment) => (moment ? (toDate(moment)?.toISOString() ?? null) : null);

const span = ({ from, to }: Span) => ({ p_from: toISOOrNull(from), p_to: toISOOrNull(to) });
const filter = (given: Filter) => ({
  ...span(given),
  p_currency: given.currency || null,
  p_city_id: given.cityId || null,
});

export const adminGetDashboard = () => dataOf(rpc('admin_get_dashboard'));

export const adminListWalletTransactions = ({ currency, limit }: { currency?: string; limit?: number } = {}) =>
  dataOf(
    rpc('admin_list_wallet_transactions', {
      // "CREDITS" is the old code of NC.
      p_currency: !currency || currency === 'CREDITS' ? 'NC' : currency,
      p_limit: limit || 200,
    }),
  );

/** By currency. */
export const adminTxKpis = (given: Filter = {}) => dataOf(rpc('admin_tx_kpis', filter(given)));

export const adminTxDaily = (given: Filter = {}) => dataOf(rpc('admin_tx_daily', filter(given)));

export const adminTxBreakdown = (given: Filter & { groupBy?: 'type' | 'module' } = {}) =>
  dataOf(rpc('admin_tx_breakdown', { ...filter(given), p_group_by: given.groupBy || 'type' }));

export const adminTxTopUsers = (given: Filter & { direction?: 'paid' | 'received'; limit?: number } = {}) =>
  dataOf(
    rpc('admin_tx_top_users', { ...filter(given), p_direction: given.direction || 'paid', p_limit: given.limit || 10 }),
  );

export const adminTxByCity = (given: Omit<Filter, 'cityId'> & { limit?: number } = {}) =>
  dataOf(rpc('admin_tx_by_city', { ...span(given), p_currency: given.currency || null, p_limit: given.limit || 25 }));

export const adminListCitiesWithTx = (given: Span = {}) => dataOf(rpc('admin_list_cities_with_tx', span(given)));

export async function adminTxDetail({ txId }: { txId?: string } = {}) {
  if (!txId) throw new Error('Missing txId');
  return dataOf(rpc('admin_tx_detail', { p_tx_id: txId }));
}
