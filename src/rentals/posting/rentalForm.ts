import type { RentalCategory } from '@/constants/rentals/rentalCategories';
import type { Missing } from '@/design/forms/Asked';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import { at, type TextKey } from '@/design/texts/rentals';
import type { RentalCategorySchema } from '@/lib/api/rentals/categories';
import type { NewRentalListing } from '@/lib/api/rentals/posting';
import { type FormErrors, type FormValues, pruneHiddenValues, validateMagicForm } from '@/lib/items/formFields';
import { type EditedUnit, serialiseUnits } from '@/lib/rentals/unitTypes';
import { normalizePhotosArray } from '../public/photoList';
import { type PricingUnit, resolveUnit, UNITS_A_MONTH } from '../public/rentalPricing';

export const STEP = { category: 1, photos: 2, details: 3, pricing: 4, preview: 5 } as const;
export const LEAST_PHOTOS = 3;
export const MOST_PICKED_PHOTOS = 5;
const MOST_PREFILLED_PHOTOS = 10;

export const EMPTY_FORM = {
  category: null as string | null,
  subcategory: null as string | null,
  /** The answers to the schema's questions. */
  values: {} as FormValues,
  errors: {} as FormErrors,
  /** The answers to the pricing step's own questions. */
  dynamicSpecs: {} as Record<string, string>,
  units: [] as EditedUnit[],
  total: 1,
  photos: [] as string[],
  title: '',
  descriptionText: '',
  neighborhoodId: null as string | null,
  pricePerUnit: '',
  /** What the price was written for. Another kind of thing may be let by the month in place of the day. */
  priceUnit: null as PricingUnit | null,
  securityDeposit: '',
  lateFeePerDay: '',
  months: 1,
  termsText: '',
  pickupLocation: '',
  mapLocation: null as PinnedLocation | null,
};
export type RentalForm = typeof EMPTY_FORM;

/** The owner's answers, with what the backend says about their choices. */
export type Draft = RentalForm & {
  itemTypes: RentalCategory[];
  schema: RentalCategorySchema | null;
  isSchemaLoading: boolean;
  feePerMonth: number | null;
  /** The city lists no neighbourhoods. */
  hasNoAreas?: boolean;
};

/** What the quick post has heard and photographed already. */
export function formFrom({ title, description, photos }: Record<string, unknown> = {}): RentalForm {
  return {
    ...EMPTY_FORM,
    title: String(title ?? ''),
    descriptionText: String(description ?? ''),
    photos: normalizePhotosArray(photos).slice(0, MOST_PREFILLED_PHOTOS),
  };
}

export const unitTypesOf = (draft: Draft) => (draft.schema?.inventoryMode === 'units' ? draft.units : []);
export const isCounted = (draft: Draft) => (draft.schema?.inventoryMode ?? 'count') === 'count';
/** How many things the listing holds. */
export const stockOf = (draft: Draft) =>
  isCounted(draft) ? draft.total : unitTypesOf(draft).reduce((sum, unit) => sum + unit.units_total, 0);
export const totalFeeOf = ({ feePerMonth, months }: Draft) => (feePerMonth === null ? null : feePerMonth * months);

/** One unit for the price's label, the estimate and the listing. */
export function pricingUnitOf({ category, subcategory, itemTypes, schema, dynamicSpecs }: Draft): PricingUnit {
  if (category === 'other') return Number(dynamicSpecs.monthly_rate) ? 'month' : 'day';
  return resolveUnit({
    pricing_unit: itemTypes.find(({ id }) => id === subcategory)?.pricing_unit ?? schema?.pricingUnit,
  });
}

/** In rupees. Unit types have prices of their own, and the lowest stands for them. */
export function rentOf(draft: Draft): number {
  const prices = unitTypesOf(draft).flatMap((unit) => unit.price_paise || []);
  if (prices.length > 0) return Math.min(...prices) / 100;
  const { monthly_rate, daily_rate } = draft.dynamicSpecs;
  return (draft.category === 'other' ? Number(monthly_rate) || Number(daily_rate) : Number(draft.pricePerUnit)) || 0;
}

/** What it costs by the day, where the listing is priced by the month. */
export const dayRateOf = (draft: Draft) =>
  draft.category === 'other' && pricingUnitOf(draft) === 'month' ? draft.dynamicSpecs.daily_rate : undefined;

