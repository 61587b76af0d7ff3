import { unlessRefused } from '@/lib/api/result';
import { getMyWallets } from '@/lib/api/wallet';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnArrival } from '../navigation/useReloadOnArrival';
import { useReloadOnReturn } from '../navigation/useReloadOnReturn';

async function readCredits() {
  const credits = (await unlessRefused(getMyWallets(), null))?.NC?.balance_paise;
  return credits == null || !Number.isFinite(Number(credits)) ? null : Number(credits);
}

/**
 * The signed-in person's credits, read again when they come back, as from buying or earning some, and by itself after a
 * read without an answer; null while they aren't known.
 */
export function useNcBalance() {
  const credits = useItem('credits', readCredits);
  useReloadOnReturn(credits);
  useReloadOnArrival(credits);
  return { balance: credits.error ? null : credits.item, reload: credits.reload };
}
