import { setItemSaved } from '../../items/savedItems';
import { rpc } from '../../rpc';
import { getRentalCards } from './listings';
import type { RentalCardRow } from './records';
import { type Id, required, rowsOf } from './replies';

export type SavedRentalRow = {
  save_id: string;
  rental_id: string;
  state: 'live' | 'paused' | 'removed';
  saved_at: string;
  title: string;
  photo: string | null;
  card: RentalCardRow | null;
};

const FAILED = 'Failed to load saved rentals';

export async function getMySavedRentals(): Promise<SavedRentalRow[]> {
  const saved = await rowsOf<Omit<SavedRentalRow, 'card'>>(rpc('rentals_my_saved'), FAILED);
  const liveIds = saved.filter((row) => row.state === 'live').map((row) => row.rental_id);
  const cards = await getRentalCards(liveIds, FAILED);
  return saved.map((row) => {
    const card = cards.find(({ id }) => id === row.rental_id) ?? null;
    return { ...row, card, state: row.state === 'live' && !card ? 'paused' : row.state };
  });
}

export async function setRentalSaved(rentalId: Id, saved: boolean): Promise<boolean> {
  const result = await setItemSaved('rentals', required(rentalId, 'rentalId'), saved);
  if (result.ok) return result.saved;
  throw new Error(result.error === 'not_authenticated' ? 'Please sign in' : 'Could not update saved');
}
