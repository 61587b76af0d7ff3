import { StyleSheet, View } from 'react-native';
import { COLOR } from '../theme/theme';

/** Which of several pages is shown, for those who see it; `page` counts from 0. */
export function Dots({ page, count, color = COLOR.brand }: { page: number; count: number; color?: string }) {
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <View key={place} style={[styles.dot, place === page && { width: 18, backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: COLOR.lineStrong },
});
