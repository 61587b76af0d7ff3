import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { counted, digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { LocationPickerField } from '@/design/maps/LocationPickerField';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { formatRupees } from '@/lib/values/numbers';
import { FactRow } from '../manage/FactRow';
import { DurationPicker } from '../public/DurationPicker';
import { StockRow } from '../public/StockRow';
import { UnitBuilder } from '../public/UnitBuilder';
import { feeText } from './feeText';
import { QuickFields } from './QuickFields';
import { isCounted, monthlyValueOf, pricingUnitOf, stockOf, totalFeeOf } from './rentalForm';
import { StepHeading } from './StepHeading';
import type { Wizard } from './useRentalForm';

export function PricingStep({ draft, change, fee, categories }: Wizard) {
  const t = useText();
  const { lang } = useLanguage();
  const { dynamicSpecs, months, feePerMonth } = draft;
  const pricingUnit = pricingUnitOf(draft);
  const rate = (key: 'daily_rate' | 'monthly_rate') => (
    <RupeeField
      label={t(`x_add_rental_steps_${key}`)}
      value={dynamicSpecs[key] ?? ''}
      onChange={(digits) => change({ dynamicSpecs: { ...dynamicSpecs, [key]: digits } })}
    />
  );

  return (
    <>
      <DurationPicker
        valueMonths={months}
        onChangeMonths={(wanted) => change({ months: wanted })}
        monthlyApprox={monthlyValueOf(draft)}
      />
      <StepHeading title={t('ar_pricing_terms')}>{t('ar_pricing_desc')}</StepHeading>
      <QuickFields {...{ draft, change, categories }} />
      {draft.category === 'other' ? (
        <>
          <Asked name="rent">{rate('daily_rate')}</Asked>
          {rate('monthly_rate')}
        </>
      ) : (
        <Asked name="rent">
          <RupeeField
            label={t(`ar_price_${pricingUnit}`)}
            value={draft.pricePerUnit}
            onChange={(pricePerUnit) => change({ pricePerUnit, priceUnit: pricingUnit })}
          />
        </Asked>
      )}
      <Asked name="deposit">
        <RupeeField
          label={t('x_add_rental_steps_security_deposit')}
          hint={t('x_add_rental_steps_you_collect_this_directly_from')}
          value={draft.securityDeposit}
          onChange={(securityDeposit) => change({ securityDeposit })}
        />
      </Asked>
      <RupeeField
        label={t('x_add_rental_steps_late_return_fee_day')}
        hint={t('x_add_rental_steps_recorded_in_the_rental_as')}
        digits={6}
        value={draft.lateFeePerDay}
        onChange={(lateFeePerDay) => change({ lateFeePerDay })}
      />
      <Row gap="sm" pad="md" align="flex-start" radius={RADIUS.sm} background={COLOR.warnTint}>
        <Icon name="information-circle" size={17} tone="warn" />
        <Text grow size="meta" leading={1.45} tone="warn">
          {t('x_add_rental_steps_rent_and_deposit_are_settled')}{' '}
          <Text weight={900}>{t('x_add_rental_steps_directly_between_you_and_the')}</Text>{' '}
          {t('x_add_rental_steps_cash_upi_or_anything_you')}
        </Text>
      </Row>
      <Field
        {...NO_AUTOFILL}
        multiline
        label={t('ar_pickup_location')}
        placeholder={t('x_add_rental_steps_e_g_near_civil_lines')}
        hint={t('x_add_rental_steps_visible_to_renters_after_they')}
        maxLength={200}
        value={draft.pickupLocation}
        onChangeText={(pickupLocation) => change({ pickupLocation })}
      />
      <Stack gap={6}>
        <LocationPickerField
          lang={lang}
          value={draft.mapLocation}
          onChange={(mapLocation) => change({ mapLocation })}
        />
        <Text size="meta" leading={1.4} tone="body">
          {t('ars_for_privacy_the_map_shows')}
        </Text>
      </Stack>
      <Field
        {...NO_AUTOFILL}
        {...counted(draft.termsText, 500)}
        multiline
        label={t('ar_your_terms')}
        placeholder={t('ar_terms_hint')}
        value={draft.termsText}
        onChangeText={(termsText) => change({ termsText })}
      />
      <Asked name="fee">
        <Card background={COLOR.bg}>
          <FactRow label={t('ar_monthly_value')} value={formatRupees(monthlyValueOf(draft))} />
          <FactRow
            label={t('ar_fee_rate')}
            value={feeText(fee.status, feePerMonth !== null && t('ar_fee_a_month', { fee: feePerMonth }))}
          />
          <FactRow label={t('ar_duration')} value={t(byCount('x_add_rental_steps_month', months), { n: months })} />
          <FactRow
            strong
            label={t('ar_total_fee')}
            value={feeText(fee.status, feePerMonth !== null && `${totalFeeOf(draft)} NC`)}
          />
          {feePerMonth === null && fee.status !== 'loading' && (
            <Button look="outlined" icon="refresh" label={t('retry')} onPress={fee.reload} />
          )}
        </Card>
      </Asked>
      <Inventory {...{ draft, change }} />
    </>
  );
}

function Inventory({ draft, change }: Pick<Wizard, 'draft' | 'change'>) {
  const t = useText();
  const { lang } = useLanguage();
  if (isCounted(draft)) return <StockRow lang={lang} total={draft.total} onChange={(total) => change({ total })} />;
  if (draft.schema?.inventoryMode !== 'units') return null;
  return (
    <>
      <Asked name="units">
        <UnitBuilder
          template={draft.schema.unitTemplate}
          units={draft.units}
          onChange={(units) => change({ units })}
          pricingUnit={pricingUnitOf(draft)}
          basePricePaise={Number(draft.pricePerUnit) * 100}
          baseDepositPaise={Number(draft.securityDeposit) * 100}
        />
      </Asked>
      {draft.units.length > 0 && (
        <InfoNote tone="good" text={t('x_add_rental_you_pay_the_same_listing', { total: stockOf(draft) })} />
      )}
    </>
  );
}

type RupeeProps = { label: string; hint?: string; digits?: number; value: string; onChange: (digits: string) => void };

function RupeeField({ digits = 8, onChange, ...field }: RupeeProps) {
  return (
    <Field
      {...NUMERIC_INPUT}
      {...field}
      placeholder="0"
      suffix="₹"
      onChangeText={(text) => onChange(digitsOnly(text, { maxLength: digits }))}
    />
  );
}
