import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { tl } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS, SPACE } from '../theme/theme';
import { MapLocationStep, type PinnedLocation } from './MapLocationStep';

type Props = {
  value?: PinnedLocation | null;
  onChange: (value: PinnedLocation | null) => void;
  title?: string;
  lang?: string;
};

/** For forms in which a place on the map is welcome, not needed. */
export function LocationPickerField({ value, onChange, title, lang }: Props) {
  const { font, tap } = useAccessibility();
  const [open, setOpen] = useState(value?.lat != null && value.lng != null);
  const text = { fontSize: font.body, fontWeight: '800', flexShrink: 1 } as const;
  if (!open)
    return (
      <Pressable
        accessibilityRole="button"
        onPress={() => setOpen(true)}
        style={[styles.row, styles.closed, { minHeight: tap }]}
      >
        <Ionicons name="location-outline" size={18} color={COLOR.brandDeep} />
        <Text style={[text, { color: COLOR.ink }]}>{title || tl('lpfx_pin_location_on_map_optional')}</Text>
      </Pressable>
    );
  const remove = () => {
    setOpen(false);
    onChange(null);
  };
  return (
    <View style={styles.open}>
      <MapLocationStep
        initialLat={value?.lat}
        initialLng={value?.lng}
        initialAddress={value?.address}
        onChange={onChange}
        lang={lang}
      />
      <Pressable accessibilityRole="button" onPress={remove} style={[styles.row, { minHeight: tap }]}>
        <Ionicons name="close-circle" size={18} color={COLOR.danger} />
        <Text style={[text, { color: COLOR.danger }]}>{tl('lpfx_remove_location')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
  },
  closed: { borderWidth: 1, borderStyle: 'dashed', borderColor: COLOR.faint, borderRadius: RADIUS.md },
  open: {
    gap: SPACE.sm,
    padding: SPACE.lg,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.md,
  },
});
