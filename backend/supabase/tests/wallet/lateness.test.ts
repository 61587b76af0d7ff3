/*
 * Follows a person's earnings from the city's pool through the wallet to the bank while others are
 * late and the month, the 30 days or the account run out. `newcomer` gives each test a person and
 * a city of their own in the shared variables, which the helpers read. Time passes by moving
 * stored timestamps back with `pass`, not by changing a clock, so the jobs must be run afterwards
 * to take notice. Money is in rupees in the RPCs and in paise in the tables.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import pg from 'pg';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

/**
 * An SQL expression and not a value: the day before this month began, turned into its month. It is
 * pasted into the queries and worked out by the database.
 */
const LAST_MONTH = `india_month(india_month_start() - interval '1 day')`;
/**
 * Above the minimum of 20 set below, so that the whole share can be withdrawn at once.
 */
const POOL_INR = 50;

let backend: TestBackend;
let admin: SupabaseClient;
let person: SupabaseClient;
let id: string;
let city: string;
/**
 * Counts the people made so far. It chooses the next city and makes the PAN numbers differ.
 */
let cities = 0;
beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
  // `||` replaces only the three named settings and leaves the others in the rule as they are.
  await rows(`update app_config set value = value || '{"min_inr": 20, "require_phone": false, "require_home_neighborhood": false}'
    where key = 'inr_withdraw_rules'`);
  // Last month's shares are due, also on the first days of a month. (0 would count as not set.)
  await rows(`update app_config set value = '0.000001' where key = 'pool_pay_after_days'`);
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Turns an error of the call into the same shape as a refusal that the function returns itself, so
 * tests can match both alike.
 */
async function call(who: SupabaseClient, name: string, parameters = {}) {
  const { data, error } = await who.rpc(name, parameters);
  return error ? { ok: false, error: error.message } : data;
}

/** All that has happened to money and papers lies so many days further back. */
const pass = (days: number) =>
  backend.db.query(`begin; set local session_replication_role = replica; do $$ declare change text; begin
    for change in
      select format('update public.%I set %s', relname, string_agg(format('%1$I = %1$I - interval ''${days} days''', attname), ', '))
      from pg_class join pg_attribute on attrelid = pg_class.oid and attnum > 0 and not attisdropped
      where relnamespace = 'public'::regnamespace and attgenerated = '' and atttypid = 'timestamptz'::regtype and relname in (
        'account_deletion_requests', 'inr_withdraw_requests', 'verification_level2_requests', 'pan_verification_requests',
        'pool_shares', 'wallets', 'wallet_transactions'
      ) group by relname
    loop execute change; end loop;
  end $$; commit`);
const runJobs = async () => {
  // Each run answers whether there may be more, so it is repeated until nothing is left. Shares
  // come before deletions, so that an account is judged with the money that has just reached it.
  while (await backend.runJob('share_ended_pools'));
  await backend.runJob('delete_due_accounts');
};

/**
 * `columns` and `values` are pasted into the statement and must correspond in order; the first two
 * parameters are the current person and city.
 */
const sendPaper = (table: string, columns: string, values: string) =>
  rows(
    `insert into ${table} (user_id, city_id, selfie_image_url, consent, ${columns}) values ($1, $2, 'x', true, ${values})`,
    id,
    city,
  );
/**
 * The number comes from the person's id, so two people don't hand in the same document.
 */
const sendId = () =>
  sendPaper('verification_level2_requests', 'doc1_type, doc1_number, doc1_image_url', `'DL', left('${id}', 8), 'x'`);
async function decideId(p_approve: boolean, p_note?: string) {
  const [request] = await rows(
    `select id from verification_level2_requests where user_id = $1 and status = 'PENDING'`,
    id,
  );
  // The answer isn't checked here; the tests look at what follows from the decision.
  await call(admin, 'admin_decide_level2_request', { p_request_id: request?.id, p_approve, p_note });
}
/** What the last notice of a refused ID says, in both languages. */
const refusal = async () => {
  // The newest comes first, since a person can be refused more than once in a test.
  const [told] = await rows(
    `select translations from notifications where user_id = $1 and type = 'level2_rejected' order by created_at desc`,
    id,
  );
  return [told?.translations.en.body, told?.translations.hi.body];
};
/**
 * The first person gets ABCDE0001F, the next ABCDE0002F.
 */
const sendPan = () =>
  sendPaper(
    'pan_verification_requests',
    'pan_number, pan_image_url',
    `'ABCDE' || lpad('${cities}', 4, '0') || 'F', 'x'`,
  );
