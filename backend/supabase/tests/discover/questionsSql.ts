import { DISCOVER_CATEGORIES, type FormField, getFormSchema } from '@/constants/discover/discoverCatalog';

/** Files, hours and doctors are kept elsewhere, as is the phone number. */
const KEPT = ['text', 'textarea', 'number', 'select', 'multiselect', 'boolean', 'phone', 'url'];

const literal = (text: string) => `'${text.replaceAll("'", "''")}'`;
const questionsOf = (category: string, lang: string) =>
  (['general', 'owner'] as const).flatMap((mode) => getFormSchema(category, mode, lang));

function words({ label, options = [] }: FormField) {
  const said = Object.fromEntries(options.map(({ value, label }) => [value, label]));
  return [literal(label), literal(JSON.stringify(said))];
}

/** The questions of the app's forms, as the rows by which the backend knows and names their answers. */
export function questionsSql(): string {
  const rows = DISCOVER_CATEGORIES.flatMap(({ id }) => {
    const hindi = new Map(questionsOf(id, 'hi').map((field) => [field.key, field]));
    const asked = new Map(questionsOf(id, 'en').map((field) => [field.key, field]));
    return [...asked.values()]
      .filter(({ key, type }) => KEPT.includes(type) && key !== 'phone')
      .map((field) =>
        [literal(id), literal(field.key), ...words(field), ...words(hindi.get(field.key) ?? field)].join(', '),
      );
  });
  return `-- Made from the forms in src/constants/discover by \`npx vitest run -u --project node discover/questions\`. Don't edit it.
insert into public.discover_questions (category_id, key, label, options, label_hi, options_hi) values
${rows.map((row) => `  (${row})`).join(',\n')};
`;
}
