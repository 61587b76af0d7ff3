import type { TextKey } from '@/design/texts/events';
import type { CityEvent } from '@/lib/api/events/eventRecords';

/** Anybody reads the first. */
const FREE_THREADS = 2;

/** What an unlock opens: only what there is. The backend says so, also while it keeps it back. */
export function unlockPromises({ has, threadCount }: Pick<CityEvent, 'has' | 'threadCount'>): TextKey[] {
  const promises: [boolean, TextKey][] = [
    [has.location, 'ed_lock_address'],
    [has.contact, 'ed_lock_contact'],
    [has.links, 'ed_lock_links'],
    [has.social, 'ed_lock_social'],
    [has.extras, 'ed_lock_extras'],
    [has.longDescription, 'ed_lock_full_desc'],
    [threadCount > FREE_THREADS, 'ed_lock_comments'],
  ];
  return promises.filter(([exists]) => exists).map(([, key]) => key);
}
