import { useEffect, useState } from 'react';
import { signedFile } from '@/lib/api/verification/identityMedia';

const PAUSE_MS = 1000;

/**
 * The address at which a picture can be seen. That of an identity document lives ten minutes, so it is asked for when the
 * picture is shown, and anew, after a growing pause, each time that it fails to load.
 */
export function useViewable(stored?: string | null) {
  const [uri, setUri] = useState<string>();
  const [failures, setFailures] = useState(0);
  useEffect(() => {
    let isShown = true;
    const timer = setTimeout(
      async () => {
        const address = stored ? await signedFile(stored) : undefined;
        if (isShown) setUri(address);
      },
      failures * failures * PAUSE_MS,
    );
    return () => {
      isShown = false;
      clearTimeout(timer);
    };
  }, [stored, failures]);
  return { uri, onError: () => setFailures((times) => times + 1) };
}
