/*
 * Draws the filters of a job or worker search as groups of chips, without keeping any filters
 * itself. They come in as `value`, a tap builds a changed copy, and `onChange` hands that to the
 * caller, who must pass it back before the chips change. Small helpers make the chips: one for a
 * yes or no, one for lists and one for a single choice. The mode decides which groups appear and
 * whether pay and experience act as a lower or an upper limit. The footer resets and applies
 * through the caller as well.
 */
import type { ReactNode } from 'react';
import { BENEFIT_OPTIONS, JOB_TYPES, PAY_UNIT_OPTIONS, WORK_HOUR_OPTIONS } from '@/constants/jobs/cardOptions';
import { getOptionLabel, type LabelledOption } from '@/constants/jobs/jobOption';
import {
  EXPERIENCE_LEVELS,
  LANGUAGE_OPTIONS,
  leastMonthsOf,
  QUALIFICATION_OPTIONS,
  SKILL_LEVELS,
} from '@/constants/jobs/workerOptions';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { formatRupees } from '@/lib/values/numbers';
import { Chip, GhostButton, PrimaryButton, S, T } from '../kit/jobsKit';
import { type JobMode, modeOf } from '../kit/mode';
import { foundText } from './foundText';
import { countActiveFilters, DISTANCE_STEPS_KM, type JobSearchFilters, payStepsOf } from './jobFilters';

/**
 * Names of the filters whose type fits `Value`, so that a chip helper can't be given a field of
 * the wrong kind. `FieldOf<boolean>` comes to urgentOnly, verifiedOnly, availableNow and
 * hideApplied.
 */
type FieldOf<Value> = {
  [Name in keyof JobSearchFilters]: JobSearchFilters[Name] extends Value ? Name : never;
}[keyof JobSearchFilters];
type Choice<Value> = { value: Value; label: string; icon?: Glyph };

type Props = {
  visible: boolean;
  mode: JobMode;
  value: JobSearchFilters;
  /** How many match `value`; null where that isn't known. */
  resultCount: number | null;
  /**
   * While true, the apply button says that it is counting, whatever `resultCount` holds.
   */
  counting: boolean;
  /** Without one, a distance filters nothing. */
  hasPosition: boolean;
  /**
   * Gets the complete filters after a change, not only the field that changed.
   */
  onChange: (filters: JobSearchFilters) => void;
  onApply: () => void;
  onReset: () => void;
  onClose: () => void;
};

