/*
 * Draws the unit list as a controlled editor: the host owns the array, and each edit, addition or
 * removal goes to onChange as a new array instead of being kept here. UnitCard draws one entry,
 * and its callbacks lead back to edit, setOccupied or remove, while the preset chips and the
 * dashed button share add. Summary works out its totals and price range afresh from the same
 * array. In manage mode a changed taken count travels twice, once inside the new array and once by
 * unit id for the host to store.
 */
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/listingForms';
import { COLOR } from '@/design/theme/theme';
import { rentSuffix } from '@/lib/feed/rentPrice';
import {
  type EditedUnit,
  MOST_UNIT_TYPES,
  newUnitFromPreset,
  type UnitPreset,
  type UnitTemplate,
  unitWords,
} from '@/lib/rentals/unitTypes';
import { formatRupees } from '@/lib/values/numbers';
import { showAlert } from '@/platform/alert';
import { resolveUnit } from './rentalPricing';
import { UnitCard } from './units/UnitCard';

type Props = {
  template?: UnitTemplate | null;
  units?: EditedUnit[];
  /**
   * Receives the whole new list, not a single change. The host must pass it back as `units`, or
   * the screen keeps showing the old one.
   */
  onChange: (units: EditedUnit[]) => void;
  pricingUnit?: string | null;
  /** What a new unit starts with. */
  basePricePaise?: number | null;
  /**
   * Goes into newUnitFromPreset with the base price. Units already in the list keep their own
   * deposit when this changes.
   */
  baseDepositPaise?: number | null;
  /** "manage" is for a live listing, and also counts what is taken. */
  mode?: 'create' | 'manage';
  /** Lets the host save the taken count of a stored unit at once. */
  onSetOccupied?: (unitId: string, count: number) => void;
};

/** The editor of a listing's unit types, each with its own name, count, price and answers. */
export function UnitBuilder({ units = [], onChange, pricingUnit, mode = 'create', onSetOccupied, ...more }: Props) {
  const t = useText();
  const { basePricePaise = null, baseDepositPaise = null } = more;
  // Null as well as undefined becomes an empty template, which a default in the parameter list
  // would not manage. The noun then falls back to 'unit' and no preset chips are drawn.
  const template = more.template ?? {};
  const { noun = 'unit', presets = [] } = template;
  const { lang } = useLanguage();
  // Wrapped in an object because resolveUnit reads listings. A missing or unknown unit comes back
  // as 'day', so the suffix has a unit to work with.
  const suffix = rentSuffix(resolveUnit({ pricing_unit: pricingUnit }), lang);
  const inWords = unitWords(template.fields, lang);
  const isEmpty = units.length === 0;

  // Finds the unit by object identity, so it must be the very object in the current `units`. A
  // copy would match nothing, and the list would go out with no change in it.
  const edit = (unit: EditedUnit, changes: Partial<EditedUnit>) =>
    onChange(units.map((each) => (each === unit ? { ...unit, ...changes } : each)));

  function add(preset?: UnitPreset) {
    if (units.length >= MOST_UNIT_TYPES)
      return showAlert(t('x_unit_builder_that_is_a_lot_of'), t('x_unit_builder_thirty_is_the_limit_group'));
    // The last argument grows in tens with the length of the list: 10 for the first unit, 30 when
    // two are already there.
    onChange([
      ...units,
      newUnitFromPreset(template, preset, basePricePaise, baseDepositPaise, (units.length + 1) * 10),
    ]);
  }

  async function remove(unit: EditedUnit) {
    const question = {
      title: t('x_unit_builder_someone_is_in_there'),
      message: t('x_unit_builder_remove_anyway', { n: unit.units_occupied }),
      yes: t('remove'),
      no: t('mm_keep'),
      isDestructive: true,
    };
    // With nobody in the unit the left side is already true, so it goes without a question.
    // Otherwise the list changes only after the host's yes.
    if (unit.units_occupied === 0 || (await ask(question))) onChange(units.filter((each) => each !== unit));
  }

  function setOccupied(unit: EditedUnit, count: number) {
    // The list is changed first, so the card and the summary follow the new count. A unit without
    // an id has nothing to address a separate save to, so its count goes out through onChange
    // alone.
    edit(unit, { units_occupied: count });
    if (unit.id) onSetOccupied?.(unit.id, count);
  }

  return (
    <Stack gap="md">
      <FormHeading text={template.prompt ?? t('x_unit_builder_prompt', { noun })} />
      {template.hint ? (
        <Text size="meta" leading={1.4} tone="muted">
          {template.hint}
        </Text>
      ) : null}
      {!isEmpty && <Summary units={units} noun={noun} suffix={suffix} showsFree={mode === 'manage'} />}
      {units.map((unit, index) => (
        <UnitCard
          key={unit._key}
          {...{ unit, template, suffix, inWords }}
          position={index + 1}
          onEdit={(changes) => edit(unit, changes)}
          onSetOccupied={mode === 'manage' ? (count) => setOccupied(unit, count) : undefined}
          onRemove={() => remove(unit)}
        />
      ))}
      {presets.length > 0 && (
        <>
          <Text size="meta" weight={700} tone="body">
            {t(isEmpty ? 'x2_unit_builder_start_from_a_common_setup' : 'x2_unit_builder_add_another')}
          </Text>
          <Row wrap gap="sm">
            {presets.map((preset) => (
              <Chip key={preset.label} icon="add" label={inWords(preset.label ?? noun)} onPress={() => add(preset)} />
            ))}
          </Row>
        </>
      )}
      <Button
        look="outlined"
        icon="add-circle-outline"
        label={t(isEmpty ? 'x2_unit_builder_add_a_type' : 'x2_unit_builder_add_another_type', { noun })}
        border={COLOR.brand}
        onPress={() => add()}
        style={{ borderStyle: 'dashed' }}
      />
      {isEmpty && (
        <Text size="meta" tone="muted" align="center">
          {t('x_unit_builder_renting_out_just_one_skip', { noun })}
        </Text>
      )}
    </Stack>
  );
}

