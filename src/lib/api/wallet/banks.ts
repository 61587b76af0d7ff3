import type { Tables } from '../../database';
import { rpc } from '../../rpc';

export type BankMasterEntry = Tables<'bank_master'>;

let cache: BankMasterEntry[] | undefined;

export async function listBanks({ forceRefresh = false } = {}): Promise<BankMasterEntry[]> {
  if (cache && !forceRefresh) return cache;
  const { data, error } = await rpc('list_bank_master');
  if (error) throw error;
  const reply = data as { ok?: boolean; error?: string; banks?: BankMasterEntry[] } | null;
  if (!reply?.ok) throw new Error(reply?.error || 'Could not load banks.');
  cache = reply.banks ?? [];
  return cache;
}
