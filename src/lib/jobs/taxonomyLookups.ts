import {
  ALL_TYPE_CODES,
  JOB_TAXONOMY,
  type TaxonomyGroup,
  type TaxonomyRole,
  UNKNOWN_GROUP_COLOR,
} from '@/constants/jobs/taxonomy';

export type FiledRole = TaxonomyRole & { group: string };
type Name = string | null | undefined;

export const TYPE_CODE_MAP: Record<string, string> = { g: 'gig', p: 'part_time', f: 'full_time', c: 'contract' };

// Without a prototype: people type their own roles, and "constructor" must not be one of ours.
const tableOf = <Value>(entries: [string, Value][]): Record<string, Value | undefined> =>
  Object.assign(Object.create(null), Object.fromEntries(entries));

export const GROUP_BY_KEY = tableOf<TaxonomyGroup>(JOB_TAXONOMY.map((group) => [group.key, group]));
export const ALL_ROLES_FLAT: FiledRole[] = JOB_TAXONOMY.flatMap(({ key, roles }) =>
  roles.map((role) => ({ ...role, group: key })),
);
/** A name that two groups have belongs to the first. */
export const ROLE_INDEX = tableOf<FiledRole>([...ALL_ROLES_FLAT].reverse().map((role) => [role.en, role]));

export const getGroup = (key: Name) => GROUP_BY_KEY[key ?? ''];
export const getRole = (name: Name) => ROLE_INDEX[name ?? ''];

const spoken = (names: { en: string; hi: string } | undefined, lang: string) =>
  (lang === 'hi' && names?.hi) || names?.en;

export const groupLabel = (key: Name, lang = 'en') => spoken(getGroup(key), lang) || key || '';
export const groupShort = (key: Name, lang = 'en') => spoken(getGroup(key)?.short, lang) || groupLabel(key, lang);
export const groupIcon = (key: Name) => getGroup(key)?.icon ?? 'briefcase';
export const groupEmoji = (key: Name) => getGroup(key)?.emoji ?? '🔹';
export const groupColor = (key: Name) => getGroup(key)?.color ?? UNKNOWN_GROUP_COLOR;

export const roleLabel = (name: Name, lang = 'en') => spoken(getRole(name), lang) || name || '';
export const roleColor = (name: Name) => groupColor(getRole(name)?.group);
export const roleNeedsLicence = (name: Name) => !!getRole(name)?.lic;
export const solidIcon = (icon: Name) => (icon ? icon.replace(/-outline$/, '') : 'briefcase');

export function roleIcon(name: Name): string {
  const role = getRole(name);
  return role ? (role.icon ?? groupIcon(role.group)) : 'briefcase-outline';
}

const TRADE_WORDS = [
  ...'Repair Service Driver Operator Technician Mechanic Fitter Worker Trainer Instructor'.split(' '),
  ...'रिपेयर सर्विस ड्राइवर ऑपरेटर टेक्नीशियन मैकेनिक वर्कर ट्रेनर'.split(' '),
];

/** For a chip: "Truck / Tempo Driver" becomes "Truck Driver". */
export function roleShort(name: Name, lang = 'en'): string {
  const plain = roleLabel(name, lang)
    .replace(/\s*\([^)]*\)\s*/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
  const [head = '', ...others] = plain.split(' / ').map((part) => part.trim());
  if (!others.length) return plain;

  const rest = others.join(' ');
  const trade = TRADE_WORDS.find((word) => rest.endsWith(word));
  if (head.length < 4) return `${head} ${trade ?? rest.split(' ').pop()}`.trim();
  return trade && !head.endsWith(trade) ? `${head} ${trade}` : head;
}

export const roleWorkTypes = (role: { t?: string } | null | undefined): string[] =>
  [...(role?.t || ALL_TYPE_CODES)].flatMap((letter) => TYPE_CODE_MAP[letter] ?? []);

export const roleSupportsType = (role: { t?: string } | null | undefined, jobType?: Name) =>
  !jobType || roleWorkTypes(role).includes(jobType);

export const rolesInGroup = (key: Name, jobType?: Name) =>
  (getGroup(key)?.roles ?? []).filter((role) => roleSupportsType(role, jobType));

export const hotRoles = (count = 18) => ALL_ROLES_FLAT.filter((role) => role.hot).slice(0, count);

export const groupCards = () =>
  JOB_TAXONOMY.map(({ key, en, hi, icon, emoji, color, blurb, roles, isCatchAll = false }, index) => ({
    key,
    en,
    hi,
    icon,
    emoji,
    color,
    blurb,
    order: index + 1,
    roleCount: roles.length,
    isCatchAll,
  }));
