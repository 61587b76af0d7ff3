import { useRef, useState } from 'react';
import { createInterestTracker } from './interestTracker';

/** A screen's signals of what the person cares about. The functions stay the same for the screen's life. */
export function useInterestTracker(module?: string | null, cityId?: string | null) {
  const latest = useRef({ module, cityId });
  latest.current = { module, cityId };
  return useState(() => createInterestTracker(() => latest.current))[0];
}
