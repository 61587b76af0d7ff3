export const MARKETPLACE_MAX_PRICE_INR = 99_999_999;
export const MARKETPLACE_MAX_QUANTITY = 1000;
export const MARKETPLACE_MAX_TITLE_LEN = 100;
export const MARKETPLACE_MAX_DESC_LEN = 2000;

export { MARKETPLACE_FIELD_TYPES, type MarketplaceFieldDef, validateSchemaFields } from './fieldDefs';

/** Where browsing has no city. Posting never falls back. */
export const getCityIdFallback = () => 'Indore';

const digitsOf = (value: unknown) => String(value ?? '').replace(/\D/g, '');

/** The number that a value's digits make: "₹1,500" is 1500. Signs and decimal points are dropped too. */
export function parseIntSafe(value: unknown): number | null {
  const digits = digitsOf(value);
  return digits ? Number(digits) : null;
}

/** A blank number is allowed. */
export function normalisePhone(value: unknown): { phone: string | null; error: string | null } {
  const typed = String(value ?? '').trim();
  if (!typed) return { phone: null, error: null };
  const phone = typed.replace(/[^\d+]/g, '').replace(/(?!^)\+/g, '');
  const { length } = digitsOf(phone);
  return length < 8 || length > 15
    ? { phone: null, error: 'Enter a valid contact number (8–15 digits), or leave it blank.' }
    : { phone, error: null };
}

export function looksLikePhone(value: unknown, contactPhone: unknown): boolean {
  const [digits, number] = [digitsOf(value), digitsOf(contactPhone).slice(-10)];
  return digits.length >= 6 && number.length >= 8 && (number.startsWith(digits) || digits.startsWith(number));
}

type Numbers = {
  priceInr?: unknown;
  fields?: Record<string, unknown> | null;
  contactPhone?: string | null;
  fieldLabels?: Record<string, string>;
};

/** Autofill puts the seller's number into any box that takes digits, where everybody would see it. */
export function findPhoneInNumbers({ priceInr, fields, contactPhone, fieldLabels = {} }: Numbers): string | null {
  if (looksLikePhone(priceInr, contactPhone))
    return 'The Price box contains your phone number. Clear it and type the amount you want for this item.';
  const [id] =
    Object.entries(fields ?? {}).find(([, value]) => !Array.isArray(value) && looksLikePhone(value, contactPhone)) ??
    [];
  if (id === undefined) return null;
  const label = fieldLabels[id] || id.replace(/_/g, ' ');
  return `The "${label}" field contains your phone number. Please correct it — your number is stored privately and never goes in a listing field.`;
}
