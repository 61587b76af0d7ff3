/*
 * Holds a new campaign as form state and sends it off as a draft. The values start from one blank
 * object, are edited through field(name), and also feed an escrow figure shown under the reward,
 * so the admin sees the cost before creating anything. The create step goes through the caller's
 * write, whose busy flag drives the submit button. After a successful send the texts are emptied
 * and the form folds back into its opening button.
 */
import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminCreateTaskCampaign } from '@/lib/api/admin/taskCampaigns';
import {
  REWARD_MODES,
  type RewardMode,
  TASK_MODULES,
  type TaskAudience,
  type TaskType,
} from '@/lib/api/moderation/campaignRecords';
import { rightDate } from '@/lib/clock';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { asNumber, credits } from '../../kit/formats';
import { SwitchRow } from '../../kit/SwitchRow';
import { useForm } from '../../kit/useForm';
import { MomentField } from './MomentField';
import { budgetForRow } from './taskFormats';
import type { ListWrite } from './useListWrite';

/**
 * `as const` keeps each value a literal such as 'MODERATOR' instead of a plain string, so a picked
 * value fits the narrow type that chooseAudience takes.
 */
const AUDIENCES = [
  { value: 'MODERATOR', label: 'Moderators' },
  { value: 'USER', label: 'Users' },
] as const;
const TASK_TYPES = [
  { value: 'CREATE_ENTRIES', label: 'Post entries' },
  { value: 'REPORT_BAD_POSTS', label: 'Find bad posts' },
  { value: 'CUSTOM', label: 'Custom' },
] as const;
/**
 * The cast widens key to string because moduleKey in the form is a plain string, inferred from its
 * starting value 'rental'. MODES needs no cast, since rewardMode is typed as RewardMode.
 */
const MODULES = TASK_MODULES.map(({ key, label }) => ({ value: key as string, label }));
const MODES = REWARD_MODES.map(({ key, label }) => ({ value: key, label }));

/**
 * A function rather than a constant, so the end date is counted from when the form mounts, not
 * from when the module loads. Counts and amounts are strings because they are bound to text
 * inputs. The casts on audience, taskType and rewardMode stop them from widening to string.
 */
function blankCampaign() {
  const endsAt = rightDate();
  // setMonth carries surplus days over: 15 March gives 15 April, while 31 January gives 3 March in
  // a year with a 28-day February. The time of day stays that of the mount until a day is picked
  // in MomentField.
  endsAt.setMonth(endsAt.getMonth() + 1);
  return {
    audience: 'MODERATOR' as TaskAudience,
    taskType: 'CREATE_ENTRIES' as TaskType,
    moduleKey: 'rental',
    title: '',
    description: '',
    instructions: '',
    cityId: '',
    targetCount: '5',
    maxAssignees: '10',
    endsAt,
    rewardMode: 'PROPORTIONAL' as RewardMode,
    rewardAmount: '',
    minLevel: '',
    autoTrack: true,
    requireVerification: true,
  };
}

