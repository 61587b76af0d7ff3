import type { ListingDeleteResult } from '@/lib/api/admin/marketListings';
import type { Listing } from '@/lib/api/market/types';
import { plural } from '@/lib/values/numbers';

export const sellerOf = (listing: Listing) => listing.seller_name || listing.seller_id?.slice(0, 8) || '-';

export const priceOf = (rupees: number | null | undefined) =>
  rupees === 0 ? 'Free' : rupees ? `₹${rupees}` : 'No price named';

export const priceLine = (listing: Listing) =>
  [listing.category_label, priceOf(listing.price_inr), listing.city_id].join(' - ');

/** What went with a deleted listing. Null where nothing did. */
export function cascadeText({ cascade_counts }: ListingDeleteResult, separator: string) {
  const wiped = Object.entries(cascade_counts).filter(([, count]) => count > 0);
  return wiped.length > 0
    ? `Cascade wiped: ${wiped.map(([kind, count]) => `${count} ${kind}`).join(separator)}.`
    : null;
}

export const notifiedText = ({ notified_count }: ListingDeleteResult) =>
  `${plural(notified_count, 'user')} notified (seller + chat partners + reporters).`;

/** The seller reads the value; its Hindi stands in the backend's `reason_or_support`. */
export const DELETION_REASONS = [
  { label: 'Spam / fraud', value: 'Removed for spam or fraud' },
  { label: 'Prohibited item', value: 'Removed for prohibited / illegal item' },
  { label: 'Misleading photos / description', value: 'Removed for misleading photos or description' },
  { label: 'Duplicate listing', value: 'Removed as a duplicate listing' },
];
