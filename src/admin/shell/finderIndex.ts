import type { AdminRouteTarget } from './routeTarget';
import { ADMIN_SECTIONS, ADMIN_SUBS, type SectionKey } from './sections';

export type FinderEntry = { id: string; tag: string; label: string; path: string; target: AdminRouteTarget };

const buildScreenIndex = () =>
  ADMIN_SECTIONS.flatMap(({ key: section, label: name }): FinderEntry[] => {
    const subs = ADMIN_SUBS[section];
    if (!subs) return [{ id: section, tag: name.slice(0, 2), label: name, path: name, target: { section } }];
    return subs.map(({ key: sub, label }) => ({
      id: `${section}:${sub}`,
      tag: label.slice(0, 2),
      label,
      path: `${name} › ${label}`,
      target: { section, sub },
    }));
  });
const SCREENS = buildScreenIndex();

const shortcut = (id: string, label: string, path: string, section: SectionKey, sub: string): FinderEntry => ({
  id,
  tag: '⚙',
  label,
  path,
  target: { section, sub },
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

/** 2 for a text that begins with the query, 1 for one that holds it, else -1. */
function score(text: string, query: string): number {
  const at = text.toLowerCase().indexOf(query);
  if (at < 0) return -1;
  return at === 0 ? 2 : 1;
}

function best(entries: FinderEntry[], query: string, most: number) {
  const scoring = (points: number) =>
    entries.filter(({ label, path }) => Math.max(score(label, query), score(path, query)) === points);
  return [...scoring(2), ...scoring(1)].slice(0, most);
}

/** The console's own places that match what was typed. */
export function findPlaces(typed: string) {
  const query = typed.trim().toLowerCase();
  if (!query) return { settings: [], screens: SCREENS.slice(0, 7) };
  return { settings: best(SETTINGS_SHORTCUTS, query, 6), screens: best(SCREENS, query, 8) };
}
