// Re-exports, so that callers import the marketplace's data access from one place.
import '@/design/texts/market/refusals';

export * from './market/comments';
export * from './market/disputes';
export * from './market/enquiries';
export { friendlyErr, safeErr } from './market/errors';
export * from './market/fees';
export * from './market/insights';
export * from './market/listings';
export * from './market/offerLists';
export * from './market/offerMessages';
export * from './market/offerSteps';
export * from './market/posting';
export * from './market/priceSignals';
export * from './market/ratings';
export * from './market/selling';
export type * from './market/types';
export * from './market/views';
export { getMyUser } from './wallet';
