/*
 * Shows the records in toastQueue as banners that slide in below the header and leave again by
 * themselves. Each banner runs its own animation and timer from the moment it mounts, through
 * useSlide. A press on the banner goes to onOpen, and the cross takes the record out of the queue.
 * The slide back only hides a banner; it is unmounted when its record leaves toastQueue.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '@/design/basics/CloseButton';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useTakesTaps } from '@/design/overlays/useTakesTaps';
import { useText } from '@/design/texts/notifications';
import { COLOR, RADIUS, SHADOW } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationIcon } from './NotificationIcon';

/**
 * Added to the top inset: with an inset of 47 the first banner starts at 135.
 */
const BELOW_HEADER = 88;
/**
 * Counted from mounting, so the way in is part of it. The way back takes another 250 ms, which
 * makes about 3650 in all.
 */
const SHOWN_MS = 3400;

/** What has just arrived, for a moment, below the header. */
export function NotificationToasts({ onOpen }: { onOpen(notification: NotificationRecord): void }) {
  const { toastQueue, dismissToast } = useNotifications();
  const { top } = useSafeAreaInsets();
  return (
    // It is there before its words, or screen readers pass over them.
    <View style={[styles.stack, { top: top + BELOW_HEADER }]} accessibilityLiveRegion="polite">
      {toastQueue.map((toast) => (
        <ToastBanner
          key={toast.id}
          toast={toast}
          onPress={() => onOpen(toast)}
          onDismiss={() => dismissToast(toast.id)}
        />
      ))}
    </View>
  );
}

type BannerProps = { toast: NotificationRecord; onPress(): void; onDismiss(): void };

/**
 * The cross stands beside the Tap and not inside it, so dismissing doesn't open the notification
 * as well. The key by id in the list above keeps each banner's timer and position when another one
 * comes or goes.
 */
function ToastBanner({ toast, onPress, onDismiss }: BannerProps) {
  const t = useText();
  const { opacity, translateY, pointerEvents } = useSlide();
  return (
    <Animated.View style={[styles.banner, { opacity, pointerEvents, transform: [{ translateY }] }]}>
      <Tap row grow gap="md" padY={10} style={styles.content} onPress={onPress}>
        <NotificationIcon type={toast.type} />
        <Stack grow>
          <Text lines={1} size={14} leading={1.5} weight={700}>
            {toast.title || t('x2_notification_overl_notification')}
          </Text>
          {toast.body !== '' && (
            <Text lines={1} size={12.5} leading={1.5} tone="body">
              {toast.body}
            </Text>
          )}
        </Stack>
      </Tap>
      <CloseButton size={18} color={COLOR.muted} onPress={onDismiss} />
    </Animated.View>
  );
}

/** Down over the header, and back again. On its way nobody sees it, and a tap there is meant for the header. */
function useSlide() {
  const hasCome = useTakesTaps(true, false);
  const [isLeaving, setLeaving] = useState(false);
  // Kept in refs because setLeaving renders again, and the running animation must go on driving
  // the same values. Being stable, they also let the effect run just once for each mount.
  const translateY = useRef(new Animated.Value(-100)).current;
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // Opacity and transforms are among the styles the native driver can animate; a layout property
    // such as top or height couldn't be added here.
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: true });
    // The spring has no fixed duration: it settles by its tension and friction, while the fade is
    // done after 200 ms.
    const come = Animated.parallel([
      Animated.spring(translateY, { toValue: 0, tension: 80, friction: 12, useNativeDriver: true }),
      fade(1, 200),
    ]);
    // Only prepared here. It is created outside the timer so that the cleanup can stop it too.
    const go = Animated.parallel([
      Animated.timing(translateY, { toValue: -100, duration: 250, useNativeDriver: true }),
      fade(0, 250),
    ]);
    come.start();
    // Taps are given up before the way back starts, so a finger aimed at the header doesn't open a
    // banner that is fading.
    const timer = setTimeout(() => {
      setLeaving(true);
      go.start();
    }, SHOWN_MS);
    // Covers a banner removed at any stage: before the timer fires, on its way in or on its way
    // out.
    return () => {
      clearTimeout(timer);
      come.stop();
      go.stop();
    };
  }, [translateY, opacity]);
  // With 'none' a tap falls through to what lies below the banner.
  return { translateY, opacity, pointerEvents: hasCome && !isLeaving ? ('auto' as const) : ('none' as const) };
}

/**
 * The stack spans the width above the screen, so 'box-none' lets taps in the gaps between banners
 * reach the screen while the banners still get theirs.
 */
const styles = StyleSheet.create({
  stack: { position: 'absolute', left: 12, right: 12, gap: 8, zIndex: 1000, pointerEvents: 'box-none' },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: RADIUS.md,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    ...SHADOW.lift,
  },
  content: { paddingLeft: 12 },
});
