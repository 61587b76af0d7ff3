import { SEARCH_ALIASES } from '@/constants/jobs/searchAliases';
import { CATCH_ALL_GROUP, CUSTOM_ROLE } from '@/constants/jobs/taxonomy';
import { ALL_ROLES_FLAT, type FiledRole, getGroup, roleSupportsType } from './taxonomyLookups';

export type RoleHit = FiledRole & { score: number; kind: 'role' };
export type RoleSearchOptions = { limit?: number; jobType?: string | null };
type Typed = string | null | undefined;

const STOP_WORDS = new Set('i a an the need want for job work ka ke ki kaam chahiye wala wali'.split(' '));

const norm = (text: Typed) =>
  (text ?? '')
    .toLowerCase()
    .replace(/[^a-z0-9\u0900-\u097f]+/g, ' ')
    .trim();

/** "Bijli mistri" is an electrician, not a mason: the first word says which. Of those that begin there, the longest counts. */
function resolveAlias(query: string): string | undefined {
  const placeOf = (word: string) => ` ${query} `.indexOf(` ${word} `);
  const found = Object.keys(SEARCH_ALIASES).filter((word) => placeOf(word) >= 0);
  const [first] = found.sort((a, b) => placeOf(a) - placeOf(b) || b.length - a.length);
  return first && SEARCH_ALIASES[first];
}

function scoreTerm(role: FiledRole, term: string, aliasRole: string | undefined): number {
  if (role.en === aliasRole) return 120;
  const names = [norm(role.en), norm(role.hi)];
  if (names.includes(term)) return 100;
  if (names.some((name) => name.startsWith(term))) return 80;
  if (names.some((name) => name.includes(term))) return 60;
  const group = getGroup(role.group);
  const groupNames = [norm(group?.en), norm(group?.hi)];
  if (groupNames.some((name) => name.startsWith(term))) return 40;
  return groupNames.some((name) => name.includes(term)) ? 25 : 0;
}

/** The roles that fit a text in English, Hindi or Hindi in Latin letters, the best first. */
export function searchTaxonomy(text: Typed, { limit = 40, jobType }: RoleSearchOptions = {}): RoleHit[] {
  const query = norm(text);
  if (!query) return [];
  const aliasRole = resolveAlias(query);
  const words = query.split(' ').filter((word) => word.length >= 2 && !STOP_WORDS.has(word));
  const terms = words.includes(query) ? words : [query, ...words];

  return ALL_ROLES_FLAT.filter((role) => roleSupportsType(role, jobType))
    .flatMap((role): RoleHit[] => {
      const hits = terms.map((term) => scoreTerm(role, term, aliasRole)).filter((score) => score > 0);
      if (!hits.length) return [];
      const score = Math.max(...hits) + Math.min(10, 5 * (hits.length - 1)) + (role.hot ? 6 : 0);
      return [{ ...role, score, kind: 'role' }];
    })
    .sort((a, b) => b.score - a.score || a.en.localeCompare(b.en))
    .slice(0, limit);
}

export function searchGroups(text: Typed, { limit = 8 }: { limit?: number } = {}) {
  const groups = new Map<string, { key: string; score: number; matches: number }>();
  for (const { group: key, score } of searchTaxonomy(text, { limit: 200 })) {
    const found = groups.get(key) ?? { key, score, matches: 0 };
    groups.set(key, { ...found, matches: found.matches + 1 });
  }
  return [...groups.values()].sort((a, b) => b.score - a.score || b.matches - a.matches).slice(0, limit);
}

/** Where a free text is best filed. */
export function suggestPlacement(text: Typed) {
  const [best] = searchTaxonomy(text, { limit: 3 });
  if (!best) return { group: CATCH_ALL_GROUP, role: CUSTOM_ROLE, confidence: 0 };
  return { group: best.group, role: best.en, confidence: Math.min(1, best.score / 100) };
}
