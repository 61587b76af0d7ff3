/*
 * Turns a listing, an optional unit row and two dates into a price, a quantity and the labels
 * around them. resolveUnit picks the pricing unit and unitPriceRupees the amount, and quote
 * multiplies that amount by the quantity it gets for the days between the dates. A unit row's own
 * price and deposit go before the listing's. Paise are rounded to whole rupees before they are
 * multiplied or shown, so a total agrees with the unit price beside it.
 */
import { formatDate, toDate } from '@/lib/values/dates';
import { type Amount, formatNumber } from '@/lib/values/numbers';

/**
 * The keys are the full set of pricing units, and PricingUnit is derived from them. A new key also
 * needs an entry in UNITS_A_MONTH, and `quantity` would count it in days unless given a branch.
 */
export const UNIT_META = {
  day: {
    suffix: '/day',
    per: 'per day',
    noun: 'day',
    nounPlural: 'days',
    rentLabel: 'Rent per day',
    durationLabel: 'Duration',
    pickerLabel: 'Rental dates',
    pickerHint: 'Tap to pick pick-up and return',
  },
  month: {
    suffix: '/mo',
    per: 'per month',
    noun: 'month',
    nounPlural: 'months',
    rentLabel: 'Rent per month',
    durationLabel: 'Length of stay',
    pickerLabel: 'Move-in date',
    pickerHint: 'When do you want to move in?',
  },
  hour: {
    suffix: '/hr',
    per: 'per hour',
    noun: 'hour',
    nounPlural: 'hours',
    rentLabel: 'Rate per hour',
    durationLabel: 'Hours booked',
    pickerLabel: 'Booking dates',
    pickerHint: 'Tap to pick the days you need it',
  },
  oneoff: {
    suffix: '',
    per: 'per booking',
    noun: 'booking',
    nounPlural: 'bookings',
    rentLabel: 'Price',
    durationLabel: 'Date',
    pickerLabel: 'Date needed',
    pickerHint: 'Tap to pick the date',
  },
};

export type PricingUnit = keyof typeof UNIT_META;
/** Eight hours make a day. */
export const UNITS_A_MONTH: Record<PricingUnit, number> = { month: 1, day: 30, hour: 8 * 30, oneoff: 1 };

type Maybe<Value> = Value | null | undefined;
type PricedItem = Maybe<{
  effective_pricing_unit?: string | null;
  pricing_unit?: string | null;
  specifications?: Record<string, unknown> | null;
  price_per_period_paise?: number | null;
  price_per_day_paise?: number | null;
  effective_price_paise?: number | null;
  security_deposit_paise?: number | null;
  deposit_mode?: string | null;
  payment_mode?: string | null;
}>;
type PricedUnit = Maybe<{ price_paise?: number | null; security_deposit_paise?: number | null }>;
type Day = Maybe<string>;

/**
 * Used both to count months and to set an end date, so the two agree: 2 months end 60 days later,
 * and 60 days are quoted as 2 months. Changing it in one place only would break that.
 */
const DAYS_A_MONTH = 30;
const HOURS_A_DAY = 8;
const DAY_MS = 86_400_000;

/**
 * hasOwn keeps inherited names such as 'toString' from passing as units. Whatever is not a key
 * becomes 'day'.
 */
const unitNamed = (name: string) => (Object.hasOwn(UNIT_META, name) ? (name as PricingUnit) : 'day');
/**
 * Null, undefined and NaN become 0.
 */
const rupees = (paise: Maybe<number>) => Math.round((Number(paise) || 0) / 100);

/**
 * Uses || so that an empty text is passed over like a missing one. The name is lowered before the
 * lookup, so 'MONTH' is found.
 */
export const resolveUnit = (item?: PricedItem, fallback = 'day'): PricingUnit =>
  unitNamed(
    String(
      item?.effective_pricing_unit || item?.pricing_unit || item?.specifications?.pricing_unit || fallback,
    ).toLowerCase(),
  );

/**
 * Expects a lower-case name, as resolveUnit returns it.
 */
export const unitMeta = (unit: Maybe<string>) => UNIT_META[unitNamed(unit ?? '')];

/**
 * Uses ?? so that a unit priced at 0 stays at 0, and only a missing price falls through to the
 * listing's.
 */
export const unitPriceRupees = (item: PricedItem, unitRow?: PricedUnit) =>
  rupees(
    unitRow?.price_paise ?? item?.price_per_period_paise ?? item?.price_per_day_paise ?? item?.effective_price_paise,
  );

/** Rent, deposit and terms as the page shows them, for the request that agrees to them. */
export const seenTerms = (item: PricedItem & { terms_text?: Maybe<string> }, unitRow?: PricedUnit) => ({
  rentPaise: unitPriceRupees(item, unitRow) * 100,
  depositPaise:
    item?.deposit_mode === 'none' ? 0 : (unitRow?.security_deposit_paise ?? item?.security_deposit_paise ?? 0),
  terms: item?.terms_text || null,
});

