import type { RentalRequest } from '../../../../src/lib/api/rentals/records';
import { WITH_STEPS } from '../../../../src/lib/api/rentals/requestLists';
import type { MessageRow } from '../../../../src/lib/chat/chatModel';
import { cardContext, kindOf } from '../../../../src/rentals/chat/cardModel';
import { eventCardOf } from '../../../../src/rentals/chat/eventCardOf';
import { threadSteps } from '../../../../src/rentals/chat/threadSteps';
import { signedIn } from '../chat/people';
import { type DealState, type Side, walkAllStates } from '../community/dealWalk';
import { rentalsWorld, STAY } from './support';

const { world, rows, must, post, ask, requestIn, request, letPass } = rentalsWorld();
const person = (side: Side) => (side === 'a' ? world.renter : world.owner);
const take = (side: Side, name: string, id: string, more: object = {}) =>
  must(person(side), name, { p_request_id: id, ...more });

/** A request on its usual road, and then a few steps more. */
const state = (from: string, form: object, steps: [Side, string][], more: Omit<DealState, 'make'> = {}): DealState => ({
  ...more,
  async make() {
    const id = await requestIn(from, await post(form));
    for (const [side, name] of steps) await take(side, name, id);
    return id;
  },
});

/** The request and the cards of its chat, as a side's phone has them. */
async function seenBy(id: string, side: Side) {
  const { client, id: uid } = person(side);
  const row = (await client.from('rental_requests').select(WITH_STEPS).eq('id', id).single())
    .data as unknown as RentalRequest;
  const messages = (await client.from('rental_messages').select('*').eq('request_id', id).order('created_at'))
    .data as MessageRow[];
  const context = cardContext(row, messages, uid, 'en');
  return {
    row,
    cards: messages.filter((message) => kindOf(message) !== 'text').map((card) => eventCardOf(card, context)),
  };
}

const BOTH = { waitsFor: ['a', 'b'] as Side[] };
const FREE = { p_deposit_mode: 'none' };
const BY_MONTH = { p_pricing_unit: 'month' };
const ONE_OFF = { p_category: 'event_gear', p_subcategory: 'photographer', p_pricing_unit: 'oneoff' };
const OWED = { staysOpen: 'a deposit is owed' } as const;
const RUNS_ON = { staysOpen: 'it runs on' } as const;

