import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { ALL_ROLES_FLAT, groupColor, groupEmoji, groupIcon, hotRoles, roleIcon } from '@/lib/jobs/taxonomyLookups';

type ByName<Value> = Record<string, Value | undefined>;
const byGroup = <Value>(of: (group: (typeof JOB_TAXONOMY)[number]) => Value): ByName<Value> =>
  Object.fromEntries(JOB_TAXONOMY.map((group) => [group.key, of(group)]));

export const JOB_CATEGORIES_GROUPED = byGroup(({ roles }) => roles.map((role) => role.en));
export const V2_CATEGORY_ICONS = byGroup(({ icon, emoji }) => ({ icon, emoji }));
export const V2_CATEGORY_HINDI = byGroup(({ hi }) => hi);

export const ALL_JOB_ROLES = [...new Set(ALL_ROLES_FLAT.map((role) => role.en))].sort((a, b) =>
  a.toLowerCase() < b.toLowerCase() ? -1 : 1,
);

/** A name that stands in two groups keeps its first Hindi name. */
export const V2_ROLE_HINDI: ByName<string> = {};
for (const { en, hi } of ALL_ROLES_FLAT) V2_ROLE_HINDI[en] ||= hi;

/** The popular roles, as tiles. */
export const V2_CATEGORY_GRID = hotRoles(24).map(({ group, en, hi }) => ({
  key: group,
  role: en,
  icon: roleIcon(en),
  emoji: groupEmoji(group),
  color: groupColor(group),
  label_en: en,
  label_hi: hi,
}));
export type CategoryGridItem = (typeof V2_CATEGORY_GRID)[number];

/** The groups as pickers show them, "Others" last. */
export const getCategoryGroupsWithMeta = () =>
  [...JOB_TAXONOMY.filter((group) => !group.isCatchAll), ...JOB_TAXONOMY.filter((group) => group.isCatchAll)].map(
    ({ key, en, hi, icon, emoji, color, blurb }) => ({
      group: key,
      label_en: en,
      label_hi: hi,
      icon,
      emoji,
      color,
      blurb: blurb ?? null,
      roles: JOB_CATEGORIES_GROUPED[key] ?? [],
    }),
  );
export type CategoryGroupMeta = ReturnType<typeof getCategoryGroupsWithMeta>[number];

export const getCategoryGroups = () => getCategoryGroupsWithMeta().map(({ group }) => group);
export const getRolesForGroup = (group?: string | null) => JOB_CATEGORIES_GROUPED[group ?? ''] ?? ALL_JOB_ROLES;
export const getHindiForCategory = (group?: string | null) => V2_CATEGORY_HINDI[group ?? ''] || group || '';
export const getHindiForRole = (role?: string | null) => V2_ROLE_HINDI[role ?? ''] || role || '';
export const getIconForCategory = groupIcon;
export const getEmojiForCategory = groupEmoji;
export const getCategoryGridItems = (count = 16) => V2_CATEGORY_GRID.slice(0, count);
