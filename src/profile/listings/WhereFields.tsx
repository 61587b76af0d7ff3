import { useState } from 'react';
import { Field } from '@/design/basics/Field';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { useLanguage } from '@/design/language/language';
import { LocationPickerField } from '@/design/maps/LocationPickerField';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import { useText } from '@/design/texts/profile';
import { AreaField } from './AreaField';

type Listing = { city_id: string; neighborhood_id: string | null; pickup_location: string | null };
type Spot = { lat: number | null; lng: number | null; address: string | null };

/** Where a listing's thing can be had: its area, the place to meet and the pin. */
export function useWhere(listing: Listing, { lat, lng, address }: Spot) {
  const [before] = useState(() => ({
    area: listing.neighborhood_id,
    place: listing.pickup_location ?? '',
    pin: lat !== null && lng !== null ? ({ lat, lng, address: address ?? '' } as PinnedLocation) : null,
  }));
  const [where, setWhere] = useState(before);
  return {
    ...where,
    cityId: listing.city_id,
    change: (part: Partial<typeof where>) => setWhere((last) => ({ ...last, ...part })),
    edit: {
      neighborhoodId: where.area,
      pickupLocation: where.place.trim(),
      pin: where.pin === before.pin ? undefined : where.pin,
    },
  };
}

export function WhereFields({ where: { cityId, area, place, pin, change } }: { where: ReturnType<typeof useWhere> }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <>
      <AreaField cityId={cityId} value={area} onChange={(id) => change({ area: id })} />
      <Field
        {...NO_AUTOFILL}
        label={t('ls_pickup_location')}
        placeholder={t('ls_pickup_ph')}
        maxLength={200}
        value={place}
        onChangeText={(text) => change({ place: text })}
      />
      <LocationPickerField value={pin} lang={lang} onChange={(moved) => change({ pin: moved })} />
    </>
  );
}