export const monthlyValueOf = (draft: Draft) => rentOf(draft) * UNITS_A_MONTH[pricingUnitOf(draft)];

/** A listing from 31 January for one month ends on the last day of February. */
export function lastDayOf(firstDay: string, months: number): string {
  const [year = 0, month = 1, day = 1] = firstDay.split('-').map(Number);
  const daysInLastMonth = new Date(Date.UTC(year, month + months, 0)).getUTCDate();
  return new Date(Date.UTC(year, month - 1 + months, Math.min(day, daysInLastMonth))).toISOString().slice(0, 10);
}

/** Why the owner can't leave a step yet. */
export function problemAt(step: number, draft: Draft, lang: string): Missing | undefined {
  const say = (key: TextKey, field?: string) => ({ text: at(key, lang), field });
  const { schema } = draft;
  if (step === STEP.category) {
    if (!draft.category) return say('x_add_rental_pick_a_category_first', 'category');
    if (draft.itemTypes.length > 0 && !draft.subcategory)
      return say('x_add_rental_pick_the_exact_item_type', 'itemType');
  }
  if (step === STEP.photos && draft.photos.length < LEAST_PHOTOS)
    return say('x_add_rental_add_at_least_3_photos', 'photos');
  if (step === STEP.details) {
    if (!draft.title.trim()) return say('x_add_rental_give_your_listing_a_title', 'title');
    if (!draft.neighborhoodId && !draft.hasNoAreas) return say('x_add_rental_pick_the_neighborhood', 'neighborhood');
    if (draft.isSchemaLoading) return say('x_add_rental_loading_the_right_questions');
    const [problem] = Object.entries(validateMagicForm(schema?.fields, draft.values, lang));
    return problem && { field: problem[0], text: problem[1] };
  }
  if (step === STEP.pricing) {
    if (draft.feePerMonth === null) return say('x_add_rental_listing_fee_not_loaded_yet', 'fee');
    if (unitTypesOf(draft).length > 0) {
      const [text] = serialiseUnits(draft.units, schema?.unitTemplate, lang).problems;
      return text ? { text, field: 'units' } : undefined;
    }
    if (!rentOf(draft)) return say('ar_enter_rent', 'rent');
    if (!draft.securityDeposit) return say('ar_enter_deposit', 'deposit');
  }
}

export function listingOf(draft: Draft, cityId: string, photos: string[]): NewRentalListing {
  const { schema, subcategory, months, mapLocation: pin } = draft;
  const pricingUnit = pricingUnitOf(draft);
  const pricePaise = Math.round(rentOf(draft) * 100);
  const deposit = Number(draft.securityDeposit);
  const pickupLocation = draft.pickupLocation.trim() || null;
  const isMulti = unitTypesOf(draft).length > 0;
  const hasPin = pin && (pin.lat !== 0 || pin.lng !== 0);
  return {
    ...{ cityId, photos, subcategory, pricingUnit, pricePaise, pickupLocation },
    category: draft.category ?? '',
    neighborhoodId: draft.neighborhoodId,
    title: draft.title.trim(),
    descriptionText: draft.descriptionText.trim() || null,
    termsText: draft.termsText.trim() || null,
    durationMonths: months,
    pricePerPeriodPaise: pricingUnit === 'day' ? null : pricePaise,
    securityDepositPaise: deposit * 100,
    depositMode: deposit > 0 ? 'direct' : 'none',
    paymentMode: 'direct',
    listingScope: isMulti ? 'multi' : 'single',
    units: isMulti ? serialiseUnits(draft.units, schema?.unitTemplate).units : null,
    unitsTotal: isCounted(draft) ? draft.total : 1,
    lat: hasPin ? pin.lat : null,
    lng: hasPin ? pin.lng : null,
    specifications: {
      ...draft.dynamicSpecs,
      // The price itself is no answer: its owner may change it.
      monthly_rate: undefined,
      daily_rate: dayRateOf(draft),
      ...pruneHiddenValues(schema?.fields, draft.values),
      subcategory_id: subcategory,
      pricing_unit: pricingUnit,
      late_fee_per_day_rupees: Number(draft.lateFeePerDay),
      duration_months: months,
      fee_per_month_nc: draft.feePerMonth,
      total_fee_nc: totalFeeOf(draft),
      pickup_location: pickupLocation,
      schema_version: 3,
    },
  };
}
