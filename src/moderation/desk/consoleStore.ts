/*
 * Holds a moderator's queue cards, their load state and the activity summary, and tells
 * subscribers of each change. Loads, decisions and filter changes all end in `set`, which replaces
 * `held` with a new object, so `get` returns the same reference until something changes. Rows come
 * in only through `loadQueue`, which `loadAll`, `loadMore`, `refreshQueue`, `setTaskFilter` and at
 * times `applyOutcome` call. Beside `held`, `loadedAt` decides whether a load may be skipped, and
 * `newest` whether its answer still counts.
 */
import friendlyError from '@/design/language/friendlyError';
import { modLang } from '@/design/language/language';
import { type ModeratorActivity, moderatorActivitySummary } from '@/lib/api/verification/moderatorApplications';
import { createListeners } from '@/lib/listeners';
import { isOpen, type ModQueueCard, type QueueOutcome } from '../queues/cardModel';
import { QUEUE_ORDER, QUEUES, type QueueId } from '../queues/moderatorQueues';
import type { QueueContext, QueueMeta } from '../queues/queueModel';

export type QueueState = {
  rows: ModQueueCard<object>[];
  meta?: QueueMeta;
  loading: boolean;
  /** A load has ended, well or not. */
  loaded: boolean;
  error: string;
  hasMore: boolean;
};
export type QueueStates = Record<QueueId, QueueState>;
export type Activity = Extract<ModeratorActivity, { ok: true }>;

const EMPTY: QueueState = { rows: [], loading: false, loaded: false, error: '', hasMore: false };
const FRESH_MS = 60_000;
const LOADS_AT_ONCE = 4;
/** The backend answers no more rows at once. */
const MOST_ROWS = 1000;
const CONSOLE_LOAD_ORDER: QueueId[] = [
  'verify',
  'pan',
  'disputes',
  'places',
  'events',
  'corrections',
  'reports',
  'fixes',
  'tasks',
  'fraud',
];

/** The cards of all queues, for one moderator in one city. Of a queue's overlapping loads the newest wins. */
export function createConsoleStore(context: QueueContext) {
  let held = {
    state: Object.fromEntries(QUEUE_ORDER.map((id) => [id, { ...EMPTY, loading: true }])) as QueueStates,
    activity: null as Activity | null,
    taskFilter: QUEUES.tasks.defaultFilter,
  };
  // Each load puts a new object here and compares by identity after its wait, so an overtaken load
  // drops its rows or its error.
  const newest = new Map<QueueId, object>();
  const loadedAt = new Map<QueueId, number>();
  const { subscribe, tell } = createListeners();

  function set(change: Partial<typeof held>) {
    held = { ...held, ...change };
    tell();
  }
  const setQueue = (id: QueueId, change: Partial<QueueState>) =>
    set({ state: { ...held.state, [id]: { ...held.state[id], ...change } } });
  // `raw` stays on the card so that `applyOutcome` can patch it and adapt it again.
  const cardOf = (id: QueueId, raw: object, meta?: QueueMeta) => ({
    ...QUEUES[id].adapt(raw, { ...context, meta }),
    raw,
  });

  async function loadQueue(id: QueueId, { append = false, force = false, extra = 0 } = {}): Promise<void> {
    const { needsCity, pageSize, load } = QUEUES[id];
    if (needsCity && !context.cityId)
      return setQueue(id, { ...EMPTY, loaded: true, error: 'Pick a city to see this queue.' });
    // Only a load that succeeded sets the time, so a queue that failed is tried again at once.
    if (!force && !append && Date.now() - (loadedAt.get(id) ?? 0) < FRESH_MS) return;
    const request = {};
    newest.set(id, request);
    setQueue(id, { loading: true, error: '' });
    // A function, since it is called again after the wait: a card decided meanwhile must not come
    // back.
    const kept = () => (append ? held.state[id].rows : []);
    // Decided cards have left the backend's list too, and voted ones have gone to its end. The last card is read again: where
    // it has changed its place, others have decided something before it, and the next page would skip as many.
    const before = kept().filter((card) => !card.hasMovedBack);
    const offset = Math.max(before.length - 1, 0);
    // With 20 cards held and a page size of 20, appending asks for 21 from offset 19: one known
    // card and 20 new ones. A full reload asks for at least as many as are held, so a long list
    // doesn't shrink.
    const limit = append ? pageSize + 1 : Math.min(Math.max(pageSize, held.state[id].rows.length + extra), MOST_ROWS);
    try {
      const { rows, read = rows.length, meta } = await load({ ...context, filter: held.taskFilter, offset, limit });
      if (newest.get(id) !== request) return;
      const cards = rows.map((row) => cardOf(id, row, meta));
      // The overlapping card isn't where it was, so the whole list is read again from the top, one
      // page longer than what is held.
      if (before.length > 0 && cards[0]?.id !== before.at(-1)?.id)
        return await loadQueue(id, { force: true, extra: pageSize });
      // A last card that is already held means the read has reached the voted cards at the end, so
      // there is no more to fetch.
      const isHeld = (card?: ModQueueCard) => kept().some((old) => old.id === card?.id);
      loadedAt.set(id, Date.now());
      setQueue(id, {
        rows: [...kept(), ...cards.filter((card) => !isHeld(card))],
        meta,
        loading: false,
        loaded: true,
        hasMore: read >= limit && !isHeld(cards.at(-1)),
      });
    } catch (failure) {
      if (newest.get(id) !== request) return;
      loadedAt.delete(id);
      const error = friendlyError(failure, modLang, 'Could not load this queue.');
      // A failed append keeps its rows and `hasMore`, so `loadMore` can try again; a failed full
      // load clears the rows.
      setQueue(id, { rows: kept(), loading: false, loaded: true, error, hasMore: append });
    }
  }

  async function loadActivity() {
    const summary = await moderatorActivitySummary({ days: 30 });
    set({ activity: summary.ok ? summary : null });
  }

  return {
    get: () => held,
    subscribe,
    loadQueue,
    loadActivity,
    refreshQueue: (id: QueueId) => loadQueue(id, { force: true }),
    async loadAll({ force = false } = {}) {
      const waiting = [...CONSOLE_LOAD_ORDER];
      async function work() {
        // The workers share `waiting`; `shift` runs without a pause, so no queue is taken twice.
        for (let id = waiting.shift(); id; id = waiting.shift()) await loadQueue(id, { force });
      }
      await Promise.all([loadActivity(), ...Array.from({ length: LOADS_AT_ONCE }, work)]);
    },
    async loadMore(id: QueueId) {
      if (held.state[id].hasMore && !held.state[id].loading) await loadQueue(id, { append: true });
    },
    setTaskFilter(taskFilter: string) {
      set({ taskFilter });
      // Cards of the old filter go before the load, which also brings its limit back to one page.
      setQueue('tasks', EMPTY);
      return loadQueue('tasks', { force: true });
    },
    applyOutcome(id: QueueId, cardId: string, { keep, patch }: QueueOutcome) {
      const { rows, meta, hasMore } = held.state[id];
      // A kept card is marked as moved back, so that the next append leaves it out of its offset.
      const left = keep
        ? rows.map((card) =>
            card.id === cardId ? { ...cardOf(id, { ...card.raw, ...patch }, meta), hasMovedBack: true } : card,
          )
        : rows.filter((card) => card.id !== cardId);
      setQueue(id, { rows: left });
      // Others wait behind the last that could be answered.
      if (hasMore && !left.some(isOpen)) void loadQueue(id, { force: true });
    },
  };
}
