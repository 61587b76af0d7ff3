import { useCallback, useEffect, useRef, useState } from 'react';
import { afterPaint } from '@/lib/afterPaint';
import { getMyWallets } from '@/lib/api/wallet';

/** The signed-in person's credits, read again whenever `refreshKey` changes; null while they aren't known. */
export function useNcBalance({ refreshKey = 0 }: { refreshKey?: unknown } = {}) {
  const [balance, setBalance] = useState<number | null>(null);
  const [loading, setLoading] = useState(true);
  const newest = useRef<object>(undefined);

  const reload = useCallback(async () => {
    const turn = {};
    newest.current = turn;
    setLoading(true);
    const wallets = await getMyWallets().catch(() => null);
    if (newest.current !== turn) return;
    const credits = wallets?.NC ? Number(wallets.NC.balance_paise) : Number.NaN;
    setBalance(Number.isFinite(credits) ? credits : null);
    setLoading(false);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key asks for a new read
  useEffect(() => afterPaint(reload), [reload, refreshKey]);
  return { balance, loading, reload };
}
