import { Field } from '@/design/basics/Field';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { LoadState } from '@/design/basics/LoadState';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { getCategorySchemaOrThrow } from '@/lib/api/rentals/categories';
import type { RentalItem } from '@/lib/api/rentals/records';
import { type FormValues, isFieldVisible, validateMagicForm } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { QuickFields } from '../posting/QuickFields';
import { useRentalCategoryTree } from '../useRentalCategories';

type Props = {
  item: Pick<RentalItem, 'category' | 'subcategory'>;
  answers: FormValues;
  /** `problem` is what is wrong with an answer that the listing needs. */
  onChange(answers: FormValues, problem?: string): void;
};

/** What the posting form has asked about a listing's kind, to be corrected. */
export function RentalAnswers({ item: { category, subcategory }, answers, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const categories = useRentalCategoryTree();
  const schema = useItem([category, subcategory, lang], () =>
    getCategorySchemaOrThrow({ category, subcategory, lang }),
  );
  /** A question that no longer applies loses its answer. One that was added since needn't be answered now. */
  const change = (next: FormValues) => {
    const gone = schema.item?.fields.filter((field) => !isFieldVisible(field, next)) ?? [];
    const kept = { ...next, ...Object.fromEntries(gone.map(({ key }) => [key, null])) };
    const given = schema.item?.fields.filter(({ key }) => kept[key] !== undefined);
    onChange(kept, Object.values(validateMagicForm(given, kept, lang))[0]);
  };
  return (
    <LoadState status={schema.status} error={schema.error} onRetry={schema.reload}>
      <MagicForm progressive fields={schema.item?.fields} values={answers} onChange={change} />
      <QuickFields
        draft={{ category, subcategory, schema: schema.item, dynamicSpecs: answers as Record<string, string> }}
        change={({ dynamicSpecs }) => change(dynamicSpecs)}
        categories={categories}
      />
      <Field
        {...NUMERIC_INPUT}
        label={t('x_add_rental_steps_late_return_fee_day')}
        placeholder="0"
        suffix="₹"
        value={String(answers.late_fee_per_day_rupees || '')}
        onChangeText={(text) =>
          change({ ...answers, late_fee_per_day_rupees: Number(digitsOnly(text, { maxLength: 6 })) })
        }
      />
    </LoadState>
  );
}
