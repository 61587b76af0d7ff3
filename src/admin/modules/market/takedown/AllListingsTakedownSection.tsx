/*
 * Lets an admin search listings across cities, categories and sellers and open a removal sheet for
 * one of them. Two states are kept apart: the filters as shown in the form, and the search that
 * was last asked for. Typing changes only the first, while picking a value, submitting the title
 * or pressing a button copies the merged filters into the second, which drives the request. A
 * finished deletion is taken out of the loaded list directly, without another search.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S, type Tone } from '@/design/theme/admin';
import { adminListAllListings } from '@/lib/api/admin/marketListings';
import type { Listing } from '@/lib/api/market/types';
import { plural } from '@/lib/values/numbers';
import { AdminCityPicker } from '../../../kit/AdminCityPicker';
import { AdminText, EmptyLine } from '../../../kit/AdminText';
import { StatusPill } from '../../../kit/adminStatus';
import { Button } from '../../../kit/Button';
import { Card } from '../../../kit/Card';
import { FormField } from '../../../kit/FormField';
import { safeDateLabel } from '../../../kit/formats';
import { Loaded } from '../../../kit/Loaded';
import { useCases } from '../../../kit/useCases';
import { Box } from '../Box';
import { priceLine, sellerOf } from '../listingWords';
import { CategoryPicker } from './CategoryPicker';
import { RemovalSheet } from './RemovalSheet';

/**
 * The values go into the request as they stand; 'all' is the starting choice and is sent like the
 * others.
 */
const LISTING_STATUS_FILTERS = [
  { value: 'all', label: 'All' },
  { value: 'active', label: 'Active' },
  { value: 'sold', label: 'Sold' },
  { value: 'expired', label: 'Expired' },
  { value: 'admin_removed', label: 'Already removed' },
];
const STATUS_TONES: Record<string, Tone> = { active: 'ok', sold_out: 'identity', admin_removed: 'bad' };
/**
 * Must name every filter, since Clear works by merging this object over the current ones and a key
 * left out would keep its old value. Empty strings stand for "no restriction" in the form.
 */
const NO_FILTERS = { cityId: '', categoryId: '', status: 'all', q: '', sellerId: '' };

export function AllListingsTakedownSection() {
  // What the form shows, including text that has not been searched for yet.
  const [filters, setFilters] = useState(NO_FILTERS);
  // Typing searches nothing. Every search is counted, so that the same filters can be asked for again.
  const [search, setSearch] = useState({ filters, round: 0 });
  // The request reads search.filters, not the form's filters, so half-typed text never reaches it.
  // At most 200 listings are asked for, so the count shown above the list is of loaded listings
  // and need not be the total.
  const found = useCases(search, () => adminListAllListings({ ...search.filters, limit: 200 }));
  // The listing being removed, or null while no sheet is open. The sheet is mounted only when this
  // is set, so a reason typed for one listing is gone when the sheet opens for the next.
  const [target, setTarget] = useState<Listing | null>(null);

  // Merges the changes into the form's filters and starts a search with the result. Text typed but
  // not yet submitted goes along: with "sofa" in the title box, picking a city searches for both.
  function apply(changes: Partial<typeof NO_FILTERS> = {}) {
    setFilters({ ...filters, ...changes });
    // The merged filters are built again here because setFilters does not alter the filters
    // variable in this render; reading it would search with the old values. The higher round makes
    // a repeated search differ from the last one, for instance from round 3 to 4 with equal
    // filters.
    setSearch({ filters: { ...filters, ...changes }, round: search.round + 1 });
  }

  // The city picker uses null for no choice where the filters use an empty string, so the value is
  // converted on the way in and on the way out.
  return (
    <Card title="Browse & Remove Any Listing">
      <AdminText color={C.muted}>
        Admin takedown. Filter across every city, category and seller. Removal is permanent: cascades through messages,
        offers, chat-unlocks, comments, disputes, ratings, reports, and saved; every affected user is notified.
      </AdminText>
      <AdminCityPicker
        label="City (blank = all)"
        selectedCityId={filters.cityId || null}
        onPick={(city) => apply({ cityId: city?.id ?? '' })}
      />
      <CategoryPicker categoryId={filters.categoryId} onPick={(categoryId) => apply({ categoryId })} />
      <FormField
        kind="pick"
        label="Status"
        options={LISTING_STATUS_FILTERS}
        value={filters.status}
        onChange={(status: string) => apply({ status })}
      />
      <FormField
        label="Title contains"
        placeholder="e.g. iphone, sofa, bicycle"
        returnKeyType="search"
        value={filters.q}
        onChange={(q: string) => setFilters({ ...filters, q })}
        onSubmitEditing={() => apply()}
      />
      <FormField
        label="Seller ID (paste a uuid - blank = any seller)"
        placeholder="00000000-0000-0000-0000-000000000000"
        autoCapitalize="none"
        autoCorrect={false}
        value={filters.sellerId}
        onChange={(sellerId: string) => setFilters({ ...filters, sellerId })}
      />
      <Row gap={S.md}>
        <Button flex={2} kind="primary" label="Apply filters" busy={found.status === 'loading'} onPress={apply} />
        <Button flex={1} label="Clear" onPress={() => apply(NO_FILTERS)} />
      </Row>
      <Loaded of={found} failed="Failed to load listings">
        {(listings) => (
          <>
            <AdminText look="meta">{plural(listings.length, 'listing')} shown</AdminText>
            {listings.length === 0 && <EmptyLine>No listings match the current filters.</EmptyLine>}
            {listings.map((listing) => (
              <ListingRow key={listing.id} listing={listing} onRemove={setTarget} />
            ))}
          </>
        )}
      </Loaded>
      {target && (
        <RemovalSheet
          listing={target}
          onDeleted={() => found.change((listings) => listings.filter(({ id }) => id !== target.id))}
          onClose={() => setTarget(null)}
        />
      )}
    </Card>
  );
}

/**
 * Shows one found listing with its price, status, reports and seller. Remove only passes the
 * listing up, and the deletion itself happens in the sheet. A listing already marked admin_removed
 * keeps its row, but its button is disabled.
 */
function ListingRow({ listing, onRemove }: { listing: Listing; onRemove(listing: Listing): void }) {
  const { id, title, status, report_count } = listing;
  // The report pill uses a conditional with null because a count of 0 joined with && would be
  // handed to the row as a bare 0. Only the first 8 characters of the id are shown, enough to tell
  // rows apart at a glance.
  return (
    <Box>
      <Row gap={S.sm}>
        <AdminText grow look="rowTitle" lines={1}>
          {title}
        </AdminText>
        <Button
          size="sm"
          kind="danger"
          label="Remove"
          accessibilityLabel={`Remove ${title}`}
          disabled={status === 'admin_removed'}
          onPress={() => onRemove(listing)}
        />
      </Row>
      <AdminText look="meta">{priceLine(listing)}</AdminText>
      <Row wrap gap={S.sm}>
        <StatusPill tone={STATUS_TONES[status]} label={status.toUpperCase()} />
        {report_count ? <StatusPill tone="bad" label={plural(report_count, 'report')} /> : null}
        <AdminText look="meta">{safeDateLabel(listing.created_at)}</AdminText>
      </Row>
      <AdminText look="meta">
        Seller {sellerOf(listing)} - {id.slice(0, 8)}
      </AdminText>
    </Box>
  );
}
