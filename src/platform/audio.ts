import type { AudioPlayer } from 'expo-audio';

/**
 * Silences a player and gives back its decoder. On Android `remove` alone only takes it off the list of those that fall
 * silent behind another app, so it would play on. Any call after this one throws.
 */
export function endPlayer(player: AudioPlayer) {
  player.pause();
  player.remove();
  player.release();
}
