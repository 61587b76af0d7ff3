import { randomInt } from 'node:crypto';
import type { Context } from '../backend';
import type { Row } from '../database';
import type { Account, Accounts } from './accounts';
import type { Way } from './flows';
import { hasCode, mailFor, type Purpose } from './mails';
import { APP_SCHEME } from './redirects';
import { refuse } from './refuse';
import { secret } from './sessions';

const CHANGE = ['email_change_token_new', 'email_change_token_current'];
/** What an answer of each type may settle. */
const SETTLES = new Map<unknown, string[]>([
  ['signup', ['confirmation_token']],
  ['magiclink', ['recovery_token']],
  ['recovery', ['recovery_token']],
  ['email', ['confirmation_token', 'recovery_token']],
  ['email_change', CHANGE],
]);
const MOST_TRIES = 5;
const OPEN = `created_at > now() - interval '1 hour'`;

/** Mails that only the owner of an address can answer, by a code or by a link. */
export function proofs(context: Context, accounts: Accounts) {
  const { db, keys, mails } = context;
  const codeHash = (email: string, code: string) => keys.hash(`${email.toLowerCase()} ${code}`);

  function linkOf(purpose: Purpose, token: string, back: URL): string {
    if (purpose !== 'recovery') {
      const link = new URL(`${context.url}/auth/v1/verify`);
      link.search = new URLSearchParams({ token, type: purpose, redirect_to: back.href }).toString();
      return link.href;
    }
    // The site's page, as in the hosted project's mail. While the app is developed, phones know the site by another name.
    const site = back.protocol === APP_SCHEME ? context.site : back;
    const page = back.protocol === 'exp:' ? new URL(back) : new URL('/reset-password', site);
    page.search = new URLSearchParams({ token_hash: token, type: purpose }).toString();
    return page.href;
  }

  async function send(
    purpose: Purpose,
    account: Account,
    { back, challenge, method }: Way,
    to: string = account.email,
  ) {
    const type = purpose === 'email_change' && to === account.email ? CHANGE[1] : SETTLES.get(purpose)?.[0];
    const code = hasCode(purpose) ? String(randomInt(10 ** 8)).padStart(8, '0') : '';
    const token = `${challenge ? 'pkce_' : ''}${secret()}`;
    await db.query(
      `insert into auth.one_time_tokens
         (user_id, token_type, relates_to, token_hash, code_hash, code_challenge, code_challenge_method)
       values ($1, $2, lower($3), $4, $5, $6, $7)
       on conflict (user_id, token_type) do update set relates_to = excluded.relates_to,
         token_hash = excluded.token_hash, code_hash = excluded.code_hash, tried_codes = '{}', created_at = now(),
         code_challenge = excluded.code_challenge, code_challenge_method = excluded.code_challenge_method`,
      [account.id, type, to, keys.hash(token), code && codeHash(to, code), challenge, method],
    );
    await mails.send({ to, ...mailFor(purpose, code, linkOf(purpose, token, back)) });
  }

  async function takeLink(token: string, types: string[]): Promise<Row | undefined> {
    const { rows } = await db.query(
      `delete from auth.one_time_tokens where token_hash = $1 and token_type = any($2) and ${OPEN} returning *`,
      [keys.hash(token), types],
    );
    return rows[0];
  }

  async function takeCode(email: string, code: string, types: string[]): Promise<Row | undefined> {
    // Each code is noted before it is compared, so that many tries at once count as many. The same wrong one counts
    // once: the app asks about it twice, as a sign-in code and as a sign-up code.
    const { rows } = await db.query(
      `update auth.one_time_tokens set tried_codes = array_append(array_remove(tried_codes, $3), $3)
       where relates_to = lower($1) and token_type = any($2) and ${OPEN} and cardinality(tried_codes) < ${MOST_TRIES}
       returning id, code_hash = $3 as is_right`,
      [email, types, codeHash(email, code)],
    );
    const right = rows.find((row) => row.is_right);
    if (!right) return;
    return (await db.query('delete from auth.one_time_tokens where id = $1 returning *', [right.id])).rows[0];
  }

  return {
    send,

    /** A thief with an open session must not move the account: the old address has a say, too. */
    async sendToBoth(account: Account, way: Way) {
      await send('email_change', account, way);
      await send('email_change', account, way, account.email_change);
    },

    /**
     * Takes an answer, once. Gives the account that it proves, or none while a change of address waits for the other
     * address.
     */
    async settle({ type, email, token, token_hash }: Record<string, unknown>) {
      const types = SETTLES.get(type);
      if (!types) refuse(400, 'validation_failed', 'Verify requires a verification type');
      const proof = await (token_hash
        ? takeLink(String(token_hash), types)
        : takeCode(String(email), String(token), types));
      if (!proof)
        refuse(
          403,
          'otp_expired',
          token_hash ? 'Email link is invalid or has expired' : 'Token has expired or is invalid',
        );
      // The hosted service counts from the request for the mail, except for a sign-in link.
      const since = type === 'magiclink' ? undefined : proof.created_at;
      const way = { challenge: proof.code_challenge, method: proof.code_challenge_method, since };
      if (!CHANGE.includes(proof.token_type)) await accounts.confirm(proof.user_id);
      else if (!(await accounts.agreeToChange(proof.user_id, proof.token_type, proof.relates_to))) return { way };
      return { way, account: await accounts.byId(proof.user_id) };
    },
  };
}
