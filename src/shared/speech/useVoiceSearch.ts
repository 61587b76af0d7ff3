/*
 * Runs one speech recognition at a time from an effect and reports its phase, error text and
 * words. The effect starts over when `isOn`, the language or the attempt count changes, and its
 * cleanup cancels the recognition before the next one begins. Callbacks that arrive after that
 * find `isCurrent` false and leave the phase alone.
 */
import { useEffect, useState } from 'react';
import { friendlyError } from '@/design/language/friendlyError';
import type { Lang } from '@/design/language/language';
import { at, type TextKey } from '@/design/texts/voice';
import {
  cancelVoice,
  isVoiceAvailable,
  startVoice,
  VOICE_ERROR_TEXTS,
  VoiceError,
} from '@/lib/voice/speechRecognition';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';

export type Phase = 'init' | 'listening' | 'error' | 'unsupported';

/** Android drops an alert that opens while its own permission dialog closes. */
const ALERT_DELAY_MS = 80;

/** Listens for as long as `isOn`, again in another language or after `retry`. */
export function useVoiceSearch(isOn: boolean, lang: Lang, onFinal: (text: string) => void) {
  const [status, setStatus] = useState<{ phase: Phase; errorText?: string }>({ phase: 'init' });
  const [heard, setHeard] = useState('');
  // The number itself is never shown: raising it is what makes the effect run again.
  const [attempt, setAttempt] = useState(0);
  // Lets the effect call the newest `onFinal` without depending on it; otherwise each new function
  // from the caller would restart the recognition.
  const finish = useEffectEvent(onFinal);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new attempt begins a recognition
  useEffect(() => {
    if (!isOn) return;
    setHeard('');
    if (!isVoiceAvailable) return setStatus({ phase: 'unsupported', errorText: at('vsmx_type_instead', lang) });
    setStatus({ phase: 'init' });
    let isCurrent = true;
    let alertTimer: ReturnType<typeof setTimeout> | undefined;

    // Takes the fallback text first and returns the handler, so that errors while listening and a
    // failed start share one path. A `VoiceError` has its own text by code; other errors go
    // through `friendlyError`.
    const failWith = (fallback: TextKey) => (error: unknown) => {
      if (!isCurrent) return;
      const isOurs = error instanceof VoiceError;
      const errorText = isOurs
        ? at(VOICE_ERROR_TEXTS[error.code], lang)
        : friendlyError(error, lang, at(fallback, lang));
      setStatus({ phase: 'error', errorText });
      if (isOurs && error.openSettings) alertTimer = setTimeout(() => offerSettings(error, lang), ALERT_DELAY_MS);
    };
    // An error may be reported before the start resolves, so the phase moves to `listening` only
    // from `init` and an error on display isn't overwritten.
    startVoice({
      lang,
      onPartial: setHeard,
      onFinal: (text) => finish(text),
      onError: failWith('errx_not_heard'),
    }).then(
      () => isCurrent && setStatus((now) => (now.phase === 'init' ? { phase: 'listening' } : now)),
      failWith('errx_voice_start'),
    );
    return () => {
      isCurrent = false;
      // Stops a settings alert that is still waiting from opening over whatever comes next.
      // Clearing an undefined timer does nothing.
      clearTimeout(alertTimer);
      cancelVoice();
    };
  }, [isOn, lang, attempt]);

  return { ...status, heard, retry: () => setAttempt((count) => count + 1) };
}

function offerSettings(error: VoiceError, lang: Lang) {
  showAlert(at('voice_mic_blocked_title', lang), at(VOICE_ERROR_TEXTS[error.code], lang), [
    { text: at('cancel', lang), style: 'cancel' },
    { text: at('x2_voice_search_modal_open_settings', lang), onPress: () => error.openSettings?.() },
  ]);
}
