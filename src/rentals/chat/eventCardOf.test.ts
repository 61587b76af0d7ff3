import { expect, it } from 'vitest';
import type { RentalDispute, RentalRequest } from '@/lib/api/rentals/records';
import type { MessageRow } from '@/lib/chat/chatModel';
import { shownStatus } from '@/lib/rentals/shownStatus';
import { unitWords } from '@/lib/rentals/unitTypes';
import { cardContext } from './cardModel';
import { eventCardOf } from './eventCardOf';
import { threadSteps } from './threadSteps';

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

type Case = [card: string, reader: string, Partial<RentalRequest>, Row[], open: string, offered: string];
it.each<Case>([
  [
    'a new request',
    'owner',
    { status: 'pending' },
    [{ kind: 'request_opened' }],
    'approve decline cancel',
    'approve decline',
  ],
  ['an enquiry', 'owner', { status: 'pending' }, [{ kind: 'request_opened' }], 'decline cancel', 'decline'],
  ['an agreement', 'renter', {}, [AGREEMENT], 'accept_agreement cancel', 'accept_agreement'],
  ['an approval', 'owner', {}, [AGREEMENT, { kind: 'approve' }], 'deposit_reminder cancel', 'deposit_reminder'],
  ['an approval', 'renter', {}, [AGREEMENT, { kind: 'approve' }], 'accept_agreement cancel', ''],
  [
    'an approval after the agreement',
    'renter',
    { agreement_accepted_at: '2026-01-05' },
    [AGREEMENT, { kind: 'approve' }],
    'pay_deposit_cash cancel',
    'pay_deposit_cash',
  ],
  [
    'a promise, after the renter has said that it began',
    'owner',
    { status: 'active' },
    [prompt('cash_promised')],
    'confirm_cash_received complete',
    'confirm_cash_received',
  ],
  [
    'the word that it is not back yet',
    'owner',
    { status: 'active' },
    [{ kind: 'return_initiated' }, { kind: 'system', payload: { kind: 'not_over' } }],
    'complete report_problem',
    'complete',
  ],
  [
    'what only the owner said had begun, after the renter has said no',
    'owner',
    { status: 'handoff_unverified', cancel_requested_at: '2026-01-05', deposit_due_at: '2026-01-05' },
    [{ kind: 'return_initiated', payload: { cause: 'overdue' } }],
    'owner_returned_cash',
    '',
  ],
  [
    'a deposit on its way back',
    'owner',
    { status: 'deposit_paid' },
    [prompt('cash_return_pending')],
    'owner_returned_cash',
    'owner_returned_cash',
  ],
  [
    'a deposit on its way back',
    'renter',
    { status: 'deposit_paid' },
    [prompt('cash_return_pending')],
    'renter_confirmed_cash_return not_yet',
    'renter_confirmed_cash_return not_yet',
  ],
  [
    'a deposit that is missing',
    'renter',
    { status: 'return_initiated', deposit_missing_at: '2026-01-05' },
    [prompt('cash_return_pending')],
    'renter_confirmed_cash_return rate',
    'renter_confirmed_cash_return',
  ],
  [
    'a deposit returned',
    'renter',
    { status: 'deposit_paid' },
    [prompt('cash_return_acknowledge_pending')],
    'renter_confirmed_cash_return not_yet',
    'renter_confirmed_cash_return not_yet',
  ],
  [
    'a late pickup',
    'renter',
    { status: 'handoff_unverified' },
    [{ kind: 'deposit_paid' }],
    'show_pickup_code begin cancel',
    'show_pickup_code',
  ],
  ['a rental', 'owner', { status: 'active' }, [{ kind: 'handoff_verified' }], 'complete', 'complete'],
  ['a rental', 'renter', { status: 'active' }, [{ kind: 'handoff_verified' }], 'initiate_return', 'initiate_return'],
  [
    'a rental whose thing is on its way back',
    'owner',
    { status: 'return_initiated' },
    [{ kind: 'handoff_verified' }],
    'verify_return_code complete',
    '',
  ],
  [
    'rent in cash',
    'renter',
    { status: 'active', payment_mode: 'CASH' },
    [{ kind: 'handoff_verified' }],
    'confirm_cash_rent_paid',
    'confirm_cash_rent_paid',
  ],
  ['rent', 'renter', { status: 'active' }, [{ kind: 'handoff_verified' }], 'confirm_cash_rent_paid', ''],
  [
    'a return',
    'owner',
    { status: 'return_initiated' },
    [{ kind: 'return_initiated' }],
    'verify_return_code complete',
    'verify_return_code complete',
  ],
  ["the renter's offer", 'owner', {}, [OFFER], '', 'accept_offer counter_offer'],
  ["the renter's offer", 'renter', {}, [OFFER], '', ''],
  ['an answered offer', 'owner', {}, [{ ...OFFER, ...DONE }], '', ''],
  [
    "the owner's visit",
    'renter',
    {},
    [{ kind: 'location', payload: { kind: 'visit_proposal', by: 'owner' } }],
    '',
    'confirm_visit propose_visit',
  ],
])('of the open steps, the card of %s offers the %s its own', (_, reader, request, rows, open, offered) => {
  const { actions = [] } = cardOf(reader, { ...request, rental_steps: open.split(' ') }, ...rows);
  expect(actions.filter((action) => action && !/photos/.test(action)).join(' ')).toBe(offered);
});

