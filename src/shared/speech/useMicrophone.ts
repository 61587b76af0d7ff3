import { useRef } from 'react';
import type { Recording } from '@/platform/recorder';
import { useOnLeave } from './useOnLeave';

type Held = Recording | { recording: Recording };

const discardHeld = (held: Held) => void ('recording' in held ? held.recording : held).discard();

/**
 * Holds one recording at a time, and makes sure that no microphone stays open, even if a stop comes before the recorder
 * has started or the person leaves. `onDiscarded` is called when leaving has ended a recording.
 */
export function useMicrophone<Handle extends Held>(startRecording: () => Promise<Handle>, onDiscarded?: () => void) {
  const current = useRef<{ handle?: Handle }>(null);

  /** Returns whether it records now: false if it was stopped before it began. Fails as `startRecording` does. */
  async function start(): Promise<boolean> {
    discard();
    const attempt: { handle?: Handle } = {};
    current.current = attempt;
    try {
      attempt.handle = await startRecording();
    } catch (error) {
      if (current.current !== attempt) return false;
      current.current = null;
      throw error;
    }
    if (current.current !== attempt) discardHeld(attempt.handle);
    return current.current === attempt;
  }

  /** Hands the recording over to be stopped. Null where there is none yet; one that is starting is then cancelled. */
  function take(): Handle | null {
    const handle = current.current?.handle ?? null;
    current.current = null;
    return handle;
  }

  function discard() {
    const handle = take();
    if (handle) discardHeld(handle);
  }

  /** Also while it starts. Unlike state, it is true for a second tap that comes before the next drawing. */
  const isOpen = () => current.current !== null;

  useOnLeave(() => {
    if (!isOpen()) return;
    discard();
    onDiscarded?.();
  });
  return { start, take, discard, isOpen };
}
