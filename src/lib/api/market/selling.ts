import type { Json } from '../../database';
import { normalisePhone } from '../../market/listingModel';
import { type StockFee, stockFee } from '../../market/stockFee';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { averageByRater } from '../../values/averageByRater';
import { indiaMonth } from '../../values/dates';
import { dataOf, requireAuth } from '../result';
import { fail, marketError, textOrNull } from './errors';
import { getMarketplaceCategoryPricing } from './fees';
import { getMarketplaceListingById } from './listings';
import type { Id, Listing, Offer } from './types';

type Of = { listingId?: Id };
type Edit = Of & {
  title?: string | null;
  description?: string | null;
  /** Null says that there is no price; 0 gives it away. */
  priceInr?: number | string | null;
  /** All the answers to the category's questions. */
  fields?: Record<string, unknown>;
  condition?: string | null;
  isNegotiable?: boolean;
  pickupLocation?: string | null;
  neighborhoodId?: Id;
  images?: string[];
  /** Null takes the pin away; left out, it stays where it is. */
  pin?: { lat: number; lng: number; label?: string | null } | null;
};

const cleared = (text: Id) => (text === undefined ? null : (text?.trim() ?? ''));

/** What is left out stays as it is. */
export const editMarketplaceListing = async ({ listingId, priceInr, ...edit }: Edit = {}) =>
  dataOf(
    rpc('marketplace_edit_listing', {
      p_listing_id: listingId || fail('Listing ID is required'),
      p_title: textOrNull(edit.title),
      p_description: cleared(edit.description),
      p_price_inr: priceInr == null ? null : Math.max(0, Math.round(Number(priceInr) || 0)),
      p_has_no_price: priceInr === null,
      p_fields: (edit.fields as Json | undefined) ?? null,
      p_condition: edit.condition || null,
      p_is_negotiable: edit.isNegotiable ?? null,
      p_pickup_location: cleared(edit.pickupLocation),
      p_neighborhood_id: edit.neighborhoodId ?? null,
      p_images: edit.images ?? null,
      p_moves_pin: edit.pin !== undefined,
      p_latitude: edit.pin?.lat ?? null,
      p_longitude: edit.pin?.lng ?? null,
      p_location_label: textOrNull(edit.pin?.label),
    }),
    marketError(),
  );

export async function setListingContact({ listingId, ...given }: Of & { phone?: Id; whatsapp?: Id } = {}) {
  if (!listingId) fail('Listing ID is required');
  const [phone, whatsapp] = [normalisePhone(given.phone), normalisePhone(given.whatsapp)];
  if (phone.error) fail(phone.error);
  if (whatsapp.error) fail(whatsapp.error.replace('contact number', 'WhatsApp number'));
  return dataOf(
    rpc('marketplace_set_listing_contact', {
      p_listing_id: listingId,
      p_contact_phone: phone.phone,
      p_contact_whatsapp: whatsapp.phone,
    }),
    marketError("Couldn't save contact details"),
  );
}

async function writeStatus(id: string, status: string, fallback: string) {
  const changed = await dataOf(
    supabase.from('marketplace_listings').update({ status }).eq('id', id).select('id'),
    marketError(fallback),
  );
  if (changed.length === 0) fail('Not your listing');
}

/** Without `paused` it does the opposite of what holds; after a lost answer that would undo what was done. */
export async function toggleListingPause({ listingId, paused }: Of & { paused?: boolean } = {}) {
  await requireAuth();
  const listing = (await getMarketplaceListingById({ id: listingId })) ?? fail('Listing not found');
  if (!listing.is_mine) fail('Not your listing');
  if (listing.status !== 'active' && listing.status !== 'paused')
    fail(`Cannot pause/unpause a listing with status: ${listing.status}`);
  const status = (paused ?? listing.status === 'active') ? 'paused' : 'active';
  await writeStatus(listing.id, status, 'Failed to toggle listing');
  return { status };
}

