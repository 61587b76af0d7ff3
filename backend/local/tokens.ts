import { createHmac, timingSafeEqual } from 'node:crypto';
import type { Claims } from './database';
import { Refusal } from './http';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** Signs and reads the tokens that say who a caller is (JWT, HS256). */
export function tokens(secret: string) {
  const signature = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');
  const sign = (claims: object) => {
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${text}.${signature(text)}`;
  };
  // A phone sends the same token for an hour: its signature is checked once.
  const seen = new Map<string, Claims>();

  function read(token: string): Claims {
    let claims = seen.get(token);
    if (!claims) {
      const [head, body, mark] = token.split('.');
      const right = Buffer.from(signature(`${head}.${body}`));
      const given = Buffer.from(mark ?? '');
      if (!body || right.length !== given.length || !timingSafeEqual(right, given))
        throw new Refusal(401, {
          code: 'PGRST301',
          message: 'No suitable key or wrong key type',
          details: null,
          hint: null,
        });
      // A token that opens one file names no role: elsewhere whoever has it is nobody.
      claims = { role: 'anon', ...JSON.parse(Buffer.from(body, 'base64url').toString()) } as Claims;
      if (seen.size > 5000) seen.clear();
      seen.set(token, claims);
    }
    if (typeof claims.exp === 'number' && claims.exp * 1000 <= Date.now()) {
      seen.delete(token);
      throw new Refusal(401, { code: 'PGRST303', message: 'JWT expired', details: null, hint: null });
    }
    return claims;
  }

  const publicKey = `sb_publishable_${signature('key:public').slice(0, 31)}`;
  const secretKey = `sb_secret_${signature('key:secret').slice(0, 31)}`;
  const holders = new Map<string, Claims>([
    [publicKey, { role: 'anon' }],
    [secretKey, { role: 'service_role' }],
  ]);
  /** Who comes with a project's key, or with a token. */
  const holderOf = (keyOrToken: string) => holders.get(keyOrToken) ?? read(keyOrToken);

  return {
    sign,
    read,
    holderOf,
    /** Stored in place of a secret that somebody will bring back. The colon keeps it from ever being a token's signature. */
    hash: (secret: string) => signature(`hash:${secret}`),
    publicKey,
    secretKey,
    /** A key of the older kind, which is a token itself. A fixed date keeps it the same at every start. */
    olderKey: (role: 'anon' | 'service_role') =>
      sign({ iss: 'supabase', ref: 'nuvato-local-backend', role, iat: 1767225600, exp: 2082758400 }),
    /** The caller behind the two headers that the client sends. As a bearer, a key counts only beside itself. */
    identify: (authorization: string, apikey: string): Claims => {
      const bearer = /^bearer (.+)$/i.exec(authorization)?.[1];
      if (bearer && bearer !== apikey) return read(bearer);
      return apikey ? holderOf(apikey) : { role: 'anon' };
    },
  };
}
