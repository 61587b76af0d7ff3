import type { REALTIME_SUBSCRIBE_STATES, RealtimeChannel, RealtimeChannelOptions } from '@supabase/supabase-js';
import { supabase } from './supabase';

/** Not at once: whatever has closed it may do so again, for everybody. */
const PAUSE_MS = 5000;
const LEAVING_MS = 100;
let opened = 0;

/**
 * Listens on a channel of its own until the returned function is called. The client joins again by itself after a broken
 * line, but never a channel that the service has closed, as it does when a phone has slept until its token had run out.
 * `onStatus` hears "SUBSCRIBED" after each joining: realtime repeats nothing that was missed before. With a `config` people
 * speak to each other there, so the channel has exactly this name.
 */
export function openChannel(
  name: string,
  listen: (channel: RealtimeChannel) => RealtimeChannel,
  onStatus?: (status: `${REALTIME_SUBSCRIBE_STATES}`) => void,
  config?: RealtimeChannelOptions['config'],
): () => void {
  // One that is still being left can't be joined again under its name, and a joined one takes no more listeners.
  const topic = config ? name : `${++opened}-${name}`;
  let channel: RealtimeChannel | undefined;
  let next: ReturnType<typeof setTimeout> | undefined;
  let stopped = false;

  function open() {
    if (stopped) return;
    if (supabase.getChannels().some((known) => known.subTopic === topic)) {
      next = setTimeout(open, LEAVING_MS);
      return;
    }
    channel = listen(supabase.channel(topic, config && { config })).subscribe((status) => {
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
