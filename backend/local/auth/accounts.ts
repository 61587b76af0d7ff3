/*
 * Reads and writes the account and identity tables in SQL for the sign-in service, and shapes
 * their rows for the client. The factory holds a database handle and no other state, so each
 * decision rests on what the tables say at that moment. Lookups share one select that brings the
 * identities along. A sign-up, a new password and the last step of an address change put their
 * conditions into the writing statement itself and learn from its result whether they applied. A
 * made-up account passes through the same shaping as a stored one, so that both look alike
 * outside.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from '../backend';
import type { Row } from '../database';
import { refuse } from './refuse';

/** A row of auth.users with its identities. */
export type Account = Row;

/**
 * An account without identities gets an empty list here instead of null, because `userRecord` maps
 * over it.
 */
const ACCOUNT = `select u.*, (select coalesce(jsonb_agg(i order by i.created_at), '[]')
  from auth.identities i where i.user_id = u.id) as identities from auth.users u`;
/**
 * Takes the SQL placeholder, such as `$3`, and not the password, which travels as a bound value. A
 * null password gives a null hash.
 */
const hashed = (password: string) => `extensions.crypt(${password}, extensions.gen_salt('bf', 10))`;
/**
 * The stored hash serves as the salt, so equal passwords give equal hashes. Without a stored hash
 * the result is null, neither true nor false, and the statements below count on that. The row's
 * alias must be `u`.
 */
const matches = (password: string) =>
  `u.encrypted_password = extensions.crypt(${password}, nullif(u.encrypted_password, ''))`;

const taken = () => refuse(422, 'email_exists', 'A user with this email address has already been registered');

export function accounts({ db }: Context) {
  // The condition becomes part of the SQL, so it must be fixed text. Anything from a request goes
  // into `values`, numbered from $1.
  const find = async (condition: string, ...values: unknown[]): Promise<Account | undefined> =>
    (await db.query(`${ACCOUNT} where ${condition}`, values)).rows[0];
  const byId = (id: unknown) => find('u.id = $1', id);
  // Only the column is put into lower case, so the caller must pass an address that already is.
  const byEmail = (email: string) => find('lower(u.email) = $1', email);

  /**
   * An account for an address that nobody has confirmed yet, or nothing if somebody has. Any of several sign-ups may have
   * been a stranger's, whose password must not open the account once its owner confirms. So only a password that all of
   * them gave stays, and otherwise the owner sets one.
   */
  async function claim(email: string, data: object, { password = null as string | null, provider = 'email' } = {}) {
    // A new address inserts, an unconfirmed one updates, and a confirmed one fails the last
    // `where` and returns no id. Sign-ups with "first-one" and then "second-one" leave no hash,
    // and a third with "second-one" doesn't bring it back, since nothing is left to match. A
    // provider other than email confirms the address at once.
    const { rows } = await db.query(
      `insert into auth.users as u (email, raw_user_meta_data, encrypted_password, raw_app_meta_data, email_confirmed_at)
       values ($1, $2, ${hashed('$3')},
         jsonb_build_object('provider', $4::text, 'providers', array[$4::text]), case when $4 <> 'email' then now() end)
       on conflict (lower(email)) do update set
         raw_user_meta_data = coalesce(u.raw_user_meta_data, '{}') || excluded.raw_user_meta_data,
         encrypted_password = case when ${matches('$3')} then u.encrypted_password end,
         raw_app_meta_data = excluded.raw_app_meta_data, email_confirmed_at = excluded.email_confirmed_at, updated_at = now()
       where u.email_confirmed_at is null
       returning id`,
      [email, data, password, provider],
    );
    const id = rows[0]?.id;
    if (!id) return;
    await link(id, provider, provider === 'email' ? id : email, { sub: id, email });
    // Read only after the identity is linked, so that the answer contains it.
    return byId(id);
  }

  // Claiming an unconfirmed address again comes here again; the identity it already has stays as
  // it is.
  const link = (id: string, provider: string, providerId: string, data: object) =>
    db.query(
      `insert into auth.identities (user_id, provider, provider_id, identity_data) values ($1, $2, $3, $4)
       on conflict (provider_id, provider) do nothing`,
      [id, provider, providerId, data],
    );

  return {
    byId,
    byEmail,
    claim,
    // Wrong password, unknown address and account without a password all give undefined.
    // Unconfirmed accounts are found too, so the caller has to check for that.
    withPassword: (email: string, password: string) =>
      find(`lower(u.email) = $1 and ${matches('$2')}`, email, password),

    // Merges into what is there, and a key sent as null disappears: {a: 1, b: 2} with {b: null}
    // leaves {a: 1}.
    describe: (account: Account, data: object) =>
      db.query(
        `update auth.users set updated_at = now(),
           raw_user_meta_data = jsonb_strip_nulls(coalesce(raw_user_meta_data, '{}') || $2) where id = $1`,
        [account.id, data],
      ),

    // `is not true` also lets an account through that has no password yet, where the comparison
    // gives null.
    async setPassword(account: Account, password: string) {
      const { rowCount } = await db.query(
        `update auth.users u set encrypted_password = ${hashed('$2')}, updated_at = now()
         where id = $1 and (${matches('$2')}) is not true`,
        [account.id, password],
      );
      if (!rowCount) refuse(422, 'same_password', 'New password should be different from the old password.');
      // What was mailed before is no longer a way in.
      await db.query('delete from auth.one_time_tokens where user_id = $1', [account.id]);
    },

    /** Notes the address that an account shall change to once both addresses have confirmed it. */
    async wantEmail(account: Account, email: string): Promise<Account> {
      // An early answer only. The address can still be taken before both mails are confirmed, so
      // `agreeToChange` checks again.
      if (await byEmail(email)) taken();
      // Emptying the list matters: a consent given to an earlier new address must not count for
      // this one.
      await db.query(
        `update auth.users set email_change = $2, email_change_sent_at = now(), email_change_agreed = '{}' where id = $1`,
        [account.id, email],
      );
      return { ...account, email_change: email };
    },

    confirm: (id: string) =>
      db.query(
        `update auth.users set email_confirmed_at = now(), updated_at = now()
         where id = $1 and email_confirmed_at is null`,
        [id],
      ),

    /** Counts one address's consent to a change, and changes it with the second. False while the other is missing. */
    async agreeToChange(id: string, mail: string, address: string): Promise<boolean> {
      // The new address may have become another one since the mail was sent.
      const { rows } = await db.query(
        `update auth.users set email_change_agreed = array_append(array_remove(email_change_agreed, $2), $2)
         where id = $1 and $3 = lower(case $2 when 'email_change_token_new' then email_change else email end)
         returning cardinality(email_change_agreed) as agreed`,
        [id, mail, address],
      );
      // Each mail counts once, because its name is removed before it is appended: the same link
      // opened twice leaves 1. If the address no longer fits, no row comes back and the answer is
      // false as well.
      if (rows[0]?.agreed !== 2) return false;
      // The right-hand sides read the old row, so `email` receives the new address although the
      // same statement clears it.
      const { rowCount } = await db.query(
        `update auth.users u set email = email_change, email_change = '', email_change_agreed = '{}', email_confirmed_at = now(), updated_at = now()
         where id = $1 and cardinality(email_change_agreed) = 2
           and not exists (select from auth.users where lower(email) = lower(u.email_change))`,
        [id],
      );
      if (!rowCount) taken();
      // A Google identity keeps its old address, by which `withGoogle` goes on finding the
      // account.
      await db.query(
        `update auth.identities i set identity_data = identity_data || jsonb_build_object('email', u.email)
         from auth.users u where u.id = $1 and i.user_id = u.id and provider = 'email'`,
        [id],
      );
      return true;
    },

    /** The account behind a Google sign-in, which proves the address as a mail would. */
    async withGoogle(email: string, name: string): Promise<Account> {
      const known = await find(
        `u.id = (select user_id from auth.identities where provider = 'google' and provider_id = $1)`,
        email,
      );
      if (known) return known;
      // An empty name adds no keys, so it can't overwrite a name that the account already has.
      const data = { email, email_verified: true, ...(name && { full_name: name, name }) };
      const claimed = await claim(email, data, { provider: 'google' });
      if (claimed) return claimed;
      // Reached when the address belongs to a confirmed account. Google joins its list of
      // providers, ["email"] becoming ["email", "google"], while `provider` stays what it was.
      const { rows } = await db.query(
        `update auth.users set raw_app_meta_data = jsonb_set(coalesce(raw_app_meta_data, '{}'), '{providers}',
           coalesce(raw_app_meta_data -> 'providers', '[]') || '"google"') where lower(email) = $1 returning id`,
        [email],
      );
      await link(rows[0]?.id, 'google', email, { sub: email, ...data });
      return (await byEmail(email)) as Account;
    },
  };
}
export type Accounts = ReturnType<typeof accounts>;

