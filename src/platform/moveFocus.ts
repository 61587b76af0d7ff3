import { AccessibilityInfo, type Text } from 'react-native';

/** Until then a dialog that closes still has the screen reader, and a new view is not known to it. */
const SETTLED_MS = 400;

/** Has a screen reader go on from a heading, where what it stood on has given way to something else. */
export const moveFocus = (heading: Text | null): void =>
  void setTimeout(() => heading && AccessibilityInfo.sendAccessibilityEvent(heading, 'focus'), SETTLED_MS);
