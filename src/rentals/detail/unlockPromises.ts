import { byCount } from '@/design/language/text';
import { at, atf } from '@/design/texts/rentals';
import type { RentalItem } from '@/lib/api/rentals/records';

type Item = Pick<RentalItem, 'has_description' | 'hidden_spec_count' | 'has_pickup_location'>;

/** Beside the chat there is something to read. */
export const hasDetails = (item: Item) =>
  item.has_description || item.hidden_spec_count > 0 || item.has_pickup_location;

/** What an unlock opens: only what the owner has given. The chat waits for an owner who can read a request. */
export function unlockPromises(item: Item, lang: string, { level = 2, hasChat = true } = {}): string[] {
  const n = item.hidden_spec_count;
  return [
    item.has_description && at('rd_unlock_b1', lang),
    n > 0 && atf(byCount('rd_more_details', n), lang, { n }),
    hasChat && at('rd_unlock_b2', lang),
    item.has_pickup_location && atf('rd_unlock_b3', lang, { level }),
  ].filter((promise) => promise !== false);
}
