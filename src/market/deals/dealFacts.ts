import { at, atf, type TextKey } from '@/design/texts/market';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { MarketDispute, Offer } from '@/lib/api/market/types';
import { rightNow } from '@/lib/clock';
import { priceLabel } from '@/lib/market/listingLabels';
import { isLiveDispute } from '@/shared/deals/disputes';

export const MARKET = MODULE.market;

const TONES = {
  warning: { color: COLOR.warn, background: COLOR.warnTint },
  information: { color: MODULE.news.dark, background: MODULE.news.tint },
  success: { color: COLOR.successDark, background: COLOR.successTint },
  danger: { color: COLOR.dangerDark, background: COLOR.dangerTint },
  muted: { color: COLOR.body, background: COLOR.fill },
  escalated: { color: COLOR.escalated, background: COLOR.escalatedTint },
};
/** What is offered for all units together: "₹4,000 · 3 units". With "× 3" it would read as a price for each. */
export const totalLabel = (price: number, quantity: number, lang: string) =>
  priceLabel(price) + (quantity > 1 ? ` · ${atf('mm_units_many', lang, { n: quantity })}` : '');

type StatusMeta = { label: TextKey; icon: Glyph; color: string; background: string };
const meta = (label: TextKey, tone: keyof typeof TONES, icon: Glyph): StatusMeta => ({ label, icon, ...TONES[tone] });

/** The statuses of offers and of disputes. */
export const MARKET_STATUS_META: Record<string, StatusMeta | undefined> = {
  pending: meta('mm_st_pending', 'warning', 'time-outline'),
  accepted: meta('mm_st_accepted', 'information', 'checkmark-circle-outline'),
  meetup_set: meta('mm_st_meetup_set', 'success', 'location-outline'),
  completed: meta('mm_st_completed', 'success', 'checkmark-done-outline'),
  declined: meta('mm_st_declined', 'danger', 'close-circle-outline'),
  cancelled: meta('mm_st_cancelled', 'muted', 'ban-outline'),
  expired: meta('mm_st_expired', 'muted', 'timer-outline'),
  disputed: meta('mm_st_disputed', 'escalated', 'alert-circle-outline'),
  admin_cancelled: meta('mm_st_admin_cancelled', 'danger', 'shield-outline'),
  open: meta('dsp_status_open', 'warning', 'time-outline'),
  responded: meta('dsp_status_responded', 'information', 'chatbubble-ellipses-outline'),
  under_review: meta('dsp_under_review', 'escalated', 'shield-half-outline'),
  resolved: meta('dsp_status_resolved', 'success', 'checkmark-done-outline'),
  dismissed: meta('dsp_status_dismissed', 'muted', 'close-outline'),
};

export const MARKET_PAY_METHODS: Record<string, TextKey | undefined> = {
  cash: 'mm_pay_cash',
  nc: 'mm_pay_nc',
  upi: 'mm_pay_upi',
  other: 'mm_pay_other',
};

export const MARKET_DISPUTE_REASONS = [
  { id: 'item_not_as_described', label: 'mm_dr_not_described' },
  { id: 'item_damaged', label: 'mm_dr_damaged' },
  { id: 'item_not_received', label: 'mm_dr_not_received' },
  { id: 'seller_no_show', label: 'mm_dr_seller_noshow' },
  { id: 'buyer_no_show', label: 'mm_dr_buyer_noshow' },
  { id: 'payment_issue', label: 'mm_dr_payment' },
  { id: 'scam', label: 'mm_dr_scam' },
  { id: 'counterfeit', label: 'mm_dr_counterfeit' },
  { id: 'other', label: 'mm_dr_other' },
] as const;

export const MARKET_RATING_QUESTIONS = [
  { key: 'quality', column: 'condition_score', label: 'mm_rq_quality' },
  { key: 'as_described', column: 'accuracy_score', label: 'mm_rq_as_described' },
  { key: 'value_for_money', column: 'value_score', label: 'mm_rq_value' },
  { key: 'cleanliness', column: 'cleanliness_score', label: 'mm_rq_cleanliness' },
] as const;

type State = { status?: string | null; negotiation_status?: string | null };

export function offerStatusWord({ status, negotiation_status }: State, lang: string): string {
  if (negotiation_status === 'countered') return at('rm_counter_offer', lang);
  return at(MARKET_STATUS_META[status ?? '']?.label ?? 'mm_st_pending', lang);
}

