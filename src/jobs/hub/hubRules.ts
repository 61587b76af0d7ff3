import { hotRoles } from '@/lib/jobs/taxonomyLookups';

const [MARGINS, GAP] = [32, 8];

export function tileWidth(windowWidth: number, fontScale = 1): number {
  const columns = Math.max(2, Math.floor((windowWidth >= 420 ? 5 : 4) / Math.max(fontScale, 1)));
  return Math.floor((windowWidth - MARGINS - (columns - 1) * GAP) / columns);
}

/** Those with something in them first, otherwise in the order given. */
export const busyFirst = <Row extends { count: number }>(rows: Row[]): Row[] => [
  ...rows.filter(({ count }) => count > 0),
  ...rows.filter(({ count }) => !(count > 0)),
];

type QuickRole = { role: string; category_group: string; count?: number };

/** The roles that are active now or, while there are none, the common ones. */
export function quickRoles(trending: (Omit<QuickRole, 'role'> & { role?: string | null })[] = []) {
  const active = trending.filter((row): row is QuickRole => Boolean(row.role));
  const common = (): QuickRole[] => hotRoles(12).map(({ en, group }) => ({ role: en, category_group: group }));
  return { isTrending: active.length > 0, roles: active.length > 0 ? active : common() };
}

/** A group's roles whose English or Hindi name holds the text: the busiest first, then by name. */
export function rankRoles<Role extends { en: string; hi?: string | null }>(
  roles: Role[],
  counts: Map<string, number>,
  text: string,
) {
  const sought = text.trim().toLowerCase();
  return roles
    .filter(({ en, hi }) => [en, hi].some((name) => name?.toLowerCase().includes(sought)))
    .map((role) => ({ ...role, count: counts.get(role.en) ?? 0 }))
    .sort((a, b) => b.count - a.count || (a.en.toLowerCase() < b.en.toLowerCase() ? -1 : 1));
}
