import { randomUUID } from 'node:crypto';
import { afterAll, beforeAll, expect } from 'vitest';
import { indiaDay } from '../../../../src/lib/values/dates';
import { addDaysISO } from '../../../../src/rentals/public/rentalPricing';
import { type TestBackend, testBackend } from '../../../local/testing';
import { type Person, signedIn } from '../chat/people';
import { earlier } from '../community/earlier';

/** A backend for one test file, with an owner and two renters at level 2, and the roads that most tests begin with. */
export function rentalsWorld() {
  const world = {} as { backend: TestBackend } & Record<'owner' | 'renter' | 'other' | 'levelOne', Person>;
  beforeAll(async () => {
    world.backend = await testBackend();
    const handles = { owner: 'sanjay_kesar', renter: 'neha_agarwal', other: 'lakshmi_nair', levelOne: 'rahul_mishra' };
    for (const [role, handle] of Object.entries(handles)) {
      const person = await signedIn(world.backend, handle);
      Object.assign(world, { [role]: person });
      await one(
        `select ledger_move($1, system_wallet('OUTSIDE_NC'), user_wallet($2), 5000, 'purchase')`,
        role,
        person.id,
      );
    }
    await one(
      `insert into app_config (key, value) values ('rentals_daily_post_limit', '1000'), ('conversations_a_day', '1000')
       on conflict do nothing`,
    );
  });
  afterAll(() => world.backend.close());

  const rows = async (text: string, ...values: unknown[]) => (await world.backend.db.query(text, values)).rows;
  // biome-ignore lint/suspicious/noExplicitAny: a row of any query
  const one = async (text: string, ...values: unknown[]): Promise<any> => (await rows(text, ...values))[0];

  /** What a procedure answers, which must not be a refusal. */
  async function must(person: Person, name: string, parameters: object = {}) {
    const reply = await person.call(name, parameters);
    expect(reply?.error, name).toBeUndefined();
    return reply;
  }

  const photosOf = (person: Person, count = 3) =>
    Array.from({ length: count }, (_, i) => `http://localhost:1/files/rental-photos/${person.id}/${i}.jpg`);

  /** A camera at ₹500 a day, with a deposit of ₹2,000. */
  const form = (more: object = {}) => ({
    p_form_key: randomUUID(),
    p_category: 'electronics',
    p_subcategory: 'camera',
    p_title: 'Camera',
    p_photos: photosOf(world.owner),
    p_price_per_day_paise: 50_000,
    p_security_deposit_paise: 200_000,
    p_city_id: 'prayagraj',
    p_duration_months: 1,
    ...more,
  });
  const post = async (more: object = {}): Promise<string> =>
    (await must(world.owner, 'rentals_create_item_v2', form(more))).item_id;

  /** Unlocks the listing and asks for three days, from the day after tomorrow. */
  async function ask(itemId: string, more: object = {}, renter = world.renter) {
    await must(renter, 'rentals_unlock_contact', { p_item_id: itemId });
    return renter.call('rentals_request_create_v2', {
      p_item_id: itemId,
      p_start_date: day(2),
      p_end_date: day(5),
      ...more,
    });
  }

  const codeOf = async (requestId: string, stage: string, ago = '0 seconds'): Promise<string | undefined> =>
    (
      await one(
        'select handover_code(key, now() - $3::interval) as code from rental_handover_secrets where request_id = $1 and stage = $2',
        requestId,
        stage,
        ago,
      )
    )?.code;

  /** A new request, taken along the usual road as far as the status. */
  async function requestIn(status: string, itemId?: string, more: object = {}): Promise<string> {
    const { owner, renter } = world;
    const id = (await ask(itemId ?? (await post()), more)).request_id;
    const take = (person: Person, name: string, others = {}) => must(person, name, { p_request_id: id, ...others });
    if (status === 'declined') await take(owner, 'rentals_request_owner_decide', { p_approve: false });
    if (status === 'cancelled') await take(renter, 'rentals_request_cancel');
    if (['pending', 'declined', 'cancelled'].includes(status)) return id;

    await take(owner, 'rentals_request_owner_decide', { p_approve: true });
    if (status === 'approved') return id;
    await take(renter, 'rentals_request_accept_agreement');
    await take(renter, 'rentals_request_promise_cash_deposit');
    await take(owner, 'rentals_request_confirm_cash_received');
    await take(renter, 'rental_handover_issue_secret', { p_stage: 'pickup' });
    if (status === 'handoff_unverified')
      await one(
        'update rental_requests set status = $2, start_date = india_day() - 1, end_date = india_day() + 2 where id = $1',
        id,
        status,
      );
    if (['deposit_paid', 'handoff_unverified'].includes(status)) return id;

    await take(owner, 'rental_handover_verify_code', { p_stage: 'pickup', p_code: await codeOf(id, 'pickup') });
    if (status === 'active') return id;
    await take(renter, 'rentals_request_initiate_return');
    await take(renter, 'rental_handover_issue_secret', { p_stage: 'return' });
    if (status === 'return_initiated') return id;
    await take(owner, 'rentals_request_complete');
    await take(renter, 'rentals_request_renter_confirmed_cash_return');
    return id;
  }

  /** The thing is back, or the stay over for both, and the deposit with it. */
  async function finish(id: string) {
    const { flow_bucket, deposit_amount_paise } = await one('select * from rental_requests where id = $1', id);
    await must(world.owner, 'rentals_request_complete', { p_request_id: id });
    if (flow_bucket !== 'short_term') await must(world.renter, 'rentals_request_complete', { p_request_id: id });
    if (Number(deposit_amount_paise) > 0)
      await must(world.renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id: id });
  }

  /** So many days go by for one rental, and the clock's jobs run whenever `leap` of them are over. */
  async function letPass(id: string, days: number, leap = 1) {
    for (let passed = 0; passed < days; passed += leap) {
      await one(
        'update rental_requests set start_date = start_date - $2::int, end_date = end_date - $2::int where id = $1',
        id,
        leap,
      );
      await earlier(world.backend.db, 'rental_requests', 'id', id, leap);
      await earlier(world.backend.db, 'rental_messages', 'request_id', id, leap);
      await earlier(world.backend.db, 'rental_disputes', 'request_id', id, leap);
      for (const job of [
        'rental_remind_of_deadlines',
        'rental_handover_mark_unverified',
        'rentals_auto_timeout_unactivated',
        'rentals_auto_complete_stale',
      ])
        await world.backend.runJob(job);
    }
  }

  return {
    world,
    rows,
    letPass,
    one,
    must,
    photosOf,
    form,
    post,
    ask,
    codeOf,
    requestIn,
    finish,
    request: (id: string) => one('select * from rental_requests where id = $1', id),
    balance: async (person: Person): Promise<number> =>
      (await one('select balance_paise::int as credits from wallets where id = user_wallet($1)', person.id)).credits,
    /** The types of what somebody was told under a link, oldest first. */
    told: async (person: Person, link: string) =>
      (
        await rows(
          `select type from notifications where user_id = $1 and action_data ->> 'deep_link' = $2 order by created_at`,
          person.id,
          link,
        )
      ).map(({ type }) => type),
  };
}

const TODAY = indiaDay(); // read once, so that midnight doesn't move a test's dates
/** So many days from today, by India's clock. */
export const day = (from: number) => addDaysISO(TODAY, from) as string;
export const refused = (words: string) => ({ error: expect.stringContaining(words) });

export const STAY = { p_category: 'residential', p_subcategory: 'flat_rental', p_pricing_unit: 'month' };
export const HOSTEL = {
  p_category: 'residential',
  p_subcategory: 'pg_room',
  p_title: 'Hostel',
  p_pricing_unit: 'month',
  p_listing_scope: 'multi',
  p_units: [
    { label: 'Single', price_paise: 800_000, security_deposit_paise: 500_000, units_total: 1 },
    { label: 'Double', price_paise: 500_000, units_total: 4, units_occupied: 1 },
  ],
};
