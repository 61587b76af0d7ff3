import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/market';
import type { Offer } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { formatDate } from '@/lib/values/dates';
import { Strip } from '@/shared/chat/Strip';
import { MARKET_STATUS_META, mayTakeUp, offerStatusWord, talkEndsOn } from '../deals/dealFacts';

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
  const day = formatDate(talkEndsOn(offer), lang, 'dayMonth');
  return (
    <>
      <Strip {...MARKET_STATUS_META[offer.status]} text={`${status} — ${priceLabel(offer.offered_price_inr)}`} />
      {day && (
        <Strip icon="time-outline" text={t(mayTakeUp(offer) ? 'mcx_did_it_take_place' : 'mcx_closes_on', { day })} />
      )}
    </>
  );
}
