import Ionicons from '@expo/vector-icons/Ionicons';
import { useMemo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { mapAvailable } from '@/platform/MapView';
import { openLink } from '@/platform/openLink';
import { useLanguage } from '../language/language';
import { at } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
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
  const { lang } = useLanguage();
  const { font, tap } = useAccessibility();
  const place = useMemo(() => ({ lat: Number(lat), lng: Number(lng), span: 0.006 }), [lat, lng]);
  if (!hasValidCoords(lat, lng)) return null;
  return (
    <View style={[styles.frame, style]}>
      {mapAvailable && (
        <MapFrame
          still
          height={height}
          region={place}
          pin={place}
          color={color}
          label={label ?? at('location', lang)}
        />
      )}
      <Pressable
        accessibilityRole="button"
        onPress={() => openLink(mapsLink(place))}
        style={[styles.button, { minHeight: tap }]}
      >
        <Ionicons name="navigate" size={17} color={color} />
        <Text style={[styles.open, { fontSize: font.body }]}>
          {at('x_location_map_view_open_in_google_maps_directions', lang)}
        </Text>
      </Pressable>
      {label ? <Text style={[styles.label, { fontSize: font.meta }]}>{label}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.md,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
  },
  open: { flexShrink: 1, fontWeight: '800', color: COLOR.ink },
  label: { paddingHorizontal: SPACE.md, paddingBottom: SPACE.md, textAlign: 'center', color: COLOR.muted },
});
