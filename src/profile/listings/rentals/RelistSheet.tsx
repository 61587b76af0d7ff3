import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { refusalCode } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { ActionButton, Note } from '@/design/listings/listingKit';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/profile';
import { COIN, RADIUS } from '@/design/theme/theme';
import { getCategoryRelistFee } from '@/lib/api/rentals/fees';
import { relistRentalItem } from '@/lib/api/rentals/posting';
import type { RentalItem } from '@/lib/api/rentals/records';
import { useAction } from '@/lib/loading/useAction';
import { formatDate } from '@/lib/values/dates';
import { DurationPicker } from '@/rentals/public/DurationPicker';
import { usePrice } from '@/shared/credits/usePrice';
import { monthlyRent } from './rent';

type Props = { row: RentalItem; onClose(): void; onRelisted(): unknown };

export function RelistSheet({ row, onClose, onRelisted }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [months, setMonths] = useState(3);
  const { category, subcategory, city_id: cityId, active_until: paidUntil, expected_free_on: freeOn } = row;
  const price = usePrice(row.id, () => getCategoryRelistFee({ category, subcategory, cityId }), { count: months });
  const relistPerMonth = price.each;
  const isLoading = price.status === 'loading';

  const relist = useAction(
    async () => {
      const relisted = await price
        .pay((maxFeeNc) => relistRentalItem({ rentalItemId: row.id, durationMonths: months, maxFeeNc }))
        .catch((error) => {
          // An earlier try whose answer was lost, or another phone, has done it. Nothing was charged again.
          if (refusalCode(error) !== 'rental_already_live') throw error;
          return true;
        });
      if (!relisted) return;
      onClose();
      onRelisted();
    },
    { title: t('error'), failed: t('mlist_relist_failed') },
  );
  const confirm = (
    <ActionButton
      a={{
        key: 'relist',
        label: t('ls_confirm_relist'),
        icon: 'flash',
        tone: 'primary',
        busy: relist.busy,
        disabled: !price.isKnown,
        onPress: () => relist.run(),
      }}
    />
  );

  return (
    <Sheet
      visible
      title={t('ls_relist_listing')}
      subtitle={row.title}
      busy={relist.busy}
      onClose={onClose}
      footer={confirm}
    >
      <Stack gap="md">
        {!row.is_available_now && !(freeOn && paidUntil && freeOn <= paidUntil) && (
          <Note
            tone="warn"
            text={freeOn ? t('ls_relist_let', { day: formatDate(freeOn, lang) }) : t('ls_relist_taken')}
          />
        )}
        <DurationPicker
          minMonths={1}
          maxMonths={6}
          valueMonths={months}
          onChangeMonths={setMonths}
          monthlyApprox={monthlyRent(row)}
        />
        <Stack gap={2} pad="md" radius={RADIUS.sm} background={COIN.tint}>
          <Row gap="sm">
            <Text grow weight={800}>
              {t('ls_relist_fee')}
            </Text>
            <Text size="h3" weight={900} color={COIN.ink}>
              {price.fee !== null ? `${price.fee} NC` : isLoading ? '…' : '—'}
            </Text>
          </Row>
          {!isLoading && (
            <Text size="meta" tone="body">
              {relistPerMonth === null
                ? t('mlist_relist_fee_unknown')
                : t('x_listings_nc_month_s', { relistPerMonth, v: months })}
            </Text>
          )}
        </Stack>
        <Note text={t('ls_after_relist')} />
      </Stack>
    </Sheet>
  );
}
