import { type RefObject, useEffect, useRef } from 'react';
import { type FocusEvent, Keyboard, type ScrollView } from 'react-native';

type Field = FocusEvent['target'];

const KEYBOARD_SCROLL_OFFSET = 110;
const UNTIL_KEYBOARD_MS = 120;

/**
 * Brings a field clear of the scroll view's lower edge. The toolkit's own way counts from the keyboard, which leaves the
 * field behind a footer that stands between the two.
 */
function scrollToFocusedInput(scrollView: ScrollView | null, field: Field) {
  const frame = scrollView?.getNativeScrollRef();
  if (!scrollView || !frame) return;
  frame.measure((_x, _y, _width, visibleHeight) =>
    field.measureLayout(frame, (_left, top, _fieldWidth, height) => {
      const clear = top + height + KEYBOARD_SCROLL_OFFSET - visibleHeight;
      // Where there is little room, the field's first line matters more than the space below it.
      scrollView.scrollTo({ y: Math.max(0, Math.min(clear, top)), animated: true });
    }),
  );
}

/** Events for a scroll view that keep its focused field in view: on focus, and again once the keyboard has shown. */
export function useFocusedInputInView(scrollView: RefObject<ScrollView | null>) {
  const focused = useRef<Field>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const reveal = useRef(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (focused.current) scrollToFocusedInput(scrollView.current, focused.current);
    }, UNTIL_KEYBOARD_MS);
  }).current;

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', reveal);
    return () => {
      shown.remove();
      clearTimeout(timer.current);
    };
  }, [reveal]);

  return {
    onFocus({ target }: FocusEvent) {
      focused.current = target;
      reveal();
    },
    onBlur({ target }: FocusEvent) {
      if (focused.current === target) focused.current = null;
    },
  };
}

/** Reports the height of the keyboard, 0 when it is hidden. */
export function onKeyboardHeight(listener: (height: number) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', (event) => listener(event.endCoordinates?.height ?? 0)),
    Keyboard.addListener('keyboardDidHide', () => listener(0)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
