export const MARKETPLACE_FIELD_TYPES = [
  'text',
  'textarea',
  'number',
  'select',
  'multiselect',
  'boolean',
  'date',
] as const;

/** One question of a category's form. */
export type MarketplaceFieldDef = {
  id: string;
  type: (typeof MARKETPLACE_FIELD_TYPES)[number];
  label: string;
  required?: boolean;
  /** Shown on browse cards. */
  card?: boolean;
  /** Shown among the key specs. */
  highlight?: boolean;
  /** Hidden until the buyer has paid. */
  locked?: boolean;
  hindi_label?: string;
  placeholder?: string;
  unit?: string;
  icon?: string;
  options?: string[];
  /** The Hindi of the options and of the unit, by their English. Answers are stored in English. */
  hindi_words?: Record<string, string>;
  min?: number;
  max?: number;
  voice_input?: boolean;
};

const trimmed = (value: unknown) => String(value ?? '').trim();

function fail(message: string): never {
  throw new Error(message);
}

/** The list as it is stored. Throws the first fault, worded for the admin who edits it. */
export function validateSchemaFields(fields: unknown): MarketplaceFieldDef[] {
  if (!Array.isArray(fields)) fail('The field list is not a list. Please reload the schema editor and try again.');
  const seen = new Set<string>();
  return fields.map((entry, index) => {
    if (!entry || typeof entry !== 'object' || Array.isArray(entry))
      fail(`Field #${index + 1} is not a valid field. Please delete it and add it again.`);
    const id = trimmed(entry.id);
    if (!id) fail(`Field #${index + 1} has no ID. Give it a short snake_case ID such as "fuel_type".`);
    const name = `Field "${id}"`;
    if (!/^[a-z][a-z0-9_]*$/.test(id))
      fail(
        `${name} has an invalid ID. Use lowercase letters, numbers and underscores only, starting with a letter — for example "fuel_type".`,
      );
    if (seen.has(id)) fail(`${name} appears twice. Every field ID must be unique within a category.`);
    seen.add(id);
    const label = trimmed(entry.label) || fail(`${name} has no label. Buyers see the label, so it cannot be blank.`);
    const type =
      MARKETPLACE_FIELD_TYPES.find((known) => known === trimmed(entry.type)) ??
      fail(
        `${name} has an unsupported type "${trimmed(entry.type) || '(blank)'}". Allowed types: ${MARKETPLACE_FIELD_TYPES.join(', ')}.`,
      );
    const options: string[] = Array.isArray(entry.options) ? entry.options.map(trimmed).filter(Boolean) : [];
    if (type.endsWith('select') && options.length === 0)
      fail(`${name} is a ${type} but has no options. Add at least one choice to pick from.`);

    const field: MarketplaceFieldDef = { id, type, label };
    for (const flag of ['required', 'card', 'highlight', 'locked'] as const) field[flag] = Boolean(entry[flag]);
    for (const text of ['hindi_label', 'placeholder', 'unit', 'icon'] as const)
      if (trimmed(entry[text])) field[text] = trimmed(entry[text]);
    if (options.length > 0) field.options = options;
    // The editor has no boxes for these, so a save must not lose them.
    for (const limit of ['min', 'max'] as const) if (Number.isFinite(entry[limit])) field[limit] = entry[limit];
    if (typeof entry.voice_input === 'boolean') field.voice_input = entry.voice_input;
    if (entry.hindi_words && typeof entry.hindi_words === 'object') field.hindi_words = entry.hindi_words;
    return field;
  });
}
