import { useRef, useState } from 'react';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/market';
import {
  cancelOffer,
  completeOffer,
  decideOffer,
  denyCompletion,
  getCancelCost,
  sendCounterOffer,
  setMeetup,
} from '@/lib/api/market/offerSteps';
import type { Offer } from '@/lib/api/market/types';
import { useDisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { isActiveDeal, roleIn } from './dealFacts';

export type Meetup = { location: string; note: string };
export type DealSteps = ReturnType<typeof useDealSteps>;
type Notice = 'make_offer' | 'confirm_meetup' | 'mark_completed';

type Question = Parameters<typeof ask>[0];

/** What a screen puts before a step: its own question first, then the disclaimer. */
type Asking = { question?: Question | Promise<Question>; notice?: Notice };

/**
 * The steps of a deal, for its chat and for the list of deals; one at a time. Each answers false where the person stepped
 * back or the backend refused, which it has then told them. The screen mounts a `DisclaimerGate` with `gateRef`.
 */
export function useDealSteps(uid: string, onChanged: () => unknown) {
  const t = useText();
  const { lang } = useLanguage();
  const gate = useDisclaimerGate();
  const [busy, setBusy] = useState(false);
  // Two presses can come before `busy` has been drawn.
  const isRunning = useRef(false);

  const agrees = (offer: Offer, step: Notice) =>
    new Promise<boolean>((answer) =>
      gate.require({
        module: 'marketplace',
        step,
        role: roleIn(offer, uid),
        onAccepted: () => answer(true),
        onCancelled: () => answer(false),
      }),
    );

  async function take<Reply>(offer: Offer, { question, notice }: Asking, failed: TextKey, send: () => Promise<Reply>) {
    if (isRunning.current) return false;
    isRunning.current = true;
    setBusy(true);
    try {
      if (question && !(await ask(await question))) return false;
      if (notice && !(await agrees(offer, notice))) return false;
      const reply = await send();
      await onChanged();
      return reply;
    } catch (error) {
      showFailure(t(failed), error, lang, t('mm_try_again'));
      // A refusal mostly means that the other side has moved first.
      void onChanged();
      return false;
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  }

  /** Cancelling an agreed deal costs reputation, but not where the other side has let the person down. */
  async function withoutVainWarning(offer: Offer, question: Question): Promise<Question> {
    const isFree = isActiveDeal(offer) && (await getCancelCost(offer.id).catch(() => null)) === 0;
    return isFree ? { ...question, message: t('mm_no_undo') } : question;
  }

  return {
    busy,
    gateRef: gate.ref,
    /** `offer` is the row that was on the screen at the press: other terms are refused. */
    accept: (offer: Offer, asking: Asking = {}) =>
      take(offer, asking, 'mm_accept_failed', () =>
        decideOffer({
          offerId: offer.id,
          accept: true,
          finalPrice: offer.offered_price_inr,
          seenQuantity: offer.quantity,
        }),
      ),
    decline: (offer: Offer, asking: Asking = {}) =>
      take(offer, asking, 'mm_decline_failed', () => decideOffer({ offerId: offer.id, accept: false })),
    counter: (offer: Offer, newPrice: number) =>
      take(offer, { notice: 'make_offer' }, 'error', () => sendCounterOffer({ offerId: offer.id, newPrice })),
    meet: (offer: Offer, meetup: Meetup) =>
      take(offer, { notice: 'confirm_meetup' }, 'mm_meetup_failed', () => setMeetup({ offerId: offer.id, ...meetup })),
    complete: (offer: Offer, question: Question) =>
      take(offer, { question, notice: 'mark_completed' }, 'mm_confirm_failed', () =>
        completeOffer({ offerId: offer.id }),
      ),
    deny: (offer: Offer) => take(offer, {}, 'mm_confirm_failed', () => denyCompletion({ offerId: offer.id })),
    cancel: (offer: Offer, question: Question) =>
      take(offer, { question: withoutVainWarning(offer, question) }, 'mm_cancel_failed', () =>
        cancelOffer({ offerId: offer.id }),
      ),
  };
}
