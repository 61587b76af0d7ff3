import { type Dispatch, type SetStateAction, useCallback, useState, useSyncExternalStore } from 'react';
import { bringBackUnsent, keepUnsent, onUnsent, unsent } from '@/lib/chat/unsent';

void bringBackUnsent();

/** What the person has begun to write in this chat. It outlives the screen, as does a message that fails after they left. */
export function useUnsentText(chat: string, opening: string): [string, Dispatch<SetStateAction<string>>] {
  useState(() => {
    const begun = unsent.get(chat) ?? '';
    if (!begun.includes(opening)) unsent.set(chat, begun ? `${begun}\n${opening}` : opening);
  });
  const text = useSyncExternalStore(onUnsent, () => unsent.get(chat) ?? '');
  const setText = useCallback(
    (change: SetStateAction<string>) => {
      const next = typeof change === 'function' ? change(unsent.get(chat) ?? '') : change;
      if (next) unsent.set(chat, next);
      else unsent.delete(chat);
      keepUnsent();
    },
    [chat],
  );
  return [text, setText];
}
