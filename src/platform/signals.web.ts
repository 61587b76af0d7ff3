import sound from '../../assets/sounds/notification.wav';

let player: HTMLAudioElement | undefined;

export const signals = {
  chime() {
    player ??= new Audio(String(sound));
    player.volume = 0.7;
    player.currentTime = 0;
    // Browsers keep a page silent until somebody has touched it.
    player.play().catch(() => {});
  },
  shake() {
    navigator.vibrate?.([200, 100, 200]);
  },
  release() {
    player?.pause();
    player = undefined;
  },
};
