/*
 * Plays the phone's audio without a sound, so that tests can count what a person would hear.
 * Players enter and leave two sets as the app calls them: those that Home silences, and those
 * playing now. A player may be in one set and not in the other.
 */
import { Native } from './native';

/** expo-audio: AudioModule.kt. */
export function nativeAudio() {
  /** Those that fall silent when another app comes to the front. */
  const listed = new Set<AudioPlayer>();
  const playing = new Set<AudioPlayer>();

  class AudioPlayer extends Native {
    loop = false;
    volume = 1;
    private isReleased = false;

    constructor() {
      super();
      listed.add(this);
    }
    private use() {
      // expo-modules-core: SharedObjectRegistry.kt
      if (this.isReleased) throw new Error('Cannot use shared object that was already released');
    }
    play() {
      this.use();
      playing.add(this);
    }
    pause() {
      this.use();
      playing.delete(this);
    }
    async seekTo() {
      this.use();
    }
    /**
     * Takes the player off the list without stopping it: if it plays, it goes on, and `leave` no
     * longer silences it.
     */
    remove() {
      this.use();
      listed.delete(this);
    }
    release() {
      this.use();
      this.isReleased = true;
      playing.delete(this);
    }
  }

  return {
    module: { AudioPlayer, setAudioModeAsync: async () => {} },
    soundsHeard: () => playing.size,
    /** The person has pressed Home. */
    leave() {
      for (const player of listed) playing.delete(player);
    },
  };
}
