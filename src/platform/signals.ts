import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Vibration } from 'react-native';
import sound from '../../assets/sounds/notification.wav';
import call from '../../assets/sounds/nuvato_notif.wav';
import { endPlayer } from './audio';

let player: AudioPlayer | undefined;

// Otherwise a chime would stop somebody's music, and ring on a phone that is set to silent.
const POLITE = { interruptionMode: 'mixWithOthers', playsInSilentMode: false } as const;

/** How the app itself gets attention: with a short sound and a short vibration. */
export const signals = {
  chime() {
    let ready: Promise<void>;
    if (player) ready = player.seekTo(0);
    else {
      player = createAudioPlayer(sound);
      player.volume = 0.7;
      ready = setAudioModeAsync(POLITE);
    }
    ready.then(() => player?.play()).catch(() => {});
  },
  shake: () => Vibration.vibrate([0, 200, 100, 200]),
  /** Rings and vibrates like a call, on a silent phone too, until the returned function is called. */
  ring(): () => void {
    Vibration.vibrate([0, 700, 500, 700, 500], true);
    const ringer = createAudioPlayer(call);
    ringer.loop = true;
    let ringing = true;
    setAudioModeAsync({ ...POLITE, playsInSilentMode: true })
      .then(() => ringing && ringer.play())
      .catch(() => {});
    return () => {
      if (!ringing) return;
      ringing = false;
      Vibration.cancel();
      endPlayer(ringer);
      setAudioModeAsync(POLITE).catch(() => {});
    };
  },
  /** Releases the sound's audio player. */
  release() {
    if (player) endPlayer(player);
    player = undefined;
  },
};
