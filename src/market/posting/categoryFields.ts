import { type FormValues, type MagicFormField, validateMagicForm } from '@/lib/items/formFields';
import type { MarketplaceFieldDef } from '@/lib/market/listingModel';

/** A category's stored question as the schema form asks it. */
export const normaliseField = ({ placeholder = '', ...field }: MarketplaceFieldDef, lang: string): MagicFormField => ({
  key: field.id,
  label: (lang === 'hi' && field.hindi_label) || field.label || field.id,
  type: field.type || 'text',
  required: Boolean(field.required),
  options: field.options,
  options_hi: field.options?.map((option) => field.hindi_words?.[option] ?? option),
  placeholder: (lang === 'hi' && field.hindi_words?.[placeholder]) || placeholder,
  voice_input: Boolean(field.voice_input),
  min: field.min,
  max: field.max,
});

export const validateMarketplaceMagicForm = (fields: MarketplaceFieldDef[], values: FormValues, lang: string) =>
  validateMagicForm(
    fields.map((field) => normaliseField(field, lang)),
    values,
    lang,
  );

/** Without what was answered for another category. */
export const answersTo = (fields: MarketplaceFieldDef[], values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([key]) => fields.some(({ id }) => id === key)));
