import { safeErr } from '../api/result';
import { VOICE_PROXY_URL } from '../r2Config';
import { supabase } from '../supabase';

type Body = { ok?: boolean; error?: string; text?: string; translations?: Record<string, string> };
export type ProxyReply = { ok: boolean; status: number; body: Body };

export const hasVoiceProxy = VOICE_PROXY_URL !== '';

/**
 * One request to the voice proxy, in the name of whoever is signed in. `ok` says that both the status and the body are
 * a success. It fails only where no reply came: "network_timeout", "network_error:…" or "voice_proxy_not_configured".
 */
export async function callVoiceProxy(
  path: '/transcribe' | '/translate',
  request: object,
  timeoutMs = 20_000,
): Promise<ProxyReply> {
  if (!hasVoiceProxy) throw new Error('voice_proxy_not_configured');
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeoutMs);
  let reply: Response;
  try {
    reply = await fetch(VOICE_PROXY_URL.replace(/\/$/, '') + path, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${await supabase.accessToken()}` },
      body: JSON.stringify(request),
      signal: limit.signal,
    });
  } catch (error) {
    // On Android an aborted request has no error name of its own, so the signal is asked.
    throw new Error(limit.signal.aborted ? 'network_timeout' : `network_error:${safeErr(error, '')}`);
  } finally {
    clearTimeout(timer);
  }
  const body: Body = (await reply.json().catch(() => null)) ?? {};
  return { ok: reply.ok && body.ok === true, status: reply.status, body };
}
