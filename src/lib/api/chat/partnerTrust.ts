import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type ChatPartnerTrust = {
  joined_at: string;
  deals_completed: number;
  verification_level: number;
  under_review: boolean;
};

const cache = new Map<string, ChatPartnerTrust>();

export const cachedTrust = (userId: string) => cache.get(userId) ?? null;

/** Asked once for each person while the app runs. A failure answers null, and is not cached. */
export async function fetchTrust(userId: string): Promise<ChatPartnerTrust | null> {
  const trust = cachedTrust(userId) ?? (await dataOf(rpc('chat_partner_trust', { p_user: userId })).catch(() => null));
  if (trust) cache.set(userId, trust);
  return trust;
}
