/*
 * Lays pages side by side on one strip and moves the strip by a finger, an arrow key or a change
 * of `page`. A touch is noted at its start, taken over once it moves or has two fingers, and then
 * shared out: the held photo moves or grows as far as it can, and the rest pulls the strip. On
 * release the pull either asks the owner for another page or the strip slides back. The owner
 * keeps `page`, and the strip follows it.
 */
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type NativeTouchEvent,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { onArrowKey } from '@/platform/keys';
import { useEffectEvent } from '@/platform/useEffectEvent';
import {
  animate,
  enlarge,
  type Held,
  type Place,
  type Point,
  pointOf,
  put,
  useNativeDriver,
  WHOLE,
  within,
} from '../media/zoom';

const LARGEST = 4;
const TURN_MS = 220;
/** From here on a finger is moving. */
const SLOP = 8;
/**
 * In points per millisecond. A pull of 60 within 150 ms makes 0.4 and turns the page, though on a
 * width of 390 a slow pull would need more than 97.5.
 */
const FLICK_PER_MS = 0.3;

type Props = {
  page: number;
  count: number;
  /**
   * Gets -1 or 1. A swipe doesn't ask for a page beyond the ends, but arrow keys pass their step
   * on unchecked, so the owner has to keep `page` in range.
   */
  onTurn(by: number): void;
  /**
   * Neighbours get `hold` too, but there is one slot for a photo. It has to hold the shown page's
   * photo, as the fingers act on whatever is in it.
   */
  children(page: number, hold: (photo: Held | undefined) => void): ReactNode;
};

/**
 * Swipes, pinches and moves are one gesture here: a pager and a zoom of the platform's own would fight over the fingers, and
 * Android has no zoom. Only the shown page and its neighbours are there.
 */
export function SwipedPages({ page, count, onTurn, children }: Props) {
  const window = useWindowDimensions();
  const { width } = window;
  const [strip] = useState(() => new Animated.Value(-page * width));
  const held = useRef<Held>(undefined);
  const gesture = useRef({ fingers: [] as Point[], place: WHOLE, since: 0, pull: 0 });
  const hold = useCallback((photo: Held | undefined) => {
    held.current = photo;
  }, []);

  const settle = useCallback(
    () => Animated.timing(strip, { toValue: -page * width, duration: TURN_MS, useNativeDriver }).start(),
    [strip, page, width],
  );
  // Runs again when `page` or the width changes, so a turn slides into place and a rotated screen
  // lines up again.
  useEffect(settle, [settle]);
  const turnByKey = useEffectEvent(onTurn);
  useEffect(() => onArrowKey((by) => turnByKey(by)), []);

  /** Whether a touch is the start of a gesture. Taps are left to what lies on the page. */
  function isMoving({ nativeEvent }: GestureResponderEvent) {
    const [from, to] = [centre(gesture.current.fingers), centre(fingersOf(nativeEvent))];
    return Math.hypot(to.x - from.x, to.y - from.y) > SLOP;
  }

  function begin({ nativeEvent }: GestureResponderEvent) {
    // The photo's place is kept as it was at the start. Each move is worked out from there and not
    // from the move before, so rounding can't add up.
    const place = held.current?.zoom.place ?? WHOLE;
    gesture.current = { fingers: fingersOf(nativeEvent), place, since: nativeEvent.timestamp, pull: 0 };
  }

  function move(event: GestureResponderEvent) {
    const { fingers: before, place } = gesture.current;
    const fingers = fingersOf(event.nativeEvent);
    // A finger put down or lifted shifts the centre at once. Starting afresh from the photo's
    // present place keeps it from jumping.
    if (fingers.length !== before.length) return begin(event);
    const growth = fingers.length > 1 ? spread(fingers) / spread(before) : 1;
    // At a scale of 2, fingers spread from 100 to 250 ask for 5 and get 4. Pinching in stops at 1.
    const scale = Math.min(Math.max(place.scale * growth, 1), LARGEST);
    const middle = { x: width / 2, y: window.height / 2 };
    const wanted: Place = enlarge(place, scale, { middle, at: centre(before), to: centre(fingers) });
    const possible = held.current ? within(wanted, held.current.size, window) : WHOLE;
    if (held.current) put(held.current.zoom, possible);
    // Where the photo can't follow any more, the finger turns the page.
    const pull = fingers.length === 1 && count > 1 ? wanted.x - possible.x : 0;
    // A pull to the right heads for the page before. At either end the strip gives way by a third,
    // so 90 moves it 30, while the noted pull stays 0 and the release slides it back.
    const isEnd = pull > 0 ? page === 0 : page === count - 1;
    gesture.current.pull = isEnd ? 0 : pull;
    strip.setValue(-page * width + (isEnd ? pull / 3 : pull));
  }

  function end({ nativeEvent }: GestureResponderEvent) {
    const { pull, since } = gesture.current;
    const isFlick = Math.abs(pull) / (nativeEvent.timestamp - since) > FLICK_PER_MS;
    // After a turn nothing slides here: the new `page` sets off `settle`. The check against `SLOP`
    // keeps a tiny, very quick twitch from counting as a flick.
    if (Math.abs(pull) > width / 4 || (isFlick && Math.abs(pull) > SLOP)) onTurn(pull > 0 ? -1 : 1);
    else settle();
    if (held.current && held.current.zoom.place.scale < 1.05) animate(held.current.zoom, WHOLE);
  }

  const near = [page - 1, page, page + 1].filter((number) => number >= 0 && number < count);
  return (
    <Animated.View
      style={[styles.strip, { width: count * width, transform: [{ translateX: strip }] }]}
      onStartShouldSetResponderCapture={(event) => {
        // Noted even when the touch isn't taken, since `isMoving` measures from these fingers. Two
        // fingers are taken at once, before anything on the page can react.
        begin(event);
        return event.nativeEvent.touches.length > 1;
      }}
      onMoveShouldSetResponderCapture={isMoving}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={move}
      onResponderRelease={end}
      onResponderTerminate={end}
    >
      {near.map((number) => (
        <View key={number} aria-hidden={number !== page} style={[styles.page, { left: number * width, width }]}>
          {children(number, hold)}
        </View>
      ))}
    </Animated.View>
  );
}

const fingersOf = ({ touches }: NativeTouchEvent): Point[] => touches.map(pointOf);

const centre = (fingers: Point[]): Point => {
  const middle = (key: 'x' | 'y') => fingers.reduce((sum, finger) => sum + finger[key], 0) / fingers.length;
  return { x: middle('x'), y: middle('y') };
};

/**
 * It is used as a divisor, so it is never below 1, even with two fingers on one spot.
 */
const spread = ([a, b]: Point[]): number => (a && b ? Math.max(1, Math.hypot(a.x - b.x, a.y - b.y)) : 1);

// Else a browser would scroll or zoom the page under the fingers.
const ownGestures = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  // After the buttons in reading order, but drawn below them.
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0, zIndex: -1, ...ownGestures },
  page: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', overflow: 'hidden' },
});
