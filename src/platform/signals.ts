import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Vibration } from 'react-native';
import sound from '../../assets/sounds/notification.wav';

let player: AudioPlayer | undefined;

/** How the app itself makes people look: with a short sound and a short shake. */
export const signals = {
  chime() {
    let ready: Promise<void>;
    if (player) ready = player.seekTo(0);
    else {
      player = createAudioPlayer(sound);
      player.volume = 0.7;
      // Otherwise it would stop somebody's music, and ring on a phone that is set to silent.
      ready = setAudioModeAsync({ interruptionMode: 'mixWithOthers', playsInSilentMode: false });
    }
    ready.then(() => player?.play()).catch(() => {});
  },
  shake: () => Vibration.vibrate([0, 200, 100, 200]),
  /** Gives back what the sound holds of the phone. */
  release() {
    player?.remove();
    player = undefined;
  },
};
