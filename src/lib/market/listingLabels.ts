import { tl } from '@/design/texts/common';
import { formatNumber } from '../values/numbers';

/** A seller need not name a price, and gives away what costs 0. */
export const priceLabel = (rupees: number | null | undefined) =>
  rupees ? `₹${formatNumber(rupees)}` : tl(rupees === 0 ? 'price_free' : 'price_unnamed');

/** The exact price for whoever has paid for it, the band for everybody else. */
export function priceOrBand(listing: { price_inr?: number | null; price_band?: string | null }): string {
  return (listing.price_inr == null && listing.price_band) || priceLabel(listing.price_inr);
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
