import type { VoiceListener, VoicePlayer } from './voicePlayer';

export function playVoice(url: string, { onPosition, onEnd }: VoiceListener): VoicePlayer {
  const sound = new Audio(url);
  sound.onplaying = sound.ontimeupdate = () => onPosition(sound.currentTime * 1000);
  sound.onended = sound.onerror = onEnd;
  // A pause before the first sound rejects too, and is no failure.
  const resume = () => void sound.play().catch((error: Error) => error.name !== 'AbortError' && onEnd());
  resume();
  return {
    pause: () => sound.pause(),
    resume,
    release() {
      sound.onplaying = sound.ontimeupdate = sound.onended = sound.onerror = null;
      sound.pause();
    },
  };
}
