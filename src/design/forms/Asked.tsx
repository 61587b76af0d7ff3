import { createContext, type ReactNode, type RefObject, useCallback, useContext, useRef, useState } from 'react';
import { type ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { leadTo, type Place } from '@/platform/leadTo';
import { AskedInput, type InputHandle } from '../basics/Input';

/** What keeps a form from going on. `field` is the `Asked` that it is about; without one there is only to wait. */
export type Missing = { text: string; field?: string };

/** Where on the page each question stands, by its name. */
export const Places = createContext<Map<string, Place> | null>(null);

/** For a form: `places` is for `Places` around its questions, and `lead` goes to the one that something is missing in. */
export function useQuestions(scroll: RefObject<ScrollView | null>) {
  const [places] = useState(() => new Map<string, Place>());
  /** What has no place of its own, such as a choice that fills the page, is the page. */
  const page = useRef<View>(null);
  function lead({ field = '' }: Missing) {
    const place = places.get(field) ?? (page.current && { view: page.current });
    if (place) leadTo(scroll.current, place);
  }
  return { places, page, lead };
}

type Props = { name: string; style?: StyleProp<ViewStyle>; children: ReactNode };

/** A question that its form can lead to while the answer is missing. */
export function Asked({ name, style, children }: Props) {
  const places = useContext(Places);
  const input: RefObject<InputHandle | null> = useRef(null);
  const keep = useCallback(
    (view: View | null) => {
      if (view) places?.set(name, { view, input });
      else places?.delete(name);
    },
    [places, name],
  );
  return (
    <AskedInput value={input}>
      <View ref={keep} collapsable={false} style={style}>
        {children}
      </View>
    </AskedInput>
  );
}
