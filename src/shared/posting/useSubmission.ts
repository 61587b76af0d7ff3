import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type ItemModule, MODULES } from '@/constants/modules';
import { useFormState } from '@/design/forms/useFormState';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/common';
import { generateUuid } from '@/lib/analytics';
import { createWriteKey } from '@/lib/writeKey';
import { showAlert } from '@/platform/alert';
import { isOnline } from '@/platform/network';
import { isShortOfCredits } from '../credits/isShortOfCredits';
import { earlierPost } from './earlierPost';
import { listName, postOnce, UnansweredPost } from './postOnce';

export type Submission = {
  /**
   * Posts, unless the person has left meanwhile. `formKey` goes with the call: if only its answer got lost, the backend
   * knows the form again and posts nothing new. So it is asked once more by itself.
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
 * Posts what a form holds, once however often it is pressed. People are told of a failure, and the form stays as it is,
 * also while they buy the credits that it costs.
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
  // After the app's end under the camera it is still the form that may have been posted.
  const [formKey] = useFormState('form key', generateUuid);
  const [wording] = useState(createWriteKey);
  const isRunning = useRef(false);
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  const submission: Submission = {
    post: (create) =>
      postOnce({
        create,
        formKey: form ? `${formKey}:${wording.of(form.typed)}` : formKey,
        module: form?.module,
        hasLeft: () => hasLeft.current,
      }),
  };

  /** Also for who got tired of waiting and has left: they might write the same once more. */
  function showUnanswered(form: Form, { wording }: UnansweredPost) {
    const list = at(listName(form.module), lang);
    const message = hasLeft.current ? atf('ps_unsure_body', lang, { list }) : wording[lang];
    pointToList(form, at('ps_unsure_title', lang), message);
  }

  function pointToList({ module }: Form, title: string, message: string) {
    const { name, params } = MODULES[module].mine;
    showAlert(title, message, [
      { text: at('ok', lang), style: 'cancel' },
      // A form that is still open stays below, from which the same can be sent again.
      { text: at(listName(module), lang), onPress: () => navigation.dispatch(StackActions.push(name, params)) },
    ]);
  }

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

  async function offerCredits(error: unknown) {
    const message = `${friendlyError(error, lang)} ${at('ps_short_stays', lang)}`;
    if (await ask({ title: at('upx_short_title', lang), message, yes: at('ps_short_buy', lang) }))
      navigation.navigate('BuyCredits');
  }

  async function start() {
    if (isRunning.current) return;
    isRunning.current = true;
    setSubmitting(true);
    try {
      // Otherwise the person would wait while everything is tried again and again.
      if (!(await isOnline())) throw new Error('offline');
      const outcome = await submit(submission);
      setPosted(outcome);
      // They left believing that nothing would be posted, nor paid.
      if (form && outcome && hasLeft.current)
        pointToList(
          form,
          at('ps_earlier_title', lang),
          atf('ps_left_body', lang, { list: at(listName(form.module), lang) }),
        );
    } catch (error) {
      const earlierId = earlierPost(error);
      if (form && error instanceof UnansweredPost) return showUnanswered(form, error);
      if (hasLeft.current) return;
      if (form && earlierId) showEarlier(form, earlierId);
      else if (isShortOfCredits(error)) void offerCredits(error);
      else showAlert(at('error', lang), friendlyError(error, lang, otherwise ?? at('something_went_wrong', lang)));
    } finally {
      setSubmitting(false);
      isRunning.current = false;
    }
  }

  return { submitting, posted, start };
}
