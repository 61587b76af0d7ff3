/*
 * Reads a person's wallets, movements and totals, and lets them redeem coupons and buy credits. A
 * purchase takes two steps, an intent that notes it and a confirmation: buyCredits does both in a
 * row, while initiateNCPurchase stops after the first and returns the price. Amounts are checked
 * and cut to whole credits on the phone before a request is sent. Credits go by the codes NC and
 * CREDITS, and several functions are exported under a name for each.
 */
import type { Database, Json, Tables } from '../database';
import { rpc } from '../rpc';
import { supabase } from '../supabase';
import { type Amount, formatNumber, formatPaise } from '../values/numbers';
import { dataOf } from './result';
import { textOrNull } from './rowValues';

export type WalletRow = Database['public']['Functions']['wallet_get_my_wallets']['Returns'][number];
/** By currency. Credits stand under both of their codes. */
export type WalletSet = { MONEY: WalletRow | null; NC: WalletRow | null; CREDITS: WalletRow | null } & {
  /**
   * Any further currency has a key only if the backend returns such a wallet, so a lookup can come
   * back undefined as well as null.
   */
  [currency: string]: WalletRow | null;
};
/** In wallets of credits the amount is whole credits, whatever its name says. */
export type WalletTransaction = Tables<'wallet_transactions'> & { direction: 'credit' | 'debit' | 'other' };

type Meta = { [field: string]: Json | undefined };

const GST_RATE = 0.18;
/**
 * The limit of initiateNCPurchase; buyCredits has the higher one below, and a directly created
 * intent has neither.
 */
const MOST_PER_PURCHASE = 100_000;
const MOST_AT_ONCE = 1_000_000;

/** A failure is thrown as it came, since its name says whether only nobody is signed in. */
export async function getMyUser() {
  const { data, error } = await supabase.auth.getUser();
  if (error) throw error;
  return data.user;
}

export async function getMyWallets(): Promise<WalletSet> {
  const wallets: WalletSet = { MONEY: null, NC: null, CREDITS: null };
  // Whichever code the backend uses for credits, both keys end up with the same object.
  for (const wallet of await dataOf(rpc('wallet_get_my_wallets'))) {
    wallets[wallet.currency] = wallet;
    if (wallet.currency === 'NC') wallets.CREDITS = wallet;
    if (wallet.currency === 'CREDITS') wallets.NC = wallet;
  }
  return wallets;
}

/** The backend's message says why a code was refused. */
export async function redeemCreditsCoupon(code: string) {
  // Spaces inside the code go too, so ' namaste 25 ' is sent as NAMASTE25. A missing code becomes
  // too short and is refused without a request.
  const p_code = String(code ?? '')
    .toUpperCase()
    .replace(/\s/g, '');
  if (p_code.length < 3) throw new Error('Enter a valid coupon code.');
  return dataOf(rpc('nc_redeem_coupon', { p_code }));
}
export const redeemNCCoupon = redeemCreditsCoupon;

/**
 * Rounds down before checking, so 12.9 passes as 12 while 0.5 becomes 0 and is refused, like text
 * and infinity. A caller that sets a limit must also pass the message for exceeding it.
 */
function wholeCredits(amount: unknown, most = Number.POSITIVE_INFINITY, tooMany = ''): number {
  const credits = Math.floor(Number(amount));
  if (!Number.isFinite(credits) || credits < 1) throw new Error('Enter a valid NC amount.');
  if (credits > most) throw new Error(tooMany);
  return credits;
}

type Intent = {
  creditsAmount: number;
  provider?: string | null;
  providerOrderId?: string | null;
  note?: string | null;
  meta?: Meta | null;
};

/** Notes that somebody wants to buy credits. They come once the payment is confirmed. */
export async function createCreditsPurchaseIntent({ creditsAmount, provider, providerOrderId, note, meta }: Intent) {
  return dataOf(
    rpc('nc_purchase_create_intent', {
      p_credits_amount: wholeCredits(creditsAmount),
      p_provider: textOrNull(provider),
      p_provider_order_id: textOrNull(providerOrderId),
      p_note: textOrNull(note),
      p_meta: meta ?? null,
    }),
  );
}
export const createNCPurchaseIntent = createCreditsPurchaseIntent;

