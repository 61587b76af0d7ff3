/*
 * Derives the short facts of a rental card from its row: category name, price headline, kind or
 * condition, and whether it is new. The functions keep no state and don't call one another. The
 * headline leans on resolvePriceRange for a spread of prices and formats a single price itself.
 */
import { rentalCatLabel } from '@/constants/categoryLabelsHi';
import { RENTAL_CATEGORIES } from '@/constants/rentals/rentalCategories';
import { at, findText } from '@/design/texts/common';
import type { RentalCardRow } from '@/lib/api/rentals/records';
import { rightNow } from '@/lib/clock';
import { rentSuffix } from '@/lib/feed/rentPrice';
import { formatRupees } from '@/lib/values/numbers';
import { resolvePriceRange } from './cardTexts';

const NEW_FOR_MS = 72 * 3_600_000;
const RENT_TYPE_UNITS: Record<string, string> = { monthly: 'month', hourly: 'hour', weekly: 'week' };

/** A category outside the built-in list is named after its id: `pg_room` reads "Pg room". */
export function rentalCategoryName(id: string, lang: string): string {
  const readable = id.replace(/_/g, ' ').replace(/^\w/, (first) => first.toUpperCase());
  return rentalCatLabel(id, RENTAL_CATEGORIES.find((category) => category.id === id)?.label ?? readable, lang);
}

/**
 * The effective price is used only together with its own unit, so an amount is not paired with
 * another price's suffix. Otherwise the day price takes the unit of rent_type: 'monthly' gives
 * 'month', and an unlisted type gives 'day'.
 */
export function priceHeadline(row: RentalCardRow, lang: string): string {
  const [paise, unit] =
    row.effective_price_paise != null && row.effective_pricing_unit
      ? [row.effective_price_paise, row.effective_pricing_unit]
      : [row.price_per_day_paise ?? 0, RENT_TYPE_UNITS[row.rent_type ?? ''] ?? 'day'];
  const suffix = rentSuffix(unit, lang);
  const range = resolvePriceRange(row, suffix, lang);
  return range.isRange ? range.text : formatRupees(Math.round(paise / 100)) + suffix;
}

export function kindOrCondition({ listing_kind, condition }: RentalCardRow, lang: string) {
  if (listing_kind === 'service' || listing_kind === 'product') return at(`r_kind_${listing_kind}`, lang);
  // A condition without a text of its own is shown as stored, and a missing one is passed through
  // for the caller to handle.
  return condition && (findText(`r_cond_${condition}`, lang) ?? condition);
}

/**
 * A missing or unreadable date parses to NaN, and a comparison with NaN is false, so such a
 * listing doesn't count as new.
 */
export const isNew = ({ created_at }: RentalCardRow) => rightNow() - Date.parse(created_at ?? '') < NEW_FOR_MS;
