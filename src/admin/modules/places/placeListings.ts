/*
 * Describes places to the shared listings frame: how they are searched, drawn, moderated and
 * penalised. The frame receives one object and calls its functions with a row, so nothing here
 * holds state. A row from the search is mapped to display data by one function and to its possible
 * decisions by another, and both judge the status from that same row.
 */
import {
  adminListDiscoverCategories,
  adminModeratePlace,
  adminPlacePenalize,
  adminSearchPlaces,
} from '@/lib/api/admin/places';
import type { AdminPlaceRow } from '@/lib/api/discover/placeRecords';
import { orThrow } from '@/lib/api/result';
import { dotted, safeDateLabel } from '../../kit/formats';
import { asChips } from '../frame/categories/categoryRows';
import type { Listings } from '../frame/listings/listings';
import { stageOf, statusPill, VOTED_STATUS_CHIPS, votedActions } from '../frame/listings/votedListings';
import { ageSince, spaced } from '../frame/wording';

export const PLACE_LISTINGS: Listings<AdminPlaceRow> = {
  icon: 'storefront',
  needsCity: 'Select a city from the header to browse places.',
  texts: {
    person: 'Poster',
    search: 'Search place, area, details…',
    listingId: 'Listing ID (place UUID)',
    empty: 'No places match these filters',
  },
  statuses: VOTED_STATUS_CHIPS,
  sorts: [
    { value: 'recent', label: 'Newest' },
    { value: 'reports', label: 'Most reported' },
    { value: 'score', label: 'Top score' },
    { value: 'saves', label: 'Most saved' },
  ],
  // Categories are fetched when this is called, not when the module loads, and are reshaped into
  // filter chips.
  categories: () => adminListDiscoverCategories().then(asChips),
  search: adminSearchPlaces,
  // An empty name shows as "Untitled". The reports tile turns red from 1 upwards and has no tone
  // at 0. Trimming the joined description drops the blank lines left over when either half is
  // empty. A poster without an id gives a null person.
  view: (place) => ({
    title: place.placeName || 'Untitled',
    photos: place.photos,
    status: statusPill(place),
    isFlagged: place.isFlagged,
    line: dotted(place.poster.full_name, place.area, ageSince(place.createdAt)),
    marks: [
      { label: spaced(place.categoryId) },
      { label: place.reportCount, icon: 'flag', tone: 'bad' },
      { label: place.saveCount, icon: 'bookmark', tone: 'ok' },
    ],
    tiles: [
      { label: 'CATEGORY', value: spaced(place.categoryId) },
      { label: 'POSTER TYPE', value: place.posterType },
      { label: 'POSTED', value: safeDateLabel(place.createdAt), wide: true },
      { label: 'REPORTS', value: place.reportCount, tone: place.reportCount > 0 ? 'bad' : undefined },
      { label: 'SAVES', value: place.saveCount, tone: 'ok' },
      { label: 'LOCATION', value: dotted(place.area, place.street, place.address), wide: true },
      { label: 'DESCRIPTION', value: `${place.shortDescription}\n\n${place.longDescription}`.trim(), wide: true },
      { label: 'BEFORE CORRECTIONS', value: place.formerDetails, wide: true },
    ],
    person: place.poster.id ? place.poster : null,
  }),
  // The moderation request carries the stage worked out from the row on screen, so the server is
  // told which state the decision was based on.
  actions(place) {
    const { approve, flag, remove } = votedActions(
      place,
      (action, reason) =>
        adminModeratePlace({ placeId: place.id, action, reason, seenStage: stageOf(place) }).then(orThrow),
      { label: 'Remove', message: 'This takes the place down from Discover.' },
    );
    // The order of this list matters to the reader: penalty sits between flag and remove. It is a
    // bare word because its request is not built here but in penalize.
    return [approve, flag, 'penalty', remove];
  },
  penalize: (place, penalty) => adminPlacePenalize({ placeId: place.id, ...penalty }),
};
