/*
 * Lets an admin find a listing and delete it for good. The newest listings are loaded once, then
 * searched and paged on the client. Pressing delete on a row only marks it, which opens a dialog
 * where the admin must type a word to confirm. The dialog deletes the listing first, then its
 * photos, reports what was removed and finally has the list reloaded.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { deleteRental, listNewestRentals, removeRentalPhotos, type StoredRental } from '@/lib/api/admin/rentalListings';
import { AdminText } from '../../../kit/AdminText';
import { Button } from '../../../kit/Button';
import { errorText, tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { dateLabel, dotted } from '../../../kit/formats';
import { LoadedList } from '../../../kit/Loaded';
import { Thumbnail } from '../../../kit/PictureViewer';
import { SearchBox } from '../../../kit/SearchBox';
import { useCases } from '../../../kit/useCases';
import { useWrite } from '../../../kit/useWrite';
import { FormDialog } from '../../frame/FormDialog';
import { spaced } from '../../frame/wording';
import { hasWords, priceText } from '../formValues';
import { Panel, ToolHeader } from '../toolParts';

/**
 * Used both for how many rows are drawn at first and for how many each "Show more" adds.
 */
const PAGE_SIZE = 30;

export function RentalAdminItems() {
  const listings = useCases([], listNewestRentals);
  const [search, setSearch] = useState('');
  // Counts rows to draw, not rows to load. With 75 matches the button reads 45 remaining, then 15,
  // and then disappears. The number is kept when the search text changes.
  const [shown, setShown] = useState(PAGE_SIZE);
  // The listing whose dialog is open; null means no dialog. Setting it deletes nothing.
  const [doomed, setDoomed] = useState<StoredRental | null>(null);
  // Searches only the rows already loaded, so a listing the load did not return can't be found
  // here, not even by its id.
  const matches =
    listings.item?.filter((row) => hasWords(search, row.title, row.category, row.subcategory, row.city_id, row.id)) ??
    [];
  // The list state is passed on with its item replaced by the visible slice. While nothing has
  // loaded, the item stays as it is instead of becoming an empty array, so that loading is not
  // mistaken for "No listings match".
  return (
    <>
      <ToolHeader
        title="Listings — destructive admin tools"
        note="Delete is permanent and wipes the row from every dependent table (requests, ratings, signals, photos, etc.) plus storage objects. Money movements and audit entries stay. Use only for test entries."
      />
      <SearchBox placeholder="Search by title / category / city / id…" value={search} onChange={setSearch} />
      <LoadedList of={{ ...listings, item: listings.item && matches.slice(0, shown) }} empty="No listings match.">
        {(row) => (
          <Panel key={row.id}>
            <Row gap={S.md}>
              {row.photos[0] ? <Thumbnail uri={row.photos[0]} label={row.title} /> : null}
              <Stack grow>
                <AdminText look="rowTitle" numberOfLines={2}>
                  {row.title}
                </AdminText>
                <AdminText look="meta">{dotted(row.category, row.subcategory, row.city_id)}</AdminText>
                <AdminText look="meta">
                  {dotted(
                    priceText(row.price_per_day_paise, row.pricing_unit),
                    row.is_active ? 'active' : 'inactive',
                    dateLabel(row.created_at),
                  )}
                </AdminText>
              </Stack>
            </Row>
            <AdminText look="mono">{row.id}</AdminText>
            <Button size="sm" kind="danger" icon="trash" label="Delete listing" onPress={() => setDoomed(row)} />
          </Panel>
        )}
      </LoadedList>
      {matches.length > shown && (
        <Button
          kind="outline"
          label={`Show more (${matches.length - shown} remaining)`}
          onPress={() => setShown(shown + PAGE_SIZE)}
        />
      )}
      {doomed && <DeleteDialog listing={doomed} onClose={() => setDoomed(null)} onDeleted={listings.reload} />}
    </>
  );
}

/**
 * Turns the outcome into a sentence for the final message. A failed removal is caught here because
 * the listing is already gone by then, and letting the error through would report the whole action
 * as "Delete failed".
 */
async function cleanUpPhotos(listing: StoredRental) {
  try {
    const { removed, left, why = 'not removed' } = await removeRentalPhotos(listing);
    // Photos left behind take precedence over those removed: with 3 removed and 2 left, only the 2
    // are mentioned. If there was nothing to remove, the text is empty.
    if (left) return `\nNote: ${left} photos may still exist in storage (${why}).`;
    return removed ? `\nAlso removed ${removed} storage object(s).` : '';
  } catch (error) {
    return `\nStorage cleanup skipped: ${errorText(error)}`;
  }
}

function DeleteDialog({
  listing,
  onClose,
  onDeleted,
}: {
  listing: StoredRental;
  onClose(): void;
  onDeleted(): unknown;
}) {
  const [typed, setTyped] = useState('');
  const remove = useWrite(
    async () => {
      // Must come first: if it fails, the photos are not touched and the dialog stays open with
      // the listing still in place.
      const { wiped } = await deleteRental(listing.id);
      // Works from the listing object held in memory, so it can still run after the stored row has
      // been deleted.
      const storageNote = await cleanUpPhotos(listing);
      // Tables from which nothing was deleted are left out, since flatMap drops the empty arrays.
      // Counts of 2 and 0 give a single line, and if every count is 0 the message says that there
      // were no child rows.
      const lines = Object.entries(wiped).flatMap(([name, rows]) => (rows > 0 ? `  • ${rows} ${spaced(name)}` : []));
      const children = lines.length ? `\n\nWiped child rows:\n${lines.join('\n')}` : '\nNo child rows existed.';
      // The dialog closes before the message appears, and the list is reloaded last, so the admin
      // sees the outcome without waiting for the new list.
      onClose();
      tell('Listing deleted', `"${listing.title}" is gone.${children}${storageNote}`);
      await onDeleted();
    },
    { title: 'Delete failed' },
  );
  // Blanks around the word are ignored, but it must be in capitals. While the deletion runs, the
  // submit button is disabled, the field is locked and closing is ignored, so the dialog stays
  // until the outcome is known.
  return (
    <FormDialog
      title="Delete this listing?"
      submitLabel="Delete permanently"
      disabled={remove.busy || typed.trim() !== 'DELETE'}
      onSubmit={() => remove.run()}
      onClose={() => !remove.busy && onClose()}
    >
      <AdminText>
        "{listing.title}" and every related row will be wiped: requests, ratings, signals, comments, photo hashes,
        events. Money movements and the audit log stay. Storage photos will also be removed. This cannot be undone.
      </AdminText>
      <FormField
        label="Type DELETE to confirm"
        placeholder="DELETE"
        autoCapitalize="characters"
        editable={!remove.busy}
        value={typed}
        onChange={setTyped}
      />
    </FormDialog>
  );
}
