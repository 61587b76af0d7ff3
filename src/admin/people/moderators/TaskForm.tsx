/*
 * Creates a one-off moderator task as a draft, from a form that stays folded behind a button. What
 * is typed lives in useForm at the level of TaskForm, above the fields, so folding them away does
 * not lose it. The create button passes create to the shared run, which checks the target, sends
 * the form and then clears part of it. Funding and publishing are not done here; they are steps on
 * the task's card.
 */
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminCreateModeratorTask } from '@/lib/api/moderation/moderatorTasksApi';
import { rightNow } from '@/lib/clock';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { SwitchRow } from '../../kit/SwitchRow';
import { useForm } from '../../kit/useForm';
import { isUuidLike } from '../../money/coupons/couponForms';
import { stop } from '../../money/moneyWords';
import { MomentField } from '../tasks/MomentField';
import type { ListWrite } from '../tasks/useListWrite';

/**
 * Seven days in milliseconds: 7 × 24 × 60 × 60 × 1000.
 */
const WEEK_MS = 604_800_000;
/**
 * The amount is sent as typed, with no conversion, so its meaning hangs on this choice: 500 is 500
 * whole credits under NC but ₹5 under MONEY. The label of the amount field changes along with it.
 */
const CURRENCIES = [
  { value: 'NC', label: 'NC (Nuvato Credits)' },
  { value: 'MONEY', label: 'Money (₹ paise)' },
];
/**
 * Fields emptied after a task is created. City, deadline, assignee limit, currency and split are
 * left as they were, which helps when entering several similar tasks. The literal types also limit
 * which names text accepts.
 */
const CLEARED = ['title', 'description', 'instructions', 'rewardAmount', 'durationHours', 'targetUserId'] as const;

/**
 * A function, so that the deadline is counted from when the form is set up and not from when the
 * module was loaded. Numbers start as text because the fields edit strings.
 */
const blankTask = () => ({
  title: '',
  description: '',
  instructions: '',
  cityId: '',
  targetUserId: '',
  deadline: new Date(rightNow() + WEEK_MS),
  durationHours: '',
  maxAssignees: '1',
  rewardCurrency: 'NC',
  rewardAmount: '',
  splitEqually: true,
});

/** The button that opens the form for a one-off task, and the form. Closing it keeps what was typed. */
export function TaskForm({ write: { run, busy } }: { write: ListWrite }) {
  const [isOpen, setOpen] = useState(false);
  // The initializer runs once, so useForm gets the same blank on each render. Calling blankTask
  // directly would make a new object with a later deadline every time. The default deadline is
  // therefore a week after mounting, not after the form is opened.
  const [blank] = useState(blankTask);
  const { form, field } = useForm(blank);
  // For the text fields only. The deadline and the split are not strings, so they use field
  // directly and are disabled in their own way.
  const text = (name: (typeof CLEARED)[number] | 'maxAssignees') => ({ ...field(name), editable: !busy });

  async function create() {
    const targetUserId = form.targetUserId.trim();
    // A blank target is allowed and skips the check, spaces included, as the value is trimmed
    // first. The check stands before the request so that a mistyped id is caught here.
    if (targetUserId && !isUuidLike(targetUserId)) stop('Target Moderator must be a valid UUID if provided.');
    // The keys after the spread matter: the trimmed target replaces the typed one, and the
    // deadline is added as an ISO string in UTC, whatever time zone it was picked in.
    const id = await adminCreateModeratorTask({
      ...form,
      targetUserId,
      deadlineAt: form.deadline.toISOString(),
    });
    tell('Created!', `Task ID: ${id}\n\nStatus: DRAFT. Use "Publish" to fund escrow and make visible to moderators.`);
    // Reached only after the request has succeeded, so a failed one leaves the entries in place
    // for another try. The calls follow each other within one render, so each onChange has to
    // build on the change before it; otherwise just the last field would end up empty.
    for (const name of CLEARED) field(name).onChange('');
    setOpen(false);
  }

  // This return has to stay below the hooks, because React needs them called in the same order
  // whether the form is open or not.
  if (!isOpen) return <Button kind="primary" icon="add" label="Create New Task" onPress={() => setOpen(true)} />;
  return (
    <>
      <Button icon="chevron-up" label="Hide Form" onPress={() => setOpen(false)} />
      <Card>
        <FormField
          maxLength={LONGEST['moderator_tasks.title']}
          label="Title *"
          placeholder="e.g. Verify 50 rental listings"
          {...text('title')}
        />
        <FormField
          kind="area"
          maxLength={LONGEST['moderator_tasks.description']}
          label="Description"
          placeholder="What moderators need to do"
          {...text('description')}
        />
        <FormField
          kind="area"
          label="Instructions (moderator sees this)"
          maxLength={LONGEST['moderator_tasks.instructions']}
          placeholder="Step-by-step instructions"
          {...text('instructions')}
        />
        <AdminCityPicker
          label="City (blank = all cities)"
          disabled={busy}
          selectedCityId={form.cityId}
          onPick={(city) => field('cityId').onChange(city?.id ?? '')}
        />
        <FormField
          label="Target Moderator UUID (blank = any in city)"
          placeholder="Leave empty for all moderators"
          autoCapitalize="none"
          {...text('targetUserId')}
        />
        <MomentField withTime label="Deadline *" disabled={busy} {...field('deadline')} />
        <Row gap={S.md}>
          <FormField
            label="Duration (hours)"
            placeholder="Optional"
            keyboardType="numeric"
            style={{ flex: 1 }}
            {...text('durationHours')}
          />
          <FormField
            label="Max Assignees"
            placeholder="1"
            keyboardType="numeric"
            style={{ flex: 1 }}
            {...text('maxAssignees')}
          />
        </Row>
        <FormField kind="pick" label="Reward Currency" options={CURRENCIES} {...field('rewardCurrency')} />
        <FormField
          label={`Reward Amount * ${form.rewardCurrency === 'MONEY' ? '(in paise, e.g. 50000 = ₹500)' : '(whole NC units)'}`}
          placeholder="e.g. 500"
          keyboardType="numeric"
          {...text('rewardAmount')}
        />
        <SwitchRow
          label="Split equally among assignees"
          disabled={busy}
          style={{ marginHorizontal: -S.xl }}
          {...field('splitEqually')}
        />
        <Button
          kind="primary"
          icon="create-outline"
          label="Create Task (Draft)"
          busy={busy}
          onPress={() => run(create)}
        />
        <AdminText look="meta">Task is created as DRAFT. Use "Publish" to fund escrow and make visible.</AdminText>
      </Card>
    </>
  );
}
