import { ROLE_ALIASES } from '@/constants/jobs/searchAliases';
import { TAXONOMY_VERSION } from '@/constants/jobs/taxonomy';
import { taxonomyRows } from '@/lib/jobs/taxonomyRows';

function literal(value: string | string[] | number | boolean | null): string {
  if (Array.isArray(value)) return literal(`{${value}}`);
  return typeof value === 'string' ? `'${value.replaceAll("'", "''")}'` : String(value);
}

/** The app's taxonomy as the rows that a new database begins with. */
export function catalogueSql(): string {
  const rows = taxonomyRows().map(({ is_group_row: _, ...row }) => ({
    ...row,
    search_words: ROLE_ALIASES[row.role]?.join(' ') ?? '',
    source: 'app',
  }));
  return `-- Made from src/constants/jobs/taxonomy.ts by \`npx vitest run -u --project node jobs/catalogue\`. Don't edit it.
insert into public.app_config (key, value, description)
values ('jobs_taxonomy_version', '${TAXONOMY_VERSION}', 'The version of the app''s job taxonomy that the catalogue was last synced with');

insert into public.job_categories_v2 (${Object.keys(rows[0] ?? {}).join(', ')}) values
${rows.map((row) => `  (${Object.values(row).map(literal).join(', ')})`).join(',\n')};
`;
}
