import { useEffect, useRef } from 'react';
import type { FieldSchema, FormSchema, Hints } from '@/constants/jobs/formSchema';
import { InfoNote } from '@/design/basics/InfoNote';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/jobs';
import { COLOR, MODULE, type ModuleKey } from '@/design/theme/theme';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { VoiceField } from '@/shared/speech/VoiceField';
import { BubblePicker, ChipMulti, type Option } from './choices';
import { DocCapture, type StoredDocument } from './DocCapture';
import { type Answers, autofill, computeRequired, isShown, optionsOf, widgetOf, wordsOf } from './formSchema';
import { type PayAnswer, PaySlider } from './PaySlider';

type Host = {
  disabled?: boolean;
  neighborhoods?: { id: string | number; name?: string; label?: string }[];
  userId?: string | null;
};
type Props = Host & {
  schema?: FormSchema | null;
  uiSchema?: Record<string, Hints | undefined>;
  value?: Answers | null;
  /** Gets all the answers. Required ones are only marked: a host that needs them checks for itself. */
  onChange(answers: Answers): void;
  /** Fills the fields of the same names. */
  profile?: Answers | null;
  moduleKey?: ModuleKey;
  accent?: string;
};

/** Draws the questions that operators have set for a job category. */
export function MagicForm({ schema, uiSchema = {}, value, onChange, profile, moduleKey, accent, ...host }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const answers = value ?? {};
  const fillIn = useEffectEvent((questions: FormSchema, known: Answers) => {
    const filled = autofill(questions, answers, known);
    if (Object.keys(filled).length !== Object.keys(answers).length) onChange(filled);
  });
  useEffect(() => {
    if (schema && profile) fillIn(schema, profile);
  }, [schema, profile]);
  // An upload answers long after its press, and must not undo what was answered meanwhile.
  const latest = useRef(answers);
  useEffect(() => {
    latest.current = answers;
  });

  if (!schema?.properties) return <InfoNote text={t('x_magic_form_no_form_schema_available_yet')} />;
  const theme = moduleKey && MODULE[moduleKey];
  const required = computeRequired(schema, answers);
  return (
    <FormAccentProvider
      value={{ accent: accent ?? theme?.dark ?? COLOR.brandDeep, tint: theme?.tint ?? COLOR.brandTint }}
    >
      {Object.entries(schema.properties).map(([key, field]) => {
        const hints = uiSchema[key] ?? {};
        if (!isShown(hints, answers)) return null;
        const { label, help } = wordsOf(key, schema, hints, lang);
        return (
          <Question key={key} {...{ label, help }} required={required.has(key)}>
            <Widget
              {...{ field, hints, label }}
              {...host}
              value={answers[key]}
              onChange={(answer) => onChange({ ...latest.current, [key]: answer })}
            />
          </Question>
        );
      })}
    </FormAccentProvider>
  );
}

type WidgetProps = Host & {
  field: FieldSchema | null;
  hints: Hints;
  label: string;
  value: unknown;
  onChange(answer: unknown): void;
};

function Widget({ field, hints, neighborhoods = [], userId, ...shared }: WidgetProps) {
  const t = useText();
  const { lang } = useLanguage();
  const { value } = shared;
  switch (widgetOf(field, hints)) {
    case 'BubblePicker': {
      const yesOrNo: Option[] = [
        { value: true, label: t('yes'), icon: 'checkmark-circle-outline' },
        { value: false, label: t('no'), icon: 'close-circle-outline' },
      ];
      const others = field?.type === 'boolean' ? yesOrNo : hints['ui:options'];
      return (
        <BubblePicker
          {...shared}
          compact={hints['ui:compact']}
          options={field?.enum ? optionsOf(field.enum, hints, lang) : others}
        />
      );
    }
    case 'ChipMulti':
      return (
        <ChipMulti
          {...shared}
          max={hints['ui:max']}
          options={optionsOf(field?.items?.enum ?? hints['ui:enum'] ?? [], hints, lang)}
        />
      );
    case 'PaySlider':
      return <PaySlider {...shared} value={value as PayAnswer | null} />;
    case 'NeighborhoodPicker':
      return (
        <BubblePicker
          {...shared}
          compact
          options={neighborhoods.map(({ id, name, label }) => ({
            value: String(id),
            label: name || label || String(id),
          }))}
        />
      );
    case 'DocCapture':
      return (
        <DocCapture
          {...shared}
          value={value as StoredDocument | null}
          docType={hints['ui:docType']}
          label={hints['ui:title']}
          userId={userId}
        />
      );
    default:
      return (
        <VoiceField
          {...shared}
          value={value as string | number | null}
          numeric={Boolean(hints['ui:numeric'])}
          maxLength={field?.maxLength ?? 500}
          multiline={hints['ui:multiline'] || (field?.maxLength ?? 0) > 100}
          placeholder={hints['ui:placeholder']}
          lang={hints['ui:lang']}
        />
      );
  }
}
