import type { RefObject } from 'react';
import type { ScrollView, TextInput, View } from 'react-native';
import { moveFocusTo } from './screenReader';

export type Place = { view: View; input?: RefObject<TextInput | null> };

const SPACE_ABOVE = 24;

/** Scrolls to a question and into its field, where it has one; a screen reader goes there in any case. */
export function leadTo(scrollView: ScrollView | null, { view, input }: Place) {
  const frame = scrollView?.getNativeScrollRef();
  if (frame)
    view.measureLayout(frame, (_left, top) =>
      scrollView?.scrollTo({ y: Math.max(0, top - SPACE_ABOVE), animated: true }),
    );
  if (input?.current) input.current.focus();
  else moveFocusTo([view]);
}
