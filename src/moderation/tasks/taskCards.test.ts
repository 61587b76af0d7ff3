/*
 * Checks the card builders and the time and amount formatters against one settled enrollment,
 * which each case changes by a few fields. The expected texts are literal, so a change of wording
 * in the builders has to be made here too. Dates are set relative to the current clock, so the
 * cases do not age.
 */
import { expect, test } from 'vitest';
import type { TaskEnrollmentRow } from '@/lib/api/moderation/campaignRecords';
import { finishedCard, runningCard } from './taskCards';
import { endsIn, fmtAmt } from './taskFacts';

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
/**
 * The numbers belong together: 3 of 5 verified at a proportional reward of 100 gives the payout of
 * 60. Cases override single fields and nothing is recomputed, so the per-unit case needs an amount
 * of 20 to reach the same full reward, 20 × 5 = 100.
 */
const task: TaskEnrollmentRow = {
  ...{ enrollment_id: 'e', campaign_id: 'c', title: 'Add places', task_type: 'CREATE_ENTRIES', module_key: 'discover' },
  ...{ status: 'SETTLED', enrollment_status: 'SETTLED', enrolled_at: inMinutes(-500), ends_at: inMinutes(-130) },
  ...{ reward_mode: 'PROPORTIONAL', reward_currency: 'NC', reward_amount: 100, target_count: 5, auto_track: true },
  ...{
    verified_count: 3,
    submitted_count: 3,
    rejected_count: 0,
    projected_payout: 60,
    payout_amount: 60,
    penalty_amount: 0,
  },
};

test.each<[Partial<TaskEnrollmentRow>, string]>([
  [{}, 'Earned 60 NC — 40 NC of the full reward was missed.'],
  [{ payout_amount: 0 }, 'No payout — the 100 NC reward was missed.'],
  [{ reward_mode: 'PER_UNIT', reward_amount: 20 }, 'Earned 60 NC — 40 NC of the full reward was missed.'],
  [{ enrollment_status: 'ACTIVE', penalty_amount: 20 }, 'Awaiting admin settlement — projected 40 NC.'],
  [{ enrollment_status: 'LEFT' }, 'You left this task, so nothing is paid.'],
  [{ enrollment_status: 'CANCELLED' }, 'This task was cancelled, so nothing is paid.'],
])('a finished task with %o reads "%s"', (row, status) =>
  expect(finishedCard({ ...task, ...row }).status).toBe(status),
);

// The base projection is 60, so a penalty of 20 leaves 40, while 70 would give -10 and is held at
// 0.
test.each([
  [20, 'projected 40 NC'],
  [70, 'projected 0 NC'],
])('a penalty of %i leaves %s', (penalty_amount, words) =>
  expect(runningCard({ ...task, penalty_amount }).sub).toContain(words),
);

test.each<[Partial<TaskEnrollmentRow>, first: RegExp, actions: string[]]>([
  [{}, /appears here automatically/, ['claim', 'leave']],
  [{ auto_track: false }, /claim the entry here/, ['claim', 'leave']],
  [{ task_type: 'REPORT_BAD_POSTS' }, /Report a bad post under Reports/, ['leave']],
  [{ task_type: 'CUSTOM', submitted_count: 5, rejected_count: 1 }, /Send proof/, ['prove', 'leave']],
  [{ task_type: 'CUSTOM', submitted_count: 5 }, /Send proof/, ['leave']],
])('a running task with %o says how to begin, and offers no step that is refused', (row, first, actions) => {
  // The list must be empty, not absent: only then does the first block carry the hint on how to
  // begin.
  const card = runningCard({ ...task, ...row, submissions: [] });
  expect(card.blocks?.[0]?.v).toMatch(first);
  expect(card.actions?.map(({ id }) => id)).toEqual(actions);
});

test('times and amounts', () => {
  // The values stay clear of the boundaries because the clock moves on between making a time and
  // reading it. An exact 60 minutes could already read as 59m.
  expect([0.5, 90, 1530, -130].map((minutes) => endsIn(inMinutes(minutes)))).toEqual([
    'ends in 1m',
    'ends in 1h',
    'ends in 1d',
    'ended 2h ago',
  ]);
  expect([fmtAmt(12345, 'MONEY'), fmtAmt(10000, 'MONEY'), fmtAmt(100000)]).toEqual(['₹123.45', '₹100', '1,00,000 NC']);
});
