import pg from 'pg';
import { type Figure, seconds } from '../figure';

const LONGEST_MS = 10_000;
/** So long each job goes on with the next batch, as long as it finds something to do. */
const PATIENCE_MS = 20_000;

/** 700 scouts have posted 30,000 places in a month. Of every fifth mostly the same dozen people approve what they post. */
const POSTS = `
  create temp table resident as
  select id, (row_number() over (order by id))::integer as n from profiles
  where home_city_id = 'prayagraj' and verification_level = 2 and not is_banned limit 20000;
  create unique index on resident (n);
  create temp table post as
  select gen_random_uuid() as id, scout, random() * interval '30 days' as age
  from (select 1 + floor(700 * random() ^ 1.5)::integer as scout from generate_series(1, 30000)) as posted;
  insert into contribution_points (user_id, module, item_id, city_id, action_type, points, created_at)
  select resident.id, 'discover', post.id, 'prayagraj', 'discover_pioneer_approved', 50, now() - age
  from post join resident on n = scout;
  with vote as materialized (
    select post.id, age, case
      when scout % 5 = 0 and random() < 0.9 then 1000 + scout * 12 + floor(12 * random()) else 1 + floor(20000 * random() ^ 2)
    end::integer as voter
    from post, generate_series(1, 5)
  )
  insert into item_reviews (module, item_id, reviewer_id, vote, weight, is_local, was_correct, created_at)
  select 'discover', vote.id, resident.id, 'approve', 3, true, true, now() - age
  from vote join resident on n = voter on conflict do nothing`;

/** Last month 20,000 people have earned points, and now it is shared. */
const MONTH = `
  update app_config set value = '0' where key = 'pool_pay_after_days';
  delete from pool_shares where month_key = india_month(india_month_start() - interval '1 day');
  insert into contribution_points (user_id, module, item_id, city_id, action_type, points, month_key)
  select id, 'discover', gen_random_uuid(), 'prayagraj', 'discover_review', 5 + n % 50, india_month(india_month_start() - interval '1 day')
  from resident;
  insert into city_pools (city_id, month_key, recurring_paise)
  values ('prayagraj', india_month(india_month_start() - interval '1 day'), 100000000)
  on conflict (city_id, month_key) do update
  set recurring_paise = excluded.recurring_paise, returned_paise = 0, closed_at = null, distributed_at = null;
  update wallets set balance_paise = balance_paise + case system_key when 'ADMIN_MONEY' then 1000000000 else -1000000000 end
  where system_key in ('ADMIN_MONEY', 'OUTSIDE_MONEY')`;

/** Which of the database's timed jobs holds up the others, by a single batch of more than ten seconds. */
export async function timeJobs(database: string): Promise<Figure[]> {
  const db = new pg.Client({ connectionString: database, options: '-c search_path=public,extensions' });
  await db.connect();
  try {
    await db.query('set session_replication_role = replica');
    await db.query(POSTS);
    await db.query(MONTH);
    await db.query('reset session_replication_role');
    await db.query('analyze');
    // The month is shared before it is paid.
    const order = `name = 'pay_pool_shares', name`;
    const { rows: jobs } = await db.query(`select name from timed_jobs where runs_in = 'database' order by ${order}`);
    const longest: { name: string; ms: number }[] = [];
    for (const { name } of jobs) longest.push({ name, ms: await longestBatch(db, name) });
    longest.sort((one, other) => other.ms - one.ms);
    const late = longest.filter(({ ms }) => ms > LONGEST_MS);
    const aim = `${seconds(LONGEST_MS, 0)} or less`;
    const [slowest] = longest;
    return [
      ...late.map(({ name, ms }) => ({
        what: `A batch of the timed job ${name}`,
        found: seconds(ms),
        aim,
        met: false,
      })),
      {
        what: `Of ${jobs.length} timed jobs, with a batch that takes too long`,
        found: `${late.length}`,
        aim: `none; the longest took ${seconds(slowest?.ms ?? 0)}, in ${slowest?.name}`,
        met: late.length === 0,
      },
    ];
  } finally {
    await db.end();
  }
}

/** Each batch in a transaction of its own, as `run_job` does. */
async function longestBatch(db: pg.Client, name: string): Promise<number> {
  let longest = 0;
  for (const end = performance.now() + PATIENCE_MS; performance.now() < end; ) {
    const start = performance.now();
    const { rows } = await db.query(`select set_config('nuvato.timed_job', $1, true), public."${name}"() as count`, [
      name,
    ]);
    longest = Math.max(longest, performance.now() - start);
    if (!rows[0]?.count) break;
  }
  return longest;
}
