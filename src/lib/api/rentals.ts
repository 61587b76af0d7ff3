// Re-exports, so that callers import from one place.
import '@/design/texts/rentals/refusals';

export * from '../rental/cardTexts';
export * from './rentals/categories';
export * from './rentals/detailPage';
export * from './rentals/disputes';
export * from './rentals/events';
export * from './rentals/fees';
export * from './rentals/handoverPhotos';
export * from './rentals/listings';
export * from './rentals/messages';
export * from './rentals/posting';
export * from './rentals/ratings';
export * from './rentals/records';
export { safeErrorMessage } from './rentals/replies';
export * from './rentals/requestLists';
export * from './rentals/requestSteps';
export * from './rentals/saved';
export * from './rentals/stock';
export * from './rentals/unlocks';
