import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { RentalUnitRow } from '@/lib/api/rentals/records';
import { formatMoney } from '../public/rentalPricing';

type Props = {
  units: RentalUnitRow[];
  selectedId?: string;
  suffix: string;
  /** A unit's answers in one short line. */
  lineOf(specs: unknown): string;
  /** For the owner, who only looks at what renters choose from. */
  locked: boolean;
  onSelect(id: string): void;
};

export const isFree = (unit: RentalUnitRow) => unit.units_available > 0;

/** The rooms of a hostel, the cars of a fleet: one of them is asked for. */
export function UnitPicker({ units, selectedId, suffix, lineOf, locked, onSelect }: Props) {
  const t = useText();
  const n = units.length;
  if (n === 0) return null;
  const title = t(locked ? 'x2_rental_detail_what_you_are_offering' : 'x_unit_picker_choose_what_you_want');

  function stock({ units_available: free, units_total: total }: RentalUnitRow) {
    if (free <= 0) return t('x2_unit_picker_full_right_now');
    return total > 1 ? t('x_unit_picker_free_of', { free, total }) : t('x_unit_picker_free');
  }

  return (
    <Section title={title} right={<Pill label={t(byCount('x_unit_picker_option', n), { n })} />}>
      <Text size="meta" leading={1.4} tone="muted">
        {t(locked ? 'x2_rental_detail_renters_pick_one_of_these' : 'x2_rental_detail_pick_the_one_you_want')}
      </Text>
      <Stack accessibilityRole="radiogroup" accessibilityLabel={title} gap="sm">
        {units.map((unit) => {
          const free = isFree(unit);
          const chosen = free && unit.id === selectedId;
          const tone = free ? 'ink' : 'muted';
          // Its name is often one of the answers.
          const said = lineOf(unit.specs).split(' · ');
          const line = said.filter((answer) => answer !== unit.label).join(' · ');
          return (
            <Card
              key={unit.id}
              row
              align="flex-start"
              radius={RADIUS.md}
              border={chosen ? COLOR.brand : COLOR.lineStrong}
              background={chosen ? COLOR.brandTintAlt : free ? COLOR.surface : COLOR.bg}
              role="radio"
              selected={chosen}
              disabled={locked || !free}
              onPress={() => onSelect(unit.id)}
            >
              <Icon
                name={chosen ? 'checkmark-circle' : 'ellipse-outline'}
                size={22}
                tone={chosen ? 'brand' : 'faint'}
              />
              <Stack grow gap="xs">
                <Row wrap gap="sm" justify="space-between">
                  <Text shrink size={14} weight={800} tone={tone} lines={2}>
                    {unit.label}
                  </Text>
                  <Text size={15} weight={900} tone={tone}>
                    {`₹${formatMoney(unit.price_paise / 100)}${suffix}`}
                  </Text>
                </Row>
                {line ? (
                  <Text size="label" tone="muted" lines={2}>
                    {line}
                  </Text>
                ) : null}
                <Row wrap gap="sm">
                  <Pill tone={free ? 'success' : 'neutral'} label={stock(unit)} />
                  {unit.security_deposit_paise ? (
                    <Text size="label" tone="muted">
                      {t('x_unit_picker_deposit', { v: formatMoney(unit.security_deposit_paise / 100) })}
                    </Text>
                  ) : null}
                </Row>
              </Stack>
            </Card>
          );
        })}
      </Stack>
      {!units.some(isFree) && (
        <Text size="label" tone="muted">
          {t('x_unit_picker_every_option_is_taken_at')}
        </Text>
      )}
    </Section>
  );
}
