import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { a11yLabel } from '@/design/language/labels';
import { glyph } from '@/design/theme/icons';
import { useFontSize } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { useNotifications } from '@/state/NotificationProvider';

/** A larger number would hide the bell. */
const LARGEST = 14;

/** The bell of the app's header: how much is unread, and the way to it. */
export function InlineNotificationBell({ style }: { style?: StyleProp<ViewStyle> }) {
  const { unreadCount, setDropdownOpen, refresh } = useNotifications();
  const fontSize = Math.min(useFontSize()(10.5), LARGEST);
  const scale = usePulse(unreadCount);
  const unread = unreadCount > 0;

  function open() {
    setDropdownOpen(true);
    void refresh();
  }

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[a11yLabel('a11y_notifications'), ...(unread ? [unreadCount] : [])].join(', ')}
      onPress={open}
      style={[styles.touch, style]}
    >
      <View style={[styles.circle, unread && styles.tinted]}>
        <Ionicons name={glyph('bell', unread)} size={22} color={unread ? COLOR.brand : COLOR.body} />
      </View>
      {unread && (
        <Animated.View style={[styles.badge, { minWidth: fontSize * 1.7, transform: [{ scale }] }]}>
          <Text style={[styles.count, { fontSize, lineHeight: fontSize * 1.7 }]}>
            {unreadCount > 99 ? '99+' : unreadCount}
          </Text>
        </Animated.View>
      )}
    </Pressable>
  );
}

/** Grows for a moment whenever the count changes to one above nothing. */
function usePulse(count: number) {
  const scale = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    if (count === 0) return;
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 140, useNativeDriver: true });
    const pulse = Animated.sequence([to(1.25), to(1)]);
    pulse.start();
    return () => pulse.stop();
  }, [count, scale]);
  return scale;
}

const styles = StyleSheet.create({
  touch: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  tinted: { backgroundColor: COLOR.brandTint },
  badge: {
    position: 'absolute',
    top: 2,
    right: 2,
    paddingHorizontal: 4,
    borderRadius: 999,
    alignItems: 'center',
    backgroundColor: COLOR.danger,
  },
  count: { fontWeight: '800', color: COLOR.onDark },
});
