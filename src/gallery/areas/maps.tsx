/*
 * Shows a location picker above a map view with fixed coordinates. The picked place is held here,
 * goes back to the picker as its value and is printed as JSON in the sample's name, so each change
 * can be read on screen.
 */
import { useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { LocationMapView } from '@/design/maps/LocationMapView';
import { LocationPickerField } from '@/design/maps/LocationPickerField';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import { Sample } from '../Sample';

export default function Maps() {
  const { lang } = useLanguage();
  // Null means nothing is picked, and the sample's name then ends in the word null.
  const [place, setPlace] = useState<PinnedLocation | null>(null);
  return (
    <>
      <Sample name={`LocationPickerField (MapLocationStep inside) · ${JSON.stringify(place)}`}>
        <LocationPickerField value={place} onChange={setPlace} lang={lang} />
      </Sample>
      <Sample name="LocationMapView">
        <LocationMapView lat={25.4358} lng={81.8463} label="सिविल लाइंस के आसपास" />
      </Sample>
    </>
  );
}
