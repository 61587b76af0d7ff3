/*
 * Builds the cards of the task centre from campaign, enrollment and report rows: open, running,
 * finished and missed tasks, and reports on bad posts. The builders fetch and change nothing, but
 * ages and remaining times depend on the clock at the moment of the call. Running and finished
 * cards start from the same progress figures and then add their own fields. The action ids set
 * here come back as the vote when a view carries out the choice, so the two must agree.
 */
import { modT } from '@/design/language/phrases';
import type {
  PostReportRow,
  SubmissionStatus,
  TaskCampaignRow,
  TaskEnrollmentRow,
  TaskSubmissionRow,
} from '@/lib/api/moderation/campaignRecords';
import { rightNow } from '@/lib/clock';
import { ageMs, dotted, filled } from '../queues/cardFacts';
import type { CardBlock, ModQueueCard, QueueAction } from '../queues/cardModel';
import type { InCity } from '../queues/withCity';
import {
  countsByItself,
  endsIn,
  fmtAmt,
  fmtDate,
  moduleLabel,
  rewardLabel,
  rewardRule,
  spanTo,
  taskTypeLabel,
} from './taskFacts';

export type TaskCard = ModQueueCard & {
  /**
   * A running card's own id is the enrollment's, while leaving and submitting need the campaign's,
   * so it travels along.
   */
  campaignId?: string;
  /**
   * Claiming an entry looks up the table of the entry by this key.
   */
  moduleKey?: string | null;
  /** Whether matching posts count without a claim. */
  countsByItself?: boolean;
  /** What the action "open" leads to. */
  entry?: { module: string; id: string };
};

/**
 * Baseline for task cards, which have no reports against them. Report cards set both values from
 * their votes instead.
 */
const CALM = { reports: 0, risk: 1 };
const JOIN: QueueAction = { id: 'join', label: 'Join task', kind: 'primary', icon: 'add', isVote: false };
/**
 * The note typed for this action is the id of the entry being claimed.
 */
const CLAIM: QueueAction = {
  id: 'claim',
  label: 'Claim entry',
  kind: 'secondary',
  icon: 'add-circle-outline',
  needsNote: true,
};
/**
 * Here the note is the proof itself, in free words, and is sent without any entry id.
 */
const PROVE: QueueAction = {
  id: 'prove',
  label: 'Send proof',
  kind: 'secondary',
  icon: 'create-outline',
  needsNote: true,
};
const LEAVE: QueueAction = {
  id: 'leave',
  label: 'Leave task',
  kind: 'destructive',
  icon: 'exit-outline',
  confirm: true,
  isVote: false,
};
/**
 * The ids UPHOLD and DISMISS are sent on as the vote itself, so they are not free to rename.
 * "open" only leads to the post and is never sent.
 */
const VOTES: QueueAction[] = [
  { id: 'open', label: 'See the post', kind: 'secondary', icon: 'open-outline', opensDetail: true },
  { id: 'UPHOLD', label: "It's bad — agree", kind: 'primary', icon: 'flag' },
  { id: 'DISMISS', label: "It's fine", kind: 'destructive', icon: 'close' },
];
/**
 * Being a full record over the status type, this stops compiling when a status is added without a
 * label.
 */
const SUBMISSION_LABELS: Record<SubmissionStatus, string> = {
  PENDING: 'waiting for review',
  VERIFIED: 'verified',
  REJECTED: 'rejected',
  CANCELLED: 'cancelled',
};
/**
 * Limits the lines, not the count in the heading: with 20 entries the heading says 20 and 12 lines
 * follow.
 */
const ENTRIES_SHOWN = 12;

