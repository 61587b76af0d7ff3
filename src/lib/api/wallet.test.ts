/*
 * Checks the wallet module against a local backend: prices and formats are plain calculations,
 * while balances, movements, coupons and purchases go through real calls. The resident is signed
 * in again before each test, but the wallet keeps what earlier tests did to it, so expectations
 * are measured against a balance or total read beforehand.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const wallet = await import('./wallet');
const { supabase } = await import('../supabase');
afterAll(() => backend.close());

const { formatMoneyFromPaise, formatNC } = wallet.walletFormatters();
const signIn = (email: string) => supabase.auth.signInWithPassword({ email, password: PASSWORD });
beforeEach(async () => {
  await signIn('resident@nuvato.test');
  // Signing in makes requests too. Emptying the log afterwards, in the same array, leaves only
  // those of the test itself.
  backend.requests.length = 0;
});

test.each([
  [1, { base: 1, gstAmount: 0.18, cgst: 0.09, sgst: 0.09, total: 1.18, totalPaise: 118 }],
  ['100.9', { ncAmount: 100, base: 100, gstAmount: 18, cgst: 9, sgst: 9, total: 118, totalPaise: 11800 }],
  [2.5, { ncAmount: 2, gstAmount: 0.36, total: 2.36, totalPaise: 236 }],
  [99_999, { gstAmount: 17_999.82, total: 117_998.82, totalPaise: 11_799_882 }],
  [-3, { ncAmount: 0, base: 0, gstAmount: 0, total: 0, totalPaise: 0 }],
  ['many', { ncAmount: 0, totalPaise: 0 }],
])('%s credits cost %o', (amount, price) => {
  expect(wallet.calculateNCPurchaseBreakdown(amount)).toMatchObject(price);
});

test('amounts are written the Indian way', () => {
  // 1,234,567,800 paise are 12,345,678 rupees, grouped by three digits and then by twos. A missing
  // amount reads as zero.
  expect([12345, 1234567800, null].map(formatMoneyFromPaise)).toEqual(['₹123.45', '₹1,23,45,678.00', '₹0.00']);
  expect([100000, undefined, -12].map(wallet.walletFormatters.formatNC)).toEqual(['1,00,000', '0', '-12']);
  expect(formatNC).toBe(wallet.walletFormatters.formatCredits);
});

// These inputs fail on the phone. ' a b ' shrinks to two characters, one short of the minimum, and
// 0.5 is rounded down to zero credits.
test.each<[string, () => Promise<unknown>]>([
  ['Enter a valid coupon code.', () => wallet.redeemNCCoupon(' a b ')],
  ['Enter a valid NC amount.', () => wallet.createNCPurchaseIntent({ creditsAmount: 0.5 })],
  ['Enter a valid NC amount.', () => wallet.buyNC({ amountCredits: Number.NaN })],
  ['Amount too large.', () => wallet.buyCredits({ amountCredits: 1_000_001 })],
  ['Maximum 1,00,000 NC per transaction.', () => wallet.initiateNCPurchase({ ncAmount: 100_001 })],
  ['Missing purchase id.', () => wallet.confirmNCPurchaseSuccess({ purchaseId: '' })],
  ['requestWithdraw is removed. NC cannot be withdrawn.', wallet.requestWithdraw],
])('“%s” comes without a request', async (message, act) => {
  await expect(act()).rejects.toThrow(message);
  expect(backend.requests).toEqual([]);
});

test('credits are found under both codes, and their movements page by page', async () => {
  const wallets = await wallet.getMyWallets();
  expect(wallets.NC).toBe(wallets.CREDITS);
  expect(wallets.MONEY).toMatchObject({ currency: 'MONEY' });

  const page = await wallet.listMyTransactions({ currency: 'CREDITS' });
  expect(page.myWalletId).toBe(wallets.NC?.wallet_id);
  // Adding up the page gives the balance only because the resident's whole history still fits into
  // the default page of 50.
  const sum = page.rows.reduce((sum, row) => sum + (row.direction === 'credit' ? 1 : -1) * row.amount_paise, 0);
  expect(sum).toBe(wallets.NC?.balance_paise);
  const totals = await wallet.getMyTotals();
  expect(Number(totals?.credit) - Number(totals?.debit)).toBe(sum);
  // Taken before the sixty movements below, so it separates the old history from them.
  const start = new Date();
  const times = page.rows.map((row) => row.created_at);
  expect(times).toEqual(times.toSorted().reverse());

  // Sixty movements of one credit each, written straight into the ledger under different keys.
  await backend.db.query(
    `select ledger_move('page:' || n, system_wallet('ADMIN_NC'), $1, 1, 'test') from generate_series(1, 60) as n`,
    [page.myWalletId],
  );
  const count = async (limit: number, offset = 0) => (await wallet.listMyTransactions({ limit, offset })).rows.length;
  const all = page.rows.length + 60;
  // A limit of 0 falls back to 50, 1000 is capped but still covers everything, and -2 becomes 1.
  // An offset of 50 leaves the rest, and a negative one starts at the beginning.
  expect([await count(0), await count(1000), await count(-2), await count(50, 50), await count(2, -5)]).toEqual([
    50,
    all,
    1,
    all - 50,
    2,
  ]);

  // The totals count all movements of their time, not the page that a phone holds.
  expect(await wallet.getMyTotals(undefined, start)).toEqual(totals);
  expect(await wallet.getMyTotals(start)).toEqual({ credit: 60, debit: 0 });
  expect(await wallet.getMyTotals()).toEqual({ credit: Number(totals?.credit) + 60, debit: totals?.debit });

  const rupees = await wallet.listMyTransactions({ currency: 'MONEY' });
  expect(new Set(rupees.rows.map((row) => row.currency))).toEqual(new Set(['MONEY']));
  // A currency without a wallet gives an empty list and no error.
  const unknown = await wallet.listMyTransactions({ currency: 'GOLD' });
  expect(unknown).toEqual({ wallets: expect.anything(), rows: [] });
});

test('a coupon is taken however it was typed, and its refusal says why', async () => {
  const before = (await wallet.getMyWallets()).NC?.balance_paise ?? 0;
  expect(await wallet.redeemNCCoupon(' namaste 25 ')).toMatchObject({ credited_amount: 25 });
  expect((await wallet.getMyWallets()).NC?.balance_paise).toBe(before + 25);
  // Typed differently and sent through the other name, it is still the same coupon, so the second
  // attempt is refused.
  await expect(wallet.redeemCreditsCoupon('NAMASTE25')).rejects.toThrow(/already redeemed/i);
});

test('a purchase is noted with its price, and only a pretended one can be finished on the phone', async () => {
  // 12.9 is cut to 12 credits, and 12 × 1.18 = 14.16 rupees or 1416 paise. Without a provider the
  // purchase counts as MOCK, which this backend lets the phone confirm.
  const bought = await wallet.buyCredits({ amountCredits: 12.9 });
  expect(bought).toMatchObject({ nc_amount: 12, inr_amount_paise: 1416, provider: 'MOCK' });

  const started = await wallet.initiateNCPurchase({ ncAmount: 100, providerOrderId: 'order-1' });
  expect(started).toMatchObject({ ncAmount: 100, baseAmount: 100, gstAmount: 18, totalAmount: 118, totalPaise: 11800 });
  expect(started.intent).toMatchObject({
    id: started.purchaseId,
    provider: 'RAZORPAY',
    provider_order_id: 'order-1',
    note: 'NC purchase: 100 NC, ₹100 + GST ₹18.00 = ₹118.00',
    meta: { gst_rate: 0.18, total_paise: 11800 },
  });
  // The intent names a real provider, so a payment id invented on the phone must not complete it.
  const claim = wallet.confirmNCPurchaseSuccess({ purchaseId: started.purchaseId, providerPaymentId: 'made-up' });
  await expect(claim).rejects.toMatchObject({ message: 'Payment not confirmed' });
});

test('without a connection the failure reaches the caller', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Without a filter all requests fail. Mending is enough for the last check; no new sign-in is
  // needed.
  backend.cut();
  await expect(wallet.getMyWallets()).rejects.toMatchObject({ message: expect.stringMatching(/fetch/i) });
  await expect(wallet.getMyUser()).rejects.toBeTruthy();
  backend.mend();
  expect(await wallet.getMyUser()).toMatchObject({ email: 'resident@nuvato.test' });
});
