import { expect, test } from 'vitest';
import type { Offer } from '@/lib/api/market/types';
import { cardActions } from './cardActions';

const inAnHour = new Date(Date.now() + 3_600_000).toISOString();
const agreed = {
  ...{ status: 'accepted', buyer_id: 'buyer', seller_id: 'seller', offered_price_inr: 500, final_price_inr: 500 },
  ...{ buyer_confirmed: false, seller_confirmed: false, completed_at: null, ended_at: null, may_object_until: null },
} as Offer;
const gift = { offered_price_inr: 0, final_price_inr: 0 };

/** `complete` stays for whoever has pressed it, and says so. */
test.each<[string, Partial<Offer>, buyer: string, seller: string]>([
  ['nobody says that it is done', {}, 'set_meetup complete cancel', 'set_meetup complete cancel'],
  ['they have set a meeting', { status: 'meetup_set' }, 'complete cancel', 'complete cancel'],
  ['the seller says that it is done', { seller_confirmed: true }, 'complete deny', 'complete deny'],
  ['a gift, and its giver says so', { ...gift, seller_confirmed: true }, 'complete deny', 'complete deny'],
  [
    'a gift, and its taker says so: no money is to come',
    { ...gift, buyer_confirmed: true },
    'complete deny',
    'complete',
  ],
  ['the clock has ended it', { status: 'cancelled', may_object_until: inAnHour }, 'complete', 'complete'],
  [
    'the buyer has taken it up again',
    { buyer_confirmed: true, ended_at: inAnHour },
    'complete deny',
    'complete deny cancel',
  ],
])('%s: what each side can do next, in the list and in the chat', (_, now, buyer, seller) => {
  const next = (uid: string) =>
    cardActions({ ...agreed, ...now }, { uid, disputes: [], productRated: true })
      .filter((action) => /set_meetup|complete|deny|cancel/.test(action))
      .join(' ');
  expect([next('buyer'), next('seller')]).toEqual([buyer, seller]);
});
