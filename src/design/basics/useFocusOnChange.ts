import { useEffect, useRef } from 'react';
import type { Text } from 'react-native';
import { moveFocusTo, type Place } from '@/platform/screenReader';

/**
 * For what changes in place: a form's step, the next card to judge. Give the answer as `ref` to its heading: people who
 * hear the app are taken there each time that `what` changes.
 */
export function useFocusOnChange<Heading extends Place = Text>(what: unknown) {
  const heading = useRef<Heading>(null);
  const last = useRef(what);
  useEffect(() => {
    if (last.current === what) return;
    last.current = what;
    if (heading.current) moveFocusTo([heading.current], true);
  }, [what]);
  return heading;
}
