/*
 * Finds pages and settings of the console from what an admin types. The screens are derived from
 * the section tables, the settings are listed by hand, and every entry carries the target to
 * navigate to. `findPlaces` first looks for the query in labels and paths; only if neither group
 * has a match does it turn to the synonyms in `finderWords`. The order of the tables decides the
 * order of equal matches, and so which of them survive the cut.
 */
import { MODULE_NAMES } from '../kit/moduleNames';
import { ALSO_CALLED, isCalled, SETTINGS_ALSO_CALLED } from './finderWords';
import type { AdminRouteTarget } from './routeTarget';
import { ADMIN_SECTIONS, ADMIN_SUBS, type SectionKey } from './sections';

export type FinderEntry = { id: string; tag: string; label: string; path: string; target: AdminRouteTarget };

/**
 * The ids made here, such as `MONEY:FEES`, are the keys of `ALSO_CALLED`, so a renamed tab key
 * must be renamed there too.
 */
const buildScreenIndex = () =>
  ADMIN_SECTIONS.flatMap(({ key: section, label: name }): FinderEntry[] => {
    const subs = ADMIN_SUBS[section];
    // A section without tabs, such as Today, is itself the one page, and its id is the bare
    // section key.
    if (!subs) return [{ id: section, tag: name.slice(0, 2), label: name, path: name, target: { section } }];
    return subs.map(({ key: sub, label }) => ({
      id: `${section}:${sub}`,
      tag: label.slice(0, 2),
      label,
      path: `${name} › ${label}`,
      target: { section, sub },
    }));
  });
/**
 * Built once when the module loads, in the order of the sections and their tabs.
 */
const SCREENS = buildScreenIndex();

/**
 * The id is also the key into `SETTINGS_ALSO_CALLED`. Without a tool the target has no `tool`
 * property at all, since spreading undefined adds nothing.
 */
const shortcut = (
  ...[id, label, path, section, sub, tool]: [string, string, string, SectionKey, string, string?]
): FinderEntry => ({
  id,
  tag: '⚙',
  label,
  path,
  target: { section, sub, ...(tool && { tool }) },
});

/**
 * The target names no `sub`, so the Modules section keeps the tab it was left on; `moduleKind` and
 * `tool` say what to open in it.
 */
const inModule = (id: string, label: string, moduleKind: string, tool: string): FinderEntry => ({
  id,
  tag: '⚙',
  label,
  path: `Modules › ${MODULE_NAMES[moduleKind]} › Manage`,
  target: { section: 'MODULES', moduleKind, tool },
});

/** Where each setting is edited. */
const SETTINGS_SHORTCUTS = [
  shortcut('set_fees', 'Withdraw fee & per-module fees', 'Money › Fees — the only place fees live', 'MONEY', 'FEES'),
  shortcut('set_v3fees', 'V3 fee matrix', 'System › V3 config — reads the same values as Money › Fees', 'SYSTEM', 'V3'),
  shortcut('set_forms', 'Magic form schemas', 'System › V3 config', 'SYSTEM', 'V3'),
  shortcut('set_bridges', 'Module bridge rules', 'System › V3 config', 'SYSTEM', 'V3'),
  shortcut('set_ratings', 'Rating parameters', 'System › V3 config', 'SYSTEM', 'V3'),
  shortcut('set_cities', 'Cities & city thresholds', 'System › Cities', 'SYSTEM', 'CITIES'),
  shortcut('set_ab', 'Experiments / A-B', 'System › Experiments', 'SYSTEM', 'AB'),
  shortcut('set_optin', 'Notification opt-ins (DPDP)', 'Reach › Opt-ins', 'REACH', 'OPTIN'),
  shortcut('set_coupons', 'Coupons & direct NC grants', 'Money › Coupons & NC', 'MONEY', 'NC'),
  shortcut('set_fraud', 'Fraud rules & signals', 'Money › Fraud', 'MONEY', 'FRAUD'),
  shortcut('set_mods', 'Moderator applications & roster', 'People › Moderators', 'PEOPLE', 'MODERATORS'),
];

/** Settings within a page, which only their own words find. */
const WITHIN_PAGES: (FinderEntry & { words: string })[] = [
  {
    ...shortcut('in_version', 'App version & updates', 'System › Health › App version', 'SYSTEM', 'HEALTH', 'VERSION'),
    words: 'versions updates upgrade old app force minimum store',
  },
  {
    ...shortcut('in_media', 'Media clean-up', 'System › Health › Media', 'SYSTEM', 'HEALTH', 'MEDIA'),
    words: 'media uploads photos storage files cleanup unused',
  },
  {
    ...inModule('in_quota', 'Listing quota', 'marketplace', 'quota'),
    words: 'quota listing limit listings per user marketplace',
  },
  {
    ...inModule('in_market_prices', 'Marketplace unlock prices', 'marketplace', 'prices'),
    words: 'unlock price prices chat contact marketplace category',
  },
  {
    ...inModule('in_place_limit', 'Daily post limit of places', 'discover', 'config'),
    words: 'daily post limit places discover thresholds votes',
  },
  {
    ...inModule('in_refunds', 'Rental refunds', 'rentals', 'refunds'),
    words: 'refunds rentals cancelled money back',
  },
  {
    ...inModule('in_penalties', 'Penalties & rewards of jobs', 'jobs', 'penalties'),
    words: 'penalty penalties strikes fines reputation jobs',
  },
  ...['discover', 'events', 'marketplace'].map((kind) => ({
    ...inModule(`in_city_fee_${kind}`, 'Unlock fee by city', kind, 'cityFees'),
    words: `city fee fees price prices unlock by per for one ${kind}`,
  })),
];

/** 2 for a text that begins with the query, 1 for one that holds it, else -1. */
function score(text: string, query: string): number {
  // Only the text is lowered here, so the query must come in lower case already, as `findPlaces`
  // passes it.
  const at = text.toLowerCase().indexOf(query);
  if (at < 0) return -1;
  return at === 0 ? 2 : 1;
}

/**
 * An entry counts by the better of its label and its path. For "money", Coupons scores 2 because
 * its path begins with it, while the V3 fee matrix scores 1 because its path only mentions it.
 */
function best(entries: FinderEntry[], query: string, most: number) {
  const scoring = (points: number) =>
    entries.filter(({ label, path }) => Math.max(score(label, query), score(path, query)) === points);
  // An entry has exactly one best score, so the two groups can't share one, and the cut drops the
  // weaker matches first.
  return [...scoring(2), ...scoring(1)].slice(0, most);
}

/** For what is in no label and no path. */
const byOtherWords = (query: string) => ({
  settings: [
    ...WITHIN_PAGES.filter(({ words }) => isCalled(words, query)),
    ...SETTINGS_SHORTCUTS.filter(({ id }) => isCalled(SETTINGS_ALSO_CALLED[id] ?? '', query)),
  ].slice(0, 6),
  screens: SCREENS.filter(({ id, label }) => isCalled(`${ALSO_CALLED[id]} ${label}`, query)).slice(0, 8),
});

/** The console's own places that match what was typed. */
export function findPlaces(typed: string) {
  const query = typed.trim().toLowerCase();
  // A blank query offers Today and the first six Review tabs, and no settings.
  if (!query) return { settings: [], screens: SCREENS.slice(0, 7) };
  const found = { settings: best(SETTINGS_SHORTCUTS, query, 6), screens: best(SCREENS, query, 8) };
  // One hit in either group is enough to skip the synonyms. "quota" is in no label or path
  // searched above, so it falls through and finds the listing quota by its words.
  return found.settings.length + found.screens.length > 0 ? found : byOtherWords(query);
}