export const dspStatusWord = (status: string, lang: string) =>
  at(MARKET_STATUS_META[status]?.label ?? 'dsp_status_open', lang);

export const dspReasonWord = (reason: string, lang: string) =>
  at(MARKET_DISPUTE_REASONS.find(({ id }) => id === reason)?.label ?? 'mm_dr_other', lang);

export const starToScore = (stars: number | null | undefined) =>
  Math.min(10, Math.max(1, Math.round((stars || 1) * 2)));

export const hoursLeft = (until: string | null, now = rightNow()) =>
  until ? Math.max(0, Math.ceil((Date.parse(until) - now) / 3_600_000)) : null;

/** What a buyer and a seller say about a listing moves between the enquiry and the chats of their offers. */
export const talkName = (listingId: string, buyerId: string | null) => `talk ${listingId} ${buyerId}`;

export type Role = 'buyer' | 'seller';
export const roleIn = (offer: Pick<Offer, 'seller_id'>, uid: string): Role =>
  offer.seller_id === uid ? 'seller' : 'buyer';

export const isActiveDeal = ({ status }: State) => status === 'accepted' || status === 'meetup_set';
export const hasConfirmed = (offer: Offer, role: Role) => offer[`${role}_confirmed`];
/** The other side says that the deal is done. Has the thing come, or the money? Silence counts as yes after a week. */
export const isAsked = (offer: Offer, role: Role) =>
  isActiveDeal(offer) &&
  !hasConfirmed(offer, role) &&
  // Who gives something away waits for no money.
  (role === 'buyer' ? offer.seller_confirmed : offer.buyer_confirmed && offer.offered_price_inr > 0);
/** What only the other side can know, once one has said that the deal is done. */
export const ASKED = {
  buyer: { question: 'mc_seller_says_done', no: 'mc_has_not_come' },
  seller: { question: 'mc_buyer_says_done', no: 'mc_money_has_not_come' },
} as const;
/** Whoever is asked can say no, and whoever has said so too early takes it back. */
export const mayDeny = (offer: Offer, role: Role) =>
  isAsked(offer, role) || (isActiveDeal(offer) && hasConfirmed(offer, role));
const isDone = ({ status, completed_at }: Offer) => status === 'completed' || completed_at !== null;

/** A seller accepts what the buyer has named last. */
export const mayAccept = (offer: Offer, role: Role) =>
  role === 'seller' && offer.status === 'pending' && offer.last_counter_by !== offer.seller_id;

/** Until there is a meeting, or somebody says that the deal is done, the next step is to set one. */
export const mayMeet = (offer: Offer) =>
  offer.status === 'accepted' && !offer.buyer_confirmed && !offer.seller_confirmed;

/**
 * Nobody goes back on a deal once somebody has said that it is done: the other side says so too, or complains. Where the clock
 * had ended it before, they can also leave it.
 */
export function mayCancel(offer: Offer, role: Role) {
  if (offer.status === 'pending') return true;
  if (!(isActiveDeal(offer) || offer.status === 'disputed') || isDone(offer)) return false;
  return offer.ended_at ? !hasConfirmed(offer, role) : !offer.buyer_confirmed && !offer.seller_confirmed;
}

const WEEK = 7 * 86_400_000;
/** Until when people still talk about an agreed deal that has ended, as money or the thing may be on its way. */
export function talkEndsOn(offer: Offer): Date | null {
  const hasEnded = !isActiveDeal(offer) && offer.status !== 'disputed' && offer.final_price_inr !== null;
  const end = Date.parse((hasEnded && offer.ended_at) || '') + WEEK;
  return end > rightNow() ? new Date(end) : null;
}
/** The clock has ended it, as nobody had said that it took place: for a week either still can. */
export const mayTakeUp = ({ may_object_until }: Offer) => Date.parse(may_object_until ?? '') > rightNow();

/**
 * What was once agreed can be complained about for ever, one dispute after the other. The staff's answer to somebody's own
 * is final; where time ran out, they can ask again.
 */
export const mayDispute = (offer: Offer, disputes: MarketDispute[], uid: string) =>
  offer.final_price_inr !== null &&
  !disputes.some(
    (dispute) => isLiveDispute(dispute) || (dispute.filed_by === uid && dispute.resolution !== 'timed_out'),
  );
