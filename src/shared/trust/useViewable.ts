import { useEffect, useState } from 'react';
import { isPrivateFile, signedFile } from '@/lib/api/verification/identityMedia';

const PAUSE_MS = 1000;
/** Some five seconds after the first try. Until then a weak line is the likelier reason. */
const FAILURES_TO_TELL = 3;

/** Where pictures have been seen: the phone still has them there, to enlarge them or for a card that is opened again. */
const seenAt = new Map<string, string>();

/**
 * The address at which a picture can be seen. That of an identity document lives ten minutes, so it is asked for when the
 * picture is shown, and anew, after a growing pause, each time that it fails to load. `attempt` is the picture's key: without
 * a line the address stays the same, and the picture must be fetched again all the same. One that `isLost` says so, and
 * a press on it calls `tryAgain`: only where somebody waits to have seen it. Elsewhere a press opens also what is no
 * picture, such as a PDF or a video.
 */
export function useViewable(stored?: string | null, onSeen?: () => void) {
  const [{ uri, attempt }, setShown] = useState<{ uri?: string; attempt: number }>({ attempt: 0 });
  const [failures, setFailures] = useState(0);
  const [isSeen, setSeen] = useState(false);
  useEffect(() => {
    if (!stored) return;
    let isShown = true;
    const timer = setTimeout(
      async () => {
        const address = seenAt.get(stored) ?? (await signedFile(stored));
        if (isShown) setShown({ uri: address, attempt: failures });
      },
      failures * failures * PAUSE_MS,
    );
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [stored, failures]);
  return {
    uri,
    attempt,
    isLost: Boolean(onSeen) && failures >= FAILURES_TO_TELL && !isSeen,
    tryAgain: () => setFailures(0),
    onLoad() {
      if (stored && uri) seenAt.set(stored, uri);
      setSeen(true);
      onSeen?.();
    },
    onError() {
      if (!stored || !isPrivateFile(stored)) return;
      seenAt.delete(stored);
      setFailures(attempt + 1);
    },
  };
}
