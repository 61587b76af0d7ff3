// Speech to text by the device's own recogniser. One recognition runs at a time.
import { at, type TextKey, tl } from '@/design/texts/voice';
import { openAppSettings } from '@/platform/appSettings';
import { askForMicrophone, hasEngine, hasRecogniser, type Listening, listen } from '@/platform/recogniser';

/** Each failure's sentence. An error's own message is the English one. */
export const VOICE_ERROR_TEXTS = {
  VOICE_MODULE_MISSING: 'voice_module_missing',
  MIC_DENIED: 'voice_mic_denied',
  MIC_BLOCKED: 'voice_mic_blocked',
  MIC_REQUEST_FAILED: 'voice_mic_request_failed',
  VOICE_ENGINE_MISSING: 'voice_engine_missing',
} satisfies Record<string, TextKey>;

export class VoiceError extends Error {
  readonly openSettings?: typeof openAppSettings;

  constructor(readonly code: keyof typeof VOICE_ERROR_TEXTS) {
    super(at(VOICE_ERROR_TEXTS[code], 'en'));
    if (code === 'MIC_BLOCKED') this.openSettings = openAppSettings;
  }
}

type Options = {
  lang?: string;
  onPartial?(text: string): void;
  onFinal?(text: string): void;
  onError?(error: Error): void;
};

export const isVoiceAvailable = hasRecogniser;
export const localeOf = (lang?: string) => (lang === 'hi' ? 'hi-IN' : 'en-IN');

let listening: Listening | null = null;
// Raised by every start and end, so that a start which still waits for the permission can be called off.
let turn = 0;

export async function startVoice({ lang, onPartial, onFinal, onError }: Options): Promise<void> {
  if (!hasRecogniser) throw new VoiceError('VOICE_MODULE_MISSING');
  cancelVoice();
  const ownTurn = turn;
  await requireMicrophone();
  if (ownTurn !== turn) return;
  if (!hasEngine()) throw new VoiceError('VOICE_ENGINE_MISSING');
  listening = listen(localeOf(lang), {
    onWords: (text, isFinal) => (isFinal ? onFinal : onPartial)?.(text),
    onError: (code) => onError?.(errorOf(code)),
  });
}

export const stopVoice = () => end('stop');
export const cancelVoice = () => end('abort');

function end(how: keyof Listening) {
  turn += 1;
  try {
    listening?.[how]();
  } catch {
    // It has ended by itself.
  }
  listening = null;
}

async function requireMicrophone() {
  const answer = await askForMicrophone({
    title: tl('voice_mic_access'),
    message: tl('voice_mic_why'),
    buttonPositive: tl('voice_mic_allow'),
    buttonNegative: tl('cancel'),
  }).catch(() => {
    throw new VoiceError('MIC_REQUEST_FAILED');
  });
  if (answer !== 'granted') throw new VoiceError(answer === 'never_ask_again' ? 'MIC_BLOCKED' : 'MIC_DENIED');
}

/** Codes such as "no-speech" get underscores, by which `friendlyError` knows that they are no sentence to show. */
const errorOf = (code: string) =>
  code === 'not-allowed' ? new VoiceError('MIC_DENIED') : new Error(`recogniser_${code.replaceAll('-', '_')}`);
