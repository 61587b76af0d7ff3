import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { ct, type LabelKey } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/listingForms';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';

type Props = {
  valueMonths?: number | null;
  onChangeMonths?: (months: number) => void;
  minMonths?: number;
  maxMonths?: number;
  /** The rent for a month, in rupees. */
  monthlyApprox?: number;
};

const BORDER = COLOR.brandBorder;
/** With larger buttons the months no longer fit between the minus and the plus. */
const WIDEST_IN_ROW = 52;

/** For how many months a listing stays up, and roughly what rent that time brings. */
export function DurationPicker({
  valueMonths,
  onChangeMonths,
  minMonths = 1,
  maxMonths = 6,
  monthlyApprox = 0,
}: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const isStacked = useAccessibility().tap > WIDEST_IN_ROW;
  const clampInt = (wanted: number) =>
    Number.isFinite(wanted) ? Math.min(maxMonths, Math.max(minMonths, Math.round(wanted))) : minMonths;
  const value = clampInt(Number(valueMonths));
  const monthsText = (n: number) => t(byCount('x_add_rental_steps_month', n), { n });
  const estimate = Number.isFinite(monthlyApprox) ? Math.round(monthlyApprox * value) : 0;
  const choices = Array.from({ length: maxMonths - minMonths + 1 }, (_, place) => minMonths + place);

  const stepButton = (icon: Glyph, label: LabelKey, months: number) => {
    const isOut = months !== clampInt(months);
    return (
      <Tap
        center
        radius={RADIUS.sm}
        background={COLOR.surface}
        border={isOut ? COLOR.line : BORDER}
        label={ct(label, lang)}
        disabled={isOut}
        onPress={() => onChangeMonths?.(months)}
      >
        <Icon name={icon} tone={isOut ? 'faint' : 'brandDeep'} />
      </Tap>
    );
  };

  const pills = (
    <Row grow={!isStacked} wrap center gap="sm" role="radiogroup" aria-label={t('x_duration_picker_listing_duration')}>
      {choices.map((months) => (
        <Chip
          key={months}
          role="radio"
          label={`${months}m`}
          a11y={monthsText(months)}
          text={{ aloud: monthsText(months) }} // elsewhere "3m" is an age in minutes
          active={months === value}
          activeColor={COLOR.brandDeep}
          onPress={() => onChangeMonths?.(months)}
        />
      ))}
    </Row>
  );
  const shown = (
    <Text weight={900} tone="brandDeep">
      {monthsText(value)}
    </Text>
  );

  return (
    <Card background={COLOR.brandTintAlt} border={BORDER}>
      <Row gap="sm">
        <Icon name="calendar" size={18} tone="brand" />
        <Text grow size="title" weight={800}>
          {t('x_duration_picker_listing_duration')}
        </Text>
        {!isStacked && shown}
      </Row>
      <Row gap="sm" justify="space-between">
        {stepButton('remove', 'a11y_decrease', value - 1)}
        {isStacked ? shown : pills}
        {stepButton('add', 'a11y_increase', value + 1)}
      </Row>
      {isStacked && pills}
      <Card gap={2} pad="md" radius={RADIUS.sm} border={BORDER}>
        <Text size="meta" weight={700} tone="body">
          {t('x_duration_picker_cost_preview_approx')}
        </Text>
        {estimate > 0 ? (
          <Text size="title" weight={900}>
            {t('x_duration_picker_for', { amount: `₹${estimate}`, months: monthsText(value) })}
          </Text>
        ) : (
          <Text tone="body">{t('x_duration_picker_enter_a_price_to_see')}</Text>
        )}
        <Text size="label" leading={1.4} tone="muted">
          {t('x_duration_picker_this_is_an_estimate_based')}
        </Text>
      </Card>
    </Card>
  );
}
