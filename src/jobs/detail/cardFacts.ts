import { at } from '@/design/texts/jobs';
import type { JobCardRow } from '@/lib/api/jobs/cardTypes';
import { formatDate } from '@/lib/values/dates';

/** When the work begins. Without a date it is as soon as the employer has said. */
export function startOf({ start_date, urgency }: Pick<JobCardRow, 'start_date' | 'urgency'>, lang: string): string {
  if (start_date) return formatDate(start_date, lang, 'dayMonth');
  return at(urgency === 'immediate' ? 'jcd_immediate' : `pjx_urgency_${urgency}`, lang);
}

/** Whoever hires one more than they asked for needed as many. */
export const hiredOf = ({ hired_count, openings }: Pick<JobCardRow, 'hired_count' | 'openings'>) => ({
  hired_count,
  openings: Math.max(openings, hired_count),
});

/** Any demand is at least a year; 0 means none. */
export const yearsAsked = (months?: number | null) => (months && months > 0 ? Math.max(1, Math.round(months / 12)) : 0);

export const websiteUrl = (website: string) => (/^https?:\/\//i.test(website) ? website : `https://${website}`);
