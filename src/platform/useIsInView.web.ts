import { type RefObject, useEffect, useState } from 'react';

/** Whether any of it is on the screen. What moves elsewhere makes a browser draw the page all the same. */
export function useIsInView(of: RefObject<unknown>): boolean {
  const [isInView, setInView] = useState(false);
  useEffect(() => {
    const watch = new IntersectionObserver((changes) => setInView(changes.at(-1)?.isIntersecting === true));
    watch.observe(of.current as Element);
    return () => watch.disconnect();
  }, [of]);
  return isInView;
}
