/*
 * Holds the fields of the news form, its empty start and the check that decides whether it may be
 * posted. The check returns a translated sentence for the first gap, with the field to blame where
 * there is one, or undefined when the form is ready.
 */
import { LONGEST } from '@/constants/longest';
import type { Missing } from '@/design/forms/Asked';
import type { FormText } from './createNewsStrings';

export const NEWS_MAX_TITLE_LEN = LONGEST['city_news_posts.title'];
export const NEWS_MAX_DESC_LEN = 500;

/**
 * `locality` may stay empty, as missingIn doesn't ask for it.
 */
export type NewsForm = { categoryKey: string; title: string; description: string; locality: string; agreed: boolean };

export const EMPTY_FORM: NewsForm = { categoryKey: '', title: '', description: '', locality: '', agreed: false };

type Author = { cityId?: string | null; userId?: string };

/** The first thing that keeps the form from being posted. */
export function missingIn(form: NewsForm, { cityId, userId }: Author, t: FormText): Missing | undefined {
  // Judges the trimmed text, which is also what submitNews sends: a title of spaces is empty, and
  // blanks at the ends don't use up the limit.
  const [title, description] = [form.title.trim(), form.description.trim()];
  // City and login carry no `field`, because no input of the form could supply them.
  if (!cityId) return { text: t('valNoHomeCity') };
  if (!userId) return { text: t('valLogin') };
  if (!form.categoryKey) return { text: t('valCategory'), field: 'category' };
  if (!title) return { text: t('valTitle'), field: 'title' };
  if (title.length > NEWS_MAX_TITLE_LEN)
    return { text: t('valTitleLong', { max: NEWS_MAX_TITLE_LEN }), field: 'title' };
  if (!description) return { text: t('valDesc'), field: 'description' };
  if (description.length > NEWS_MAX_DESC_LEN)
    return { text: t('valDescLong', { max: NEWS_MAX_DESC_LEN }), field: 'description' };
  return form.agreed ? undefined : { text: t('valAgree'), field: 'agreed' };
}
