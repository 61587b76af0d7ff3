import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type BankMasterEntry = Tables<'bank_master'>;

let cache: BankMasterEntry[] | undefined;

export async function listBanks({ forceRefresh = false } = {}): Promise<BankMasterEntry[]> {
  if (!cache || forceRefresh) cache = (await dataOf(rpc('list_bank_master'), 'Could not load banks.')).banks;
  return cache;
}
