import { rpc } from '../rpc';
import type { AppSearchResult } from '../search/searchResult';
import { romanize, tokens } from '../search/searchTokens';
import { applyVoiceKeywords } from '../voice/voiceKeywords';
import { resultOf } from './result';

export { v3EnsureQueryVector as searchVector } from './jobs/queryVector';

export type SearchRequest = {
  q?: string;
  cityId?: string | null;
  module?: string;
  category?: string | null;
  subcategory?: string | null;
  /** A word that finds too, below what the query itself finds. */
  also?: string;
  limit?: number;
  offset?: number;
};
type LogEntry = { q: string; cityId?: string | null; results?: number; topModule?: string | null };

const NOTHING = {
  mode: 'search',
  modules: [],
  categories: [],
  subcategories: [],
  groups: [],
  items: [],
  total: 0,
  completions: [],
  trending: [],
  did_you_mean: null,
};

/** Other forms of a query's words: English for Hindi ones, and Latin letters for Devanagari. */
export function searchAlternates(q: string): string[] {
  const own = tokens(q);
  const forms = [...own, ...tokens(applyVoiceKeywords(q).query)].flatMap((word) => [word, romanize(word)]);
  return [...new Set(forms)].filter((word) => word.length > 1 && !own.includes(word)).slice(0, 10);
}

/** Searches everything in a city. An empty query gives its counts and popular terms, or browses a module. Never throws. */
export async function searchApp(request: SearchRequest): Promise<AppSearchResult> {
  const { cityId, module, category = null, subcategory = null, also, limit = 20, offset = 0 } = request;
  if (!cityId) return { ...NOTHING, ok: false, error: 'city_required' };
  const q = (request.q ?? '').slice(0, 120);
  const found = await resultOf(
    rpc('app_search', {
      p_q: q,
      p_city_id: cityId,
      p_module: module || 'all',
      p_category: category,
      p_subcategory: subcategory,
      p_alt: [...(also ? [also] : []), ...searchAlternates(q)].slice(0, 10),
      p_limit: limit,
      p_offset: offset,
    }),
    'search_failed',
  );
  return { ...NOTHING, ...found };
}

/** Nobody waits for it, and a failure is ignored. */
export function logSearch({ q, cityId, results, topModule = null }: LogEntry): void {
  const query = q.trim().slice(0, 80);
  if (!cityId || query.length < 2) return;
  const entry = { p_q: query, p_city_id: cityId, p_results: Number(results) || 0, p_top_module: topModule };
  rpc('app_search_log', entry).catch(() => {});
}
