/*
 * A button that shows the chosen city and opens a sheet to pick another. The choice belongs to the
 * parent, and only the open state of the sheet is kept here.
 */
import { useState } from 'react';
import { getFraudCities } from '@/lib/api/moderation/fraudApi';
import { orThrow } from '@/lib/api/result';
import { Button } from '../kit/Button';
import { CitySheet } from '../kit/CitySheet';

/**
 * Made once outside the component, so the sheet gets the same object on every render.
 */
const source = {
  key: 'cities with people',
  // The city id doubles as the name that is shown, and n travels along to become the count beside
  // it.
  read: async () => orThrow(await getFraudCities()).cities.map(({ city_id, n }) => ({ id: city_id, name: city_id, n })),
};

/**
 * Null stands for all cities in both directions: it gives the button its 'All cities' label, and a
 * pick without a city is passed on as null.
 */
export function CityFilter({ cityId, onChange }: { cityId: string | null; onChange(cityId: string | null): void }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button
        size="md"
        icon="location-outline"
        iconRight="chevron-down"
        label={cityId ?? 'All cities'}
        onPress={() => setOpen(true)}
      />
      <CitySheet
        visible={isOpen}
        title="Filter by city"
        allLabel="All cities"
        chosen={cityId}
        source={source}
        describe={({ n }) => ({ meta: `· ${n}` })}
        onPick={(city) => onChange(city?.id ?? null)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
