import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/market';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import type { OfferListRow } from '@/lib/api/market/types';
import { showAlert } from '@/platform/alert';
import { LINE_ABOVE } from '@/shared/chat/dividers';
import { ASKED, hasConfirmed, isActiveDeal, isAsked, MARKET, roleIn, talkEndsOn } from '../deals/dealFacts';
import { MeetupModal } from '../deals/MeetupModal';
import type { DealSteps } from '../deals/useDealSteps';
import { cardActions } from '../manage/cardActions';

/** The next steps of an accepted deal. */
export function StageActionBar({ offer, uid, steps }: { offer: OfferListRow; uid: string; steps: DealSteps }) {
  const t = useText();
  const navigation = useNavigation();
  const [isMeetupOpen, setMeetupOpen] = useState(false);
  // With large letters the others go below it.
  const first = { grow: true, style: { flexBasis: useWordWidth('body', 1.6) } };
  const isDisputed = offer.status === 'disputed';
  if (!isActiveDeal(offer) && !talkEndsOn(offer) && !isDisputed) return null;

  const role = roleIn(offer, uid);
  const may = cardActions(offer, { uid, disputes: [], productRated: true });
  const isWaiting = hasConfirmed(offer, role);
  const hasMeetup = offer.status === 'meetup_set';
  const asked = ASKED[role];
  const takesCash =
    role === 'seller' &&
    offer.offered_price_inr > 0 &&
    (offer.marketplace_listings?.payment_mode ?? offer.payment_method) === 'cash';
  async function complete() {
    const question = {
      title: t(takesCash ? 'mc_cash_received_q' : 'mc_mark_complete_q'),
      message: t(takesCash ? 'mc_cash_received_body' : 'mc_mark_complete_body'),
      yes: t('mc_confirm'),
      no: t('mc_not_yet'),
    };
    const reply = await steps.complete(offer, question);
    if (reply) showAlert('', t(reply.both_done ? 'mc_deal_completed' : 'mc_confirmation_recorded'));
  }
  async function deny() {
    if (await steps.deny(offer)) showAlert('', t('mc_denied'));
  }
  function cancel() {
    const message = t(hasMeetup ? 'mc_cancel_after_accept' : 'mc_cancel_offer_sure');
    const question = {
      title: t('mc_cancel_deal_q'),
      message,
      yes: t('mc_yes_cancel'),
      no: t('no'),
      isDestructive: true,
    };
    void steps.cancel(offer, question);
  }
  const dispute = () => navigation.navigate('MarketplaceManagement', { initialTab: 'active', openDispute: offer.id });
  const button = { padX: 'sm', disabled: steps.busy } as const;

  return (
    <Row wrap gap={6} pad={6} style={LINE_ABOVE}>
      {isAsked(offer, role) && (
        <Text weight={700} style={{ flexBasis: '100%', paddingHorizontal: 6 }}>
          {t(asked.question)}
        </Text>
      )}
      {may.includes('set_meetup') && (
        <Button
          {...button}
          {...first}
          icon="location"
          color={MARKET.dark}
          label={t('mc_set_meetup')}
          onPress={() => setMeetupOpen(true)}
        />
      )}
      {may.includes('complete') &&
        (isWaiting ? (
          <Pill icon="hourglass-outline" tone="warn" label={t('mc_waiting_other')} />
        ) : (
          <Button
            {...button}
            {...first}
            icon={takesCash ? 'cash' : 'checkmark-done'}
            color={COLOR.successDark}
            label={t(takesCash ? 'mc_cash_received' : 'mc_mark_done')}
            onPress={complete}
          />
        ))}
      {may.includes('deny') && (
        <Button
          {...button}
          look="outlined"
          icon="close"
          color={COLOR.dangerDark}
          label={t(isWaiting ? 'mc_not_yet' : asked.no)}
          onPress={deny}
        />
      )}
      {may.includes('file_dispute') && !isDisputed && (
        <Button {...button} look="outlined" color={COLOR.escalated} label={t('mc_dispute')} onPress={dispute} />
      )}
      {may.includes('cancel') && (
        <Button {...button} look="outlined" color={COLOR.body} label={t('cancel')} onPress={cancel} />
      )}
      <MeetupModal
        offerId={offer.id}
        visible={isMeetupOpen}
        busy={steps.busy}
        onClose={() => setMeetupOpen(false)}
        onSubmit={async (meetup) => (await steps.meet(offer, meetup)) && setMeetupOpen(false)}
      />
    </Row>
  );
}
