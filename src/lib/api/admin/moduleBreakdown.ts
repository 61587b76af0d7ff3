import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type ModuleBreakdown = {
  total: number;
  top_categories: { category: string; count: number }[];
  by_city: { city_id: string; name: string; count: number }[];
};

export type ModuleFunnel = Record<'posted' | 'converted' | 'sell_through_pct' | 'avg_lifespan_days', number> & {
  /** Null where nothing counts them. */
  views: number | null;
};

export const adminModuleCategoryBreakdown = (kind: string, window: string) =>
  dataOf(rpc('admin_module_category_breakdown', { p_kind: kind, p_window: window, p_city_id: null }));

export const adminModuleFunnel = (kind: string, window: string) =>
  dataOf(rpc('admin_module_funnel', { p_kind: kind, p_window: window }));
