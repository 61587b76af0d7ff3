import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR } from '@/design/theme/theme';

/** One widget in one of its states, under its name. `bare`: it fills the screen from side to side. */
export function Sample({ name, bare, children }: { name: string; bare?: boolean; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text style={styles.name}>{name}</Text>
      <View style={!bare && styles.inset}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { paddingVertical: 12, gap: 8 },
  name: { paddingHorizontal: 12, fontSize: 11, color: COLOR.muted },
  inset: { gap: 12, paddingHorizontal: 12 },
});
