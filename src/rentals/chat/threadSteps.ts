import type { RentalRequest } from '@/lib/api/rentals/records';
import type { EventCard } from './cardModel';

const STEPS = ['not_over', 'not_yet', 'begin', 'complete', 'cancel', 'report_problem', 'rate'] as const;
export type ThreadStep = (typeof STEPS)[number];

/** The steps that are offered below the chat, as none of its cards has them: it may lie too far back. */
export function threadSteps({ rental_steps }: RentalRequest, cards: EventCard[]): ThreadStep[] {
  const offered = cards.flatMap(({ actions = [] }) => actions);
  return STEPS.filter((step) => rental_steps?.includes(step) && !offered.includes(step));
}
