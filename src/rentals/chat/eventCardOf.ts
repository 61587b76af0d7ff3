import type { TextKey } from '@/design/texts/rentals';
import type { MessageRow } from '@/lib/chat/chatModel';
import { formatDate } from '@/lib/values/dates';
import { decisionText } from '../disputes/disputeWords';
import type { RentalRequestAction } from '../manage/requestActions';
import { hasDeposit, qtyWord, shortDate, wholeRupees } from '../manage/requestFacts';
import { termsIn } from '../public/terms';
import { type CardContext, type EventCard, kindOf, quotedLine, rupeesText, wordsOf } from './cardModel';
import { approvalCard, depositCard } from './depositCards';
import { depositSettledCard, pickedUpCard, returnCard } from './handoverCards';

/** What an owner can write, and the line about late returns. */
const LONGEST_TERMS = 600;

/** Why a rental was cancelled, by the backend's words and those of earlier apps. Other reasons are people's own. */
const REASONS: Record<string, TextKey> = {
  'No answer in time': 'rm_cancel_no_answer',
  'Not agreed in time': 'rm_cancel_not_agreed',
  'Nobody said that it had begun': 'rm_cancel_not_begun',
  'Not picked up in time': 'rm_cancel_not_begun',
  'Ended by the decision': 'rm_cancel_decided',
  'Cancelled by the owner': 'rm_owner_cancelled',
  'मालिक ने रद्द किया': 'rm_owner_cancelled',
  'Cancelled by the renter': 'rm_renter_cancelled',
  'किरायेदार ने रद्द किया': 'rm_renter_cancelled',
};

function openedCard({ payload }: MessageRow, { request, lang, inWords, t }: CardContext): EventCard {
  const { item_title, qty_units, pricing_unit, total_paise, deposit_paise, note } = payload ?? {};
  const quantity = Number(qty_units) > 0 ? ` · ${qtyWord(wordsOf(pricing_unit), Number(qty_units), lang)}` : '';
  const deposit = Number(deposit_paise) > 0 ? `  ·  ${t('rm_deposit')}: ₹${rupeesText(deposit_paise)}` : '';
  const lines = [
    (inWords(wordsOf(item_title)) || t('rm_rental_item')) + quantity,
    request.start_date && `${shortDate(request.start_date, lang)} → ${shortDate(request.end_date, lang)}`,
    Number(total_paise) > 0 && `${t('x_rental_management_total_rent')} ₹${rupeesText(total_paise)}${deposit}`,
    note && t('x_rental_management_note', { note: wordsOf(note) }),
  ];
  return {
    tone: 'info',
    title: t('rm_t_request_opened'),
    body: lines.filter(Boolean).join('\n'),
    actions: ['approve', 'decline'],
  };
}

const isFromOther = (row: MessageRow, { isOwner }: CardContext) => row.payload?.by === (isOwner ? 'renter' : 'owner');

function offerCard(row: MessageRow, context: CardContext): EventCard {
  const { t } = context;
  const { by, offered_total_paise, original_total_paise, message } = row.payload ?? {};
  const who = t(by === 'renter' ? 'x2_rental_management_renter' : 'rd_owner');
  const was = wholeRupees(original_total_paise)
    ? t('x2_rental_management_was_nc', { v: rupeesText(original_total_paise) })
    : '';
  const isDone = Boolean(row.action_taken_at);
  return {
    tone: 'escalated',
    title: t(row.kind === 'offer' ? 'rm_t_offer' : 'x2_rental_management_counter_offer'),
    body: t('rmx_proposes', { who, amount: rupeesText(offered_total_paise) }) + was + quotedLine(message),
    note: isDone && t('rm_actioned'),
    actions: !isDone && isFromOther(row, context) ? ['accept_offer', 'counter_offer'] : [],
  };
}

const visitTime = (row: MessageRow, lang: string) =>
  row.payload?.visit_at ? formatDate(wordsOf(row.payload.visit_at), lang, 'dayTime') : '';