it('a step that no card offers stands below the chat, once', () => {
  const request = { rental_steps: ['complete', 'cancel', 'report_problem', 'show_pickup_code'] } as RentalRequest;
  expect(threadSteps(request, [{ tone: 'info', title: '', actions: ['report_problem'] }])).toEqual([
    'complete',
    'cancel',
  ]);
});

it('where staff let each side bear a part of the deposit, no card names the whole sum, and their note stands in the chat', () => {
  const dispute = {
    id: 'd',
    filed_by: 'renter',
    status: 'resolved',
    resolution: 'split',
    resolution_note: '₹1,500',
  } as RentalDispute;
  const request = { deposit_missing_at: '2026-01-05', rental_disputes: [dispute] };
  expect(cardOf('owner', request, { kind: 'admin_note', payload: { dispute_id: 'd' } }).body).toMatch('₹1,500');
  for (const reader of ['owner', 'renter'])
    for (const mode of ['cash_return_pending', 'cash_return_acknowledge_pending'])
      for (const done of [{}, DONE])
        expect(JSON.stringify(cardOf(reader, request, prompt(mode, done)))).not.toMatch('2,000');
  expect(cardOf('owner', request, prompt('cash_return_pending')).body).toMatch('Return what was decided');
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
  const request = {
    ...{ status: 'completed' as const, owner_completed: false, renter_completed: false },
    rental_steps: ['report_problem', 'rate'],
  };
  for (const row of [{ kind: 'return_initiated' }, { kind: 'complete', payload: { cause: 'timed_out' } }]) {
    const card = cardOf('owner', request, row);
    expect(card.title).toBe('Rental closed');
    expect(card.actions).toContain('report_problem');
  }
});

it('what nobody has said had begun reads as closed, never as cancelled', () => {
  const request = { status: 'cancelled' as const, cancel_reason: 'Nobody said that it had begun' };
  const rows = [{ kind: 'deposit_paid' }, { kind: 'cancel', message_text: request.cancel_reason }];
  const read = [shownStatus(request as RentalRequest), ...rows.map((row) => cardOf('owner', request, row))];
  expect(JSON.stringify(read)).not.toMatch(/cancel/i);
});

it("the first card names the room type in the reader's words", () => {
  const row = { kind: 'request_opened', payload: { item_title: 'Green PG · Single' } } as unknown as MessageRow;
  const inWords = unitWords([{ key: 'sharing', options: ['Single'], options_hi: ['अकेले'] }], 'hi');
  const context = cardContext(REQUEST as RentalRequest, [], 'owner', 'hi', inWords);
  expect(eventCardOf(row, context).body).toContain('Green PG · अकेले');
});

it.each([
  [
    'agreement',
    { kind: 'system', payload: { kind: 'agreement', terms_text: 'Late return fee: ₹1,250 a day\nसाफ़ लौटाएँ' } },
  ],
  ['return code', { kind: 'system', payload: { kind: 'return_verified' }, message_text: 'Return code verified' }],
  ['cancellation by the clock', { kind: 'cancel', message_text: 'No answer in time' }],
])("the backend's words in the card of a %s are in the reader's language", (_, row) => {
  const context = cardContext(REQUEST as RentalRequest, [], 'owner', 'hi');
  expect(eventCardOf(row as unknown as MessageRow, context).body).not.toMatch(/[A-Za-z]/);
});
