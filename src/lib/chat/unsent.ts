import { AppState } from 'react-native';
import { storage } from '@/platform/storage';
import { createListeners } from '../listeners';

const KEY = '@nuvato/unsent';
const PAUSE_MS = 500;

type Sent = { id: string; content: string; isShown?: true; hasFailed?: true };
type Kept<Value> = [chat: string, value: Value][];

/** By chat, what the person has begun to write. A chat's key begins with the id of whoever writes. */
export const unsent = new Map<string, string>();
/** By chat, what had no answer yet. The same words are the same message until the thread shows it, and then another one. */
export const unanswered = new Map<string, Sent>();

const listeners = createListeners();
export const onUnsent = listeners.subscribe;

let pause: ReturnType<typeof setTimeout> | undefined;
let broughtBack: Promise<void> | undefined;

/** Call it before anything is written, as it reads what the last run has left. */
export const bringBackUnsent = () => {
  broughtBack ??= read().catch((error) => console.warn('[chat] unsent:', error.message));
  return broughtBack;
};

async function read() {
  const [texts, messages]: [Kept<string>, Kept<Sent>] = JSON.parse((await storage.get(KEY)) ?? '[[],[]]');
  const addBefore = (chat: string, text: string) =>
    unsent.set(chat, [text, unsent.get(chat)].filter(Boolean).join('\n'));
  for (const [chat, text] of texts) addBefore(chat, text);
  for (const [chat, sent] of messages) {
    // Should it have arrived, the thread takes the words away again.
    if (!sent.hasFailed) addBefore(chat, sent.content);
    unanswered.set(chat, { ...sent, hasFailed: true });
  }
  listeners.tell();
}

async function write() {
  clearTimeout(pause);
  pause = undefined;
  await bringBackUnsent();
  const isEmpty = unsent.size + unanswered.size === 0;
  await (isEmpty ? storage.remove(KEY) : storage.set(KEY, JSON.stringify([[...unsent], [...unanswered]])));
}
const writeNow = () => void write().catch(() => {});

/** After each change: both outlive the screen, and the app, which Android may end while it sends. */
export function keepUnsent({ atOnce = false } = {}) {
  listeners.tell();
  clearTimeout(pause);
  if (atOnce) writeNow();
  else pause = setTimeout(writeNow, PAUSE_MS);
}
AppState.addEventListener('change', (state) => {
  if (state !== 'active' && pause) writeNow();
});

/** Phones are shared: only what this person has written stays, or nothing. */
export async function forgetUnsent(butOf?: string) {
  await bringBackUnsent();
  for (const kept of [unsent, unanswered])
    for (const chat of [...kept.keys()]) if (!butOf || !chat.startsWith(butOf)) kept.delete(chat);
  keepUnsent({ atOnce: true });
}
