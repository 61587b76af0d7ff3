import { useEffect } from 'react';
import {
  getMyCpBreakdown,
  getMyEarnings,
  getMyEarningsHistory,
  getMyEarningsLedger,
  NO_LEDGER,
  NO_POINTS,
} from '@/lib/api/earnings';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

const RELOAD_MS = 3_600_000;

export type Earnings = Awaited<ReturnType<typeof readEarnings>>;

async function readEarnings(cityId?: string) {
  const [month, ledger, cp, hist] = await Promise.all([
    getMyEarnings(cityId),
    getMyEarningsLedger(),
    getMyCpBreakdown(),
    getMyEarningsHistory(6),
  ]);
  // Only a failed read gives none of these. Shown as ₹0, it would look as if the money were gone.
  if (!month || !hist || ledger === NO_LEDGER || cp === NO_POINTS) throw new Error('The earnings did not load.');
  return { month, lifetime: ledger.lifetime_inr, cp, hist };
}

/** All that the hub shows, from one load, so that its figures agree. */
export function useEarnings(cityId?: string) {
  const { user } = useAuth();
  const earnings = useItem([user?.id, cityId], () => readEarnings(cityId));
  useReloadOnReturn(earnings);
  useEffect(() => {
    const timer = setInterval(earnings.reload, RELOAD_MS);
    return () => clearInterval(timer);
  }, [earnings.reload]);
  return earnings;
}
