// A phone's clock may be wrong by hours. The backend's replies say what time it is.
let behind = 0;

/** A reply's date has no milliseconds. */
const ROUNDED_BY_MS = 1000;

/** The time by the backend's clock: for whatever is compared with its moments, or kept by it. */
export const rightNow = (): number => Date.now() + behind;
export const rightDate = () => new Date(rightNow());

/** A reply is written between its request and its arrival. If its date lies elsewhere, the phone's clock is wrong. */
export function checkClock(date: string | null, askedAt: number) {
  const written = Date.parse(date ?? '');
  if (written + ROUNDED_BY_MS < askedAt + behind || written > rightNow()) behind = written - (askedAt + Date.now()) / 2;
}
