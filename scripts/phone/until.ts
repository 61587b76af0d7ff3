import { setTimeout as pause } from 'node:timers/promises';

/** Tries again until it doesn't throw, as vi.waitFor does. That one works in tests alone, and the benchmark walks, too. */
export async function until<Found>(find: () => Found, { timeout = 40_000, interval = 50 } = {}): Promise<Found> {
  for (const end = Date.now() + timeout; ; await pause(interval))
    try {
      return find();
    } catch (error) {
      if (Date.now() > end) throw error;
    }
}
