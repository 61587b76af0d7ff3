import { rightDate } from '../../clock';
import '@/design/texts/chat/refusals';
import type { SupabaseClient } from '@supabase/supabase-js';
import {
  CHAT_MODULES,
  type ChatKind,
  type MessageRow,
  type Metadata,
  moduleMeta,
  type ThreadRef,
} from '../../chat/chatModel';
import type { Json } from '../../database';
import { base64ToUint8Array, uriToBase64 } from '../../imageUtils';
import { uploadToR2 } from '../../r2Storage';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { getUid } from '../profile';
import { dataOf, logged } from '../result';

export { CHAT_MODULES };

export const MSG_TYPES = {
  TEXT: 'text',
  PHOTO: 'photo',
  VOICE_NOTE: 'voice_note',
  DOCUMENT: 'document',
  LOCATION: 'location',
  SYSTEM: 'system',
  DEAL_PROPOSAL: 'deal_proposal',
  DEAL_COUNTER: 'deal_counter',
  DEAL_ACCEPTED: 'deal_accepted',
  DEAL_REJECTED: 'deal_rejected',
  COMPLETION_REQ: 'completion_request',
  RATING_PROMPT: 'rating_prompt',
  OFFER_UPDATE: 'offer_update',
  CALL_STARTED: 'call_started',
  CALL_ENDED: 'call_ended',
  MILESTONE: 'milestone_update',
  SCOPING: 'scoping_response',
} as const;

export const MAX_MESSAGE_LENGTH = 4000;

// The table is chosen by the kind at run time, which the generated types can't follow.
const client = supabase as SupabaseClient;

export type Draft = {
  /** Sent again under the same id, a message is stored once. */
  messageId?: string;
  messageType?: string;
  content?: string | null;
  mediaUrl?: string | null;
  metadata?: Metadata | null;
};

/** Returns the stored row; for an offer or a rental, whatever that kind's procedure answers. */
export async function sendMessage({
  module,
  threadId,
  messageType = 'text',
  content,
  mediaUrl = null,
  metadata,
}: ThreadRef & Draft): Promise<MessageRow> {
  const text = content?.trim() ?? '';
  if (!threadId) throw new Error('threadId required');
  if (!text && !mediaUrl) throw new Error('empty_message');
  if (content && content.length > MAX_MESSAGE_LENGTH) throw new Error('message_too_long');
  await getUid();

  if (module === 'hire' || module === 'friend') {
    const sent = rpc(`${module}_send_message`, {
      p_conversation_id: threadId,
      p_message_type: messageType,
      p_content: text,
      p_media_url: mediaUrl,
      p_metadata: { ...metadata, encrypted: false } as Json,
    });
    return { ...(await dataOf(sent, 'send_failed')).message, _optimistic: false };
  }
  if (!moduleMeta(module)) throw new Error('unknown_module');
  const rest = { p_message_type: messageType, p_attachment_url: mediaUrl };
  return module === 'rental'
    ? dataOf(rpc('rentals_send_message', { p_request_id: threadId, p_message: text, ...rest }))
    : dataOf(rpc('marketplace_send_message', { p_offer_id: threadId, p_message_text: text, ...rest }));
}

const isEncrypted = (row: MessageRow) => (row.metadata ?? row.meta)?.encrypted === true;

/** Hardly any thread has such messages, so the ciphers are only downloaded for one that does. */
async function decryptMessages(rows: MessageRow[], threadId: string): Promise<MessageRow[]> {
  const crypto = rows.some(isEncrypted) && (await import('../../chat/chatCrypto').catch(() => null));
  if (!crypto) return rows;
  const key = crypto.generateChatKey(threadId);
  return rows.map((row) => {
    if (!isEncrypted(row)) return row;
    const text = crypto.decrypt(row.content ?? row.message_text ?? '', key);
    return { ...row, content: text, message_text: text, _decrypted: true };
  });
}

/** Newest first; empty when the read fails. */
export async function loadMessages({
  module,
  threadId,
  limit = 50,
  offset = 0,
}: ThreadRef & { limit?: number; offset?: number }): Promise<MessageRow[]> {
  const columns = moduleMeta(module);
  if (!threadId || !columns) return [];
  const messages = client.from(columns.table).select('*').eq(columns.threadCol, threadId);
  const newest = messages.order('created_at', { ascending: false }).range(offset, offset + limit - 1);
  const { data } = await logged(`[loadMessages:${module}]`, newest);
  return decryptMessages(data ?? [], threadId);
}

