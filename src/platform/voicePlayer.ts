import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { endPlayer } from './audio';

export type VoicePlayer = { pause(): void; resume(): void; release(): void };
export type VoiceListener = {
  /** While it is heard. */
  onPosition(ms: number): void;
  /** It is over, or can't be played. */
  onEnd(): void;
};

/** Starts a voice note. It holds one of the phone's few audio decoders until it is released. */
export function playVoice(url: string, { onPosition, onEnd }: VoiceListener): VoicePlayer {
  setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'duckOthers' }).catch(() => {});
  const player = createAudioPlayer(url, { updateInterval: 250 });
  const reports = player.addListener('playbackStatusUpdate', (status) => {
    if (status.didJustFinish || status.error) onEnd();
    else if (status.playing) onPosition(status.currentTime * 1000);
  });
  player.play();
  return {
    pause: () => player.pause(),
    resume: () => player.play(),
    release() {
      reports.remove();
      endPlayer(player);
      // As the app's own signals want it.
      setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' }).catch(() => {});
    },
  };
}
