import { tl } from '@/design/texts/common';
import { formatRupees } from '../values/numbers';

/** A seller need not name a price, and gives away what costs 0. */
export const priceLabel = (rupees: number | null | undefined) =>
  rupees ? formatRupees(rupees) : tl(rupees === 0 ? 'price_free' : 'price_unnamed');

/** The exact price for whoever has paid for it, the band for everybody else. */
export function priceOrBand(listing: { price_inr?: number | null; price_band?: string | null }): string {
  return (listing.price_inr == null && listing.price_band) || priceLabel(listing.price_inr);
}

/** What its badge says: a gift isn't for sale. */
export function purposeTag(listing: { type?: string | null; price_inr?: number | null }) {
  if (listing.type === 'service') return { icon: 'construct', text: 'feed_service' } as const;
  return listing.price_inr === 0
    ? ({ icon: 'gift', text: 'feed_to_give' } as const)
    : ({ icon: 'pricetag', text: 'feed_for_sale' } as const);
}

/** A listing's photos, stored as a list or as the JSON text of one. */
export function normalizeImages(images: unknown): string[] {
  if (Array.isArray(images)) return images.filter(Boolean);
  try {
    const parsed = typeof images === 'string' ? JSON.parse(images) : null;
    return Array.isArray(parsed) ? parsed.filter(Boolean) : [];
  } catch {
    return [];
  }
}
