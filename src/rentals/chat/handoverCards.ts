import type { TextKey } from '@/design/texts/rentals';
import type { MessageRow } from '@/lib/chat/chatModel';
import { shownStatus } from '@/lib/rentals/shownStatus';
import { indiaDay } from '@/lib/values/dates';
import { awaitsPickup, canDeny, hasDeposit, isService } from '../manage/requestFacts';
import type { CardContext, EventCard } from './cardModel';

export function depositSettledCard({ request, isOwner, t }: CardContext): EventCard {
  const card = {
    tone: 'info',
    title: t(
      !hasDeposit(request) ? 'rm_t_pickup_next' : isOwner ? 'rm_t_deposit_settled_renter' : 'rm_t_deposit_settled_you',
    ),
  } as const;
  if (shownStatus(request) === 'auto_closed') return card;
  if (request.status === 'cancelled' || request.cancel_requested_at) return { ...card, body: t('rm_t_pickup_off') };
  // Only the deposit is left, and it has a card of its own.
  if (request.deposit_due_at || canDeny(request)) return card;
  if (!awaitsPickup(request))
    return {
      ...card,
      body: hasDeposit(request) ? t('rm_t_deposit_pickup_done') : null,
      note: t('rm_handover_complete'),
    };
  const actions: EventCard['actions'] = ['verify_pickup_code', 'show_pickup_code'];
  if (request.status === 'deposit_paid')
    return { ...card, body: t(isOwner ? 'rm_t_verify_pickup_body' : 'rm_t_show_pickup_body'), actions };
  const isOver = String(request.end_date) <= indiaDay();
  // They have a newer request for it, and go on there.
  if (!request.rental_steps?.some((step) => step === 'begin' || step === 'complete')) return card;
  if (isOver) return { ...card, body: t('rm_t_over_without_code') };
  return { ...card, body: t('rm_t_begun_without_code'), actions };
}

/** The renter has said that it never began. */
const deniedCard = ({ t }: CardContext): EventCard => ({ tone: 'muted', title: t('cancelled') });

export function pickedUpCard(row: MessageRow, context: CardContext): EventCard {
  const { request, isOwner, t } = context;
  if (request.cancel_requested_at) return deniedCard(context);
  // Rooms and services are not brought back: both sides just mark the end.
  const hasNoReturn = request.flow_bucket === 'long_term' || request.flow_bucket === 'one_off';
  // Once it is back, only the deposit is left.
  const isActive = request.status === 'active' && !request.deposit_due_at;
  const [byMe, byOther] = isOwner
    ? [request.owner_completed, request.renter_completed]
    : [request.renter_completed, request.owner_completed];
  const isCash = request.payment_mode.toLowerCase() === 'cash';

  function body() {
    if (!isActive) return null;
    if (canDeny(request)) return t('rm_t_owner_says_begun');
    if (byMe) return t(byOther ? 'rm_t_both_complete' : 'rm_t_you_marked_complete');
    if (byOther) return t('rm_t_other_marked_complete', { who: t(isOwner ? 'rm_who_renter' : 'rm_who_owner') });
    if (!hasNoReturn) return t(isOwner ? 'rm_t_handed_over_body' : 'rm_t_collected_body');
    return t(isOwner ? 'rm_t_active_owner_body' : 'rm_t_active_renter_body');
  }

  return {
    tone: 'success',
    title: t(row.payload?.has_code === false ? 'rm_t_begun' : 'rm_t_pickup_verified'),
    body: body(),
    actions: [
      !isService(request) && 'take_pickup_photos',
      isActive && 'complete',
      'initiate_return',
      isCash && 'confirm_cash_rent_received',
      isCash && 'confirm_cash_rent_paid',
      'report_problem',
    ],
  };
}

export function returnCard(row: MessageRow, context: CardContext): EventCard {
  const { request, isOwner, t } = context;
  if (request.cancel_requested_at) return deniedCard(context);
  const { owner_completed: byOwner, renter_completed: byRenter } = request;
  const isPending = request.status === 'return_initiated';
  const isOverdue = row.payload?.cause === 'overdue';

  function words(): [TextKey, TextKey?] {
    if (request.status === 'completed' && (request.ended_by || !byOwner)) return ['rm_t_rental_closed'];
    if (request.status === 'completed' && !byRenter) return ['rm_t_return_complete', 'rm_t_it_is_back'];
    if (byOwner && request.deposit_due_at && isPending) return ['rm_t_owner_verified_return', 'rm_t_deposit_is_next'];
    if (byOwner && byRenter) return ['rm_t_return_complete', 'x2_rental_management_both_parties_confirmed_closing_out'];
    if (byOwner)
      return isOwner
        ? ['rm_t_you_marked_completion', 'rm_t_waiting_renter_free']
        : ['rm_t_owner_verified_return', 'rm_t_owner_verified_free'];
    if (canDeny(request)) return ['rm_t_return_overdue', 'rm_t_owner_says_begun'];
    if (isOverdue) return ['rm_t_return_overdue', isOwner ? 'rm_t_overdue_owner_body' : 'rm_t_overdue_renter_body'];
    return isOwner
      ? ['rm_t_renter_returning', 'rm_t_verify_return_body']
      : ['rm_t_you_initiated_return', 'rm_t_show_return_body'];
  }

  const [title, body] = words();
  // It went on after all, or only the deposit is left.
  const isPast = !byOwner && (request.status === 'active' || request.deposit_due_at);
  return {
    tone: 'warn',
    title: t(title),
    body: body && !isPast ? t(body) : null,
    actions: [
      'verify_return_code',
      'show_return_code',
      'take_return_photos',
      isPending && !request.deposit_due_at && 'complete', // else the deposit's card has it
      'report_problem',
    ],
    labels: isOverdue && isOwner ? { complete: 'rm_c_is_back' } : {},
  };
}
