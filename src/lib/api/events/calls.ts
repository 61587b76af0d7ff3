import '@/design/texts/events/refusals';

export { friendlyFailure } from '../rowValues';

// What the events' calls have in common.

export type Id = string | null | undefined;

export const trimmed = (text: Id) => (text ? text.trim() : null);