function acceptedCard(row: MessageRow, context: CardContext): EventCard {
  const { t } = context;
  const v = visitTime(row, context.lang);
  if (row.payload?.kind === 'agreement_accepted')
    return { tone: 'success', title: t('rm_t_agreement_accepted'), body: t('rm_t_agreement_accepted_body') };
  if (row.payload?.kind === 'visit_confirmed')
    return {
      tone: 'success',
      title: t('rm_t_visit_confirmed'),
      body: t(v ? 'x2_rental_management_scheduled_for' : 'rm_t_visit_confirmed_body', { v }),
    };
  return {
    tone: 'success',
    title: t('rm_t_offer_accepted'),
    body: t('x2_rental_management_new_total_nc', { v: rupeesText(row.payload?.accepted_total_paise) }),
  };
}

function visitCard(row: MessageRow, context: CardContext): EventCard {
  const { t } = context;
  if (row.payload?.kind !== 'visit_proposal')
    return { tone: 'info', title: t('rm_t_location_update'), body: row.message_text };
  const v = visitTime(row, context.lang);
  return {
    tone: 'info',
    title: t('rm_t_visit_proposed'),
    body: t(v ? 'x2_rental_management_proposed_time' : 'rm_t_visit_proposed_body', {
      v,
      v2: quotedLine(row.payload.note),
    }),
    actions: !row.action_taken_at && isFromOther(row, context) ? ['confirm_visit', 'propose_visit'] : [],
  };
}

function systemCard(row: MessageRow, context: CardContext): EventCard {
  const { request, isOwner, t } = context;
  if (row.payload?.kind === 'return_verified')
    return { tone: 'muted', title: t('rm_t_update'), body: t('rm_return_code_right') };
  if (row.payload?.kind === 'place_changed') {
    const place = wordsOf(row.payload.place);
    return { tone: 'warn', title: t('rm_t_place_changed'), body: place || t('rm_t_place_ask') };
  }
  if (row.payload?.kind === 'not_over')
    return {
      tone: 'warn',
      title: t('rm_t_update'),
      body: t(request.flow_bucket !== 'short_term' ? 'rm_c_not_over' : `rm_t_not_back_${isOwner ? 'owner' : 'renter'}`),
      note: request.rental_steps?.includes('initiate_return') && t('rm_say_you_return_it'),
      // Those of the card on which it began, which lies far back by now.
      actions: request.status === 'active' ? ['complete', 'initiate_return'] : [],
    };
  if (row.payload?.kind === 'days_free')
    return {
      tone: 'muted',
      title: t('rm_t_update'),
      body: t(request.rental_steps?.includes('begin') ? 'rm_t_days_free' : 'rm_t_days_were_free'),
    };
  if (row.payload?.kind !== 'agreement') return { tone: 'muted', title: t('rm_t_update'), body: row.message_text };
  const terms = (termsIn(wordsOf(row.payload.terms_text), t) || t('rm_t_standard_terms')).slice(0, LONGEST_TERMS);
  // What was agreed stays readable, and the owner has nothing to accept.
  if (isOwner || request.agreement_accepted_at) return { tone: 'muted', title: t('rm_t_terms'), body: terms };
  return {
    tone: 'danger',
    title: t('x2_rental_management_rental_agreement_action_required'),
    body: t(hasDeposit(request) ? 'x2_rental_management_review_and_accept_the_rental' : 'rm_accept_terms_free', {
      v: terms,
    }),
    actions: ['accept_agreement'],
  };
}

/** The chat alone knows whether an offer or a visit is still open, and photos are always welcome. */
const OF_CARDS: RentalRequestAction[] = [
  'accept_offer',
  'counter_offer',
  'confirm_visit',
  'propose_visit',
  'take_pickup_photos',
  'take_return_photos',
];

