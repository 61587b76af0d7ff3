import { isOnline, onNetworkChange } from '@/platform/network';
import { storage } from '@/platform/storage';
import { dataOf } from '../api/result';
import { rightDate, rightNow } from '../clock';
import { rpc } from '../rpc';

/** A code that the owner typed without a connection, and when. */
export type OfflineVerifyEntry = { requestId: string; stage: string; code: string; ts: string };

const QUEUE_KEY = 'rental_handoff_offline_queue';

/** Runs the steps that it is given one after the other. */
function oneAtATime() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(step: () => Promise<Result>): Promise<Result> => {
    const result = last.then(step);
    last = result.catch(() => {});
    return result;
  };
}
// Apart, so that typing a code never waits for a flush that hangs on the network.
const nextWrite = oneAtATime();
const nextFlush = oneAtATime();

async function readQueue(): Promise<OfflineVerifyEntry[]> {
  const stored = await storage.get(QUEUE_KEY);
  try {
    const entries: unknown = JSON.parse(stored ?? '[]');
    return Array.isArray(entries) ? entries.filter((entry) => entry?.requestId) : [];
  } catch {
    return [];
  }
}

const changeQueue = (change: (entries: OfflineVerifyEntry[]) => OfflineVerifyEntry[]) =>
  nextWrite(async () => {
    const entries = change(await readQueue());
    await storage.set(QUEUE_KEY, JSON.stringify(entries));
    return entries.length;
  });

const send = ({ requestId, stage, code, ts }: OfflineVerifyEntry, wasOffline: boolean) =>
  rpc('rental_handover_verify_code', {
    p_request_id: requestId,
    p_stage: stage,
    p_code: String(code).padStart(6, '0'),
    p_was_offline: wasOffline,
    p_client_ts: ts,
  });

export async function verifyHandoffCode(requestId: string, stage: string, code: string) {
  if (!code || code.length < 6) throw new Error('code required');
  const entry = { requestId, stage, code, ts: rightDate().toISOString() };
  if (!(await isOnline())) {
    await changeQueue((entries) => [...entries, entry]);
    return { queued_offline: true as const };
  }
  return dataOf(send(entry, false));
}

const MOST_AGE_MS = 24 * 3_600_000;

/**
 * Whether a refusal is final: it was right and has been taken, or it was wrong for the moment when it was typed, or the
 * rental had been cancelled. The backend tells the owner. After a day no code is taken any more. For other reasons, such as being signed out, the same code may do later.
 */
const isFinal = (refusal: string, { ts }: OfflineVerifyEntry) =>
  /already (consumed|verified)|handover_code_(wrong|expired)|rental_(cancel_pending|dates_taken)/i.test(refusal) ||
  rightNow() - Date.parse(ts) > MOST_AGE_MS;

export const getOfflineQueueLength = async () => (await readQueue()).length;

export const flushOfflineQueue = () =>
  nextFlush(async () => {
    const queued = await readQueue();
    if (queued.length === 0) return { flushed: 0, remaining: 0 };
    const staying: OfflineVerifyEntry[] = [];
    let flushed = 0;
    for (const entry of queued) {
      const { error } = await send(entry, true);
      if (!error) flushed++;
      else if (!isFinal(error.message, entry)) staying.push(entry);
    }
    // What was typed meanwhile stands behind the entries of this flush.
    return { flushed, remaining: await changeQueue((entries) => [...staying, ...entries.slice(queued.length)]) };
  });

let stopFlusher: (() => void) | null = null;

/** Sends the queue whenever the phone is connected. Returns a function that stops it. */
export function startTotpOfflineFlusher(): () => void {
  if (stopFlusher) return stopFlusher;
  const unsubscribe = onNetworkChange((type) => {
    if (type !== 'none') flushOfflineQueue().catch((error) => console.warn('[totp] flush fail:', error?.message));
  });
  const stop = () => {
    unsubscribe();
    if (stopFlusher === stop) stopFlusher = null;
  };
  stopFlusher = stop;
  return stop;
}
