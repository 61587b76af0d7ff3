import { LONGEST } from '@/constants/longest';
import type { FormText } from './createNewsStrings';

export const NEWS_MAX_TITLE_LEN = LONGEST['city_news_posts.title'];
export const NEWS_MAX_DESC_LEN = 500;

export type NewsForm = { categoryKey: string; title: string; description: string; locality: string; agreed: boolean };

export const EMPTY_FORM: NewsForm = { categoryKey: '', title: '', description: '', locality: '', agreed: false };

/** The first thing that keeps the form from being posted, or the empty text. */
export function validate(form: NewsForm, author: { cityId?: string | null; userId?: string }, t: FormText): string {
  const [title, description] = [form.title.trim(), form.description.trim()];
  if (!author.cityId) return t('valNoHomeCity');
  if (!author.userId) return t('valLogin');
  if (!form.categoryKey) return t('valCategory');
  if (!title) return t('valTitle');
  if (title.length > NEWS_MAX_TITLE_LEN) return t('valTitleLong', { max: NEWS_MAX_TITLE_LEN });
  if (!description) return t('valDesc');
  if (description.length > NEWS_MAX_DESC_LEN) return t('valDescLong', { max: NEWS_MAX_DESC_LEN });
  return form.agreed ? '' : t('valAgree');
}
