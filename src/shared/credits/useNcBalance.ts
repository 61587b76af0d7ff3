import { useEffect, useRef } from 'react';
import { unlessRefused } from '@/lib/api/result';
import { getMyWallets } from '@/lib/api/wallet';
import { useItem } from '@/lib/loading/useItem';

async function readCredits() {
  const credits = (await unlessRefused(getMyWallets(), null))?.NC?.balance_paise;
  return credits == null || !Number.isFinite(Number(credits)) ? null : Number(credits);
}

/**
 * The signed-in person's credits, read again whenever `refreshKey` changes, and by itself after a read without an answer;
 * null while they aren't known.
 */
export function useNcBalance({ refreshKey = 0 }: { refreshKey?: unknown } = {}) {
  const { item, status, error, reload } = useItem('credits', readCredits);
  const readFor = useRef(refreshKey);
  useEffect(() => {
    if (readFor.current === refreshKey) return;
    readFor.current = refreshKey;
    void reload();
  }, [refreshKey, reload]);
  return { balance: error ? null : item, loading: status === 'loading', reload };
}
