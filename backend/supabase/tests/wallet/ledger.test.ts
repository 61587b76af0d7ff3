/*
 * Drives a wallet ledger kept in SQL functions from two sides: raw SQL over a connection pool, and
 * Supabase clients that carry the rights of a guest, an operator or a signed-in person. One
 * backend is started for the whole run and nothing resets the balances between tests, so
 * expectations are mostly measured against a balance read just beforehand. The ledger tests come
 * first and end in checks that the books still add up; grants, fees, coupons, purchases and
 * withdrawal rates follow. Movements carry a key, and sending the same key again must not move
 * money a second time.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import pg from 'pg';
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { connect, type Database } from '../../../local/database';
import { type TestBackend, testBackend } from '../../../local/testing';

/**
 * These ids have to belong to the accounts signed in below as asha and rahul, since tests change
 * balances by id and then look at them through those clients.
 */
const ASHA = '00000000-0000-4000-8000-000000000001';
const RAHUL = '00000000-0000-4000-8000-000000000005';

let backend: TestBackend;
let db: Database;
let guest: SupabaseClient;
let operator: SupabaseClient;
let asha: SupabaseClient;
let rahul: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  // Forty connections let many movements be in flight in the database together; with a few, the
  // concurrency tests would mostly run one after another and prove little.
  db = connect(backend.db.url, { connections: 40 });
  guest = backend.guest();
  operator = backend.operator();
  asha = await backend.as('resident@nuvato.test');
  rahul = await backend.as('rahul_mishra@nuvato.test');
});
afterAll(async () => {
  // The pool goes first, because its connections lead into the database that the backend shuts
  // down.
  await db.close();
  await backend.close();
});

const rows = async (sql: string, values?: unknown[]) => (await db.query(sql, values)).rows;
/**
 * Gives the first column of the first row. No row gives undefined while an SQL null stays null, so
 * toBeNull also proves that a row came back.
 */
const one = async (sql: string, values?: unknown[]) => Object.values((await rows(sql, values))[0] ?? {})[0];

const userWallet = (id: string, currency = 'NC') => one('select user_wallet($1, $2)', [id, currency]);
const systemWallet = (key: string) => one('select system_wallet($1)', [key]);
const balance = (wallet: unknown) => one('select balance_paise from wallets where id = $1', [wallet]);
const MOVE = 'select * from ledger_move($1, $2, $3, $4, $5)';
/**
 * The query is sent as soon as this is called, so unawaited calls overlap. Calling it again with
 * the same key stands for a retry of the same movement.
 */
const move = (key: string, from: unknown, to: unknown, amount: number, type = 'test') =>
  db.query(MOVE, [key, from, to, amount, type]);

/** Wallets whose balance is not the sum of what went in and out, and currencies that don't add up to nothing. */
const faults = () =>
  rows(`
    select id::text, balance_paise from wallets where balance_paise <> coalesce((
      select sum(case to_wallet_id when wallets.id then amount_paise else -amount_paise end)
      from wallet_transactions where wallets.id in (from_wallet_id, to_wallet_id)), 0)
    union all select currency, sum(balance_paise) from wallets group by currency having sum(balance_paise) <> 0`);

