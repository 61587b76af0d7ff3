import { at, type TextKey } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import type { PlaceSort } from '@/lib/api/discover';
import type { Browse } from '@/shared/browse/useBrowse';

export type DiscoverFilters = {
  categoryId: string | null;
  neighborhoodId: string | null;
  neighborhoodName: string;
  openNow: boolean;
  /** Only owners whose subscription runs. */
  verifiedOnly: boolean;
};

export type PlaceBrowse = Browse<DiscoverFilters, PlaceSort>;

export const EMPTY_FILTERS: DiscoverFilters = {
  categoryId: null,
  neighborhoodId: null,
  neighborhoodName: '',
  openNow: false,
  verifiedOnly: false,
};

/** The category has a control of its own and isn't counted. */
export const countActiveFilters = (filters?: DiscoverFilters | null): number =>
  [filters?.neighborhoodId, filters?.openNow, filters?.verifiedOnly].filter(Boolean).length;

export const SORT_KEYS: readonly PlaceSort[] = ['feed_score', 'created_at', 'place_name'];

const SORT_TEXTS: Record<PlaceSort, { icon: Glyph; label: TextKey; hint: TextKey }> = {
  feed_score: { icon: 'trending-up', label: 'df_sort_popular', hint: 'df_sort_popular_hint' },
  created_at: { icon: 'sparkles-outline', label: 'df_sort_new', hint: 'df_sort_new_hint' },
  place_name: { icon: 'text-outline', label: 'df_sort_az', hint: 'df_sort_az_hint' },
};

export const getSortOptions = (lang = 'en') =>
  SORT_KEYS.map((key) => {
    const { icon, label, hint } = SORT_TEXTS[key];
    return { key, icon, label: at(label, lang), hint: at(hint, lang) };
  });

export const getSortLabel = (sort: string, lang = 'en'): string =>
  at(SORT_TEXTS[sort as PlaceSort]?.label ?? 'disc_sort', lang);
