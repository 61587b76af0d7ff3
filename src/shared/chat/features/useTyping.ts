import { useEffect, useMemo, useRef, useState } from 'react';
import { realtimeManager } from '@/lib/chat/realtimeManager';
import { createTypingSignal } from '@/lib/chat/typingSignal';
import { useSteadyActions } from '../useSteadyActions';
import type { ChatOptions } from './chatOptions';

/** A phone that loses its network never says that the typing has stopped. */
const TYPING_LASTS_MS = 5000;

/** Typing signals in both directions, while there is a thread id. */
export function useTyping({ module, threadId, myId }: ChatOptions) {
  const [otherTyping, setOtherTyping] = useState(false);
  const signal = useRef<ReturnType<typeof createTypingSignal>>(null);

  useEffect(() => {
    if (!threadId) return;
    let lapse: ReturnType<typeof setTimeout> | undefined;
    const release = realtimeManager.subscribeTyping(module, threadId, (userId, typing) => {
      if (userId === myId) return;
      setOtherTyping(typing);
      clearTimeout(lapse);
      if (typing) lapse = setTimeout(() => setOtherTyping(false), TYPING_LASTS_MS);
    });
    signal.current = createTypingSignal((typing) => void realtimeManager.sendTyping(module, threadId, typing, myId));
    return () => {
      release();
      realtimeManager.releaseTyping(module, threadId);
      clearTimeout(lapse);
      signal.current?.cancel();
      signal.current = null;
      setOtherTyping(false);
    };
  }, [module, threadId, myId]);

  const actions = useSteadyActions({
    onComposerActivity: () => signal.current?.onActivity(),
    stopTyping: () => signal.current?.stop(),
    clearOtherTyping: () => setOtherTyping(false),
  });
  return useMemo(() => ({ otherTyping, ...actions }), [otherTyping, actions]);
}
