// Speech to text through the voice proxy. Every failure's message is a code, at times followed by ":" and a detail.
import { dropFile, fileAsBase64 } from '@/platform/files';
import { formatOfClip, type Recording, record } from '@/platform/recorder';
import { safeErr } from '../api/result';
import { getCachedUserId } from '../session/authCache';
import { callVoiceProxy, hasVoiceProxy } from './voiceProxy';

export type RecordingHandle = { recording: Recording; startedAt: number };
type Options = { lang?: string; timeoutMs?: number; userId?: string };

const SHORTEST_CLIP_MS = 350;

export async function startRecording(): Promise<RecordingHandle> {
  const recording = await record('speech');
  if (!recording) throw new Error('permission_denied');
  return { recording, startedAt: Date.now() };
}

/** The words that were said, which may be none. Whatever comes of it, the microphone is closed. */
export async function stopRecordingAndTranscribe(
  handle: RecordingHandle | null | undefined,
  { lang = 'hi-en', timeoutMs, userId }: Options = {},
): Promise<string> {
  if (!handle?.recording) throw new Error('no_recording');
  const { recording, startedAt } = handle;
  const isLongEnough = Date.now() - startedAt >= SHORTEST_CLIP_MS;
  if (!hasVoiceProxy || !isLongEnough) {
    await recording.discard();
    throw new Error(hasVoiceProxy ? 'too_short' : 'voice_proxy_not_configured');
  }

  const { uri } = await recording.stop().catch((error) => {
    throw new Error(`stop_failed:${safeErr(error, '')}`);
  });
  if (!uri) throw new Error('no_audio_uri');

  const request = {
    audio_b64: await fileAsBase64(uri),
    mime: (await formatOfClip(uri)).mime,
    lang,
    user_id: userId ?? (await getCachedUserId().catch(() => null)),
  };
  const { ok, status, body } = await callVoiceProxy('/transcribe', request, timeoutMs);
  try {
    dropFile(uri);
  } catch {
    // The system clears its cache by itself.
  }
  if (!ok) throw new Error(body.error || `http_${status}`);
  return String(body.text ?? '').trim();
}

export async function recordOnceAndTranscribe(durationMs = 12_000, options: Options = {}): Promise<string> {
  const handle = await startRecording();
  await new Promise((over) => setTimeout(over, durationMs));
  return stopRecordingAndTranscribe(handle, options);
}
