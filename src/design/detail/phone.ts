import { digitsOnly } from '../basics/inputPresets';

const INDIA = '91';
/** Helplines that every phone in India reaches as they are written. Behind a "+1" they would ring in America. */
const HELPLINE = /^18[06]0\d{6,7}$/;

/** A number in any written form, as its country's code and its own digits. */
function parts(phone: unknown): [country: string, digits: string] {
  const text = String(phone ?? '').trim();
  // Within India numbers are often written with a 0 in front, which no link may have.
  const digits = digitsOnly(text).replace(/^0+/, '');
  if (digits.length <= 10 || (HELPLINE.test(digits) && !text.startsWith('+'))) return [INDIA, digits];
  if (digits.startsWith(INDIA)) return [INDIA, digits.slice(2)];
  return [digits.slice(0, -10), digits.slice(-10)];
}

const hidden = (count: number) => '•'.repeat(count);

/** Shows the first two digits at most. Whoever may not know the number gets no more of it from the backend either. */
export function maskPhone(phone?: unknown): string {
  const [country, digits] = parts(phone);
  return digits.length < 3
    ? `+${country} ${hidden(5)} ${hidden(5)}`
    : `+${country} ${digits.slice(0, 2)}${hidden(3)} ${hidden(4)}`;
}

/** Both links are missing for what is too short to be a number. */
export function telHref(phone?: unknown): string | undefined {
  const [country, digits] = parts(phone);
  if (digits.length < 6) return undefined;
  return HELPLINE.test(digits) ? `tel:${digits}` : `tel:+${country}${digits}`;
}

export function whatsappHref(phone?: unknown): string | undefined {
  const [country, digits] = parts(phone);
  return digits.length < 6 || HELPLINE.test(digits) ? undefined : `https://wa.me/${country}${digits}`;
}

/** Whether two written numbers are the same, with or without the country's code. */
export const sameNumber = (one: string, other: string): boolean =>
  digitsOnly(one).slice(-10) === digitsOnly(other).slice(-10);
