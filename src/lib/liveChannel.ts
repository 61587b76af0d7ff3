import type { REALTIME_SUBSCRIBE_STATES, RealtimeChannel } from '@supabase/supabase-js';
import { supabase } from './supabase';

/** Not at once: whatever has closed it may do so again, for everybody. */
const PAUSE_MS = 5000;
let opened = 0;

/**
 * Listens on a channel of its own until the returned function is called. The client joins again by itself after a broken
 * line, but never a channel that the service has closed, as it does when a phone has slept until its token had run out.
 * `onStatus` hears "SUBSCRIBED" after each joining: realtime repeats nothing that was missed before.
 */
export function openChannel(
  name: string,
  listen: (channel: RealtimeChannel) => RealtimeChannel,
  onStatus?: (status: `${REALTIME_SUBSCRIBE_STATES}`) => void,
): () => void {
  let channel: RealtimeChannel | undefined;
  let next: ReturnType<typeof setTimeout> | undefined;
  let stopped = false;

  function open() {
    if (stopped) return;
    // One that is still being left can't be joined again under its name, and a joined one takes no more listeners.
    channel = listen(supabase.channel(`${++opened}-${name}`)).subscribe((status) => {
      onStatus?.(status);
      if (status !== 'CLOSED' || stopped) return;
      clearTimeout(next);
      next = setTimeout(begin, PAUSE_MS * (1 + Math.random()));
    });
  }
  // Joined before the session is renewed, it would stay nobody's, and silent.
  const begin = () => void supabase.realtime.setAuth().then(open, open);
  begin();

  return () => {
    stopped = true;
    clearTimeout(next);
    if (channel) void supabase.removeChannel(channel).catch(() => {});
  };
}