describe('the ledger', () => {
  test('hundreds of payments across, each sent twice at once: none is lost, doubled or stuck', async () => {
    // The payments below index eight wallets, so the database must hold at least that many
    // personal NC wallets; the fixed order keeps the pairs the same on each run.
    const people = await rows(
      `select id from wallets where currency = 'NC' and user_id is not null order by user_id limit 8`,
    );
    const wallets = people.map(({ id }) => id);
    // The payee is 1 to 7 places after the payer, so nobody pays themselves: n = 0 goes from 0 to
    // 1, n = 8 from 0 to 2, n = 48 from 0 to 7. Over 56 payments each pair occurs in both
    // directions, which is what provokes deadlocks. Amounts run from 1 to 37.
    const payments = Array.from({ length: 400 }, (_, n) => ({
      key: `across:${n}`,
      from: wallets[n % 8],
      to: wallets[(n + 1 + ((n >> 3) % 7)) % 8],
      amount: 1 + (n % 37),
    }));
    // The second copy of payment n sits at index n + 400, which the count of paid keys further
    // down relies on.
    const sent = [...payments, ...payments].map(({ key, from, to, amount }) => move(key, from, to, amount));
    // Each batch moves 1 from all eight wallets to the pool in one statement, so a refusal undoes
    // the whole batch. Even batches name the wallets in reverse: if locks were taken in the order
    // given, two batches could each hold what the other waits for.
    const batches = Array.from({ length: 20 }, (_, n) =>
      db.query(
        `select ledger_move('batch:${n}:' || place, wallet, system_wallet('ADMIN_NC'), 1, 'test')
         from lock_wallets(variadic $1::uuid[] || system_wallet('ADMIN_NC')), unnest($1::uuid[]) with ordinality as w (wallet, place)`,
        [n % 2 ? wallets : wallets.toReversed()],
      ),
    );
    // Some payers may run out of money, so rejections are collected rather than thrown. The
    // outcomes keep the order of the calls, whatever order they finish in.
    const outcomes = await Promise.allSettled([...sent, ...batches]);
    const reasons = outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [outcome.reason.message] : []));
    // Lack of money is the one accepted reason. A deadlock or a duplicate key would add another
    // message to the set and fail here.
    expect(new Set(reasons)).toEqual(new Set(reasons.length ? ['insufficient_balance: Insufficient balance'] : []));

    // The first 800 outcomes are the single payments, and n % 400 folds both copies into one: 5
    // and 405 both become 5. A payment counts as paid if either copy got through, even when the
    // other was refused.
    const paid = new Set(outcomes.slice(0, 800).flatMap((o, n) => (o.status === 'fulfilled' ? [n % 400] : [])));
    // More rows than paid keys would mean a doubled payment, fewer a lost one.
    expect(await one(`select count(*) from wallet_transactions where key like 'across:%'`)).toBe(paid.size);
    // Without this the test would also pass if nearly everything had been refused.
    expect(paid.size).toBeGreaterThan(100);
    expect(await faults()).toEqual([]);
  });

  test('a server that dies in the middle has moved nothing, and the retry moves it once', async () => {
    const [from, to] = [await userWallet(ASHA), await userWallet(RAHUL)];
    const before = Number(await balance(from));
    // A connection of its own, outside the pool, so that it can be left inside an open transaction
    // and then killed.
    const doomed = new pg.Client({ connectionString: backend.db.url });
    // The client emits an error event when the server cuts it off, and Node throws on an error
    // event without a listener.
    doomed.on('error', () => {});
    await doomed.connect();
    // There is no commit, so the movement that follows stays pending until the connection dies and
    // the database rolls it back.
    await doomed.query('begin; set search_path = public');
    await doomed.query(MOVE, ['crash', from, to, 7, 'test']);
    // Awaiting this here would hang the test, as the open transaction is ended only by the next
    // statement.
    const retry = move('crash', from, to, 7); // waits for the first
    // The state filter picks the doomed session, which sits between statements; the retry is in
    // the middle of its own and is spared.
    await rows(
      `select pg_terminate_backend(pid) from pg_stat_activity where state = 'idle in transaction' and datname = current_database()`,
    );
    await retry;
    // By now the key is committed, so this third sending must move nothing: the balance falls by
    // 7, not 14.
    await move('crash', from, to, 7);
    expect(await balance(from)).toBe(before - 7);
    expect(await faults()).toEqual([]);
  });

  test('what it refuses leaves no trace', async () => {
    const [from, to, rupees] = [await userWallet(ASHA), await userWallet(RAHUL), await userWallet(ASHA, 'MONEY')];
    const before = Number(await balance(from));
    // One more than the wallet holds. The PT prefix is PostgREST's way for SQL to choose the HTTP
    // status, here 402.
    await expect(move('r1', from, to, before + 1)).rejects.toMatchObject({ code: 'PT402' });
    // Postgres reports a broken check constraint as 23514, a foreign key as 23503 and a missing
    // required value as 23502. The refusals of a negative amount, a wallet paying itself, mixed
    // currencies and a missing payer are told apart by these codes.
    await expect(move('r2', from, to, -5)).rejects.toMatchObject({ code: '23514' });
    await expect(move('r3', from, from, 5)).rejects.toMatchObject({ code: '23514' });
    await expect(move('r4', from, rupees, 5)).rejects.toMatchObject({ code: '23503' });
    await expect(move('r5', await systemWallet('TRUST_HOLD_MONEY'), rupees, 5)).rejects.toThrow('reserve empty');
    await expect(move('r6', null, to, 5)).rejects.toMatchObject({ code: '23502' });
    // Zero is no error: the call answers with a row whose id is null and writes no movement, which
    // the count of r keys below confirms.
    expect((await move('r7', from, to, 0)).rows).toMatchObject([{ id: null }]);
    await move('welcome', from, to, 1);
    // A used key is accepted again only for the same movement. Swapped ends or another amount are
    // refused instead of being answered as a repeat.
    await expect(move('welcome', to, from, 1)).rejects.toThrow('names another movement');
    await expect(move('welcome', from, to, 2)).rejects.toThrow('names another movement');
    // In LIKE the underscore stands for exactly one character, so this covers r1 to r7 and leaves
    // out 'welcome'.
    expect(await one(`select count(*) from wallet_transactions where key like 'r_'`)).toBe(0);
    expect(await balance(from)).toBe(before - 1);
    expect(await faults()).toEqual([]);
  });

  test('a frozen wallet takes in but pays nothing, except a penalty, which takes at most what is there', async () => {
    const [from, pool] = [await userWallet(RAHUL), await systemWallet('ADMIN_NC')];
    await rows('update wallets set is_frozen = true where id = $1', [from]);
    await expect(move('f1', from, pool, 1)).rejects.toMatchObject({ code: 'PT403' });
    await move('f2', pool, from, 3);
    // Read after the 3 came in, so the penalty has to take those too.
    const left = await balance(from);
    // Asks for 100000, far more than the wallet should hold, and returns what was really taken;
    // null means there was nothing to take.
    const penalty = 'select (ledger_move($1, $2, $3, 100000, $4, p_penalty => true)).amount_paise';
    expect(await one(penalty, ['f3', from, pool, 'penalty'])).toBe(left);
    expect(await one(penalty, ['f4', from, pool, 'penalty'])).toBeNull();
    expect(await balance(from)).toBe(0);
    await rows('update wallets set is_frozen = false where id = $1', [from]);
    // Puts money back so that a repeated penalty would have something to take if its key had been
    // forgotten.
    await move('f5', pool, from, 50);

    // Neither the penalty that found too little nor the one that found nothing comes back for more.
    expect(await one(penalty, ['f3', from, pool, 'penalty'])).toBe(left);
    expect(await one(penalty, ['f4', from, pool, 'penalty'])).toBeNull();
    // The penalty that moved nothing has still used up its key, so an ordinary movement can't have
    // it.
    await expect(move('f4', from, pool, 5, 'penalty')).rejects.toThrow('names another movement');
    expect(await balance(from)).toBe(50);
  });

  test('a movement keeps where the person lived, whether paying or paid', async () => {
    const [his, pool] = [await userWallet(RAHUL), await systemWallet('ADMIN_NC')];
    await move('home:1', pool, his, 1);
    // Changed between the two movements: the first must keep 'katra' although the profile now says
    // otherwise, and the second must pick up 'naini'.
    await rows(`update profiles set home_neighborhood_id = 'naini' where id = $1`, [RAHUL]);
    await move('home:2', his, await userWallet(ASHA), 1);
    expect(
      await rows(`select city_id, neighborhood_id from wallet_transactions where key like 'home:%' order by key`),
    ).toEqual([
      { city_id: 'prayagraj', neighborhood_id: 'katra' },
      { city_id: 'prayagraj', neighborhood_id: 'naini' },
    ]);
  });

  test('its past can’t be changed, not even by the operator', async () => {
    await expect(rows('update wallet_transactions set amount_paise = 1')).rejects.toThrow('only grows');
    await expect(rows('delete from wallet_transactions')).rejects.toThrow('only grows');
    // Truncate fires no row triggers in Postgres, so a guard against update and delete alone would
    // not stop it.
    await expect(rows('truncate wallet_transactions')).rejects.toThrow('only grows');
  });

  test('people see their own wallets and movements, and write none', async () => {
    const [mine, his, rupees] = [await userWallet(ASHA), await userWallet(RAHUL), await userWallet(ASHA, 'MONEY')];
    const pool = await systemWallet('ADMIN_NC');
    expect((await asha.rpc('wallet_get_my_wallets')).data).toEqual([
      { wallet_id: rupees, currency: 'MONEY', balance_paise: await balance(rupees), is_frozen: false },
      { wallet_id: mine, currency: 'NC', balance_paise: await balance(mine), is_frozen: false },
    ]);
    const seen = (await asha.from('wallet_transactions').select('from_wallet_id, to_wallet_id')).data ?? [];
    const own = [mine, rupees];
    // The next check looks for strangers' rows and would pass on an empty list, so there must be
    // enough rows to look at.
    expect(seen.length).toBeGreaterThan(5);
    expect(seen.filter((row) => !own.includes(row.from_wallet_id) && !own.includes(row.to_wallet_id))).toEqual([]);
    // Asks outright for other people's movements. Row security answers with an empty list rather
    // than an error, unlike the refusals below.
    const others = asha.from('wallet_transactions').select('id').or(`from_wallet_id.eq.${pool},to_wallet_id.eq.${his}`);
    expect((await others.neq('from_wallet_id', mine).neq('to_wallet_id', mine)).data).toEqual([]);
    expect((await asha.from('wallets').select().eq('id', his)).data).toEqual([]);

    const theft = { p_key: 'theft', p_from: his, p_to: mine, p_amount: 5, p_type: 'test' };
    // Supabase calls resolve with an error instead of rejecting, so all the replies can be
    // gathered and compared. 42501 is Postgres's code for a missing privilege; the key column is
    // refused even though other columns of the same table can be read.
    const denied = await Promise.all([
      asha.from('wallets').update({ balance_paise: 1e6 }).eq('id', mine),
      asha.from('wallet_transactions').insert({ key: 'x', from_wallet_id: his, to_wallet_id: mine, amount_paise: 5 }),
      asha.from('wallet_transactions').select('key'),
      asha.rpc('ledger_move', theft),
      guest.rpc('wallet_get_my_wallets'),
      guest.from('wallet_transactions').select('id'),
    ]);
    expect(denied.map(({ error }) => error?.code)).toEqual(denied.map(() => '42501'));
  });
});