async function approvePan() {
  const [request] = await rows('select id from pan_verification_requests where user_id = $1', id);
  expect(await call(admin, 'admin_decide_pan_request', { p_request_id: request?.id, p_approve: true })).toMatchObject({
    ok: true,
  });
}
let funds = 0;
/**
 * On the way out the whole balance is noted in `funds`, and the way back moves the same sum. The
 * move out of ADMIN_MONEY must therefore come first.
 */
async function moveFunds(from: string, to: string) {
  if (from === 'ADMIN_MONEY')
    funds = Number(
      (await rows(`select balance_paise from wallets where system_key = 'ADMIN_MONEY'`))[0]?.balance_paise,
    );
  await rows(
    `select ledger_move(gen_random_uuid()::text, system_wallet($1), system_wallet($2), $3, 'test')`,
    from,
    to,
    funds,
  );
}
const withdraw = (p_amount_inr = POOL_INR) =>
  call(person, 'inr_withdraw_create_request', {
    p_amount_inr,
    p_method: 'upi',
    p_upi_vpa: 'kamla@okbank',
    p_upi_holder: 'Kamla Devi',
  });
/**
 * Takes the latest request and applies the actions in the order given. Each one has to succeed
 * before the next.
 */
async function decide(...actions: string[]) {
  const [request] = await rows(
    'select id from inr_withdraw_requests where user_id = $1 order by requested_at desc',
    id,
  );
  for (const p_action of actions)
    expect(await call(admin, 'admin_inr_withdraw_decide', { p_request_id: request?.id, p_action })).toMatchObject({
      ok: true,
    });
}
const history = () => call(person, 'get_my_earnings_history');

/** Somebody who has earned all of a city's pool in the month that has just ended. */
async function newcomer() {
  // The offset grows with each person, so nobody shares a pool unless a test arranges it. There
  // must be as many other cities as people made here.
  city = String(
    (await rows(`select id from cities where id <> 'prayagraj' order by id offset $1 limit 1`, cities++))[0]?.id,
  );
  // Copies the login data of the seeded resident under a new id and email.
  const [made] = await rows(
    `insert into auth.users (id, email, encrypted_password, email_confirmed_at, aud, role)
     select gen_random_uuid(), gen_random_uuid() || '@nuvato.test', encrypted_password, now(), aud, role from auth.users
     where email = 'resident@nuvato.test' returning id, email`,
  );
  id = made?.id;
  await rows(
    `update profiles set full_name = 'Kamla Devi', verification_level = 2, home_city_id = $2 where id = $1`,
    id,
    city,
  );
  // 50 rupees are 5000 paise in the pool.
  await rows(
    `insert into city_pools (city_id, month_key, recurring_paise) values ($1, ${LAST_MONTH}, $2)`,
    city,
    POOL_INR * 100,
  );
  // These ten points are the only ones made here for the city, so the whole pool falls to this
  // person.
  await rows(
    `insert into contribution_points (user_id, module, item_id, city_id, action_type, points, month_key)
     values ($1, 'discover', gen_random_uuid(), $2, 'review_correct', 10, ${LAST_MONTH})`,
    id,
    city,
  );
  person = await backend.as(made?.email);
}
beforeEach(newcomer);

/**
 * Brings the share into the wallet, ready to withdraw: the PAN has to be approved, and the job
 * then pays out last month's pool.
 */
const inWallet = async () => {
  await sendPan();
  await approvePan();
  await runJobs();
};

/** What others are late with: how it stands until then, where the wallet shows the rupees, and how it ends. */
const LATE = {
  'the check of an ID': {
    // Level 1 with a request sent in: the month is closed while the check is still pending.
    begin: async () => {
      await rows('update profiles set verification_level = 1 where id = $1', id);
      await sendId();
      await rows(`select close_month($1, ${LAST_MONTH})`, city);
    },
    shown: { months: [{ status: 'checking' }] },
    // The approval alone pays nothing here; the admin then distributes the city's pool.
    end: async () => {
      await decideId(true);
      await call(admin, 'admin_earning_distribute_inr', { p_city_id: city });
    },
  },
  'the check of a PAN': {
    begin: async () => {
      await sendPan();
      await runJobs();
    },
    shown: { withdrawable_inr: POOL_INR, gate: { pan_status: 'PENDING' } },
    end: approvePan,
  },
  "the operator's payday": {
    // Without money in the operator's wallet the job has nothing to pay the share from, and the
    // month stays "processing".
    begin: () => moveFunds('ADMIN_MONEY', 'OUTSIDE_MONEY'),
    shown: { locked_inr: POOL_INR, months: [{ status: 'processing' }] },
    // The money must be back before the jobs run, or the share would remain unpaid.
    end: async () => {
      await moveFunds('OUTSIDE_MONEY', 'ADMIN_MONEY');
      await runJobs();
    },
  },
  'the transfer': {
    begin: async () => {
      await inWallet();
      expect(await withdraw()).toMatchObject({ ok: true });
    },
    shown: { pending_inr: POOL_INR },
    end: () => decide('reject'),
  },
  "the bank's return": {
    begin: async () => {
      await inWallet();
      await withdraw();
      // A withdrawal is held for 30 days, so it can be approved and paid only after these 31.
      await pass(31);
      await decide('approve', 'mark_paid');
    },
    shown: { pending_inr: 0 },
    // Rejecting what is already marked as paid stands for the bank sending it back.
    end: () => decide('reject'),
  },
};

