import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/market';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import type { Offer } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { MARKET_STATUS_META, offerStatusWord } from '../deals/vocabulary';

type Props = { icon?: Glyph; text: string; color?: string; background?: string };

/** One line across the chat. */
export function Strip({ icon, text, color = COLOR.body, background }: Props) {
  return (
    <Row center gap={6} padX="md" padY="xs" background={background}>
      {icon && <Icon name={icon} size={14} color={color} />}
      <Text shrink size="label" weight={700} color={color} lines={2}>
        {text}
      </Text>
    </Row>
  );
}

const SENTENCES: Record<string, TextKey | undefined> = {
  pending: 'mcx_offer_pending',
  countered: 'mcx_counter_offer_pending',
  accepted: 'mcx_offer_accepted_2',
  declined: 'mcx_offer_declined',
};

export function OfferStatusStrip({ offer }: { offer: Offer }) {
  const t = useText();
  const { lang } = useLanguage();
  const sentence = SENTENCES[offer.negotiation_status ?? offer.status];
  const status = sentence ? t(sentence) : offerStatusWord(offer, lang);
  return <Strip {...MARKET_STATUS_META[offer.status]} text={`${status} — ${priceLabel(offer.offered_price_inr)}`} />;
}
