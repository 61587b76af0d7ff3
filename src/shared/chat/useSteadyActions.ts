import { useLayoutEffect, useRef, useState } from 'react';

type Actions = Record<string, (...values: never[]) => unknown>;

/** Functions that keep their identity and always run the newest version, so that bubbles aren't redrawn for them. */
export function useSteadyActions<Given extends Actions>(actions: Given): Given {
  const newest = useRef(actions);
  useLayoutEffect(() => {
    newest.current = actions;
  });
  const [steady] = useState(() => {
    const forward = (name: string) => [name, (...values: never[]) => newest.current[name]?.(...values)];
    return Object.fromEntries(Object.keys(actions).map(forward)) as Given;
  });
  return steady;
}
