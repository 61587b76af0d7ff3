import {
  type ModeratorTaskRow,
  moderatorAcceptTask,
  moderatorLeaveTask,
  moderatorListMyTasks,
  moderatorSubmitTask,
} from '@/lib/api/moderation/moderatorTasksApi';
import { asWords, dotted, filled, fmtDateTime, fmtReward, timeLeft, waiting } from './cardFacts';
import type { CardBlock, QueueAction } from './cardModel';
import type { ModQueue } from './queueModel';
import { type InCity, withCity } from './withCity';

const TO_TAKE: QueueAction[] = [
  { id: 'accept', label: 'Accept task', kind: 'primary', icon: 'checkmark', isVote: false },
];
const TO_FINISH: QueueAction[] = [
  { id: 'submit', label: 'Mark done', kind: 'primary', icon: 'checkmark-done', needsNote: true },
  { id: 'leave', label: 'Leave', kind: 'destructive', icon: 'exit-outline', confirm: true, isVote: false },
];

export const tasks: ModQueue<ModeratorTaskRow & InCity> = {
  mark: 'T',
  label: 'My tasks',
  labelHi: 'मेरे कार्य',
  title: 'My tasks',
  sub: 'Admin-set tasks · NC and ₹ rewards',
  note: 'Accepting takes a slot. Mark done with a work note and an admin verifies before the payout.',
  filters: [
    { id: 'AVAILABLE', label: 'Available' },
    { id: 'MY_ACTIVE', label: 'Active' },
    { id: 'MY_COMPLETED', label: 'Completed' },
  ],
  defaultFilter: 'AVAILABLE',
  pageSize: 50,
  load: async ({ filter = 'AVAILABLE', offset, limit }) => ({
    rows: await withCity(await moderatorListMyTasks({ filter, offset, limit })),
  }),
  adapt(task) {
    const mine = task.assignment_status;
    const isActive = mine === 'ACCEPTED' || mine === 'IN_PROGRESS';
    const reward = fmtReward(task.reward_amount, task.reward_currency) + (task.split_equally ? ' (split)' : '');
    const slots = `${task.current_assignee_count} of ${task.max_assignees}`;
    const effort = task.duration_hours ? `~${task.duration_hours}h` : '';
    const left = timeLeft(task.deadline_at);
    return {
      id: task.task_id + (task.assignment_id ?? ''),
      taskId: task.task_id,
      kicker: `${asWords(mine || task.task_status).toLowerCase()} · ${reward}`,
      title: task.title,
      sub: dotted(task.city || 'All cities', left, `slots ${slots}`, effort),
      ...waiting(task.created_at),
      riskLabel: left === 'Expired' ? left : '',
      stats: [
        { k: 'Reward', v: reward },
        { k: 'Deadline', v: fmtDateTime(task.deadline_at) },
        { k: 'Slots', v: slots },
        { k: 'Effort', v: effort },
      ],
      blocks: filled<CardBlock>([
        { k: 'Description', v: task.description },
        { k: 'Instructions', v: isActive ? task.instructions : '' },
        {
          k: 'Payout',
          v: task.payout_amount ? fmtReward(task.payout_amount, task.reward_currency) : '',
          tone: 'success',
        },
      ]),
      status: mine === 'SUBMITTED' ? 'Submitted — waiting for admin verification and payout.' : '',
      actions: isActive ? TO_FINISH : mine ? [] : TO_TAKE,
    };
  },
  async decide({ item: { taskId = '' }, vote, reason }) {
    if (vote === 'accept') {
      await moderatorAcceptTask(taskId);
      return { keep: false, message: 'Task accepted · it is now in your active list' };
    }
    if (vote === 'submit') {
      await moderatorSubmitTask(taskId, reason, { submitted_from: 'ModeratorCenter' });
      return { keep: false, message: 'Submitted · an admin will verify and process your payout' };
    }
    if (vote !== 'leave') throw new Error('Unknown task action');
    await moderatorLeaveTask(taskId);
    return { keep: false, message: 'Left the task · you can re-accept if a slot opens' };
  },
};