test('a mistaken grant goes back as far as it is there, and the rest when it is taken back again', async () => {
  const admin = await backend.as('admin@nuvato.test');
  await admin.rpc('admin_grant_nc_to_user', {
    p_user_id: RAHUL,
    p_amount_credits: 500,
    p_note: 'Fifty were meant',
    p_key: crypto.randomUUID(),
  });
  // The grant call's own answer isn't used, so the newest grant is looked up as the one just made.
  const grant = await one(
    `select id from wallet_transactions where tx_type = 'admin_grant' order by created_at desc limit 1`,
  );
  // Gives the amount taken back, or the part of the error message before the colon, so that
  // success and refusal can be compared alike.
  const takeBack = async () => {
    const { data, error } = await admin.rpc('admin_take_back_grant', { p_tx_id: grant });
    return (data as { amount_nc: number } | null)?.amount_nc ?? error?.message.split(':')[0];
  };
  const [wallet, reserve] = [await userWallet(RAHUL), await systemWallet('ADMIN_NC')];
  const has = Number(await balance(wallet));
  // Empties the wallet, the granted 500 included, so that at first there is nothing to recover.
  await move('spends all', wallet, reserve, has);
  expect(await takeBack()).toBe('nothing_to_take_back');
  await move('earns some', reserve, wallet, 200);
  expect(await takeBack()).toBe(200);
  await move('has it again', reserve, wallet, 1000);
  // Of the 500, 200 are back and 300 are owed. Two calls at once must not both take them: one gets
  // 300, the other learns that the grant is settled, and 1000 - 300 leaves 700.
  const both = await Promise.all([takeBack(), takeBack()]);
  expect(both.toSorted()).toEqual([300, 'grant_taken_back']);
  expect(await balance(wallet)).toBe(700);
});

