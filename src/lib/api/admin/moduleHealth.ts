import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type ModuleHealthRow = {
  module: string;
  score: number;
  count: number;
  prev_count: number;
  /** Null where the span before had nothing. */
  delta_pct: number | null;
  backlog: number;
  conversions: number;
};
export type ModuleHealth = { modules: ModuleHealthRow[] };

type Span = { p_from: string | null; p_to: string | null };

/** Without a span: the last 30 days. */
export const adminModuleHealth = (cityId: string | null, span: Span = { p_from: null, p_to: null }) =>
  dataOf(rpc('admin_module_health', { ...span, p_city_id: cityId }));
