import { LoadState } from '@/design/basics/LoadState';
import { getCategorySchema } from '@/lib/api/market/posting';
import type { Listing } from '@/lib/api/market/types';
import type { FormValues } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import { MarketplaceMagicForm } from '../posting/MarketplaceMagicForm';

type Props = {
  listing: Pick<Listing, 'category_id' | 'subcategory_id'>;
  answers: FormValues;
  onChange(answers: FormValues): void;
};

/** What the posting form has asked about a listing's kind, to be corrected. */
export function ListingAnswers({ listing: { category_id: categoryId, subcategory_id }, answers, onChange }: Props) {
  const schema = useItem([categoryId, subcategory_id], () =>
    getCategorySchema({ categoryId, subcategoryId: subcategory_id }),
  );
  return (
    <LoadState status={schema.status} error={schema.error} onRetry={schema.reload}>
      {schema.item && <MarketplaceMagicForm fields={schema.item.fields} values={answers} onChange={onChange} />}
    </LoadState>
  );
}
