import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/rentals';
import { QUICK_FIELDS, quickOptionLabel } from '../quickFields';
import type { Wizard } from './useRentalForm';

/** A category's few built-in questions, except those that its schema has asked already. */
export function QuickFields({ draft: { category, dynamicSpecs, schema }, change }: Pick<Wizard, 'draft' | 'change'>) {
  const t = useText();
  const { lang } = useLanguage();
  const fields = (QUICK_FIELDS[category ?? ''] ?? []).filter(
    ({ key }) => !schema?.fields.some((asked) => asked.key === key),
  );
  return fields.map(({ key, label, options, example = '', isNumber }) => {
    const answer = (text: string) => change({ dynamicSpecs: { ...dynamicSpecs, [key]: text } });
    return options ? (
      <Question key={key} label={t(label)}>
        <ChipChoice
          isNamed
          moduleKey="rentals"
          label={t(label)}
          options={options.map((value) => ({ value, label: quickOptionLabel(value, lang) }))}
          value={dynamicSpecs[key]}
          onChange={answer}
        />
      </Question>
    ) : (
      <Field
        key={key}
        {...(isNumber ? NUMERIC_INPUT : NO_AUTOFILL)}
        label={t(label)}
        placeholder={t('ar_for_example', { example })}
        maxLength={200}
        value={dynamicSpecs[key] ?? ''}
        onChangeText={(text) => answer(isNumber ? digitsOnly(text, { maxLength: 9 }) : text)}
      />
    );
  });
}
