import { LinkLine } from '@/design/detail/detailKit';
import { hasValidCoords, mapsLink } from '@/design/maps/coordinates';
import { LocationMapView } from '@/design/maps/LocationMapView';
import { MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { openLink } from '@/platform/openLink';

/** Where a maps app finds the place, if the reader may know. */
export function directionsTo({ geoLat, geoLng, address }: DiscoverPlace): string | undefined {
  if (geoLat !== null && geoLng !== null && hasValidCoords(geoLat, geoLng))
    return mapsLink({ lat: geoLat, lng: geoLng });
  return address ? mapsLink(address) : undefined;
}

export function PlaceLocation({ place }: { place: DiscoverPlace }) {
  const { geoLat, geoLng, address } = place;
  const link = directionsTo(place);
  const color = MODULE.discover.dark;
  return (
    <>
      <LocationMapView lat={geoLat} lng={geoLng} color={color} />
      {address && link && (
        <LinkLine icon="location-outline" label={address} color={color} onPress={() => void openLink(link)} />
      )}
    </>
  );
}
