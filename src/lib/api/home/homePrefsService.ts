import type { ItemModule } from '@/constants/modules';
import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { dataOf, unlessRefused } from '../result';

/** What each module can be narrowed by on Home, and where that is kept. They stand there in this order. */
export const MODULE_FILTER_KINDS = {
  rentals: { categories: true, neighborhoods: true, store: 'module_filters' },
  jobs: { categories: true, neighborhoods: true, store: 'module_filters' },
  market: { categories: true, neighborhoods: true, store: 'module_filters' },
  events: { categories: true, neighborhoods: false, store: 'event_prefs' },
  discover: { categories: false, neighborhoods: false, store: null },
  news: { categories: true, neighborhoods: false, store: 'news_prefs' },
} as const satisfies Record<ItemModule, { categories: boolean; neighborhoods: boolean; store: string | null }>;
export const HOME_MODULES = Object.keys(MODULE_FILTER_KINDS) as ItemModule[];

/** Categories hold in every city; neighbourhoods are listed by city. */
type ModuleFilter = { categories: string[]; neighborhoods: Record<string, string[]> };
export type HomePrefs = { hiddenModules: ItemModule[]; filters: Partial<Record<ItemModule, ModuleFilter>> };
/** A module's filter in one city. An empty list lets everything through. */
export type FeedFilter = { categories: string[]; neighborhoods: string[] };
export type FeedFilters = Record<'rentals' | 'marketplace' | 'jobs', FeedFilter>;
type CityId = string | null | undefined;

export const EMPTY_HOME_PREFS: HomePrefs = { hiddenModules: [], filters: {} };

const isModule = (key: string): key is ItemModule => (HOME_MODULES as readonly string[]).includes(key);
const idsOf = (list: unknown) => (Array.isArray(list) ? list.filter(Boolean).map(String) : []);
const recordOf = (value: unknown) => (value && typeof value === 'object' ? value : {}) as Record<string, unknown>;

function prefsOf({ hidden_modules, module_filters }: Replies['home_prefs_get']): HomePrefs {
  const filters: HomePrefs['filters'] = {};
  for (const [key, filter] of Object.entries(module_filters)) {
    const { categories, neighborhoods } = recordOf(filter);
    const byCity = Object.entries(recordOf(neighborhoods)).map(([city, ids]) => [city, idsOf(ids)]);
    if (isModule(key)) filters[key] = { categories: idsOf(categories), neighborhoods: Object.fromEntries(byCity) };
  }
  return { hiddenModules: hidden_modules.filter(isModule), filters };
}

const readHomePrefs = async () => prefsOf(await dataOf(rpc('home_prefs_get')));

export const getHomePrefs = () => unlessRefused(readHomePrefs(), EMPTY_HOME_PREFS);

export const saveHiddenModules = async (keys: string[]) =>
  prefsOf(await dataOf(rpc('home_prefs_update', { p_hidden: keys.filter(isModule), p_filters: null })));

export function withHidden(prefs: HomePrefs, key: ItemModule, isHidden: boolean): HomePrefs {
  const others = prefs.hiddenModules.filter((hidden) => hidden !== key);
  return { ...prefs, hiddenModules: isHidden ? [...others, key] : others };
}

// A save replaces a whole part of the record. Both saves below read it first: what the screen holds may be the empty
// record of a failed read, and would wipe the stored choices.

export const setModuleHidden = async (key: ItemModule, isHidden: boolean) =>
  saveHiddenModules(withHidden(await readHomePrefs(), key, isHidden).hiddenModules);

/** Replaces the module's categories everywhere, and its neighbourhoods in this city only. */
export async function saveModuleFilter(key: string, cityId: CityId, selection: FeedFilter): Promise<HomePrefs> {
  if (!isModule(key)) throw new Error('unknown module');
  if (MODULE_FILTER_KINDS[key].store !== 'module_filters') throw new Error('module has no module_filters store');
  const { filters } = await readHomePrefs();
  const categories = idsOf(selection.categories);
  const byCity = { ...filters[key]?.neighborhoods, ...(cityId && { [cityId]: idsOf(selection.neighborhoods) }) };
  const chosen = Object.entries(byCity).filter(([, ids]) => ids.length > 0);
  if (categories.length + chosen.length > 0) filters[key] = { categories, neighborhoods: Object.fromEntries(chosen) };
  else delete filters[key];
  return prefsOf(await dataOf(rpc('home_prefs_update', { p_hidden: null, p_filters: filters })));
}

export const filterForModule = ({ filters }: HomePrefs, key: ItemModule, cityId: CityId): FeedFilter => ({
  categories: filters[key]?.categories ?? [],
  neighborhoods: filters[key]?.neighborhoods[cityId ?? ''] ?? [],
});

export const hasFilter = (filter?: FeedFilter) => Boolean(filter?.categories.length || filter?.neighborhoods.length);

export const isModuleHidden = ({ hiddenModules }: HomePrefs, key: string) =>
  isModule(key) && hiddenModules.includes(key);

export const feedFiltersFor = (prefs: HomePrefs, cityId: CityId): FeedFilters => ({
  rentals: filterForModule(prefs, 'rentals', cityId),
  marketplace: filterForModule(prefs, 'market', cityId),
  jobs: filterForModule(prefs, 'jobs', cityId),
});
