import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/market';
import { getMyRatingForOffer } from '@/lib/api/market/ratings';
import type { MarketDispute, OfferListRow } from '@/lib/api/market/types';
import { priceLabel } from '@/lib/market/listingLabels';
import { showAlert } from '@/platform/alert';
import { hasConfirmed, isActiveDeal, roleIn } from '../deals/dealFacts';
import { useDealSteps } from '../deals/useDealSteps';
import type { CardAction } from './cardActions';

export type DealActions = ReturnType<typeof useDealActions>;
type OfferSheet = 'set_meetup' | 'handover' | 'rate' | 'rate_product' | 'file_dispute';
type OpenSheet = { name: OfferSheet; offer: OfferListRow } | { name: 'respond_dispute'; dispute: MarketDispute };

/** What each button of a deal's card does. */
export function useDealActions(uid: string, reload: () => unknown) {
  const t = useText();
  const navigation = useNavigation();
  const steps = useDealSteps(uid, reload);
  const [sheet, setSheet] = useState<OpenSheet | null>(null);
  const open = (name: OfferSheet) => (offer: OfferListRow) => setSheet({ name, offer });

  const chat = (offer: OfferListRow) => navigation.navigate('MarketplaceChat', { offerId: offer.id });

  async function accept(offer: OfferListRow) {
    const message = t('mm_accept_price_q', { price: priceLabel(offer.offered_price_inr) });
    const question = { title: t('mm_accept_q'), message, yes: t('mm_accept') };
    if (await steps.accept(offer, { question, notice: 'make_offer' })) showAlert(t('mm_accepted'));
  }

  function decline(offer: OfferListRow) {
    const question = {
      title: t('mm_decline_q_short'),
      message: t('mm_decline_sure'),
      yes: t('mm_decline'),
      no: t('mm_keep'),
    };
    void steps.decline(offer, { question: { ...question, isDestructive: true }, notice: 'make_offer' });
  }

  async function complete(offer: OfferListRow) {
    const role = roleIn(offer, uid);
    if (hasConfirmed(offer, role)) return showAlert(t('mm_already_confirmed'), t('mm_waiting_other_party'));
    const reply = await steps.complete(offer, {
      title: t('mm_confirm_completion_q'),
      message: t('mm_both_must_confirm'),
      yes: t('mm_confirm_done'),
      no: t('mm_not_yet'),
    });
    if (!reply) return;
    if (!reply.both_done) return showAlert(t('mm_confirmed'), t('mm_waiting_other'));
    const qty = t(byCount('mm_units_many', offer.quantity), { n: offer.quantity });
    const sold = t('mm_sold_body', { qty, price: priceLabel(offer.final_price_inr ?? offer.offered_price_inr) });
    showAlert(`${t('mm_deal_done')} 🎉`, role === 'seller' ? sold : t('mm_bought_body'));
  }

  async function deny(offer: OfferListRow) {
    if (await steps.deny(offer)) showAlert('', t('mc_denied'));
  }

  async function cancel(offer: OfferListRow) {
    const message = t(isActiveDeal(offer) ? 'mm_cancel_reputation' : 'mm_no_undo');
    const question = {
      title: t('mm_cancel_q'),
      message,
      yes: t('mm_cancel_offer'),
      no: t('mm_keep'),
      isDestructive: true,
    };
    if (await steps.cancel(offer, question)) showAlert(t('mm_cancelled_t'));
  }

  async function rate(offer: OfferListRow) {
    if (await getMyRatingForOffer({ offerId: offer.id }))
      showAlert(t('mm_already_rated'), t('mm_already_submitted_rating'));
    else open('rate')(offer);
  }

  const handlers: Record<CardAction, (offer: OfferListRow) => unknown> = {
    ...{ chat, accept, decline, complete, deny, cancel, rate },
    set_meetup: open('set_meetup'),
    handover: open('handover'),
    rate_product: open('rate_product'),
    file_dispute: open('file_dispute'),
  };

  return {
    steps,
    sheet,
    closeSheet: () => setSheet(null),
    onAction: (action: CardAction, offer: OfferListRow) => void handlers[action](offer),
    respondTo: (dispute: MarketDispute) => setSheet({ name: 'respond_dispute', dispute }),
  };
}