export function openCard(row: TaskCampaignRow & InCity): TaskCard {
  // A limit of 0 never counts as full. With a limit of 10, the tenth enrollment fills the task.
  const isFull = row.max_assignees > 0 && row.enrolled_count >= row.max_assignees;
  return {
    ...CALM,
    id: row.id,
    countsByItself: countsByItself(row),
    kicker: dotted(taskTypeLabel(row), row.city || 'all cities'),
    title: row.title,
    sub: dotted(`${row.target_count} target`, rewardLabel(row), endsIn(row.ends_at)),
    ageMs: ageMs(row.published_at ?? row.starts_at),
    age: endsIn(row.ends_at).replace('ends in ', '').replace('ended ', '-'),
    riskLabel: isFull && !row.am_enrolled ? 'Slots full' : '',
    stats: [
      {
        k: 'Target',
        v: `${row.target_count} ${row.task_type === 'REPORT_BAD_POSTS' ? 'confirmed reports' : 'verified entries'}`,
      },
      { k: 'Reward', v: rewardLabel(row) },
      { k: 'Slots', v: `${row.enrolled_count} of ${row.max_assignees}` },
      { k: 'Ends', v: fmtDate(row.ends_at) },
    ],
    blocks: filled([
      { k: 'What this is', v: row.description },
      { k: 'Instructions', v: row.instructions },
      { k: 'How it pays', v: rewardRule(row) },
    ]),
    status: row.am_enrolled ? 'Joined — track your progress in My tasks.' : '',
    statusTone: 'success',
    actions: row.am_enrolled ? [] : [JOIN],
  };
}

/** What the cards of running and finished tasks share. */
function progressOf(row: TaskEnrollmentRow) {
  const count = `${row.verified_count} of ${row.target_count}`;
  // Left empty when there is no penalty, so callers can use it both as text and as the test for
  // whether to show a penalty at all.
  const penalty = row.penalty_amount > 0 ? fmtAmt(row.penalty_amount, row.reward_currency) : '';
  // The projected amount is the payout less the penalty, never below zero: 60 less 20 shows 40,
  // and 60 less 70 shows 0. The nested card holds just the fields both kinds of card share; each
  // builder spreads it first, so its own fields win.
  return {
    count,
    penalty,
    isPaid: row.reward_mode !== 'NONE',
    projected: fmtAmt(Math.max(0, row.projected_payout - row.penalty_amount), row.reward_currency),
    card: {
      ...CALM,
      title: row.title,
      riskLabel: penalty && `Penalty ${penalty}`,
      progress: { done: row.verified_count, total: row.target_count, caption: `${count} verified` },
    },
  };
}

/** Without `submissions` they could not be read. */
export type RunningTask = TaskEnrollmentRow & { submissions?: TaskSubmissionRow[] };

/**
 * Names the one thing that moves this type of task forward. It must stay in line with the actions
 * offered by stepsOf, or the card would ask for a step it has no button for.
 */
function firstStep(task: RunningTask) {
  if (task.task_type === 'REPORT_BAD_POSTS') return 'Report a bad post under Reports.';
  if (task.task_type === 'CUSTOM') return 'Send proof once you have done something.';
  // What remains is posting in a module. The wording depends on whether posts are tracked or have
  // to be claimed by hand.
  const module = moduleLabel(task.module_key);
  return countsByItself(task)
    ? `Post in ${module} and it appears here automatically.`
    : `Post in ${module}, then claim the entry here.`;
}

function entriesBlock(task: RunningTask): CardBlock {
  const { submissions } = task;
  // An absent list means the reading failed, which must not look like "nothing counted yet" to
  // somebody who has already sent work.
  if (!submissions) return { k: 'Your entries', v: 'Could not load your entries just now — pull to refresh.' };
  if (submissions.length === 0) return { k: 'Your entries', v: `Nothing counted yet. ${firstStep(task)}` };
  // Takes the first entries in the order they were given; there is no sorting here.
  const lines = submissions.slice(0, ENTRIES_SHOWN).map(({ source, note, created_at, status, review_note }) => {
    // Proof for a custom task is recognised by its own words, cut at 80 characters. Other entries,
    // and proof without a note, are described by where they came from.
    const how =
      task.task_type === 'CUSTOM' && note
        ? note.slice(0, 80)
        : modT(source === 'AUTO' ? 'auto-tracked' : source.toLowerCase());
    return `• ${how} · ${fmtDate(created_at)} — ${modT(SUBMISSION_LABELS[status])}${review_note ? ` (${review_note})` : ''}`;
  });
  return { k: `Your entries (${submissions.length})`, v: lines.join('\n') };
}

/**
 * Claiming stays on offer for posting tasks even at the target. Proof is offered only while a
 * place is left, and a rejected one frees its place: 5 sent with 1 rejected against a target of 5
 * counts as 4, so one more may be sent. Tasks of reporting bad posts get no step, as their work is
 * done under Reports.
 */
