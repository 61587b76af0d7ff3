import { supabase } from '../../supabase';
import type { Id } from './types';

type Figures = 'sample_count' | 'avg_inr' | 'p25_inr' | 'median_inr' | 'p75_inr' | 'min_inr' | 'max_inr';
type Tier = Record<'neighborhood' | 'subcategory' | 'condition', string | null>;
export type PriceSignals = Record<Figures, number> & { used_filters: Tier | { broad: true } };
type Asked = Partial<Record<'module' | 'cityId' | 'categoryId' | 'subcategoryId' | 'neighborhoodId' | 'condition', Id>>;

const FIGURES = 'sample_count, avg_inr, p25_inr, median_inr, p75_inr, min_inr, max_inr';

/** What comparable listings cost, from the narrowest match that has three of them. Null where too few are known. */
export async function getPriceSignals({
  module,
  cityId,
  categoryId,
  ...asked
}: Asked = {}): Promise<PriceSignals | null> {
  if (!module || !cityId || !categoryId) return null;
  const rows = () =>
    supabase
      .from('v_listing_price_signals')
      .select<string, Record<Figures, number>>(FIGURES)
      .match({ module, city_id: cityId, category: categoryId });
  const [subcategory, condition] = [asked.subcategoryId || null, asked.condition || null];
  const tiers: Tier[] = [
    { neighborhood: asked.neighborhoodId || null, subcategory, condition },
    { neighborhood: null, subcategory, condition },
    { neighborhood: null, subcategory: null, condition },
    { neighborhood: null, subcategory: null, condition: null },
  ];
  for (const tier of tiers) {
    const query = rows();
    for (const [column, value] of Object.entries(tier)) query.filter(column, value ? 'eq' : 'is', value);
    const [row] = (await query.gte('sample_count', 3).limit(1)).data ?? [];
    if (row) return { ...row, used_filters: tier };
  }
  const [row] = (await rows().gte('sample_count', 2).order('sample_count', { ascending: false }).limit(1)).data ?? [];
  return row ? { ...row, used_filters: { broad: true } } : null;
}
