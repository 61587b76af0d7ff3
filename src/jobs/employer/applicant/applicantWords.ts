import type { Lang } from '@/design/language/language';
import { at, atf } from '@/design/texts/jobs';
import type { Amount } from '@/lib/values/numbers';

export function yearsLabel(months: Amount, lang: Lang): string {
  if (months == null) return '—';
  const total = Number(months) || 0;
  if (total <= 0) return at('acx_new', lang);
  const [y, m] = [Math.floor(total / 12), total % 12];
  return atf(y === 0 ? 'acsx_mo' : m === 0 ? 'acsx_years' : 'acsx_years_and_months', lang, { y, m });
}

export const joined = (parts: unknown[], between = ' · ') => parts.filter(Boolean).join(between);

/** A certificate or an earlier job is stored as a text, or as a record of texts. */
export const inWords = (entry: unknown): string =>
  entry && typeof entry === 'object'
    ? joined(Object.values(entry).map(inWords), Array.isArray(entry) ? '\n' : ' · ')
    : String(entry ?? '');
