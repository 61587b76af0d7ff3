import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import {
  type AdminMarketplaceRow,
  adminMarketplaceModerate,
  adminMarketplacePenalize,
  adminRemoveListing,
  adminSearchMarketplace,
} from '@/lib/api/admin/marketListings';
import { dotted, safeDateLabel } from '../../kit/formats';
import { HIDDEN, type ListingAction, type Listings, type ListingView } from '../frame/listings/listings';
import { ageSince, spaced } from '../frame/wording';
import { priceOf } from './listingWords';
import { SellerContact } from './SellerContact';

type Action = ListingAction<AdminMarketplaceRow>;

function statusPill(row: AdminMarketplaceRow): ListingView['status'] {
  const { isFlagged, isActive, isPulled, status, moderationStatus } = row;
  if (isFlagged) return { label: 'FLAGGED', tone: 'bad' };
  if (isPulled && status === 'active') return HIDDEN;
  if (!isActive) return { label: 'REMOVED' };
  if (status === 'paused') return { label: 'PAUSED', tone: 'warn' };
  if (status === 'sold_out') return { label: 'SOLD', tone: 'identity' };
  return moderationStatus === 'pending_review' ? { label: 'REVIEW', tone: 'accent' } : { label: 'ACTIVE', tone: 'ok' };
}

const relist = (listingId: string): Action => ({
  label: 'Relist',
  kind: 'primary',
  run: () => adminMarketplaceModerate({ listingId, action: 'relist' }),
  done: 'Action applied: relist',
});

/** A flagged listing waits in the review queue until somebody has decided about it. */
const seenStage = ({ isActive, isFlagged }: AdminMarketplaceRow) => (isActive && isFlagged ? 'flagged' : null);

const takeDown = (row: AdminMarketplaceRow): Action => ({
  label: 'Take down',
  kind: 'danger',
  confirm: {
    title: 'Take down listing?',
    message: 'This removes the listing from the marketplace and cancels its open offers. The seller is notified.',
    yes: 'Take down',
  },
  run: () =>
    adminRemoveListing({ listingId: row.id, reason: 'Admin takedown (live listings)', seenStage: seenStage(row) }),
  done: 'Listing taken down.',
});

const toggleFlag = (row: AdminMarketplaceRow): Action => ({
  label: row.isFlagged ? 'Unflag' : 'Flag',
  async change() {
    const action = row.isFlagged ? 'unflag' : 'flag';
    await adminMarketplaceModerate({ listingId: row.id, action, seenStage: seenStage(row) });
    return { isFlagged: !row.isFlagged, moderationStatus: row.isFlagged ? 'approved' : 'flagged' };
  },
});

export const MARKET_LISTINGS: Listings<AdminMarketplaceRow> = {
  icon: 'basket',
  texts: {
    person: 'Seller',
    search: 'Search title, description…',
    listingId: 'Listing ID (UUID)',
    empty: 'No listings match these filters',
    unknownPerson: 'Unknown seller',
  },
  statuses: [
    { value: 'active', label: 'Active' },
    { value: 'flagged', label: 'Flagged' },
    { value: 'paused', label: 'Paused' },
    { value: 'removed', label: 'Removed' },
    { value: 'all', label: 'All' },
  ],
  sorts: [
    { value: 'recent', label: 'Newest' },
    { value: 'price_low', label: 'Price ↑' },
    { value: 'price_high', label: 'Price ↓' },
    { value: 'rating', label: 'Top rated' },
    { value: 'reports', label: 'Most reported' },
  ],
  categories: async () => MARKETPLACE_CATEGORIES.map(({ id, label }) => ({ value: id, label })),
  search: ({ poster, categoryId, ...rest }) =>
    adminSearchMarketplace({ ...rest, seller: poster, category: categoryId }),
  view(row) {
    const rating = row.ratingCount > 0 ? row.ratingAvg.toFixed(1) : '';
    return {
      title: row.title,
      photos: row.images,
      status: statusPill(row),
      isFlagged: row.isFlagged,
      line: dotted(row.seller.full_name, priceOf(row.priceInr), ageSince(row.createdAt)),
      marks: [
        { label: spaced(row.categoryLabel) },
        { label: row.reportCount, icon: 'flag', tone: 'bad' },
        { label: rating, icon: 'star', tone: 'warn' },
      ],
      tiles: [
        { label: 'PRICE', value: `${priceOf(row.priceInr)}${row.isNegotiable ? ' · neg.' : ''}` },
        { label: 'CATEGORY', value: spaced(row.categoryLabel) },
        { label: 'POSTED', value: safeDateLabel(row.createdAt) },
        { label: 'REPORTS', value: row.reportCount, tone: row.reportCount > 0 ? 'bad' : undefined },
        { label: 'RATING', value: rating ? `${rating} (${row.ratingCount})` : null, tone: 'warn' },
        { label: 'STOCK', value: `${row.quantitySold}/${row.quantityTotal} sold` },
        { label: 'OFFERS', value: row.offerCount },
        { label: 'VIEWS', value: row.viewCount },
        { label: 'LOCATION', value: dotted(row.locality, row.pickupLocation), wide: true },
        { label: 'DESCRIPTION', value: row.description, wide: true },
        { label: 'ADMIN NOTE', value: row.adminNotes, wide: true, tone: 'accent' },
      ],
      person: row.seller.id ? row.seller : null,
    };
  },
  actions: (row) => [
    row.status === 'admin_removed' ? relist(row.id) : row.isActive && takeDown(row),
    toggleFlag(row),
    'note',
    'penalty',
  ],
  note: {
    title: 'Admin note',
    placeholder: 'Internal note on this listing…',
    of: (row) => row.adminNotes,
    async save(row, note) {
      await adminMarketplaceModerate({ listingId: row.id, action: 'add_note', note });
      return { adminNotes: note };
    },
  },
  penalize: (row, penalty) => adminMarketplacePenalize({ listingId: row.id, ...penalty }),
  BelowPerson: SellerContact,
};
