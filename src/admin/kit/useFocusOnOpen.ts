import { useEffect, useRef } from 'react';
import type { InputHandle } from '@/design/basics/Input';

/** A field that takes the focus while its modal still opens gets no keyboard on Android, and loses the focus in a browser. */
const FOCUS_AFTER_MS = 120;

/** For the field of a layer in which an admin types at once. */
export function useFocusOnOpen() {
  const field = useRef<InputHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return field;
}
