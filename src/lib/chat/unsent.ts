import { AppState } from 'react-native';
import { storage } from '@/platform/storage';
import { createListeners } from '../listeners';

const KEY = '@nuvato/unsent';
const PAUSE_MS = 500;

export type Sent = { id: string; chat: string; content: string; isShown?: true; hasFailed?: true };
type Kept<Value> = [key: string, value: Value][];

/** By chat, what the person has begun to write. A chat's key begins with the id of whoever writes. */
export const unsent = new Map<string, string>();
/**
 * What had no answer yet, by chat and words: these are the same message until the thread shows it, and then another one. A
 * quick reply can be on its way beside what was typed.
 */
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
  // Should one have arrived, the thread takes its words away again.
  for (const [, sent] of [...messages].reverse()) if (!sent.hasFailed) addBefore(sent.chat, sent.content);
  for (const [key, sent] of messages) unanswered.set(key, { ...sent, hasFailed: true });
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
    for (const key of [...kept.keys()]) if (!butOf || !key.startsWith(butOf)) kept.delete(key);
  keepUnsent({ atOnce: true });
}
