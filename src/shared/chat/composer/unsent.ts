import { createListeners } from '@/lib/listeners';
import { storage } from '@/platform/storage';

const KEY = '@nuvato/unsent';

type Sent = { id: string; content: string; isShown?: true; hasFailed?: true };
type Kept<Value> = [chat: string, value: Value][];

/** By chat, what the person has begun to write. */
export const unsent = new Map<string, string>();
/** By chat, what had no answer yet. The same words are the same message until the thread shows it, and then another one. */
export const unanswered = new Map<string, Sent>();

const listeners = createListeners();
export const onUnsent = listeners.subscribe;

/** After each change: both outlive the screen, and the app, which Android may end in the middle of sending. */
export function keepUnsent() {
  listeners.tell();
  void storage.set(KEY, JSON.stringify([[...unsent], [...unanswered]])).catch(() => {});
}

async function bringBack() {
  const [texts, messages]: [Kept<string>, Kept<Sent>] = JSON.parse((await storage.get(KEY)) ?? '[[],[]]');
  for (const [chat, text] of texts) unsent.set(chat, text);
  for (const [chat, sent] of messages) {
    // Should it have arrived, the thread takes the words away again.
    if (!sent.hasFailed) unsent.set(chat, [sent.content, unsent.get(chat)].filter(Boolean).join('\n'));
    unanswered.set(chat, { ...sent, hasFailed: true });
  }
  listeners.tell();
}
void bringBack().catch((error) => console.warn('[chat] unsent:', error.message));
