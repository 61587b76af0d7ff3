import { useCallback, useState } from 'react';
import type { AdminDrill } from './drillRecords';

/** The drills that lie over a section. While it has a `top`, the section draws only a `DrillHost`. */
export function useDrillStack() {
  const [stack, setStack] = useState<AdminDrill[]>([]);
  const push = useCallback((drill?: AdminDrill) => setStack((below) => (drill ? [...below, drill] : below)), []);
  const pop = useCallback(() => setStack((all) => all.slice(0, -1)), []);
  return { top: stack.at(-1), push, pop };
}