export async function removeMyListing({ listingId }: Of = {}) {
  await requireAuth();
  await writeStatus(listingId || fail('Listing ID is required'), 'removed', 'Failed to remove listing');
  return { removed: true };
}

type NewStock = Of & { newTotal?: number | null };

/** With `unknown` the fee could not be read: it is not 0, and nothing may be charged on this quote. */
export async function calculateStockFee({
  listingId,
  newTotal,
}: NewStock = {}): Promise<StockFee & { unknown?: true }> {
  if (!listingId || !newTotal) return { fee: 0, extraBatches: 0 };
  try {
    const listing = (await getMarketplaceListingById({ id: listingId })) ?? fail('Listing not found');
    const pricing = await getMarketplaceCategoryPricing(listing.category_id);
    return stockFee(listing, newTotal, pricing?.listing_fee_nc ?? 0);
  } catch {
    return { fee: 0, extraBatches: 0, unknown: true, message: 'Could not calculate fee' };
  }
}

/** The fee that was shown: a higher one is refused. */
type Ceiling = { maxFeeNc?: number };

const idOf = ({ listingId }: Of) => ({ p_listing_id: listingId || fail('Listing ID required') });

export const updateListingQuantity = async ({ newTotal, maxFeeNc, ...of }: NewStock & Ceiling = {}) =>
  dataOf(
    rpc('marketplace_update_quantity', {
      ...idOf(of),
      p_max_fee_nc: maxFeeNc ?? null,
      p_new_total: newTotal && newTotal >= 1 ? Math.round(newTotal) : fail('Quantity must be at least 1'),
    }),
    marketError(),
  );

export const unlistListing = async (of: Of = {}) =>
  dataOf(rpc('marketplace_unlist', idOf(of)), marketError('Failed to unlist'));

export const quoteRelist = async (of: Of = {}) =>
  dataOf(rpc('marketplace_quote_relist', idOf(of)), marketError('Could not read the relist fee'));

export const relistListing = async ({ maxFeeNc, ...of }: Of & Ceiling = {}) =>
  dataOf(rpc('marketplace_relist', { ...idOf(of), p_max_fee_nc: maxFeeNc ?? null }), marketError('Failed to relist'));

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
const earnings = (sales: Pick<Offer, 'final_price_inr' | 'offered_price_inr'>[]) =>
  sum(sales.map((sale) => sale.final_price_inr ?? sale.offered_price_inr));

/** Null where they can't be read. Earnings are rupees. */
export async function getSellerStats() {
  try {
    const me = await requireAuth();
    const [listings, sales, ratings] = await Promise.all([
      dataOf(
        supabase
          .from('marketplace_listings')
          .select<string, Pick<Listing, 'is_active' | 'quantity_sold'>>('is_active, quantity_sold')
          .eq('seller_id', me),
        marketError(),
      ),
      dataOf(
        supabase
          .from('marketplace_offers')
          .select('offered_price_inr, final_price_inr, completed_at')
          // Also while one of them is in dispute: it stays a sale, and its units count as sold.
          .eq('seller_id', me)
          .not('completed_at', 'is', null),
        marketError(),
      ),
      dataOf(
        supabase.from('marketplace_ratings').select('rater_id, score:overall').eq('rated_user_id', me),
        marketError(),
      ),
    ]);
    const thisMonth = sales.filter((sale) => indiaMonth(new Date(sale.completed_at ?? 0)) === indiaMonth());
    return {
      activeListings: listings.filter((listing) => listing.is_active).length,
      totalListings: listings.length,
      completedDeals: sales.length,
      totalEarnings: earnings(sales),
      monthEarnings: earnings(thisMonth),
      thisMonthDeals: thisMonth.length,
      totalUnitsSold: sum(listings.map((listing) => listing.quantity_sold)),
      avgRating: averageByRater(ratings)?.toFixed(1) ?? null,
    };
  } catch {
    return null;
  }
}
