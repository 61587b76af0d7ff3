import { useRef, useState } from 'react';
import { deedError, showFailure } from '@/design/language/deedFailure';
import { friendlyAlert } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { orThrow } from '../api/result';
import { useReadAgain } from './onScreen';

type Options = {
  /** The sentence for a failure that has none of its own. */
  failed?: string;
  /** The alert's title. */
  title?: string;
  /** No alert: the screen shows `failure` itself. */
  inline?: boolean;
};

/**
 * Something that a press sends to the backend. Presses while it runs are ignored. It has failed when it throws or answers
 * `{ ok: false }`, and the person is then told why. `run` never rejects, and says whether it went through.
 */
export function useAction<Args extends unknown[]>(act: (...args: Args) => unknown, options: Options = {}) {
  const { lang } = useLanguage();
  const readAgain = useReadAgain();
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState<string>();
  // Two presses can come before `busy` has been drawn.
  const isRunning = useRef(false);

  async function run(...args: Args): Promise<boolean> {
    if (isRunning.current) return false;
    isRunning.current = true;
    setBusy(true);
    setFailure(undefined);
    try {
      orThrow(await act(...args));
      return true;
    } catch (error) {
      // Somebody else may have been faster, or only the answer got lost: the screen then shows what is no longer so.
      readAgain();
      setFailure(deedError(error, lang, options.failed));
      if (!options.inline) showFailure(friendlyAlert(null, lang, options.title).title, error, lang, options.failed);
      return false;
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  }

  return { run, busy, failure };
}
