import type { TextKey } from '@/design/texts/rentals';
import type { RentalRequest } from '@/lib/api/rentals/records';
import type { MessageRow } from '@/lib/chat/chatModel';
import { isDepositBack } from '@/lib/rentals/isDepositBack';
import type { Role } from '../manage/requestFacts';
import { hasDeposit, isClosed, isOver, mayBeOut } from '../manage/requestFacts';
import { type CardContext, type CardTone, type EventCard, quotedLine, rupeesText, wordsOf } from './cardModel';

const depositWords = (paise: unknown, { t }: CardContext) =>
  Number(paise) > 0 ? `₹${rupeesText(paise)}` : t('rm_deposit_word');

export function approvalCard(row: MessageRow, context: CardContext): EventCard {
  const { request, isOwner, promise, awaitsAgreement, t } = context;
  const depLabel = depositWords(request.deposit_amount_paise ?? row.payload?.deposit_paise, context);
  const card = { tone: 'success', title: t(isOwner ? 'rm_t_you_approved' : 'rm_t_owner_approved') } as const;
  const isDue = request.status === 'approved' && !isOver(request);

  // It has begun, or was called off, and the owner hasn't said that the deposit came: there is nothing more to say.
  if (!isDue && promise !== 'acknowledged') return card;
  if (!hasDeposit(request)) return { ...card, body: isDue ? t('rm_t_terms_then_pickup') : null };
  if (isOwner) {
    if (promise === 'open')
      return { ...card, body: t('x2_rental_management_renter_committed_to_paying_in', { depLabel }) };
    if (promise === 'acknowledged') return { ...card, body: t('rm_t_cash_deposit_received') };
    return {
      ...card,
      body: t('x2_rental_management_waiting_for_the_renter_to', { depLabel }),
      actions: ['deposit_reminder'],
    };
  }
  if (promise === 'open') return { ...card, body: t('rm_t_deposit_waiting_body'), note: t('rm_waiting_on_owner') };
  if (promise === 'acknowledged') return { ...card, body: t('rm_t_deposit_done_body') };
  if (awaitsAgreement)
    return { ...card, body: t('rm_t_agreement_first', { mode: depLabel }), note: t('rm_accept_to_unlock') };
  return { ...card, body: t('rm_t_deposit_direct_body'), actions: ['pay_deposit_cash'] };
}

function reminderCard({ request, isOwner, promise, awaitsAgreement, t }: CardContext): EventCard {
  if (isOwner) return { tone: 'brand', title: t('rm_t_sent_reminder'), body: t('rm_t_sent_reminder_body') };
  const card = { tone: 'brand', title: t('rm_t_owner_waiting_deposit'), body: t('rm_t_hand_deposit_body') } as const;
  if (request.status === 'cancelled') return card;
  if (awaitsAgreement)
    return {
      ...card,
      body: t('x2_rental_management_first_accept_the_rental_agreement'),
      note: t('x_rental_management_accept_the_agreement_above'),
    };
  if (request.status === 'approved' && promise === 'none') return { ...card, actions: ['pay_deposit_cash'] };
  return {
    ...card,
    note: t(
      promise === 'open'
        ? 'x2_rental_management_hand_over_confirmed_waiting_on'
        : 'x2_rental_management_deposit_settled',
    ),
  };
}

/** Staff have decided that each bears a part. How much, only their note says. */
const isShared = ({ rental_disputes = [] }: RentalRequest) =>
  rental_disputes.some(({ resolution }) => resolution === 'split');

/** A title and a body, before and after the step is taken. */
type Wording = { due: [TextKey, TextKey]; done: [TextKey, TextKey] };
type HandOverOfCash = { tone: CardTone; turnOf: Role; doneNote: TextKey } & Record<Role, Wording>;

const CASH_STEPS: Record<string, HandOverOfCash> = {
  cash_promised: {
    tone: 'info',
    turnOf: 'owner',
    doneNote: 'rm_acknowledged',
    owner: {
      due: ['rm_t_renter_pays_cash', 'x2_rental_management_acknowledge_here_once_you_have'],
      done: ['rm_t_you_ack_cash', 'x2_rental_management_marked_received_verify_the_pickup'],
    },
    renter: {
      due: ['rm_t_you_promised_cash', 'x2_rental_management_bring_in_cash_at_pickup'],
      done: ['rm_t_owner_ack_your_cash', 'x2_rental_management_owner_confirmed_receipt_of_you'],
    },
  },
  cash_return_pending: {
    tone: 'danger',
    turnOf: 'owner',
    doneNote: 'rm_ack_waiting_renter',
    owner: {
      due: ['rm_t_return_cash_to_renter', 'x2_rental_management_renter_wants_to_cancel_physically'],
      done: ['rm_t_you_confirmed_cash_return', 'rmx_cash_marked'],
    },
    renter: {
      due: [
        'x2_rental_management_cancellation_pending_waiting_for_cas',
        'x2_rental_management_you_asked_to_cancel_owner',
      ],
      done: ['rm_t_owner_returning_cash', 'x2_rental_management_owner_marked_your_returned_confirm'],
    },
  },
  cash_return_acknowledge_pending: {
    tone: 'danger',
    turnOf: 'renter',
    doneNote: 'rm_confirmed_cancelled',
    renter: {
      due: ['rm_t_confirm_got_cash', 'x2_rental_management_owner_marked_returned_tap_below'],
      done: ['rm_t_you_confirmed_receipt', 'x2_rental_management_cancellation_finalised'],
    },
    owner: {
      due: ['rm_t_waiting_renter_cash', 'x2_rental_management_you_marked_the_returned_renter'],
      done: ['rm_t_renter_confirmed_receipt', 'x2_rental_management_cancellation_finalised'],
    },
  },
};

