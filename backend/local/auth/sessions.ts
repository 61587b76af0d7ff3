/*
 * Issues, renews, checks and ends sessions. A session is a row in auth.sessions, with refresh
 * tokens that are stored here as hashes; open and refresh both finish in grant, which signs an
 * access token naming the session. Because current looks that row up again, deleting it, as close
 * and a reused refresh token do, also cuts off access tokens that have not yet expired.
 */
import { randomBytes } from 'node:crypto';
import type { Context } from '../backend';
import type { Row } from '../database';
import { type Call, Refusal } from '../http';
import { type Account, type Accounts, userRecord } from './accounts';
import { refuse } from './refuse';

const LIFETIME = 3600;

/** Hard to guess, and short enough for a link. */
export const secret = () => randomBytes(24).toString('base64url');

export function sessions(context: Context, accounts: Accounts) {
  const { db, keys } = context;

  function admit(account: Account) {
    // Without an end date the comparison is false, for null as for undefined, and the account
    // passes.
    if (account.banned_until > new Date()) refuse(400, 'user_banned', 'User is banned');
  }

  // Takes the refresh token unhashed, since this answer is how the client gets it. Both expiry
  // times come from one reading of the clock: with now at 1000000, exp and expires_at are both
  // 1003600.
  function grant(account: Account, session: string, refreshToken: string) {
    const user = userRecord(account);
    const now = Math.floor(Date.now() / 1000);
    const { email, phone, role, aud, app_metadata, user_metadata, is_anonymous } = user;
    const claims = { email, phone, role, aud, app_metadata, user_metadata, is_anonymous };
    return {
      access_token: keys.sign({
        ...claims,
        iss: `${context.url}/auth/v1`,
        sub: user.id,
        session_id: session,
        aal: 'aal1',
        iat: now,
        exp: now + LIFETIME,
      }),
      token_type: 'bearer',
      expires_in: LIFETIME,
      expires_at: now + LIFETIME,
      refresh_token: refreshToken,
      user,
    };
  }

  // Judges a token that refresh could not swap; both arguments are hashes. Say A was swapped for B
  // at 12:00:00: at 12:00:08 A is welcome in any case, at 12:05 only if B is still unspent. An
  // unknown token finds no row.
  async function repeated(spent: string, successor: string): Promise<Row | undefined> {
    const { rows } = await db.query(
      `select s.id, s.user_id, t.updated_at > now() - interval '10 seconds' or not next.revoked as welcome
       from auth.refresh_tokens t join auth.sessions s on s.id = t.session_id
       join auth.refresh_tokens next on next.token = $2 where t.token = $1`,
      [spent, successor],
    );
    return rows[0];
  }

  return {
    /** Signs somebody in who has just proven who they are. */
    async open(account: Account) {
      admit(account);
      const refreshToken = secret();
      // One statement, so the three writes succeed or fail together. Each step feeds on the rows
      // of the one before: without the user there is no session and no token.
      const { rows } = await db.query(
        `with person as (update auth.users set last_sign_in_at = now() where id = $1 returning id),
           session as (insert into auth.sessions (user_id) select id from person returning id)
         insert into auth.refresh_tokens (token, session_id) select $2, id from session returning session_id`,
        [account.id, keys.hash(refreshToken)],
      );
      // The account was read before the update, so the new sign-in time is filled in here.
      return grant({ ...account, last_sign_in_at: new Date() }, rows[0]?.session_id, refreshToken);
    },

    /**
     * Swaps a refresh token for its successor. The successor follows from the token, so that a second tab, or a phone
     * that lost the answer, gets the same one again. A spent token that comes back when its successor is spent too
     * and more than a moment has passed was stolen from somebody: the session ends.
     */
    async refresh(refreshToken: string) {
      const spent = keys.hash(refreshToken);
      // The client receives this value; the database gets its hash, hence the second hashing
      // below.
      const successor = keys.hash(`successor:${refreshToken}`);
      // Of two simultaneous requests, the condition "not revoked" lets one win; the other gets no
      // row and goes on to repeated. PostgreSQL runs the insert in next although the final select
      // doesn't read it.
      const swapped = await db.query(
        `with spent as (
           update auth.refresh_tokens set revoked = true, updated_at = now() where token = $1 and not revoked
           returning session_id
         ), session as (
           update auth.sessions set refreshed_at = now() from spent where id = session_id returning id, user_id
         ), next as (insert into auth.refresh_tokens (token, session_id) select $2, id from session)
         select id, user_id, true as welcome from session`,
        [spent, keys.hash(successor)],
      );
      const session = swapped.rows[0] ?? (await repeated(spent, keys.hash(successor)));
      const account = session && (await accounts.byId(session.user_id));
      if (!account) refuse(400, 'refresh_token_not_found', 'Invalid Refresh Token: Refresh Token Not Found');
      admit(account);
      if (!session.welcome) {
        // Has to come before refuse, which throws.
        await db.query('delete from auth.sessions where id = $1', [session.id]);
        refuse(400, 'refresh_token_already_used', 'Invalid Refresh Token: Already Used');
      }
      return grant(account, session.id, successor);
    },

    /** Who asks. A signed-out session is refused here although its access token has not run out. */
    async current(call: Call): Promise<{ account: Account; session: string }> {
      const claims = readable(call);
      if (!claims.sub) refuse(403, 'bad_jwt', 'invalid claim: missing sub claim');
      const account = await accounts.byId(claims.sub);
      if (!account) refuse(403, 'user_not_found', 'User from sub claim in JWT does not exist');
      const { rows } = await db.query('select id from auth.sessions where id = $1 and user_id = $2', [
        claims.session_id,
        account.id,
      ]);
      if (!rows[0]) refuse(403, 'session_not_found', 'Session from session_id claim in JWT does not exist');
      return { account, session: rows[0].id };
    },

    /** Ends this session, the account's others, or all of them. */
    async close(account: Account, session: string, scope: string) {
      if (!['local', 'others', 'global'].includes(scope))
        refuse(400, 'validation_failed', `Unsupported logout scope "${scope}"`);
      // With sessions A, B and C, and A the current one, local deletes A, others deletes B and C,
      // and global, the else branch, deletes all three.
      await db.query(
        `delete from auth.sessions
         where user_id = $1 and case $3 when 'local' then id = $2 when 'others' then id <> $2 else true end`,
        [account.id, session, scope],
      );
    },
  };
}
export type Sessions = ReturnType<typeof sessions>;

function readable(call: Call) {
  try {
    return call.caller;
  } catch (error) {
    // A Refusal from reading the caller becomes the bad_jwt answer; other errors pass through
    // unchanged.
    if (!(error instanceof Refusal)) throw error;
    refuse(403, 'bad_jwt', 'invalid JWT: unable to parse or verify signature, or the token is expired');
  }
}
