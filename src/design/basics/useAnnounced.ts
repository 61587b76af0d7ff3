import { useEffect } from 'react';
import { announce } from '@/platform/screenReader';

/** Tells people who hear the app what has just changed on the screen, each time that these words do. */
export function useAnnounced(words: string | false | undefined) {
  useEffect(() => {
    if (words) announce(words);
  }, [words]);
}
