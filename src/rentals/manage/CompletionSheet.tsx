/*
 * Draws the closing summary of a rental, worded for the owner or the renter according to isOwner.
 * Both see the settled rent; the renter also gets a row with the total paid, and the owner a card
 * that leads to their listings. It fetches and saves nothing, and what happens after a press is
 * left to the callbacks it is given.
 */
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { formatNumber } from '@/lib/values/numbers';
import { FactRow } from './FactRow';
import { wholeRupees } from './requestFacts';

type Props = {
  /**
   * Read only for the item's title and the total rent. A request without its item, or with an
   * untitled one, shows a general word instead.
   */
  request: RentalRequest;
  isOwner: boolean;
  onClose: () => void;
  /**
   * The button hands over at once and doesn't call onClose itself, so the parent has to take this
   * sheet away before it shows the next one.
   */
  onRate: () => void;
  onMyListings: () => void;
};

/** For whoever has ended a rental: everything is back where it belongs. */
export function CompletionSheet({ request, isOwner, onClose, onRate, onMyListings }: Props) {
  const t = useText();
  // The total is held in paise, so it is brought to rupees before it is formatted. It carries no
  // currency sign here: the first row passes it into a sentence as rentNC, and the total row puts
  // the ₹ in front itself.
  const rent = formatNumber(wholeRupees(request.total_rent_paise));
  return (
    <Sheet
      visible
      title={t('rm_t_rental_complete')}
      onClose={onClose}
      footer={
        <Button
          size="large"
          icon="star"
          label={t(isOwner ? 'rm_rate_the_renter' : 'rm_rate_owner_and_item')}
          onPress={onRate}
        />
      }
    >
      <Stack gap="lg">
        <Stack align="center" gap="xs">
          <Icon name="checkmark-circle" size={44} tone="success" />
          <Text size="h3" weight={900}>
            {t('rm_rental_complete_bang')}
          </Text>
          <Text tone="body" align="center">
            {request.rental_items?.title || t('rm_rental_item')}
          </Text>
        </Stack>
        <Card gap="sm" background={COLOR.bg}>
          <Text size="label" weight={900} tone="body">
            {t(isOwner ? 'rm_earnings_summary' : 'rm_payment_summary')}
          </Text>
          <FactRow
            label={t(isOwner ? 'rm_rent_earned' : 'rm_rent_paid')}
            value={t('x_rental_management_settled_directly', { rentNC: rent })}
          />
          {!isOwner && <FactRow strong label={t('x_rental_management_total_paid_directly')} value={`₹${rent}`} />}
        </Card>
        <Text size="meta" tone="muted" align="center">
          {t('x_rental_management_completing_rentals_successfully_impr')}
        </Text>
        {isOwner && (
          <Card gap="xs">
            <Text weight={800}>{t('rm_listing_performance')}</Text>
            <Text size="meta" leading={1.4} tone="body">
              {t('rm_listing_performance_body')}
            </Text>
            <Button look="text" label={t('rm_view_my_listings')} onPress={onMyListings} />
          </Card>
        )}
        <Button look="text" label={t('rm_close')} onPress={onClose} />
      </Stack>
    </Sheet>
  );
}
