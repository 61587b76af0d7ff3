import {
  adminEventPenalize,
  adminListEventCategories,
  adminModerateEvent,
  adminSearchEvents,
} from '@/lib/api/admin/events';
import type { AdminEventRow } from '@/lib/api/events/eventRecords';
import { dotted } from '../../kit/formats';
import { asChips } from '../frame/categories/categoryRows';
import type { Listings } from '../frame/listings/listings';
import { stageOf, statusPill, VOTED_STATUS_CHIPS, votedActions } from '../frame/listings/votedListings';
import { catLabel, postLabel, scheduleLabel, voterChips } from './eventLabels';

export const EVENT_LISTINGS: Listings<AdminEventRow> = {
  icon: 'calendar',
  needsCity: 'Select a city from the header to browse listings.',
  texts: {
    person: 'Poster',
    search: 'Search title, venue, details…',
    listingId: 'Listing ID (event UUID)',
    empty: 'No listings match these filters',
  },
  statuses: VOTED_STATUS_CHIPS,
  sorts: [
    { value: 'recent', label: 'Newest' },
    { value: 'soonest', label: 'Soonest' },
    { value: 'reports', label: 'Most reported' },
    { value: 'score', label: 'Top score' },
  ],
  dates: {
    caption: 'WHEN',
    chips: [
      { value: 'any', label: 'Any date' },
      { value: 'upcoming', label: 'Upcoming', from: 0 },
      { value: '7d', label: 'Next 7d', from: 0, to: 7 },
      { value: 'past', label: 'Past', to: 0 },
    ],
  },
  categories: () => adminListEventCategories().then(asChips),
  search: adminSearchEvents,
  view: (event) => ({
    title: event.title || 'Untitled',
    photos: event.photos,
    status: statusPill(event),
    isFlagged: event.isFlagged,
    line: dotted(event.poster.full_name, scheduleLabel(event)),
    marks: [
      { label: catLabel(event.categoryId) },
      { label: event.reportCount, icon: 'flag', tone: 'bad' },
      { label: event.rsvpCount, icon: 'people', tone: 'ok' },
    ],
    tiles: [
      { label: 'CATEGORY', value: catLabel(event.categoryId) },
      { label: 'POSTER TYPE', value: postLabel(event.posterType) },
      { label: 'WHEN', value: scheduleLabel(event) },
      { label: 'REPORTS', value: event.reportCount, tone: event.reportCount > 0 ? 'bad' : undefined },
      { label: 'VENUE', value: event.venueName && dotted(event.venueName, event.neighborhoodName), wide: true },
      { label: 'DESCRIPTION', value: event.description, wide: true },
      { label: 'BEFORE CORRECTIONS', value: event.formerDetails, wide: true },
      { label: 'COMMUNITY NOTE', value: event.communityNote, wide: true, tone: 'accent' },
    ],
    person: event.poster.id ? event.poster : null,
    personChips: voterChips(event.poster),
  }),
  actions(event) {
    const { approve, flag, remove } = votedActions(
      event,
      (action, reason) => adminModerateEvent({ eventId: event.id, action, reason, seenStage: stageOf(event) }),
      { label: 'Remove listing', message: 'This takes the event down. Live events also lose 15 reputation.' },
    );
    return [approve, flag, 'note', 'penalty', remove];
  },
  note: {
    title: 'Community note',
    placeholder: 'Add a public note shown on this listing…',
    of: (event) => event.communityNote,
    async save(event, note) {
      await adminModerateEvent({ eventId: event.id, action: 'add_note', note });
      return { communityNote: note };
    },
    done: 'Action applied: add note',
  },
  penalize: (event, penalty) => adminEventPenalize({ eventId: event.id, ...penalty }),
};
