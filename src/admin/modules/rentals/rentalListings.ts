/*
 * Describes rental listings to the shared listings frame: the filters to offer, how to search, how
 * a row is drawn and what an admin may do with it. A row comes from adminSearchRentals, is turned
 * into display data by viewOf, and gets its buttons from the actions entry. Changes to a listing
 * go through adminRentalModerate, while penalties have their own call. Actions written with run
 * only send the change, whereas those written with change also return the row fields that are now
 * different.
 */
import { listAllCategoriesWithPricing } from '@/lib/api/admin/rentalCategories';
import {
  type AdminRentalRow,
  adminRentalModerate,
  adminRentalPenalize,
  adminSearchRentals,
} from '@/lib/api/admin/rentalListings';
import { dotted, moneyFromPaise, safeDateLabel } from '../../kit/formats';
import type { ListingAction, Listings, ListingView } from '../frame/listings/listings';
import { ageSince, spaced } from '../frame/wording';
import { priceText } from './formValues';

type Action = ListingAction<AdminRentalRow>;

/**
 * A paused row can still have isActive set, so both are tested. This decides whether the
 * availability action is offered.
 */
const isListed = (row: AdminRentalRow) => row.isActive && row.status !== 'paused';

/** A flagged listing waits in the review queue until somebody has decided about it. */
const seenStage = (row: AdminRentalRow) => (row.isActive && row.isFlagged ? 'flagged' : undefined);

/**
 * The row is needed whole, not just its id, because the call also reports the stage the row had
 * when this action was built.
 */
const takeDown = (row: AdminRentalRow): Action => ({
  label: 'Take down',
  kind: 'danger',
  confirm: {
    title: 'Take down listing?',
    message: 'This takes the item off the list, so it no longer appears in the feed. You can relist it later.',
    yes: 'Take down',
  },
  // seenStage is 'flagged' only for a row that is both active and flagged; otherwise it is
  // undefined.
  run: () =>
    adminRentalModerate({
      itemId: row.id,
      action: 'unlist',
      reason: 'Admin takedown (live listings)',
      seenStage: seenStage(row),
    }),
  done: 'Action applied: unlist',
});

/**
 * Needs no confirmation, unlike the takedown it reverses, and sends no seenStage.
 */
const relist = (itemId: string): Action => ({
  label: 'Relist',
  kind: 'primary',
  run: () => adminRentalModerate({ itemId, action: 'relist' }),
  done: 'Action applied: relist',
});

const toggleFlag = (row: AdminRentalRow): Action => ({
  label: row.isFlagged ? 'Unflag' : 'Flag',
  // The direction comes from the row as it was when the action was built: a flagged row sends
  // 'unflag', and an unflagged one sends 'flag'.
  async change() {
    await adminRentalModerate({
      itemId: row.id,
      action: row.isFlagged ? 'unflag' : 'flag',
      seenStage: seenStage(row),
    });
    // Reached only after the backend call has succeeded, so a rejected call leaves no changed flag
    // to apply.
    return { isFlagged: !row.isFlagged };
  },
});

/**
 * Works from availabilityState, not from isAvailableNow, to choose both the label and the request.
 * Any state other than 'unavailable' counts as available here and offers 'Mark occupied'.
 */
function toggleAvailability({ id, availabilityState }: AdminRentalRow): Action {
  const isOccupied = availabilityState === 'unavailable';
  return {
    label: isOccupied ? 'Mark available' : 'Mark occupied',
    async change() {
      // The stock may still be out, so the backend's answer holds.
      const now = await adminRentalModerate({ itemId: id, action: isOccupied ? 'mark_available' : 'mark_unavailable' });
      // Both availability fields are taken from the answer, not from what was asked: if
      // 'mark_available' is answered with a state of 'unavailable', the row stays unavailable. The
      // owner's reason is cleared in both directions, since it belonged to the state before the
      // change.
      return {
        availabilityState: now.availability_state,
        isAvailableNow: now.is_available_now,
        unavailableReason: null,
      };
    },
  };
}