/** What ends meanwhile. */
const ENDS = {
  'the month': runJobs,
  'the account': async () => {
    expect(await call(person, 'account_request_deletion')).toMatchObject({ ok: true });
    // A bank that hasn't sent it back after two weeks won't any more.
    await rows(
      `update account_deletion_requests set scheduled_deletion_at = now() - interval '1 day' where user_id = $1`,
      id,
    );
    // With the day by which the deletion is overdue already, this makes 14.
    await pass(13);
    await runJobs();
  },
  'the 30 days': async () => {
    await pass(31);
    await runJobs();
  },
};

// Five delays times three endings give 15 cases, each with a new person.
test.each(Object.keys(LATE).flatMap((late) => Object.keys(ENDS).map((end) => [late, end])))(
  '%s is late, and %s over: no rupee is lost, and the wallet says where it is',
  async (late, end) => {
    const { begin, shown, end: settle } = LATE[late as keyof typeof LATE];
    await begin();
    // The deadline passes while the delay still lasts. Only after that is the wallet compared and
    // the matter settled.
    await ENDS[end as keyof typeof ENDS]();
    expect(await history()).toMatchObject(shown);
    await settle();
    await runJobs();
    expect((await history()).withdrawable_inr).toBeGreaterThanOrEqual(POOL_INR);
    if (end !== 'the account') return;

    // There is time to withdraw it, and then the account goes.
    await pass(29);
    // 29 days after the money has come the account must still be there, with the rupees in it. Two
    // more days make 31, and then it is gone.
    await runJobs();
    expect((await history()).withdrawable_inr).toBeGreaterThanOrEqual(POOL_INR);
    await pass(2);
    await runJobs();
    expect(await rows('select from profiles where id = $1', id)).toEqual([]);
  },
);

