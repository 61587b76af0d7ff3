/*
 * Draws attention in a page by sound and vibration. `chime` reuses one audio element until
 * `release` drops it. Each `ring` loops an element of its own until the returned function is
 * called.
 */
import sound from '../../assets/sounds/notification.wav';
import call from '../../assets/sounds/nuvato_notif.wav';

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
  ring(): () => void {
    const ringer = new Audio(String(call));
    ringer.loop = true;
    ringer.play().catch(() => {});
    const shake = () => navigator.vibrate?.([700, 500, 700]);
    shake();
    // The pattern takes 700 + 500 + 700 = 1900 ms, which leaves 500 ms of rest before the next.
    const shaking = setInterval(shake, 2400);
    return () => {
      clearInterval(shaking);
      navigator.vibrate?.(0);
      ringer.pause();
    };
  },
  release() {
    player?.pause();
    player = undefined;
  },
};