/** "rooms", or "कमरे" of "कमरा". */
const several = (noun: string) => (/[a-z]$/i.test(noun) ? `${noun}s` : noun.replace(/ा$/, 'े'));

type SummaryProps = { units: EditedUnit[]; noun: string; suffix: string; showsFree: boolean };

/**
 * Totals, taken counts and prices come from active units, so switching a unit off takes it out of
 * these sums.
 */
function Summary({ units, noun, suffix, showsFree }: SummaryProps) {
  const t = useText();
  const active = units.filter((unit) => unit.is_active);
  const total = active.reduce((sum, unit) => sum + unit.units_total, 0);
  // Taken may exceed the total, since lowering a unit's total leaves its taken count alone. The
  // free pill therefore stops at 0 instead of going negative.
  const taken = active.reduce((sum, unit) => sum + unit.units_occupied, 0);
  // An empty array adds nothing in flatMap, so units with no price or a price of 0 drop out:
  // 150000, null and 250000 paise give 1500 and 2500. Otherwise a blank price would pull the lower
  // end to 0.
  const prices = active.flatMap(({ price_paise: paise }) => (paise ? Math.round(paise / 100) : []));
  // The Set folds equal ends into one, so 1500 and 1500 show a single price. With no prices the
  // ends are Infinity and -Infinity, which is why the pill is drawn only when `prices` has
  // entries.
  const range = [...new Set([Math.min(...prices), Math.max(...prices)])];
  const types = t(byCount('x_unit_builder_type', units.length), { n: units.length });
  return (
    <Row wrap gap="sm">
      <Pill label={`${total} ${total === 1 ? noun : several(noun)} · ${types}`} />
      {showsFree && <Pill tone="success" label={t('x_unit_builder_free_now', { free: Math.max(total - taken, 0) })} />}
      {prices.length > 0 && (
        <Pill tone="brand" label={range.map((rupees) => formatRupees(rupees)).join(' – ') + suffix} />
      )}
    </Row>
  );
}
