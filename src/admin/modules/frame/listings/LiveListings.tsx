/*
 * Searches the listings of one module and shows them in a card, with filters above the rows and a
 * sheet for the row that is open. What is particular to the module comes in through `listings`,
 * and the city comes from the page. The open row is kept apart from the list, so whatever changes
 * on the sheet has to be written to both. Refreshing is an `apply` without changes, so it also
 * takes up filters that were typed but not yet searched.
 */
import { plural } from '@/lib/values/numbers';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { IconButton } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { EmptyState } from '../../../kit/EmptyState';
import { dotted } from '../../../kit/formats';
import { LoadError, LoadMore } from '../../../kit/Loaded';
import { useOpenRow } from '../../../shell/sentCase';
import { useModuleCity } from '../ModulePage';
import { FilterBar } from './FilterBar';
import { ListingRow } from './ListingRow';
import { ListingSheet } from './ListingSheet';
import { ANY_ONE, type Listings } from './listings';
import { useListingSearch } from './useListingSearch';

type Props<Row> = {
  listings: Listings<Row>;
  /** Whether a listing is decided here to which the review queue has sent the admin. */
  opensCase?(row: Row): boolean;
};

/** The card in which an admin finds any listing of a module, opens it and acts on it. */
export function LiveListings<Row extends { id: string }>({ listings, opensCase }: Props<Row>) {
  const city = useModuleCity();
  const cityId = city?.id ?? null;
  const { list, total, filters } = useListingSearch(listings, cityId);
  // A copy, as the listing may leave the list while its sheet is open.
  const [open, setOpen] = useOpenRow<Row>(async (id) =>
    opensCase ? (await listings.search({ ...ANY_ONE, cityId, listingId: id })).rows.find(opensCase) : null,
  );

  // This return stands below the hooks because React needs the same hooks in the same order on
  // each render, with or without a city.
  if (listings.needsCity && !cityId) {
    return (
      <Card title="Live Listings">
        <EmptyLine>{listings.needsCity}</EmptyLine>
      </Card>
    );
  }

  function change(id: string, changes: Partial<Row>) {
    // An item of the list wraps the row together with the search's total, so only the inner row is
    // merged.
    list.change(id, (found) => ({ ...found, row: { ...found.row, ...changes } }));
    // The id is compared because an answer can come after another listing was opened, which must
    // not get these changes.
    setOpen((row) => (row?.id === id ? { ...row, ...changes } : row));
  }

  const shown = list.items.length;
  // With 45 found and 20 loaded this adds "showing 20", and the button below offers "Load more
  // (25)". Once all are loaded, neither is shown.
  const countLine = dotted(plural(total, 'listing'), total > shown && `showing ${shown}`);
  const scope = city ? `${city.name}, ${city.why}` : 'All cities, until you choose one on Home';
  return (
    <Card
      title="Live Listings"
      sub={scope}
      right={
        <IconButton icon="refresh" size={32} accessibilityLabel="Refresh listings" onPress={() => filters.apply()} />
      }
    >
      <FilterBar listings={listings} filters={filters} />
      {list.status !== 'failed' && (
        <AdminText look="meta">{list.loading === 'first' ? 'Searching…' : countLine}</AdminText>
      )}
      {list.status === 'empty' && <EmptyState kind="neutral" icon={listings.icon} title={listings.texts.empty} />}
      {list.items.map(({ row }) => (
        <ListingRow key={row.id} view={listings.view(row)} icon={listings.icon} onPress={() => setOpen(row)} />
      ))}
      <LoadError of={list} title="Search failed" failed="Something went wrong" />
      {total > shown && <LoadMore of={list} label={`Load more (${total - shown})`} />}
      {open && (
        <ListingSheet
          key={open.id}
          listings={listings}
          row={open}
          onChange={(changes) => change(open.id, changes)}
          searchAgain={list.refresh}
          onClose={() => setOpen((row) => (row?.id === open.id ? null : row))}
        />
      )}
    </Card>
  );
}