walkAllStates({
  table: 'rental_requests',
  query: rows,
  states: {
    pending: state('pending', {}, [], { waitsFor: ['b'] }),
    'pending, an enquiry without days': {
      ...BOTH,
      make: async () => (await ask(await post(), { p_start_date: null, p_end_date: null })).request_id,
    },
    approved: state('approved', {}, [], BOTH),
    'approved, the terms accepted': state('approved', {}, [['a', 'rentals_request_accept_agreement']], BOTH),
    'approved, the deposit promised': state(
      'approved',
      {},
      [
        ['a', 'rentals_request_accept_agreement'],
        ['a', 'rentals_request_promise_cash_deposit'],
      ],
      BOTH,
    ),
    deposit_paid: state('deposit_paid', {}, [], OWED),
    'deposit_paid, without a deposit': state('deposit_paid', FREE, [], BOTH),
    'deposit_paid, called off': state('deposit_paid', {}, [['a', 'rentals_request_cancel']], OWED),
    'deposit_paid, called off by the owner': state('deposit_paid', {}, [['b', 'rentals_request_cancel']], OWED),
    'deposit_paid, its return confirmed by the owner': state(
      'deposit_paid',
      {},
      [
        ['a', 'rentals_request_cancel'],
        ['b', 'rentals_request_owner_returned_cash'],
      ],
      { waitsFor: ['a'] },
    ),
    'deposit_paid, by the month, without a deposit': state('deposit_paid', { ...BY_MONTH, ...FREE }, [], RUNS_ON),
    handoff_unverified: state('handoff_unverified', {}, [], OWED),
    'handoff_unverified, by the month': state('handoff_unverified', BY_MONTH, [], RUNS_ON),
    active: state('active', {}, []),
    'active, by the month': state('active', BY_MONTH, [], RUNS_ON),
    'active, by the month, by the word of its owner, who has it back': state(
      'handoff_unverified',
      { ...BY_MONTH, ...FREE },
      [
        ['b', 'rentals_request_activate'],
        ['b', 'rentals_request_complete'],
      ],
      { waitsFor: ['a'] },
    ),
    'active, a stay': state('active', STAY, [], RUNS_ON),
    'active, a stay, one has marked its end': state('active', STAY, [['b', 'rentals_request_complete']], {
      waitsFor: ['a'],
    }),
    'active, a service': state('active', ONE_OFF, [], BOTH),
    return_initiated: state('return_initiated', {}, [], BOTH),
    'return_initiated, the owner has it back': state('return_initiated', {}, [['b', 'rentals_request_complete']], {
      waitsFor: ['a'],
    }),
    'return_initiated, the owner has returned the deposit': state(
      'return_initiated',
      BY_MONTH,
      [
        ['b', 'rentals_request_complete'],
        ['b', 'rentals_request_owner_returned_cash'],
      ],
      { waitsFor: ['a'] },
    ),
    'return_initiated, the deposit is missing': state(
      'return_initiated',
      {},
      [
        ['b', 'rentals_request_complete'],
        ['a', 'rentals_request_not_yet'],
      ],
      OWED,
    ),
    completed: state('completed', {}, []),
    declined: state('declined', {}, []),
    cancelled: state('cancelled', {}, []),
    'cancelled, once agreed': state('approved', {}, [['a', 'rentals_request_cancel']]),
  },
  isOver: async (id) => (await request(id)).is_closed,
  isAgreed: async (id) => (await request(id)).approved_at !== null,
  async steps(id, side) {
    const { row, cards } = await seenBy(id, side);
    return [
      ...threadSteps(row, cards),
      ...cards.flatMap(({ actions = [] }) => actions.filter((action) => action !== false)),
    ];
  },
  talk: {
    async words(id, side) {
      const { cards } = await seenBy(id, side);
      const notices = await rows(
        `select translations -> 'en' ->> 'title' as title from notifications where user_id = $1 and action_data ->> 'request_id' = $2`,
        person(side).id,
        id,
      );
      return [...notices, ...cards]
        .map((said) =>
          Object.values(said)
            .filter((word) => typeof word === 'string')
            .join('. '),
        )
        .join('\n');
    },
    facts: [
      {
        words: /the owner has your deposit|deposit is settled|deposit received/i,
        knownBy: 'b',
        isSaid: async (id) => (await request(id)).deposit_received_at !== null,
      },
      {
        words: /collected the item|pickup verified|has started/i,
        knownBy: 'a',
        isSaid: async (id) =>
          (await rows(`select from rental_handover_secrets where request_id = $1 and verified_at is not null`, id))
            .length > 0 ||
          (
            await rows(
              `select from rental_messages where request_id = $1 and kind = 'handoff_verified' and sender_id = $2`,
              id,
              world.renter.id,
            )
          ).length > 0,
      },
      {
        words: /\bit is back|verified the return|return complete/i,
        knownBy: 'b',
        isSaid: async (id) => (await request(id)).owner_completed,
      },
      {
        words: /deposit is back with|rental complete/i,
        knownBy: 'a',
        isSaid: async (id) =>
          (await request(id)).renter_completed || Number((await request(id)).deposit_amount_paise) === 0,
      },
    ],
    taps: {
      begin: (id, side) => take(side, 'rentals_request_activate', id),
      complete: (id, side) => take(side, 'rentals_request_complete', id),
      initiate_return: (id, side) => take(side, 'rentals_request_initiate_return', id),
      not_yet: (id, side) => take(side, 'rentals_request_not_yet', id),
      not_over: (id, side) => take(side, 'rentals_request_not_over', id),
      cancel: (id, side) => take(side, 'rentals_request_cancel', id),
      pay_deposit_cash: (id, side) => take(side, 'rentals_request_promise_cash_deposit', id),
      confirm_cash_received: (id, side) => take(side, 'rentals_request_confirm_cash_received', id),
      owner_returned_cash: (id, side) => take(side, 'rentals_request_owner_returned_cash', id),
      renter_confirmed_cash_return: (id, side) => take(side, 'rentals_request_renter_confirmed_cash_return', id),
    },
  },
  exits: {
    decline: (id, side) => take(side, 'rentals_request_owner_decide', id, { p_approve: false }),
    // The owner who calls it off hands the deposit back. A renter who doesn't get theirs complains.
    async cancel(id, side) {
      await take(side, 'rentals_request_cancel', id);
      if ((await request(id)).is_closed) return;
      if (side === 'b') await take(side, 'rentals_request_owner_returned_cash', id);
      else await this.report_problem?.(id, side);
    },
    // "I am bringing it back", and "the stay is over".
    initiate_return: (id, side) => take(side, 'rentals_request_initiate_return', id),
    async complete(id, side) {
      await take(side, 'rentals_request_complete', id);
      if (side === 'b' && (await request(id)).deposit_due_at)
        await take(side, 'rentals_request_owner_returned_cash', id);
    },
    async report_problem(id, side) {
      await win(id, side);
      // The renter was right, and the owner does as was decided.
      const { is_closed, deposit_missing_at } = await request(id);
      if (deposit_missing_at && !is_closed) await take('b', 'rentals_request_owner_returned_cash', id);
    },
  },
  complaint: 'report_problem',
  win,
  // The renter the deposit, until the owner has given it back; the owner the thing.
  async isOwed(id, side) {
    const row = await request(id);
    if (side === 'b') return row.picked_up_at !== null && row.freed_at === null;
    return (
      row.deposit_received_at !== null &&
      Number(row.deposit_amount_paise) > 0 &&
      !row.is_closed &&
      !row.deposit_returned_at
    );
  },
  write: (id, side) => take(side, 'rentals_send_message', id, { p_message: 'On Sunday' }),
  letPass,
});

async function win(id: string, side: Side) {
  const p_reason = side === 'a' ? 'deposit_not_returned' : 'item_not_returned';
  const { dispute_id } = await take(side, 'rentals_file_dispute', id, { p_reason, p_description: 'Not as agreed' });
  await must(await signedIn(world.backend, 'admin'), 'rentals_admin_resolve_dispute', {
    p_dispute_id: dispute_id,
    p_outcome: 'favour_filer',
  });
}
