/*
 * Reads the rentals a person has saved and changes whether one is saved. The saved rows come
 * first, because their live ids decide which cards are fetched; the two are then joined by id, in
 * the order of the saved rows.
 */
import { setItemSaved } from '../../items/savedItems';
import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { type Id, required } from './calls';
import { getRentalCards } from './listings';
import type { RentalCardRow } from './records';

export type SavedRentalRow = Replies['rentals_my_saved'][number] & { card: RentalCardRow | null };

const FAILED = 'Failed to load saved rentals';

export async function getMySavedRentals(): Promise<SavedRentalRow[]> {
  const saved = await dataOf(rpc('rentals_my_saved'), FAILED);
  const liveIds = saved.filter((row) => row.state === 'live').map((row) => row.rental_id);
  const cards = await getRentalCards(liveIds, FAILED);
  return saved.map((row) => {
    const card = cards.find(({ id }) => id === row.rental_id) ?? null;
    // A live row whose card didn't come is shown as paused, so a row that is still 'live' here has
    // a card to draw.
    return { ...row, card, state: row.state === 'live' && !card ? 'paused' : row.state };
  });
}

export async function setRentalSaved(rentalId: Id, saved: boolean): Promise<boolean> {
  const result = await setItemSaved('rentals', required(rentalId, 'rentalId'), saved);
  if (result.ok) return result.saved;
  throw new Error(result.error === 'not_authenticated' ? 'Please sign in' : 'Could not update saved');
}
