import { storage } from '@/platform/storage';
import { updateLastSeen } from '../api/presence';
import { indiaDay } from '../values/dates';
import { getCachedUserId } from './authCache';

const NOTED = '@nuvato/visit_noted/';

/**
 * Says that whoever is signed in still uses the app, once a day for each account of the phone. Who looks for work but writes
 * to nobody would otherwise count as gone after a month.
 */
export async function noteVisit(): Promise<void> {
  const id = await getCachedUserId().catch(() => null);
  if (!id) return;
  const today = indiaDay();
  if ((await storage.get(NOTED + id).catch(() => null)) === today) return;
  if (await updateLastSeen()) await storage.set(NOTED + id, today).catch(() => {});
}
