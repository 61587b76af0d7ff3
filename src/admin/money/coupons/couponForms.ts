import { rightDate, rightNow } from '@/lib/clock';
import { normalizeCode } from '../../kit/formats';
import { stop } from '../moneyWords';

export const isUuidLike = (text: string) =>
  /^[\da-f]{8}-[\da-f]{4}-[1-5][\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i.test(text);

function amountOf(typed: string) {
  const amount = Number(typed);
  return Number.isFinite(amount) && amount > 0 ? amount : stop('Enter a valid NC amount.');
}

export const NO_GRANT = { userId: '', amount: '', note: '' };

/** What the grant form sends. It throws at the first field that is wrong. */
export function grantOf(form: typeof NO_GRANT) {
  const [userId, note] = [form.userId.trim(), form.note.trim()];
  if (!userId) stop('Enter a user UUID.');
  if (!isUuidLike(userId)) stop('User ID must be a valid UUID.');
  const amountCredits = amountOf(form.amount);
  if (note.length < 3) stop('Note is required (min 3 chars).');
  return { userId, amountCredits, note, meta: { module: 'admin', screen: 'TabCoupons', reason: note } };
}

export const emptyCouponForm = () => ({
  code: '',
  amount: '',
  maxUses: '1',
  userId: '',
  expires: false,
  expiry: rightDate(),
});
export type CouponForm = ReturnType<typeof emptyCouponForm>;

/** What the coupon form sends. It throws at the first field that is wrong. */
export function couponOf(form: CouponForm) {
  const code = normalizeCode(form.code);
  if (code.length < 3) stop('Enter a valid coupon code (min 3 chars).');
  const creditsAmount = amountOf(form.amount);
  const maxUses = Number(form.maxUses || 1);
  if (!(Number.isFinite(maxUses) && maxUses > 0)) stop('Enter a valid max uses.');
  const allowedUserId = form.userId.trim() || null;
  if (allowedUserId && !isUuidLike(allowedUserId)) stop('Specific User ID must be a valid UUID if provided.');
  const expiry = new Date(form.expiry).setSeconds(0, 0);
  if (form.expires && expiry <= rightNow()) stop('Expiry date must be in the future.');
  return {
    code,
    creditsAmount,
    maxUses,
    allowedUserId,
    expiresAt: form.expires ? new Date(expiry).toISOString() : null,
  };
}
