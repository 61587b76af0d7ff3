/*
 * Holds the defaults and labels for category pricing and converts between stored rows, editable
 * text and save requests. A row becomes a draft through draftOf, the changed part of the draft
 * passes through withDefaults, and pricingChange turns the result into the request. That order
 * matters, because pricingChange treats an empty amount as unchanged.
 */
import { getMarketplaceCategoryById, MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import type { PricingChange } from '@/lib/api/admin/marketSettings';
import type { CategoryPricing } from '@/lib/api/market/types';
import { wholeNumber } from '../../frame/wording';

export const PRICING_DEFAULTS = {
  listingFeeNc: 0,
  chatUnlockNc: 2,
  minPhotos: 1,
  requiresReview: false,
  isActive: true,
};

export const PRICING_BOXES = {
  listing_fee: 'Listing Fee (NC)',
  relist_fee: 'Relist Fee (NC)',
  chat_fee: 'Chat Fee (NC)',
  min_photos: 'Min Photos',
};
export type PricingBox = keyof typeof PRICING_BOXES;
export const PRICING_LABELS = { ...PRICING_BOXES, requires_review: 'Requires Review', is_active: 'Active' };

/**
 * Falls back to the id for an empty label as well as for a missing one.
 */
export const labelOf = (row: CategoryPricing) => row.category_label || row.category_id;

/**
 * Goes by the app's category list and keeps its order. A stored row whose id is not in that list
 * is simply not considered here.
 */
export const missingCategories = (rows: CategoryPricing[]) =>
  MARKETPLACE_CATEGORIES.filter(({ id }) => !rows.some((row) => row.category_id === id));

/**
 * A relist fee of null becomes an empty box, while a stored 0 becomes "0", so "same as listing"
 * and "free" stay distinct while editing.
 */
export const draftOf = (row: CategoryPricing) => ({
  listing_fee: String(row.listing_fee_nc),
  relist_fee: String(row.relist_fee_nc ?? ''),
  chat_fee: String(row.chat_unlock_nc),
  min_photos: String(row.min_photos),
  requires_review: row.requires_review,
  is_active: row.is_active,
});
export type PricingDraft = ReturnType<typeof draftOf>;

/** An empty box stands for the default that it shows. Without one for relisting, it costs what listing does. */
const WHILE_EMPTY: Partial<Record<string, number>> = {
  listing_fee: PRICING_DEFAULTS.listingFeeNc,
  chat_fee: PRICING_DEFAULTS.chatUnlockNc,
  min_photos: PRICING_DEFAULTS.minPhotos,
};
/**
 * Only fields already present are touched, so an unchanged box never gains a value. A chat fee of
 * "  " becomes "2" and an emptied listing fee becomes "0", but an emptied relist fee stays "",
 * which pricingChange reads as a request to clear it.
 */
export const withDefaults = (changed: Partial<PricingDraft>): Partial<PricingDraft> =>
  Object.fromEntries(
    Object.entries(changed).map(([name, value]) => [
      name,
      typeof value === 'string' ? value.trim() || String(WHILE_EMPTY[name] ?? '') : value,
    ]),
  );

/** What was changed, to be saved. A text that is no whole number throws: a slip must not make anything free. */
export function pricingChange(categoryId: string, changed: Partial<PricingDraft>): PricingChange {
  function amount(box: PricingBox) {
    // Undefined means the field was not changed. The test is on text, so "0" passes it and is sent
    // as a real fee of 0.
    if (!changed[box]) return undefined;
    const number = wholeNumber(changed[box]);
    if (number === null) throw new Error(`invalid_fee: ${PRICING_BOXES[box]} must be a whole number of 0 or more.`);
    return number;
  }
  // A negative photo count becomes 0 instead of throwing. An untouched one gives NaN, which is not
  // below 0, so it goes on to amount and comes out undefined.
  return {
    categoryId,
    categoryLabel: getMarketplaceCategoryById(categoryId)?.label ?? categoryId,
    listingFeeNc: amount('listing_fee'),
    relistFeeNc: amount('relist_fee'),
    clearRelistFee: changed.relist_fee === '',
    chatUnlockNc: amount('chat_fee'),
    minPhotos: Number(changed.min_photos) < 0 ? 0 : amount('min_photos'),
    requiresReview: changed.requires_review,
    isActive: changed.is_active,
  };
}
