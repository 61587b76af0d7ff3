import { formatNumber } from '../values/numbers';

export const priceLabel = (rupees: number | null | undefined) => `₹${formatNumber(rupees ?? 0)}`;

/** The exact price for whoever has paid for it, the band for everybody else. */
export function priceOrBand(listing: { price_inr?: number | null; price_band?: string | null }): string {
  return typeof listing.price_inr === 'number' ? priceLabel(listing.price_inr) : listing.price_band || '—';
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
