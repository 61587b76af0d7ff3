import { useState } from 'react';
import { PAY_UNIT_OPTIONS } from '@/constants/jobs/cardOptions';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Field } from '@/design/basics/Field';
import { GroupLabel } from '@/design/basics/GroupLabel';
import { Icon } from '@/design/basics/Icon';
import { digitsOnly, FORM_NO_AUTOFILL, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type Option, OptionSheet } from '@/design/overlays/OptionSheet';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { RADIUS } from '@/design/theme/theme';
import type { DealFields, DealSubmission, HireDeal } from '@/lib/api/jobs/hireDeals';
import { rightNow } from '@/lib/clock';
import { formatDate, indiaDay } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { getDealFields, HIRE_COLORS } from './hireChatProfiles';
import { labelIn } from './hireWords';

const DAYS_AHEAD = 90;
const PANEL = { maxHeight: '70%', flexShrink: 1, borderTopWidth: 2, borderTopColor: HIRE_COLORS.primary } as const;

export type DealTerms = Partial<Pick<HireDeal, 'agreed_pay_paise' | 'pay_unit' | 'work_address' | 'deal_fields'>>;

type Props = {
  categoryGroup: string;
  cityId: string | null;
  /** Makes it a counter offer. */
  parentDeal?: HireDeal;
  /** What the form begins with. */
  terms: DealTerms;
  busy: boolean;
  onSubmit(deal: DealSubmission): void;
  onCancel(): void;
};

