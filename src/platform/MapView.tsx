import { isRunningInExpoGo } from 'expo';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import GoogleMap, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import { GOOGLE_MAPS_KEY } from './mapSettings';
import { onNetworkChange } from './network';
import { useEffectEvent } from './useEffectEvent';

export type Place = { lat: number; lng: number };
/** `span` is the height of what is shown, in degrees. */
export type Region = Place & { span: number };

export type MapProps = {
  /** Where the map opens. It moves when this changes. */
  region: Region;
  pin?: Place;
  color: string;
  /** For screen readers. */
  label: string;
  /** A picture only. */
  still?: boolean;
  /** Where the person is. */
  self?: Place;
  onPick?: (place: Place) => void;
  /** Called when the map can't be loaded, and again when it can. */
  onLost: (lost: boolean) => void;
};

/** Without a key the system would end the app at the first map. Expo Go brings its own. */
export const mapAvailable = GOOGLE_MAPS_KEY !== '' || isRunningInExpoGo();

const area = ({ lat, lng, span }: Region) => ({
  latitude: lat,
  longitude: lng,
  latitudeDelta: span,
  longitudeDelta: span,
});

export function MapView({ region, pin, color, label, still = false, self, onPick, onLost }: MapProps) {
  const map = useRef<GoogleMap>(null);
  const onNetwork = useEffectEvent((type: string) => onLost(type === 'none'));
  useEffect(() => onNetworkChange((type) => onNetwork(type)), []);
  useEffect(() => map.current?.animateToRegion(area(region), 600), [region]);

  const pick = ({ latitude, longitude }: { latitude: number; longitude: number }) =>
    onPick?.({ lat: latitude, lng: longitude });
  return (
    <GoogleMap
      ref={map}
      provider={PROVIDER_GOOGLE}
      accessibilityLabel={label}
      initialRegion={area(region)}
      liteMode={still}
      scrollEnabled={!still}
      zoomEnabled={!still}
      rotateEnabled={!still}
      pitchEnabled={!still}
      toolbarEnabled={false}
      showsUserLocation={Boolean(self)}
      showsMyLocationButton={false}
      onPress={({ nativeEvent }) => pick(nativeEvent.coordinate)}
      style={[StyleSheet.absoluteFill, { pointerEvents: still ? 'none' : 'auto' }]}
    >
      {pin && (
        <Marker
          coordinate={{ latitude: pin.lat, longitude: pin.lng }}
          pinColor={color}
          draggable={!still}
          onDragEnd={({ nativeEvent }) => pick(nativeEvent.coordinate)}
        />
      )}
    </GoogleMap>
  );
}