test('an account that goes leaves its books behind', async () => {
  const wallet = await userWallet('00000000-0000-4000-8000-000000000020');
  await rows(`delete from auth.users where id = '00000000-0000-4000-8000-000000000020'`);
  // The wallet outlives its owner with the link set to null and its balance kept. Deleting it
  // would leave the currency's sum off zero.
  expect(await rows('select user_id, system_key from wallets where id = $1', [wallet])).toEqual([
    { user_id: null, system_key: null },
  ]);
  expect(await faults()).toEqual([]);
});

describe('the fee for a thing', () => {
  beforeEach(async () => {
    await rows(`delete from app_fees where module = 'discover'`);
  });
  // The normal price of 4 matches none of the rules' fees, so an answer of 4 shows that no rule
  // was applied.
  const fee = async (p_category_id: string | null, p_city_id: string | null, p_normal_nc: number | null = 4) =>
    (await guest.rpc('app_fee_resolve', { p_module: 'discover', p_category_id, p_city_id, p_normal_nc })).data;

  // The nearest first: each later one counts only without those before it.
  const RULES = [
    ['food', 'prayagraj', 3],
    ['default', 'prayagraj', 0],
    ['food', 'all', 5],
    ['default', 'all', 1],
  ] as const;

  test('is the nearest rule’s, and without any the normal price', async () => {
    // Goes from the farthest rule to the nearest, so each new one must take over from those
    // already there: the answers run 1, 5, 0, 3.
    for (const [category_id, city_id, fee_nc] of RULES.toReversed()) {
      await rows(
        `insert into app_fees (module, side, category_id, city_id, fee_nc) values ('discover', 'unlock', $1, $2, $3)`,
        [category_id, city_id, fee_nc],
      );
      expect(await fee('food', 'prayagraj')).toBe(fee_nc);
    }
    // Indore has no rule of its own and falls back to food everywhere, 5. Parks in Prayagraj gets
    // that city's default, 0, so a fee of zero counts as a rule and doesn't fall through to 1.
    expect([await fee('food', 'indore'), await fee('food', 'all'), await fee('parks', 'prayagraj')]).toEqual([5, 5, 0]);
    await rows(`update app_fees set active = false where module = 'discover'`);
    expect([await fee('food', 'prayagraj'), await fee('food', null, null)]).toEqual([4, null]);
  });
});

