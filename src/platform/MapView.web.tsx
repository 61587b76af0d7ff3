/*
 * Draws the map in a browser with code that is imported once the component has mounted. Until
 * `openMap` has returned a map, the effects for region, pin and own place do nothing; each depends
 * on `map`, so they run when it arrives.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { LeafletMap } from './leafletMap';
import type { MapProps, Place } from './MapView';
import { MAP_TILES_URL } from './mapSettings';
import { useEffectEvent } from './useEffectEvent';

export const mapAvailable = MAP_TILES_URL !== '';

export function MapView({ region, pin, color, label, still = false, self, onPick, onLost }: MapProps) {
  const box = useRef<View>(null);
  const [map, setMap] = useState<LeafletMap>();
  const [shown, setShown] = useState<boolean>();
  const pick = useEffectEvent((place: Place) => onPick?.(place));
  // `shown` goes from undefined to true or false, and from false to true, but never back. A second
  // failure in a row is not reported again.
  const onTile = useEffectEvent((arrived: boolean) => {
    // One picture makes a map; the others may still fail.
    if (shown || shown === arrived) return;
    setShown(arrived);
    onLost(!arrived);
  });

  const open = useEffectEvent((openMap: typeof import('./leafletMap').openMap) =>
    openMap(box.current as unknown as HTMLElement, { region, still, label, onPick: pick, onTile }),
  );
  useEffect(() => {
    // An import that ends after the unmount must not open a map: no cleanup would be left to close
    // it.
    let here = true;
    import('./leafletMap').then(
      ({ openMap }) => here && setMap(open(openMap)),
      () => here && onTile(false),
    );
    return () => {
      here = false;
    };
  }, []);
  useEffect(() => () => map?.close(), [map]);

  useEffect(() => map?.goTo(region), [map, region]);
  useEffect(() => map?.mark(pin, color), [map, pin, color]);
  useEffect(() => map?.markSelf(self), [map, self]);

  return (
    <View style={StyleSheet.absoluteFill}>
      <View ref={box} style={[styles.map, shown === false && styles.lost]} />
      {shown === undefined && <ActivityIndicator color={color} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 }, lost: { display: 'none' } });
