import { type EventCategory, listEventCategories } from '@/lib/api/events/eventLists';

let cached: Promise<EventCategory[]> | undefined;

/** The names of the event categories, which are requested once while the app runs. */
export async function eventInterestLabels(lang: string): Promise<[string, string][]> {
  cached ??= listEventCategories({ activeOnly: false }).catch(() => []);
  return (await cached).map(({ id, label, label_hi }) => [id, (lang === 'hi' && label_hi) || label || id]);
}
