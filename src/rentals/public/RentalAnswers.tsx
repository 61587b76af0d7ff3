import { Field } from '@/design/basics/Field';
import { digitsOnly, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { LoadState } from '@/design/basics/LoadState';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { getCategorySchemaOrThrow } from '@/lib/api/rentals/categories';
import type { RentalItem } from '@/lib/api/rentals/records';
import { type FormValues, isFieldVisible } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import { MagicForm } from '@/shared/schemaForm/MagicForm';
import { QuickFields } from '../posting/QuickFields';
import { useRentalCategoryTree } from '../useRentalCategories';

type Props = {
  item: Pick<RentalItem, 'category' | 'subcategory'>;
  answers: FormValues;
  onChange(answers: FormValues): void;
};

/** What the posting form has asked about a listing's kind, to be corrected. */
export function RentalAnswers({ item: { category, subcategory }, answers, onChange }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const categories = useRentalCategoryTree();
  const schema = useItem([category, subcategory, lang], () =>
    getCategorySchemaOrThrow({ category, subcategory, lang }),
  );
  /** A question that no longer applies loses its answer. */
  const change = (next: FormValues) => {
    const gone = schema.item?.fields.filter((field) => !isFieldVisible(field, next)) ?? [];
    onChange({ ...next, ...Object.fromEntries(gone.map(({ key }) => [key, null])) });
  };
  return (
    <LoadState status={schema.status} error={schema.error} onRetry={schema.reload}>
      <MagicForm progressive fields={schema.item?.fields} values={answers} onChange={change} />
      <QuickFields
        draft={{ category, schema: schema.item, dynamicSpecs: answers as Record<string, string> }}
        change={({ dynamicSpecs }) => onChange(dynamicSpecs)}
        categories={categories}
      />
      <Field
        {...NUMERIC_INPUT}
        label={t('x_add_rental_steps_late_return_fee_day')}
        placeholder="0"
        suffix="₹"
        value={String(answers.late_fee_per_day_rupees || '')}
        onChangeText={(text) =>
          onChange({ ...answers, late_fee_per_day_rupees: Number(digitsOnly(text, { maxLength: 6 })) })
        }
      />
    </LoadState>
  );
}
