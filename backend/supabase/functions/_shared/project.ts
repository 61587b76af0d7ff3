import { withKey } from './withKey.ts';

const env = Deno.env.toObject();

/** A project has any number of named keys (`sb_…`), and an older one, which it may have switched off. */
const keysIn = (named = '{}', older = ''): string[] =>
  [...Object.values<string>(JSON.parse(named)), older].filter(Boolean);
const [PUBLIC_KEY = ''] = keysIn(env.SUPABASE_PUBLISHABLE_KEYS, env.SUPABASE_ANON_KEY);
const secretKeys = keysIn(env.SUPABASE_SECRET_KEYS, env.SUPABASE_SERVICE_ROLE_KEY);
export const [SECRET_KEY = ''] = secretKeys;

/** The headers of a request with the secret key, which passes all access rules. */
export const AS_OPERATOR = { ...withKey(SECRET_KEY), 'content-type': 'application/json' };

/** The headers of a request in the name of whoever asks. */
export const asCaller = ({ headers }: Request) => ({
  authorization: headers.get('authorization') ?? '',
  apikey: headers.get('apikey') ?? PUBLIC_KEY,
  'content-type': 'application/json',
});

/** Calls a procedure with the secret key; throws when it fails. */
export async function rpc<T>(name: string, parameters: object = {}): Promise<T> {
  const reply = await fetch(`${env.SUPABASE_URL}/rest/v1/rpc/${name}`, {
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
  const reply = await fetch(`${env.SUPABASE_URL}/auth/v1/user`, { headers: asCaller(request) });
  return reply.ok ? (await reply.json()).id : undefined;
}

/** Digests are compared, so that the time it takes says nothing about the key. */
export async function hasSecretKey({ headers }: Request): Promise<boolean> {
  const digest = async (text: string) =>
    new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))).join();
  const given = headers.get('apikey') ?? headers.get('authorization')?.replace(/^Bearer /i, '') ?? '';
  return (await Promise.all(secretKeys.map(digest))).includes(await digest(given));
}
