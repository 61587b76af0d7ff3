import { supabase } from '../../supabase';

const watchers = new Set<{ onChange(): unknown }>();
let channel: ReturnType<typeof supabase.channel> | undefined;
let settled: Promise<unknown> = Promise.resolve();

/**
 * Calls the listener when the operators change the rate; the caller then reads the quota again. All watchers share one
 * subscription, which ends with the last of them. Returns a function that stops it.
 */
export function watchRedemptionRate(onChange: () => unknown): () => void {
  const watcher = { onChange };
  watchers.add(watcher);
  queueUpdate();
  return () => {
    watchers.delete(watcher);
    queueUpdate();
  };
}

// One step after the other: while a channel is being removed, the client would hand it out again under its name.
function queueUpdate() {
  settled = settled.then(openOrClose).catch((error) => console.warn('[payout-rate]', error.message));
}

async function openOrClose() {
  if (watchers.size > 0) {
    channel ??= supabase
      .channel('payout-rate')
      .on(
        'postgres_changes',
        { event: '*', schema: 'public', table: 'app_config', filter: 'key=eq.payout_redemption_rate' },
        tellAll,
      )
      .subscribe();
  } else if (channel) {
    const unused = channel;
    channel = undefined;
    await supabase.removeChannel(unused);
  }
}

function tellAll() {
  for (const { onChange } of watchers)
    Promise.resolve()
      .then(onChange)
      .catch(() => {});
}
