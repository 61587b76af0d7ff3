import { useFormState } from '@/design/forms/useFormState';
import { useLanguage } from '@/design/language/language';
import { cityName } from '@/lib/api/city';
import { getCategorySchemaOrThrow } from '@/lib/api/rentals/categories';
import { getCategoryMonthlyFee } from '@/lib/api/rentals/fees';
import { applyDefaults } from '@/lib/items/formFields';
import { useItem } from '@/lib/loading/useItem';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { usePrice } from '@/shared/credits/usePrice';
import { useCity } from '@/state/CityProvider';
import { useRentalCategoryTree } from '../useRentalCategories';
import { type Draft, formFrom, MOST_PICKED_PHOTOS, pricingUnitOf, type RentalForm } from './rentalForm';
export type Wizard = ReturnType<typeof useRentalForm>;

/** The owner's answers, and the categories, questions, fee and neighbourhoods that go with them. */
export function useRentalForm(prefill?: Record<string, unknown>) {
  const { lang } = useLanguage();
  const city = useCity().selectedCity;
  const cityId = city?.id;
  const [form, setForm] = useFormState('form', () => formFrom(prefill));
  const { category, subcategory } = form;

  const categories = useRentalCategoryTree();
  const schema = useItem(
    [category, subcategory, lang],
    category ? () => getCategorySchemaOrThrow({ category, subcategory, lang }) : null,
  );
  const fee = usePrice(
    [category, subcategory, cityId],
    category
      ? async () => (await getCategoryMonthlyFee({ category, subcategory, cityId }))?.publishPerMonth ?? null
      : null,
    { count: form.months },
  );
  const neighborhoods = useNeighborhoods(cityId);
  // Another city doesn't know it.
  const neighborhood = neighborhoods.options.find(({ id }) => id === form.neighborhoodId);

  const answers: Draft = {
    ...form,
    values: applyDefaults(schema.item?.fields, form.values),
    neighborhoodId: neighborhood?.id ?? null,
    itemTypes: categories.byParent[category ?? ''] ?? [],
    schema: schema.item,
    isSchemaLoading: schema.status === 'loading',
    feePerMonth: fee.each,
    hasNoAreas: neighborhoods.isNone,
  };
  const keepsPrice = form.priceUnit === null || form.priceUnit === pricingUnitOf(answers);
  const draft = keepsPrice ? answers : { ...answers, pricePerUnit: '' };

  const change = (changes: Partial<RentalForm>) => setForm((old) => ({ ...old, ...changes }));
  const chooseItemType = (id: string | null) => change({ subcategory: id, values: {}, errors: {}, dynamicSpecs: {} });

  return {
    typed: form,
    ...{ draft, change, chooseItemType, categories, schema, fee, neighborhoods, neighborhood, cityId },
    cityLabel: city ? cityName(city, lang) : '',
    chooseCategory: (id: string | null) =>
      change({ category: id, subcategory: null, values: {}, errors: {}, dynamicSpecs: {}, units: [], total: 1 }),
    addPhoto: (uri: string) =>
      setForm((old) => ({ ...old, photos: [...new Set([...old.photos, uri])].slice(0, MOST_PICKED_PHOTOS) })),
  };
}
