/*
 * Draws the wizard's question steps: the kind of work, the basics, and the role with its further
 * questions. Each step shows values from the form and reports edits through change, which merges
 * them in the parent. The choices depend on each other: another kind clears the role and the
 * answers, and another role clears the years. StepRoleAndExtras also loads the worker's existing
 * skills, to fill in the years for a role that is already on the card.
 */
import { type ReactNode, useEffect, useState } from 'react';
import {
  AVAILABLE_FOR_OPTIONS,
  LANGUAGE_OPTIONS,
  TRAVEL_OPTIONS,
  WORK_HOURS_OPTIONS,
} from '@/constants/jobs/skillVocabulary';
import { getMeta, META_CATEGORIES, type MetaCategory } from '@/constants/jobs/workerMetaCategories';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { InfoNote } from '@/design/basics/InfoNote';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { SPACE } from '@/design/theme/theme';
import { v3GetMyTraits } from '@/lib/api/jobs/workerTraits';
import { useItem } from '@/lib/loading/useItem';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { ChoiceRow } from '../../form/ChoiceRow';
import { BubblePicker, ChipMulti, optionsIn } from '../../form/choices';
import { Muted } from '../../people/cardParts';
import { fieldIcon } from './wizardIcons';
import { isAnswered, questionOf, roleOptions, type WizardStepProps, yearsField, yearsOnCard } from './workerForm';

export const StepHeading = ({ title, lead }: { title: string; lead: string }) => (
  <Stack>
    <FormHeading text={title} />
    <Muted text={lead} />
  </Stack>
);

/**
 * Frames one question with its icon and title. The name is passed to Asked to identify the
 * question, so it should match the form key or field key that the question is about.
 */
function Ask({ name, icon, title, children }: { name: string; icon: Glyph; title: string; children: ReactNode }) {
  return (
    <Asked name={name} style={{ gap: SPACE.sm }}>
      <Row gap="sm">
        <Icon name={icon} size={18} />
        <Text grow weight={800}>
          {title}
        </Text>
      </Row>
      {children}
    </Asked>
  );
}

export function StepPickMeta({ form, change }: WizardStepProps) {
  const t = useText();
  const { lang } = useLanguage();
  // Role and answers belong to one kind of work, so choosing another kind resets both in the same
  // change. Pressing the kind that is already chosen does nothing, or it would wipe the answers.
  return (
    <>
      <StepHeading title={t('wpc_what_work')} lead={t('wpc_pick_one_add_later')} />
      <Stack role="radiogroup" gap="sm">
        {META_CATEGORIES.map(({ key, label, description, icon, color }) => (
          <ChoiceRow
            key={key}
            title={label[lang]}
            blurb={description[lang]}
            left={<IconTile name={`${icon}-outline`} size={48} color={color} />}
            color={color}
            isOn={key === form.workType}
            onPress={() => key !== form.workType && change({ workType: key, role: null, answers: {} })}
          />
        ))}
      </Stack>
    </>
  );
}

export function StepBasics({ form, change }: WizardStepProps) {
  const t = useText();
  const { lang } = useLanguage();
  // Undefined without a chosen kind, and then the lead uses the wording that names none.
  const label = getMeta(form.workType)?.label[lang];
  return (
    <>
      <StepHeading
        title={t('wpc_your_basics')}
        lead={label ? t('wpc_quick_info_for', { label }) : t('wpc_quick_info')}
      />
      <Ask name="languages" icon="language-outline" title={t('wpc_languages_you_speak')}>
        <ChipMulti options={LANGUAGE_OPTIONS} value={form.languages} onChange={(languages) => change({ languages })} />
      </Ask>
      <Ask name="workHours" icon="time-outline" title={t('wpc_when_you_work')}>
        <BubblePicker
          compact
          options={optionsIn(lang, WORK_HOURS_OPTIONS)}
          value={form.workHours}
          onChange={(workHours) => change({ workHours })}
        />
      </Ask>
      <Ask name="travel" icon="navigate-outline" title={t('wpc_how_far')}>
        <BubblePicker
          compact
          options={optionsIn(lang, TRAVEL_OPTIONS)}
          value={form.travel}
          onChange={(travel) => change({ travel })}
        />
      </Ask>
      <Ask name="availableFor" icon="briefcase-outline" title={t('wpc_what_looking_for')}>
        <ChipMulti
          options={optionsIn(lang, AVAILABLE_FOR_OPTIONS)}
          value={form.availableFor}
          onChange={(availableFor) => change({ availableFor })}
        />
      </Ask>
    </>
  );
}

