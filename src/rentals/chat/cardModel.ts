import type { TextValues } from '@/design/language/text';
import { atf, type TextKey } from '@/design/texts/rentals';
import type { RentalRequest } from '@/lib/api/rentals/records';
import type { MessageRow } from '@/lib/chat/chatModel';
import { formatNumber } from '@/lib/values/numbers';
import type { RentalRequestAction } from '../manage/requestActions';
import { isService, wholeRupees } from '../manage/requestFacts';

/** A photographer isn't picked up. */
const OF_SERVICES: Partial<Record<TextKey, TextKey>> = {
  rm_c_show_pickup_code: 'rm_c_show_start_code',
  rm_c_verify_pickup_code: 'rm_c_verify_start_code',
  rm_t_pickup_verified: 'rm_t_begun',
  x2_rental_management_bring_in_cash_at_pickup: 'rm_t_deposit_waiting_body',
  x2_rental_management_owner_confirmed_receipt_of_you: 'rm_t_deposit_done_body',
  x2_rental_management_marked_received_verify_the_pickup: 'rm_t_cash_deposit_received',
};

/** What is or isn't over, is back or isn't with its owner. */
const OF_THINGS: Partial<Record<TextKey, TextKey>> = { rm_c_not_over: 'rm_c_not_back' };
/** Only the deposit is asked for, and the owner still has to say where the thing is. */
const OF_THINGS_DUE: Partial<Record<TextKey, TextKey>> = { ...OF_THINGS, rm_c_mark_completed: 'rm_c_is_back' };

function wordingOf(request: RentalRequest): Partial<Record<TextKey, TextKey>> {
  if (isService(request)) return OF_SERVICES;
  if (request.flow_bucket !== 'short_term') return {};
  return request.deposit_due_at ? OF_THINGS_DUE : OF_THINGS;
}

export type CardTone = 'success' | 'danger' | 'warn' | 'brand' | 'escalated' | 'muted' | 'info';

/** What a step of the rental says to one reader, and what they can do about it. */
export type EventCard = {
  tone: CardTone;
  title: string;
  body?: string | null;
  note?: string | false;
  actions?: (RentalRequestAction | false)[];
  /** What a button says here, where that isn't its usual word. */
  labels?: Partial<Record<RentalRequestAction, TextKey>>;
};

/** A card changes with the request and with later cards, so that only steps that are due have a button. */
export type CardContext = {
  request: RentalRequest;
  isOwner: boolean;
  /** Whether the renter has promised the deposit, and the owner has acknowledged it. */
  promise: 'none' | 'open' | 'acknowledged';
  awaitsAgreement: boolean;
  lang: string;
  /** Puts a room type's stored name into the reader's language. */
  inWords(name: string): string;
  t(key: TextKey, values?: TextValues): string;
};

export const kindOf = (row: MessageRow) => row.kind || (row.message_type === 'system' ? 'system' : 'text');

export function cardContext(
  request: RentalRequest,
  rows: MessageRow[],
  uid: string,
  lang: string,
  inWords: CardContext['inWords'] = (name) => name,
): CardContext {
  const promises = rows.filter((row) => row.kind === 'deposit_prompt' && row.payload?.mode === 'cash_promised');
  return {
    request,
    lang,
    inWords,
    isOwner: request.owner_id === uid,
    promise: promises.some((row) => !row.action_taken_at) ? 'open' : promises.length > 0 ? 'acknowledged' : 'none',
    awaitsAgreement:
      !request.agreement_accepted_at &&
      rows.some((row) => kindOf(row) === 'system' && row.payload?.kind === 'agreement'),
    t: (key, values) => atf(wordingOf(request)[key] ?? key, lang, values),
  };
}

export const rupeesText = (paise: unknown) => formatNumber(wholeRupees(paise));
export const wordsOf = (value: unknown) => (typeof value === 'string' ? value : '');
export const quotedLine = (value: unknown) => (value ? `\n"${value}"` : '');
