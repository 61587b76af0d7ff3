type Lang = 'hi' | 'en';

const engine: SpeechSynthesis | undefined = globalThis.speechSynthesis;
const listeners = new Set<() => void>();
let voices = engine?.getVoices() ?? [];

// Chromium knows its voices only a while after it was first asked.
engine?.addEventListener?.('voiceschanged', () => {
  voices = engine.getVoices();
  for (const listener of listeners) listener();
});

/** An Indian voice where there is one. Android writes "hi_IN". */
function voiceFor(lang: Lang): SpeechSynthesisVoice | undefined {
  const speaking = voices.filter((voice) => voice.lang.split(/[-_]/)[0] === lang);
  return speaking.find((voice) => /IN$/i.test(voice.lang)) ?? speaking[0];
}

export const canSay = (lang: Lang): boolean => voiceFor(lang) !== undefined;

export function onVoicesChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

// Chromium doesn't report the end of a sentence that nothing refers to any more.
let said: SpeechSynthesisUtterance[] = [];

export function say(sentences: string[], lang: Lang, rate: number, onEnd: () => void) {
  said = sentences.map((sentence) => {
    const utterance = new SpeechSynthesisUtterance(sentence);
    utterance.voice = voiceFor(lang) ?? null;
    utterance.lang = `${lang}-IN`;
    utterance.rate = rate;
    return utterance;
  });
  const last = said.at(-1);
  if (last) last.onend = last.onerror = onEnd;
  for (const utterance of said) engine?.speak(utterance);
}

export const hush = () => engine?.cancel();

export async function playSound(url: string, onEnd: () => void): Promise<() => void> {
  const sound = new Audio(url);
  sound.onended = onEnd;
  sound.onerror = onEnd;
  await sound.play();
  return () => sound.pause();
}
