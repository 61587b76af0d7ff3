/*
 * Shows one moderator task with its terms, the steps its status allows and, on request, who took
 * it on. STEPS holds the wording and the request for each step, and take runs any of them the same
 * way: confirm, send, report. Sending goes through the write passed in by the parent, so its busy
 * flag also covers the other cards. Assignments reads its own list and is mounted only while the
 * card is open.
 */
import { Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import {
  adminCancelModeratorTask,
  adminListTaskAssignments,
  adminPublishModeratorTask,
  adminVerifyModeratorTask,
  type ModeratorTask,
} from '@/lib/api/moderation/moderatorTasksApi';
import { AdminText } from '../../kit/AdminText';
import { Card, Hairline } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { fmtAmt, fmtDate } from '../tasks/taskFormats';
import { Buttons, Heading, Pill } from '../tasks/taskWidgets';
import type { ListWrite } from '../tasks/useListWrite';

/**
 * One entry per step that changes the task. take relies on this shape: question goes to confirm,
 * send gets the task's id, and done is shown once the request has succeeded. A new step needs an
 * entry here and a button in TaskCard.
 */
const STEPS = {
  publish: {
    question: {
      title: 'Publish & Fund Escrow?',
      message: 'This debits the reward from admin wallet and makes the task visible to moderators.',
      yes: 'Publish',
    },
    send: (id: string) => adminPublishModeratorTask(id),
    done: 'Published!',
  },
  pay: {
    question: {
      title: 'Verify & Pay?',
      message: 'This pays all eligible moderators from escrow. Action cannot be undone.',
      yes: 'Pay Now',
    },
    send: (id: string) => adminVerifyModeratorTask(id, 'Admin verified'),
    done: 'Paid!',
  },
  cancel: {
    question: {
      title: 'Cancel Task?',
      message: 'Escrow will be refunded to admin wallet. All assignments rejected.',
      yes: 'Cancel Task',
      no: 'Keep',
      isDestructive: true,
    },
    send: (id: string) => adminCancelModeratorTask(id, 'Admin cancelled'),
    done: 'Cancelled & refunded.',
  },
};

/**
 * Refunded is told only of an escrow that was funded in the first place; otherwise the line says
 * Not funded, whatever escrow_refunded holds.
 */
function termsOf(task: ModeratorTask) {
  const funded = task.escrow_refunded ? 'Refunded' : 'Funded';
  // Boolean turns a duration of 0 or null into a plain false, so that no bare 0 is passed on as a
  // part of the line.
  return dotted(
    `Deadline: ${fmtDate(task.deadline_at)}`,
    `Slots: ${task.max_assignees}`,
    `Split: ${task.split_equally ? 'Equal' : 'Full each'}`,
    Boolean(task.duration_hours) && `Est.: ${task.duration_hours}h`,
    `Escrow: ${task.escrow_funded ? funded : 'Not funded'}`,
  );
}

type Props = { task: ModeratorTask; write: ListWrite; isOpen: boolean; onToggle(): void };

/**
 * The status decides the buttons. DRAFT offers Publish and Cancel, PUBLISHED just Cancel, and
 * IN_PROGRESS or COMPLETED offer Verify & Pay and Cancel, so paying does not wait for COMPLETED.
 * PAID and CANCELLED are final and leave the assignee toggle alone.
 */
export function TaskCard({ task, write, isOpen, onToggle }: Props) {
  const { id, status, target_user_id: target } = task;
  async function take({ question, send, done }: (typeof STEPS)[keyof typeof STEPS]) {
    // The question is asked outside run, so the list is not busy while the admin makes up their
    // mind. The message hangs on the request's promise: a failure skips it and is passed on to
    // run.
    if (await confirm(question)) await write.run(() => send(id).then(() => tell(done)));
  }
  return (
    <Card>
      <Heading
        title={task.title}
        meta={`${task.city_id || 'All Cities'} • ${fmtAmt(task.reward_amount, task.reward_currency)}`}
      >
        <Pill status={status} />
      </Heading>
      {task.description ? <AdminText>{task.description}</AdminText> : null}
      <AdminText look="meta">{termsOf(task)}</AdminText>
      <AdminText look="meta">{`Created: ${fmtDate(task.created_at)}${target ? ` • Target: ${target.slice(0, 8)}…` : ''}`}</AdminText>
      <Buttons
        busy={write.busy}
        buttons={[
          status === 'DRAFT' && { label: 'Publish', kind: 'dark', onPress: () => take(STEPS.publish) },
          (status === 'IN_PROGRESS' || status === 'COMPLETED') && {
            label: 'Verify & Pay',
            kind: 'dark',
            onPress: () => take(STEPS.pay),
          },
          status !== 'PAID' &&
            status !== 'CANCELLED' && { label: 'Cancel', kind: 'danger', onPress: () => take(STEPS.cancel) },
          { label: isOpen ? 'Hide' : 'Assignees', disabled: false, onPress: onToggle },
        ]}
      />
      {isOpen && <Assignments task={task} />}
    </Card>
  );
}

/**
 * Since it is mounted on opening, closed cards do not ask for their assignees. Dates and payouts
 * that are not there yet are filtered out of the line, as is a payout of 0, and someone without a
 * name is shown by the first eight characters of their id.
 */
function Assignments({ task }: { task: ModeratorTask }) {
  // The status is part of the key because a step can change the assignments too. When a task goes
  // from COMPLETED to PAID the key changes with it, so the list read before the payment is not
  // taken for the current one.
  const list = useReport([task.id, task.status], () => adminListTaskAssignments(task.id));
  return (
    <>
      <Hairline />
      <AdminText look="bodyStrong">Assignments</AdminText>
      <Loaded of={list}>
        {(assignments) => (
          <>
            {assignments.length === 0 && <AdminText look="meta">No one has accepted yet.</AdminText>}
            {assignments.map((one) => (
              <Stack key={one.assignment_id} gap={S.xs} pad={S.md} radius={R.md} background={C.surfaceSunken}>
                <Heading
                  title={one.full_name || one.user_id.slice(0, 8)}
                  meta={[
                    `Accepted: ${fmtDate(one.accepted_at)}`,
                    one.submitted_at && `Submitted: ${fmtDate(one.submitted_at)}`,
                    one.payout_amount && `Paid: ${fmtAmt(one.payout_amount, task.reward_currency)}`,
                  ]
                    .filter(Boolean)
                    .join(' • ')}
                >
                  <Pill status={one.assignment_status} />
                </Heading>
                {one.submission_note ? <AdminText>{`Note: ${one.submission_note}`}</AdminText> : null}
              </Stack>
            ))}
          </>
        )}
      </Loaded>
    </>
  );
}
