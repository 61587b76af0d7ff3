import type { SupabaseClient } from '@supabase/supabase-js';
import { canRecord, type Recording, record } from '@/platform/recorder';
import { sendOnce } from '../api/uploads';
import { requireCachedUser } from '../session/authCache';
import { supabase } from '../supabase';
import { uploadClip } from './uploadClip';

export type VoiceMessagePayload = {
  audio_url: string;
  duration_s: number;
  duration_ms: number;
  transcript: string | null;
};

const CHATS = {
  rentals: { table: 'rental_messages', threadColumn: 'request_id' },
  marketplace: { table: 'marketplace_messages', threadColumn: 'offer_id' },
};

/** PostgreSQL's code for a second row of the same id. */
const ALREADY_THERE = '23505';

type VoiceMessage = {
  /** Sent again under the same id, a clip is stored once. */
  messageId?: string;
  module: keyof typeof CHATS;
  threadId: string;
  uri: string;
  durationMs?: number;
  transcript?: string | null;
};

export const isVoiceRecorderAvailable = canRecord;

const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

export async function startRecording(): Promise<Recording> {
  if (!canRecord)
    throw failure('VOICE_RECORDER_MISSING', 'Voice recorder unavailable in this build. Reinstall the latest Nuvato.');
  const recording = await record('high');
  if (!recording) throw failure('MIC_DENIED', 'Microphone permission denied.');
  return recording;
}

/** A recorder that fails to stop has left no file that could be played: `uri` is then null. */
export async function stopRecording(recording: Recording | null | undefined) {
  if (!recording) return null;
  const { uri, durationMs } = await recording.stop().catch(() => ({ uri: null, durationMs: 0 }));
  return { uri, duration_ms: Math.round(durationMs) };
}

/** Stores the clip and adds it to a chat. Returns the message's row, whose type each chat knows best. */
export async function uploadAndSendVoice<Row = Record<string, unknown>>({
  messageId,
  module,
  threadId,
  uri,
  durationMs = 0,
  transcript = null,
}: VoiceMessage): Promise<Row> {
  if (!module || !threadId || !uri) throw new Error('module, threadId, uri required');
  if (!Object.hasOwn(CHATS, module)) throw new Error(`Unsupported module: ${module}`);
  const sender = await requireCachedUser('Not signed in');

  const folder = `${module}/${threadId}`;
  const audio_url = await sendOnce(`${folder} ${uri}`, async () => {
    const { error, url } = await uploadClip('chat-voice', folder, uri);
    if (error) throw new Error(`Upload failed: ${error.message}`);
    return url;
  });
  const payload: VoiceMessagePayload = {
    audio_url,
    duration_s: Math.max(1, Math.round(durationMs / 1000)),
    duration_ms: durationMs,
    transcript,
  };

  const { table, threadColumn } = CHATS[module];
  const messages = () => (supabase as SupabaseClient).from(table);
  const { data, error } = await messages()
    .insert({
      ...(messageId && { id: messageId }),
      [threadColumn]: threadId,
      sender_id: sender.id,
      message_text: '[voice message]',
      message_type: 'text',
      kind: 'voice',
      payload,
    })
    .select()
    .single<Row>();
  if (messageId && error?.code === ALREADY_THERE) {
    const first = await messages().select().eq('id', messageId).single<Row>();
    if (first.data) return first.data;
  }
  if (error) throw error;
  return data;
}
