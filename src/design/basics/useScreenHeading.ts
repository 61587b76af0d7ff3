import { useContext, useEffect, useRef } from 'react';
import { ScreenHeadings } from '@/platform/screenHeadings';
import type { Place } from '@/platform/screenReader';

/**
 * Makes what gets the answer as `ref` a heading to begin at, as `<Text heading>` is: for a button with a picture and a
 * name. The page is called by `name`, or by the words that it shows.
 */
export function useScreenHeading<Heading extends Place>(name?: string) {
  const heading = useRef<Heading>(null);
  const add = useContext(ScreenHeadings);
  useEffect(() => (heading.current ? add?.(heading.current, name) : undefined), [add, name]);
  return heading;
}
