import { AccessibilityInfo } from 'react-native';

/** Something on the screen that the screen reader can be taken to. */
export type Place = Parameters<typeof AccessibilityInfo.sendAccessibilityEvent>[0];

/** Once a screen has slid in, TalkBack picks a place by itself. Ours must come later. */
const SETTLED_MS = 600;

let pressed: Place | undefined;
let moving: ReturnType<typeof setTimeout> | undefined;

/** Everything that can be pressed tells of it, so that people find back there. */
export function notePressed(place: Place) {
  pressed = place;
}
export const lastPressed = (): Place | undefined => pressed;

/** Takes the screen reader to what people should hear now: the first of these places that is still there. */
export function moveFocusTo(places: Place[], _isForced = false) {
  clearTimeout(moving);
  moving = setTimeout(() => {
    const place = places.find(({ isConnected }) => isConnected);
    if (place) AccessibilityInfo.sendAccessibilityEvent(place, 'focus');
  }, SETTLED_MS);
}

/** Says something that nothing on the screen shows in words. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);

// TalkBack says by itself that a button is busy, hears which language is written, and names the app.
export const announceWait = (_text: string) => () => {};
export const saidAs = (words: string) => ({ accessibilityLabel: words });
/** For the words above a group: phones don't read the group's own name. */
export const groupHasName = {};
/** For what is pressed or read as one within a heading: TalkBack stops there, and asks only that whether it is one. */
export const inHeading = { accessibilityRole: 'header' } as const;
export const voiceOf = (_words: unknown): { lang: string } | undefined => undefined;
export const titlePage = (_title: Place | string) => {};
export const setPageLanguage = (_lang: string) => {};
export const setInReach = (_screen: Place, _isInReach: boolean) => {};
