import { rpc } from '../../rpc';
import { accepted } from './envelope';

export type ChatPartnerTrust = {
  joined_at?: string | null;
  deals_completed?: number | null;
  verification_level?: number | null;
  under_review?: boolean;
};

const cache = new Map<string, ChatPartnerTrust>();

export const cachedTrust = (userId: string) => cache.get(userId) ?? null;

/** Asked once for each person while the app runs. A failure answers null, and is not cached. */
export async function fetchTrust(userId: string): Promise<ChatPartnerTrust | null> {
  const trust =
    cachedTrust(userId) ??
    (await accepted<ChatPartnerTrust>(rpc('chat_partner_trust', { p_user: userId }), 'trust_failed').catch(() => null));
  if (trust) cache.set(userId, trust);
  return trust;
}
