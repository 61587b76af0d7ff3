import { Animated, Platform } from 'react-native';
import { columnLeft } from '@/platform/column';

export type Point = { x: number; y: number };
export type Size = { width: number; height: number };
/** Where a touch or a mouse is on the photo's page. */
export const pointOf = ({ pageX, pageY }: { pageX: number; pageY: number }): Point => ({
  x: pageX - columnLeft(),
  y: pageY,
});

/** How a photo lies on its page: its middle moved from the page's, and enlarged around it. */
export type Place = Point & { scale: number };

export const WHOLE: Place = { x: 0, y: 0, scale: 1 };
export const useNativeDriver = Platform.OS !== 'web';

export type Zoom = Record<keyof Place, Animated.Value> & { place: Place };
export const newZoom = (): Zoom => ({
  x: new Animated.Value(0),
  y: new Animated.Value(0),
  scale: new Animated.Value(1),
  place: WHOLE,
});

/** What the fingers hold: the shown photo and its size, that of the page until it is there. */
export type Held = { zoom: Zoom; size: Size };

export function put(zoom: Zoom, place: Place) {
  zoom.place = place;
  for (const key of ['x', 'y', 'scale'] as const) zoom[key].setValue(place[key]);
}

/** Springs there, or takes the given time. */
export function animate(zoom: Zoom, place: Place, duration?: number) {
  zoom.place = place;
  for (const key of ['x', 'y', 'scale'] as const) {
    const toValue = place[key];
    if (duration) Animated.timing(zoom[key], { toValue, duration, useNativeDriver }).start();
    else Animated.spring(zoom[key], { toValue, friction: 7, useNativeDriver }).start();
  }
}

/** The nearest place at which the photo leaves no gap between itself and the page's edge. */
export function within({ x, y, scale }: Place, photo: Size, page: Size): Place {
  const fitted = Math.min(page.width / photo.width, page.height / photo.height) * scale;
  const hold = (at: number, length: number, room: number) => {
    const most = Math.max(0, (length * fitted - room) / 2);
    return Math.min(Math.max(at, -most), most);
  };
  return { x: hold(x, photo.width, page.width), y: hold(y, photo.height, page.height), scale };
}

/** Enlarges around a point of the page, which stays where it is or goes where the fingers take it. */
export function enlarge(from: Place, scale: number, { middle, at, to = at }: { middle: Point; at: Point; to?: Point }) {
  const growth = scale / from.scale;
  const move = (key: 'x' | 'y') => to[key] - middle[key] - (at[key] - middle[key] - from[key]) * growth;
  return { x: move('x'), y: move('y'), scale };
}
