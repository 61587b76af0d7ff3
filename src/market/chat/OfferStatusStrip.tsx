import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/market';
import type { Offer } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { Strip } from '@/shared/chat/Strip';
import { MARKET_STATUS_META, offerStatusWord } from '../deals/dealFacts';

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
