import type { HireConversationView, HireRole } from '@/lib/api/jobs/hireChat';
import type { HireDeal, HiredWork } from '@/lib/api/jobs/hireDeals';
import { rightNow } from '@/lib/clock';
import { indiaDay } from '@/lib/values/dates';

/** What a side can say about agreed work. Each is true for somebody, whatever the other side has done. */
export type WorkStep = 'done' | 'yes' | 'no' | 'callOff' | 'giveIn' | 'wasDone' | 'goesOn';

const DAY = 86_400_000;

/** Where agreed work stands, as one of its two sides sees it. */
const STEPS = {
  open: ['done', 'callOff'],
  // Nobody has said a word for long, and both were asked. In a day it counts as over.
  quiet: ['goesOn', 'done', 'callOff'],
  // A worker who has said that it is done waits, or takes it back; the employer is asked.
  waiting: ['goesOn'],
  // The worker is asked for the money, and alone says whether it has come.
  owing: [],
  asked: ['yes', 'no'],
  contradicted: ['giveIn'],
  contradicting: ['yes'],
  // The other side has called it off, and this one says that it was done.
  objecting: ['giveIn'],
  objectedTo: ['yes'],
  calledOff: ['wasDone'],
  lapsed: ['goesOn', 'wasDone'],
  // The clock has ended it after this side had said no.
  unsettled: ['yes'],
  // This side's silence has counted as its yes.
  assumed: ['no'],
  over: [],
} satisfies Record<string, WorkStep[]>;
export type WorkStanding = keyof typeof STEPS;

export type AgreedWork = Omit<HiredWork, 'agreed_pay_paise'>;

export function workStanding(work: AgreedWork, side: HireRole): WorkStanding {
  const other = side === 'employer' ? 'worker' : 'employer';
  const saysDone = work[`${side}_confirmed`];
  if (work.status === 'completed' || work.status === 'cancelled') {
    const mayObject = work.called_off_by !== side && !saysDone && Date.parse(work.may_object_until ?? '') > rightNow();
    if (!mayObject) return 'over';
    if (work.status === 'completed') return 'assumed';
    if (work[`${other}_confirmed`]) return 'unsettled';
    return work.called_off_by ? 'calledOff' : 'lapsed';
  }
  if (work.status === 'disputed' && work.called_off_by) return saysDone ? 'objecting' : 'objectedTo';
  if (work.status === 'disputed') return saysDone ? 'contradicted' : 'contradicting';
  if (saysDone) return side === 'worker' ? 'waiting' : 'owing';
  if (work[`${other}_confirmed`]) return 'asked';
  return Date.parse(work.reminded_at ?? '') > rightNow() - 2 * DAY ? 'quiet' : 'open';
}

/**
 * Work by the hour, day or month that was agreed on a week ago or more can only end as over: called off, its days would be gone.
 * The backend holds to the same. Its words are true of somebody who never came, too.
 */
export const hasRun = ({ pay_unit, start_date, created_at }: AgreedWork) =>
  ['per_hour', 'per_day', 'per_month'].includes(pay_unit ?? 'per_day') &&
  indiaDay(rightNow() - 7 * DAY) > (start_date ?? indiaDay(new Date(created_at)));

export const workSteps = (work: AgreedWork, side: HireRole): WorkStep[] =>
  STEPS[workStanding(work, side)].filter((step) => step !== 'callOff' || !hasRun(work));

/** What somebody can do about a proposal that has no answer yet. */
export const proposalSteps = ({ proposed_by }: Pick<HireDeal, 'proposed_by'>, myId: string) =>
  proposed_by === myId ? (['withdraw'] as const) : (['accept', 'counter', 'decline'] as const);

/** Whom the reader can report, from the day that the two have agreed on: long after the work has ended, too. */
export function reportTarget({ conversation, my_role }: HireConversationView) {
  const [targetType, targetId] =
    my_role === 'employer'
      ? ['worker_profile', conversation.worker_profile_id]
      : ['employer_profile', conversation.employer_id];
  return conversation.engagement_id && targetId ? { targetType, targetId } : null;
}
