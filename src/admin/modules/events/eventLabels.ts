import { categoryLabel, posterLabel } from '@/lib/events/labels';
import type { Scheduled } from '@/lib/events/occurrences';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { computeEventVP } from '@/lib/items/voteWeights';
import { asNumber, dotted } from '../../kit/formats';
import type { Person } from '../frame/PersonCard';
import { ageSince } from '../frame/wording';

export const catLabel = (categoryId?: string | null) => (categoryId ? categoryLabel(categoryId, 'en') : '—');
export const postLabel = (posterType?: string | null) => (posterType ? posterLabel(posterType, 'en') : '—');

export function scheduleLabel(event: Scheduled): string {
  const days = event.occurrences?.length ?? 0;
  return dotted(formatScheduleLine(event, { lang: 'en' }), days > 1 && `${days} days`);
}

/** What the person's card adds here: the weight of their vote, and the age of their account. */
export function voterChips(person: Person | null | undefined): string[] {
  const power = computeEventVP({
    reputation: asNumber(person?.reputation),
    vedavOvod: asNumber(person?.trust_rank),
    verificationLevel: asNumber(person?.verification_level),
  });
  return [`VP: ${power.toFixed(1)}`, `Age: ${ageSince(person?.created_at)}`];
}
