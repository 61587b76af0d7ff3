/*
 * Feeds each row's offsets through `follow` one after another, as a scrolling list would, and
 * checks whether the band ends up hidden.
 */
import { expect, it } from 'vitest';
import { follow, type Scroll, START } from './quickReturn';

// With a bar of 100 the top zone reaches to 60. From there 89 makes a run of 29, which passes the
// limit of 28, while 88 makes exactly 28 and doesn't.
it.each<[string, number, number[], boolean, Parameters<typeof follow>[2]['revealOnScrollUp']?]>([
  ['stays near the top', 100, [30, 60], false],
  ['gives way further down', 100, [60, 80, 89], true],
  ['stays until the list has gone far enough', 100, [60, 80, 88], false],
  ['has a top before it is measured', 0, [24], false],
  ['starts to count again when the list turns', 100, [60, 80, 75, 95], false],
  ['does not come back by itself', 100, [60, 200, 100], true],
  ['comes back on request', 100, [60, 200, 171], false, true],
  ['waits for a longer way up', 100, [60, 200, 172], true, true],
  ['comes back at the top, also past it', 100, [60, 200, -40], false],
])('a band %s', (_, barH, offsets, hidden, revealOnScrollUp) => {
  let scroll: Scroll = START;
  let isHidden = false;
  for (const y of offsets) {
    const next = follow(scroll, y, { barH, revealOnScrollUp });
    scroll = next;
    isHidden = next.hide ?? isHidden;
  }
  expect(isHidden).toBe(hidden);
});
