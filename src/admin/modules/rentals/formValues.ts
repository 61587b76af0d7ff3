/*
 * Small converters between what admins type in rental forms, the values sent to the backend and
 * the text drawn on screen. Money is held in paise, and a hundred of them make one rupee.
 */
import { rightNow } from '@/lib/clock';
export const DAY_MS = 86_400_000;
export const decimalOnly = (typed: string) => typed.replace(/[^\d.]/g, '');
/**
 * Only an empty text becomes null; a typed "0" is a non-empty string and stays the number 0.
 */
export const numberOrNull = (typed: string) => (typed ? Number(typed) : null);
export const endAfterDays = (typed: string) =>
  typed ? new Date(rightNow() + Number(typed) * DAY_MS).toISOString() : null;
export const asOptions = (keys: readonly string[]) => keys.map((value) => ({ value, label: value }));
/**
 * Rounds to whole rupees, so 12345 paise gives "123". Null and undefined give an empty text, while
 * 0 gives "0".
 */
export const paiseToNc = (paise: number | null | undefined) => (paise == null ? '' : String(Math.round(paise / 100)));

/**
 * Spaces are dropped rather than split on, so "Shoe size, brand,," becomes ["shoesize", "brand"].
 */
export const specFieldsOf = (typed: string) =>
  typed
    .toLowerCase()
    .replace(/[^a-z0-9_,]/g, '')
    .split(',')
    .filter(Boolean);

const UNIT_SUFFIX: Record<string, string> = { month: '/mo', week: '/wk', hour: '/hr', oneoff: '' };
/**
 * A one-off price keeps its empty suffix because ?? replaces only a missing entry; a unit without
 * an entry reads as per day. 15050 paise by the week gives "₹151/wk".
 */
export const priceText = (paise: number, unit: string) => `₹${Math.round(paise / 100)}${UNIT_SUFFIX[unit] ?? '/day'}`;

/**
 * Texts are tested one by one, so a phrase must lie within a single text. A blank search matches
 * as soon as one text is passed, even a null one.
 */
export const hasWords = (search: string, ...texts: (string | null)[]) =>
  texts.some((text) => (text ?? '').toLowerCase().includes(search.trim().toLowerCase()));
