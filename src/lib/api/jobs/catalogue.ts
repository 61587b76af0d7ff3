/*
 * Merges the app's built-in job taxonomy with the override rows kept for a city, to list groups,
 * list one group's roles and search roles by text. Each of these first awaits catalogueOf, which
 * splits the rows into additions and switch-offs. The two lists start from the built-in entries,
 * append added roles whose names aren't there yet, and filter out switched-off ones last. Search
 * runs the built-in search first and then ranks matching additions among its hits.
 */
import { ALL_TYPE_CODES, JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { groupColor, groupEmoji, groupIcon, rolesInGroup } from '../../jobs/taxonomyLookups';
import { type RoleSearchOptions, searchTaxonomy } from '../../jobs/taxonomySearch';
import { v3GetCategoryOverrides } from './overrides';
import { type Maybe, safeStr } from './values';

export { CATCH_ALL_GROUP, CUSTOM_ROLE, JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
export { ALL_ROLES_FLAT } from '../../jobs/taxonomyLookups';
export { suggestPlacement } from '../../jobs/taxonomySearch';

export type RoleOption = {
  en: string;
  hi: string;
  icon?: string;
  /**
   * One letter for each work type, joined into a single string.
   */
  t: string;
  lic: boolean;
  hot: boolean;
  source: string;
};
export type GroupOption = {
  group: string;
  label_en: string;
  label_hi: string;
  short_en: string;
  short_hi: string;
  icon: string;
  emoji: string;
  color: string;
  blurb: { en: string; hi: string } | null;
  roles: string[];
  source: 'app' | 'db';
};

/** What the operators have added, and whether a role is still offered: posting refuses what they have switched off. */
async function catalogueOf(cityId: Maybe<string>) {
  const rows = await v3GetCategoryOverrides(cityId);
  const added = rows.filter(({ is_active }) => is_active);
  const off = new Set(rows.filter(({ is_active }) => !is_active).map((row) => `${row.category_group}/${row.role}`));
  const isOffered = (group: string, role: string) => !off.has(`${group}/*`) && !off.has(`${group}/${role}`);
  // Rows with * name no role, so they are left out of addedRoles; v3GroupsWithMeta takes added
  // instead, because such a row can bring in a whole group.
  return { added, addedRoles: added.filter(({ role }) => role !== '*'), isOffered };
}

/** The app's own roles of a group, then those that the operators have added. */
export async function v3RolesForGroup(groupKey: string, cityId?: Maybe<string>): Promise<RoleOption[]> {
  const { addedRoles, isOffered } = await catalogueOf(cityId);
  const options = rolesInGroup(groupKey).map(
    (role): RoleOption => ({ ...role, lic: !!role.lic, hot: !!role.hot, source: 'app' }),
  );
  for (const row of addedRoles) {
    // The check runs against the growing list, so an app role wins over an added one of the same
    // name, and of two added rows the first wins.
    if (row.category_group !== groupKey || options.some(({ en }) => en === row.role)) continue;
    // Work types ['full', 'part'] become 'fp'; an empty list joins to '' and so falls back to all
    // codes.
    options.push({
      en: row.role,
      hi: row.label_hi || row.role,
      icon: row.icon || groupIcon(groupKey),
      t: row.work_types.map((type) => type[0]).join('') || ALL_TYPE_CODES,
      lic: row.needs_licence,
      hot: row.is_hot,
      source: row.source || 'db',
    });
  }
  return options.filter(({ en }) => isOffered(groupKey, en));
}

export const v3RoleNamesForGroup = async (groupKey: string, cityId?: Maybe<string>) =>
  (await v3RolesForGroup(groupKey, cityId)).map(({ en }) => en);

export async function v3GroupsWithMeta(cityId?: Maybe<string>): Promise<GroupOption[]> {
  const { added, isOffered } = await catalogueOf(cityId);
  // Mapping the roles builds new arrays, so the push further down doesn't alter the shared
  // JOB_TAXONOMY.
  const options = JOB_TAXONOMY.map(
    ({ key, en, hi, short, icon, emoji, color, blurb, roles }): GroupOption => ({
      group: key,
      label_en: en,
      label_hi: hi,
      short_en: short?.en ?? en,
      short_hi: short?.hi ?? hi,
      icon,
      emoji,
      color,
      blurb: blurb ?? null,
      roles: roles.map((role) => role.en),
      source: 'app',
    }),
  );
  for (const { category_group: key, role, group_label_hi, icon, color } of added) {
    // The first row of an unknown group creates it and sets its label, icon and colour; later rows
    // of that group only add roles.
    let option = options.find(({ group }) => group === key);
    if (!option) {
      const hi = group_label_hi || key;
      option = {
        group: key,
        label_en: key,
        label_hi: hi,
        short_en: key,
        short_hi: hi,
        icon: icon || groupIcon(key),
        emoji: groupEmoji(key),
        color: color || groupColor(key),
        blurb: null,
        roles: [],
        source: 'db',
      };
      options.push(option);
    }
    if (role && role !== '*' && !option.roles.includes(role)) option.roles.push(role);
  }
  // A group whose roles are all switched off one by one stays, with an empty list; it goes when
  // its * row is inactive.
  return options
    .map((option) => ({ ...option, roles: option.roles.filter((role) => isOffered(option.group, role)) }))
    .filter(({ group, roles }) => roles.length > 0 || isOffered(group, '*'));
}

export async function v3SearchRoles(text: Maybe<string>, cityId?: Maybe<string>, options?: RoleSearchOptions) {
  const { addedRoles, isOffered } = await catalogueOf(cityId);
  const hits = searchTaxonomy(text, options).filter(({ group, en }) => isOffered(group, en));
  const wanted = safeStr(text).toLowerCase();
  // Every name includes the empty string, so without this return a blank search would add all the
  // operators' roles.
  if (!wanted) return hits;
  const added = addedRoles
    .filter(({ role }) => !hits.some(({ en }) => en === role))
    .filter(({ role, label_hi }) => [role, label_hi ?? ''].some((name) => name.toLowerCase().includes(wanted)))
    .map(({ role, label_hi, category_group, source }) => ({
      en: role,
      hi: label_hi || role,
      group: category_group,
      score: 50,
      kind: 'role' as const,
      source: source || 'db',
    }));
  // Additions have a fixed score of 50, and the sort is stable, so a built-in hit that also has 50
  // stays ahead of them.
  return [...hits, ...added].sort((a, b) => b.score - a.score);
}
