import { rpc } from '../../rpc';

export const HOME_MODULES = ['rentals', 'jobs', 'market', 'events', 'discover', 'news'] as const;
export type HomeModule = (typeof HOME_MODULES)[number];

/** What each module can be narrowed by, and where that is kept. */
export const MODULE_FILTER_KINDS = {
  rentals: { categories: true, neighborhoods: true, store: 'module_filters' },
  jobs: { categories: true, neighborhoods: true, store: 'module_filters' },
  market: { categories: true, neighborhoods: true, store: 'module_filters' },
  news: { categories: true, neighborhoods: false, store: 'news_prefs' },
  events: { categories: true, neighborhoods: false, store: 'event_prefs' },
  discover: { categories: false, neighborhoods: false, store: null },
} as const;

/** Categories hold in every city; neighbourhoods are listed by city. */
type ModuleFilter = { categories: string[]; neighborhoods: Record<string, string[]> };
export type HomePrefs = { hiddenModules: HomeModule[]; filters: Partial<Record<HomeModule, ModuleFilter>> };
/** A module's filter in one city. An empty list lets everything through. */
export type FeedFilter = { categories: string[]; neighborhoods: string[] };
export type FeedFilters = Record<'rentals' | 'marketplace' | 'jobs', FeedFilter>;
type CityId = string | null | undefined;

export const EMPTY_HOME_PREFS: HomePrefs = { hiddenModules: [], filters: {} };

const isModule = (key: string): key is HomeModule => (HOME_MODULES as readonly string[]).includes(key);
const idsOf = (list: unknown) => (Array.isArray(list) ? list.filter(Boolean).map(String) : []);
const recordOf = (value: unknown) => (value && typeof value === 'object' ? value : {}) as Record<string, unknown>;

function prefsOf({ data, error }: { data: unknown; error: { message: string } | null }): HomePrefs {
  if (error) throw new Error(error.message, { cause: error });
  const { hidden_modules, module_filters } = recordOf(data);
  const filters: HomePrefs['filters'] = {};
  for (const [key, filter] of Object.entries(recordOf(module_filters))) {
    const { categories, neighborhoods } = recordOf(filter);
    const byCity = Object.entries(recordOf(neighborhoods)).map(([city, ids]) => [city, idsOf(ids)]);
    if (isModule(key)) filters[key] = { categories: idsOf(categories), neighborhoods: Object.fromEntries(byCity) };
  }
  return { hiddenModules: idsOf(hidden_modules).filter(isModule), filters };
}

const readHomePrefs = async () => prefsOf(await rpc('home_prefs_get'));

/** Never fails: without an answer the feed shows everything. */
export const getHomePrefs = () => readHomePrefs().catch(() => EMPTY_HOME_PREFS);

export const saveHiddenModules = async (keys: string[]) =>
  prefsOf(await rpc('home_prefs_update', { p_hidden: keys.filter(isModule), p_filters: null }));

export function withHidden(prefs: HomePrefs, key: HomeModule, isHidden: boolean): HomePrefs {
  const others = prefs.hiddenModules.filter((hidden) => hidden !== key);
  return { ...prefs, hiddenModules: isHidden ? [...others, key] : others };
}

// A save replaces a whole part of the record. Both saves below read it first: what the screen holds may be the empty
// record of a failed read, and would wipe the stored choices.

export const setModuleHidden = async (key: HomeModule, isHidden: boolean) =>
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
  return prefsOf(await rpc('home_prefs_update', { p_hidden: null, p_filters: filters }));
}

export const filterForModule = ({ filters }: HomePrefs, key: HomeModule, cityId: CityId): FeedFilter => ({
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
