import type { SkillField } from '@/constants/jobs/skillFields';
import { EXPERIENCE_STEPS, PAY_MODES, PAY_UNITS, SKILL_LEVELS } from '@/constants/jobs/skillVocabulary';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { ChoiceRow } from '../../form/ChoiceRow';
import { BubblePicker, ChipMulti, optionsIn } from '../../form/choices';
import { withTap } from '../../kit/jobsKit';
import type { SkillStepProps } from './skillForm';
import { fieldLabel, fieldsForGroup } from './skillLabels';

type ExplainedProps = { rows: typeof PAY_MODES; value: string; color: string; onChange(value: string): void };

function ExplainedChoices({ rows, value, color, onChange }: ExplainedProps) {
  const { lang } = useLanguage();
  return (
    <Stack role="radiogroup" gap="sm">
      {rows.map((row) => (
        <ChoiceRow
          key={row.value}
          title={row[lang]}
          blurb={row[`blurb_${lang}`]}
          color={color}
          isOn={row.value === value}
          onPress={() => onChange(row.value)}
        />
      ))}
    </Stack>
  );
}

export function AboutStep({ form, change, color }: SkillStepProps) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <>
      <Question label={t('ssx_how_well_do_you_know')}>
        <ExplainedChoices
          rows={SKILL_LEVELS}
          value={form.level}
          color={color}
          onChange={(level) => change({ level })}
        />
      </Question>
      <Question label={t('ssx_how_long_have_you_done')}>
        <BubblePicker
          compact
          options={EXPERIENCE_STEPS.map((step) => ({ value: step.months, label: step[lang] }))}
          value={form.months}
          onChange={(months) => change({ months: months === form.months ? null : months })}
        />
      </Question>
      <Field
        {...NO_AUTOFILL}
        multiline
        maxLength={120}
        label={t('ssx_one_line_about_your_work')}
        placeholder={t('ssx_e_g_12_years_of')}
        hint={`${t('ssx_this_is_the_first_thing')} ${form.headline.length}/120`}
        value={form.headline}
        onChangeText={(headline) => change({ headline })}
      />
      {fieldsForGroup(form.group).map((field) => (
        <GroupQuestion
          key={field.id}
          field={field}
          answer={form.details[field.id]}
          onAnswer={(answer) => change({ details: { ...form.details, [field.id]: answer } })}
        />
      ))}
    </>
  );
}

function GroupQuestion({
  field,
  answer,
  onAnswer,
}: {
  field: SkillField;
  answer: unknown;
  onAnswer(answer: unknown): void;
}) {
  const { lang } = useLanguage();
  const label = fieldLabel(field, lang);
  const options = optionsIn(lang, field.options ?? []);
  if (field.kind === 'text')
    return (
      <Field
        {...NO_AUTOFILL}
        maxLength={160}
        label={label}
        placeholder={field[`placeholder_${lang}`]}
        value={String(answer ?? '')}
        onChangeText={onAnswer}
      />
    );
  if (field.kind === 'toggle')
    return (
      <Tap row gap="md" role="checkbox" selected={answer === true} onPress={withTap(() => onAnswer(answer !== true))}>
        <Icon name={answer === true ? 'checkbox' : 'square-outline'} size={26} color={C.primaryDark} />
        <Text grow weight={700}>
          {label}
        </Text>
      </Tap>
    );
  return (
    <Question label={label}>
      {field.kind === 'chips' ? (
        <ChipMulti {...{ label, options }} value={answer} onChange={onAnswer} />
      ) : (
        <BubblePicker
          compact
          {...{ label, options }}
          value={answer}
          onChange={(value) => onAnswer(value === answer ? null : value)}
        />
      )}
    </Question>
  );
}

export function RateStep({ form, change, color }: SkillStepProps) {
  const t = useText();
  const { lang } = useLanguage();
  const isRange = form.payMode === 'range';
  const amount = (bound: 'least' | 'most', label: string) => (
    <Field
      {...NUMERIC_INPUT}
      label={label}
      suffix="₹"
      placeholder="0"
      value={form[bound]}
      onChangeText={(typed) => change({ [bound]: digitsOnly(typed, { maxLength: 7 }) })}
    />
  );
  return (
    <>
      <ExplainedChoices
        rows={PAY_MODES}
        value={form.payMode}
        color={color}
        onChange={(payMode) => change({ payMode })}
      />
      {form.payMode === 'negotiable' ? (
        <InfoNote text={t('ssx_your_card_will_say_let')} />
      ) : (
        <>
          {amount('least', t(isRange ? 'ssx_from' : 'ssx_amount'))}
          {isRange && amount('most', t('ssx_up_to'))}
          <Question label={t('ssx_charged')}>
            <BubblePicker
              compact
              options={optionsIn(lang, PAY_UNITS)}
              value={form.payUnit}
              onChange={(payUnit) => change({ payUnit })}
            />
          </Question>
        </>
      )}
    </>
  );
}
