/*
 * Loads the questions for a listing's category and lets its answers be corrected in the same form
 * that posting uses. The answers live in the parent: each edit goes up through `onChange` together
 * with the first check of the new values, and comes back as `answers`.
 */
import { LoadState } from '@/design/basics/LoadState';
import { useLanguage } from '@/design/language/language';
import { getCategorySchema } from '@/lib/api/market/posting';
import type { Listing } from '@/lib/api/market/types';
import { type FormValues, problemOfEdit } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import { normaliseField } from '../posting/categoryFields';
import { MarketplaceMagicForm } from '../posting/MarketplaceMagicForm';

type Props = {
  listing: Pick<Listing, 'category_id' | 'subcategory_id'>;
  answers: FormValues;
  /** `problem` is what is wrong with an answer that the listing needs. */
  onChange(answers: FormValues, problem?: string): void;
};

/** What the posting form has asked about a listing's kind, to be corrected. */
export function ListingAnswers({ listing: { category_id: categoryId, subcategory_id }, answers, onChange }: Props) {
  const { lang } = useLanguage();
  // Both ids make up the key, so a change of subcategory alone also loads another set of
  // questions.
  const schema = useItem([categoryId, subcategory_id], () =>
    getCategorySchema({ categoryId, subcategoryId: subcategory_id }),
  );
  // Empty until the schema arrives, while `LoadState` shows the loading or the error with its
  // retry.
  const fields = schema.item?.fields ?? [];
  // The check needs the fields normalised for the reader's language, while the form below takes
  // them as they were loaded. Both must come from the same `fields`, or a problem could concern a
  // question that isn't shown.
  const asked = fields.map((field) => normaliseField(field, lang));
  return (
    <LoadState status={schema.status} error={schema.error} onRetry={schema.reload}>
      <MarketplaceMagicForm
        fields={fields}
        values={answers}
        onChange={(next) => onChange(next, problemOfEdit(asked, next, lang))}
      />
    </LoadState>
  );
}
