/*
 * Runs one press of the microphone from recording to transcript. Pressing calls `start`, and
 * letting go calls `stop`, which takes the recording, waits for its text and hands that to
 * `onTranscript`. Failures on the way go through `report`, which sets the line on show and speaks
 * it. The counter `turn` ties each wait to its own press.
 */
import { useEffect, useRef, useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { safeErr } from '@/lib/api/result';
import { configGetNum } from '@/lib/configKv';
import { useItem } from '@/lib/loading/useItem';
import { speak, stopSpeaking } from '@/lib/speech';
import { startRecording, stopRecordingAndTranscribe } from '@/lib/voice/voiceClient';
import { hasVoiceProxy } from '@/lib/voice/voiceProxy';
import { useHeldButton } from '@/shared/speech/useHeldButton';
import { useMicrophone } from '@/shared/speech/useMicrophone';
import { usePulse } from '@/shared/speech/usePulse';

type Status = { state: 'idle' | 'listening' | 'thinking' | 'said'; line: string };
export type VoiceSearch = ReturnType<typeof useVoiceSearch>;

const IDLE: Status = { state: 'idle', line: '' };
/**
 * Codes with a sentence of their own; the others share the 'unknown' one.
 */
const EXPLAINED = ['permission_denied', 'too_short', 'network_timeout', 'empty'] as const;

/** Hold to talk: what was said goes to `onTranscript`, and what went wrong is both shown and spoken. */
export function useVoiceSearch({ onTranscript }: { onTranscript?: (text: string) => void }) {
  const t = useText();
  const { lang } = useLanguage();
  const [{ state, line }, setStatus] = useState(IDLE);
  const setting = useItem('easy_voice_bar', () => configGetNum('easy_voice_bar', 1));
  const microphone = useMicrophone(startRecording, () => setStatus(IDLE));
  const pulse = usePulse(state === 'listening', 620);
  const listener = useRef(onTranscript);
  // Renewed on each render, as `stop` may wait through several renders and must then call the
  // latest listener.
  listener.current = onTranscript;

  // Goes up with each press and when the screen goes, so that a late transcript changes nothing.
  const turn = useRef(0);
  useEffect(
    () => () => {
      turn.current += 1;
      void stopSpeaking();
    },
    [],
  );

  // Failed speech is ignored, since speaking is an extra.
  const say = (text: string) => void speak({ text, lang }).catch(() => {});

  function report(code: string, detail?: string) {
    // Only the part before a colon counts, so "network_timeout:30" finds the sentence for
    // 'network_timeout'.
    const sentence = t(`uvsx_${EXPLAINED.find((known) => known === code.split(':')[0]) ?? 'unknown'}`);
    // The detail is shown, cut to 120 characters, but not read aloud.
    setStatus({ state: 'said', line: detail ? `${sentence}\n(${detail.slice(0, 120)})` : sentence });
    say(sentence);
  }

  function start() {
    turn.current += 1;
    // Otherwise the microphone would pick up the app's own voice.
    void stopSpeaking();
    setStatus({ state: 'listening', line: '' });
    microphone.start().catch((error) => {
      const code = safeErr(error, 'start_failed');
      report(code, code);
    });
  }

  async function stop() {
    if (!microphone.isOpen()) return;
    const handle = microphone.take();
    // No handle means that the button was let go before there was a recording to take.
    if (!handle) return report('too_short', 'too_short');
    const mine = turn.current;
    setStatus({ state: 'thinking', line: '' });
    // Failure becomes an object with a code, so below a string means success, and an empty string
    // means that nothing was heard.
    const heard = await stopRecordingAndTranscribe(handle, { lang: 'hi-en' }).catch((error) => ({
      code: safeErr(error, 'transcribe_failed'),
    }));
    // A newer press, or leaving the screen, has raised `turn` during the wait, and the state now
    // belongs to that.
    if (mine !== turn.current) return;
    if (typeof heard !== 'string') return report(heard.code, heard.code);
    if (!heard) return report('empty');
    setStatus(IDLE);
    listener.current?.(heard);
  }

  function clear() {
    void stopSpeaking();
    setStatus(IDLE);
  }

  const held = useHeldButton({ start, stop, isOpen: microphone.isOpen });
  // Only a setting of exactly 0 switches voice off, so the button needn't wait for the setting to
  // load.
  const available = hasVoiceProxy && setting.item !== 0;
  const busy = state === 'listening' || state === 'thinking';
  return { available, state, line, pulse, busy, held, clear, say };
}
