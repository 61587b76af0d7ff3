import { expect, it } from 'vitest';
import type { RentalRequest } from '@/lib/api/rentals/records';
import type { MessageRow } from '@/lib/chat/chatModel';
import { cardContext } from './cardModel';
import { eventCardOf } from './eventCardOf';

type Row = Partial<MessageRow>;
const REQUEST = {
  owner_id: 'owner',
  renter_id: 'renter',
  status: 'approved',
  start_date: '2026-01-05',
  payment_mode: 'direct',
  flow_bucket: 'short_term',
  deposit_amount_paise: 200_000,
};

/** The last row's card. */
function cardOf(reader: string, request: Partial<RentalRequest>, ...rows: Row[]) {
  const thread = rows as MessageRow[];
  return eventCardOf(
    thread.at(-1) as MessageRow,
    cardContext({ ...REQUEST, ...request } as RentalRequest, thread, reader, 'en'),
  );
}
const prompt = (mode: string, more: Row = {}): Row => ({ kind: 'deposit_prompt', payload: { mode }, ...more });
const AGREEMENT = { kind: 'system', payload: { kind: 'agreement' } };
const OFFER = {
  kind: 'offer',
  payload: { by: 'renter', offered_total_paise: 12_500_000, original_total_paise: 15_000_000 },
};
const DONE = { action_taken_at: '2026-01-05' };

it.each<[string, Partial<RentalRequest>, Row[], string, string]>([
  ['a new request', { status: 'pending' }, [{ kind: 'request_opened' }], 'approve decline', ''],
  [
    'a request whose days are over',
    { status: 'pending', end_date: '2026-01-06' },
    [{ kind: 'request_opened' }],
    'decline',
    '',
  ],
  ['an enquiry', { status: 'pending', start_date: null }, [{ kind: 'request_opened' }], 'decline', ''],
  ['an approval before the agreement', {}, [AGREEMENT, { kind: 'approve' }], 'deposit_reminder', ''],
  [
    'an approval after it',
    { agreement_accepted_at: '2026-01-05' },
    [AGREEMENT, { kind: 'approve' }],
    'deposit_reminder',
    'pay_deposit_cash',
  ],
  ['an approval without a deposit', { deposit_amount_paise: 0 }, [AGREEMENT, { kind: 'approve' }], '', ''],
  ['an approval after the promise', {}, [prompt('cash_promised'), { kind: 'approve' }], '', ''],
  [
    'a promise, after the renter has said that it began',
    { status: 'active' },
    [prompt('cash_promised')],
    'confirm_cash_received',
    '',
  ],
  [
    'a thing that is back before its deposit',
    { status: 'active', owner_completed: true, deposit_due_at: '2026-01-05' },
    [{ kind: 'handoff_verified' }],
    '',
    '',
  ],
  [
    'what only the owner said had begun, after the renter has said no',
    { status: 'handoff_unverified', cancel_requested_at: '2026-01-05', deposit_due_at: '2026-01-05' },
    [{ kind: 'return_initiated', payload: { cause: 'overdue' } }],
    '',
    '',
  ],
  ['a cancelled agreement', { status: 'cancelled' }, [AGREEMENT], '', ''],
  [
    'a deposit on its way back',
    { status: 'deposit_paid' },
    [prompt('cash_return_pending')],
    'owner_returned_cash',
    'renter_confirmed_cash_return not_yet',
  ],
  [
    'a deposit returned',
    { status: 'deposit_paid' },
    [prompt('cash_return_acknowledge_pending')],
    '',
    'renter_confirmed_cash_return not_yet',
  ],
  [
    'a late pickup',
    { status: 'handoff_unverified' },
    [{ kind: 'deposit_paid' }],
    'verify_pickup_code',
    'show_pickup_code',
  ],
  [
    'a pickup being cancelled',
    { status: 'deposit_paid', cancel_requested_at: '2026-01-05' },
    [{ kind: 'deposit_paid' }],
    '',
    '',
  ],
  [
    'a room that the owner has marked',
    { status: 'active', flow_bucket: 'long_term', owner_completed: true },
    [{ kind: 'handoff_verified' }],
    '',
    'complete',
  ],
  [
    'rent in cash',
    { status: 'active', payment_mode: 'CASH' },
    [{ kind: 'handoff_verified' }],
    'confirm_cash_rent_received',
    'initiate_return confirm_cash_rent_paid',
  ],
  [
    'a return',
    { status: 'return_initiated' },
    [{ kind: 'return_initiated' }],
    'verify_return_code complete',
    'show_return_code',
  ],
  ["the renter's offer", {}, [OFFER], 'accept_offer counter_offer', ''],
  ['an answered offer', {}, [{ ...OFFER, ...DONE }], '', ''],
  [
    "the owner's visit",
    {},
    [{ kind: 'location', payload: { kind: 'visit_proposal', by: 'owner' } }],
    '',
    'confirm_visit propose_visit',
  ],
])('the card of %s offers each side its steps', (_, request, rows, ofOwner, ofRenter) => {
  const steps = (reader: string) =>
    (cardOf(reader, request, ...rows).actions ?? [])
      .filter((action) => action && !/photos|report/.test(action))
      .join(' ');
  expect([steps('owner'), steps('renter')]).toEqual([ofOwner, ofRenter]);
});

