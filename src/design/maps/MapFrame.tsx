import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type MapProps, MapView, mapAvailable } from '@/platform/MapView';
import { useLanguage } from '../language/language';
import { ActionButton } from '../listings/listingKit';
import { at } from '../texts/common';
import { roundTo, useAccessibility } from '../theme/accessibility';
import { COLOR, SPACE } from '../theme/theme';

type Props = Omit<MapProps, 'onLost'> & {
  height: number;
  /** What to do with the map, and what to do without it. */
  hint?: string;
  lostHint?: string;
};

/** A map, or a still word in its place. */
export function MapFrame({ height, hint, lostHint, ...map }: Props) {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  const [lost, setLost] = useState(!mapAvailable);
  const [attempt, setAttempt] = useState(0);
  const text = { fontSize: font.meta, lineHeight: roundTo(1, font.meta * 1.45) };
  function retry() {
    setLost(false);
    setAttempt(attempt + 1);
  }
  return (
    <>
      <View style={[styles.frame, mapAvailable && { minHeight: height }]}>
        {mapAvailable && <MapView key={attempt} {...map} onLost={setLost} />}
        {lost && (
          <View style={styles.lost}>
            <Ionicons name="map-outline" size={28} color={COLOR.muted} />
            <Text style={[styles.title, { fontSize: font.body }]}>{at('ml_no_map_title', lang)}</Text>
            {lostHint ? <Text style={[styles.hint, text]}>{lostHint}</Text> : null}
            {mapAvailable && (
              <ActionButton
                a={{ key: 'retry', icon: 'refresh', label: at('try_again_short', lang), onPress: retry }}
                style={styles.retry}
              />
            )}
          </View>
        )}
      </View>
      {hint && !lost && <Text style={[styles.hint, styles.below, text]}>{hint}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: COLOR.fill },
  lost: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    padding: SPACE.lg,
    backgroundColor: COLOR.fill,
  },
  title: { fontWeight: '800', textAlign: 'center', color: COLOR.ink },
  hint: { textAlign: 'center', color: COLOR.body },
  below: { padding: SPACE.sm, backgroundColor: COLOR.surface },
  retry: { marginTop: SPACE.sm, paddingHorizontal: SPACE.lg },
});
