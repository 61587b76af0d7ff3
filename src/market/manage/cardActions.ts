import type { MarketDispute, Offer } from '@/lib/api/market/types';
import {
  isActiveDeal,
  mayAccept,
  mayCancel,
  mayDeny,
  mayDispute,
  mayMeet,
  mayTakeUp,
  roleIn,
  talkEndsOn,
} from '../deals/dealFacts';

export type CardAction =
  | ('chat' | 'accept' | 'decline' | 'set_meetup' | 'handover' | 'complete' | 'deny')
  | ('rate' | 'rate_product' | 'cancel' | 'file_dispute');

type Known = { uid: string; disputes: MarketDispute[]; productRated: boolean };

/** What one side can do about a deal: the buttons of its card, in their order. Its chat offers the same next steps. */
export function cardActions(offer: Offer, { uid, disputes, productRated }: Known): CardAction[] {
  const role = roleIn(offer, uid);
  const [isPending, isActive, isDone] = [offer.status === 'pending', isActiveDeal(offer), offer.status === 'completed'];
  const shown: Record<CardAction, boolean> = {
    chat: isPending || isActive || offer.status === 'disputed' || talkEndsOn(offer) !== null,
    accept: mayAccept(offer, role),
    decline: isPending && role === 'seller',
    set_meetup: mayMeet(offer),
    handover: isActive,
    complete: isActive || mayTakeUp(offer),
    deny: mayDeny(offer, role),
    rate: isDone,
    rate_product: isDone && role === 'buyer' && !productRated,
    cancel: mayCancel(offer, role),
    file_dispute: mayDispute(offer, disputes, uid),
  };
  return (Object.keys(shown) as CardAction[]).filter((action) => shown[action]);
}