it.each<[Row, string]>([
  [OFFER, 'Renter proposes ₹1,25,000 (was ₹1,50,000)'],
  [{ kind: 'refund', payload: { amount_paise: 200_000 } }, 'A refund of ₹2,000 is being processed.'],
  [
    prompt('cash_return_pending', { sender_id: 'owner' }),
    'The rental is over. Tap below only once you have the ₹2,000 back. Until then it stays open.',
  ],
])('a card speaks of rupees, never of credits: %#', (row, body) => {
  expect(cardOf('renter', {}, row).body).toBe(body);
});

it('without a deposit, no card of the way to a finished rental speaks of one', () => {
  const steps: [Partial<RentalRequest>, Row][] = [
    [{ status: 'approved' }, AGREEMENT],
    [{ status: 'approved' }, { kind: 'approve' }],
    [{ status: 'deposit_paid' }, { kind: 'approve' }],
    [{ status: 'deposit_paid' }, { kind: 'deposit_paid' }],
    [{ status: 'active' }, { kind: 'deposit_paid' }],
    [{ status: 'return_initiated', owner_completed: true }, { kind: 'return_initiated' }],
  ];
  for (const [request, row] of steps)
    for (const reader of ['owner', 'renter'])
      expect(JSON.stringify(cardOf(reader, { ...request, deposit_amount_paise: 0 }, AGREEMENT, row))).not.toMatch(
        /deposit/i,
      );
});

it('nobody picks up a photographer', () => {
  const steps: [RentalRequest['status'], Row][] = [
    ['approved', prompt('cash_promised')],
    ['deposit_paid', prompt('cash_promised', DONE)],
    ['deposit_paid', { kind: 'deposit_paid' }],
    ['handoff_unverified', { kind: 'deposit_paid' }],
    ['active', { kind: 'deposit_paid' }],
    ['active', { kind: 'handoff_verified' }],
  ];
  const rental_items = { listing_kind: 'service' } as RentalRequest['rental_items'];
  for (const [status, row] of steps)
    for (const reader of ['owner', 'renter'])
      expect(JSON.stringify(cardOf(reader, { status, flow_bucket: 'one_off', rental_items }, row))).not.toMatch(
        /\bpickup\b|picked up|bring it back/i,
      );
});

it('where the clock has closed a rental, no card says that the thing came back', () => {
  const request = { status: 'completed' as const, owner_completed: false, renter_completed: false };
  for (const row of [{ kind: 'return_initiated' }, { kind: 'complete', payload: { cause: 'timed_out' } }]) {
    const card = cardOf('owner', request, row);
    expect(card.title).toBe('Rental closed');
    expect(card.actions).toContain('report_problem');
  }
});

it.each([
  [
    'agreement',
    { kind: 'system', payload: { kind: 'agreement', terms_text: 'Late return fee: ₹50 a day\nसाफ़ लौटाएँ' } },
  ],
  ['return code', { kind: 'system', payload: { kind: 'return_verified' }, message_text: 'Return code verified' }],
  ['cancellation by the clock', { kind: 'cancel', message_text: 'No answer in time' }],
])("the backend's words in the card of a %s are in the reader's language", (_, row) => {
  const context = cardContext(REQUEST as RentalRequest, [], 'owner', 'hi');
  expect(eventCardOf(row as unknown as MessageRow, context).body).not.toMatch(/[A-Za-z]/);
});