test('a city that never pays keeps nobody from leaving, and they hear of it before', async () => {
  // Runs the job first, so each call may add a notice and returns all notices so far.
  const told = async () => {
    await backend.runJob('tell_leavers');
    return rows(
      `select translations -> 'en' ->> 'title' as title, translations -> 'en' ->> 'body' as body from notifications where user_id = $1 and type = 'account_deletion'`,
      id,
    );
  };
  await moveFunds('ADMIN_MONEY', 'OUTSIDE_MONEY');
  await call(person, 'account_request_deletion');
  expect(await told()).toEqual([
    { title: 'Your account will be deleted', body: expect.stringMatching(/^It stays until your money has come/) },
  ]);
  // Moves the unpaid month far into the past, so that waiting for this city comes to an end.
  // Triggers are off meanwhile, to let the keys be changed in place.
  await backend.db.query(`begin; set local session_replication_role = replica;
    update city_pools set month_key = '2020-01' where city_id = '${city}' and month_key = ${LAST_MONTH};
    update contribution_points set month_key = '2020-01' where user_id = '${id}'; commit`);
  expect(await told()).toContainEqual({
    title: expect.stringMatching(/^Your account will be deleted on /),
    body: expect.stringMatching(/^Your city hasn't paid your share/),
  });
  await pass(31);
  await backend.runJob('delete_due_accounts');
  expect(await rows('select from profiles where id = $1', id)).toEqual([]);
  // The operator's wallet is shared by all tests, so later ones need the money back.
  await moveFunds('OUTSIDE_MONEY', 'ADMIN_MONEY');
});

test('who was on hold past the day of their deletion has a month to withdraw', async () => {
  await inWallet();
  await call(person, 'account_request_deletion');
  await rows(`select freeze_account($1, 'admin')`, id);
  // Twice the usual time passes on hold, and the jobs must not delete the account, neither now nor
  // right after it is thawed.
  await pass(60);
  await runJobs();
  await rows(`select thaw_account($1, 'admin')`, id);
  await runJobs();
  expect(await withdraw()).toMatchObject({ ok: true });
});

test.each([
  [
    'a payment that the bank sends back',
    'select from inr_withdraw_requests where user_id = $1 for update',
    `select refund_withdrawal(request, 'rejected') from inr_withdraw_requests as request where user_id = $1`,
  ],
  [
    'a share',
    `select lock_wallets(user_wallet($1, 'MONEY'))`,
    `select ledger_move('late', system_wallet('ADMIN_MONEY'), user_wallet($1, 'MONEY'), ${POOL_INR * 100}, 'pool_reward')`,
  ],
])('%s comes through while the account is being erased, which then stays', async (_, begin, pay) => {
  await inWallet();
  await withdraw();
  await pass(31);
  await decide('approve', 'mark_paid');
  await call(person, 'account_request_deletion');
  await pass(31);
  // A second connection is needed, because the payment has to stay in an open transaction while
  // the job runs on another one.
  const desk = new pg.Client({ connectionString: backend.db.url });
  await desk.connect();
  await desk.query('begin');
  await desk.query(begin, [id]);
  // Not awaited yet: the job is to run into the lock that `desk` holds.
  const erased = backend.runJob('delete_due_accounts');
  // Only when the job is seen waiting may the payment go on. Otherwise it could be finished before
  // the deletion begins, and the race wouldn't be tested.
  await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
  await desk.query(pay, [id]);
  await desk.query('commit');
  await desk.end();
  await erased;
  // The earlier 50 rupees were paid out, so these are the ones that came during the deletion. The
  // account must still exist to show them.
  expect((await history()).withdrawable_inr).toBe(POOL_INR);
});

test('what a bank sends back after its owner has gone is the city’s, and in the way of nobody who leaves later', async () => {
  await inWallet();
  await withdraw();
  await pass(31);
  await decide('approve', 'mark_paid');
  // Read while the request still belongs to the user, since the bank's return is decided after the
  // account has gone.
  const [request] = await rows('select id from inr_withdraw_requests where user_id = $1', id);
  await call(person, 'account_request_deletion');
  await pass(31);
  await backend.runJob('delete_due_accounts');
  expect(
    await call(admin, 'admin_inr_withdraw_decide', { p_request_id: request?.id, p_action: 'reject' }),
  ).toMatchObject({ ok: true });
  // Runs the deletions again after the return, which must not be stopped by the money of somebody
  // who has left.
  await backend.runJob('delete_due_accounts');
  expect(await rows('select from wallets where user_id is null and system_key is null and balance_paise > 0')).toEqual(
    [],
  );
  // Each move takes from one wallet what it gives to another, so a currency always adds up to
  // zero. Anything else would mean that rupees were made or lost.
  expect(await rows('select currency from wallets group by currency having sum(balance_paise) <> 0')).toEqual([]);
});

test('a sum below the minimum is paid only when the account goes', async () => {
  await inWallet();
  expect(await withdraw(2)).toMatchObject({ error: 'below_min' });
  await call(person, 'account_request_deletion');
  await pass(10);
  // At 40 % of it less than ₹3 would pay nothing.
  await rows(`update app_config set value = value || '{"payable_percent": 40}' where key = 'payout_redemption_rate'`);
  // 40 % of ₹2 is 0.8, which leaves no whole rupee. Of ₹3 it is 1.2, so ₹1 is paid.
  expect(await withdraw(2)).toMatchObject({ error: 'below_min' });
  expect(await withdraw(3)).toMatchObject({ ok: true, net_inr: 1, hold_days: 30 });
  expect(await call(person, 'account_cancel_deletion')).toEqual({ ok: true });
  // Cancelling the deletion also takes back the small withdrawal: all 50 rupees are there again
  // and nothing is pending.
  expect(await history()).toMatchObject({ withdrawable_inr: POOL_INR, pending_inr: 0 });

  await call(person, 'account_request_deletion');
  await pass(1); // one withdrawal an hour
  expect(await withdraw(3)).toMatchObject({ ok: true });
  await pass(31);
  await decide('approve');
  // Once the last withdrawal is approved, the deletion can't be cancelled any more. Rejecting it
  // below opens the way again.
  expect(await call(person, 'account_cancel_deletion')).toMatchObject({
    error: expect.stringMatching(/^last_rupees_sent/),
  });
  await decide('reject');
  expect(await call(person, 'account_cancel_deletion')).toEqual({ ok: true });
  // The setting is shared, so the tests that follow need a usual rate again.
  await rows(`update app_config set value = value || '{"payable_percent": 95}' where key = 'payout_redemption_rate'`);
});

/**
 * The ID is refused before the month is closed, so nobody is eligible and the pool counts as
 * distributed without paying this person.
 */
const refuseBeforeMonthEnds = async () => {
  await rows('update profiles set verification_level = 1 where id = $1', id);
  await sendId();
  await decideId(false);
  await rows(`select close_month($1, ${LAST_MONTH})`, city);
  await runJobs();
};

test('an ID that was refused as the month ended and is sent again counts, also after payday, but not months later', async () => {
  await refuseBeforeMonthEnds();
  expect(await history()).toMatchObject({ months: [{ status: 'refused', earned_inr: 0 }] });
  // `claim_end` is the first moment that is too late, so the last day to send it again is the one
  // before.
  const [month] = await rows(
    `select month as key, to_char(india_time(claim_end(month)) - interval '1 day', 'DD/MM/YYYY') as last_day from ${LAST_MONTH} as month`,
  );
  expect(await call(admin, 'admin_earning_pool_status', { p_city_id: city, p_month_key: month?.key })).toMatchObject({
    eligible_contributors: 0,
    distributed: true,
  });
  await sendId();
  expect(await history()).toMatchObject({ months: [{ status: 'checking' }] });
  // A refusal within the time names the last day and puts the admin's note below it.
  await decideId(false, 'The photo is blurred.');
  expect(await refusal()).toEqual([
    `To get your share of the rewards, send it again by ${month?.last_day}.\nThe photo is blurred.`,
    expect.stringContaining(`${month?.last_day} तक`),
  ]);
  await sendId();
  await decideId(true);
  // The approval after payday revives the ten points of the closed month, and the share now waits
  // in the wallet.
  expect(await history()).toMatchObject({ months: [{ status: 'locked', cp: 10 }] });

  // A second person goes through the same, but their month is then dated back to 2020, long after
  // any claim has ended.
  await newcomer();
  await refuseBeforeMonthEnds();
  await backend.db.query(`begin; set local session_replication_role = replica;
    update city_pools set month_key = '2020-01' where city_id = '${city}' and is_distributed;
    update pool_shares set month_key = '2020-01' where city_id = '${city}';
    update contribution_points set month_key = '2020-01' where city_id = '${city}'; commit`);
  await sendId();
  await decideId(false);
  // The notice still invites them to send it again, but promises no share for it.
  expect(await refusal()).toContain('You can send your document and selfie again.');
  await sendId();
  await decideId(true);
  expect(await history()).toMatchObject({ months: [{ status: 'ineligible' }] });
});

test('a refused ID can be sent again until the end of the second month after, also where the months differ in length', async () => {
  // Adding two months to the last day would give 30 August for June. The right answer is the end
  // of August, and for December that of a shorter February.
  const last = await rows(
    `select to_char(india_time(claim_end(month)) - interval '1 day', 'YYYY-MM-DD') as day
     from unnest('{2026-06,2026-11,2026-12}'::text[]) as month`,
  );
  expect(last.map(({ day }) => day)).toEqual(['2026-08-31', '2027-01-31', '2027-02-28']);
});

test('whoever waits for a check counts in the estimates of others', async () => {
  // Kept before `newcomer` replaces `person`, since the estimates are read as the first one.
  const first = person;
  const estimate = async () => (await call(first, 'get_my_earnings_history')).months[0].earned_inr;
  const home = city;
  await newcomer();
  // Moves the second person and their points into the first one's city. Both then have 10 points
  // there, so each is due half of the 50 rupees.
  await rows(`update profiles set home_city_id = $2, verification_level = 1 where id = $1`, id, home);
  await rows(`update contribution_points set city_id = $2 where user_id = $1`, id, home);
  await sendId();
  expect(await estimate()).toBe(POOL_INR / 2);
  await rows(`select close_month($1, ${LAST_MONTH})`, home);
  // The share must be the same before the month closes, after it, and once the check is done.
  // Leaving out the waiting person would first promise 50 and then pay 25.
  expect(await estimate()).toBe(POOL_INR / 2);
  await decideId(true);
  await runJobs();
  expect(await estimate()).toBe(POOL_INR / 2);
});
