import { openChannel } from '../../liveChannel';

const watchers = new Set<{ onChange(): unknown }>();
const RATE = { event: '*', schema: 'public', table: 'app_config', filter: 'key=eq.payout_redemption_rate' } as const;
let stop: (() => void) | undefined;

/**
 * Calls the listener when the operators change the rate; the caller then reads the quota again. All watchers share one
 * subscription, which ends with the last of them. Returns a function that stops it.
 */
export function watchRedemptionRate(onChange: () => unknown): () => void {
  const watcher = { onChange };
  watchers.add(watcher);
  stop ??= openChannel('payout-rate', (channel) => channel.on('postgres_changes', RATE, tellAll));
  return () => {
    watchers.delete(watcher);
    if (watchers.size > 0) return;
    stop?.();
    stop = undefined;
  };
}

function tellAll() {
  for (const { onChange } of watchers)
    Promise.resolve()
      .then(onChange)
      .catch(() => {});
}
