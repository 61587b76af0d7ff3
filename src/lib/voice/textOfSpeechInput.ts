import type { SpeechInputResult } from '@/platform/speechInput';

// Android's own name for the list comes first; the others are those of some makers' phones.
const RESULT_KEYS = [
  'android.speech.extra.RESULTS',
  'android.speech.extra.RESULTS_RECOGNITION',
  'RESULTS_RECOGNITION',
  'results',
];
/** An address, a printed intent, or a printed nothing. */
const NOT_SPEECH = /^(content|file|https?):\/\/|^Intent\s*\{|\(has\s+extras\)|^null$/;

/** What the system's speech-input screen heard; empty where its result holds no words. */
export function textOfSpeechInput({ extra, extras, data }: SpeechInputResult): string {
  for (const key of RESULT_KEYS) {
    const [first] = [(extra ?? extras)?.[key]].flat();
    if (typeof first === 'string' && first.trim()) return first.trim();
  }
  const text = String(data ?? '').trim();
  return NOT_SPEECH.test(text) ? '' : text;
}
