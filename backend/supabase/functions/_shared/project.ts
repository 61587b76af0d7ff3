const { SUPABASE_URL, SUPABASE_ANON_KEY = '', SUPABASE_SERVICE_ROLE_KEY = '' } = Deno.env.toObject();

/** The headers of a request with the secret key, which passes all access rules. */
export const AS_OPERATOR = {
  authorization: `Bearer ${SUPABASE_SERVICE_ROLE_KEY}`,
  apikey: SUPABASE_SERVICE_ROLE_KEY,
  'content-type': 'application/json',
};

/** Calls a procedure with the secret key; throws when it fails. */
export async function rpc<T>(name: string, parameters: object = {}): Promise<T> {
  const reply = await fetch(`${SUPABASE_URL}/rest/v1/rpc/${name}`, {
    method: 'POST',
    headers: AS_OPERATOR,
    body: JSON.stringify(parameters),
  });
  const text = await reply.text();
  if (!reply.ok) throw new Error(`${name} answered ${reply.status}: ${text}`);
  return JSON.parse(text || 'null');
}

/** The id of whoever has signed in and asks. Functions are open to all (config.toml says why), so this is the check. */
export async function callerOf(request: Request): Promise<string | undefined> {
  const reply = await fetch(`${SUPABASE_URL}/auth/v1/user`, {
    headers: { authorization: request.headers.get('authorization') ?? '', apikey: SUPABASE_ANON_KEY },
  });
  return reply.ok ? (await reply.json()).id : undefined;
}

/** Digests are compared, so that the time it takes says nothing about the key. */
export async function hasSecretKey(request: Request): Promise<boolean> {
  const digest = async (text: string) =>
    new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))).join();
  return (await digest(request.headers.get('authorization') ?? '')) === (await digest(AS_OPERATOR.authorization));
}
