import { useState } from 'react';
import { CATEGORY_CHAT_PROFILES, type HireChatField, OTHERS_PROFILE } from '@/constants/jobs/categoryChatProfiles';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { addRefusedFields } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { showAlert } from '@/platform/alert';
import { getScopingFields, HIRE_COLORS } from './hireChatProfiles';
import { labelIn } from './hireWords';

const DRAWN = ['text', 'chips', 'number'];

addRefusedFields(
  Object.fromEntries(
    [...Object.values(CATEGORY_CHAT_PROFILES), OTHERS_PROFILE]
      .flatMap(({ scopingFields }) => scopingFields)
      .map(({ key, label_en, label_hi }) => [key, { en: label_en, hi: label_hi }]),
  ),
);

type Props = { categoryGroup: string; busy: boolean; onSubmit(answers: Record<string, string>): void };

/** A few questions about the work, whose answers open the conversation. */
export function ScopingForm({ categoryGroup, busy, onSubmit }: Props) {
  const t = useText();
  const [answers, setAnswers] = useState<Record<string, string>>({});
  const fields = getScopingFields(categoryGroup).filter(({ type }) => DRAWN.includes(type));

  function handleSubmit() {
    if (fields.some(({ key, required }) => required && !answers[key]?.trim())) {
      return showAlert('', t('hcx_please_fill_required_fields'));
    }
    onSubmit(answers);
  }

  return (
    <Scroll>
      <Stack gap={16} pad={16}>
        <Text heading size="h2" weight={800}>
          {t('hcx_tell_us_what_you_need')}
        </Text>
        {fields.map((field) => (
          <Question
            key={field.key}
            field={field}
            value={answers[field.key] ?? ''}
            onChange={(answer) => setAnswers((given) => ({ ...given, [field.key]: answer }))}
          />
        ))}
        <Button
          size="large"
          icon="chatbubbles"
          color={HIRE_COLORS.primary}
          label={t('hcx_start_chat')}
          busy={busy}
          onPress={handleSubmit}
        />
      </Stack>
    </Scroll>
  );
}

function Question({ field, value, onChange }: { field: HireChatField; value: string; onChange(answer: string): void }) {
  const { lang } = useLanguage();
  const label = labelIn(field, lang);
  const typed = {
    label,
    value,
    required: field.required,
    placeholder: (lang === 'hi' && field.placeholder_hi) || field.placeholder_en,
  };
  if (field.type === 'text') {
    return (
      <Field
        {...NO_AUTOFILL}
        {...typed}
        multiline={field.key.includes('desc')}
        maxLength={500}
        onChangeText={onChange}
      />
    );
  }
  if (field.type === 'number') {
    return (
      <Field
        {...NUMERIC_INPUT}
        {...typed}
        boxStyle={{ width: 120 }}
        maxLength={6}
        onChangeText={(text) => onChange(digitsOnly(text))}
      />
    );
  }
  return (
    <Stack gap={6}>
      <GroupLabel>{label}</GroupLabel>
      <Row wrap gap={8} role="radiogroup" aria-label={label}>
        {field.options?.map((option) => (
          <Chip
            key={option.value}
            role="radio"
            label={labelIn(option, lang)}
            icon={option.icon}
            active={option.value === value}
            activeColor={option.color ?? HIRE_COLORS.primary}
            onPress={() => onChange(option.value)}
          />
        ))}
      </Row>
    </Stack>
  );
}
