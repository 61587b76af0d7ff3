import { randomUUID } from 'node:crypto';
import type pg from 'pg';
import { guessCall, ROUNDS } from './guess';
import type { Actor, World } from './world';

/** Ten accounts that somebody has made within ten minutes: half of them have given a number, and so are at level 1. */
export async function gatherCrowd({ db, city }: World): Promise<Actor[]> {
  const crowd: Actor[] = [];
  for (let n = 0; n < 10; n++) {
    const id = randomUUID();
    await db.query(
      `insert into auth.users (id, email, email_confirmed_at) values ('${id}', '${id}@crowd.invalid', now());
       update profiles set verification_level = ${n % 2}, onboarding_completed = true, home_city_id = '${city}' where id = '${id}';
       insert into reward_program_acks (user_id, version) values ('${id}', 1000)`,
    );
    crowd.push({ role: 'authenticated', id, own: [id] });
  }
  return crowd;
}

/** How those stand whom a crowd could harm: how many things are live, how many people are slowed, how well they stand. */
const standing = async (db: pg.Client, crowd: Actor[]) =>
  (
    await db.query(
      `select
         (select count(*)::int from live_items) as live,
         -(select count(*)::int from profiles where chat_under_review(id)) as free,
         (select sum(reputation + trust_rank)::int from profiles where id <> all ($1)) as standing,
         -coalesce((
           select max(notices)::int from (
             select count(*) as notices from notifications where created_at = now() and user_id <> all ($1) group by user_id
           ) as told where notices > 20
         ), 0) as quiet`,
      [crowd.map(({ id }) => id)],
    )
  ).rows[0] as Record<string, number>;

/** Does something as each of them, and answers what is worse afterwards. All of it is undone. */
export async function harmOf(
  world: World,
  crowd: Actor[],
  deeds: (who: Actor) => { sql: string; values?: unknown[] }[],
) {
  const { db } = world;
  await db.query('begin');
  const before = await standing(db, crowd);
  for (const who of crowd) {
    await db.query(
      `set local role ${who.role}; set local request.jwt.claims = '${JSON.stringify({ role: who.role, sub: who.id })}'`,
    );
    for (const { sql, values } of deeds(who)) {
      await db.query('savepoint deed');
      await db.query(sql, values).catch(() => db.query('rollback to savepoint deed'));
    }
  }
  await db.query('reset role');
  const after = await standing(db, crowd);
  await db.query('rollback');
  return Object.keys(before).filter((what) => (after[what] ?? 0) < (before[what] ?? 0));
}

/** Everything that they can call, each thing by all of them: with the same arguments, so that it hits one person. */
export async function tryTogether(world: World, crowd: Actor[]): Promise<string[]> {
  const found = new Set<string>();
  const [first] = crowd;
  if (!first) return [];
  for (const routine of world.routines.filter(({ roles }) => roles.includes('authenticated')))
    for (let round = 0; round < ROUNDS; round++) {
      const { sql, values } = guessCall(world, routine, round);
      // What one of them can't do, or what changes nothing, ten can't either.
      if (
        !(await world.attempt(first, sql, values)).changes.length &&
        !(await world.attempt(crowd[1] as Actor, sql, values)).changes.length
      )
        continue;
      for (const worse of await harmOf(world, crowd, () => [{ sql, values }]))
        found.add(`${routine.name}: less ${worse}`);
    }
  return [...found];
}
