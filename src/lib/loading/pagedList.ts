import { createListeners } from '../listeners';
import { readPatiently } from './readPatiently';

export type Source<Item> = Pages<Item> | Rows<Item>;

/** What people look through, such as a feed. */
type Pages<Item> = {
  /** Pages count from 1. */
  load(page: number): Promise<Item[]>;
  /** A shorter page is the last one. `all`: there is no second page, and what `load` leaves out nobody ever sees. */
  pageSize: number | 'all';
  /** Leaves out what the backend can't tell apart. */
  keep?(item: Item): boolean;
};

/**
 * What people work through, such as a queue or their own deals: rows change their place or leave while somebody reads. So
 * the next page starts at the last row that is still held, and a reload reads all of those anew, in the backend's order.
 */
type Rows<Item> = {
  /** Answers `count` rows, where there are so many: up to `MOST_ROWS`, not only a page. */
  loadRows(from: number, count: number): Promise<Item[]>;
  pageSize: number;
};

/** The backend answers no more rows at once. */
const MOST_ROWS = 1000;

type State<Item> = {
  items: Item[];
  /** `first` while the list itself is on its way, `more` while it grows. */
  loading: 'first' | 'more' | null;
  /** The person pulled it down. */
  refreshing: boolean;
  hasMore: boolean;
  error: unknown;
  /** Of a list that is shown the next page failed: its end says so. */
  nextFailed: boolean;
};

/** A list that is read page by page. The newest request wins, and no item stands in it twice. */
export function createPagedList<Item extends { id: string }>(source: Source<Item>) {
  const readPage = 'loadRows' in source ? readRows(source) : readPages(source);
  let state: State<Item> = {
    items: [],
    loading: 'first',
    refreshing: false,
    hasMore: true,
    error: null,
    nextFailed: false,
  };
  let nextPage = 1;
  let newest = 0;
  let failed = { page: 1, isRevisit: false };
  const { subscribe, tell } = createListeners();
  const set = (change: Partial<State<Item>>) => {
    state = { ...state, ...change };
    tell();
  };

  async function read(page: number, isRevisit = false) {
    set({ loading: page === 1 ? 'first' : 'more', error: null });
    await readOn(page, isRevisit);
  }

  async function readOn(page: number, isRevisit: boolean): Promise<void> {
    const request = ++newest;
    try {
      const { reply, kept, hasMore, keepsOrder, isWhole } = await readPatiently(
        () => readPage(page, isRevisit || page > 1 ? state.items : []),
        () => request === newest,
      );
      if (request !== newest) return;
      if (isRevisit && hasMore && keepsOrder) set({ items: renewed(state.items, reply, kept) });
      else {
        nextPage = page + 1;
        set({ items: isWhole ? kept : [...state.items, ...without(kept, state.items)], hasMore });
      }
      if (state.items.length === 0 && state.hasMore) return await read(nextPage);
      set({ error: null, nextFailed: false });
    } catch (error) {
      if (request !== newest) return;
      console.warn('[pagedList] load failed:', (error as Error).message);
      failed = { page, isRevisit };
      set({ error, nextFailed: state.items.length > 0 && (page > 1 || state.nextFailed) });
    }
    set({ loading: null, refreshing: false });
  }

  async function loadMore() {
    if (!state.loading && state.hasMore) await read(nextPage);
  }

  return {
    get: () => state,
    subscribe,
    /** The first read. A browser runs the effects in a list anew each time that its screen comes back to the front. */
    start: () => newest === 0 && void read(1),
    /** Reloads the first page. A person who comes back finds the list in the order in which they left it. */
    reload: () => read(1, state.items.length > 0),
    /**
     * Called when the network is back: reads again what failed, and what was asked for without a network and would fail
     * later.
     */
    async resume() {
      if (state.error || state.loading) await read(1, state.items.length > 0);
    },
    /** Called now and then while the line is weak. What is shown stays, also that it has failed. */
    async retry() {
      if (state.error && !state.loading) await readOn(failed.page, failed.isRevisit);
    },
    /** Starts over. A first answer is awaited in view already, and where no city is chosen none will come. */
    refresh() {
      set({ refreshing: state.loading !== 'first' || state.items.length > 0 });
      return read(1);
    },
    /** A press, which also tries again what has failed. */
    loadMore,
    /** The list's end is near. After a failure it still is, and would ask without end. */
    async onEnd() {
      if (state.items.length > 0 && !state.nextFailed) await loadMore();
    },
    /** Changes one row on the phone only. */
    change: (id: string, changed: (item: Item) => Item) =>
      set({ items: state.items.map((item) => (item.id === id ? changed(item) : item)) }),
    /** Puts a row on top, on the phone only. */
    prepend: (item: Item) => set({ items: [item, ...without(state.items, [item])] }),
    remove(id: string) {
      set({ items: state.items.filter((item) => item.id !== id) });
      // Others may wait behind the last.
      if (state.items.length === 0) void loadMore();
    },
  };
}

const readPages =
  <Item>({ load, pageSize, keep }: Pages<Item>) =>
  async (page: number) => {
    const reply = await load(page);
    const hasMore = pageSize !== 'all' && reply.length >= pageSize;
    return { reply, kept: keep ? reply.filter(keep) : reply, hasMore, keepsOrder: true, isWhole: page === 1 };
  };

const readRows =
  <Item extends { id: string }>({ loadRows, pageSize }: Rows<Item>) =>
  async (page: number, held: Item[]) => {
    if (page > 1 && held.length > 0) {
      const reply = await loadRows(held.length - 1, pageSize + 1);
      const kept = without(reply, held);
      const hasMore = reply.length > pageSize;
      // Where a stranger comes first, others have left the list, and as many would be skipped. Where all are known, so many
      // have come that the next page would be this one again.
      if (reply[0] && reply[0] !== kept[0] && (kept.length > 0 || !hasMore))
        return { reply, kept, hasMore, keepsOrder: false, isWhole: false };
    }
    const count = Math.min(Math.max(held.length + (page > 1 ? pageSize : 0), pageSize), MOST_ROWS);
    const reply = await loadRows(0, count);
    // What is new on top pushes nobody off the end: there stand the first comments of a thread that begins with its latest.
    const fresh =
      reply.length < count
        ? 0
        : Math.max(
            0,
            reply.findIndex(({ id }) => held.some((row) => row.id === id)),
          );
    const pushed = fresh > 0 ? await loadRows(count, fresh) : [];
    const hasMore = reply.length >= count && pushed.length >= fresh;
    return { reply, kept: [...reply, ...without(pushed, reply)], hasMore, keepsOrder: false, isWhole: true };
  };

function without<Item extends { id: string }>(items: Item[], others: Item[]): Item[] {
  const ids = new Set(others.map(({ id }) => id));
  return items.filter(({ id }) => !ids.has(id));
}

/** What was shown, as the reply has it now, below what the reply has besides. */
function renewed<Item extends { id: string }>(shown: Item[], reply: Item[], kept: Item[]): Item[] {
  const now = new Map(kept.map((item) => [item.id, item]));
  const still = without(shown, without(reply, kept));
  return [...without(kept, still), ...still.map((item) => now.get(item.id) ?? item)];
}
