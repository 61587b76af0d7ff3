/*
 * Runs the admin money functions against one local backend, signed in as an admin, and checks them
 * both by their replies and by reading the tables directly. The tests share that backend and its
 * balances carry over from one test to the next, so several of them read a figure first and
 * compare it with the figure after. Changes go through the functions under test, while SQL sets up
 * what they need, such as funds or a date in the past. After each test the wallets of every
 * currency must still add up to zero.
 */
import { afterAll, afterEach, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';
import { shortRef } from '../../values/shortRef';

/**
 * The backend has to be awaited before the modules that follow are loaded. Static imports would be
 * evaluated before this line, which is why the functions under test come from dynamic ones.
 */
const backend = await appBackend();
const { adminAdjustSystemWallet, adminGrantCreditsToUser } = await import('./wallets');
const { adminCreateCreditsCoupon, adminDeleteCreditsCoupon, adminListCreditsCoupons } = await import('./coupons');
const { circulationReport, financeReport } = await import('./creditEconomy');
const { adminSetConfig } = await import('./config');
const { adminTxListWindow } = await import('./creditDrills');
const withdrawals = await import('../inrWithdraw');
const { supabase } = await import('../../supabase');
await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
afterAll(() => backend.close());

/**
 * Fills the number up to twelve digits, so idOf(5) ends in 000000000005 and has the shape of a
 * UUID.
 */
const idOf = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [RAHUL, VIKRAM] = [idOf(5), idOf(9)];
/**
 * Takes the first column of the first row. A query without rows gives NaN rather than 0, so an
 * absent wallet cannot pass for an empty one.
 */
const number = async (sql: string, ...values: unknown[]) =>
  Number(Object.values((await backend.db.query(sql, values)).rows[0] ?? {})[0]);
/**
 * The column holds paise for the money wallets and whole credits for the NC ones, so the expected
 * figures differ in scale by wallet.
 */
const held = (key: string) => number('select balance_paise from wallets where system_key = $1', key);
const creditsOf = (id: string) => number('select balance_paise from wallets where id = user_wallet($1)', id);
/**
 * Meant for toMatchObject: it checks a part of the message and leaves the error's other fields
 * open.
 */
const saying = (words: string) => ({ message: expect.stringContaining(words) });

// A movement takes from one wallet what it gives to another, so the sum per currency stays at
// zero. A one-sided change in a test shows up here as a row naming the currency.
afterEach(async () => {
  const { rows } = await backend.db.query('select currency from wallets group by 1 having sum(balance_paise) <> 0');
  expect(rows).toEqual([]);
});

test('an adjustment turns rupees into paise, and a retried debit that empties the wallet counts once', async () => {
  const before = await held('TRUST_HOLD_MONEY');
  // 12.5 rupees times 100 are the 1250 paise expected below.
  await adminAdjustSystemWallet({ systemKey: 'TRUST_HOLD_MONEY', action: 'credit', amount: 12.5 });
  expect(await held('TRUST_HOLD_MONEY')).toBe(before + 1250);

  // The balance is now before + 1250 paise, and before / 100 + 12.5 is that same sum in rupees, so
  // this debit takes all there is. Taken twice, it would find nothing left the second time.
  const debit = { systemKey: 'TRUST_HOLD_MONEY', action: 'debit', amount: before / 100 + 12.5, note: 'Undo', key: 'a' };
  // Both calls carry the same key and start without waiting for each other. Equal replies show
  // that the repeat gets the first one's result, not a refusal for lack of funds.
  const [first, second] = await Promise.all([adminAdjustSystemWallet(debit), adminAdjustSystemWallet(debit)]);
  expect(second).toEqual(first);
  expect(await held('TRUST_HOLD_MONEY')).toBe(0);
  expect(await number("select count(*) from audit_log where reason = 'Undo'")).toBe(1);
});

// The columns are wallet, action, amount and a part of the expected message. Credits refuse 1.5,
// although the rupee wallet above accepts 12.5.
test.each([
  ['ADMIN_NC', '', 1, 'credit or debit'],
  ['ADMIN_NC_NOWHERE', 'credit', 1, 'no system wallet'],
  ['OUTSIDE_NC', 'credit', 1, 'cannot be adjusted'],
  ['TASK_ESCROW_NC', 'debit', 1, 'cannot be adjusted'],
  ['ADMIN_NC', 'credit', 1.5, 'Credits are whole'],
  ['ADMIN_NC', 'credit', -1, 'above 0'],
  ['COUPON_RESERVE_NC', 'debit', 9_000_000, 'holds less'],
  ['WITHDRAW_HOLD_MONEY', 'debit', 1, 'held for open withdrawals'],
])('an adjustment of %s by "%s" %d is refused', async (systemKey, action, amount, words) => {
  await expect(adminAdjustSystemWallet({ systemKey, action, amount })).rejects.toMatchObject(saying(words));
});

test('a payment is found by its reference, as people read it, whatever days, city and type are chosen', async () => {
  const { rows: payments } = await backend.db.query('select id from wallet_transactions order by created_at limit 1');
  const id = String(payments[0]?.id);
  const search = async (reference: string) => {
    // The same two days, city and type go with each search, so the payment has to be found by its
    // reference in spite of them.
    const range = { first: '2020-01-01', last: '2020-01-02' };
    const { rows } = await adminTxListWindow('every', { range, cityId: 'agra', type: 'fee', reference }, 0);
    return rows.map(({ tx_id }) => tx_id);
  };
  const reference = shortRef(id);
  // The forms are the reference as shown, in lower case with spaces around it, without its first
  // three characters, and the full id.
  for (const typed of [reference, ` ${reference.toLowerCase()} `, reference.slice(3), id])
    expect(await search(typed)).toEqual([id]);
  // Text that is no reference must give an empty list, not fall back to an unfiltered one.
  expect(await search('NV-1042 please')).toEqual([]);
});

test('a grant sent twice pays and tells once, and the ledger counts it as minted', async () => {
  const [credits, before] = [await creditsOf(RAHUL), (await financeReport(365)).totals];
  // Credits are whole, so 12.9 pays 12. The same rounding down turns the 0.5 further below into 0,
  // which is under the minimum of 1.
  const grant = { userId: RAHUL, amountCredits: 12.9, note: 'For the map', key: 'b' };
  await Promise.all([adminGrantCreditsToUser(grant), adminGrantCreditsToUser(grant)]);
  expect(await creditsOf(RAHUL)).toBe(credits + 12);
  expect(await number("select count(*) from notifications where type = 'credits_granted'")).toBe(1);
  // Spreading the earlier totals makes this strict: minted rises by 12, the system balance falls
  // by 12, and no other total may move.
  expect((await financeReport(365)).totals).toEqual({
    ...before,
    minted: before.minted + 12,
    system_balance: before.system_balance - 12,
  });

  // It needs a key of its own; under 'b' it could be answered as a repeat of the grant above.
  const small = adminGrantCreditsToUser({ ...grant, amountCredits: 0.5, key: 'c' });
  await expect(small).rejects.toMatchObject(saying('at least 1 NC'));
});

test('credits from one person to another are an edge, and the runway follows the minting', async () => {
  // The grant comes first so that the wallet can cover the 90,000 moved next.
  await adminGrantCreditsToUser({ userId: RAHUL, amountCredits: 90_000, note: 'To hand on' });
  await backend.db.query("select ledger_move('edge', user_wallet($1), user_wallet($2), 90000, 'gift')", [
    RAHUL,
    VIKRAM,
  ]);
  const { edges, runway_days, velocity_ratio } = await circulationReport();
  expect(edges[0]).toMatchObject({ from_handle: 'rahul_mishra', to_handle: 'vikram_singh' });
  const { minted, system_balance } = (await financeReport(30)).totals;
  // The runway is the system balance divided by the average minted per day: 900,000 left with
  // 90,000 minted in 30 days would last 300 days. The quotient is compared with 1 and may be off
  // by less than 0.05, and a null runway counts as 0 and fails.
  expect((runway_days ?? 0) / ((system_balance * 30) / minted)).toBeCloseTo(1, 1);
  expect(velocity_ratio).toBeGreaterThan(0);
});

test('a coupon is active, used up, then deleted; its code is taken until then', async () => {
  const coupon = { code: 'HOLI10', creditsAmount: 10 };
  const { coupon_id } = await adminCreateCreditsCoupon(coupon);
  // Asks for one status at a time, so a coupon's state is told by which list it appears in.
  const isListed = async (status: 'ACTIVE' | 'REDEEMED' | 'DELETED') =>
    (await adminListCreditsCoupons({ status })).some(({ id }) => id === coupon_id);
  expect(await isListed('ACTIVE')).toBe(true);
  await expect(adminCreateCreditsCoupon(coupon)).rejects.toMatchObject(saying('in use'));
  await expect(adminCreateCreditsCoupon({ code: 'HALF', creditsAmount: 2.5 })).rejects.toMatchObject(saying('whole'));

  // Redeemed by another person's client, since the shared one is signed in as the admin. One
  // redemption is enough to use this coupon up.
  await (await backend.as('rahul_mishra@nuvato.test')).rpc('nc_redeem_coupon', { p_code: 'HOLI10' });
  expect([await isListed('ACTIVE'), await isListed('REDEEMED')]).toEqual([false, true]);
  await adminDeleteCreditsCoupon({ couponId: coupon_id });
  expect([await isListed('REDEEMED'), await isListed('DELETED')]).toEqual([false, true]);
  // Passes by not throwing: the code that was refused above is free again after the deletion.
  await adminCreateCreditsCoupon(coupon);
});

test('a request of ₹1,000 keeps its rate of 95 %, waits out its hold and leaves a trail', async () => {
  // The merge replaces just these two settings and keeps the other rules. The move then puts
  // 100000 paise, which is ₹1,000, into the money wallet, exactly what the request asks for.
  await backend.db.query(`
    update app_config set value = value || '{"cooling_hours_new_kyc": 0, "cooling_hours_profile_change": 0}'
    where key = 'inr_withdraw_rules';
    select ledger_move('earned', system_wallet('OUTSIDE_MONEY'), user_wallet('${VIKRAM}', 'MONEY'), 100000, 'pool_reward')`);
  const { data } = await (await backend.as('vikram_singh@nuvato.test')).rpc('inr_withdraw_create_request', {
    p_amount_inr: 1000,
    p_method: 'bank',
    p_bank_name: 'State Bank of India',
    p_ifsc: 'SBIN0000000',
    p_account_number: '00000099887766',
    p_account_holder: 'Vikram Singh',
  });
  expect(data).toMatchObject({ ok: true });
  const request = data as { id: string };
  // The rate changes only after the request was made. The 950 paid out below is 95 % of 1,000, so
  // the request kept the rate from its creation.
  await adminSetConfig('payout_redemption_rate', { payable_percent: 90 });
  const decide = (action: 'approve' | 'mark_paid') =>
    withdrawals.adminWithdrawDecide({ requestId: request.id, action });
  // The refusal is a reply with ok false, not an exception, and the same request can be approved
  // later.
  expect(await decide('approve')).toMatchObject({ ok: false, error: 'hold_active' });

  // Puts the end of the hold into the past, so that the test need not wait for it.
  await backend.db.query(
    "update inr_withdraw_requests set earliest_payout_at = now() - interval '1 day' where id = $1",
    [request.id],
  );
  await decide('approve');
  await withdrawals.adminRevealAccount(request.id, 'payout');
  await decide('mark_paid');
  // Arrays must match in length too, so an extra audit or ledger entry fails the test. The trail
  // also proves that the approval and the payment went through, as their replies are not checked
  // above. The 950 and the 50 make up the 1,000.
  expect(await withdrawals.adminWithdrawDetail(request.id)).toMatchObject({
    audit: ['request', 'approve', 'reveal_account', 'mark_paid'].map((action) => ({ action })),
    ledger: [{ inr: 1000 }, { type: 'withdraw_payout', inr: 950 }, { type: 'withdraw_pool_return', inr: 50 }],
  });
});