/** An account that there isn't, to answer with in place of somebody else's. */
export function stranger(email: string, data: object): Account {
  // One id serves as account, `provider_id` and `sub`, just as `claim` links an email identity.
  const id = randomUUID();
  const now = new Date();
  const times = { created_at: now, updated_at: now };
  const identity = {
    id: randomUUID(),
    user_id: id,
    provider: 'email',
    provider_id: id,
    identity_data: { sub: id, email },
  };
  return {
    id,
    email,
    raw_app_meta_data: { provider: 'email', providers: ['email'] },
    raw_user_meta_data: data,
    identities: [{ ...identity, ...times, email }],
    is_anonymous: false,
    ...times,
  };
}

/**
 * Undefined fields vanish from JSON, so a null column and a key that `stranger` leaves out look
 * the same to the client.
 */
const time = (value: unknown) => (value ? new Date(value as string).toISOString() : undefined);

/** An account as the client knows it. */
export const userRecord = (account: Account) => ({
  id: account.id,
  aud: 'authenticated',
  role: 'authenticated',
  email: account.email ?? '',
  email_confirmed_at: time(account.email_confirmed_at),
  phone: account.phone ?? '',
  phone_confirmed_at: time(account.phone_confirmed_at),
  confirmed_at: time(account.confirmed_at),
  new_email: account.email_change || undefined,
  email_change_sent_at: time(account.email_change_sent_at),
  last_sign_in_at: time(account.last_sign_in_at),
  app_metadata: account.raw_app_meta_data ?? {},
  user_metadata: account.raw_user_meta_data ?? {},
  identities: account.identities.map((identity: Row) => ({
    identity_id: identity.id,
    id: identity.provider_id,
    user_id: identity.user_id,
    identity_data: identity.identity_data,
    provider: identity.provider,
    email: identity.email,
    last_sign_in_at: time(identity.last_sign_in_at),
    created_at: time(identity.created_at),
    updated_at: time(identity.updated_at),
  })),
  created_at: time(account.created_at),
  updated_at: time(account.updated_at),
  is_anonymous: account.is_anonymous,
});
