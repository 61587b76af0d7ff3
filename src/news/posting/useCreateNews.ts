/*
 * Ties the news form together: its fields and media, the red and green banners, and the
 * submission. Each render works out what is missing; a press on the button either shows that in
 * red or starts the submission. The submission hands everything to submitNews, whose progress
 * fills the green banner, and then turns the outcome into a success text, an offer to verify, or
 * an error.
 */
import { useCallback, useRef, useState } from 'react';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useSubmission } from '@/shared/posting/useSubmission';
import { useAuth } from '@/state/AuthProvider';
import { useFormText } from './createNewsStrings';
import { EMPTY_FORM, missingIn, type NewsForm } from './newsForm';
import { submitNews } from './submitNews';
import { useNewsMedia } from './useNewsMedia';

/** What the red banner says, and the way on that it offers. */
type Problem = { text: string; next?: 'verify' | 'pressAgain' };

/** The form's state, its two banners, and the posting of it. */
export function useCreateNews(cityId: string | null | undefined) {
  const t = useFormText();
  const { lang } = useLanguage();
  const userId = useAuth().user?.id;
  const [form, setForm] = useFormState('form', EMPTY_FORM);
  const [problem, setProblem] = useState<Problem>();
  const [infoText, setInfoText] = useState('');
  // A ref, because the catch of the same run has to see the new value, which state captured by
  // that run wouldn't show. Once set it stays set, so later failures also offer 'pressAgain'.
  const isCreated = useRef(false);

  // Wipes the green banner too, which is why the catch below calls setProblem directly. Without a
  // text it clears both banners.
  function warn(text?: string, next?: Problem['next']) {
    setProblem(text ? { text, next } : undefined);
    setInfoText('');
  }

  const media = useNewsMedia(warn);
  const isUnsaved = Boolean(form.title.trim() || form.description.trim() || media.photos.length);
  const guard = useUnsavedGuard(isUnsaved, { lang });

  const { submitting, posted, start } = useSubmission(async ({ post }) => {
    // onPost already stops when either is missing; this check narrows the types for submitNews.
    if (!cityId || !userId) return undefined;
    const onCreated = () => {
      isCreated.current = true;
    };
    try {
      const outcome = await post((formKey) =>
        submitNews({ form, media, cityId, authorId: userId, formKey, lang }, { t, onProgress: setInfoText, onCreated }),
      );
      // Leaves before guard.allow(), so the form is still treated as unsaved while the person goes
      // to verify.
      if ('neededLevel' in outcome) return void warn(t('notVerified', { level: outcome.neededLevel }), 'verify');
      setInfoText(t('postSuccess'));
      guard.allow();
      return outcome;
    } catch (error) {
      console.warn('[CreateNews] post failed:', (error as Error).message);
      // The green banner keeps the step that failed.
      setProblem({
        text: friendlyError(error, lang, t('postFailed')),
        next: isCreated.current ? 'pressAgain' : undefined,
      });
    }
  });

  const missing = missingIn(form, { cityId, userId }, t);
  function onPost() {
    // With nothing missing, this clears the banners of the previous attempt before the new one
    // starts.
    warn(missing?.text);
    if (!missing) void start();
  }

  // Merges into the latest state instead of the rendered one, so two changes in quick succession
  // both survive.
  const change = useCallback((changes: Partial<NewsForm>) => setForm((now) => ({ ...now, ...changes })), [setForm]);
  return { form, change, missing, media, problem, infoText, posting: submitting, posted, onPost, leave: guard.leave };
}
