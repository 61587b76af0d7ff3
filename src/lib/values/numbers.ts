/** An amount as it arrives: the database sends large and exact numbers as text. */
export type Amount = number | string | null | undefined;

const toNumber = (amount: Amount) => (Number.isFinite(Number(amount)) ? Number(amount) : 0);

/** Grouped as India does, 1,23,45,678. Without `decimals`, up to two are shown where there are any. */
export function formatNumber(amount: Amount, decimals?: number): string {
  const value = toNumber(amount);
  const rounded = Math.abs(value).toFixed(decimals ?? 2);
  const [whole = '', fraction] = (decimals === undefined ? String(Number(rounded)) : rounded).split('.');
  const sign = value < 0 && Number(rounded) > 0 ? '-' : '';
  return sign + whole.replace(/\B(?=(\d\d)*\d{3}$)/g, ',') + (fraction ? `.${fraction}` : '');
}

/** "₹1,250", and "₹12.50" where there are paise. */
export function formatRupees(rupees: Amount, decimals = Number.isInteger(toNumber(rupees)) ? 0 : 2): string {
  return formatNumber(rupees, decimals).replace(/^-?/, '$&₹');
}

/** An exact sum, as on a statement: "₹1,250.00". */
export const formatPaise = (paise: Amount): string => formatRupees(toNumber(paise) / 100, 2);

/** A price held in paise, in whole rupees: "₹1,250". Null where none is set. */
export const money = (paise: Amount): string | null =>
  toNumber(paise) > 0 ? formatRupees(Math.round(toNumber(paise) / 100)) : null;

/** A count in few letters: 999, 1.5k, 12k, 1.5L (lakh). */
export function compact(count: Amount): string {
  const value = toNumber(count);
  if (value < 1000) return String(value);
  if (value < 10_000) return `${Math.round(value / 100) / 10}k`;
  if (value < 100_000) return `${Math.round(value / 1000)}k`;
  return `${Math.round(value / 10_000) / 10}L`;
}

/** The backend counts what people browse no further than to 501: "500+". */
export const upTo500 = (count: number): string => (count > 500 ? '500+' : String(count));

/** "1 user", "2 users": for screens that are written in English. Texts in both languages take `byCount`. */
export const plural = (count: number, noun: string): string => `${count} ${noun}${count === 1 ? '' : 's'}`;