/** The renter knows best whether the deposit is back, and needn't wait for the owner to say so. */
const RETURN_STEPS: EventCard['actions'] = [
  'owner_returned_cash',
  'complete',
  'not_over',
  'renter_confirmed_cash_return',
  'not_yet',
  'report_problem',
];

/** What the end of a rental leaves: the owner returns the deposit, and the renter says when it has arrived. */
function returnWords(request: RentalRequest, row: MessageRow, role: Role): TextKey | null {
  const { cancel_requested_at, cancel_reason, deposit_missing_at } = request;
  if (isShared(request)) return `rm_return_decided_${role}`;
  if (role === 'owner' && mayBeOut(request)) return 'rm_return_or_not_back';
  if (deposit_missing_at) return `rm_deposit_missing_${role}`;
  if (!cancel_requested_at) return `rm_return_deposit_${role}`;
  if (row.sender_id !== null && cancel_reason === 'It never began')
    return role === 'owner' ? 'rm_return_deposit_owner' : 'rm_never_began_returns_cash';
  return null;
}

export function depositCard(row: MessageRow, context: CardContext): EventCard {
  const { request, isOwner, t } = context;
  const mode = wordsOf(row.payload?.mode);
  if (mode === 'owner_reminder') return reminderCard(context);
  const step = CASH_STEPS[mode] as HandOverOfCash;
  if (!step) return { tone: 'info', title: t('rm_t_deposit_update'), body: row.message_text };

  const role = isOwner ? 'owner' : 'renter';
  const isDone = Boolean(row.action_taken_at);
  const isMine = step.turnOf === role;
  const paise = row.payload?.deposit_paise ?? request.deposit_amount_paise;
  const depLabel = depositWords(mode !== 'cash_promised' && isShared(request) ? 0 : paise, context);
  const say = (key: TextKey) => t(key, { depLabel, dep: depLabel, v: quotedLine(row.payload?.note) });
  const { tone } = step;

  // Nobody has said whether it came, and by now it has to go back, or nobody needs it.
  if (mode === 'cash_promised' && !isDone && (isClosed(request) || request.deposit_due_at))
    return { tone: 'muted', title: t(step[role].due[0]) };
  // The rental had begun before it was called off, or went on.
  if (row.payload?.is_off)
    return row.payload.was_cancelled
      ? { tone: 'muted', title: t('rm_t_cancel_came_late'), body: t('rm_t_cancel_came_late_body') }
      : { tone: 'muted', title: t('rm_t_deposit_update') };
  if (row.payload?.is_missing) return { tone, title: t('rm_t_deposit_missing') };
  // Nobody but the renter knows whether it has arrived.
  const isCancelled = Boolean(request.cancel_requested_at) && isDepositBack(request);
  if (isClosed(request) && mode !== 'cash_promised' && !(isCancelled && step.turnOf === 'renter'))
    return {
      tone: 'muted',
      title: t('rm_t_deposit_update'),
      body: t(isDepositBack(request) ? 'rm_deposit_is_back' : isDone ? 'rm_owner_said_returned' : 'rm_t_rental_closed'),
    };

  const [title, usualBody] = step[role][isDone ? 'done' : 'due'];
  const isToReturn = mode === 'cash_return_pending' && !isDone;
  const cancelledByOwner = isToReturn && row.sender_id === request.owner_id;
  const afterOwner = isOwner ? 'rm_you_cancel_return_cash' : 'rm_owner_cancels_returns_cash';
  const body = (isToReturn && returnWords(request, row, role)) || (cancelledByOwner ? afterOwner : usualBody);
  const asksRenter = isToReturn && !isOwner && !request.cancel_requested_at;
  return {
    tone,
    title: t(
      isToReturn && request.deposit_missing_at ? 'rm_t_deposit_missing' : asksRenter ? 'rm_t_confirm_got_cash' : title,
    ),
    body: say(body),
    // After a "not yet" it is the owner's turn again, on a later card.
    note: isMine && isDone && (mode === 'cash_promised' || request.deposit_returned_at !== null) && t(step.doneNote),
    actions: isDone || isClosed(request) ? [] : mode === 'cash_promised' ? ['confirm_cash_received'] : RETURN_STEPS,
  };
}
