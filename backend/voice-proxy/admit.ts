import { withKey } from '../supabase/functions/_shared/withKey';
import { Refusal } from './refusal';

export type BackendSettings = { BACKEND_URL: string; BACKEND_PUBLIC_KEY: string; BACKEND_SECRET_KEY: string };

/** Counts the call for whoever makes it, and refuses one too many. */
export async function admit(request: Request, env: BackendSettings) {
  const reply = await fetch(`${env.BACKEND_URL}/rest/v1/rpc/count_voice_call`, {
    method: 'POST',
    headers: { ...withKey(env.BACKEND_SECRET_KEY), 'content-type': 'application/json' },
    body: JSON.stringify({
      p_user_id: await callerOf(request, env),
      // The platform writes this header itself, over whatever a caller sends.
      p_address: request.headers.get('cf-connecting-ip') ?? '',
    }),
  });
  if (!reply.ok) throw new Error(`count_voice_call answered ${reply.status}`);
  const refused: { error: string } | null = await reply.json();
  if (refused) throw new Refusal(refused.error === 'too_many_requests' ? 429 : 403, refused.error);
}

/** Whose access token it is, by the backend's word. Null for a guest, who sends the public key. */
async function callerOf(request: Request, env: BackendSettings): Promise<string | null> {
  const authorization = request.headers.get('authorization') ?? '';
  if (authorization === `Bearer ${env.BACKEND_PUBLIC_KEY}`) return null;
  const reply = await fetch(`${env.BACKEND_URL}/auth/v1/user`, {
    headers: { apikey: env.BACKEND_PUBLIC_KEY, authorization },
  });
  if (reply.status >= 500) throw new Error(`the sign-in service answered ${reply.status}`);
  if (!reply.ok) throw new Refusal(401, 'not_authenticated');
  return (await reply.json()).id;
}
