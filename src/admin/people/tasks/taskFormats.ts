import { type Tone, tone } from '@/design/theme/admin';
import type { AdminCampaignRow } from '@/lib/api/moderation/campaignRecords';
import { credits, dateLabel, moneyFromPaise } from '../../kit/formats';

/** The statuses of campaigns, entries, reports, one-off tasks and applications. Any other looks like a draft. */
const TASK_STATUS_TONES: Record<string, Tone> = {
  ACTIVE: 'identity',
  PUBLISHED: 'identity',
  QUEUED: 'identity',
  PENDING: 'accent',
  OPEN: 'accent',
  IN_PROGRESS: 'accent',
  SETTLED: 'ok',
  VERIFIED: 'ok',
  UPHELD: 'ok',
  COMPLETED: 'ok',
  PAID: 'ok',
  ACCEPTED: 'ok',
  CANCELLED: 'bad',
  REJECTED: 'bad',
  EXPIRED: 'bad',
};

export const toneOf = (status: string): Tone => TASK_STATUS_TONES[status] ?? 'neutral';
export const colourOf = (status: string) => tone(toneOf(status)).fg;

/** MONEY is held in paise, anything else in whole credits. */
export const fmtAmt = (amount: number | null, currency: string) =>
  currency === 'MONEY' ? moneyFromPaise(amount ?? 0) : credits(amount ?? 0);

export const fmtDate = (moment: string | Date | null) => dateLabel(moment, 'dayTime');

export const handleOf = (person: { handle: string | null; user_id: string }) =>
  `@${person.handle || person.user_id.slice(0, 8)}`;

export const percentDone = (done: number, total: number) =>
  total > 0 ? Math.min(100, Math.round((done / total) * 100)) : 0;

type Terms = Pick<AdminCampaignRow, 'reward_mode' | 'reward_amount' | 'target_count' | 'max_assignees'>;

/** The escrow that publishing locks: what the campaign pays if every slot earns the most. */
export function budgetForRow({ reward_mode, reward_amount, target_count, max_assignees }: Terms) {
  if (reward_mode === 'NONE') return 0;
  return reward_amount * (reward_mode === 'PER_UNIT' ? target_count : 1) * max_assignees;
}
