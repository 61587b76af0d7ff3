import { useState } from 'react';
import { plural } from '@/lib/values/numbers';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { Button, IconButton } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { EmptyState } from '../../../kit/EmptyState';
import { dotted } from '../../../kit/formats';
import { LoadError } from '../../../kit/Loaded';
import { useSelectedCityId } from '../ModulePage';
import { spaced } from '../wording';
import { FilterBar } from './FilterBar';
import { ListingRow } from './ListingRow';
import { ListingSheet } from './ListingSheet';
import type { Listings } from './listings';
import { useListingSearch } from './useListingSearch';

/** The card in which an admin finds any listing of a module, opens it and acts on it. */
export function LiveListings<Row extends { id: string }>({ listings }: { listings: Listings<Row> }) {
  const cityId = useSelectedCityId();
  const { list, total, filters } = useListingSearch(listings, cityId);
  // A copy, as the listing may leave the list while its sheet is open.
  const [open, setOpen] = useState<Row | null>(null);

  if (listings.needsCity && !cityId) {
    return (
      <Card title="Live Listings">
        <EmptyLine>{listings.needsCity}</EmptyLine>
      </Card>
    );
  }

  function change(id: string, changes: Partial<Row>) {
    list.change(id, (found) => ({ ...found, row: { ...found.row, ...changes } }));
    setOpen((row) => (row?.id === id ? { ...row, ...changes } : row));
  }

  const shown = list.items.length;
  const countLine = dotted(plural(total, 'listing'), total > shown && `showing ${shown}`);
  const scope = `Scope: ${spaced(cityId) || 'all cities (select a city in the header to narrow)'}`;
  return (
    <Card
      title="Live Listings"
      sub={listings.needsCity ? undefined : scope}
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
      {list.hasMore && total > shown && (
        <Button
          size="md"
          kind="outline"
          label={`Load more (${total - shown})`}
          busy={list.loading === 'more'}
          onPress={list.loadMore}
        />
      )}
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
