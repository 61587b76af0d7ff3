import { type Dispatch, type SetStateAction, useCallback, useState, useSyncExternalStore } from 'react';
import { createListeners } from '@/lib/listeners';

const unsent = new Map<string, string>();
const { subscribe, tell } = createListeners();

function keep(chat: string, text: string) {
  if (text) unsent.set(chat, text);
  else unsent.delete(chat);
  tell();
}

/** What the person has begun to write in this chat. It outlives the screen, as does a message that fails after they left. */
export function useUnsentText(chat: string, opening: string): [string, Dispatch<SetStateAction<string>>] {
  useState(() => {
    const begun = unsent.get(chat) ?? '';
    if (!begun.includes(opening)) unsent.set(chat, begun ? `${begun}\n${opening}` : opening);
  });
  const text = useSyncExternalStore(subscribe, () => unsent.get(chat) ?? '');
  const setText = useCallback(
    (change: SetStateAction<string>) =>
      keep(chat, typeof change === 'function' ? change(unsent.get(chat) ?? '') : change),
    [chat],
  );
  return [text, setText];
}
