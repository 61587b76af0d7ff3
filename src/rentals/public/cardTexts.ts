/*
 * Works out what a card says about a listing's availability, price and answers. The two resolvers
 * accept rows with missing or null fields and fall back step by step, so callers need not check
 * first. Both take their phrases from wordsOf, and prices come in as paise and leave as rupee text
 * beside the raw paise. pickCardSpecs is separate and turns stored answers into a few short
 * strings.
 */
import { formatDate } from '@/lib/values/dates';
import { formatMoney } from './rentalPricing';

export type RentalAvailability = {
  available: boolean;
  label: string;
  tone: 'good' | 'muted';
  detail: string | null;
  /**
   * The three fields from here on are left out when there was no row to read.
   */
  unitsAvailable?: number;
  unitsTotal?: number;
  isMulti?: boolean;
};
export type PriceRange = { text: string; isRange: boolean; minPaise: number; maxPaise: number };

type Stock = {
  availability_state?: string | null;
  unavailable_reason?: string | null;
  expected_free_on?: string | null;
  listing_scope?: string | null;
  units_total?: number | null;
  units_available?: number | null;
  is_available_now?: boolean | null;
  is_booked?: boolean | null;
};
type Prices = Partial<
  Record<'price_min_paise' | 'price_max_paise' | 'effective_price_paise' | 'price_per_day_paise', number | null>
>;

const WORDS = {
  en: {
    available: 'Available',
    unavailable: 'Unavailable',
    allTaken: 'All taken right now',
    someOf: (free: number, total: number) => `${free} of ${total} available`,
    freeFrom: (day: string) => `Free from ${day}`,
    booked: 'Booked for now',
    bookedUntil: (day: string) => `Booked until ${day}`,
    from: (price: string) => `from ${price}`,
  },
  hi: {
    available: 'उपलब्ध',
    unavailable: 'उपलब्ध नहीं',
    allTaken: 'अभी सब बुक हैं',
    someOf: (free: number, total: number) => `${total} में से ${free} उपलब्ध`,
    freeFrom: (day: string) => `${day} से खाली`,
    booked: 'अभी बुक है',
    bookedUntil: (day: string) => `${day} तक बुक`,
    from: (price: string) => `${price} से`,
  },
};
/**
 * Any language but 'hi' reads the English words.
 */
const wordsOf = (lang: string) => WORDS[lang === 'hi' ? 'hi' : 'en'];

export function resolveAvailability(row?: Stock | null, lang = 'en'): RentalAvailability {
  const words = wordsOf(lang);
  if (!row) return { available: true, label: words.available, tone: 'good', detail: null };

  const state = row.availability_state ?? 'available';
  const unitsTotal = row.units_total ?? 1;
  // Without a stored free count the state decides: 'unavailable' means 0, anything else means all
  // units are free.
  const unitsAvailable = row.units_available ?? (state === 'unavailable' ? 0 : unitsTotal);
  const isMulti = row.listing_scope === 'multi' || unitsTotal > 1;
  // A stored is_available_now, false included, outranks the state and the counts. Only null or
  // undefined leads to the calculation.
  if (row.is_available_now ?? (state === 'available' && unitsAvailable > 0)) {
    const label = isMulti ? words.someOf(unitsAvailable, unitsTotal) : words.available;
    return { available: true, label, tone: 'good', detail: null, unitsAvailable, unitsTotal, isMulti };
  }

  const freeOn = formatDate(row.expected_free_on, lang, 'dayMonth');
  // An empty reason also gives way to the "all taken" words, hence || and not ??.
  const reason = row.unavailable_reason || (isMulti && unitsAvailable <= 0 ? words.allTaken : null);
  // A booking comes first, then a date, then the reason. With the reason 'Repair' and a free date
  // of 5 January, the card says 'Free from 5 Jan' and leaves the repair out.
  const detail = row.is_booked
    ? freeOn
      ? words.bookedUntil(freeOn)
      : words.booked
    : freeOn
      ? words.freeFrom(freeOn)
      : reason;
  // Free units are reported as 0 whatever the row counted, so the number can't contradict the
  // label.
  return { available: false, label: words.unavailable, tone: 'muted', detail, unitsAvailable: 0, unitsTotal, isMulti };
}

export function resolvePriceRange(row: Prices | null | undefined, suffix = '', lang = 'en'): PriceRange {
  const minPaise = row?.price_min_paise ?? row?.effective_price_paise ?? row?.price_per_day_paise ?? 0;
  const maxPaise = row?.price_max_paise ?? minPaise;
  // The suffix joins the price before `from` wraps it, because the Hindi word stands after the
  // whole price.
  const price = `₹${formatMoney(minPaise / 100)}${suffix}`;
  // A missing maximum was set to the minimum above, so it makes no range. 150000 and 250000 paise
  // do, and read "from ₹1,500".
  const isRange = maxPaise > minPaise;
  return { text: isRange ? wordsOf(lang).from(price) : price, isRange, minPaise, maxPaise };
}

const prettyKey = (key: string) => key.replace(/_/g, ' ').replace(/\b\w/g, (letter) => letter.toUpperCase());

function specText(key: string, value: unknown): string {
  // A yes is shown as the question's own name, so pet_friendly reads "Pet Friendly". A no gives an
  // empty text, which pickCardSpecs drops.
  if (typeof value === 'boolean') return value ? prettyKey(key) : '';
  return Array.isArray(value) ? value.slice(0, 2).join(', ') : String(value ?? '');
}

/**
 * Blanks are dropped before the cut, so an unanswered key doesn't use up a place. The order of
 * `keys` decides which answers are shown.
 */
export const pickCardSpecs = (specifications?: Record<string, unknown> | null, keys?: string[] | null, max = 3) =>
  (keys ?? [])
    .map((key) => specText(key, specifications?.[key]))
    .filter(Boolean)
    .slice(0, max);
