import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Rows } from '@/design/detail/detailKit';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { COIN, COLOR, RADIUS } from '@/design/theme/theme';
import { getRentalBlockedDays } from '@/lib/api/rentals/detailPage';
import { useItem } from '@/lib/loading/useItem';
import { formatDate, indiaDay } from '@/lib/values/dates';
import { formatRupees } from '@/lib/values/numbers';
import { monthsToEndDate, quote, resolveUnit } from '../public/rentalPricing';
import { termsIn } from '../public/terms';
import { dayAfter, fromDay } from './calendar';
import { MonthlyStay } from './MonthlyStay';
import { moneyWords, quantityWords } from './moneyWords';
import { RentalCalendarPicker } from './RentalCalendarPicker';
import type { RentalPage } from './useRentalPage';
import { useSendRequest } from './useSendRequest';

/** How far ahead the calendar knows of bookings. Beyond it the backend refuses what clashes. */
const KNOWN_DAYS = 365;

type Props = { page: RentalPage; visible: boolean; onClose(): void };

/** Asks the owner for dates. What was filled in stays while the sheet is closed. */
export function RequestSheet({ page, visible, onClose }: Props) {
  const { item, unit } = page;
  const t = useText();
  const { lang } = useLanguage();
  const today = indiaDay(); // the backend refuses a start before it, wherever the phone is
  const [picked, setPicked] = useState({ start: today, end: dayAfter(today) });
  const [months, setMonths] = useState(1);
  const [note, setNote] = useState('');
  const [hasAgreed, setAgreed] = useState(false);
  const [isPicking, setPicking] = useState(false);

  const ahead = { itemId: item.id, unitId: unit?.id, from: today, to: dayAfter(today, KNOWN_DAYS) };
  const blocked = useItem(ahead, visible ? () => getRentalBlockedDays(ahead) : null).item ?? [];
  const send = useSendRequest(page, {
    blocked,
    onSent: () => setNote(''),
    onTermsChanged: () => setAgreed(false),
    onClose,
  });

  const isMonthly = resolveUnit(item) === 'month';
  const startDate = picked.start;
  const endDate = (isMonthly && monthsToEndDate(startDate, months)) || picked.end;
  const dates = [startDate, endDate].map((day) => formatDate(fromDay(day), lang)).join(' → ');
  const quoted = quote({ item, unitRow: unit, startDate, endDate });
  const { deposit, payment, price, ...meta } = moneyWords(item, unit, lang);

  return (
    <Sheet
      visible={visible}
      onClose={isPicking ? () => setPicking(false) : onClose}
      busy={send.busy}
      title={t('rd_request_rent')}
      subtitle={[item.title || t('rd_rental_item'), unit?.label].filter(Boolean).join(' · ')}
      cover={
        isPicking && (
          <RentalCalendarPicker
            initial={{ start: startDate, end: isMonthly ? startDate : endDate }}
            blocked={blocked}
            startOnly={isMonthly}
            onConfirm={(start, end) => setPicked({ start, end })}
            onClose={() => setPicking(false)}
          />
        )
      }
      footer={
        <Stack gap="sm">
          <ListRow
            role="checkbox"
            selected={hasAgreed}
            padY={0}
            left={
              <Icon
                name={hasAgreed ? 'checkbox' : 'square-outline'}
                size={24}
                tone={hasAgreed ? 'successDark' : 'muted'}
              />
            }
            title={t('rd_tc_accept')}
            text={{ size: 'meta', weight: 600 }}
            right={null}
            onPress={() => setAgreed(!hasAgreed)}
          />
          <Button
            icon="paper-plane"
            label={t('rd_send_request')}
            disabled={!hasAgreed}
            busy={send.busy}
            onPress={() => send.run({ startDate, endDate, note })}
          />
        </Stack>
      }
    >
      <Stack gap="md">
        {isMonthly ? (
          <MonthlyStay
            moveIn={startDate}
            months={months}
            onMoveIn={(start) => setPicked({ start, end: dayAfter(start) })}
            onMonths={setMonths}
            onCalendar={() => setPicking(true)}
          />
        ) : (
          <ListRow
            icon="calendar"
            padX="md"
            radius={RADIUS.md}
            border={COLOR.brand}
            title={dates}
            subtitle={meta.pickerLabel}
            hint={meta.pickerHint}
            onPress={() => setPicking(true)}
          />
        )}
        <FormHeading text={t('rd_what_youll_pay')} />
        <Rows
          rows={[
            { key: 'rent', label: meta.rentLabel, text: price },
            { key: 'length', label: meta.durationLabel, text: quantityWords(quoted, lang) },
            { key: 'dates', label: t('rd_dates'), text: dates },
            { key: 'total', label: t('rd_total_rent'), text: formatRupees(quoted.total), marked: true },
            { key: 'deposit', label: t('rd_deposit'), text: deposit.amount > 0 ? deposit.title : t('rd_none') },
          ]}
        />
        <Text size="label" leading={1.4} tone="muted">
          {`${payment.title} ${payment.note} ${t('rd_nothing_charged')}`}
        </Text>
        {item.terms_text ? (
          <Card gap="xs" background={COIN.tint} border={COIN.border} radius={RADIUS.md}>
            <Text weight={800} color={COIN.ink}>
              {t('rd_owner_terms')}
            </Text>
            <Text size="meta" leading={1.4} tone="body">
              {termsIn(item.terms_text, t)}
            </Text>
          </Card>
        ) : null}
        <Field
          multiline
          size="body"
          label={t('rd_msg_to_owner')}
          placeholder={t('rd_special_notes')}
          maxLength={500}
          value={note}
          onChangeText={setNote}
        />
      </Stack>
    </Sheet>
  );
}
