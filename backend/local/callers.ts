import { createHash, randomBytes } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';
import pg from 'pg';

/**
 * Callers' statements run on connections of this role, which can become a guest, a user or the operator and nothing
 * else. On the owner's connection, a statement that puts its role off would be the superuser's.
 */
const LOGIN = 'nuvato_gateway';
const TRIES = 5;

/** Roles belong to the whole server, so all backends on it must arrive at one password: it follows from the owner's. */
export function loginOf(ownerUrl: string): URL {
  const url = new URL(ownerUrl);
  const secret = url.password || url.searchParams.get('password') || process.env.PGPASSWORD || randomBytes(32);
  url.searchParams.set('user', LOGIN);
  url.searchParams.set('password', createHash('sha256').update(secret).digest('hex'));
  // Without a name of its own the database would be the one called like the user.
  if (url.pathname.length < 2) url.pathname = `/${new pg.Client(ownerUrl).database}`;
  return url;
}

/** Sees to it that the role can log in. Other backends on the server may be doing the same right now. */
export async function admit(callers: pg.Pool, owner: pg.Pool, login: URL) {
  for (let tries = 1; ; tries++) {
    try {
      if (tries > 1)
        await owner.query(`do $$ begin
          if not exists (select from pg_roles where rolname = '${LOGIN}') then create role ${LOGIN}; end if;
          alter role ${LOGIN} login noinherit password '${login.searchParams.get('password')}';
          grant anon, authenticated, service_role to ${LOGIN};
        end $$`);
      return void (await callers.query('select'));
    } catch (error) {
      if (tries === TRIES) throw error;
      await pause(50 * (tries - 1));
    }
  }
}
