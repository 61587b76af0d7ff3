// Re-exports, so that callers import from one place.
export { toDate } from '../values/dates';
export * from './days';
export * from './labels';
export * from './occurrences';
export * from './scheduleTexts';
export * from './timeTexts';
