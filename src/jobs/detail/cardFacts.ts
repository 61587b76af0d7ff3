import { at, findText } from '@/design/texts/jobs';
import type { JobCardRow } from '@/lib/api/jobs/cardTypes';
import { formatDate } from '@/lib/values/dates';
import type { Amount } from '@/lib/values/numbers';

const SUFFIXES: Record<string, string | undefined> = {
  per_hour: 'jcdsx_hr',
  per_day: 'jcdsx_day',
  per_month: 'jcdsx_mo',
};

/** The pay on a job's own page, which also says when only one end is set. Empty without any. */
export function formatPay(
  minPaise: Amount,
  maxPaise: Amount,
  payUnit: string | null | undefined,
  lang: string,
): string {
  const [least, most] = [minPaise, maxPaise].map((paise) => Math.round(Number(paise) / 100));
  const suffix = findText(SUFFIXES[payUnit ?? ''] ?? '', lang) ?? '';
  if (least && most) return (least === most ? `₹${least}` : `₹${least}–₹${most}`) + suffix;
  if (least) return `₹${least}+${suffix}`;
  return most ? findText('jcd_up_to', lang, { amount: `₹${most}` }) + suffix : '';
}

/** When the work begins. Without a date it is as soon as the employer has said. */
export function startOf({ start_date, urgency }: Pick<JobCardRow, 'start_date' | 'urgency'>, lang: string): string {
  if (start_date) return formatDate(start_date, lang, 'dayMonth');
  return at(urgency === 'immediate' ? 'jcd_immediate' : `pjx_urgency_${urgency}`, lang);
}

/** Any demand is at least a year; 0 means none. */
export const yearsAsked = (months?: number | null) => (months && months > 0 ? Math.max(1, Math.round(months / 12)) : 0);

export const websiteUrl = (website: string) => (/^https?:\/\//i.test(website) ? website : `https://${website}`);
