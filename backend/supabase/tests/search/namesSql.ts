/*
 * Gathers category names from the catalogue, the spoken job aliases and the Hindi labels into one
 * map, and prints it as a single SQL insert. The catalogue has to come first: the first call for a
 * key fixes its label, and later sources only add names to it.
 */
import { MARKET_SUB_HI, RENTAL_CAT_HI } from '@/constants/categoryLabelsHi';
import { ROLE_ALIASES } from '@/constants/jobs/searchAliases';
import { catalogueEntries } from '@/search/explore/catalogueEntries';

const literal = (text: string) => `'${text.replaceAll("'", "''")}'`;

/** The names under which the app shows and suggests categories, as the rows that the search knows them by. */
export function namesSql(): string {
  const known = new Map<string, { label: string; names: Set<string> }>();
  function add(module: string, id: string, en = '', hi = '') {
    // The key is already the beginning of the SQL row, such as `'rentals', 'tent'`, so its quotes
    // are doubled here and not again below.
    const key = `${literal(module)}, ${literal(id)}`;
    // Without an English name the id serves as label.
    const entry = known.get(key) ?? { label: en || id, names: new Set() };
    for (const name of [en, hi]) if (name) entry.names.add(name);
    known.set(key, entry);
  }
  for (const { module, categoryId, subcategoryId, roleId, en, hi, exampleOf } of catalogueEntries())
    if (!exampleOf) add(module, roleId ?? subcategoryId ?? categoryId, en, hi);
  for (const [role, spoken] of Object.entries(ROLE_ALIASES)) add('jobs', role, '', spoken.join(' '));
  for (const [id, hi] of Object.entries(RENTAL_CAT_HI)) add('rentals', id, '', hi);
  for (const [id, hi] of Object.entries(MARKET_SUB_HI)) add('market', id, '', hi);

  const rows = [...known].map(
    ([key, { label, names }]) => `  (${key}, ${literal(label)}, ${literal([...names].join(' '))})`,
  );
  return `-- Made from the catalogues in src/constants by \`npx vitest run -u --project node search/names\`. Don't edit it.
insert into public.search_names (module, id, label, words) values
${rows.join(',\n')};
`;
}
