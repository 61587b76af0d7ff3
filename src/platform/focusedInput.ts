import { type FocusEvent, Keyboard, type ScrollView } from 'react-native';

const KEYBOARD_SCROLL_OFFSET = 110;
const UNTIL_KEYBOARD_MS = 120;

/** Brings the field that somebody types into above the keyboard. */
export function scrollToFocusedInput(scrollView: ScrollView | null, { target }: FocusEvent) {
  setTimeout(() => {
    try {
      scrollView
        ?.getScrollResponder()
        ?.scrollResponderScrollNativeHandleToKeyboard(target, KEYBOARD_SCROLL_OFFSET, true);
    } catch {
      // The field went away meanwhile.
    }
  }, UNTIL_KEYBOARD_MS);
}

/** Hears how high the keyboard stands, 0 when it is gone. */
export function onKeyboardHeight(listener: (height: number) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', (event) => listener(event.endCoordinates?.height ?? 0)),
    Keyboard.addListener('keyboardDidHide', () => listener(0)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
