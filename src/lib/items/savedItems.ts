import { useEffect, useMemo, useReducer } from 'react';
import type { ItemModule } from '@/constants/modules';
import { dataOf, resultOf } from '../api/result';
import { rpc } from '../rpc';
import { isItemModule, isSaveModule, type SaveModule } from './itemLinks';

type SaveResult = { ok: true; saved: boolean } | { ok: false; saved?: boolean; error: string };
type ShareResult = { ok: boolean; counted?: boolean };
type Listener = (ids: ReadonlySet<string>) => void;

/** A tap that is on its way to the backend. */
type Change = {
  wish: boolean;
  /** What holds if the backend refuses. */
  known: boolean;
  result?: Promise<SaveResult>;
};

type Slot = {
  module: SaveModule;
  ids: Set<string>;
  loaded: boolean;
  loading: Promise<ReadonlySet<string>> | null;
  changes: Map<string, Change>;
  listeners: Set<Listener>;
};

const slots = new Map<SaveModule, Slot>();

function slotOf(module: SaveModule): Slot {
  let slot = slots.get(module);
  if (!slot) {
    slot = { module, ids: new Set(), loaded: false, loading: null, changes: new Map(), listeners: new Set() };
    slots.set(module, slot);
  }
  return slot;
}

function tell({ ids, listeners }: Slot) {
  for (const listener of listeners) {
    try {
      listener(ids);
    } catch {
      // The others still want to know.
    }
  }
}

function put(ids: Set<string>, id: string, saved: boolean) {
  if (saved) ids.add(id);
  else ids.delete(id);
}

function mark(slot: Slot, id: string, saved: boolean) {
  if (slot.ids.has(id) === saved) return;
  put(slot.ids, id, saved);
  tell(slot);
}

/** Starts a load. One that was running is forgotten: who waits for it gets the outcome of the new one. */
function load(slot: Slot): Promise<ReadonlySet<string>> {
  const loading: Promise<ReadonlySet<string>> = rpc('item_my_saved_ids', { p_module: slot.module }).then(({ data }) => {
    if (slot.loading !== loading) return slot.loading ?? slot.ids;
    slot.loading = null;
    if (!data) return slot.ids;
    slot.ids = new Set(data);
    slot.loaded = true;
    for (const [id, change] of slot.changes) {
      change.known = slot.ids.has(id);
      put(slot.ids, id, change.wish);
    }
    tell(slot);
    return slot.ids;
  });
  slot.loading = loading;
  return loading;
}

/** Calls the listener with the module's saved ids after every change. Returns a function that stops it. */
export function subscribeSaved(module: SaveModule, listener: Listener): () => void {
  const { listeners } = slotOf(module);
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const isSavedNow = (module: string, id: string | null | undefined): boolean =>
  Boolean(id && isSaveModule(module) && slots.get(module)?.ids.has(id));

/** The ids that the person has saved in a module, read once until somebody else signs in. A failure keeps what is known. */
export async function loadSavedIds(module: string, { force = false } = {}): Promise<ReadonlySet<string>> {
  if (!isSaveModule(module)) return new Set();
  const slot = slotOf(module);
  if (slot.loaded && !force) return slot.ids;
  return slot.loading ?? load(slot);
}

/** For a screen that read an item together with its mark. A tap that is on its way is newer. */
export function primeSaved(module: SaveModule, id: string | null | undefined, saved: boolean) {
  const slot = slotOf(module);
  if (id && !slot.changes.has(id)) mark(slot, id, Boolean(saved));
}

/**
 * Saves an item or takes it off again; without `saved` it does the opposite of what holds. The mark changes at once and
 * is put back if the backend refuses. Taps in quick succession end as the last one wished.
 */
export async function setItemSaved(module: string, id: string, saved?: boolean): Promise<SaveResult> {
  if (!isSaveModule(module) || !id) return { ok: false, error: 'bad_input' };
  const slot = slotOf(module);
  const known = slot.ids.has(id);
  const change: Change = slot.changes.get(id) ?? { wish: !known, known };
  change.wish = saved ?? !known;
  slot.changes.set(id, change);
  mark(slot, id, change.wish);
  change.result ??= send(slot, id, change);
  return change.result;
}

async function send(slot: Slot, id: string, change: Change): Promise<SaveResult> {
  for (;;) {
    const { wish } = change;
    const toggled = { p_module: slot.module, p_item_id: id, p_saved: wish };
    const reply = await resultOf(rpc('item_toggle_save', toggled), 'save_failed');
    if (reply.ok) change.known = reply.saved;
    const result: SaveResult = { ...reply, saved: change.known };
    // Somebody else is signed in by now.
    if (slot.changes.get(id) !== change) return result;
    // A list that was read meanwhile may lack this change.
    if (slot.loading) load(slot);
    if (result.ok && change.wish !== wish) continue;
    slot.changes.delete(id);
    mark(slot, id, change.known);
    return result;
  }
}

/** For who is about to ask the backend what is saved: on a slow line the question could overtake a tap. */
export async function tapsArrived(module: SaveModule, id?: string) {
  const { changes } = slotOf(module);
  await (id ? changes.get(id)?.result : Promise.all([...changes.values()].map(({ result }) => result)));
}

/** Forgets whose marks these are. What a screen shows is read again for whoever is signed in now. */
export function resetSavedStore() {
  for (const slot of slots.values()) {
    slot.ids = new Set();
    slot.loaded = false;
    slot.changes = new Map();
    tell(slot);
    if (slot.loading || slot.listeners.size) load(slot);
  }
}

/** A screen's saved marks of one module; every change redraws it. */
export function useSaved(module: SaveModule) {
  const [version, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const stop = subscribeSaved(module, redraw);
    void loadSavedIds(module);
    return stop;
  }, [module]);
  return useMemo(
    () => ({
      has: (id: string) => isSavedNow(module, id),
      toggle: (id: string, saved?: boolean) => setItemSaved(module, id, saved),
      version,
    }),
    [module, version],
  );
}

export async function recordItemShare(module: string, id: string, channel?: string): Promise<ShareResult> {
  if (!isItemModule(module) || !id) return { ok: false };
  const { data } = await rpc('item_record_share', {
    p_module: module,
    p_item_id: id,
    p_channel: channel || 'external',
  });
  return data ?? { ok: false };
}

type TrendingOptions = { category?: string | null; limit?: number };

/** What people in a city want most at the moment, best first. */
export async function getTrendingIds(
  module: ItemModule,
  cityId: string | null | undefined,
  { category = null, limit = 10 }: TrendingOptions = {},
): Promise<string[]> {
  if (!cityId) return [];
  const { data } = await rpc('item_trending', {
    p_module: module,
    p_city_id: cityId,
    p_category: category,
    p_limit: limit,
  });
  return (data ?? []).filter(({ score }) => score > 0).map(({ item_id }) => item_id);
}

/** All of them, without a `limit`. */
export async function getMySavedJobs({ limit, offset = 0 }: { limit?: number; offset?: number } = {}) {
  await tapsArrived('jobs');
  return dataOf(rpc('item_my_saved_jobs', { p_limit: limit, p_offset: offset }), 'Could not load saved jobs');
}
