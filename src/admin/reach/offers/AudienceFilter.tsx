/*
 * Edits the audience part of an offer form. It holds no state of its own: each control reads one
 * property of the given audience and hands back a whole new audience, which the parent stores. The
 * line beside the heading sums up the same object in words.
 */
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { FormField } from '../../kit/FormField';
import { MODULE_NAMES } from '../../kit/moduleNames';
import { ToggleChips } from '../../kit/ToggleChips';
import { type Audience, audienceOf, summaryOf } from './offerForm';
import { QuizTargetingPicker } from './QuizTargetingPicker';

/**
 * Null and 0 differ: null sets no limit, while 0 is sent by filterOf as a minimum level of 0.
 */
const OFFER_LEVEL_CHOICES = [
  { value: null, label: 'Any' },
  { value: 0, label: 'L0+' },
  { value: 1, label: 'L1+' },
  { value: 2, label: 'L2' },
];
/**
 * The later `contests` key wins over one of the same name in MODULE_NAMES.
 */
const OFFER_MODULE_CHOICES = Object.entries({ ...MODULE_NAMES, contests: 'Contests' }).map(([value, label]) => ({
  value,
  label,
}));
/**
 * Zero stands for no limit, since filterOf leaves out a completeness or balance of 0.
 */
const COMPLETENESS = [0, 25, 50, 75, 100].map((value) => ({ value, label: value ? `≥${value}%` : 'Any' }));
const BALANCES = [0, 50, 100, 250, 500, 1000].map((value) => ({ value, label: String(value || 'Any') }));
const AGE = { keyboardType: 'number-pad', maxLength: 3, style: { flex: 1 } } as const;

export function AudienceFilter({ audience, onChange }: { audience: Audience; onChange(audience: Audience): void }) {
  // Ties a control to one audience property. The type parameter makes value and callback share
  // that property's type, and the spread keeps the other filters.
  const field = <Name extends keyof Audience>(name: Name) => ({
    value: audience[name],
    onChange: (value: Audience[Name]) => onChange({ ...audience, [name]: value }),
  });
  return (
    <>
      <Row gap={S.md}>
        <AdminText heading look="rowTitle">
          Audience filter
        </AdminText>
        <AdminText grow look="small" align="right" lines={2}>
          {summaryOf(audience)}
        </AdminText>
      </Row>
      <QuizTargetingPicker {...field('quiz')} />
      <FormField kind="pick" label="Verification level" options={OFFER_LEVEL_CHOICES} {...field('level')} />
      <FormField
        kind="pick"
        label={`Profile completeness ≥ ${audience.completeness}%`}
        options={COMPLETENESS}
        {...field('completeness')}
      />
      <AdminText size={12} weight={600}>
        Age range
      </AdminText>
      <Row gap={S.md}>
        <FormField {...AGE} placeholder="Min (e.g. 18)" {...field('ageMin')} />
        <FormField {...AGE} placeholder="Max (e.g. 60)" {...field('ageMax')} />
      </Row>
      <ToggleChips label="Has used modules (any of these)" options={OFFER_MODULE_CHOICES} {...field('modules')} />
      <FormField
        kind="pick"
        label={`Minimum NC balance ≥ ${audience.balance} NC`}
        options={BALANCES}
        {...field('balance')}
      />
      <Button kind="ghost" size="sm" label="Clear all filters" onPress={() => onChange(audienceOf())} />
    </>
  );
}
