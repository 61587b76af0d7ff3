/*
 * Draws a tappable bell and, while anything is unread, a count badge over its corner. The unread
 * count comes from the shared notification state and decides the glyph, the colours, the spoken
 * label and whether there is a badge. A tap opens the dropdown through that same state and asks it
 * to refresh. The badge's pulse lives in a hook of its own, which hands back the animated scale
 * that the badge is drawn with.
 */
import { useEffect, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { glyph } from '@/design/theme/icons';
import { useFontSize } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { useNotifications } from '@/state/NotificationProvider';

/** A larger number would hide the bell. */
const LARGEST = 14;

/** The bell of the app's header: how much is unread, and the way to it. */
export function InlineNotificationBell({ style }: { style?: StyleProp<ViewStyle> }) {
  const { unreadCount, setDropdownOpen, refresh } = useNotifications();
  const { lang } = useLanguage();
  // Follows the reader's text scale up to the limit. The badge grows with it: at 10.5 it is at
  // least 10.5 × 1.7 = 17.85 wide.
  const fontSize = Math.min(useFontSize()(10.5), LARGEST);
  const scale = usePulse(unreadCount);
  const unread = unreadCount > 0;
  // 99 stays 99, and 100 becomes "99+", on the badge and in the spoken label alike.
  const count = unreadCount > 99 ? '99+' : unreadCount;

  function open() {
    // Opens without waiting for the refresh, so a slow network doesn't hold up the tap.
    setDropdownOpen(true);
    void refresh();
  }

  return (
    <Tap
      center
      least={48}
      label={[ct('a11y_notifications', lang), ...(unread ? [count] : [])].join(', ')}
      onPress={open}
      style={style}
    >
      <IconTile
        name={glyph('bell', unread)}
        size={38}
        iconSize={22}
        color={unread ? COLOR.brand : COLOR.body}
        background={unread ? COLOR.brandTint : 'transparent'}
      />
      {unread && (
        <Animated.View style={[styles.badge, { minWidth: fontSize * 1.7, transform: [{ scale }] }]}>
          <Text fixed size={fontSize} leading={1.7} weight={800} tone="onDark">
            {count}
          </Text>
        </Animated.View>
      )}
    </Tap>
  );
}

/** Grows for a moment whenever the count changes to one above nothing. */
function usePulse(count: number) {
  // The ref keeps one animated value across renders. A new one each time would part a running
  // animation from the badge.
  const scale = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    if (count === 0) return;
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 140, useNativeDriver: true });
    const pulse = Animated.sequence([to(1.25), to(1)]);
    pulse.start();
    // A pulse cut short by the next count may leave the scale between 1 and 1.25. The next pulse
    // sets out from there and still ends at 1.
    return () => pulse.stop();
  }, [count, scale]);
  return scale;
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 2,
    right: 2,
    paddingHorizontal: 4,
    borderRadius: 999,
    alignItems: 'center',
    backgroundColor: COLOR.danger,
  },
});
