import { rightNow } from '../../clock';
import type { JobCardRow } from './cardTypes';

export type CardStanding = Pick<JobCardRow, 'status' | 'hired_count' | 'openings' | 'expires_at'>;

/** As `job_card_status` has it: the table says "active" until somebody has written otherwise. */
export function withTrueStatus<Card extends CardStanding>(card: Card): Card {
  if (card.status !== 'active') return card;
  if (card.hired_count >= card.openings) return { ...card, status: 'filled' };
  return Date.parse(card.expires_at) <= rightNow() ? { ...card, status: 'expired' } : card;
}
