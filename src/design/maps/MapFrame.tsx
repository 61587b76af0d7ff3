/*
 * Shows a map with a hint below it, or a message where the map can't be had. The frame keeps two
 * things in state: whether the map is lost, which MapView reports through onLost, and the number
 * of the attempt, which a retry raises.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MapProps, MapView, mapAvailable } from '@/platform/MapView';
import { Icon } from '../basics/Icon';
import { Text } from '../basics/Text';
import { ActionButton } from '../listings/listingKit';
import { useText } from '../texts/common';
import { COLOR, SPACE } from '../theme/theme';

/**
 * Without onLost, since the frame needs that callback for its own state.
 */
type Props = Omit<MapProps, 'onLost'> & {
  height: number;
  /** What to do with the map, and what to do without it. */
  hint?: string;
  lostHint?: string;
};

/** A map, or a still word in its place. */
export function MapFrame({ height, hint, lostHint, ...map }: Props) {
  const t = useText();
  // Starts as true where the platform has no map, so the message stands there from the first
  // render, without a retry button.
  const [lost, setLost] = useState(!mapAvailable);
  const [attempt, setAttempt] = useState(0);
  // The new attempt number is the key of MapView: going from 0 to 1 makes React drop the old map
  // and mount a fresh one. Clearing lost alone would hide the message and keep the map that
  // failed.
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
            <Icon name="map-outline" size={28} tone="muted" />
            <Text weight={800} align="center">
              {t('ml_no_map_title')}
            </Text>
            {lostHint ? <Text {...HINT}>{lostHint}</Text> : null}
            {mapAvailable && (
              <ActionButton
                a={{ key: 'retry', icon: 'refresh', label: t('try_again_short'), onPress: retry }}
                style={styles.retry}
              />
            )}
          </View>
        )}
      </View>
      {hint && !lost && (
        <Text {...HINT} style={styles.below}>
          {hint}
        </Text>
      )}
    </>
  );
}

const HINT = { size: 'meta', leading: 1.45, tone: 'body', align: 'center' } as const;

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
  below: { padding: SPACE.sm, backgroundColor: COLOR.surface },
  retry: { marginTop: SPACE.sm, paddingHorizontal: SPACE.lg },
});
