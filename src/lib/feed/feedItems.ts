import type { JobSearchCard } from '../api/jobs/cardTypes';
import type { Listing } from '../api/market/types';
import type { RentalCardRow } from '../api/rentals/records';
import { normalizeImages } from '../market/listingLabels';

/** What a shelf or a feed shows of a listing, in one form for all modules. */
type FeedItem = {
  id: string;
  title: string;
  place: string | null;
  image: string | null;
  photoCount: number;
  category: string | null;
  subcategory: string | null;
  neighborhoodId: string | null;
  createdAt: string | null;
};

type Goods = FeedItem & {
  categoryId: string | null;
  /** In English. */
  categoryLabel: string | null;
  rating: number | null;
};

export type RentPrice = { minPaise: number; maxPaise: number; unit: string };
export type RentalFeedItem = Goods & {
  module: 'rentals';
  purpose: 'rent';
  price: RentPrice | null;
  ownerVerified: boolean;
};
export type MarketFeedItem = Goods & {
  module: 'marketplace';
  purpose: 'sale' | 'service';
  priceInr: number | null;
  /** All that somebody who hasn't unlocked the listing learns of its price. */
  priceBand: string | null;
  condition: string | null;
};
export type JobFeedItem = FeedItem & {
  module: 'jobs';
  purpose: 'hiring';
  role: string | null;
  group: string | null;
  pay: { minPaise: number | null; maxPaise: number | null; unit: string | null } | null;
  distanceKm: number | null;
  employerVerified: boolean;
};
export type ModuleFeedItem = RentalFeedItem | MarketFeedItem | JobFeedItem;

/** Names by id: of neighbourhoods, and of rental categories in English. */
export type FeedLabels = { hoods: Record<string, string>; rentalCats: Record<string, string> };

const above0 = (value: unknown) => (Number(value) > 0 ? Number(value) : null);
const cover = (photos: string[]) => ({ image: photos[0] ?? null, photoCount: photos.length });

export function normRental(row: RentalCardRow, { hoods, rentalCats }: FeedLabels): RentalFeedItem {
  const minPaise = above0(
    row.price_min_paise ?? row.effective_price_paise ?? row.price_per_period_paise ?? row.price_per_day_paise,
  );
  const unit = row.effective_pricing_unit || row.pricing_unit || 'day';
  const categoryId = (row.subcategory && rentalCats[row.subcategory] ? row.subcategory : row.category) || null;
  return {
    id: row.id,
    module: 'rentals',
    purpose: 'rent',
    title: row.title ?? '',
    place: hoods[row.neighborhood_id ?? ''] ?? null,
    ...cover(normalizeImages(row.photos)),
    category: row.category || null,
    subcategory: row.subcategory || null,
    neighborhoodId: row.neighborhood_id || null,
    createdAt: row.created_at || null,
    categoryId,
    categoryLabel: rentalCats[categoryId ?? ''] ?? null,
    price: minPaise ? { minPaise, maxPaise: row.price_max_paise ?? minPaise, unit } : null,
    rating: above0(row.avg_rating),
    ownerVerified: Boolean(row.owner_verified),
  };
}

export function normMarketplace(row: Listing): MarketFeedItem {
  const category = row.category_id || row.category || null;
  return {
    id: row.id,
    module: 'marketplace',
    purpose: row.type === 'service' ? 'service' : 'sale',
    title: row.title ?? '',
    place: (row.location_label || row.locality || '').trim() || null,
    ...cover(normalizeImages(row.images)),
    category,
    subcategory: row.subcategory_id || null,
    neighborhoodId: row.neighborhood_id || null,
    createdAt: row.created_at || null,
    categoryId: category,
    categoryLabel: row.category_label || null,
    priceInr: row.price_inr ?? null,
    priceBand: row.price_band || null,
    condition: row.condition || null,
    rating: above0(row.rating_avg),
  };
}

export function normJob(row: JobSearchCard, { hoods }: Pick<FeedLabels, 'hoods'>): JobFeedItem {
  const [minPaise, maxPaise] = [above0(row.pay_min_paise), above0(row.pay_max_paise)];
  const [role, group] = [row.role || null, row.category_group || null];
  return {
    id: row.id,
    module: 'jobs',
    purpose: 'hiring',
    title: row.title || role || '',
    place: hoods[row.neighborhood_id ?? ''] ?? null,
    ...cover([]),
    category: group ?? role,
    subcategory: role,
    neighborhoodId: row.neighborhood_id || null,
    createdAt: row.created_at || null,
    role,
    group,
    pay: minPaise || maxPaise ? { minPaise, maxPaise, unit: row.pay_unit || null } : null,
    distanceKm: row.distance_km ?? null,
    employerVerified: row.employer_verification_level >= 2,
  };
}
