import { useState } from 'react';
import { Keyboard } from 'react-native';
import { FORM_NO_AUTOFILL } from '@/design/basics/inputPresets';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { FormHeading } from '@/design/forms/FormHeading';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import { v3SaveSkill, type WorkerSkill } from '@/lib/api/jobs/workerSkills';
import { groupColor, groupShort, roleShort } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { GhostButton, PrimaryButton } from '../../kit/jobsKit';
import { Muted } from '../../people/cardParts';
import { AboutStep, RateStep } from './detailSteps';
import { rateGap, type SkillForm, skillFormOf, skillRecordOf } from './skillForm';
import { GroupStep, RoleStep } from './workSteps';

const STEPS = [
  { question: 'ssx_what_kind_of_work_do', lead: 'ssx_pick_the_trade_you_work' },
  { question: 'ssx_what_exactly_do_you_do', lead: 'ssx_pick_the_role_that_fits' },
  { question: 'ssx_about_this_work', lead: 'ssx_whatever_you_fill_in_is' },
  { question: 'ssx_your_rate', lead: 'ssx_or_just_say_you_d' },
] as const;
const [GROUP, ROLE, ABOUT, RATE] = [0, 1, 2, 3];

type Props = { skill?: WorkerSkill | null; existingSkills: WorkerSkill[]; onDone(): void; onCancel(): void };

/** Adds a kind of work to the worker's card, or changes one. It takes the place of the screen that shows it. */
export function SkillSheet({ skill, existingSkills, onDone, onCancel }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  // A skill's ratings belong to its role, so that can't be changed.
  const firstStep = skill ? ABOUT : GROUP;
  const [step, setStep] = useState(firstStep);
  const [form, setForm] = useState(() => skillFormOf(skill));
  const change = (changes: Partial<SkillForm>) => setForm((before) => ({ ...before, ...changes }));
  const save = useAction(
    async () => {
      const gap = rateGap(form);
      if (gap) return showAlert('', t(gap));
      await v3SaveSkill(skillRecordOf(form, skill));
      onDone();
    },
    { failed: t('ssx_could_not_save') },
  );

  function go(next: number, changes: Partial<SkillForm> = {}) {
    Keyboard.dismiss();
    change(changes);
    setStep(next);
  }
  const back = () => (step === firstStep ? onCancel() : go(step - 1));
  useHardwareBack(back);

  const color = groupColor(form.group);
  const { question, lead } = STEPS[step] ?? STEPS[0];
  const taken = existingSkills.filter((other) => other.category_group === form.group).map(({ role }) => role);
  return (
    <Screen
      // Each step begins at its top.
      key={step}
      title={t(skill ? 'ssx_edit_this_work' : 'ssx_add_work_you_do')}
      subtitle={[groupShort(form.group, lang), roleShort(form.role, lang)].filter(Boolean).join(' · ')}
      onBack={back}
      background={COLOR.surface}
      pad={0}
      gap={0}
      scrollProps={{ keyboardDismissMode: 'on-drag' }}
      footer={
        step === RATE ? (
          <PrimaryButton
            icon="checkmark"
            label={t(skill ? 'ssx_save_changes' : 'ssx_add_to_my_card')}
            loading={save.busy}
            onPress={save.run}
            style={{ flex: 1 }}
          />
        ) : (
          <>
            {step === ABOUT && <GhostButton label={t('ssx_skip')} onPress={() => go(RATE)} style={{ flex: 1 }} />}
            <PrimaryButton
              icon="arrow-forward"
              label={t('ssx_continue')}
              disabled={!(step === GROUP ? form.group : form.role)}
              onPress={() => go(step + 1)}
              style={{ flex: 2 }}
            />
          </>
        )
      }
    >
      <Stack {...FORM_NO_AUTOFILL} pad="lg" gap="lg">
        <ProgressBar percent={(step + 1) * 25} color={color} label={t('wpc_step_of', { step: step + 1 })} />
        <Stack>
          <FormHeading text={t(question)} />
          <Muted text={t(lead)} />
        </Stack>
        <FormAccentProvider value={{ accent: C.primaryDark, tint: C.primarySoft }}>
          {step === GROUP && (
            <GroupStep
              chosen={form.group}
              onChoose={(group) => go(ROLE, group === form.group ? {} : { group, role: null, details: {} })}
            />
          )}
          {step === ROLE && form.group && (
            <RoleStep group={form.group} chosen={form.role} taken={taken} onChoose={(role) => go(ABOUT, { role })} />
          )}
          {step === ABOUT && <AboutStep {...{ form, change, color }} />}
          {step === RATE && <RateStep {...{ form, change, color }} />}
        </FormAccentProvider>
      </Stack>
    </Screen>
  );
}
