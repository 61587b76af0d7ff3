import { AppState } from 'react-native';
import { appVersion } from '@/platform/appInfo';
import { onNetworkChange } from '@/platform/network';
import { rpc } from './rpc';
import { supabase } from './supabase';

const LONGEST_MS = 120_000;
const KEPT = 120;
const BATCH = 40;
const FLUSH_AT = 20;
const FLUSH_AFTER_MS = 30_000;

/** One duration as the backend takes it: kind, module, milliseconds, version, platform, UI mode, network. */
type Sample = {
  k: string;
  m: string | null;
  ms: number;
  v: string | null;
  p: 'android';
  u: 'easy' | 'full' | null;
  n: 'wifi' | 'cellular' | 'none' | 'other' | null;
  ok: boolean;
};
type Outcome = { ok?: boolean };

const launched = performance.now();
const context: Pick<Sample, 'v' | 'u' | 'n'> = { v: appVersion.slice(0, 16) || null, u: null, n: null };
let waiting: Sample[] = [];
let sending = false;
let timer: ReturnType<typeof setTimeout> | undefined;
let ready = false;

/** Records a duration measured elsewhere. */
export function perfOnce(kind: string, module: string | null | undefined, ms: number, { ok }: Outcome = {}) {
  if (!(ms >= 0 && ms <= LONGEST_MS)) return;
  waiting.push({ k: kind, m: module || null, ms: Math.round(ms), p: 'android', ...context, ok: ok !== false });
  waiting = waiting.slice(-KEPT);
  if (waiting.length >= FLUSH_AT) void perfFlush();
  else flushLater();
}

/** Starts a measure; the returned function ends it. */
export function perfStart(kind: string, module?: string | null) {
  const start = performance.now();
  let stopped = false;
  return (outcome?: Outcome) => {
    if (!stopped) perfOnce(kind, module, performance.now() - start, outcome);
    stopped = true;
  };
}

/** Measures an operation and hands on what it gives or throws. A result with an `error`, or not `ok`, is a failure. */
export async function perfTimed<T>(
  kind: string,
  module: string | null | undefined,
  operation: () => PromiseLike<T> | T,
): Promise<T> {
  const stop = perfStart(kind, module);
  try {
    const result = await operation();
    const told = result as { error?: unknown; ok?: unknown } | null | undefined;
    stop({ ok: !told?.error && told?.ok !== false });
    return result;
  } catch (error) {
    stop({ ok: false });
    throw error;
  }
}

/** The app can be used: its first call tells how long the start took. */
export function perfAppReady() {
  if (!ready) perfOnce('cold_start', 'app', performance.now() - launched);
  ready = true;
}

export function perfSetContext({ mode, net }: { mode?: string; net?: string }) {
  if (mode === 'easy' || mode === 'full') context.u = mode;
  if (net) context.n = net === 'wifi' || net === 'cellular' || net === 'none' ? net : 'other';
}

/** Sends the oldest samples. They wait on while nobody is signed in or the backend can't be reached. */
export async function perfFlush() {
  clearTimeout(timer);
  timer = undefined;
  if (sending || !waiting.length) return;
  sending = true;
  try {
    const { data } = await supabase.auth.getSession();
    if (!data.session) return;
    const batch = waiting.slice(0, BATCH);
    const { error } = await rpc('app_perf_log_batch', { p_events: batch });
    // Newer samples may have pushed some of the batch out meanwhile.
    if (!error) waiting = waiting.filter((sample) => !batch.includes(sample));
  } catch {
    // A measurement is never worth a failure.
  } finally {
    sending = false;
    if (waiting.length) flushLater();
  }
}

function flushLater() {
  timer ??= setTimeout(perfFlush, FLUSH_AFTER_MS);
}

onNetworkChange((net) => perfSetContext({ net }));
AppState.addEventListener('change', (state) => {
  if (state !== 'active') void perfFlush();
});
