import { fileAsBase64 } from '@/platform/files';
import { formatOfClip } from '@/platform/recorder';
import { supabase } from '../supabase';

/** Stores a recorded clip under a new name in a folder. A file that can't be read throws; a refusal is `error`. */
export async function uploadClip(bucket: 'chat-voice' | 'voice-listings', folder: string, uri: string) {
  const { mime, ending } = await formatOfClip(uri);
  const path = `${folder}/${Date.now()}-${Math.random().toString(36).slice(2, 8)}.${ending}`;
  const bytes = Uint8Array.from(atob(await fileAsBase64(uri)), (letter) => letter.charCodeAt(0));
  const files = supabase.storage.from(bucket);
  const { error } = await files.upload(path, bytes, { contentType: mime, upsert: false });
  return { error, url: files.getPublicUrl(path).data.publicUrl };
}
