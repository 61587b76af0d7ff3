import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type ItemModule, MODULES } from '@/constants/modules';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/texts/common';
import { generateUuid } from '@/lib/analytics';
import { orThrow } from '@/lib/api/result';
import { createWriteKey } from '@/lib/writeKey';
import { showAlert } from '@/platform/alert';
import { isOnline } from '@/platform/network';
import { earlierPost } from './earlierPost';

export type Submission = {
  /** Sends a file and returns its address. At the next try what has arrived isn't sent again. */
  upload(uri: string, send: () => Promise<string | null>): Promise<string | null>;
  /**
   * Posts, unless the person has left meanwhile. `formKey` goes with the call: if only its answer got lost, the backend
   * knows the form again and posts nothing new.
   */
  post<Reply>(create: (formKey: string) => Promise<Reply>): Promise<Reply>;
};

type Form = {
  module: ItemModule;
  /** What the person has filled in. */
  typed: unknown;
  /** Lets them leave the form without being asked. */
  allowLeaving(): void;
};

/**
 * Posts what a form holds, once however often it is pressed. People are told of a failure, and the form stays as it is.
 * Who has corrected a `form` after a lost answer is shown what was posted: the correction is neither posted nor dropped
 * in silence.
 */
export function useSubmission<Posted>(
  submit: (submission: Submission) => Promise<Posted | undefined>,
  otherwise?: string,
  form?: Form,
) {
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const [submitting, setSubmitting] = useState(false);
  const [posted, setPosted] = useState<Posted>();
  const [sent] = useState(() => ({ key: generateUuid(), wording: createWriteKey(), files: new Map<string, string>() }));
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
      const known = sent.files.get(uri);
      if (known) return known;
      const url = await send();
      if (url) sent.files.set(uri, url);
      return url;
    },
    async post(create) {
      if (hasLeft.current) throw new Error('left');
      const reply = await create(form ? `${sent.key}:${sent.wording.of(form.typed)}` : sent.key);
      if (earlierPost(reply)) orThrow(reply);
      return reply;
    },
  };

  function showEarlier({ module, allowLeaving }: Form, itemId: string) {
    const { name, params } = MODULES[module].item(itemId);
    const goThere = () => {
      allowLeaving();
      navigation.dispatch(StackActions.replace(name, params));
    };
    showAlert(at('ps_earlier_title', lang), at('ps_earlier_body', lang), [
      { text: at('ps_view', lang), onPress: goThere },
    ]);
  }

  async function start() {
    if (isRunning.current) return;
    isRunning.current = true;
    setSubmitting(true);
    try {
      // Otherwise the person would wait while everything is tried again and again.
      if (!(await isOnline())) throw new Error('offline');
      setPosted(await submit(submission));
    } catch (error) {
      const earlierId = earlierPost(error);
      if (hasLeft.current) return;
      if (form && earlierId) showEarlier(form, earlierId);
      else showAlert(at('error', lang), friendlyError(error, lang, otherwise ?? at('something_went_wrong', lang)));
    } finally {
      setSubmitting(false);
      isRunning.current = false;
    }
  }

  return { submitting, posted, start };
}