/**
 * Asks for the role first and shows the kind's other questions once there is one, because their
 * wording can depend on the role.
 */
export function StepRoleAndExtras({ form, change, meta }: WizardStepProps & { meta: MetaCategory }) {
  const t = useText();
  const { lang } = useLanguage();
  const { role, answers } = form;
  // The roles fill several screens. They fold away once one is picked, or nobody would see the questions below.
  const [isPicking, setPicking] = useState(!role);
  // Only the item is read: while it loads, or if it fails, skills is undefined and the years are
  // simply left for the worker to answer.
  const skills = useItem([], async () => (await v3GetMyTraits()).skills).item;
  // As an effect event it sees the current answers and role without making the effect run again at
  // each edit.
  const fillInYears = useEffectEvent(() => {
    const years = yearsField(meta);
    // Fills a gap only, so years that the worker has entered are kept. Kinds without a years
    // field, and skills that haven't loaded, are passed over.
    if (years && skills && !isAnswered(answers[years.key]))
      change({ answers: { ...answers, ...yearsOnCard(meta, role, skills) } });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each role, as soon as the card is known
  useEffect(() => fillInYears(), [role, skills]);
  // When folded, the list keeps just the chosen role, so the answer stays in view.
  const roles = roleOptions(meta, lang).filter(({ value }) => isPicking || value === role);
  return (
    <>
      <StepHeading title={meta.label[lang]} lead={meta.blurb[lang]} />
      <Ask name="role" icon="person-outline" title={t('wpc_your_specific_role')}>
        <Muted text={t('wpc_pick_one_add_later')} />
        <BubblePicker
          compact
          options={roles}
          value={role}
          onChange={(picked) => {
            // The years are those of one role.
            const years = picked !== role && yearsField(meta);
            // Years entered for one role would be wrong for the next, so they are blanked. The
            // change of role then runs the effect above, which can fill in the new role's years.
            // Picking the same role again keeps the answers as they are.
            change({ role: picked, answers: years ? { ...answers, [years.key]: '' } : answers });
            // A press in the open list folds it, and a press on the single role that remains opens
            // it again.
            setPicking(!isPicking);
          }}
        />
        {!isPicking && (
          <Button
            look="text"
            padX={0}
            color={meta.color}
            icon="swap-horizontal"
            label={t('wpc_other_role')}
            onPress={() => setPicking(true)}
            style={{ alignSelf: 'flex-start' }}
          />
        )}
      </Ask>
      {role ? (
        meta.fields.map((field) => {
          // Worded for the role, and used both as the visible title and as the widget's label.
          const title = questionOf(field, role, lang);
          const widget = {
            label: title,
            options: optionsIn(lang, field.options),
            value: answers[field.key],
            // The other answers are spread in because the parent replaces answers as a whole. A
            // chip field gives a list and a bubble field a single string.
            onChange: (answer: string | string[]) => change({ answers: { ...answers, [field.key]: answer } }),
          };
          return (
            <Ask key={field.key} name={field.key} icon={fieldIcon(field.key)} title={title}>
              {field.widget === 'ChipMulti' ? <ChipMulti {...widget} /> : <BubblePicker<string> compact {...widget} />}
            </Ask>
          );
        })
      ) : (
        <InfoNote text={t('wpc_pick_role_hint')} />
      )}
    </>
  );
}
