/*
 * Offers the search box, the status chips and a panel with further filters for a list of listings.
 * The values live in `filters`, not here; the only state of its own is whether the panel is open.
 * Typed text is only stored until it is applied, by the keyboard's submit or the "Apply filters"
 * button, whereas a chip applies its choice at once.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { Button, IconButton } from '../../../kit/Button';
import { ChoiceChips, type Option } from '../../../kit/Chip';
import { SearchBox } from '../../../kit/SearchBox';
import { useReport } from '../../../kit/useReport';
import { Caption } from '../Tiles';
import { POSTED } from './dateChips';
import type { Listings } from './listings';
import type { Filters, ListingFilters } from './useListingSearch';

export function FilterBar<Listing>({ listings, filters }: { listings: Listings<Listing>; filters: ListingFilters }) {
  const { texts, dates = POSTED } = listings;
  const [isOpen, setOpen] = useState(false);
  // An empty list stands in until the categories are there, and the panel leaves out their chips
  // while it is empty.
  const categories = useReport(texts.listingId, listings.categories).item ?? [];

  // Called as a function and not used as a component: a component defined in here would be a new
  // type on each render, and its input would lose focus while typing. The close button empties the
  // text without applying it.
  const field = (name: keyof Filters, placeholder: string) => (
    <Row gap={S.xs}>
      <SearchBox
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        value={filters.values[name]}
        onChange={(text) => filters.type({ [name]: text })}
        onSubmitEditing={() => filters.apply()}
        style={{ flex: 1 }}
      />
      {filters.values[name] ? (
        <IconButton
          icon="close"
          size={28}
          accessibilityLabel="Empty the field"
          onPress={() => filters.type({ [name]: '' })}
        />
      ) : null}
    </Row>
  );
  // A press on the chip that is already chosen does nothing, which saves a search with the same
  // filters.
  const chips = (name: keyof Filters, options: readonly Option<string>[], caption?: string) => (
    <Stack>
      {caption ? <Caption>{caption}</Caption> : null}
      <ChoiceChips
        bleed
        options={options}
        value={filters.values[name]}
        onChange={(value) => value !== filters.values[name] && filters.apply({ [name]: value })}
      />
    </Stack>
  );

  // The "Filters" button stays highlighted while filters are set, even with the panel closed, so
  // that hidden filters don't go unnoticed. In the category chips the empty value stands for
  // "All".
  return (
    <>
      <Row gap={S.sm}>
        <Stack grow>{field('q', texts.search)}</Stack>
        <Button
          size="sm"
          label="Filters"
          kind={isOpen || filters.areSet ? 'primary' : 'outline'}
          onPress={() => setOpen(!isOpen)}
        />
      </Row>
      {chips('status', listings.statuses)}
      {isOpen && (
        <>
          {field('poster', `${texts.person} — user ID or name`)}
          {field('listingId', texts.listingId)}
          {chips('sort', listings.sorts, 'SORT BY')}
          {chips('date', dates.chips, dates.caption)}
          {categories.length > 0 && chips('categoryId', [{ value: '', label: 'All' }, ...categories], 'CATEGORY')}
          <Row gap={S.md}>
            <Button flex={1} size="md" kind="outline" label="Clear" onPress={filters.clear} />
            <Button flex={2} size="md" label="Apply filters" onPress={() => filters.apply()} />
          </Row>
        </>
      )}
    </>
  );
}