describe('a coupon', () => {
  const redeem = (who: SupabaseClient, p_code: string) => who.rpc('nc_redeem_coupon', { p_code });

  test('gives its credits once a person, as often as it may', async () => {
    await rows(`insert into credits_coupons (code, credits_amount, max_uses) values ('TWICE', 10, 2)`);
    const before = Number(await balance(await userWallet(ASHA)));
    // Three presses at once from one person: one is credited, and the others come back as data
    // with ok false.
    const presses = await Promise.all([1, 2, 3].map(() => redeem(asha, 'TWICE')));
    expect(presses.map(({ data }) => data).filter(({ ok }) => ok)).toEqual([{ ok: true, credited_amount: 10 }]);
    expect(await balance(await userWallet(ASHA))).toBe(before + 10);
    // This is the second of two uses, so it also shows that the refused presses above used up
    // none.
    expect((await redeem(rahul, 'TWICE')).data.ok).toBe(true);
    const late = await redeem(await backend.as('vikram_singh@nuvato.test'), 'TWICE');
    expect(late.data.error).toMatch(/fully used/i);
  });

  test('answers again what it gave when the first answer was lost', async () => {
    await rows(`insert into credits_coupons (code, credits_amount) values ('LOST', 10)`);
    // The header marks both sends as one press, so the second gets the first one's answer and no
    // new credits. Without it, the same coupon is refused as already redeemed.
    const send = () => redeem(asha, 'LOST').setHeader('x-write-key', 'one press');
    const before = Number(await balance(await userWallet(ASHA)));
    expect([(await send()).data, (await send()).data]).toEqual(Array(2).fill({ ok: true, credited_amount: 10 }));
    expect(await balance(await userWallet(ASHA))).toBe(before + 10);
    expect((await redeem(asha, 'LOST')).data.error).toMatch(/already redeemed/i);
  });

  test.each([
    ['already redeemed', {}],
    ['invalid coupon', { deleted_at: '2026-01-01' }],
    ['not active', { is_active: false }],
    ['not active yet', { starts_at: '2099-01-01' }],
    ['expired', { expires_at: '2020-01-01' }],
    ['not allowed', { allowed_user_id: RAHUL }],
    ['reserve empty', { credits_amount: 1_000_000 }],
  ])('that is refused says why: %s', async (reason, properties) => {
    // The reason serves as the coupon's code and as the text expected in the reply: 'not active
    // yet' becomes NOTACTIVEYET.
    const code = reason.toUpperCase().replaceAll(' ', '');
    // The case's properties come last so that they override the defaults, as the credits_amount of
    // 1,000,000 does.
    const coupon = { code, credits_amount: 5, max_uses: 9, ...properties };
    expect((await operator.from('credits_coupons').insert(coupon)).error).toBeNull();
    if (reason === 'already redeemed') await redeem(asha, code);
    const { ok, error, message } = (await redeem(asha, code)).data;
    expect(ok).toBe(false);
    expect((message ?? error).toLowerCase()).toContain(reason);
    // A refused press must not use up the coupon. In the first case the 1 comes from the
    // successful press made beforehand.
    expect(await one('select used_count from credits_coupons where code = $1', [code])).toBe(
      reason === 'already redeemed' ? 1 : 0,
    );
  });

  test('can’t be guessed: after twenty tries even the right code waits for the next hour', async () => {
    // The exact count of twenty needs an account with no earlier presses, and no other test here
    // redeems as this one.
    const guesser = await backend.as('kabir_dg@nuvato.test');
    const guesses = await Promise.all(Array.from({ length: 30 }, (_, n) => redeem(guesser, `GUESS${n}`)));
    expect(guesses.filter(({ data }) => data.error === 'Invalid coupon')).toHaveLength(20);
    expect((await redeem(guesser, 'NAMASTE25')).data).toEqual({ ok: false, error: 'too_many_requests' });
    // Ends the waiting period at once instead of after an hour. The right code then works, so the
    // refused press hadn't spent it.
    await rows(`update counted_tries set ends_at = now()`);
    expect((await redeem(guesser, 'NAMASTE25')).data.ok).toBe(true);
  });

  test('can’t be read', async () => {
    expect((await asha.from('credits_coupons').select('code')).error?.code).toBe('42501');
    expect((await redeem(guest, 'TWICE')).error?.code).toBe('42501');
  });
});

