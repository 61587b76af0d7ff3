import { at, type TextKey } from '@/design/texts/events';

const DEVANAGARI = /[\u0900-\u097F]/;
const FREE = /^(free|no charge|₹?0|rs\.?\s*0|मुफ़्त|मुफ्त|निःशुल्क)$/i;

/** A stored value as people would write it: "LIVE_music" becomes "Live music". */
export function humanize(value: unknown, lang = 'en'): string {
  const raw = String(value ?? '').trim();
  if (raw === 'true' || raw === 'false') return at(raw === 'true' ? 'yes' : 'no', lang);
  const text = raw.replace(/[_\s-]+/g, ' ').trim();
  return DEVANAGARI.test(text) ? text : text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
}

type Category = { id?: string | null; label?: string | null; label_hi?: string | null; labelHi?: string | null };

let categories = new Map<unknown, Category>();

/** An empty list leaves the names that are known: a failed load must not take them away. */
export function setCategoryRegistry(rows: readonly Category[] | null | undefined) {
  const known = new Map((rows ?? []).filter(({ id }) => id).map((row) => [row.id, row]));
  if (known.size > 0) categories = known;
}

export function categoryLabel(categoryId: string | null | undefined, lang = 'en'): string {
  const row = categories.get(categoryId);
  return (lang === 'hi' && (row?.label_hi || row?.labelHi)) || row?.label || humanize(categoryId, lang);
}

const labelsFrom =
  (keys: Record<string, TextKey>) =>
  (value: string | null | undefined, lang = 'en') => {
    const key = keys[value ?? ''];
    return key ? at(key, lang) : humanize(value, lang);
  };

export const statusLabel = labelsFrom({
  pending: 'evst_pending',
  in_review: 'evst_in_review',
  live: 'evst_live',
  past: 'evst_past',
  rejected: 'evst_rejected',
  removed: 'evst_removed',
  expired_review: 'evst_expired',
});

export const posterLabel = labelsFrom({
  admin: 'evp_admin',
  moderator: 'evp_moderator',
  owner: 'evp_owner',
  scout: 'evp_scout',
});

type Priced = { entryFeeText?: string | null; ticketPriceText?: string | null } | null | undefined;

export function priceLabel(event: Priced, lang = 'en'): string {
  const text = event?.entryFeeText?.trim() || event?.ticketPriceText?.trim() || '';
  return FREE.test(text) ? at('ev_free', lang) : text;
}

export const isFreePrice = (label: string | null | undefined, lang = 'en') => label === at('ev_free', lang);