function stepsOf({ task_type, submitted_count, rejected_count, target_count }: RunningTask) {
  if (task_type === 'CREATE_ENTRIES') return [CLAIM];
  return task_type === 'CUSTOM' && submitted_count - rejected_count < target_count ? [PROVE] : [];
}

/**
 * Needs `submissions` filled in by the caller for the entries block, which comes first among the
 * blocks. Leaving is offered in every case, after whatever steps the task type allows.
 */
export function runningCard(row: RunningTask): TaskCard {
  const { count, penalty, isPaid, projected, card } = progressOf(row);
  return {
    ...card,
    id: row.enrollment_id,
    campaignId: row.campaign_id,
    countsByItself: countsByItself(row),
    moduleKey: row.module_key,
    kicker: dotted(moduleLabel(row.module_key), endsIn(row.ends_at)),
    sub: dotted(
      `${count} verified`,
      `${row.submitted_count} submitted`,
      row.rejected_count && `${row.rejected_count} rejected`,
      isPaid && `projected ${projected}`,
    ),
    ageMs: ageMs(row.enrolled_at),
    age: endsIn(row.ends_at).replace('ends in ', ''),
    stats: [
      { k: 'Verified', v: count },
      { k: 'Submitted', v: row.submitted_count },
      { k: 'Rejected', v: row.rejected_count },
      { k: 'Projected payout', v: isPaid ? projected : 'Recognition only' },
    ],
    blocks: filled<CardBlock>([
      entriesBlock(row),
      { k: 'Penalty applied', v: penalty && `${penalty} has been deducted from this task's payout.`, tone: 'danger' },
    ]),
    actions: [...stepsOf(row), LEAVE],
  };
}

/**
 * The amount of a per-unit reward is the price of one entry, so 20 with a target of 5 makes 100.
 * In the other modes the amount is already the whole reward.
 */
const fullReward = (row: TaskEnrollmentRow) =>
  row.reward_amount * (row.reward_mode === 'PER_UNIT' ? row.target_count : 1);

/**
 * The order of the checks decides the sentence, since one row can meet several of them. Each check
 * relies on the earlier ones having returned.
 */
function endingOf(row: TaskEnrollmentRow): Pick<TaskCard, 'status' | 'statusTone'> {
  // The literal type has to be kept here, as a plain string would not fit the card's tone.
  const good = (status: string) => ({ status, statusTone: 'success' as const });
  const bad = (status: string) => ({ status, statusTone: 'danger' as const });
  const amount = (value: number) => fmtAmt(value, row.reward_currency);
  const [full, paid] = [fullReward(row), row.payout_amount];
  // Leaving and cancelling are tested first because neither status is SETTLED: further down, such
  // a row would be promised a settlement.
  if (row.enrollment_status === 'LEFT') return bad('You left this task, so nothing is paid.');
  if (row.enrollment_status === 'CANCELLED') return bad('This task was cancelled, so nothing is paid.');
  // Must stand before the payout check, or a task without any reward would read as a reward
  // missed.
  if (row.reward_mode === 'NONE') return good('Recognition task — counted towards your contribution score.');
  // Until settlement the payout is not final, so the projection after penalties is shown instead.
  if (row.enrollment_status !== 'SETTLED')
    return good(`Awaiting admin settlement — projected ${progressOf(row).projected}.`);
  // From here on the task is settled and carries a reward. Paid 0 of 100 reads as missed, 60 of
  // 100 as earned with 40 missed, and 100 as earned in full.
  if (paid === 0) return bad(`No payout — the ${amount(full)} reward was missed.`);
  return good(
    paid < full
      ? `Earned ${amount(paid)} — ${amount(full - paid)} of the full reward was missed.`
      : `Earned the full ${amount(paid)}.`,
  );
}