function Group({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) {
  return (
    <Stack role="group" aria-label={title} gap={S.sm}>
      <GroupLabel {...T.cardTitle} size={14}>
        {title}
      </GroupLabel>
      {hint ? <Text {...T.meta}>{hint}</Text> : null}
      <Row wrap gap={S.sm}>
        {children}
      </Row>
    </Stack>
  );
}

export function JobFilterSheet({
  visible,
  mode,
  value: filters,
  resultCount,
  counting,
  hasPosition,
  onChange,
  onApply,
  onReset,
  onClose,
}: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { isHire, side, sought } = modeOf(mode);
  // Fields that change together must go in one call. A second call in the same render would start
  // from the old `filters` again and drop the first change.
  const set = (change: Partial<JobSearchFilters>) => onChange({ ...filters, ...change });
  // The lookup takes a list and a value, so the option is wrapped in a list of its own.
  const labelOf = (option: LabelledOption) => getOptionLabel([option], option.value, lang);
  const plain = (option: LabelledOption) => ({ value: option.value, label: labelOf(option) });
  const withIcon = (option: LabelledOption & { icon: Glyph }) => ({ ...plain(option), icon: option.icon });
  const withEmoji = (option: LabelledOption & { emoji?: string }) => ({
    value: option.value,
    label: `${option.emoji} ${labelOf(option)}`,
  });

  const flag = (field: FieldOf<boolean>, text: TextKey) => (
    <Chip label={t(text)} active={filters[field]} onPress={() => set({ [field]: !filters[field] })} />
  );

  // Chips for a filter that may hold several values at once. A tap makes a new array instead of
  // changing the old one, as the caller still holds that. With ['a'] chosen, tapping b gives ['a',
  // 'b'], and tapping a after that leaves ['b']. An empty list means no restriction.
  const several = (field: FieldOf<string[]>, choices: Choice<string>[]) =>
    choices.map(({ value, ...chip }) => {
      const isOn = filters[field].includes(value);
      const next = isOn ? filters[field].filter((other) => other !== value) : [...filters[field], value];
      return <Chip key={value} {...chip} active={isOn} onPress={() => set({ [field]: next })} />;
    });

  // Chips for a filter that holds one value or null. A chip for null comes first, and tapping the
  // chosen chip again also goes back to null, so a choice can be undone in two ways.
  const one = (
    field: FieldOf<string | number | null>,
    choices: Choice<string | number>[],
    none: TextKey = 'jfsx_any',
  ) =>
    [{ value: null, label: t(none) }, ...choices].map(({ value, ...chip }) => {
      // Compared strictly, so that 0 months and null stay two different choices.
      const isOn = filters[field] === value;
      return <Chip key={String(value)} {...chip} active={isOn} onPress={() => set({ [field]: isOn ? null : value })} />;
    });

  // The order matters: a running count comes before any number, which may belong to earlier
  // filters. An unknown count still gets a plain label, and only a known 0 says that there are no
  // results.
  function applyLabel() {
    if (counting) return t('jfsx_counting');
    if (resultCount === null) return t('jfsx_apply');
    return resultCount === 0 ? t('jfsx_no_results') : t('jfsx_show', { found: foundText(resultCount, sought, lang) });
  }

  // Counts the filters being edited, so the number on the reset button follows each tap. Two job
  // types and "verified only" give 2, since a list counts once however long it is.
  const active = countActiveFilters(filters);
  // Reset is off when there is nothing to clear. Apply is off only for a known count of 0, so a
  // count of null doesn't keep anybody from applying.
  const footer = (
    <Row gap={S.sm} align="stretch">
      <GhostButton
        label={active > 0 ? `${t('jfsx_reset')} (${active})` : t('jfsx_reset')}
        disabled={active === 0}
        onPress={onReset}
      />
      <PrimaryButton
        compact
        variant={side}
        label={applyLabel()}
        loading={counting}
        disabled={resultCount === 0}
        onPress={onApply}
        style={{ flex: 1 }}
      />
    </Row>
  );
  // The same levels serve both sides with other numbers: the least months of a level for somebody
  // who hires, and the level's own `months` for somebody who looks for work. `value` has to come
  // after the spread, which would otherwise put the level's string back.
  const experience = EXPERIENCE_LEVELS.map((level) => ({
    ...withIcon(level),
    value: isHire ? leastMonthsOf(level.value) : level.months,
  }));
  // Picking a pay unit clears the amount in the same change, because the steps differ by unit: 500
  // is a step per day, but the monthly steps start at 8000. Without a position the distance chips
  // still work and a hint explains what they need.
  return (
    <Sheet visible={visible} title={t('jfsx_filters')} onClose={onClose} footer={footer}>
      <Stack gap={S.xl}>
        <Group title={t('jfsx_quick_filters')}>
          {isHire ? flag('availableNow', 'jfsx_free_right_now') : flag('urgentOnly', 'jfsx_hiring_now')}
          {!isHire && flag('hideApplied', 'jfsx_not_applied_yet')}
          {flag('verifiedOnly', 'jfsx_verified_only')}
        </Group>
        <Group title={t('jfsx_type_of_work')}>{several('jobTypes', JOB_TYPES.map(withIcon))}</Group>
        <Group title={t(isHire ? 'jfsx_budget_asking_this_or_less' : 'jfsx_minimum_pay')}>
          <Row wrap gap={S.sm} style={{ width: '100%' }}>
            {PAY_UNIT_OPTIONS.map((unit) => (
              <Chip
                key={unit.value}
                size="sm"
                label={labelOf(unit)}
                active={unit.value === filters.payUnit}
                onPress={() => set({ payUnit: unit.value, minPayRupees: null })}
              />
            ))}
          </Row>
          {one(
            'minPayRupees',
            payStepsOf(filters.payUnit).map((value) => ({ value, label: formatRupees(value) + (isHire ? '' : '+') })),
          )}
        </Group>
        <Group title={t('jfsx_distance_from_me')} hint={hasPosition ? undefined : t('jfsx_needs_your_location')}>
          {one(
            'maxDistanceKm',
            DISTANCE_STEPS_KM.map((value) => ({ value, label: `${value} km` })),
            'jfsx_anywhere',
          )}
        </Group>
        {isHire ? (
          <>
            <Group title={t('jfsx_minimum_experience')}>{one('minExperienceMonths', experience)}</Group>
            <Group title={t('jfsx_skill_level')}>{several('skillLevels', SKILL_LEVELS.map(withEmoji))}</Group>
            <Group title={t('jfsx_minimum_rating')}>
              {one(
                'minRating',
                [3, 4, 4.5].map((value) => ({ value, label: `${value}★+` })),
              )}
            </Group>
          </>
        ) : (
          <>
            <Group title={t('jfsx_my_experience')} hint={t('jfsx_only_shows_jobs_you_qualify')}>
              {one('maxExperienceMonths', experience)}
            </Group>
            <Group title={t('jfsx_benefits_offered')}>{several('benefits', BENEFIT_OPTIONS.map(withIcon))}</Group>
          </>
        )}
        <Group title={t('jfsx_working_hours')}>{several('workHours', WORK_HOUR_OPTIONS.map(withEmoji))}</Group>
        <Group title={t('jfsx_language')}>{several('languages', LANGUAGE_OPTIONS.slice(0, 8).map(plain))}</Group>
        <Group title={t('jfsx_education')}>{one('qualification', QUALIFICATION_OPTIONS.slice(0, 7).map(plain))}</Group>
      </Stack>
    </Sheet>
  );
}