type Confirmation = {
  purchaseId: string;
  provider?: string | null;
  providerPaymentId?: string | null;
  meta?: Meta | null;
};

/** Only the operator's server may confirm a payment; a phone is refused unless the backend allows pretended ones. */
export async function confirmCreditsPurchaseSuccess({ purchaseId, provider, providerPaymentId, meta }: Confirmation) {
  if (!purchaseId) throw new Error('Missing purchase id.');
  return dataOf(
    rpc('nc_purchase_confirm_success', {
      p_purchase_id: purchaseId,
      p_provider: textOrNull(provider),
      p_provider_payment_id: textOrNull(providerPaymentId),
      p_meta: meta ?? null,
    }),
  );
}
export const confirmNCPurchaseSuccess = confirmCreditsPurchaseSuccess;

type Purchase = Omit<Intent, 'creditsAmount'> & { amountCredits: number; providerPaymentId?: string | null };

/**
 * Creates the intent and confirms it at once. If the confirmation is refused, the error reaches
 * the caller and the intent stays noted. The default provider applies when none is given; an
 * explicit null is passed on as null.
 */
export async function buyCredits({ amountCredits, provider = 'MOCK', providerPaymentId, ...rest }: Purchase) {
  const creditsAmount = wholeCredits(amountCredits, MOST_AT_ONCE, 'Amount too large.');
  const intent = await createCreditsPurchaseIntent({ ...rest, creditsAmount, provider });
  return confirmCreditsPurchaseSuccess({
    purchaseId: purchaseIdOf(intent),
    provider,
    providerPaymentId,
    meta: rest.meta,
  });
}
export const buyNC = buyCredits;

/**
 * Without an id there is nothing to confirm, so an empty answer stops the purchase here.
 */
function purchaseIdOf(intent: { id: string } | null): string {
  if (!intent) throw new Error('Purchase intent did not return a purchase id.');
  return intent.id;
}

/** All but the last in rupees. */
export type NcPurchaseBreakdown = {
  ncAmount: number;
  base: number;
  gstAmount: number;
  cgst: number;
  sgst: number;
  total: number;
  totalPaise: number;
};

/** What credits cost: a rupee each and the tax, of which nation and state get half each. */
export function calculateNCPurchaseBreakdown(amount: unknown): NcPurchaseBreakdown {
  // Unlike wholeCredits this doesn't throw: negative or unreadable input gives a price of zero.
  const ncAmount = Math.max(0, Math.floor(Number(amount)) || 0);
  // Rounded to whole paise, which removes floating-point remainders: 99,999 credits carry
  // 17,999.82 of tax.
  const gstAmount = Math.round(ncAmount * GST_RATE * 100) / 100;
  // Multiplying by 50 takes half the tax in paise. A credit is taxed with 18 paise, so the halves
  // are 9 paise each and add up to the tax again.
  const half = Math.round(gstAmount * 50) / 100;
  // The total in rupees is derived from this whole number, so the two can't disagree.
  const totalPaise = Math.round((ncAmount + gstAmount) * 100);
  return { ncAmount, base: ncAmount, gstAmount, cgst: half, sgst: half, total: totalPaise / 100, totalPaise };
}

