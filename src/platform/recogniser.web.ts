/*
 * Turns the browser's speech recognition into the `Listener` calls that the phone's recogniser
 * makes. Each `listen()` creates its own recognition, which reports words until a final text, an
 * error or its end. Whichever comes first takes the handlers off, so nothing is reported after it.
 */
import type { PermissionStatus, Rationale } from 'react-native';
import type { Listener, Listening } from './recogniser';

type Recognition = Listening & {
  lang: string;
  interimResults: boolean;
  onresult: ((event: { results: SpeechRecognitionResultList }) => void) | null;
  onerror: ((event: { error: string }) => void) | null;
  onend: (() => void) | null;
  start(): void;
};

const browser = globalThis as Partial<Record<'SpeechRecognition' | 'webkitSpeechRecognition', new () => Recognition>>;
const Engine = browser.SpeechRecognition ?? browser.webkitSpeechRecognition;

export const hasRecogniser = Engine !== undefined;
export const hasEngine = () => hasRecogniser;

/** A browser's recogniser asks by itself, and reports a refusal as "not-allowed". */
export const askForMicrophone = async (_: Rationale): Promise<PermissionStatus> => 'granted';

export function listen(locale: string, { onWords, onError }: Listener): Listening {
  if (!Engine) throw new Error('This browser has no speech recogniser.');
  const recognition = new Engine();
  // Returns the recognition itself, so that `stop` and `abort` can be called on the result.
  const reportNoMore = () => Object.assign(recognition, { onresult: null, onerror: null, onend: null });
  const fail = (code: string) => {
    // Comes before `onError`, or the end that follows an error would be reported as a second one,
    // "no-speech".
    reportNoMore();
    onError(code);
  };
  recognition.lang = locale;
  recognition.interimResults = true;
  recognition.onresult = ({ results }) => {
    // A sentence that is still being spoken comes in several pieces.
    const pieces = Array.from(results);
    // The pieces "good " and "morning" give "good morning", which is final only once both are.
    const text = pieces.map((piece) => piece[0]?.transcript ?? '').join('');
    const isFinal = pieces.every((piece) => piece.isFinal);
    if (!text.trim()) return;
    // Otherwise the end after a final text would count as "no-speech".
    if (isFinal) reportNoMore();
    onWords(text, isFinal);
  };
  recognition.onerror = ({ error }) => fail(error);
  recognition.onend = () => fail('no-speech');
  recognition.start();
  return { stop: () => reportNoMore().stop(), abort: () => reportNoMore().abort() };
}
