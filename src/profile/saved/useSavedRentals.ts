/*
 * Holds the saved rentals and changes them on screen before the server has answered. A removal
 * takes the row out, sends the request and offers an undo that remembers the row, its place and
 * the request. Undoing and a failed request both put the row back through the same helper. One
 * offer stands at a time, so a further removal replaces it and starts the time anew.
 */
import { useEffect, useState } from 'react';
import type { TextKey } from '@/design/texts/profile';
import { getMySavedRentals, type SavedRentalRow, setRentalSaved } from '@/lib/api/rentals/saved';
import { tapsArrived } from '@/lib/items/savedItems';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

const UNDO_MS = 5000;

/**
 * `sent` also resolves when the removal failed, because `remove` has already caught the error, so
 * `undo` can simply await it.
 */
type Removal = { row: SavedRentalRow; index: number; sent: Promise<unknown> };
export type SavedRentals = ReturnType<typeof useSavedRentals>;

/** The saved rentals. One is removed at once, and the latest removal can be undone for a moment. */
export function useSavedRentals() {
  const list = useItem(useAuth().user?.id, () => tapsArrived('rentals').then(getMySavedRentals));
  const [failure, setFailure] = useState<TextKey | null>(null);
  const [offer, setOffer] = useState<Removal | null>(null);
  useEffect(() => {
    if (!offer) return;
    const timer = setTimeout(() => setOffer(null), UNDO_MS);
    // Without this, the timer of an earlier removal would cut a newer offer short.
    return () => clearTimeout(timer);
  }, [offer]);

  function refresh() {
    setFailure(null);
    return list.refresh();
  }
  useReloadOnReturn({ reload: refresh });

  const without = (rows: SavedRentalRow[], row: SavedRentalRow) =>
    rows.filter(({ rental_id }) => rental_id !== row.rental_id);
  const putBack = (row: SavedRentalRow, index: number) =>
    list.change((rows) => {
      // The row is filtered out first, as a refresh may have brought it back already. Putting B
      // back at 1 in [A, C] gives [A, B, C], and an index past the end appends.
      const others = without(rows, row);
      return [...others.slice(0, index), row, ...others.slice(index)];
    });

  function remove(row: SavedRentalRow) {
    // The search is by object identity. A row that isn't found gives -1, which becomes 0, the top
    // of the list.
    const index = Math.max(0, list.item?.indexOf(row) ?? 0);
    list.change((rows) => without(rows, row));
    const sent = setRentalSaved(row.rental_id, false).catch(() => {
      // Withdraws the offer only if it is still for this row, so that a later removal keeps its
      // own.
      setOffer((standing) => (standing?.row === row ? null : standing));
      putBack(row, index);
      setFailure('sr_err_remove');
    });
    setOffer({ row, index, sent });
  }

  async function undo() {
    if (!offer) return;
    // Cleared before the waiting starts, so the undo bar goes at once.
    setOffer(null);
    putBack(offer.row, offer.index);
    // On a slow line the removal could otherwise arrive last.
    await offer.sent;
    await setRentalSaved(offer.row.rental_id, true).catch(() => {
      setFailure('sr_err_save');
      list.reload();
    });
  }

  return {
    rows: list.item,
    refreshing: list.refreshing,
    failure: failure ?? (list.error ? 'sr_err_load' : null),
    canUndo: offer !== null,
    refresh,
    remove,
    undo,
  };
}
