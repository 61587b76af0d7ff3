import type { Text } from 'react-native';

const DIALOG = '[aria-modal=true]';
const RETRY_MS = 50;

/** Has a screen reader go on from a heading, where what it stood on has given way to something else. */
export function moveFocus(heading: Text | null): void {
  const element = heading as unknown as HTMLElement | null;
  if (!element?.isConnected) return;
  // A dialog keeps the focus until it has faded away.
  if (document.querySelector(DIALOG) && !element.closest(DIALOG)) {
    setTimeout(() => moveFocus(heading), RETRY_MS);
    return;
  }
  // Reached by this alone, and not a control: the Tab key passes it by, and it gets no frame.
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}