/** A card that the clock has written has no sender. */
const notFrom = (me: string | null) => `sender_id.neq.${me},sender_id.is.null`;

export async function markRead({ module, threadId }: ThreadRef): Promise<void> {
  if (!threadId) return;
  const me = await getUid();
  const columns = moduleMeta(module);
  if (module === 'hire' || module === 'friend') await rpc(`${module}_mark_read`, { p_conversation_id: threadId });
  else if (columns)
    await client
      .from(columns.table)
      .update({ is_read: true })
      .eq(columns.threadCol, threadId)
      .or(notFrom(me))
      .eq('is_read', false);
}

export async function getUnreadCount({ module, threadId }: ThreadRef): Promise<number> {
  const columns = moduleMeta(module);
  if (!threadId || !columns) return 0;
  const me = await getUid();
  const { count } = await client
    .from(columns.table)
    .select('id', { count: 'exact', head: true })
    .eq(columns.threadCol, threadId)
    .or(notFrom(me))
    .eq('is_read', false);
  return count ?? 0;
}

/** The row that stands in the list while a message is on its way. */
export function createOptimisticMessage(draft: Draft & { senderId: string | null }): MessageRow {
  const text = draft.content || '';
  const mediaUrl = draft.mediaUrl || null;
  return {
    id: `opt_${Date.now()}_${Math.random().toString(36).slice(2, 8)}`,
    sender_id: draft.senderId,
    content: text,
    message_text: text,
    message_type: draft.messageType || 'text',
    media_url: mediaUrl,
    attachment_url: mediaUrl,
    metadata: draft.metadata || {},
    is_read: false,
    created_at: rightDate().toISOString(),
    _optimistic: true,
  };
}

const BUCKETS: Record<ChatKind, string> = {
  hire: 'hire-chat-media',
  marketplace: 'marketplace-photos',
  enquiry: 'marketplace-photos',
  rental: 'rental-evidence',
  friend: 'rental-evidence',
};

/** A "data:" text, bytes, or a file on the phone. */
export type ChatFile = string | Uint8Array | ArrayBuffer | { uri: string; name?: string; type?: string };

async function contentOf(file: ChatFile, fileName: string) {
  if (typeof file === 'string') {
    const [, contentType, base64] = /^data:([^;]+);base64,(.*)$/s.exec(file) ?? [];
    return { bytes: base64ToUint8Array(base64 ?? (await uriToBase64(file))), contentType, base64 };
  }
  // The backend's storage can't read a file on the phone by its address.
  if ('uri' in file) return { bytes: base64ToUint8Array(await uriToBase64(file.uri)), contentType: file.type };
  const bytes = new Uint8Array(file);
  if (!/\.(jpe?g|png|webp)$/i.test(fileName)) return { bytes };
  const base64 = btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  return { bytes, contentType: fileName.includes('.png') ? 'image/png' : 'image/jpeg', base64 };
}

/** Stores an attachment and returns its address. */
export async function uploadChatMedia({
  module,
  threadId,
  file,
  fileName,
}: ThreadRef & { file: ChatFile; fileName?: string }): Promise<string | null> {
  const bucket = BUCKETS[module];
  // A name may hold slashes, blanks or Hindi letters, none of which a stored path may.
  const name = (fileName || 'file').replace(/[^\w.-]+/g, '_');
  const path = `${await getUid()}/${threadId}/${Date.now()}_${name}`;
  const { bytes, contentType, base64 } = await contentOf(file, name);
  if (base64 && contentType) {
    try {
      const { url } = await uploadToR2({ bucket, path, base64, contentType });
      if (url) return url;
    } catch (error) {
      console.warn('[uploadChatMedia] R2 upload failed, falling back to Supabase:', (error as Error).message);
    }
  }
  await dataOf(supabase.storage.from(bucket).upload(path, bytes, { contentType, upsert: false }));
  return supabase.storage.from(bucket).getPublicUrl(path).data.publicUrl || null;
}
