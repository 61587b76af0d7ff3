/*
 * Draws a card for one spot: a still map with a pin where the platform has maps, a button that
 * opens the spot in Google Maps, and the label beneath. Coordinates may come as numbers or
 * strings; they are converted once, and map and link share the result. If hasValidCoords turns
 * them down, nothing is drawn at all.
 */
import { useMemo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { mapAvailable } from '@/platform/MapView';
import { openLink } from '@/platform/openLink';
import { Button } from '../basics/Button';
import { Card } from '../basics/Card';
import { Text } from '../basics/Text';
import { useText } from '../texts/common';
import { COLOR, RADIUS, SPACE } from '../theme/theme';
import { hasValidCoords, mapsLink } from './coordinates';
import { MapFrame } from './MapFrame';

type Coordinate = number | string | null;
type Props = {
  lat?: Coordinate;
  lng?: Coordinate;
  color?: string;
  height?: number;
  label?: string | null;
  style?: StyleProp<ViewStyle>;
};

/** Shows where something is, and leads there. */
export function LocationMapView({ lat, lng, color = COLOR.brand, height = 160, label, style }: Props) {
  const t = useText();
  // Stands above the check because hooks must run on every render, so it can hold NaN for a while.
  // '25.4' and 81.8 give lat 25.4 and lng 81.8, in one object that stays the same until either
  // changes.
  const place = useMemo(() => ({ lat: Number(lat), lng: Number(lng), span: 0.006 }), [lat, lng]);
  if (!hasValidCoords(lat, lng)) return null;
  return (
    <Card pad={0} gap={0} radius={RADIUS.md} border={COLOR.lineStrong} style={[styles.frame, style]}>
      {mapAvailable && (
        <MapFrame still height={height} region={place} pin={place} color={color} label={label ?? t('location')} />
      )}
      <Button
        look="text"
        icon="navigate"
        iconSize={17}
        iconColor={color}
        color={COLOR.ink}
        label={t('x_location_map_view_open_in_google_maps_directions')}
        onPress={() => openLink(mapsLink(place))}
      />
      {label ? (
        <Text size="meta" tone="muted" align="center" style={styles.label}>
          {label}
        </Text>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  label: { paddingHorizontal: SPACE.md, paddingBottom: SPACE.md },
});
