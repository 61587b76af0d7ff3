// Two days without the clock: what came due in between happens once, and to nobody unheard.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

const PATIENCE = 300_000;
const PLACE = '73000000-0000-4000-8000-000000000001';

let backend: TestBackend;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
beforeAll(async () => {
  backend = await testBackend();
}, PATIENCE);
afterAll(() => backend.close());

/** All at once, as when the clock ticks again. */
async function runAllJobs() {
  for (const { name } of await rows('select name from due_jobs order by last_started_at nulls first, name'))
    await backend.runJob(name);
}

/** All that has happened lies two days further back, and nothing ran meanwhile. */
async function loseTwoDays() {
  const moves = await rows(`
    select format('update public.%I set %s', relname, string_agg(
      format('%1$I = %1$I - %2$s', attname, case atttypid when 'date'::regtype then '2' else 'interval ''2 days''' end), ', '
    )) as text
    from pg_class join pg_attribute on attrelid = pg_class.oid and attnum > 0 and not attisdropped
    where relnamespace = 'public'::regnamespace and relkind = 'r' and attgenerated = '' and attidentity = ''
      and (atttypid = 'timestamptz'::regtype or atttypid = 'date'::regtype and attname !~ 'month|dob|birth')
    group by relname`);
  await rows(`do $$ begin
    set local session_replication_role = replica;
    ${moves.map(({ text }) => text).join('; ')};
  end $$`);
}

/** Agreed deals, and requests that wait for an owner's answer. */
const running = async () =>
  (
    await rows(`select deal_id as id from running_deals union select id from rental_requests where status = 'pending'`)
  ).map(({ id }) => id);

test(
  'after two days without the clock nobody loses a deal unheard, pays twice or hears forty pushes',
  async () => {
    await runAllJobs();
    await runAllJobs();
    await rows(
      `insert into places (id, city_id, category_id, place_name, short_description, pioneer_id, poster_type, status, subscription_end)
      select $1, 'prayagraj', 'clinic', 'Due', 'x', id, 'owner', 'live', now() + interval '30 hours' from profiles
      where handle = 'vikram_singh'`,
      PLACE,
    );
    await rows(`select ledger_move('rich', system_wallet('ADMIN_NC'), user_wallet(pioneer_id), 1000, 'test') from places
      where id = '${PLACE}'`);
    const [phone] = await rows('select user_id, token from push_tokens order by token limit 1');
    await rows(
      `select notify($1, 'jobs', 'job_invite', 'Work ' || n, p_awaited => true) from generate_series(1, 40) as n`,
      phone?.user_id,
    );
    const heard = (await backend.pushes(phone?.token)).length;
    // Asked just now, they end within the two days.
    const asked = await rows(`update rental_requests set created_at = now(), reminded_of = null, reminded_at = null
      where status = 'pending' returning id`);
    const before = await running();
    expect([asked.length > 0, before.length > 5]).toEqual([true, true]);

    await loseTwoDays();
    await runAllJobs();
    await runAllJobs();

    const left = new Set(await running());
    const lost = before.filter((id) => !left.has(id));
    const unheard = await rows(
      `select id from (
        select id, reminded_at from rental_requests
        union all select id, reminded_at from marketplace_offers
        union all select id, reminded_at from job_engagements
      ) as deal
      where id = any ($1) and (reminded_at is null or reminded_at > now() - interval '20 hours')`,
      lost,
    );
    expect(unheard).toEqual([]);
    expect(
      await rows(
        `select subscription_months::int as months, subscription_end > now() as runs,
          (select count(*)::int from wallet_transactions where related_id = places.id::text) as paid
        from places where id = $1`,
        PLACE,
      ),
    ).toEqual([{ months: 1, runs: true, paid: 1 }]);
    expect((await backend.pushes(phone?.token)).length - heard).toBeLessThan(5);
    await rows(`select notify($1, 'jobs', 'job_invite', 'Work today', p_awaited => true)`, phone?.user_id);
    await backend.runJob('send-push');
    expect((await backend.pushes(phone?.token)).at(-1)).toMatchObject({ title: 'Work today' });
  },
  PATIENCE,
);
