import { supabase } from './supabase';

export type MessageCheck = { ok: boolean; reason?: 'profanity' | 'phone_share' | 'email_share'; soft?: true };

// Each where it begins a word. The edge function `chat-toxicity-score` falls back on the same six.
const ABUSE = /\b(f\W*u\W*c\W*k|bitch|bastard)|(^|[^_\u0900-\u0963\u0966-\u097f])(मादरचोद|बहनचोद|चूतिया)/i;
const PHONE = /(\+?\d[\s-]?){10,}/;
const EMAIL = /[\w.%+-]@[a-z\d.-]+\.[a-z]{2,}/i;

export function quickHeuristic(text: string | null | undefined): MessageCheck {
  if (!text) return { ok: true };
  if (ABUSE.test(text)) return { ok: false, reason: 'profanity' };
  if (PHONE.test(text)) return { ok: false, reason: 'phone_share', soft: true };
  if (EMAIL.test(text)) return { ok: false, reason: 'email_share', soft: true };
  return { ok: true };
}

export const preflightMessage = async ({ text }: { text?: string | null }) => quickHeuristic(text);

type SentMessage = { module: 'rentals' | 'marketplace' } & Partial<
  Record<'threadId' | 'messageId' | 'senderId' | 'text', string | null>
>;

/** Has a stored message scored. Nobody waits for it, and it never fails. */
export async function reportToToxicityScorer({
  module,
  threadId,
  messageId,
  senderId,
  text,
}: SentMessage): Promise<void> {
  if (!module || !messageId || !text) return;
  const body = { module, thread_id: threadId, message_id: messageId, sender_id: senderId, text };
  await supabase.functions.invoke('chat-toxicity-score', { body }).catch(() => {});
}
