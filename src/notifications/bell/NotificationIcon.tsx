import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { RADIUS } from '@/design/theme/theme';
import { faint, getIcon } from './typeIcons';

/** What has happened, as a picture. */
export function NotificationIcon({ type }: { type: string }) {
  const { icon, color } = getIcon(type);
  return (
    <View style={[styles.square, { backgroundColor: faint(color) }]}>
      <Ionicons name={icon} size={20} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { width: 38, height: 38, borderRadius: RADIUS.sm, alignItems: 'center', justifyContent: 'center' },
});
