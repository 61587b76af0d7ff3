/*
 * Draws one photo whose position and scale live in a Zoom object; its animated values feed the
 * transform, so moving the photo needs no render. While the page is active, that object is lent to
 * the parent through onHold, and it is taken back when the page stops being active or unmounts.
 * Presses are timed here to find double taps, and the resulting place is worked out and animated
 * by the helpers of zoom.ts. A failed load swaps the photo for a retry button.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  type GestureResponderEvent,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { Picture } from '@/platform/Picture';
import { useLanguage } from '../language/language';
import { at } from '../language/text';
import { useScaledStyles } from '../theme/textScale';
import { COLOR } from '../theme/theme';
import { animate, enlarge, type Held, newZoom, pointOf, type Size, WHOLE, within } from './zoom';

const DOUBLE_TAP_MS = 280;
const DOUBLE_TAP_SCALE = 2.5;
const RESET_MS = 150;
/**
 * Subtracting this from a time stamp gives infinity, so a press that follows it can't pass for the
 * second of a pair.
 */
const NEVER = Number.NEGATIVE_INFINITY;

type Props = {
  uri: string;
  label: string;
  /** Its page is the shown one. */
  active: boolean;
  onHold(photo: Held | undefined): void;
  /** It is never written to the phone's storage. */
  isPrivate?: boolean;
  onError?(): void;
};

/** A photo that fills its page and is enlarged by a double tap. The pages' own gesture pinches and moves it. */
export function ZoomableImage({ uri, label, active, onHold, isPrivate, onError }: Props) {
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  const page = useWindowDimensions();
  // The setter is left out on purpose of keeping one Zoom: the transform and the parent's gesture
  // must work on the same animated values across renders.
  const [zoom] = useState(newZoom);
  const [size, setSize] = useState<Size>();
  const [failures, setFailures] = useState(0);
  const [failed, setFailed] = useState(false);
  const lastPress = useRef(NEVER);
  const tappedLarge = useRef(false);

  useEffect(() => {
    if (!active) return;
    // Runs again when the photo's size arrives or the window changes, and the cleanup hands over
    // undefined in between. An onHold that is a new function on each render would repeat that each
    // time.
    onHold({ zoom, size: size ?? page });
    return () => onHold(undefined);
  }, [active, zoom, size, page, onHold]);
  useEffect(() => {
    // An enlargement that began with a pinch leaves this flag false and isn't undone here.
    if (active || !tappedLarge.current) return;
    tappedLarge.current = false;
    animate(zoom, WHOLE, RESET_MS);
  }, [active, zoom]);

  function press({ timeStamp, nativeEvent }: GestureResponderEvent) {
    // When the finger tapped, not when a busy phone got round to it.
    const second = timeStamp - lastPress.current < DOUBLE_TAP_MS;
    // Forgetting the time after a pair keeps a third quick tap from making another. Taps at 1000
    // and 1200 ms are a pair, and one at 1300 ms counts as a first press again.
    lastPress.current = second ? NEVER : timeStamp;
    if (!second) return;
    const middle = { x: page.width / 2, y: page.height / 2 };
    // On a page 400 wide, a tap at x 300 lies 100 from the middle, so the photo moves by 100 - 100
    // * 2.5 = -150 and the tapped spot stays under the finger. within then limits the move to the
    // photo's edges.
    const nearer = enlarge(WHOLE, DOUBLE_TAP_SCALE, { middle, at: pointOf(nativeEvent) });
    // The place is set to the target when an animation starts, so a double tap in mid-spring goes
    // by where the photo is heading.
    tappedLarge.current = zoom.place.scale === 1;
    animate(zoom, tappedLarge.current ? within(nearer, size ?? page, page) : WHOLE);
  }

  function retry() {
    // The count is the picture's key, so the retry mounts a new instance.
    setFailures(failures + 1);
    setFailed(false);
  }

  if (failed) {
    return (
      <Pressable accessibilityRole="button" onPress={retry} style={[styles.page, styles.middle]}>
        <Ionicons name="cloud-offline-outline" size={48} color={COLOR.faint} />
        <Text style={text.retry}>{at('try_again_short', lang)}</Text>
      </Pressable>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      focusable={active}
      onPress={press}
      style={styles.page}
    >
      {!size && (
        <View style={[styles.page, styles.middle, styles.untouched]}>
          <ActivityIndicator size="large" color={COLOR.onDark} />
        </View>
      )}
      <Animated.View
        style={[
          styles.page,
          styles.untouched,
          { transform: [{ translateX: zoom.x }, { translateY: zoom.y }, { scale: zoom.scale }] },
        ]}
      >
        <Picture
          key={failures}
          source={{ uri }}
          accessibilityLabel={label}
          contentFit="contain"
          cachePolicy={isPrivate ? 'memory' : 'memory-disk'}
          priority={active ? 'high' : 'low'}
          onLoad={({ source }) => setSize(source)}
          onError={() => {
            setFailed(true);
            onError?.();
          }}
          style={styles.page}
        />
      </Animated.View>
    </Pressable>
  );
}

const texts = StyleSheet.create({
  retry: { marginTop: 12, fontSize: 16, lineHeight: 24, fontWeight: '700', color: COLOR.onDark },
});

const styles = StyleSheet.create({
  page: StyleSheet.absoluteFill,
  middle: { alignItems: 'center', justifyContent: 'center' },
  // A gesture ends when what the finger lies on is replaced.
  untouched: { pointerEvents: 'none' },
});
