import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type CouponStatus = 'ACTIVE' | 'INACTIVE' | 'REDEEMED' | 'EXPIRED' | 'DELETED';

export type CreditsCouponRow = {
  id: string;
  code: string;
  credits_amount: number;
  status: CouponStatus;
  used_count: number;
  max_uses: number;
  allowed_user_id: string | null;
  created_at: string;
  expires_at: string | null;
  deleted_at: string | null;
};

export type NewCoupon = {
  code: string;
  creditsAmount: number;
  maxUses?: number;
  allowedUserId?: string | null;
  isActive?: boolean;
  expiresAt?: string | null;
};

export const adminCreateCreditsCoupon = ({ isActive = true, ...coupon }: NewCoupon) =>
  dataOf(
    rpc('admin_create_credits_coupon', {
      p_code: coupon.code.trim(),
      p_credits_amount: coupon.creditsAmount,
      p_max_uses: coupon.maxUses || 1,
      p_allowed_user_id: coupon.allowedUserId?.trim() || null,
      p_is_active: isActive,
      p_expires_at: coupon.expiresAt?.trim() || null,
    }),
  );

export const adminListCreditsCoupons = ({ status, limit }: { status?: CouponStatus | null; limit?: number } = {}) =>
  dataOf(rpc('admin_list_credits_coupons', { p_status: status ?? null, p_limit: limit || 200 }));

export const adminDeleteCreditsCoupon = ({ couponId, reason }: { couponId: string; reason?: string | null }) =>
  dataOf(rpc('admin_delete_credits_coupon', { p_coupon_id: couponId, p_reason: reason || null }));
