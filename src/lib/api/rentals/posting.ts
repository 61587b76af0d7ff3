import type { Database, Json } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Id, required, wholeNumber } from './calls';

export type NewRentalListing = {
  /** The same key again answers the listing that it made, and charges nothing. */
  formKey?: string;
  /** The fee for all months that was shown: a higher one is refused. */
  maxFeeNc?: number;
  /** 1 to 6. The backend works out the fee and the last day from it. */
  durationMonths?: number;
  category: string;
  subcategory?: Id;
  title?: Id;
  descriptionText?: Id;
  photos?: string[];
  pricePaise?: number;
  securityDepositPaise?: number;
  cityId?: Id;
  neighborhoodId?: Id;
  specifications?: object;
  depositMode?: Id;
  paymentMode?: Id;
  termsText?: Id;
  pricingUnit?: Id;
  pricePerPeriodPaise?: number | null;
  listingScope?: Id;
  units?: object[] | null;
  unitsTotal?: number;
  pickupLocation?: Id;
  lat?: number | null;
  lng?: number | null;
  listingKind?: Id;
  condition?: Id;
};

export async function createRentalItemV2(listing: NewRentalListing) {
  const { depositMode = 'direct', paymentMode = 'direct', pricingUnit = 'day', listingScope = 'single' } = listing;
  return dataOf(
    rpc('rentals_create_item_v2', {
      p_form_key: listing.formKey ?? null,
      p_max_fee_nc: listing.maxFeeNc ?? null,
      p_duration_months: listing.durationMonths ?? null,
      p_category: listing.category,
      p_subcategory: listing.subcategory || null,
      p_title: listing.title?.trim() ?? '',
      p_description_text: listing.descriptionText?.trim() || null,
      p_photos: listing.photos ?? [],
      p_price_per_day_paise: Math.round(Number(listing.pricePaise) || 0),
      p_security_deposit_paise: Math.round(Number(listing.securityDepositPaise) || 0),
      p_city_id: listing.cityId ?? '',
      p_neighborhood_id: listing.neighborhoodId || null,
      p_specifications: (listing.specifications ?? {}) as Json,
      p_deposit_mode: depositMode,
      p_payment_mode: paymentMode,
      p_terms_text: listing.termsText ?? null,
      p_pricing_unit: pricingUnit,
      p_price_per_period_paise: listing.pricePerPeriodPaise ?? null,
      p_listing_scope: listingScope,
      p_units: listing.units?.length ? (listing.units as Json) : null,
      p_units_total: wholeNumber(listing.unitsTotal, 1),
      p_pickup_location: listing.pickupLocation ?? null,
      p_lat: listing.lat ?? null,
      p_lng: listing.lng ?? null,
      p_listing_kind: listing.listingKind ?? null,
      p_condition: listing.condition ?? null,
    }),
    'Failed to create rental listing',
  );
}

export const createRentalItem = (parameters: Database['public']['Functions']['rentals_create_item']['Args']) =>
  dataOf(rpc('rentals_create_item', parameters), 'Failed to create rental listing');

/** Has a new listing's photos looked at for phone numbers and for copies. Nobody waits for it, and it never fails. */
export async function checkRentalPhotos(itemId: string, photoUrls: string[] = []) {
  const body = { item_id: itemId, photo_urls: photoUrls };
  const check = async (name: string) => {
    const { error } = await supabase.functions.invoke(`rental-${name}`, { body });
    if (error) console.warn(`[${name}] non-fatal:`, error.message);
  };
  await Promise.all([check('ocr-scan'), check('photo-hash')]);
}

/** `maxFeeNc` is the fee for all months that was shown: a higher one is refused. */
export const relistRentalItem = async ({
  rentalItemId,
  durationMonths,
  maxFeeNc,
}: {
  rentalItemId: Id;
  durationMonths?: number;
  maxFeeNc?: number;
}) =>
  dataOf(
    rpc('rentals_relist_item', {
      p_item_id: required(rentalItemId, 'rentalItemId'),
      p_duration_months: Math.min(6, wholeNumber(durationMonths || 3, 1)),
      p_max_fee_nc: maxFeeNc ?? null,
    }),
    'Failed to relist listing',
  );

export const unlistRentalItem = async ({ itemId }: { itemId: Id }) =>
  dataOf(rpc('rentals_unlist_item', { p_item_id: required(itemId, 'itemId') }), 'Failed to unlist item');

/** What is left out stays as it is. */
export const editRentalItem = async (edit: {
  itemId: Id;
  pricePerDayPaise?: number | null;
  securityDepositPaise?: number | null;
  depositMode?: Id;
  paymentMode?: Id;
  termsText?: Id;
  neighborhoodId?: Id;
  pickupLocation?: Id;
  /** Null takes the pin away. */
  pin?: { lat: number; lng: number } | null;
  /** Answers under their questions' keys; an empty one clears. */
  specifications?: object;
}) =>
  dataOf(
    rpc('rentals_edit_item', {
      p_item_id: required(edit.itemId, 'itemId'),
      p_price_per_day_paise: edit.pricePerDayPaise ?? null,
      p_security_deposit_paise: edit.securityDepositPaise ?? null,
      p_deposit_mode: edit.depositMode ?? null,
      p_payment_mode: edit.paymentMode ?? null,
      p_terms_text: edit.termsText ?? null,
      p_neighborhood_id: edit.neighborhoodId ?? null,
      p_pickup_location: edit.pickupLocation ?? null,
      p_moves_pin: edit.pin !== undefined,
      p_lat: edit.pin?.lat ?? null,
      p_lng: edit.pin?.lng ?? null,
      p_specifications: (edit.specifications ?? null) as Json,
    }),
    'Failed to edit listing',
  );
