/*
 * Lets an admin choose the city and neighborhood an offer targets. The form stores ids only, and
 * two reports look up the names to show. Each button opens a sheet, whose choice goes back through
 * `change`.
 */
import { useState } from 'react';
import { listTargetNeighborhoods } from '@/lib/api/admin/targetNeighborhoods';
import { fetchCityById, fetchNeighborhoodById } from '@/lib/api/city';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { CitySheet } from '../../kit/CitySheet';
import { useReport } from '../../kit/useReport';
import { PickButton } from '../PickButton';
import type { OfferFormProps } from './offerForm';

/** An offer's city, which stays once it is saved, and its neighbourhood. */
export function PlaceFields({
  form: { cityId, neighborhoodId },
  change,
  isSaved,
}: OfferFormProps & { isSaved: boolean }) {
  // One value for both sheets, so they can't be open together; undefined closes them.
  const [picking, setPicking] = useState<'city' | 'neighborhood'>();
  // Until the record is there, the button shows the raw id in place of a name.
  const city = useReport(cityId, () => fetchCityById(cityId)).item;
  const neighborhood = useReport(neighborhoodId, () => fetchNeighborhoodById(neighborhoodId)).item;
  const close = () => setPicking(undefined);
  // Picking a city also empties the neighborhood, since the old one belongs to the former city and
  // would otherwise be saved with the new one. A pick without a place stores an empty id. The
  // neighborhood list is keyed by city, and its button stays disabled until there is one. A city
  // without a state name shows without a trailing comma.
  return (
    <>
      <AdminText size={12} weight={600}>
        City *
      </AdminText>
      <PickButton
        icon="location-outline"
        name="City"
        value={city ? [city.name, city.state_name].filter(Boolean).join(', ') : cityId}
        placeholder="Pick a city"
        disabled={isSaved}
        onPress={() => setPicking('city')}
      />
      <AdminText size={12} weight={600}>
        Neighborhood (optional)
      </AdminText>
      <PickButton
        icon="map-outline"
        name="Neighborhood"
        value={neighborhood?.name ?? neighborhoodId}
        placeholder={cityId ? 'All neighborhoods (or pick one)' : 'Pick a city first'}
        disabled={!cityId}
        onPress={() => setPicking('neighborhood')}
      />
      {neighborhoodId ? (
        <Button kind="ghost" size="sm" label="Clear neighborhood" onPress={() => change({ neighborhoodId: '' })} />
      ) : null}
      <CitySheet
        visible={picking === 'city'}
        title="Pick a city"
        placeholder="Search city / state"
        emptyLabel="No matches."
        chosen={cityId}
        onPick={(picked) => change({ cityId: picked?.id ?? '', neighborhoodId: '' })}
        onClose={close}
      />
      <CitySheet
        visible={picking === 'neighborhood'}
        title="Pick a neighborhood"
        placeholder="Search neighborhoods"
        emptyLabel="No neighborhoods seeded for this city. Leave blank to target the whole city."
        source={{ key: cityId, read: () => listTargetNeighborhoods(cityId) }}
        chosen={neighborhoodId}
        onPick={(picked) => change({ neighborhoodId: picked?.id ?? '' })}
        onClose={close}
      />
    </>
  );
}
