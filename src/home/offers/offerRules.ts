import { tl } from '@/design/texts/homeWidgets';
import { rightNow } from '@/lib/clock';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const LONGEST_TEASER = 80;

export function fmtRemaining(validUntil: string, now = rightNow()): string {
  const left = Date.parse(validUntil) - now;
  if (Number.isNaN(left)) return '';
  if (left <= 0) return tl('evst_past');
  const h = Math.floor((left % DAY) / HOUR);
  if (left >= DAY) return tl('ofx_left_dh', { d: Math.floor(left / DAY), h });
  return h > 0 ? tl('ofx_left_h', { h }) : tl('ofx_left_m', { m: Math.max(1, Math.floor(left / MINUTE)) });
}

export const teaser = (body: string) =>
  body.length <= LONGEST_TEASER ? body : `${body.slice(0, LONGEST_TEASER - 1).trimEnd()}…`;

/** Where an offer's link may lead: to a path of the app or to a web page. Any other scheme could dial, pay or run code. */
export function offerTarget(link: string | null): { path: string } | { url: string } | null {
  const address = link?.trim() ?? '';
  if (/^https?:\/\//i.test(address)) return { url: address.replace(/^\w+/, (scheme) => scheme.toLowerCase()) };
  const path = address.replace(/^nuvato:\//i, '');
  return /^\/\w/.test(path) ? { path } : null;
}
