/*
 * Supplies the inputs that the create form and the edit card share, and the conversion of their
 * text into stored values. Keeping both together means the two forms parse the same way.
 */
import { FormField } from '../../../kit/FormField';
import type { Field } from '../../../kit/useForm';
import { asOptions, specFieldsOf } from '../formValues';

const RENT_TYPES = asOptions(['daily', 'monthly', 'hourly', 'event', 'flexible']);

type Key = 'rent_type' | 'fields' | 'sort_order';

/**
 * The sort order is rounded, so "12.6" gives 13. Empty text, letters and "0" all end up as 100,
 * which means 0 cannot be chosen.
 */
export const detailsOf = (typed: Record<Key, string>) => ({
  rent_type: typed.rent_type,
  fields: specFieldsOf(typed.fields),
  sort_order: Math.round(Number(typed.sort_order)) || 100,
});

/** What a new category and a stored one are both asked. */
export function CategoryFields({ field }: { field(key: Key): Field }) {
  return (
    <>
      <FormField kind="pick" label="Rent Type" options={RENT_TYPES} {...field('rent_type')} />
      <FormField
        label="Spec Fields (comma-separated)"
        placeholder="e.g. brand, model, fuel_type"
        autoCapitalize="none"
        {...field('fields')}
      />
      <FormField label="Sort Order (lower = first)" placeholder="100" keyboardType="numeric" {...field('sort_order')} />
    </>
  );
}
