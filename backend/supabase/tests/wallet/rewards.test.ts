import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, beforeEach, describe, expect, onTestFinished, test } from 'vitest';
import { nameMatchScore } from '@/wallet/payout/bankChecks';
import { type TestBackend, testBackend } from '../../../local/testing';
import { storeService } from './storeService';

const idOf = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [ASHA, RAHUL, VIKRAM, THOMAS] = [idOf(1), idOf(5), idOf(9), idOf(18)];

let backend: TestBackend;
let [asha, rahul, vikram, admin] = [] as unknown as [SupabaseClient, SupabaseClient, SupabaseClient, SupabaseClient];
beforeAll(async () => {
  backend = await testBackend();
  asha = await backend.as('resident@nuvato.test');
  rahul = await backend.as('rahul_mishra@nuvato.test');
  vikram = await backend.as('vikram_singh@nuvato.test');
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
const paise = async (id: string, currency = 'MONEY') =>
  Number(await one('select balance_paise from wallets where id = user_wallet($1, $2)', id, currency));
async function call(who: SupabaseClient, name: string, parameters = {}) {
  const { data, error } = await who.rpc(name, parameters);
  return error ? { ok: false, error: error.message } : data;
}

async function expectSoundBooks() {
  expect(
    await rows(`
      select id::text from wallets where balance_paise <> coalesce((
        select sum(case to_wallet_id when wallets.id then amount_paise else -amount_paise end)
        from wallet_transactions where wallets.id in (from_wallet_id, to_wallet_id)), 0)
      union all select currency from wallets group by currency having sum(balance_paise) <> 0
      union all select system_key from wallets where system_key = 'WITHDRAW_HOLD_MONEY'
        and balance_paise <> (select 100 * coalesce(sum(gross_inr), 0) from inr_withdraw_requests where is_open)`),
  ).toEqual([]);
}

describe('the pool', () => {
  const THIS_MONTH = 'india_month()';
  const LAST_MONTH = `india_month(india_month_start() - interval '1 day')`;
  let cities = 0;
  let city: string;
  /** So long after a month's end its shares are due: at once, or the first days of a month would fail here. */
  const payAfterDays = (days: string) =>
    rows(`update app_config set value = $1 where key = 'pool_pay_after_days'`, days);
  const AT_ONCE = '0.000001'; // 0 counts as not set
  beforeAll(async () => void (await payAfterDays(AT_ONCE)));
  const earn = (people: string[], points: number, month = THIS_MONTH) =>
    rows(
      `insert into contribution_points (user_id, module, item_id, city_id, action_type, points, month_key)
       select id, 'discover', gen_random_uuid(), $2, 'review_correct', $3, ${month} from unnest($1::uuid[]) as id returning month_key`,
      people,
      city,
      points,
    );
  const share = () => call(admin, 'admin_earning_distribute_inr', { p_city_id: city });
  const residents = async (count: number, level = 2): Promise<string[]> => {
    const made = await rows(
      `insert into auth.users (id, email) select gen_random_uuid(), gen_random_uuid() || '@nuvato.test' from generate_series(1, $1) returning id`,
      count,
    );
    const ids = made.map(({ id }) => id);
    await moveIn(ids, level);
    return ids;
  };
  const moveIn = (ids: string[], level: number) =>
    rows(
      `update profiles set home_city_id = $2, home_neighborhood_id = null, verification_level = $3 where id = any ($1)`,
      ids,
      city,
      level,
    );

  beforeEach(async () => {
    city = String(await one(`select id from cities where id <> 'prayagraj' order by id offset $1 limit 1`, cities++));
    await call(admin, 'admin_set_city_pool_inr', { p_city_id: city, p_rupees: 1000 });
  });

  test('three equals get ₹333.33 each, once, and a neighbour at level 1 sees what he missed', async () => {
    const three = await residents(3);
    await moveIn([RAHUL], 1);
    await earn(three, 10);
    await earn([RAHUL, THOMAS], 50);
    const seenBy = (id = '') =>
      one(
        `select get_my_earnings_inr($2) from set_config('request.jwt.claims', jsonb_build_object('sub', $1::text)::text, true)`,
        id,
        city,
      );
    // So few would be told most of the pool.
    expect(await seenBy(three[0])).toMatchObject({ my_projected_inr: 0, is_paid: false });
    const [fourth, fifth] = await residents(2);
    await earn([fourth, fifth] as string[], 10);
    expect(await seenBy(three[0])).toMatchObject({ my_projected_inr: 200, is_paid: false });
    await rows('delete from contribution_points where user_id = any ($1)', [fourth, fifth]);
    const answers = await Promise.all([share(), share(), share(), backend.runJob('share_ended_pools')]);
    expect(await seenBy(three[0])).toMatchObject({ my_projected_inr: 333.33, is_paid: true });
    expect(answers.filter((answer) => answer?.ok)).toEqual([{ ok: true, total_paid_paise: 99_999, users_paid: 3 }]);
    expect(await Promise.all([...three, RAHUL, THOMAS].map((id) => paise(id)))).toEqual([33_333, 33_333, 33_333, 0, 0]);
    expect(await one('select pool_paise from city_pool($1, month_after(india_month()))', city)).toBe(100_001);
    expect(
      await one(
        `select count(*) from notifications where user_id = any ($1) and deep_link = '/wallet/earnings'`,
        three,
      ),
    ).toBe(3);
    expect((await call(rahul, 'get_my_earnings_history')).months[0]).toMatchObject({
      status: 'ineligible',
      cp: 50,
      earned_inr: 0,
      potential_inr: 625,
    });

    expect(await earn([RAHUL], 5)).toEqual([{ month_key: await one('select month_after(india_month())') }]);
    await call(admin, 'admin_set_city_pool_inr', { p_city_id: city, p_rupees: 12.5 });
    expect(await call(admin, 'admin_earning_pool_status', { p_city_id: city })).toMatchObject({
      pool_inr: 1000,
      recurring_inr: 12.5,
      distributed: true,
      total_paid_inr: 999.99,
      eligible_contributors: 3,
      eligible_cp: 30,
    });
    await expectSoundBooks();
  });

  test('a month without eligible people, or without the money, stays open', async () => {
    await earn(await residents(1, 1), 10);
    await earn(await residents(1), -5);
    expect((await share()).error).toMatch(/^nobody_eligible/);
    await earn(await residents(1), 5);
    await call(admin, 'admin_set_city_pool_inr', { p_city_id: city, p_rupees: 9_000_000 });
    expect((await share()).error).toMatch(/^pool_not_funded/);
    expect(await call(admin, 'admin_earning_pool_status', { p_city_id: city })).toMatchObject({
      distributed: false,
      funded: false,
    });
  });

  test('of two cities that are shared at once with money for one, the other stays open', async () => {
    const first = city;
    await earn(await residents(300), 1);
    city = String(await one(`select id from cities where id <> 'prayagraj' order by id desc limit 1`));
    await earn(await residents(300), 1);
    const funds = Number(await one(`select balance_paise from wallets where system_key = 'ADMIN_MONEY'`));
    const both = [first, city];
    for (const p_city_id of both)
      await call(admin, 'admin_set_city_pool_inr', { p_city_id, p_rupees: (funds * 0.6) / 100 });
    const answers = await Promise.all(
      both.map((p_city_id) => call(admin, 'admin_earning_distribute_inr', { p_city_id })),
    );
    expect(answers.filter(({ ok }) => !ok)).toEqual([{ ok: false, error: expect.stringMatching(/^pool_not_funded/) }]);
    expect(await backend.runJob('pay_pool_shares')).toBe(200);
    await expectSoundBooks();
  });

  test('the job shares an ended month in batches, and pays nobody who was paid by another city', async () => {
    const many = await residents(250);
    await moveIn([idOf(30)], 2);
    await earn([...many, idOf(30)], 1, LAST_MONTH);
    await rows(`insert into city_pools (city_id, month_key, recurring_paise) values ($1, ${LAST_MONTH}, 100000)`, city);
    await Promise.all([backend.runJob('share_ended_pools'), backend.runJob('share_ended_pools')]);
    expect(await backend.runJob('pay_pool_shares')).toBe(150);
    expect(await backend.runJob('share_ended_pools')).toBe(0);
    expect(
      await one(
        `select count(*) from wallets where user_id = any ($1) and currency = 'MONEY' and balance_paise = 400`,
        many,
      ),
    ).toBe(250);
    await expectSoundBooks();
  });

  const monthEnds = () =>
    rows(`insert into city_pools (city_id, month_key, recurring_paise) values ($1, ${LAST_MONTH}, 5000)`, city);
  const runJob = async () => {
    while (await backend.runJob('share_ended_pools'));
  };

  test('a month in which nobody eligible is left goes to the next one, holds up no other city, and not to who is eligible later', async () => {
    const here = city;
    city = String(await one('select max(id) from cities'));
    const behind = await residents(1);
    await earn(behind, 10, LAST_MONTH);
    await monthEnds();
    city = here;
    const [late = '', banned = ''] = [...(await residents(1, 1)), ...(await residents(1))];
    await earn([late, banned], 10, LAST_MONTH);
    await monthEnds();
    await rows(`select close_month($1, ${LAST_MONTH})`, city);
    await rows('update profiles set is_banned = true where id = $1', banned);
    await runJob();
    await moveIn([late], 2);
    await runJob();
    expect([await paise(late), await paise(behind[0] as string)]).toEqual([0, 5000]);
    expect(
      await rows(
        `select paid_paise::int, returned_paise::int from city_pools where city_id = $1 order by month_key`,
        city,
      ),
    ).toEqual([
      { paid_paise: 0, returned_paise: 0 },
      { paid_paise: 0, returned_paise: 5000 },
    ]);
  });

  test('staff have some days to look at who shares in a month before it is paid', async () => {
    const [person = ''] = await residents(1);
    await earn([person], 10, LAST_MONTH);
    await monthEnds();
    await payAfterDays('32');
    await runJob();
    expect(await paise(person)).toBe(0);
    await payAfterDays(AT_ONCE);
    await runJob();
    expect(await paise(person)).toBe(5000);
  });

  test('a month whose funds come late pays those who were eligible when it ended', async () => {
    const [early = '', late = ''] = [...(await residents(1)), ...(await residents(1, 1))];
    await earn([early, late], 10, LAST_MONTH);
    await monthEnds();
    const move = (from: string, to: string, amount: number) =>
      rows(
        `select ledger_move(gen_random_uuid()::text, system_wallet($1), system_wallet($2), $3, 'test')`,
        from,
        to,
        amount,
      );
    const funds = Number(await one(`select balance_paise from wallets where system_key = 'ADMIN_MONEY'`));
    await move('ADMIN_MONEY', 'OUTSIDE_MONEY', funds);
    await runJob();
    await moveIn([late], 2);
    const month = { p_city_id: city, p_month_key: await one(`select ${LAST_MONTH}`) };
    expect(await call(admin, 'admin_earning_pool_status', month)).toMatchObject({
      eligible_contributors: 1,
      eligible_cp: 10,
      distributed: false,
    });
    const standing = (id: string) =>
      one(
        `select status from profiles as person, month_standing(person, $2, $3) where id = $1`,
        id,
        city,
        month.p_month_key,
      );
    expect([await standing(early), await standing(late)]).toEqual(['processing', 'ineligible']);
    await move('OUTSIDE_MONEY', 'ADMIN_MONEY', funds);
    await runJob();
    expect([await paise(early), await paise(late)]).toEqual([5000, 0]);
    await expectSoundBooks();
  });

  const openPoints = (id: string) =>
    one('select sum(points)::int from contribution_points where user_id = $1 and month_key >= india_month()', id);

  test('whose ID waits when the month ends shares once it is approved, and after payday in the next month', async () => {
    const [quick = '', slow = ''] = await residents(2, 1);
    await earn([quick, slow], 10, LAST_MONTH);
    await rows(
      `insert into verification_level2_requests (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent)
       select id, $2, 'DL', left(id::text, 8), 'x', 'y', true from unnest($1::uuid[]) as id`,
      [quick, slow],
      city,
    );
    await monthEnds();
    await rows(`select close_month($1, ${LAST_MONTH})`, city);
    expect(
      await one(
        `select status from profiles as person, month_standing(person, $2, ${LAST_MONTH}) where id = $1`,
        quick,
        city,
      ),
    ).toBe('checking');
    await moveIn([quick], 2);
    await runJob();
    await moveIn([slow], 2);
    expect([await paise(quick), await openPoints(quick)]).toEqual([5000, null]);
    expect([await paise(slow), await openPoints(slow)]).toEqual([0, 10]);
  });

  test.each([
    ['the job', LAST_MONTH, runJob],
    ['an admin, early,', THIS_MONTH, share],
  ])(
    'who was banned by mistake while %s shared the month has its points in the next, once, and all rupees',
    async (_, month, pay) => {
      const [wronged = '', other = ''] = await residents(2);
      await earn([wronged, other], 10, month);
      if (month === LAST_MONTH) await monthEnds();
      const move = (from: string, to: string, amount: number) =>
        rows(`select ledger_move(gen_random_uuid()::text, ${from}, ${to}, $1, 'test')`, amount);
      const [reserve, outside] = [`system_wallet('ADMIN_MONEY')`, `system_wallet('OUTSIDE_MONEY')`];
      await move(outside, `user_wallet('${wronged}', 'MONEY')`, 900);
      await rows(`select ban_for_fraud($1, $2)`, wronged, `mistake: ${wronged}`);
      await pay();
      expect([await paise(wronged), (await paise(other)) > 0]).toEqual([0, true]);

      const left = Number(await one(`select balance_paise from wallets where system_key = 'ADMIN_MONEY'`));
      await move(reserve, outside, left);
      for (const is_banned of [false, true, false])
        await rows('update profiles set is_banned = $2 where id = $1', wronged, is_banned);
      await expectSoundBooks();
      await move(outside, reserve, left);
      expect([await paise(wronged), await openPoints(wronged), await openPoints(other)]).toEqual([
        900,
        10,
        month === LAST_MONTH ? null : 10,
      ]);
    },
  );

  test('rupees that a ban has taken are the city’s after half a year, and not paid twice', async () => {
    const [banned = ''] = await residents(1);
    await rows(
      `select ledger_move('half a year', system_wallet('ADMIN_MONEY'), user_wallet($1, 'MONEY'), 900, 'test')`,
      banned,
    );
    await rows(`select ban_for_fraud($1, 'half a year ago')`, banned);
    const pool = () => one('select pool_paise from city_pool($1, month_after(india_month()))', city);
    expect([await backend.runJob('settle_forfeits'), await pool()]).toEqual([0, 100_000]);
    await rows(`update app_config set value = '0.000001' where key = 'forfeit_final_after_days'`);
    onTestFinished(
      async () => void (await rows(`update app_config set value = '180' where key = 'forfeit_final_after_days'`)),
    );
    await expect.poll(() => backend.runJob('settle_forfeits')).toBe(1);
    await rows('update profiles set is_banned = false where id = $1', banned);
    expect([await paise(banned), await pool()]).toEqual([0, 100_900]);
    await expectSoundBooks();
  });

  test('a slip in the amount is put right in a month that has ended, until that is paid', async () => {
    await earn(await residents(1), 10, LAST_MONTH);
    await rows(
      `insert into city_pools (city_id, month_key, recurring_paise, returned_paise) values ($1, ${LAST_MONTH}, 50000000, 60000000)`,
      city,
    );
    const ended = { p_city_id: city, p_month_key: await one(`select ${LAST_MONTH}`) };
    const amounts = async () =>
      (await rows('select recurring_paise::int from city_pools where city_id = $1 order by month_key', city)).map(
        ({ recurring_paise }) => recurring_paise,
      );
    await call(admin, 'admin_set_city_pool_inr', { p_city_id: city, p_rupees: 50 });
    expect(await amounts()).toEqual([50_000_000, 5000]);
    const correct = () => call(admin, 'admin_set_city_pool_inr', { ...ended, p_rupees: 70 });
    await correct();
    expect(await amounts()).toEqual([7000, 5000]);
    await runJob();
    expect(await call(admin, 'admin_earning_pool_status', ended)).toMatchObject({ total_paid_inr: 70 });
    expect((await correct()).error).toMatch(/^already_distributed/);
  });

  test('a month of its own amount leaves the next one as it was, also before that has begun', async () => {
    const setMonth = async (month: string, p_rupees = 7) =>
      call(admin, 'admin_set_city_pool_inr', {
        p_city_id: city,
        p_rupees,
        p_month_key: await one(`select ${month}`),
      });
    await rows('delete from city_pools where city_id = $1', city);
    await rows(`insert into city_pools (city_id, month_key, recurring_paise) values ($1, ${LAST_MONTH}, 5000)`, city);
    const amounts = async () =>
      Object.values(
        (
          await rows(
            `select (city_pool($1, ${LAST_MONTH})).pool_paise::int as ended, (city_pool($1, ${THIS_MONTH})).pool_paise::int as running,
               (city_pool($1, month_after(${THIS_MONTH}))).pool_paise::int as next`,
            city,
          )
        )[0] ?? {},
      );
    await setMonth(LAST_MONTH);
    expect(await amounts()).toEqual([700, 5000, 5000]);
    await setMonth(THIS_MONTH);
    expect(await amounts()).toEqual([700, 700, 5000]);
    await setMonth(THIS_MONTH, 90);
    expect(await amounts()).toEqual([700, 9000, 5000]);
    await call(admin, 'admin_set_city_pool_inr', { p_city_id: city, p_rupees: 60 });
    expect(await amounts()).toEqual([700, 6000, 6000]);
  });

  test('whose running month has no points yet, or fewer than none, still shares in it', async () => {
    const [scout = '', guest = ''] = [...(await residents(1)), ...(await residents(1, 1))];
    await earn([scout, guest], -10);
    const standing = (month: string) =>
      rows(
        `select status, share_paise::int as share from profiles as person, month_standing(person, $2, ${month}) where id = any ($1)
         order by verification_level desc`,
        [scout, guest],
        city,
      );
    expect(await standing(THIS_MONTH)).toEqual([
      { status: 'locked', share: 0 },
      { status: 'ineligible', share: 0 },
    ]);
    await rows('update city_pools set distributed_at = now() where city_id = $1', city);
    expect(await standing(THIS_MONTH)).toMatchObject([{ status: 'ineligible' }, { status: 'ineligible' }]);
  });

  test('a month in which the job never ran is opened and shared all the same', async () => {
    await earn(await residents(2), 1, LAST_MONTH);
    await rows(
      `insert into city_pools (city_id, month_key, recurring_paise, distributed_at)
      select $1, to_char(to_date(${LAST_MONTH}, 'YYYY-MM') - 1, 'YYYY-MM'), 5000, now()`,
      city,
    );
    for (const _ of ['opens it', 'shares it']) await backend.runJob('share_ended_pools');
    expect(
      await rows(
        `select users_paid, paid_paise::int from city_pools where city_id = $1 and month_key = ${LAST_MONTH}`,
        city,
      ),
    ).toEqual([{ users_paid: 2, paid_paise: 5000 }]);
  });

  test('the figures of a person agree, and a reward belongs to the month of its pool', async () => {
    const { months, locked_inr, pending_inr, gate } = await call(asha, 'get_my_earnings_history');
    expect(months.map(({ status }: { status: string }) => status)).toEqual([
      'locked',
      'available',
      'available',
      'available',
    ]);
    expect([pending_inr, gate.can_withdraw]).toEqual([650, true]);
    expect(await call(asha, 'get_my_earnings_inr')).toMatchObject({
      my_projected_inr: locked_inr,
      my_cp: months[0].cp,
      eligible: true,
    });
    expect(await call(asha, 'get_my_earnings_inr', { p_city_id: city })).toMatchObject({
      my_projected_inr: 0,
      eligible: false,
    });
    expect(months.slice(1)).toMatchObject((await call(asha, 'get_my_earnings_ledger')).months);
    expect(months).toMatchObject((await call(asha, 'get_my_cp_breakdown')).by_month);
  });
});

describe('a withdrawal', () => {
  const UPI = { p_amount_inr: 999, p_method: 'upi', p_upi_vpa: 'vikram@okbank', p_upi_holder: 'Vikram Singh' };
  const BANK = {
    p_method: 'bank',
    p_bank_name: 'Yes Bank',
    p_ifsc: 'yesb0000001',
    p_account_number: '5550 0012 3456',
    p_account_holder: 'Vikram Singh',
  };
  const ask = (changes = {}, who = vikram) => call(who, 'inr_withdraw_create_request', { ...UPI, ...changes });
  const cancel = (id: string, who = vikram) => call(who, 'inr_withdraw_user_cancel', { p_request_id: id });
  const decide = (id: string, p_action: string) =>
    call(admin, 'admin_inr_withdraw_decide', { p_request_id: id, p_action });
  const setRules = (rules: object) =>
    rows(`update app_config set value = value || $1 where key = 'inr_withdraw_rules'`, rules);
  const endHold = (id: string) => rows('update inr_withdraw_requests set earliest_payout_at = now() where id = $1', id);

  beforeEach(async () => {
    for (const { id } of await rows(
      `select id from inr_withdraw_requests where user_id = $1 and status = 'pending'`,
      VIKRAM,
    ))
      await cancel(id);
    await rows(
      `update inr_withdraw_requests set requested_at = requested_at - interval '40 days' where user_id = $1`,
      VIKRAM,
    );
    await rows(
      `select ledger_move(gen_random_uuid()::text, mine, outside, $2, 'test'),
         ledger_move(gen_random_uuid()::text, outside, mine, 200000, 'test')
       from user_wallet($1, 'MONEY') as mine, system_wallet('OUTSIDE_MONEY') as outside`,
      VIKRAM,
      await paise(VIKRAM),
    );
    await setRules({
      velocity_max_per_hour: 9,
      velocity_max_per_day: 9,
      max_inr_per_day: 10_000,
      max_inr_per_month: 30_000,
      require_phone: true,
    });
  });

  test.each([
    [{ p_method: 'cash' }, 'invalid_method'],
    [{ p_upi_vpa: ' ' }, 'upi_vpa_required'],
    [{ p_upi_vpa: 'v@ok.bank' }, 'invalid_upi_vpa'],
    [{ p_upi_holder: null }, 'upi_holder_required'],
    [{ ...BANK, p_ifsc: 'YESB1000001' }, 'invalid_ifsc'],
    [{ ...BANK, p_account_number: '12345678' }, 'invalid_account_number'],
    [{ ...BANK, p_account_holder: '' }, 'account_holder_required'],
    [{ ...BANK, p_bank_name: null }, 'bank_name_required'],
    [{ p_amount_inr: 99 }, 'below_min'],
    [{ p_amount_inr: 10_001 }, 'above_max'],
    [{ p_amount_inr: 100.5 }, 'invalid_amount'],
    [{ p_amount_inr: 2001 }, 'insufficient_balance'],
    [{ p_shown_percent: 96 }, 'rate_changed'],
  ])('%o is refused with %s', async (changes, error) => {
    expect(await ask(changes)).toMatchObject({ ok: false, error });
    expect(await paise(VIKRAM)).toBe(200_000);
  });

  test.each([
    ['amit_k_9', 'account_blocked'],
    ['rahul_mishra', 'level2_required'],
    ['thomas_dsouza', 'pan_required'],
    ['neha_agarwal', 'pan_required'],
    ['farheen_k', 'pan_pending'],
  ])('%s is refused with %s', async (handle, error) => {
    expect(await ask({}, await backend.as(`${handle}@nuvato.test`))).toEqual({ ok: false, error });
  });

  test('a frozen wallet is blocked, and a profile detail counts only while its switch is on', async () => {
    await rows('update wallets set is_frozen = true where user_id = $1', VIKRAM);
    expect((await ask()).error).toBe('account_blocked');
    await rows('update wallets set is_frozen = false where user_id = $1', VIKRAM);
    await rows('update profiles set phone_verified = false where id = $1', VIKRAM);
    onTestFinished(async () => void (await rows('update profiles set phone_verified = true where id = $1', VIKRAM)));
    expect((await ask()).error).toBe('phone_required');
    await setRules({ require_phone: false });
    expect((await ask()).ok).toBe(true);
  });

  test('a neighbourhood is asked for only where the city lists any', async () => {
    const { home_neighborhood_id: area } = (await rows('select * from profiles where id = $1', VIKRAM))[0] ?? {};
    const moveTo = (id: unknown) => rows('update profiles set home_neighborhood_id = $2 where id = $1', VIKRAM, id);
    const list = (isActive: boolean) =>
      rows(`update neighborhoods set is_active = $1 where city_id = 'prayagraj'`, isActive);
    onTestFinished(async () => void (await Promise.all([moveTo(area), list(true)])));
    await moveTo(null);
    expect((await ask()).error).toBe('home_city_required');
    await list(false);
    expect((await ask()).ok).toBe(true);
  });

  test.each([
    [{ max_inr_per_day: 1500 }, 'daily_cap'],
    [{ max_inr_per_month: 1500 }, 'monthly_cap'],
    [{ velocity_max_per_hour: 1 }, 'too_frequent_hour'],
    [{ velocity_max_per_day: 1 }, 'too_frequent_day'],
  ])('under %o the second of two at once is %s, until the first is cancelled', async (rules, error) => {
    await setRules(rules);
    const answers = await Promise.all([ask(), ask()]);
    expect(answers.filter(({ ok }) => !ok)).toEqual([{ ok: false, error }]);
    await cancel(answers.find(({ ok }) => ok).id);
    const next = await ask();
    expect(next.ok).toBe(true);
    await decide(next.id, 'reject');
    expect((await ask()).ok).toBe(true);
  });

  test('a form sent twice makes one request; the whole balance goes once; cancel against reject refunds once', async () => {
    const [first, again] = await Promise.all([ask({ p_form_key: 'form' }), ask({ p_form_key: 'form' })]);
    expect(first).toMatchObject({ id: again.id, net_inr: 949, pool_return_inr: 50, hold_days: 30, days_remaining: 30 });
    expect((await cancel(first.id, asha)).error).toBe('withdrawal_not_found');
    await cancel(first.id);
    for (let round = 0; round < 8; round++) {
      const made = (await Promise.all([1, 2, 3].map(() => ask({ p_amount_inr: 2000 })))).filter(({ ok }) => ok);
      expect(made).toHaveLength(1);
      const ends = await Promise.all([cancel(made[0].id), decide(made[0].id, 'reject'), cancel(made[0].id)]);
      expect(ends.map(({ error }) => error).toSorted()).toEqual([
        'withdrawal_not_pending',
        'withdrawal_not_pending',
        undefined,
      ]);
      expect(await paise(VIKRAM)).toBe(200_000);
    }
    await expectSoundBooks();
  });

  test('a form that was corrected after its answer was lost is told that the first one stands', async () => {
    await ask({ p_form_key: 'lost', p_upi_vpa: 'vikarm@okbank' });
    expect(await ask({ p_form_key: 'lost', p_upi_vpa: 'vikram@okbank' })).toEqual({
      ok: false,
      error: 'already_requested',
    });
    expect(await paise(VIKRAM)).toBe(200_000 - 99_900);
  });

  test('a sharing, requests, a cancel and decisions, all at once, go through and leave the books sound', async () => {
    const small = () => ask({ p_amount_inr: 100 });
    const [paid, rejected, cancelled] = await Promise.all([small(), small(), small()]);
    await endHold(paid.id);
    await decide(paid.id, 'approve');
    await rows(
      `insert into contribution_points (user_id, module, item_id, city_id, action_type, points)
       values ($1, 'discover', gen_random_uuid(), 'prayagraj', 'review_correct', 500)`,
      VIKRAM,
    );
    const answers = await Promise.all([
      call(admin, 'admin_earning_distribute_inr', { p_city_id: 'prayagraj' }),
      decide(paid.id, 'mark_paid'),
      decide(rejected.id, 'reject'),
      cancel(cancelled.id),
      small(),
      small(),
    ]);
    expect(answers.filter(({ ok }) => !ok)).toEqual([]);
    const reward = await one(
      'select amount_paise from pool_shares where user_id = $1 and month_key = india_month()',
      VIKRAM,
    );
    expect(await paise(VIKRAM)).toBe(200_000 - 30_000 + Number(reward));
    await expectSoundBooks();
  });

  test('it is paid after the hold, once; the number shows only by a logged reveal and is then erased', async () => {
    const nextPool = () => one(`select pool_paise from city_pool('prayagraj', month_after(india_month()))`);
    const before = Number(await nextPool());
    const { id, destination } = await ask(BANK);
    const about = { p_request_id: id };
    expect(destination).toBe('Yes Bank ••••3456');
    expect((await decide(id, 'approve')).error).toBe('hold_active');
    await endHold(id);
    expect((await decide(id, 'mark_paid')).error).toBe('withdrawal_not_approved');
    await decide(id, 'approve');
    expect((await cancel(id)).error).toBe('withdrawal_not_pending');
    const lists = ['admin_inr_withdraw_list', 'admin_inr_withdraw_ledger'].map((name) => call(admin, name));
    const shown = JSON.stringify(await Promise.all([...lists, call(vikram, 'inr_withdraw_user_history')]));
    expect([shown.split(id).length - 1, shown.includes('555000123456')]).toEqual([3, false]);
    expect((await call(admin, 'admin_inr_withdraw_reveal_account', about)).account_number).toBe('555000123456');

    await Promise.all([decide(id, 'mark_paid'), decide(id, 'mark_paid')]);
    expect(await nextPool()).toBe(before + 5000);
    expect((await call(admin, 'admin_inr_withdraw_reveal_account', about)).error).toBe('erased');
    expect(await call(admin, 'admin_inr_withdraw_detail', about)).toMatchObject({
      audit: ['request', 'approve', 'reveal_account', 'mark_paid'].map((action) => ({ action })),
      ledger: [{ inr: 999 }, { inr: 949 }, { inr: 50 }],
    });
    expect((await call(admin, 'admin_inr_withdraw_ledger', { p_search: 'yes BANK' })).totals).toMatchObject({
      requests: 1,
      paid_inr: 949,
      pool_returned_inr: 50,
    });
    await expectSoundBooks();
  });

  test.each([
    ['The account is in another name', 'The account is in another name\n₹999 is back'],
    ['rejected by admin', 'If you think it is a mistake, write to support.\n₹999 is back'],
    [null, 'If you think it is a mistake, write to support.\n₹999 is back'],
  ])('refused with the reason %o, its notice begins with “%s”', async (p_note, begin) => {
    const { id } = await ask();
    await call(admin, 'admin_inr_withdraw_decide', { p_request_id: id, p_action: 'reject', p_note });
    const body = `select translations -> 'en' ->> 'body' from notifications where user_id = $1 order by created_at desc limit 1`;
    expect((await one(body, VIKRAM)).slice(0, begin.length)).toBe(begin);
  });

  test.each(['after its approval', 'after it was marked as sent, and its rest was shared out'])(
    'one that the bank sends back %s returns whole, once',
    async (when) => {
      const { id } = await ask();
      await endHold(id);
      await decide(id, 'approve');
      const pools = `system_wallet('ADMIN_MONEY')`;
      if (when.includes('sent')) {
        await decide(id, 'mark_paid');
        await rows(`select ledger_move('spent', ${pools}, system_wallet('OUTSIDE_MONEY'), balance_paise, 'test')
        from wallets where id = ${pools}`);
      }
      const answers = await Promise.all([decide(id, 'reject'), decide(id, 'reject')]);
      expect(answers.map(({ error }) => error).toSorted()).toEqual(['withdrawal_not_pending', undefined]);
      expect(await paise(VIKRAM)).toBe(200_000);
      expect(
        await one('select title from notifications where user_id = $1 order by created_at desc limit 1', VIKRAM),
      ).toBe('Payment failed');
      await expectSoundBooks();
    },
  );

  test('rupees that came back wait from the day of their first request, once, and a cancelled request begins anew', async () => {
    const daysPass = (days: number) =>
      rows(
        `update inr_withdraw_requests set requested_at = requested_at - $2::int * interval '1 day',
           waits_since = waits_since - $2::int * interval '1 day', earliest_payout_at = earliest_payout_at - $2::int * interval '1 day'
         where user_id = $1`,
        VIKRAM,
        days,
      );
    const holdOf = async (amount: number) => {
      const { id, hold_days } = await ask({ p_amount_inr: amount });
      return { id, hold_days };
    };
    await rows('update inr_withdraw_requests set user_id = null where user_id = $1', VIKRAM);
    const cancelled = await holdOf(1000);
    await daysPass(10);
    await cancel(cancelled.id);
    const refused = await holdOf(1000);
    expect(refused.hold_days).toBe(30);
    await daysPass(20);
    await decide(refused.id, 'reject');

    const more = await holdOf(1001);
    expect(more.hold_days).toBe(30);
    await cancel(more.id);
    const trial = await holdOf(100);
    expect(trial.hold_days).toBe(10);
    await daysPass(15);
    expect(await decide(trial.id, 'approve')).toMatchObject({ ok: true });
    const rest = await holdOf(900);
    expect(rest.hold_days).toBe(0);
    expect((await decide(rest.id, 'approve')).ok).toBe(true);
    expect((await decide(rest.id, 'reject')).ok).toBe(true); // the bank has sent it back
    expect((await holdOf(500)).hold_days).toBe(0);
    expect((await holdOf(401)).hold_days).toBe(30);
    await decide(trial.id, 'reject');
  });

  test('the form and the review judge names alike', async () => {
    const pairs = [
      ['Vikram Pratap Singh', 'VIKRAM SINGH'],
      ['Asha Tripathi', 'Tripathi, Asha K.'],
      ['Ravi Ravi', 'Ravi'],
      ['शांति देवी', 'शांति कुमारी देवी'],
      ['आशा', 'Asha'],
      ['शांति देवी', 'SHANTI DEVI'],
      ['विक्रम सिंह', 'Vikram Singh'],
      ['Farheen Bano', 'फ़रहीन बानो'],
      ['लक्ष्मी श्रीवास्तव', 'Laxmi Srivastava'],
      ['', null],
    ];
    const judge = (names: unknown[]) => one('select name_match_score($1, $2)', ...names);
    expect(await Promise.all(pairs.map(judge))).toEqual(
      pairs.map(([known, entered]) => nameMatchScore(known, entered)),
    );
    expect(await judge(['शांति देवी', 'Ramesh Gupta'])).toBe(0);
  });

  test('risks are flagged and refuse nothing', async () => {
    const elsewhere = { ...BANK, p_ifsc: 'SBIN0000999', p_account_number: '00000012344821' };
    await ask();
    await cancel((await ask(elsewhere)).id);
    await rows(`update profiles set pan_verified_at = now(), full_name = 'Vikram Pratap Singh' where id = $1`, VIKRAM);
    const { id } = await ask(elsewhere);
    expect(await one('select risk_flags from inr_withdraw_requests where id = $1', id)).toEqual([
      'shared_destination',
      'new_destination',
      'name_mismatch',
      'cooling_new_kyc',
      'cooling_profile_change',
    ]);
  });

  test('a city that was taken out has changed, and so has the one that comes later; the first one has not', async () => {
    const [{ id } = {}] = await rows(`insert into auth.users (email) values ('mover@nuvato.test') returning id`);
    const changesToday = async (city: string | null) => {
      await rows(`update payee_changes set changed_at = now() - interval '30 days' where user_id = $1`, id);
      await rows('update profiles set home_city_id = $2 where id = $1', id, city);
      return (await rows(`select from payee_changes where user_id = $1 and changed_at > now() - interval '1 day'`, id))
        .length;
    };
    expect([await changesToday('agra'), await changesToday(null), await changesToday('kanpur')]).toEqual([0, 1, 1]);
  });

  test('who pays is warned of an account that has been put on hold since', async () => {
    const { id } = await ask();
    const warnings = async () =>
      (await call(admin, 'admin_inr_withdraw_list', { p_id: id })).items[0].risk_flags.includes('account_on_hold');
    expect(await warnings()).toBe(false);
    await rows(`select freeze_account($1, 'admin')`, VIKRAM);
    expect(await warnings()).toBe(true);
    await rows(`select thaw_account($1, 'admin')`, VIKRAM);
  });
});

test('playbilling-verify credits what the verified product holds, once a token', async () => {
  const verify = async (who: SupabaseClient, body: object) =>
    (await who.functions.invoke('playbilling-verify', { body })).data;
  const paid = { productId: 'nc_200', purchaseToken: 'nc_200-paid-1' };
  expect(await verify(asha, paid)).toEqual({ ok: false, error: 'billing_not_configured' });
  const service = await storeService();
  onTestFinished(service.close);
  await backend.setFunctionSettings(service.settings);

  const before = await paise(ASHA, 'NC');
  const intent = await call(asha, 'nc_purchase_create_intent', { p_credits_amount: 1000, p_provider: 'GOOGLE_PLAY' });
  const twice = await Promise.all([verify(asha, { ...paid, purchaseId: intent.id }), verify(asha, paid)]);
  expect(twice).toEqual([
    { ok: true, nc: 200 },
    { ok: true, nc: 200 },
  ]);
  expect((await verify(rahul, paid)).error).toBe('token_used');
  expect((await verify(asha, { productId: 'nc_1000', purchaseToken: 'nc_30-paid-2' })).error).toBe('invalid_token');
  expect((await verify(asha, { productId: 'nc_30', purchaseToken: 'nc_30-waiting' })).error).toBe('not_purchased');
  expect(await verify(backend.guest(), { productId: 'nc_30', purchaseToken: 'nc_30-paid-3' })).toBeNull();
  expect(await paise(ASHA, 'NC')).toBe(before + 200);
});
