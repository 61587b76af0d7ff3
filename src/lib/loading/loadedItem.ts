import { createListeners } from '../listeners';
import { readPatiently } from './readPatiently';

type State<Item> = {
  item: Item | null;
  /** `missing` when the backend answered that there is none; `failed` only while there is nothing to show. */
  status: 'loading' | 'ready' | 'missing' | 'failed';
  /** The person pulled the page down. */
  refreshing: boolean;
  /** Why the newest read failed, also while an older answer is shown. */
  error: unknown;
};

/** One answer of the backend. The newest request wins, and what is shown stays while it is read again or that fails. */
export function createLoadedItem<Item>(read: () => Promise<Item | null>, known: Item | null = null) {
  let state: State<Item> = {
    item: known,
    status: known === null ? 'loading' : 'ready',
    refreshing: false,
    error: null,
  };
  let newest = 0;
  let isReading = false;
  const { subscribe, tell } = createListeners();
  const set = (change: Partial<State<Item>>) => {
    state = { ...state, ...change };
    tell();
  };

  /** Returns whether a fresh answer came. */
  async function reload(): Promise<boolean> {
    if (state.status === 'failed') set({ status: 'loading', error: null });
    return readAgain();
  }

  async function readAgain(): Promise<boolean> {
    const request = ++newest;
    isReading = true;
    try {
      const item = (await readPatiently(read, () => request === newest)) ?? null;
      if (request === newest)
        set({ item, status: item === null ? 'missing' : 'ready', refreshing: false, error: null });
      return true;
    } catch (error) {
      console.warn('[useItem] load failed:', (error as Error).message);
      if (request === newest) set({ status: state.item === null ? 'failed' : 'ready', refreshing: false, error });
      return false;
    } finally {
      if (request === newest) isReading = false;
    }
  }

  return {
    get: () => state,
    subscribe,
    /** The first read. A browser runs the effects in a list anew each time that its screen comes back to the front. */
    start: () => newest === 0 && void reload(),
    reload,
    /**
     * Called when the network is back: reads again what failed, and what was asked for without a network and would fail
     * later.
     */
    async resume() {
      if (state.error || isReading) await reload();
    },
    /** Called now and then while the line is weak. What is shown stays, also that it has failed. */
    async retry() {
      if (state.error && !isReading) await readAgain();
    },
    refresh() {
      set({ refreshing: state.status !== 'loading' });
      return reload();
    },
    /** Changes what is shown, on the phone only. */
    change(changed: (item: Item) => Item) {
      if (state.item !== null) set({ item: changed(state.item) });
    },
  };
}