export function finishedCard(row: TaskEnrollmentRow): TaskCard {
  const { count, penalty, isPaid, card } = progressOf(row);
  // Somebody may have left a task that still runs.
  const hasEnded = Date.parse(row.ends_at) <= rightNow();
  // The ending's status and tone are spread over the shared fields. The id gets a prefix because
  // finished and missed tasks stand in one list, where ids must differ.
  return {
    ...card,
    ...endingOf(row),
    id: `done-${row.enrollment_id}`,
    kicker: dotted(moduleLabel(row.module_key), row.enrollment_status.toLowerCase()),
    sub: dotted(hasEnded ? `Ended ${fmtDate(row.ends_at)}` : endsIn(row.ends_at), `${count} verified`),
    ageMs: ageMs(row.ends_at),
    age: spanTo(row.ends_at),
    stats: [
      { k: 'Verified', v: count },
      {
        k: 'Earned',
        v: row.enrollment_status === 'ACTIVE' ? 'not settled' : fmtAmt(row.payout_amount, row.reward_currency),
      },
      { k: 'Full reward', v: isPaid ? fmtAmt(fullReward(row), row.reward_currency) : '—' },
      { k: hasEnded ? 'Ended' : 'Ends', v: fmtDate(row.ends_at) },
    ],
    blocks: penalty ? [{ k: 'Penalty', v: `${penalty} was deducted.`, tone: 'danger' }] : [],
    actions: [],
  };
}

/**
 * Built from the campaign alone, since somebody who never joined has no enrollment and so no
 * progress or payout to show.
 */
export const missedCard = (row: TaskCampaignRow): TaskCard => ({
  ...CALM,
  id: `missed-${row.id}`,
  kicker: dotted(moduleLabel(row.module_key), 'never joined'),
  title: row.title,
  sub: `Ended ${fmtDate(row.ends_at)}`,
  ageMs: ageMs(row.ends_at),
  age: spanTo(row.ends_at),
  riskLabel: 'Missed',
  stats: [
    { k: 'Ended', v: fmtDate(row.ends_at) },
    { k: 'Reward missed', v: rewardLabel(row) },
  ],
  blocks: [{ k: 'Tip', v: 'Turn notifications on — new tasks reach your bell the moment an admin publishes them.' }],
  status: row.reward_mode === 'NONE' ? 'This task carried no reward.' : `You missed ${rewardLabel(row)}.`,
  statusTone: 'danger',
  actions: [],
});

/**
 * Three net votes are named in the stats, the progress total and its caption, and the "Close to
 * removal" label starts one short of that. A change of the threshold has to reach all of them.
 */
export function reportCard(row: PostReportRow): TaskCard {
  const { uphold_votes: up, dismiss_votes: down, my_vote } = row;
  // Having filed the report takes precedence over a vote. Either one fills this text, which then
  // also removes the voting actions, so nobody is offered a second say.
  const ownPart = row.is_mine ? 'You filed this report.' : my_vote && `You voted to ${my_vote.toLowerCase()}.`;
  // With 4 agreeing and 2 disagreeing, the risk is 3 + 4 = 7, the net is 2 of 3 and the label
  // appears. Risk stops at 10, reached with 7 agreeing, and a negative net shows as 0 progress.
  return {
    id: row.id,
    entry: { module: row.module, id: row.entry_id },
    kicker: dotted(moduleLabel(row.module_key), `@${row.reporter_handle || 'someone'}`),
    title: row.reason || 'Bad post report',
    sub: dotted(`Filed ${fmtDate(row.created_at)}`, `${up} agree, ${down} disagree`),
    ageMs: ageMs(row.created_at),
    age: spanTo(row.created_at),
    reports: up,
    risk: Math.min(10, 3 + up),
    riskLabel: up - down >= 2 ? 'Close to removal' : '',
    stats: [
      { k: 'Module', v: moduleLabel(row.module_key) },
      { k: 'Agree', v: up },
      { k: 'Disagree', v: down },
      { k: 'Decides at', v: '3 net votes' },
    ],
    blocks: filled<CardBlock>([
      { k: "What's wrong with it", v: row.details, tone: 'danger' },
      // No screen finds a post by the start of its id, so its title comes along.
      { k: 'Entry', v: dotted(row.entry_title, row.entry_table, `${row.entry_id.slice(0, 12)}…`) },
    ]),
    progress: {
      done: Math.max(0, up - down),
      total: 3,
      caption: `${up} agree · ${down} disagree · 3 net votes decides`,
    },
    status: ownPart ? `${ownPart} Waiting on the rest of your city.` : '',
    statusTone: my_vote === 'DISMISS' ? 'danger' : 'success',
    actions: ownPart ? [] : VOTES,
  };
}
