/*
 * Turns the recogniser's callbacks into one promised result: the first final words, error or abort
 * settles it, and later calls of `end` change nothing.
 */
import { hasRecogniser, listen } from './recogniser';
import type { SpeechInputRequest, SpeechInputResult } from './speechInput';

export const hasSpeechInput = hasRecogniser;

/** The browser's recogniser, answering with the result codes of Android's screen. */
export const openSpeechInput = ({ locale, signal }: SpeechInputRequest) =>
  new Promise<SpeechInputResult>((end) => {
    const listening = listen(locale, {
      onWords: (text, isFinal) => isFinal && end({ resultCode: -1, extra: { results: [text] } }),
      // Silence counts as a success, but without any words.
      onError: (code) => end({ resultCode: code === 'no-speech' ? -1 : 1 }),
    });
    signal.addEventListener('abort', () => {
      listening.abort();
      end({ resultCode: 0 });
    });
  });
