/*
 * Passes on what a person browses, searches or chooses as interests for the backend. The public
 * functions meet in one `send`, which drops signals without a category and repeats that come too
 * soon, and then looks up the user. The times of the last signals are shared by all trackers, so
 * two screens can't send the same one twice in a row.
 */
import { upsertInterest } from '../api/profile';
import { getCachedUserId } from '../session/authCache';

type Key = string | null | undefined;
type Source = 'browse' | 'engage' | 'search' | 'explicit' | 'implicit';

const THROTTLE_MS = 30_000;
const FORGET_AFTER_MS = 120_000;
const MOST_KEYS = 200;
/** One for all screens. */
const lastSent = new Map<string, number>();

function shouldTrack(key: string): boolean {
  const now = Date.now();
  if (now - (lastSent.get(key) ?? -Infinity) < THROTTLE_MS) return false;
  // Noted before anything is sent, so a signal that fails also holds back its repeats for 30
  // seconds.
  lastSent.set(key, now);
  // Entries leave only after 120 seconds, long after their throttle has ended, so clearing up
  // never lets a repeat through. Younger ones stay even above 200.
  if (lastSent.size > MOST_KEYS) for (const [old, at] of lastSent) if (at < now - FORGET_AFTER_MS) lastSent.delete(old);
  return true;
}

/** Sends signals of signed-in people without waiting, each at most once in 30 seconds unless the person has stated it. Failures are dropped. */
export function createInterestTracker(current: () => { module?: Key; cityId?: Key }) {
  function send(source: Source, category: Key, subcategory?: Key) {
    const module = current().module || 'general';
    // The subcategory isn't in the key: another one in the same category within 30 seconds is
    // dropped.
    if (!category || (source !== 'explicit' && !shouldTrack(`${source}:${module}:${category}`))) return;
    const cityId = current().cityId || null;
    const interest = { module, category, subcategory: subcategory || null, cityId, source };
    getCachedUserId()
      .then((me) => (me ? upsertInterest(interest) : null))
      .catch(() => {});
  }
  return {
    trackBrowse: (category: Key, subcategory?: Key) => send('browse', category, subcategory),
    trackEngage: (category: Key, subcategory?: Key) => send('engage', category, subcategory),
    trackExplicit: (category: Key, subcategory?: Key) => send('explicit', category, subcategory),
    trackImplicit: (category: Key) => send('implicit', category),
    trackSearch(term: Key) {
      // Two blanks pass the length test but are trimmed to nothing, which `send` drops.
      if (term && term.length >= 2) send('search', term.trim().toLowerCase().slice(0, 50));
    },
  };
}
