import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/rentals';
import { titleCase } from '../detail/specs';
import { QUICK_FIELDS, quickFieldFor, quickFieldsOf, quickOptionLabel } from '../quickFields';
import type { Draft } from './rentalForm';
import type { Wizard } from './useRentalForm';

type Props = Pick<Wizard, 'categories'> & {
  draft: Pick<Draft, 'category' | 'subcategory' | 'dynamicSpecs' | 'schema'>;
  change(changes: Pick<Draft, 'dynamicSpecs'>): void;
};

/** Asked as the price itself. */
const RATES = ['daily_rate', 'monthly_rate'];

/** A category's few built-in questions, and those that operators have added, except what its schema has asked already. */
export function QuickFields({ draft, change, categories }: Props) {
  const { category, subcategory, dynamicSpecs, schema } = draft;
  const t = useText();
  const { lang } = useLanguage();
  const isAsked = (key: string) => Boolean(schema?.fields.some((asked) => asked.key === key));
  const answer = (key: string, text: string) => change({ dynamicSpecs: { ...dynamicSpecs, [key]: text } });
  const builtIn = quickFieldsOf(category, subcategory);
  const ofOperators = new Set(categories.parents.find(({ id }) => id === category)?.fields);
  for (const { key } of QUICK_FIELDS[category ?? ''] ?? []) ofOperators.delete(key);
  for (const key of RATES) ofOperators.delete(key);
  return (
    <>
      {builtIn
        .filter(({ key }) => !isAsked(key))
        .map(({ key, label, options, example = '', isNumber }) =>
          options ? (
            <Question key={key} label={t(label)}>
              <ChipChoice
                isNamed
                moduleKey="rentals"
                label={t(label)}
                options={options.map((value) => ({ value, label: quickOptionLabel(value, lang) }))}
                value={dynamicSpecs[key]}
                onChange={(value) => answer(key, value)}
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
              onChangeText={(text) => answer(key, isNumber ? digitsOnly(text, { maxLength: 9 }) : text)}
            />
          ),
        )}
      {[...ofOperators]
        .filter((key) => !isAsked(key))
        .map((key) => (
          <Field
            key={key}
            {...NO_AUTOFILL}
            label={(lang === 'hi' && quickFieldFor(key)?.label_hi) || titleCase(key)}
            maxLength={200}
            value={dynamicSpecs[key] ?? ''}
            onChangeText={(text) => answer(key, text)}
          />
        ))}
    </>
  );
}
