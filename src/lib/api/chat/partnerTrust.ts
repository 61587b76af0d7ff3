import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type ChatPartnerTrust = {
  joined_at: string;
  deals_completed: number;
  verification_level: number;
  under_review: boolean;
  is_banned: boolean;
};

const cache = new Map<string, ChatPartnerTrust>();

export const cachedTrust = (userId: string) => cache.get(userId) ?? null;

/** Asked whenever a chat opens, as somebody may be banned by then. A failure answers what was known before. */
export async function fetchTrust(userId: string): Promise<ChatPartnerTrust | null> {
  const trust = await dataOf(rpc('chat_partner_trust', { p_user: userId })).catch(() => cachedTrust(userId));
  if (trust) cache.set(userId, trust);
  return trust;
}
