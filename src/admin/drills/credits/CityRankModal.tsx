/*
 * Ranks cities by net in a sheet, with a switch between best and worst first and a search by name
 * or id. The rows are worked out anew on each render from the cities handed in, the order and the
 * typed text; nothing is fetched here.
 */
import { useState } from 'react';
import type { CityFlow } from '@/lib/api/admin/creditDrills';
import { Card } from '../../kit/Card';
import { shortCredits } from '../../kit/formats';
import { RuledList } from '../../kit/RuledList';
import { SearchBox } from '../../kit/SearchBox';
import { Segmented } from '../../kit/Segmented';
import { Sheet } from '../../kit/Sheet';
import { NetAmount } from './NetAmount';

const ORDERS = [
  { value: 'netDesc', label: 'Most profitable' },
  { value: 'netAsc', label: 'Top loss' },
];

type Props = { visible: boolean; byCity: readonly CityFlow[]; onClose(): void; onPickCity(city: CityFlow): void };

/** The cities of a selection by their net. The order and the search outlast its closing. */
export function CityRankModal({ visible, byCity, onClose, onPickCity }: Props) {
  const [order, setOrder] = useState('netDesc');
  const [typed, setTyped] = useState('');
  // Empty text is contained in every string, so a blank search keeps all cities.
  const words = typed.trim().toLowerCase();
  // The filter makes a new array, so the sort leaves the caller's list in its order. The cut comes
  // after the sort, or the top cities could be lost. Places are counted last, so #1 is the first
  // among the matches, not among all cities.
  const rows = byCity
    .filter(({ name, city_id }) => [name, city_id].some((text) => text.toLowerCase().includes(words)))
    .sort((one, other) => (one.net_paise - other.net_paise) * (order === 'netAsc' ? 1 : -1))
    .slice(0, 20)
    .map((city, place) => ({
      id: city.city_id,
      title: `#${place + 1} ${city.name}`,
      meta: `${city.count} tx · in ${shortCredits(city.in_paise)} · out ${shortCredits(city.out_paise)}`,
      right: <NetAmount net={city.net_paise} />,
      onPress() {
        // The sheet is told to close before the city is handed on, so it isn't left open over what
        // the caller shows next.
        onClose();
        onPickCity(city);
      },
    }));

  return (
    <Sheet visible={visible} title="Cities · NC ranking" sub="Tap a city for full financials" onClose={onClose}>
      <Segmented options={ORDERS} value={order} onChange={setOrder} />
      <SearchBox placeholder="Search city" value={typed} onChange={setTyped} />
      <Card padded={false}>
        <RuledList rows={rows} emptyLabel="No cities match." />
      </Card>
    </Sheet>
  );
}