function viewOf(row: AdminRentalRow): ListingView {
  // The || makes a day price of 0 fall back to the period price, as a missing one does. With a day
  // price of 0, a period price of 250000 paise and the unit 'month', the text is "₹2500/mo".
  const price = priceText(row.pricePerDayPaise || row.pricePerPeriodPaise, row.pricingUnit);
  // Without reviews the rating is an empty text, which the tile below turns into null, so an
  // average of 0 is not shown as a real score. An average of 4 over 3 reviews reads "4.0 (3)" in
  // the tile.
  const rating = row.reviewCount > 0 ? row.avgRating.toFixed(1) : '';
  // A total of 0 is written as 1, so a listing without a unit count reads "0/1" or "1/1" rather
  // than something out of zero.
  const stock = `${row.unitsAvailable}/${row.unitsTotal || 1}`;
  // Marks whose condition fails stay in the array as false, and tiles with nothing to say carry
  // null as their value. The stock mark needs more than one unit, and the owner's reason is passed
  // on only while the item is not available. An owner without an id gives no person.
  return {
    title: row.title,
    photos: row.photos,
    status: row.isActive
      ? { label: row.status.toUpperCase(), tone: row.status === 'available' ? 'ok' : 'warn' }
      : { label: 'INACTIVE' },
    isFlagged: row.isFlagged,
    line: dotted(row.owner.full_name, price, ageSince(row.createdAt)),
    marks: [
      { label: spaced(row.category) },
      { label: rating, icon: 'star', tone: 'warn' },
      !row.isAvailableNow && { label: 'OCCUPIED' },
      row.unitsTotal > 1 && { label: `${stock} free` },
      row.peopleWaiting > 0 && { label: `${row.peopleWaiting} waiting`, tone: 'accent' },
    ],
    tiles: [
      { label: 'CATEGORY', value: dotted(spaced(row.category), spaced(row.subcategory)) },
      { label: 'PRICE', value: price },
      { label: 'POSTED', value: safeDateLabel(row.createdAt) },
      { label: 'DEPOSIT', value: moneyFromPaise(row.securityDepositPaise) },
      { label: 'RATING', value: rating ? `${rating} (${row.reviewCount})` : null, tone: 'warn' },
      {
        label: 'RIGHT NOW',
        value: row.isAvailableNow ? 'Available' : 'Occupied',
        tone: row.isAvailableNow ? 'ok' : undefined,
      },
      { label: 'STOCK', value: row.unitTypeCount > 0 ? `${stock} · ${row.unitTypeCount} types` : stock },
      { label: 'WAITING', value: row.peopleWaiting || null },
      { label: "OWNER'S REASON", value: row.isAvailableNow ? null : row.unavailableReason, wide: true },
      { label: 'PICKUP', value: row.pickupLocation, wide: true },
      { label: 'DESCRIPTION', value: row.description, wide: true },
      { label: 'ADMIN NOTE', value: row.adminNote, wide: true, tone: 'accent' },
    ],
    person: row.owner.id ? row.owner : null,
  };
}

export const RENTAL_LISTINGS: Listings<AdminRentalRow> = {
  icon: 'home',
  needsCity: 'Select a city from the header to browse rental listings.',
  texts: {
    person: 'Owner',
    search: 'Search title, description…',
    listingId: 'Listing ID (item UUID)',
    empty: 'No listings match these filters',
  },
  statuses: [
    { value: 'available', label: 'Available' },
    { value: 'paused', label: 'Paused' },
    { value: 'inactive', label: 'Inactive' },
    { value: 'flagged', label: 'Flagged' },
    { value: 'unavailable', label: 'Occupied' },
    { value: 'all', label: 'All' },
  ],
  sorts: [
    { value: 'recent', label: 'Newest' },
    { value: 'price_low', label: 'Price ↑' },
    { value: 'price_high', label: 'Price ↓' },
    { value: 'rating', label: 'Top rated' },
    { value: 'waiting', label: 'Most waiting' },
  ],
  // The rows are not narrowed by parent, unlike in ScopeFields, so whatever level a category has,
  // it can be picked as a filter.
  categories: async () => (await listAllCategoriesWithPricing()).map(({ id, label }) => ({ value: id, label })),
  // The frame says poster and categoryId where the rentals API says owner and category; the other
  // filters pass through under their own names.
  search: ({ poster, categoryId, ...rest }) => adminSearchRentals({ ...rest, owner: poster, category: categoryId }),
  view: viewOf,
  // Only the status 'removed' offers relisting; an inactive row with another status still offers
  // the takedown. When the row is not listed, a false entry takes the place of the availability
  // action.
  actions: (row) => [
    row.status === 'removed' ? relist(row.id) : takeDown(row),
    toggleFlag(row),
    isListed(row) && toggleAvailability(row),
    'note',
    'penalty',
  ],
  note: {
    title: 'Admin note',
    placeholder: 'Internal note on this listing…',
    of: (row) => row.adminNote,
    // The typed note is returned as the new field once the call has succeeded, so the row can be
    // updated without another search.
    async save(row, note) {
      await adminRentalModerate({ itemId: row.id, action: 'add_note', note });
      return { adminNote: note };
    },
  },
  penalize: (row, penalty) => adminRentalPenalize({ itemId: row.id, ...penalty }),
};
