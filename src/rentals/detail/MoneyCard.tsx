import { Card } from '@/design/basics/Card';
import { InfoNote } from '@/design/basics/InfoNote';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { moneyWords } from './moneyWords';
import type { RentalPage } from './useRentalPage';

/** Rent and deposit of what is chosen, and who gets them. */
export function MoneyCard({ page: { item, unit } }: { page: RentalPage }) {
  const t = useText();
  const { lang } = useLanguage();
  const { rentLabel, price, deposit, payment } = moneyWords(item, unit, lang);
  return (
    <Card>
      <Row gap="md" align="flex-start">
        <Amount label={rentLabel} amount={price} note={unit && t('x_rental_detail_for', { label: unit.label })} />
        <Amount label={t('rd_deposit')} amount={deposit.title} />
      </Row>
      <InfoNote tone="good" text={`${payment.title} ${deposit.amount > 0 ? deposit.note : payment.note}`} />
    </Card>
  );
}

function Amount({ label, amount, note }: { label: string; amount: string; note?: string }) {
  return (
    <Stack accessible grow gap={2}>
      <Text size="micro" weight={700} tone="muted" style={{ textTransform: 'uppercase' }}>
        {label}
      </Text>
      <Text size="h3" weight={900}>
        {amount}
      </Text>
      {note ? (
        <Text size="label" tone="muted" lines={1}>
          {note}
        </Text>
      ) : null}
    </Stack>
  );
}
