import { requireOptionalNativeModule } from 'expo';
import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { endPlayer } from './audio';

type Lang = 'hi' | 'en';

// Importing the package fails where the app was built without it.
const engine = requireOptionalNativeModule('ExpoSpeech')
  ? (require('expo-speech') as typeof import('expo-speech'))
  : null;

/** Whether a text of this language can be read aloud here. */
export const canSay = (_: Lang): boolean => engine !== null;

/** Calls the listener when `canSay` would answer differently. On a phone it never does. */
export function onVoicesChange(_: () => void): () => void {
  return () => {};
}

/**
 * Reads the sentences aloud, one after the other. `onEnd` is called once they have been read or stopped, or if they
 * can't be read.
 */
export function say(sentences: string[], lang: Lang, rate: number, onEnd: () => void) {
  for (const [place, sentence] of sentences.entries()) {
    const end = place === sentences.length - 1 ? onEnd : undefined;
    // With its country ("hi-IN") Android would take the language for one that it doesn't know, and use the phone's own.
    engine?.speak(sentence, { language: lang, rate, pitch: 1, onDone: end, onStopped: end, onError: end });
  }
}

export const hush = (): Promise<void> | undefined => engine?.stop();

/** Plays an audio file. Resolves once it can be heard, with a function that stops it; rejects if it can't be played. */
export async function playSound(url: string, onEnd: () => void): Promise<() => void> {
  const heardOverOthers = { playsInSilentMode: true, interruptionMode: 'duckOthers' } as const;
  await setAudioModeAsync({ ...heardOverOthers, shouldPlayInBackground: false }).catch(() => {});
  const player = createAudioPlayer(url);
  let isOver = false;
  function release() {
    if (isOver) return;
    isOver = true;
    endPlayer(player);
    // As the app's own signals want it.
    setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' }).catch(() => {});
  }
  return new Promise((started, failed) => {
    player.addListener('playbackStatusUpdate', ({ playing, didJustFinish, error }) => {
      if (playing) started(release);
      if (!didJustFinish && !error) return;
      release();
      failed(new Error(error ?? 'It was over before it began.'));
      onEnd();
    });
    player.play();
  });
}
