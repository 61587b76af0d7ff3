import { useState } from 'react';
import { LocationMapView } from '../../design/LocationMapView';
import { LocationPickerField } from '../../design/LocationPickerField';
import { useLanguage } from '../../design/language';
import type { PinnedLocation } from '../../design/useLocationPin';
import { Sample } from '../Sample';

export default function Maps() {
  const { lang } = useLanguage();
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