/** The card of a message that a step of the rental has written, with those of its buttons that the backend takes now. */
export function eventCardOf(row: MessageRow, context: CardContext): EventCard {
  const card = usualCard(row, context);
  const { rental_steps: open } = context.request;
  return {
    ...card,
    actions: card.actions?.filter((step) => step && (OF_CARDS.includes(step) || open?.includes(step))),
  };
}

function usualCard(row: MessageRow, context: CardContext): EventCard {
  const { request, isOwner, t } = context;
  const kind = kindOf(row);
  // Somebody may have said since that it isn't over yet.
  const isOver = request.status === 'completed';
  switch (kind) {
    case 'request_opened':
      return openedCard(row, context);
    case 'approve':
      return approvalCard(row, context);
    case 'deposit_prompt':
      return depositCard(row, context);
    case 'deposit_paid':
      return depositSettledCard(context);
    case 'handoff_verified':
      return pickedUpCard(row, context);
    case 'return_initiated':
      return returnCard(row, context);
    case 'offer':
    case 'counter':
      return offerCard(row, context);
    case 'accept':
      return acceptedCard(row, context);
    case 'location':
      return visitCard(row, context);
    case 'system':
      return systemCard(row, context);
    case 'complete':
      if (row.payload?.cause === 'not_returned' || row.payload?.cause === 'decided')
        return {
          tone: 'muted',
          title: t('rm_t_rental_closed'),
          body: t(
            row.payload.cause === 'decided' ? 'rm_cancel_decided' : `rm_not_returned_${isOwner ? 'owner' : 'renter'}`,
          ),
          actions: ['rate'],
        };
      if (row.payload?.cause === 'timed_out')
        return {
          tone: 'muted',
          title: t('rm_t_rental_closed'),
          body: isOver ? t('rm_t_rental_closed_body') : null,
          actions: isOver ? ['rate', 'report_problem'] : [],
        };
      return {
        tone: 'success',
        title: t('rm_t_rental_complete'),
        body: t(isOwner ? 'rm_t_thanks_owner' : 'rm_t_thanks_renter'),
        actions: ['rate'],
      };
    case 'decline': {
      const reason = wordsOf(row.payload?.reason);
      return {
        tone: 'danger',
        title: t('rm_t_declined'),
        body: reason && reason !== 'Declined' ? reason : t('rm_t_owner_declined_body'),
      };
    }
    case 'refund':
      return {
        tone: 'info',
        title: t('rm_t_refund_initiated'),
        body: t('x2_rental_management_refund_of_nc_is_being', { v: rupeesText(row.payload?.amount_paise) }),
      };
    case 'cancel': {
      const canTakeUp = request.rental_steps?.some((step) => step === 'begin' || step === 'complete');
      const pct = row.payload?.refund_pct;
      const share = pct == null ? '' : `\n${t('rm_cancel_refund_share', { pct: Number(pct) })}`;
      const reason =
        row.message_text === 'It never began'
          ? (`rm_never_began_${isOwner ? 'owner' : 'renter'}` as const)
          : REASONS[row.message_text ?? ''];
      return {
        // The clock knows only that nobody has spoken.
        ...(reason === 'rm_cancel_not_begun'
          ? { tone: 'muted', title: t('rm_t_rental_closed') }
          : { tone: 'danger', title: t('cancelled') }),
        body:
          reason === 'rm_cancel_not_begun' && !canTakeUp
            ? null
            : (reason ? t(reason) : row.message_text || t('rm_t_request_cancelled_body')) + share,
      };
    }
    case 'admin_note': {
      const dispute = request.rental_disputes?.find(({ id }) => id === row.payload?.dispute_id);
      const reader = String(isOwner ? request.owner_id : request.renter_id);
      return {
        tone: 'escalated',
        title: t('rm_t_admin_note'),
        body: (dispute && decisionText(dispute, reader, context.lang)) || row.message_text || t('rm_t_admin_note_body'),
      };
    }
    default:
      return { tone: 'muted', title: kind.replaceAll('_', ' '), body: row.message_text };
  }
}
