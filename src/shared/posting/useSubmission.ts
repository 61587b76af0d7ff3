import { useEffect, useRef, useState } from 'react';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/language/text';
import { generateUuid } from '@/lib/analytics';
import { showAlert } from '@/platform/alert';
import { isOnline } from '@/platform/network';

export type Submission = {
  /** Sends a file and returns its address. At the next try what has arrived isn't sent again. */
  upload(uri: string, send: () => Promise<string | null>): Promise<string | null>;
  /**
   * Posts, unless the person has left meanwhile. `formKey` goes with the call: if only its answer got lost, the backend
   * knows the form again and posts nothing new.
   */
  post<Reply>(create: (formKey: string) => Promise<Reply>): Promise<Reply>;
};

/**
 * Posts what a form holds, once however often it is pressed. People are told of a failure, and the form stays as it is.
 */
export function useSubmission<Posted>(
  submit: (submission: Submission) => Promise<Posted | undefined>,
  otherwise?: string,
) {
  const { lang } = useLanguage();
  const [submitting, setSubmitting] = useState(false);
  const [posted, setPosted] = useState<Posted>();
  const [form] = useState(() => ({ key: generateUuid(), files: new Map<string, string>() }));
  const isRunning = useRef(false);
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  const submission: Submission = {
    async upload(uri, send) {
      const known = form.files.get(uri);
      if (known) return known;
      const url = await send();
      if (url) form.files.set(uri, url);
      return url;
    },
    async post(create) {
      if (hasLeft.current) throw new Error('left');
      return create(form.key);
    },
  };

  async function start() {
    if (isRunning.current) return;
    isRunning.current = true;
    setSubmitting(true);
    try {
      // Otherwise the person would wait while everything is tried again and again.
      if (!(await isOnline())) throw new Error('offline');
      setPosted(await submit(submission));
    } catch (error) {
      if (!hasLeft.current)
        showAlert(at('error', lang), friendlyError(error, lang, otherwise ?? at('something_went_wrong', lang)));
    } finally {
      setSubmitting(false);
      isRunning.current = false;
    }
  }

  return { submitting, posted, start };
}
