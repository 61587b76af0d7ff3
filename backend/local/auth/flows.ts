import { createHash } from 'node:crypto';
import type { Context } from '../backend';
import type { Reply } from '../http';
import type { Account, Accounts } from './accounts';
import { leadTo } from './redirects';
import { refuse } from './refuse';
import { type Sessions, secret } from './sessions';

/**
 * Where a sign-in that leaves the app leads back to: its page, and the installation that may finish it (PKCE), which has
 * five minutes for that from `since` on, or from when it is led back.
 */
export type Way = { back: URL; challenge?: string; method?: string; since?: Date };

export function flows({ db, keys }: Context, accounts: Accounts, sessions: Sessions) {
  return {
    /** Leads somebody who has proven who they are from the browser back to the app. */
    async finish(account: Account, { back, challenge, method, since }: Way, type?: string): Promise<Reply> {
      if (!challenge) {
        const { user, expires_at, expires_in, ...tokens } = await sessions.open(account);
        const times = { expires_at: String(expires_at), expires_in: String(expires_in) };
        return leadTo(back, { ...tokens, ...times, ...(type && { type }) }, 'fragment');
      }
      const code = secret();
      await db.query(
        `insert into auth.flow_state (user_id, auth_code, code_challenge, code_challenge_method, created_at)
         values ($1, $2, $3, $4, coalesce($5, now()))`,
        [account.id, keys.hash(code), challenge, method, since],
      );
      return leadTo(back, { code }, 'query');
    },

    /** A session for the installation that holds the verifier of the challenge it once sent. */
    async exchange(code: string, verifier: string) {
      const hash = keys.hash(code);
      const { rows } = await db.query(
        `select *, created_at < now() - interval '5 minutes' as late from auth.flow_state where auth_code = $1`,
        [hash],
      );
      const flow = rows[0];
      if (flow?.late) refuse(422, 'flow_state_expired', 'invalid flow state, flow state has expired');
      const hashed = flow?.code_challenge_method?.toLowerCase() === 's256';
      const answer = hashed ? createHash('sha256').update(verifier).digest('base64url') : verifier;
      if (flow && answer !== flow.code_challenge)
        refuse(400, 'bad_code_verifier', 'code challenge does not match previously saved code verifier');
      const spent = await db.query('delete from auth.flow_state where auth_code = $1 returning user_id', [hash]);
      const account = spent.rows[0] && (await accounts.byId(spent.rows[0].user_id));
      if (!account) refuse(404, 'flow_state_not_found', 'invalid flow state, no valid flow state found');
      return sessions.open(account);
    },
  };
}
