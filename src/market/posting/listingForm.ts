import {
  getMarketplaceCategoryById,
  getMarketplaceSubcategories,
  MARKETPLACE_CATEGORIES,
} from '@/constants/market/marketplaceCategories';
import type { Missing } from '@/design/forms/Asked';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import { at, atf, type TextKey } from '@/design/texts/market';
import type { FormValues } from '@/lib/items/formFields';
import {
  findPhoneInNumbers,
  MARKETPLACE_MAX_PRICE_INR,
  MARKETPLACE_MAX_QUANTITY,
  type MarketplaceFieldDef,
  normalisePhone,
  parseIntSafe,
} from '@/lib/market/listingModel';
import { isBrokenMobile } from '@/lib/values/validators';
import { answersTo, validateMarketplaceMagicForm } from './categoryFields';

export const MOST_PHOTOS = 10;
const BATCH = 10;
export const CONDITIONS = ['new', 'like_new', 'used', 'well_used', 'for_parts'] as const;

/** What the voice posting screen has understood. */
export type ListingPrefill = {
  title?: string;
  description?: string;
  priceInr?: string;
  categoryId?: string | null;
  fields?: FormValues;
  photos?: string[];
};

export type ListingForm = ReturnType<typeof startForm>;

/** Empty where the seller must choose it: a spoken listing's category may not have been understood. */
const firstCategory = (prefill?: ListingPrefill) =>
  (prefill ? getMarketplaceCategoryById(prefill.categoryId) : MARKETPLACE_CATEGORIES[0])?.id ?? '';

export const startForm = (prefill?: ListingPrefill) => ({
  type: 'product' as 'product' | 'service',
  title: prefill?.title ?? '',
  description: prefill?.description ?? '',
  price: prefill?.priceInr ?? '',
  categoryId: firstCategory(prefill),
  subcategoryId: null as string | null,
  neighborhoodId: null as string | null,
  photos: prefill?.photos?.slice(0, MOST_PHOTOS) ?? [],
  answers: prefill?.fields ?? {},
  /** The seller's choice. */
  condition: null as (typeof CONDITIONS)[number] | null,
  isNegotiable: true,
  meetingPoint: '',
  pin: null as PinnedLocation | null,
  phone: '',
  quantity: '1',
});

/** Food has just been made; most other things have been used. */
export const conditionOf = ({ condition, categoryId }: Pick<ListingForm, 'condition' | 'categoryId'>) =>
  condition ?? (categoryId === 'fresh_homemade' ? 'new' : 'used');

export function typedPrice(text: string, before: string): string {
  const price = parseIntSafe(text);
  return price !== null && price > MARKETPLACE_MAX_PRICE_INR ? before : String(price ?? '');
}

export const typedPhone = (text: string) =>
  text
    .replace(/[^\d+]/g, '')
    .replace(/(?!^)\+/g, '')
    .slice(0, 16);

export function typedQuantity(text: string): string {
  const quantity = parseIntSafe(text);
  return quantity === null ? '' : String(Math.min(Math.max(quantity, 1), MARKETPLACE_MAX_QUANTITY));
}

export const quantityOf = (form: ListingForm) => Number(form.quantity) || 1;
/** The fee is paid once for every ten units. */
export const batchesOf = (form: ListingForm) => Math.ceil(quantityOf(form) / BATCH);

export const isUnsaved = ({ title, description, price, photos }: ListingForm) =>
  photos.length > 0 || [title, description, price].some((text) => text.trim());

type Rules = { hasCity: boolean; hasNoAreas?: boolean; minPhotos: number; fields: MarketplaceFieldDef[] };

/** The first thing that keeps the form from being posted. */
export function firstUnmet(
  form: ListingForm,
  { hasCity, hasNoAreas, minPhotos, fields }: Rules,
  lang: string,
): Missing | undefined {
  const say = (key: TextKey, field?: string) => ({ text: at(key, lang), field });
  if (!hasCity) return say('al_select_city');
  if (!form.title.trim()) return say('x2_add_listing_add_a_title', 'title');
  if (!form.categoryId) return say('pk_choose_category', 'category');
  if (!form.subcategoryId && getMarketplaceSubcategories(form.categoryId).length > 0)
    return say('x2_add_listing_choose_a_subcategory', 'subcategory');
  if (!form.neighborhoodId && !hasNoAreas) return say('x2_add_listing_choose_your_neighborhood', 'neighborhood');
  if (form.photos.length < minPhotos) {
    const key = minPhotos > 1 ? 'x2_add_listing_add_at_least_photo' : 'al_add_one_photo';
    return { text: atf(key, lang, { minPhotos }), field: 'photos' };
  }
  if ((parseIntSafe(form.price) ?? 0) > MARKETPLACE_MAX_PRICE_INR)
    return say('x2_add_listing_price_is_too_large_maximum', 'price');
  if (normalisePhone(form.phone).error) return say('al_phone_invalid', 'phone');
  // Buyers pay for it.
  if (isBrokenMobile(form.phone)) return say('phone_broken', 'phone');

  const misplaced = findPhoneInNumbers({
    priceInr: form.price,
    fields: answersTo(fields, form.answers),
    contactPhone: form.phone,
    fieldLabels: Object.fromEntries(fields.map(({ id, label }) => [id, label])),
  });
  if (misplaced) return { text: lang === 'hi' ? at('al_phone_in_number', lang) : misplaced, field: 'phone' };
  const [unanswered] = Object.keys(validateMarketplaceMagicForm(fields, form.answers, lang));
  return unanswered ? say('x2_add_listing_fill_in_the_required_category', unanswered) : undefined;
}