/** Notes a purchase with its price. Paying and confirming are the caller's. */
export async function initiateNCPurchase({
  ncAmount: wanted,
  providerOrderId = null,
}: {
  ncAmount: number;
  providerOrderId?: string | null;
}) {
  // Checked before pricing, because the breakdown would quietly turn a bad amount into zero.
  const ncAmount = wholeCredits(wanted, MOST_PER_PURCHASE, 'Maximum 1,00,000 NC per transaction.');
  const { base, gstAmount, cgst, sgst, total, totalPaise } = calculateNCPurchaseBreakdown(ncAmount);
  const provider = 'RAZORPAY';
  // The backend receives only the number of credits as an amount; the price worked out here
  // travels along in the note and the meta fields.
  const intent = await createCreditsPurchaseIntent({
    creditsAmount: ncAmount,
    provider,
    providerOrderId,
    note: `NC purchase: ${ncAmount} NC, ₹${base} + GST ₹${gstAmount.toFixed(2)} = ₹${total.toFixed(2)}`,
    meta: {
      nc_amount: ncAmount,
      base_amount: base,
      gst_amount: gstAmount,
      cgst,
      sgst,
      total_amount: total,
      total_paise: totalPaise,
      gst_rate: GST_RATE,
      provider,
    },
  });
  const purchaseId = purchaseIdOf(intent);
  return { purchaseId, ncAmount, baseAmount: base, gstAmount, cgst, sgst, totalAmount: total, totalPaise, intent };
}

type Page = { currency?: string; limit?: number; offset?: number };
type Listing = { wallets: WalletSet; rows: WalletTransaction[]; myWalletId?: string };

/** One wallet's movements, the newest first. */
export async function listMyTransactions({ currency = 'NC', limit = 50, offset = 0 }: Page = {}): Promise<Listing> {
  const wallets = await getMyWallets();
  // Movements of credits are filtered by the code NC, even when the caller asks for CREDITS.
  const code = currency === 'CREDITS' ? 'NC' : currency;
  const myWalletId = (wallets[code] ?? wallets[currency])?.wallet_id;
  // Without such a wallet the movements aren't requested, and the missing wallet id tells this
  // apart from a wallet with no movements.
  if (!myWalletId) return { wallets, rows: [] };

  const first = Math.max(0, Math.floor(offset) || 0);
  // Zero and unreadable limits become 50, and the rest is held between 1 and 200: -2 gives 1, and
  // 1000 gives 200.
  const count = Math.min(Math.max(Math.floor(limit) || 50, 1), 200);
  // The range includes both ends, hence the minus one: an offset of 50 with 50 rows asks for rows
  // 50 to 99.
  const transactions = await dataOf(
    supabase
      .from('wallet_transactions')
      .select(
        'id, from_wallet_id, to_wallet_id, amount_paise, tx_type, related_table, related_id, created_at, note, meta, currency',
      )
      .eq('currency', code)
      .or(`from_wallet_id.eq.${myWalletId},to_wallet_id.eq.${myWalletId}`)
      .order('created_at', { ascending: false })
      .range(first, first + count - 1),
  );

  const rows = transactions.map((row) => {
    // Receiving is tested last and wins, so a movement from the wallet to itself would count as a
    // credit.
    const from = row.from_wallet_id === myWalletId ? 'debit' : 'other';
    return { ...row, direction: row.to_wallet_id === myWalletId ? 'credit' : from } as const;
  });
  return { wallets, rows, myWalletId };
}

/** What the credits did between two moments, however many movements that were. */
export async function getMyTotals(since?: Date, before?: Date) {
  // A moment that is left out stays undefined and leaves that side open. The answer is a list, of
  // which the first row holds the totals.
  const [totals] = await dataOf(
    rpc('wallet_get_my_totals', { p_since: since?.toISOString(), p_before: before?.toISOString() }),
  );
  return totals ?? null;
}

const formatCredits = (count: Amount) => formatNumber(count);

const formatters = { formatMoneyFromPaise: formatPaise, formatCredits, formatNC: formatCredits };
/**
 * Can be called to get the formatters or read directly as an object; both ways lead to the same
 * functions.
 */
export const walletFormatters = Object.assign(() => formatters, formatters);

/**
 * Being async, it rejects its promise instead of throwing during the call, so callers can handle
 * it like the other requests.
 */
export async function requestWithdraw(): Promise<never> {
  throw new Error(
    'requestWithdraw is removed. NC cannot be withdrawn. Use createWithdrawRequest from src/lib/api/inrWithdraw to pay out earned ₹.',
  );
}
