import type { TextKey } from '@/design/texts/profile';
import type { RentalItem } from '@/lib/api/rentals/records';
import { resolveUnit, UNITS_A_MONTH } from '@/rentals/public/rentalPricing';

export const rupeesFromPaise = (paise: number | null | undefined) => Math.round((paise ?? 0) / 100);

/** In rupees, for one of the listing's own unit. A listing priced only by its rooms shows the price that renters see. */
export const rentOf = (row: RentalItem) =>
  rupeesFromPaise((row.price_per_period_paise ?? row.price_per_day_paise) || row.effective_price_paise);

type Unit = { suffix?: TextKey; label: TextKey };
const DAY: Unit = { suffix: 'r_per_day', label: 'x_listings_daily_rent' };
const UNITS: Record<string, Unit> = {
  month: { suffix: 'r_per_month', label: 'x_listings_monthly_rent' },
  hour: { suffix: 'r_per_hour', label: 'x_listings_hourly_rent' },
  oneoff: { label: 'x_listings_price' },
};
export const unitOf = (row: RentalItem) => UNITS[row.pricing_unit] ?? DAY;

export const monthlyRent = (row: RentalItem) => rentOf(row) * UNITS_A_MONTH[resolveUnit(row)];
