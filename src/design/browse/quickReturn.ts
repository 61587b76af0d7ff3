/** Where a list stands, and how far it has gone one way since it last turned (down is positive). */
export type Scroll = { offset: number; run: number };

export const START: Scroll = { offset: 0, run: 0 };

const ENOUGH = 28;

type Rules = { barH: number; revealOnScrollUp?: boolean };

/** Takes a list's next offset. `hide` stays open while the band shall stay as it is. */
export function follow(before: Scroll, y: number, { barH, revealOnScrollUp }: Rules): Scroll & { hide?: boolean } {
  const offset = Math.max(0, y);
  if (offset <= Math.max(24, 0.6 * barH)) return { offset, run: 0, hide: false };
  const by = offset - before.offset;
  const run = by * before.run < 0 ? by : before.run + by;
  if (run > ENOUGH) return { offset, run, hide: true };
  if (revealOnScrollUp && run < -ENOUGH) return { offset, run, hide: false };
  return { offset, run };
}
