/*
 * Sends admin changes of system wallets and user credits to the database, and can take a grant
 * back by its transaction id. Grants are checked here first; adjustments go on with only defaults
 * filled in.
 */
import type { Json } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** With the same `key`, a retry after a lost answer moves nothing. */
type Keyed = { key?: string };

type Adjustment = Keyed & { systemKey: string; amount: number; action?: string; note?: string | null };

/** The amount is in the wallet's own unit: credits or rupees. */
export const adminAdjustSystemWallet = ({ systemKey, amount, action, note, key }: Adjustment) =>
  dataOf(
    rpc('admin_adjust_system_wallet', {
      p_system_key: systemKey,
      p_amount: amount,
      p_action: action || 'adjust',
      p_note: note || null,
      p_key: key ?? null,
    }),
  );

export const adminTakeBackGrant = (txId: string) => dataOf(rpc('admin_take_back_grant', { p_tx_id: txId }));

type Grant = Keyed & { userId: string; amountCredits: number; note: string; meta?: Json };

export async function adminGrantCreditsToUser({ userId, amountCredits, note, meta, key }: Grant) {
  if (!userId.trim()) throw new Error('Missing user UUID.');
  // Written as a negation so that NaN is refused too, since NaN > 0 is false.
  if (!(amountCredits > 0)) throw new Error('Enter a valid NC amount.');
  // Spaces around the note do not count: ' ok ' has two characters and is refused.
  if (note.trim().length < 3) throw new Error('Note is required (min 3 chars).');
  // Credits are granted whole, so 12.9 is sent as 12.
  return dataOf(
    rpc('admin_grant_nc_to_user', {
      p_user_id: userId.trim(),
      p_amount_credits: Math.floor(amountCredits),
      p_note: note.trim(),
      p_meta: meta ?? {},
      p_key: key ?? null,
    }),
  );
}
