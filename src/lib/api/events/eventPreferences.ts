import { rpc } from '@/lib/rpc';
import { dataOf, unlessRefused } from '../result';
import { friendlyFailure } from './calls';

export type EventPreferences = { category_ids: string[]; notify_new_events: boolean; notify_review_ready: boolean };

const USUAL: EventPreferences = { category_ids: [], notify_new_events: true, notify_review_ready: true };

const readEventPreferences = async () => (await dataOf(rpc('event_get_preferences'))) ?? USUAL;

export const getEventPreferences = () => unlessRefused(readEventPreferences(), USUAL);

export const saveEventPreferences = async ({ categoryIds = [] as string[], notifyNew = true, notifyReview = true }) =>
  dataOf(
    rpc('event_save_preferences', {
      p_category_ids: categoryIds,
      p_notify_new: notifyNew,
      p_notify_review: notifyReview,
    }),
    friendlyFailure,
  );

/** Keeps the two notification switches, and fails where they can't be read. */
export async function saveEventCategories(categoryIds: string[]) {
  const { notify_new_events: notifyNew, notify_review_ready: notifyReview } = await readEventPreferences();
  await saveEventPreferences({ categoryIds, notifyNew, notifyReview });
}
