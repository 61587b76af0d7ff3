// Re-exports, so that callers import from one place.
import '@/design/texts/events/refusals';

export * from '@/constants/events/eventConstants';
export { computeEventVP, getUserCityType, vpColor, vpLabel } from '../items/voteWeights';
export * from './events/eventAdmin';
export * from './events/eventComments';
export * from './events/eventFeeds';
export * from './events/eventLists';
export * from './events/eventModeration';
export * from './events/eventOccurrences';
export * from './events/eventPosting';
export * from './events/eventPreferences';
export * from './events/eventRecords';
export * from './events/eventReviews';
export * from './events/takingPart';
