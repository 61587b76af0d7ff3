import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { Note } from '@/design/listings/listingKit';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/rentals';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { rentSuffix } from '@/lib/feed/rentPrice';
import { unitWords } from '@/lib/rentals/unitTypes';
import { formatDate, indiaDay } from '@/lib/values/dates';
import { formatRupees } from '@/lib/values/numbers';
import { useRentalLevels } from '../detail/useRentalLevels';
import { FactRow } from '../manage/FactRow';
import { rentalCategoryName } from '../public/cardFacts';
import { feeText } from './feeText';
import {
  type Draft,
  dayRateOf,
  lastDayOf,
  pricingUnitOf,
  rentOf,
  STEP,
  stockOf,
  totalFeeOf,
  unitTypesOf,
} from './rentalForm';
import { StepHeading } from './StepHeading';
import type { Wizard } from './useRentalForm';

type Props = Wizard & { onEdit: (step: number) => void };

export function PreviewStep({ draft, fee, neighborhood, cityLabel, onEdit }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { photos, months, feePerMonth, termsText, descriptionText } = draft;
  const totalFee = totalFeeOf(draft);
  const dayRate = dayRateOf(draft);
  const levels = useRentalLevels();
  const today = indiaDay();
  const hasDeposit =
    Number(draft.securityDeposit) > 0 || unitTypesOf(draft).some((unit) => unit.security_deposit_paise);

  const section = (title: string, step: number, size: 'h3' | 'title' = 'title') => (
    <Row gap="sm">
      <Text grow size={size} weight={900} lines={2}>
        {title}
      </Text>
      <Button
        look="tinted"
        least={36}
        hitSlop={8}
        padX="md"
        padY={0}
        radius={RADIUS.chip}
        icon="pencil"
        iconSize={13}
        label={t('edit')}
        a11y={`${t('edit')}: ${title}`}
        onPress={() => onEdit(step)}
      />
    </Row>
  );

  return (
    <>
      <StockSummary draft={draft} />
      <StepHeading title={t('ar_review_publish')}>
        {t('x_add_rental_steps_tap_any_section_s')}{' '}
        <Text weight={800} tone="brandDeep">
          {t('edit')}
        </Text>{' '}
        {t('x_add_rental_steps_to_fix_something_without_losing')}
      </StepHeading>
      {!levels.meets('chatOpen') && (
        <Note tone="warn" icon="alert-circle" text={t('ar_read_later', { level: levels.needed.chatOpen })} />
      )}
      <Card pad={0} gap={0} border={COLOR.lineStrong} style={{ overflow: 'hidden' }}>
        <Tap
          pad="md"
          align="flex-end"
          justify="space-between"
          onPress={() => onEdit(STEP.photos)}
          style={{ height: 180 }}
        >
          <CachedImage source={{ uri: photos[0] }} transition={0} style={StyleSheet.absoluteFill} />
          <Pill
            {...ON_PHOTO}
            icon="pencil"
            label={t('x_add_rental_steps_edit_photos')}
            style={{ alignSelf: 'flex-end' }}
          />
          <Pill {...ON_PHOTO} icon="images" label={photos.length} />
        </Tap>
        <Stack gap="md" pad="lg">
          {section(draft.title || t('mp_untitled'), STEP.details, 'h3')}
          <Row wrap gap="sm">
            <Pill label={draft.category ? rentalCategoryName(draft.category, lang) : '—'} />
            <Pill
              icon="location"
              label={neighborhood?.label || cityLabel || t('x2_add_rental_steps_location_not_set')}
            />
          </Row>
          {section(t('x_add_rental_steps_pricing_terms'), STEP.pricing)}
          <Card background={COLOR.bg} pad="md" gap="sm">
            <FactRow
              label={t('ar_rent')}
              value={formatRupees(rentOf(draft)) + rentSuffix(pricingUnitOf(draft), lang)}
            />
            {Number(dayRate) > 0 && <FactRow label={t('rd_by_day')} value={formatRupees(dayRate)} />}
            <FactRow label={t('ar_deposit')} value={formatRupees(Number(draft.securityDeposit))} />
            <FactRow
              label={t('ar_deposit_mode')}
              value={t(hasDeposit ? 'x2_add_rental_steps_settled_directly' : 'ar_no_deposit')}
            />
            <FactRow label={t('ar_payment')} value={t('x2_add_rental_steps_paid_directly')} />
            <FactRow
              label={t('ar_duration')}
              value={t(byCount('ar_runs', months), {
                months,
                from: formatDate(today, lang),
                to: formatDate(lastDayOf(today, months), lang),
              })}
            />
          </Card>
          {termsText !== '' && (
            <>
              {section(t('x_add_rental_steps_your_terms'), STEP.pricing)}
              <Stack pad="md" radius={RADIUS.sm} background={COLOR.warnTint}>
                <Text tone="body" leading={1.4} lines={4}>
                  {termsText}
                </Text>
              </Stack>
            </>
          )}
          {descriptionText !== '' && (
            <>
              {section(t('description'), STEP.details)}
              <Text tone="body" leading={1.4} lines={3}>
                {descriptionText}
              </Text>
            </>
          )}
          <Card gap="xs" pad="md" background={COLOR.brandTint} border={COLOR.brandBorder}>
            <FactRow
              strong
              label={t('ar_listing_fee')}
              value={feeText(fee.status, totalFee !== null && `${totalFee} NC`)}
            />
            <Text size="meta" tone="body">
              {t('ar_fee_sum', { each: feePerMonth ?? '?', months, total: totalFee ?? '?' })}
            </Text>
          </Card>
        </Stack>
      </Card>
    </>
  );
}

const ON_PHOTO = { color: COLOR.onDark, background: COLOR.ink800 };

function StockSummary({ draft }: { draft: Draft }) {
  const t = useText();
  const units = unitTypesOf(draft);
  const inWords = unitWords(draft.schema?.unitTemplate.fields, useLanguage().lang);
  const total = stockOf(draft);
  if (total <= 1) return null;
  const types = units.length > 0 ? ` · ${t(byCount('arx_types_many', units.length), { n: units.length })}` : '';
  return (
    <Card gap="sm" background={COLOR.successTint}>
      <Text size="title" weight={900} tone="successDark">{`${total} ${t('mp_available')}${types}`}</Text>
      {units.map((unit) => (
        <FactRow
          key={unit._key}
          label={`${inWords(unit.label)} × ${unit.units_total}`}
          value={formatRupees(Math.round((unit.price_paise ?? 0) / 100))}
        />
      ))}
      <Text size="meta" tone="body">
        {t('x_add_rental_you_can_change_any_of')}
      </Text>
    </Card>
  );
}
