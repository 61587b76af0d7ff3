import type { MarketDispute, Offer } from '../../../../src/lib/api/market/types';
import { cardActions } from '../../../../src/market/manage/cardActions';
import { type DealState, type Side, walkAllStates } from '../community/dealWalk';
import { BUYER, openMarket, SELLER } from './support';

const { rows, one, as, call, list, offer, accept, status, letPass } = openMarket();
const handle = (side: Side) => (side === 'a' ? BUYER : SELLER);
const COMPLAINT = { p_reason: 'payment_issue', p_description: 'Not as we agreed.' };

/** A new offer, accepted or not, and then a few steps more. */
const state = (
  isAccepted: boolean,
  steps: [Side, step: string, args?: object][],
  more: Omit<DealState, 'make'> = {},
): DealState => ({
  ...more,
  async make() {
    const id = await offer(await list());
    if (isAccepted) await accept(id);
    for (const [side, step, args] of steps) await call(handle(side), step, { p_offer_id: id, ...args });
    return id;
  },
});
/** An accepted one that the clock has ended, and then a few steps more. */
const lapsed = (steps: [Side, string][], more: Omit<DealState, 'make'> = {}): DealState => ({
  ...more,
  async make() {
    const id = await state(true, []).make();
    await letPass(id, 15, 5);
    for (const [side, step] of steps) await call(handle(side), step, { p_offer_id: id });
    return id;
  },
});
const BOTH = { waitsFor: ['a', 'b'] as Side[] };
const MEET: [Side, string, object] = ['a', 'offer_set_meetup', { p_location: 'Chowk' }];

walkAllStates({
  table: 'marketplace_offers',
  query: rows,
  states: {
    pending: state(false, []),
    accepted: state(true, [], BOTH),
    'accepted, the seller has confirmed': state(true, [['b', 'offer_complete']]),
    'accepted, the buyer has taken it up again': lapsed([['a', 'offer_complete']]),
    meetup_set: state(true, [MEET], BOTH),
    'meetup_set, the buyer has confirmed': state(true, [MEET, ['a', 'offer_complete']]),
    disputed: state(true, [['a', 'file_dispute', COMPLAINT]], { dispute: 'both can still leave' }),
    'disputed, after the seller has confirmed': state(
      true,
      [
        ['b', 'offer_complete'],
        ['a', 'file_dispute', COMPLAINT],
      ],
      { dispute: 'the staff decide' },
    ),
    completed: state(true, [
      ['a', 'offer_complete'],
      ['b', 'offer_complete'],
    ]),
    declined: state(false, [['b', 'decline_offer']]),
    cancelled: state(true, [['b', 'offer_cancel']]),
    'cancelled, by the clock': lapsed([]),
    'cancelled, never agreed': state(false, [['a', 'offer_cancel']]),
    expired: {
      async make() {
        const id = await offer(await list());
        await letPass(id, 3);
        return id;
      },
    },
    admin_cancelled: {
      async make() {
        const listing = await list();
        const id = await offer(listing);
        await accept(id);
        await call('admin', 'admin_remove_listing', { p_listing_id: listing, p_reason: 'A fake' });
        return id;
      },
    },
  },
  isOver: async (id) => !['pending', 'accepted', 'meetup_set', 'disputed'].includes(String(await status(id))),
  isAgreed: async (id) => (await one('select final_price_inr from marketplace_offers where id = $1', id)) !== null,
  async steps(id, side) {
    const client = await as(handle(side));
    const uid = String((await client.auth.getUser()).data.user?.id);
    const shown = (await client.from('marketplace_offers').select('*').eq('id', id).single()).data as Offer;
    const disputes = (await client.from('marketplace_disputes').select('*').eq('offer_id', id)).data as MarketDispute[];
    return cardActions(shown, { uid, disputes, productRated: true });
  },
  talk: {
    async words(id, side) {
      const notices = await rows(
        `select translations -> 'en' ->> 'title' as said from notifications join profiles on profiles.id = user_id
         where handle = $1 and action_data ->> 'offer_id' = $2
         union all select concat(kind, ' ', payload ->> 'cause') from marketplace_messages where offer_id = $2::uuid`,
        ...[handle(side), id],
      );
      return notices.map(({ said }) => said).join('\n');
    },
    // The one has the thing and the other the money, or has been asked for a week and said nothing.
    facts: (['a', 'b'] as const).map((knownBy) => ({
      words: /^deal complete|^the deal is closed|^complete/im,
      knownBy,
      isSaid: async (id: string) =>
        Boolean(
          await one(
            `select case $2 when 'a' then buyer_confirmed else seller_confirmed end or first_confirmed_at <= now() - interval '7 days'
             from marketplace_offers where id = $1`,
            ...[id, knownBy],
          ),
        ),
    })),
    taps: {
      complete: (id, side) => call(handle(side), 'offer_complete', { p_offer_id: id }),
      cancel: (id, side) => call(handle(side), 'offer_cancel', { p_offer_id: id }),
    },
  },
  exits: {
    decline: (id, side) => call(handle(side), 'decline_offer', { p_offer_id: id }),
    cancel: (id, side) => call(handle(side), 'offer_cancel', { p_offer_id: id }),
    async file_dispute(id, side) {
      const filed = await call(handle(side), 'file_dispute', { p_offer_id: id, ...COMPLAINT });
      await call('admin', 'dispute_resolve', { p_dispute_id: filed, p_resolution: 'favour_filer' });
    },
  },
  complaint: 'file_dispute',
  async write(id, side) {
    const sent = await call(handle(side), 'send_message', { p_offer_id: id, p_message_text: 'On Sunday' });
    if (typeof sent === 'string') throw new Error(sent);
  },
  letPass,
});
