import { Field } from '@/design/basics/Field';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { LoadState } from '@/design/basics/LoadState';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/rentals';
import { getCategorySchemaOrThrow } from '@/lib/api/rentals/categories';
import type { RentalItem } from '@/lib/api/rentals/records';
import { type FormValues, isFieldVisible, problemOfEdit } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { QuickFields } from '../posting/QuickFields';
import { useRentalCategoryTree } from '../useRentalCategories';

type Props = {
  item: Pick<RentalItem, 'category' | 'subcategory' | 'pricing_unit'>;
  answers: FormValues;
  /** `problem` is what is wrong with an answer that the listing needs. */
  onChange(answers: FormValues, problem?: string): void;
};

/** What the posting form has asked about a listing's kind, to be corrected. */
export function RentalAnswers({ item, answers, onChange }: Props) {
  const { category, subcategory } = item;
  const t = useText();
  const { lang } = useLanguage();
  const categories = useRentalCategoryTree();
  const schema = useItem([category, subcategory, lang], () =>
    getCategorySchemaOrThrow({ category, subcategory, lang }),
  );
  /** A question that no longer applies loses its answer. */
  const change = (next: FormValues) => {
    const gone = schema.item?.fields.filter((field) => !isFieldVisible(field, next)) ?? [];
    const kept = { ...next, ...Object.fromEntries(gone.map(({ key }) => [key, null])) };
    onChange(kept, problemOfEdit(schema.item?.fields, kept, lang));
  };
  const rupees = (key: 'daily_rate' | 'late_fee_per_day_rupees', label: TextKey, maxLength: number) => (
    <Field
      {...NUMERIC_INPUT}
      label={t(label)}
      placeholder="0"
      suffix="₹"
      value={String(answers[key] || '')}
      onChangeText={(text) => change({ ...answers, [key]: Number(digitsOnly(text, { maxLength })) || null })}
    />
  );
  return (
    <LoadState status={schema.status} error={schema.error} onRetry={schema.reload}>
      <MagicForm progressive fields={schema.item?.fields} values={answers} onChange={change} />
      <QuickFields
        draft={{ category, subcategory, schema: schema.item, dynamicSpecs: answers as Record<string, string> }}
        change={({ dynamicSpecs }) => change(dynamicSpecs)}
        categories={categories}
      />
      {category === 'other' &&
        item.pricing_unit === 'month' &&
        rupees('daily_rate', 'x_add_rental_steps_daily_rate', 8)}
      {rupees('late_fee_per_day_rupees', 'x_add_rental_steps_late_return_fee_day', 6)}
    </LoadState>
  );
}
