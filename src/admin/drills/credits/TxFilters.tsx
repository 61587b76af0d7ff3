/*
 * Shows the range, city and type of a transaction filter as buttons and opens the sheets that
 * change the first two. It keeps no copy of the filter: each change goes up as just the fields
 * that differ, and the new filter comes back as a prop. The type can be removed here but is chosen
 * elsewhere.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { type AdminCity, adminListCities } from '@/lib/api/admin/cities';
import type { TxFilter } from '@/lib/api/admin/creditDrills';
import { Button, IconButton } from '../../kit/Button';
import { CitySheet } from '../../kit/CitySheet';
import { dateLabel } from '../../kit/formats';
import { useReport } from '../../kit/useReport';
import { DayRangeSheet } from './DayRangeSheet';

const dayLabel = (day: string) => dateLabel(day, { day: '2-digit', month: 'short', year: '2-digit' });

/**
 * Moves cities without recent transactions to the end and keeps the order within both halves:
 * counts of 0, 5, 0, 2 become 5, 2, 0, 0.
 */
const busyFirst = (cities: AdminCity[]) => [
  ...cities.filter((city) => city.tx_count_30d > 0),
  ...cities.filter((city) => city.tx_count_30d === 0),
];

export function TxFilters({ filter, onChange }: { filter: TxFilter; onChange(change: Partial<TxFilter>): void }) {
  const { range, cityId, type } = filter;
  // One state for both sheets, so that they can't be open together.
  const [sheet, setSheet] = useState<'range' | 'city' | null>(null);
  // Read here for the name on the button, which shows the city's id until the list has arrived.
  // The city sheet uses the same list, or asks for its own if it is opened earlier.
  const cities = useReport([], adminListCities);
  const close = () => setSheet(null);

  // The clear button resets type and city in a single change and leaves the range. Picking no city
  // sends null, which the button shows as all cities.
  return (
    <Row wrap gap={S.sm}>
      <Button
        size="sm"
        icon="calendar-outline"
        label={`${dayLabel(range.first)} → ${dayLabel(range.last)}`}
        onPress={() => setSheet('range')}
      />
      <Button
        size="sm"
        icon="location-outline"
        iconRight="chevron-down"
        label={cities.item?.find(({ id }) => id === cityId)?.name ?? cityId ?? 'All cities'}
        onPress={() => setSheet('city')}
      />
      {type && (
        <Button size="sm" iconRight="close" label={`tx_type: ${type}`} onPress={() => onChange({ type: null })} />
      )}
      {(type || cityId) && (
        <IconButton
          icon="close"
          accessibilityLabel="Clear filters"
          onPress={() => onChange({ type: null, cityId: null })}
        />
      )}
      <DayRangeSheet
        visible={sheet === 'range'}
        range={range}
        onChange={(range) => onChange({ range })}
        onClose={close}
      />
      <CitySheet
        visible={sheet === 'city'}
        title="Pick a city"
        placeholder="Search city"
        allLabel="All cities"
        source={{ key: [], read: async () => busyFirst(cities.item ?? (await adminListCities())) }}
        describe={(city) => ({ meta: `${city.tx_count_30d} tx · 30d` })}
        chosen={cityId}
        onPick={(city) => onChange({ cityId: city?.id ?? null })}
        onClose={close}
      />
    </Row>
  );
}
