import { rpc } from '../../rpc';
import { idsBeginningWith } from '../../values/idsBeginningWith';
import { dataOf } from '../result';

// All amounts are whole credits, whatever the fields are called.

export const TX_PAGE_SIZE = 50;

/** In: what people spent. Out: what was minted for them. */
export type FlowGroup = { count: number; in_paise: number; out_paise: number; net_paise: number };
export type CityFlow = FlowGroup & { city_id: string; name: string };

export type AdminTxRow = {
  tx_id: string;
  is_mint: boolean;
  kind: string;
  related_table: string | null;
  from_user_id: string | null;
  from_handle: string | null;
  to_user_id: string | null;
  to_handle: string | null;
  created_at: string;
  city_id: string | null;
  /** Whole credits, or paise where the currency is 'MONEY'. */
  amount_paise: number;
  currency: 'NC' | 'MONEY';
  from_system_key: string | null;
  to_system_key: string | null;
};

export type TxWindowPage = {
  rows: AdminTxRow[];
  by_kind: { kind: string; amount_paise: number; count: number }[];
  by_city: CityFlow[];
  total_amount_paise: number;
  total_count: number;
};

/** Days by India's clock, as "2025-03-05". Both belong to the range. */
export type DayRange = { first: string; last: string };
export type TxFilter = {
  range: DayRange;
  cityId: string | null;
  type: string | null;
  /** As people read it at a payment, such as NV-B91A0A2C. It is looked for on all days and in all cities. */
  reference?: string;
};

const NO_MOVES: TxWindowPage = { rows: [], by_kind: [], by_city: [], total_amount_paise: 0, total_count: 0 };

export async function adminTxListWindow(direction: string, filter: TxFilter, page: number) {
  const { range, cityId, type, reference } = filter;
  const ids = reference ? idsBeginningWith(reference.replace(/^\s*(NV-?)?|\s/gi, '')) : null;
  if (reference && !ids) return NO_MOVES;
  const chosen = ids
    ? { p_from: '-infinity', p_lowest_id: ids.lowest, p_highest_id: ids.highest }
    : {
        p_city_id: cityId,
        p_tx_type: type,
        p_from: new Date(`${range.first}T00:00:00+05:30`).toISOString(),
        p_to: new Date(`${range.last}T23:59:59.999+05:30`).toISOString(),
      };
  const part = { p_window: 'day', p_limit: TX_PAGE_SIZE, p_offset: page * TX_PAGE_SIZE };
  return dataOf(rpc('admin_tx_list_window', { p_direction: direction, ...part, ...chosen }));
}

export type TopUser = {
  user_id: string;
  handle: string;
  full_name: string | null;
  count: number;
  amount_paise: number;
};

export type CityBreakdown = Omit<FlowGroup, 'count'> & {
  city_name: string | null;
  tx_count: number;
  by_neighborhood: (FlowGroup & { neighborhood_id: string; name: string | null })[];
  /** `module` is the table that the moves belong to. */
  by_module: (FlowGroup & { module: string | null })[];
  by_kind: (FlowGroup & { kind: string })[];
  top_in_users: TopUser[];
  top_out_users: TopUser[];
  daily_series: { day: string; net_paise: number }[];
};

export const adminTxCityBreakdown = (cityId: string, window: string) =>
  dataOf(rpc('admin_tx_city_breakdown', { p_city_id: cityId, p_window: window }));

export type NcLog = {
  full_name: string | null;
  city_name: string | null;
  neighborhood_name: string | null;
  totals: { in: number; out: number; net: number };
  rows: {
    tx_id: string;
    direction: 'in' | 'out';
    kind: string;
    peer_handle: string | null;
    note: string | null;
    created_at: string;
    amount_paise: number;
  }[];
};

export const adminUserNcLog = (userId: string, direction: string) =>
  dataOf(rpc('admin_user_nc_log', { p_user_id: userId, p_direction: direction, p_limit: 200 }));
