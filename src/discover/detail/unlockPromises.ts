/*
 * Turns the flags of what a place has into text keys for the unlock offer, leaving out whatever
 * the place lacks.
 */
import type { TextKey } from '@/design/texts/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';

/** What an unlock opens: only what is there. */
export function unlockPromises({ has }: Pick<DiscoverPlace, 'has'>): TextKey[] {
  // The order here is the order of the result: a place with just links and a location gives
  // dd_lock_links, then dd_lock_address.
  const promises: [boolean, TextKey][] = [
    [has.number, 'dd_lock_number'],
    [has.links, 'dd_lock_links'],
    [has.doctors, 'dd_lock_doctors'],
    [has.location, 'dd_lock_address'],
    [has.ownerName, 'dd_lock_owner'],
  ];
  return promises.filter(([exists]) => exists).map(([, key]) => key);
}
