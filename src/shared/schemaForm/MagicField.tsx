/*
 * Draws one question of a form that is described by data. `MagicField` shows the label, a
 * microphone where asked for, and a note, and leaves the input to `AnswerInput`, which picks a
 * component by the field's type. The answer isn't stored here: it comes in as `answer`, and the
 * inputs report changes through `onChange` as a boolean, a number, a string or an array of
 * options. The range check in `MagicField` affects only the note and its colour; it holds no
 * answer back.
 */
import { Switch } from 'react-native';
import { Chip } from '@/design/basics/Chip';
import { Field, type FieldProps } from '@/design/basics/Field';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { questionAloud } from '@/design/language/aloud';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/listingForms';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type Answer, isUnfilled, type MagicFormField } from '@/lib/items/formFields';
import { Counter } from './Counter';
import { useFormColors } from './useFormColors';

type InputProps = { field: MagicFormField; answer: Answer | undefined; onChange: (answer: Answer) => void };
type Props = InputProps & { error?: string; onVoicePress?: () => void };

/** One question: its label, the input for its type, and its error or hint. */
export function MagicField({ error, onVoicePress, ...input }: Props) {
  const t = useText();
  const { accent, tint } = useFormColors();
  const { label = '', required, help, type, min, max } = input.field;
  // A missing bound leaves false in its place, which is filtered out below. Comparing with null
  // keeps a bound of 0.
  const bounds = [min != null && t('x_magic_form_min', { n: min }), max != null && t('x_magic_form_max', { n: max })];
  // Only a number field words its limits. For other types this is '', so the range check below
  // marks nothing.
  const limits = type === 'number' ? bounds.filter(Boolean).join('  ·  ') : '';
  // An optional answer holds nobody up, but can still not be meant.
  const number = isUnfilled(input.answer) ? Number.NaN : Number(input.answer);
  // A missing bound is replaced by the number itself, which is neither below nor above itself.
  // With 1 to 10, an answer of 12 is above 10 and the limits turn into the warning; an error from
  // the host goes before them.
  const wrong = error || ((number < (min ?? number) || number > (max ?? number)) && limits);
  // A number within its range shows the help text, or its limits as a muted hint where there is
  // none.
  const note = wrong || help || limits;

  return (
    <Asked name={input.field.key} style={{ flex: 1, gap: 6 }}>
      <Row gap="sm">
        {/* What is typed or switched has it as its name. */}
        <GroupLabel grow lines={2} required={required} {...(!type?.endsWith('select') && { 'aria-hidden': true })}>
          {label}
        </GroupLabel>
        {onVoicePress && (
          <Tap
            center
            radius={RADIUS.chip}
            background={tint}
            label={t('x2_magic_form_speak_your_answer_for', { label })}
            onPress={onVoicePress}
          >
            <Icon name="mic" color={accent} />
          </Tap>
        )}
      </Row>
      <AnswerInput {...input} />
      {note ? (
        <Text accessibilityLiveRegion="polite" size="meta" leading={1.4} tone={wrong ? 'danger' : 'muted'}>
          {note}
        </Text>
      ) : null}
    </Asked>
  );
}

function AnswerInput(props: InputProps) {
  const { field, answer, onChange } = props;
  switch (field.type) {
    case 'boolean':
      return <YesOrNo {...props} />;
    case 'select':
    case 'multiselect':
      return <ChipSelect {...props} />;
    case 'counter':
      // Without bounds of its own the field counts from 0 to 999. Deleting the digits sends '', so
      // the answer becomes empty instead of falling to the minimum.
      return (
        <Counter
          name={field.label ?? ''}
          value={answer}
          min={field.min ?? 0}
          max={field.max ?? 999}
          step={field.step}
          digits={5}
          onChange={onChange}
          onEmptied={() => onChange('')}
        />
      );
    // A field with no type, or one without a case above, is asked as typed text.
    default:
      return <TypedAnswer {...props} />;
  }
}

function YesOrNo({ field, answer, onChange }: InputProps) {
  const t = useText();
  const { accent } = useFormColors();
  // Only true is on. A question not answered yet looks like a no, but no answer is sent until
  // somebody switches it.
  const isOn = answer === true;
  // The toolkit's browser form has a colour of its own for a thumb that is on.
  const inBrowsers = { activeThumbColor: COLOR.surface };
  return (
    <Row gap="md">
      <Switch
        accessibilityLabel={field.label}
        value={isOn}
        onValueChange={onChange}
        trackColor={{ true: accent, false: COLOR.faint }}
        thumbColor={COLOR.surface}
        {...inBrowsers}
      />
      <Tap role="none" grow justify="center" onPress={() => onChange(!isOn)}>
        <Text weight={700}>{t(isOn ? 'yes' : 'no')}</Text>
      </Tap>
    </Row>
  );
}

function ChipSelect({ field, answer, onChange }: InputProps) {
  const { accent } = useFormColors();
  const { lang } = useLanguage();
  const isMulti = field.type === 'multiselect';
  // Before the first choice the answer is no array, and nothing counts as chosen.
  const chosen = Array.isArray(answer) ? answer : [];
  return (
    <Row
      wrap
      gap="sm"
      role={isMulti ? 'group' : 'radiogroup'}
      aria-label={questionAloud(field.label ?? '', field.required)}
    >
      {field.options?.map((option, place) => {
        const isOn = isMulti ? chosen.includes(option) : answer === option;
        // Options stand in the order they were chosen: from [A, B], pressing A gives [B], and
        // pressing it again gives [B, A]. The host's array isn't changed, as both ways build a new
        // one.
        const toggled = isOn ? chosen.filter((other) => other !== option) : [...chosen, option];
        return (
          <Chip
            key={option}
            role={isMulti ? 'checkbox' : 'radio'}
            label={(lang === 'hi' && field.options_hi?.[place]) || option}
            icon={isMulti && isOn ? 'checkmark' : undefined}
            active={isOn}
            activeColor={accent}
            onPress={() => onChange(isMulti ? toggled : isOn ? '' : option)}
          />
        );
      })}
    </Row>
  );
}

function typingOf({ type, label, placeholder, unit, min, max }: MagicFormField): FieldProps {
  const numeric = { keyboardType: 'numeric', maxLength: 12 } as const;
  // Bounds of 1 and 10 give the placeholder 1–10; with one of them missing it is 0.
  const range = min != null && max != null ? `${min}–${max}` : '0';
  if (type === 'money') return { ...numeric, placeholder: placeholder ?? '0', suffix: unit ?? '₹' };
  if (type === 'number') return { ...numeric, placeholder: placeholder ?? range, suffix: unit };
  // Ten characters are just what the format needs. The date stays text and isn't checked here.
  if (type === 'date') return { keyboardType: 'numbers-and-punctuation', maxLength: 10, placeholder: 'YYYY-MM-DD' };
  if (type === 'textarea')
    return { multiline: true, numberOfLines: 4, maxLength: 1000, placeholder: placeholder ?? label };
  return { maxLength: 200, placeholder: placeholder ?? label, suffix: unit };
}

function TypedAnswer({ field, answer, onChange }: InputProps) {
  // Numbers travel as strings too: '1,200 km' is cut to '1200' before it is sent, and `MagicField`
  // converts it for its range check.
  const isNumeric = field.type === 'money' || field.type === 'number';
  return (
    <Field
      {...NO_AUTOFILL}
      {...typingOf(field)}
      size="title"
      accessibilityLabel={field.label}
      required={field.required}
      value={String(answer ?? '')}
      onChangeText={(text) => onChange(isNumeric ? text.replace(/[^\d.-]/g, '') : text)}
    />
  );
}
