/*
 * Turns taps into dictated text: the first records, the second stops and sends the recording to be
 * transcribed. `useMicrophone` holds the recording, and its `isOpen` decides whether a tap starts
 * or stops. Failures other than a missing permission or a too short recording lead to `fallback`
 * where the system has speech input, and otherwise to an alert.
 */
import { useRef, useState } from 'react';
import { safeErr } from '@/lib/api/result';
import { startRecording, stopRecordingAndTranscribe } from '@/lib/voice/voiceClient';
import { showAlert } from '@/platform/alert';
import { hasSpeechInput } from '@/platform/speechInput';
import { useMicrophone } from './useMicrophone';
import { useOnLeave } from './useOnLeave';
import { voiceFieldTexts } from './voiceFieldTexts';

/** In `fallback` the system's speech input stands in for the voice proxy, until it has heard something. */
type State = 'idle' | 'recording' | 'transcribing' | 'fallback';

/** Tap, speak, tap: `onText` gets the words, trimmed and never empty. */
export function useDictation(lang: string, onText: (text: string) => void) {
  const [state, setState] = useState<State>('idle');
  const microphone = useMicrophone(startRecording, () => setState('idle'));
  const texts = voiceFieldTexts(lang);
  // The form may have changed while the transcript was on its way.
  const latestOnText = useRef(onText);
  // Renewed on each render, so a late transcript is appended to the text that stands now, not to
  // the text from when recording began.
  latestOnText.current = onText;
  const hasLeft = useRef(false);
  useOnLeave(() => {
    hasLeft.current = true;
  });

  function apply(text: string) {
    setState('idle');
    if (text.trim()) latestOnText.current(text.trim());
  }

  function explain(title: string, body: string) {
    setState('idle');
    if (!hasLeft.current) showAlert(title, body);
  }

  async function start() {
    // The component stays mounted under another screen, so the flag from an earlier leave must be
    // cleared, or later transcripts would be dropped.
    hasLeft.current = false;
    setState('recording');
    try {
      await microphone.start();
    } catch (error) {
      if (safeErr(error) === 'permission_denied') explain(texts.permTitle, texts.permBody);
      else fallBack();
    }
  }

  async function stop() {
    const handle = microphone.take();
    // Without a handle the recorder had not started yet. `take` has already cancelled that start,
    // and the person is told to speak longer.
    if (!handle) return explain(texts.shortTitle, texts.shortBody);
    setState('transcribing');
    try {
      const text = await stopRecordingAndTranscribe(handle, { lang });
      // After leaving, the empty text resets the state to idle but never reaches `onText`.
      apply(hasLeft.current ? '' : text);
    } catch (error) {
      if (safeErr(error) === 'too_short') explain(texts.shortTitle, texts.shortBody);
      else fallBack();
    }
  }

  function fallBack() {
    if (hasSpeechInput) setState('fallback');
    else explain(texts.failTitle, texts.failBody);
  }

  return { state, texts, apply, toggle: () => (microphone.isOpen() ? stop() : start()) };
}
