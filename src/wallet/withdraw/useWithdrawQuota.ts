import { useEffect } from 'react';
import { getWithdrawQuota, type WithdrawQuota, watchRedemptionRate } from '@/lib/api/inrWithdraw';
import { orThrow } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { onReturn } from '@/platform/foreground';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

/** The person's quota, read again when they come back and when the rate changes. A failed read keeps the last good one. */
export function useWithdrawQuota(known?: WithdrawQuota | null) {
  const { user } = useAuth();
  const quota = useItem(
    user?.id,
    async () => orThrow(await getWithdrawQuota()),
    () => (known?.ok ? known : null),
  );
  useReloadOnReturn(quota);
  useEffect(() => watchRedemptionRate(quota.reload), [quota.reload]);
  useEffect(() => onReturn(quota.reload), [quota.reload]);
  return quota;
}