describe('bought credits', () => {
  const intend = async (who: SupabaseClient, p_provider: string, p_credits_amount = 100) =>
    (await who.rpc('nc_purchase_create_intent', { p_credits_amount, p_provider })).data?.id;
  // The provider sent here is fixed, yet a purchase begun as MOCK is answered as MOCK: what was
  // stored with the intent counts, not what the caller claims. A payment id left undefined is
  // dropped from the request.
  const confirm = (who: SupabaseClient, p_purchase_id: string, p_provider_payment_id?: string) =>
    who.rpc('nc_purchase_confirm_success', { p_purchase_id, p_provider: 'GOOGLE_PLAY', p_provider_payment_id });
  const credits = async () => balance(await userWallet(ASHA));

  test('come when the operator’s server confirms the payment, once, whatever a phone says', async () => {
    const [id, other] = [await intend(asha, 'GOOGLE_PLAY'), await intend(asha, 'SOMETHING_ELSE')];
    const before = Number(await credits());
    expect((await confirm(asha, id)).error?.message).toBe('Payment not confirmed');
    // Somebody else's purchase is reported as not found, which doesn't give away that it exists.
    expect((await confirm(rahul, id)).error?.message).toBe('Purchase not found');
    expect(await credits()).toBe(before);

    // The confirmation arrives twice at once. Both replies describe the purchase, but the balance
    // may rise by 100 only once.
    const replies = await Promise.all([1, 2].map(() => confirm(operator, id, 'receipt-1')));
    for (const { data } of replies)
      expect(data).toMatchObject({ id, nc_amount: 100, inr_amount_paise: 11800, provider: 'GOOGLE_PLAY' });
    // 23505 is a unique violation: one receipt can't pay for a second purchase.
    expect((await confirm(operator, other, 'receipt-1')).error?.code).toBe('23505');
    expect(await credits()).toBe(before + 100);
  });

  test('can be pretended only where the operator allows it', async () => {
    const id = await intend(asha, 'MOCK', 5);
    const before = Number(await credits());
    await rows(`update app_config set value = 'false' where key = 'mock_purchases'`);
    // The refusal must leave the purchase open, because the same id is confirmed once the setting
    // is on.
    expect((await confirm(asha, id)).error?.message).toBe('Payment not confirmed');
    await rows(`update app_config set value = 'true' where key = 'mock_purchases'`);
    expect((await confirm(asha, id)).data).toMatchObject({ nc_amount: 5, provider: 'MOCK' });
    expect(await credits()).toBe(before + 5);
  });

  test('are wanted for oneself, in sound numbers', async () => {
    const forged = { nc_amount: 5, confirmed_at: '2026-01-01' };
    // A purchase can't be written straight into the table, least of all one already marked as
    // confirmed; it has to go through the intent function.
    expect((await asha.from('nc_purchases').insert(forged)).error?.code).toBe('42501');
    expect((await asha.rpc('nc_purchase_create_intent', { p_credits_amount: 0 })).error?.code).toBe('23514');
    expect((await rahul.from('nc_purchases').select()).data).toEqual([]);
  });
});

test('the rate of a withdrawal is the home city’s, else everybody’s, else 95', async () => {
  const rate = (city: string) => one(`select withdraw_rules($1) -> 'payable_percent'`, [city]);
  const set = (value: object) => rows(`update app_config set value = $1 where key = 'payout_redemption_rate'`, [value]);
  // City names match whatever their case, so IN-UP-VAR finds 80. Indore's 0 isn't taken as a rate
  // and falls back to the general 90, as does a city with no entry.
  await set({ payable_percent: 90, by_city: { 'in-up-var': 80, indore: 0 } });
  expect([await rate('IN-UP-VAR'), await rate('indore'), await rate('prayagraj')]).toEqual([80, 90, 90]);
  // A rate that isn't a number is passed over for the built-in 95, so a bad setting doesn't break
  // the rules.
  await set({ payable_percent: 'most' });
  expect(await one('select withdraw_rules()')).toMatchObject({ payable_percent: 95, min_inr: 100 });
});