export function DealForm({ categoryGroup, cityId, parentDeal, terms, busy, onSubmit, onCancel }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const paddingBottom = useFooterPadding();
  const neighborhoods = useNeighborhoods(cityId).options;
  const { agreed_pay_paise: firstPaise } = terms;
  const [rupees, setRupees] = useState(firstPaise ? String(Math.round(firstPaise / 100)) : '');
  const [payUnit, setPayUnit] = useState(terms.pay_unit ?? 'per_day');
  const [startDate, setStartDate] = useState(parentDeal?.start_date ?? indiaDay());
  const [address, setAddress] = useState(terms.work_address ?? '');
  const [dealFields, setDealFields] = useState<DealFields>(terms.deal_fields ?? {});

  const dayLabel = (day: string) =>
    formatDate(`${day}T12:00`, lang, { weekday: 'long', day: 'numeric', month: 'long' });
  const comingDays = () =>
    Array.from({ length: DAYS_AHEAD }, (_, ahead) => indiaDay(rightNow() + ahead * 86_400_000)).map((value) => ({
      value,
      label: dayLabel(value),
    }));
  const areaOf = (id: unknown) => neighborhoods.find((place) => place.id === id);
  const { neighborhood_id } = dealFields;

  function submit() {
    const agreedPayPaise = Number(rupees) * 100;
    if (!agreedPayPaise) return showAlert('', t('hdcx_enter_pay_amount'));
    const workAddress = address.trim() || null;
    onSubmit({ agreedPayPaise, payUnit, startDate, workAddress, dealFields, parentDealId: parentDeal?.id ?? null });
  }

  return (
    <Stack {...FORM_NO_AUTOFILL} background={HIRE_COLORS.card} style={PANEL}>
      <Scroll style={{ flexGrow: 0, flexShrink: 1, flexBasis: 'auto' }}>
        <Stack gap={12} pad={12}>
          <Text heading size="action" weight={800}>
            {t(parentDeal ? 'hdcx_counter_offer' : 'hdcx_deal_proposal')}
          </Text>
          <Field
            {...NUMERIC_INPUT}
            label={t('hdcx_amount')}
            placeholder={t('hdcx_e_g_500')}
            value={rupees}
            onChangeText={(typed) => setRupees(digitsOnly(typed, { maxLength: 9 }))}
          />
          <GroupLabel>{t('hdcx_per')}</GroupLabel>
          <Row wrap gap={8} role="radiogroup" aria-label={t('hdcx_per')}>
            {PAY_UNIT_OPTIONS.map((unit) => (
              <Chip
                key={unit.value}
                role="radio"
                moduleKey="jobs"
                label={labelIn(unit, lang)}
                active={unit.value === payUnit}
                onPress={() => setPayUnit(unit.value)}
              />
            ))}
          </Row>
          <Choice
            title={t('hdcx_start_date')}
            icon="calendar-outline"
            shown={dayLabel(startDate)}
            value={startDate}
            options={comingDays}
            onPick={setStartDate}
          />
          <Field
            {...NO_AUTOFILL}
            label={t('hdcx_work_location')}
            placeholder={t('hdcx_address_area')}
            maxLength={200}
            value={address}
            onChangeText={setAddress}
          />
          {neighborhoods.length > 0 && (
            <Choice
              title={t('hdcx_neighborhood')}
              icon="navigate-outline"
              shown={areaOf(neighborhood_id)?.label ?? t(neighborhood_id ? 'hdcx_chosen' : 'hdcx_select_neighborhood')}
              value={neighborhood_id}
              options={() => neighborhoods.map(({ id, label }) => ({ value: id, label }))}
              onPick={(id) =>
                setDealFields({ ...dealFields, neighborhood_id: id, neighborhood_name: areaOf(id)?.name ?? '' })
              }
            />
          )}
          {getDealFields(categoryGroup)
            .filter(({ type }) => type === 'toggle')
            .map(({ key, ...labels }) => {
              const isOn = dealFields[key] === true;
              return (
                <Tap
                  key={key}
                  row
                  gap={8}
                  role="checkbox"
                  selected={isOn}
                  onPress={() => setDealFields({ ...dealFields, [key]: !isOn })}
                >
                  <Icon
                    name={isOn ? 'checkbox' : 'square-outline'}
                    size={22}
                    color={isOn ? HIRE_COLORS.success : HIRE_COLORS.muted}
                  />
                  <Text grow size="title">
                    {labelIn(labels, lang)}
                  </Text>
                </Tap>
              );
            })}
        </Stack>
      </Scroll>
      <Row gap={8} padX={12} style={{ paddingTop: 8, paddingBottom }}>
        <Button look="outlined" color={HIRE_COLORS.text} label={t('hdcx_cancel')} disabled={busy} onPress={onCancel} />
        <Button
          grow
          icon="send"
          color={HIRE_COLORS.primary}
          label={t(parentDeal ? 'hdcx_send_counter' : 'hdcx_send_proposal')}
          busy={busy}
          onPress={submit}
        />
      </Row>
    </Stack>
  );
}

type ChoiceProps = {
  title: string;
  icon: Glyph;
  shown: string;
  value: unknown;
  /** Asked when the list opens. */
  options(): Option[];
  onPick(value: string): void;
};

function Choice({ title, icon, shown, value, options, onPick }: ChoiceProps) {
  const [listed, setListed] = useState<Option[]>([]);
  const [isOpen, setOpen] = useState(false);
  function open() {
    setListed(options());
    setOpen(true);
  }
  return (
    <Stack gap={6}>
      <Text weight={700}>{title}</Text>
      <Tap
        row
        gap={8}
        padX={14}
        radius={RADIUS.sm}
        border={HIRE_COLORS.border}
        label={`${title}, ${shown}`}
        onPress={open}
      >
        <Icon name={icon} size={18} color={HIRE_COLORS.primary} />
        <Text grow size="title">
          {shown}
        </Text>
        <Icon name="chevron-down" size={18} />
      </Tap>
      <OptionSheet
        {...{ title, value }}
        visible={isOpen}
        options={listed}
        color={HIRE_COLORS.primary}
        onClose={() => setOpen(false)}
        onPick={(picked) => {
          setOpen(false);
          onPick(picked);
        }}
      />
    </Stack>
  );
}