/**
 * Leaves deposit_mode out of account; depositLabel looks at it.
 */
export const depositRupees = (item: PricedItem, unitRow?: PricedUnit) =>
  rupees(unitRow?.security_deposit_paise ?? item?.security_deposit_paise);

/** Whole rupees without the sign: 12,34,567. */
export const formatMoney = (amount: Amount) => formatNumber(Math.round(Number(amount)));

export const priceLabel = (item: PricedItem, unitRow?: PricedUnit) =>
  `₹${formatMoney(unitPriceRupees(item, unitRow))}${unitMeta(resolveUnit(item)).suffix}`;

/** The end day doesn't count. Rounded, because a day on which the clocks change is not 24 hours long. */
function daysBetween(startDate: Day, endDate: Day): number {
  const [start, end] = [toDate(startDate), toDate(endDate)];
  // A missing or unreadable date, or an end on or before the start, gives 0 days, which `quote`
  // treats as nothing to price.
  return start && end ? Math.max(0, Math.round((end.getTime() - start.getTime()) / DAY_MS)) : 0;
}

/** The database counts a request's quantity in the same way (`rental_quantity`). */
function quantity(unit: PricingUnit, days: number): { qty: number; qtyLabel: string } {
  // One booking costs the same however many days it spans.
  if (unit === 'oneoff') return { qty: 1, qtyLabel: 'One booking' };
  if (unit === 'hour') {
    const qty = days * HOURS_A_DAY;
    return { qty, qtyLabel: `${qty} hours (${days} ${days === 1 ? 'day' : 'days'} × ${HOURS_A_DAY}h)` };
  }
  // A begun month counts in full: 30 days are 1 month, 31 are 2.
  const qty = unit === 'month' ? Math.ceil(days / DAYS_A_MONTH) : days;
  return { qty, qtyLabel: `${qty} ${UNIT_META[unit][qty === 1 ? 'noun' : 'nounPlural']}` };
}

/**
 * Without a day to charge it still returns the full shape, with quantity and total 0, a dash as
 * label and no breakdown; `ok` tells the two apart. For ₹500 a day from 5 to 8 March it gives 3
 * days, a total of 1500 and "₹500 × 3".
 */
export function quote(asked: { item: PricedItem; unitRow?: PricedUnit; startDate?: Day; endDate?: Day }) {
  const unit = resolveUnit(asked.item);
  const unitPrice = unitPriceRupees(asked.item, asked.unitRow);
  const days = daysBetween(asked.startDate, asked.endDate);
  const ok = days > 0;
  const { qty, qtyLabel } = ok ? quantity(unit, days) : { qty: 0, qtyLabel: '—' };
  const breakdown = ok ? `₹${formatMoney(unitPrice)} × ${qty}` : null;
  return { ok, unit, meta: UNIT_META[unit], unitPrice, days, qty, total: unitPrice * qty, qtyLabel, breakdown };
}

/** At least one day later. */
export function addDaysISO(startDate: Day, days: number): string | null {
  const date = toDate(startDate);
  if (!date) return null;
  // The local calendar day is rebuilt in UTC, because toISOString writes UTC and could otherwise
  // slip to a neighbouring day. Date.UTC carries extra days over, so 1 January plus 30 becomes 31
  // January. A count of 0 or NaN is taken as 1.
  const later = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate() + Math.max(1, days || 1));
  return new Date(later).toISOString().slice(0, 10);
}

/**
 * Unreadable or zero months become 1, and the rounded number is held between 1 and 24 before it is
 * turned into days.
 */
export const monthsToEndDate = (startDate: Day, months?: Amount) =>
  addDaysISO(startDate, Math.min(24, Math.max(1, Math.round(Number(months) || 1))) * DAYS_A_MONTH);

/**
 * A text that formats to nothing is shown as it came; only a missing date gives the dash.
 */
export const prettyDate = (date: Day, lang = 'en') =>
  date ? formatDate(date, lang, { day: 'numeric', month: 'short', year: 'numeric' }) || date : '—';

export function depositLabel(item: PricedItem, unitRow?: PricedUnit) {
  const amount = depositRupees(item, unitRow);
  // The amount is already in rounded rupees here, so a deposit of 49 paise also reads as none.
  if (item?.deposit_mode?.toLowerCase() === 'none' || amount <= 0)
    return { amount: 0, title: 'No deposit', note: 'The owner is not asking for a deposit.' };
  return {
    amount,
    title: `₹${formatMoney(amount)}`,
    note: 'Handed to the owner directly and returned by them at the end. Nuvato never holds it.',
  };
}

/**
 * A missing or empty mode counts as direct.
 */
export const paymentLabel = (item: PricedItem) => ({
  title: 'Paid directly to the owner',
  note:
    (item?.payment_mode || 'direct').toLowerCase() === 'direct'
      ? 'Cash, UPI or whatever you both agree. Nuvato does not take a cut of the rent.'
      : 'Settled between the two of you.',
});
