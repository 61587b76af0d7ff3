import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import type { OfferListRow } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { showAlert } from '@/platform/alert';
import { MARKET, MARKET_STATUS_META, mayAccept, type Role } from '../deals/dealFacts';
import { StatusBadge } from '../deals/StatusBadge';
import type { DealSteps } from '../deals/useDealSteps';

type Props = { offer: OfferListRow; role: Role; steps: DealSteps; onCounter?(): void };

/** The terms on the table. While they wait for an answer it stands above the composer, where no message pushes it away. */
export function OfferCard({ offer, role, steps, onCounter }: Props) {
  const t = useText();
  const isSeller = role === 'seller';
  const isPending = offer.status === 'pending';
  const mayAgree = isPending && !isSeller && offer.last_counter_by === offer.seller_id;
  const isMine = isPending && isSeller && !mayAccept(offer, role);
  const isGift = offer.offered_price_inr === 0;
  const mayCounter = mayAgree || (!isGift && offer.marketplace_listings?.is_negotiable !== false);
  const button = { grow: true, padX: 'sm', disabled: steps.busy } as const;
  async function accept() {
    if (await steps.accept(offer)) showAlert('', t('mcx_offer_accepted'));
  }

  return (
    <Card gap="xs" pad="sm" border={MARKET_STATUS_META[offer.status]?.color} style={{ margin: 6 }}>
      <Row gap="sm">
        <Text grow weight={800}>
          {t('mc_offer')}: {priceLabel(offer.offered_price_inr)}
          {offer.quantity > 1 && <Text tone="body" weight={600}>{` · ${t('mc_qty')} ${offer.quantity}`}</Text>}
        </Text>
        <StatusBadge status={offer.status} />
      </Row>
      {(mayAgree || isMine || Boolean(offer.buyer_note)) && (
        <Text size="meta" tone="body" lines={2}>
          {mayAgree ? t('mc_agree_hint') : isMine ? t('mcx_own_counter') : offer.buyer_note}
        </Text>
      )}
      {isPending && (isSeller || mayCounter) && (
        <Row wrap gap={6}>
          {mayAccept(offer, role) && (
            <Button {...button} color={COLOR.successDark} label={t('mc_accept')} onPress={accept} />
          )}
          {mayCounter && <Button {...button} color={MARKET.dark} label={t('mc_counter')} onPress={onCounter} />}
          {isSeller && (
            <Button
              {...button}
              look="outlined"
              color={COLOR.dangerDark}
              label={t('mc_decline')}
              onPress={() => steps.decline(offer)}
            />
          )}
        </Row>
      )}
    </Card>
  );
}