/** The button that opens the form, and the form. Closing it keeps what was typed. */
export function CampaignForm({ write }: { write: ListWrite }) {
  const [isOpen, setOpen] = useState(false);
  // The function itself is passed, so React calls it once on mount and useForm gets the same
  // starting object on each render.
  const [blank] = useState(blankCampaign);
  const { form, field } = useForm(blank);
  // For display: with a reward of 100, 5 targets and 10 participants, PER_UNIT gives 100 × 5 × 10
  // = 5000, and a per-person mode gives 100 × 1 × 10 = 1000. A count that reads as 0 falls back to
  // 1 target or 10 participants in this figure alone; create sends the form's own values.
  const escrow = budgetForRow({
    reward_mode: form.rewardMode,
    reward_amount: asNumber(form.rewardAmount),
    target_count: asNumber(form.targetCount) || 1,
    max_assignees: asNumber(form.maxAssignees) || 10,
  });

  // Placed after the spread of field('audience') in the markup, so it replaces that field's own
  // onChange. Going from moderators with REPORT_BAD_POSTS to users moves the type to
  // CREATE_ENTRIES; going back to moderators leaves it there.
  function chooseAudience(audience: TaskAudience) {
    field('audience').onChange(audience);
    // Only moderators can report posts so.
    if (audience === 'USER' && form.taskType === 'REPORT_BAD_POSTS') field('taskType').onChange('CREATE_ENTRIES');
  }

  async function create() {
    // A level typed for users stays in the form after a switch to moderators, though its input is
    // hidden. Checking the audience here keeps that leftover out of userFilters. A typed "0"
    // counts as a level, a blank one does not.
    const hasLevel = form.audience === 'USER' && form.minLevel.trim() !== '';
    // The keys after the spread win over the form's values. moduleKey must be nulled for CUSTOM
    // because the form still holds the last module, 'rental' at first, while its picker is hidden.
    // If this call rejects, the lines below are skipped and the form stays open with its text.
    await adminCreateTaskCampaign({
      ...form,
      moduleKey: form.taskType === 'CUSTOM' ? null : form.moduleKey,
      endsAt: form.endsAt.toISOString(),
      userFilters: hasLevel ? { min_verification_level: Number(form.minLevel) } : {},
    });
    tell('Created', 'Campaign saved as DRAFT. Publish it to fund escrow and open enrollment.');
    // Audience, type, city, counts, end date and reward mode are kept, so a similar campaign can
    // be entered next with new texts and a new amount.
    for (const name of ['title', 'description', 'instructions', 'rewardAmount'] as const) field(name).onChange('');
    setOpen(false);
  }

  // This return must stay below the hooks, which React needs in the same order on each render. The
  // component remains mounted while folded, and that is what preserves the form state.
  if (!isOpen) return <Button kind="primary" icon="add" label="New task campaign" onPress={() => setOpen(true)} />;
  return (
    <>
      <Button icon="chevron-up" label="Hide form" onPress={() => setOpen(false)} />
      <Card>
        <FormField
          kind="pick"
          label="Who is this task for?"
          options={AUDIENCES}
          {...field('audience')}
          onChange={chooseAudience}
        />
        <FormField kind="pick" label="Task type" options={TASK_TYPES} {...field('taskType')} />
        {form.taskType !== 'CUSTOM' && (
          <FormField kind="pick" label="Module" options={MODULES} {...field('moduleKey')} />
        )}
        <FormField
          maxLength={LONGEST['task_campaigns.title']}
          label="Title *"
          placeholder='e.g. "List 5 rentals in your city this month"'
          {...field('title')}
        />
        <FormField
          kind="area"
          label="Description (participants see this)"
          maxLength={LONGEST['task_campaigns.description']}
          placeholder="What & why"
          {...field('description')}
        />
        <FormField
          kind="area"
          label="Instructions"
          maxLength={LONGEST['task_campaigns.instructions']}
          placeholder="Quality rules. Bad entries get rejected & may be penalized."
          {...field('instructions')}
        />
        <AdminCityPicker
          label="City (empty = all cities)"
          selectedCityId={form.cityId}
          onPick={(city) => field('cityId').onChange(city?.id ?? '')}
        />
        <Row gap={S.md}>
          <FormField label="Target count" keyboardType="numeric" style={{ flex: 1 }} {...field('targetCount')} />
          <FormField label="Max participants" keyboardType="numeric" style={{ flex: 1 }} {...field('maxAssignees')} />
        </Row>
        <MomentField label="Ends at" {...field('endsAt')} />
        <FormField
          kind="pick"
          label="Reward mode"
          options={MODES}
          help={REWARD_MODES.find(({ key }) => key === form.rewardMode)?.hint}
          {...field('rewardMode')}
        />
        {form.rewardMode !== 'NONE' && (
          <FormField
            label={form.rewardMode === 'PER_UNIT' ? 'NC per verified entry' : 'NC per participant (full completion)'}
            placeholder="e.g. 100"
            keyboardType="numeric"
            help={`Escrow needed at publish: ${credits(escrow)} (unused part auto-refunds at settlement)`}
            {...field('rewardAmount')}
          />
        )}
        {form.audience === 'USER' && (
          <FormField
            label="Min verification level (scam-guard, default 1 for paid tasks)"
            placeholder="0–3"
            keyboardType="numeric"
            {...field('minLevel')}
          />
        )}
        <Stack style={{ marginHorizontal: -S.xl }}>
          <SwitchRow label="Auto-track new entries" {...field('autoTrack')} />
          <SwitchRow label="Admin must verify each entry" {...field('requireVerification')} />
        </Stack>
        <Button kind="primary" label="Create draft" busy={write.busy} onPress={() => write.run(create)} />
      </Card>
    </>
  );
}
