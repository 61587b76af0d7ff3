import type { Lang } from '@/design/language/language';
import { canSay, hush, playSound, say } from '@/platform/speech';
import { supabase } from './supabase';

export type SpeechOptions = {
  text: string;
  /** Hindi if "hi", else English. */
  lang?: string;
  /** Names the text for good: a natural voice is then rendered by the backend, once. */
  cacheKey?: string;
  voiceName?: string;
  rate?: number;
};

const RATE = 0.95;

/** The one thing that is being read aloud in the whole app. */
let current: { id: string; stop(): unknown } | undefined;
/** Asked for last. What it waited for comes too late once this has changed. */
let newest: string | undefined;
let count = 0;
const listeners = new Set<(id?: string) => void>();
const sounds = new Map<string, string>();

function become(next: typeof current) {
  current = next;
  tell();
}

function tell() {
  for (const listener of listeners) {
    try {
      listener(current?.id);
    } catch {
      // The others still want to know.
    }
  }
}

const spoken = (lang?: string): Lang => (lang === 'hi' ? 'hi' : 'en');

/** Whether this phone or browser has a voice for the language. */
export const speechAvailable = (lang?: string): boolean => canSay(spoken(lang));

/** Reads a text aloud in place of what was being read. Without an id in the answer nothing is heard. */
export async function speak(options: SpeechOptions): Promise<string | undefined> {
  const text = options.text?.trim();
  if (!text) return undefined;
  const id = `u${++count}`;
  const stopped = stopSpeaking();
  newest = id;
  await stopped;
  if (newest !== id) return undefined;
  const end = () => current?.id === id && become(undefined);

  if (options.cacheKey) {
    try {
      const url = sounds.get(options.cacheKey) ?? (await render(text, options));
      sounds.set(options.cacheKey, url);
      if (newest !== id) return undefined;
      const stop = await playSound(url, end);
      if (newest === id) {
        become({ id, stop });
        return id;
      }
      stop();
      return undefined;
    } catch {
      // The phone's own voice does as well.
      if (newest !== id) return undefined;
    }
  }

  const lang = spoken(options.lang);
  if (!canSay(lang)) return undefined;
  become({ id, stop: hush });
  say(sentencesOf(text), lang, options.rate ?? RATE, end);
  return id;
}

/** Browsers fall silent in the middle of a long text, and phones refuse one. */
const sentencesOf = (text: string) => text.replace(/([।.!?])\s+/g, '$1\n').split(/\n+/);

async function render(text: string, { lang = 'en', voiceName, rate = RATE }: SpeechOptions): Promise<string> {
  const body = { text, locale: lang, voice_name: voiceName, speaking_rate: rate };
  const { data, error } = await supabase.functions.invoke<{ audio_url?: string }>('tts-speak', { body });
  if (!data?.audio_url) throw error ?? new Error('No sound came back.');
  return data.audio_url;
}

export async function speakIfEnabled(options: SpeechOptions, enabled: boolean): Promise<string | undefined> {
  return enabled ? speak(options) : undefined;
}

export async function stopSpeaking(): Promise<void> {
  const stopped = current;
  current = undefined;
  newest = undefined;
  try {
    await stopped?.stop();
  } catch {
    // It is over anyway.
  }
  tell();
}

/** Whether this is being read, or without an id, whether anything is. */
export const isSpeaking = (id?: string): boolean => current !== undefined && (id === undefined || current.id === id);

/**
 * Calls the listener after every start and end, with the id of what is being read now. Returns a function that stops
 * it.
 */
export function onSpeechChange(listener: (id?: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export default { speak, speakIfEnabled, stopSpeaking, isSpeaking, onSpeechChange, speechAvailable };
