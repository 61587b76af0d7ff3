import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const runsOf = (job: string) =>
  rows('select count, error, ended_at >= started_at as ended from timed_job_runs where job = $1 order by id', job);
const due = async () => (await rows('select name from due_jobs order by name')).map(({ name }) => name);

beforeAll(async () => {
  backend = await testBackend();
  await backend.db.query(`
    create table chores (id int primary key, done_in xid8, check (id <> 13 or done_in is null));
    create function do_chores() returns integer language sql as $$
      with done as (
        update chores set done_in = pg_current_xact_id()
        where id in (select id from chores where done_in is null order by id limit 4) returning id
      ) select count(*)::int from done $$;
    create function break_down() returns integer language sql as 'select 1 / 0';
    delete from timed_jobs where name <> 'delete-left-files';
    insert into timed_jobs (name, every) values ('break_down', '1 hour'), ('do_chores', '1 hour')`);
});
beforeEach(() => backend.db.query('truncate timed_job_runs, chores; insert into chores select generate_series(1, 10)'));
afterAll(() => backend.close());

test('a job is called until it answers 0, each batch in its own transaction, and its run is logged', async () => {
  expect(await backend.runJob('do_chores')).toBe(10);
  expect(await rows('select count(distinct done_in) from chores')).toEqual([{ count: 3 }]);
  expect(await runsOf('do_chores')).toEqual([{ count: 10, error: null, ended: true }]);
});

test('a batch that fails is undone and logged; those before it stay', async () => {
  await rows('insert into chores select generate_series(11, 14)');
  await expect(backend.runJob('do_chores')).rejects.toThrow('23514');
  expect(await rows('select count(done_in) from chores')).toEqual([{ count: 12 }]);
  expect(await runsOf('do_chores')).toEqual([{ count: 12, error: expect.stringContaining('chores'), ended: true }]);
});

test('a second runner leaves a running job alone, and takes over from one that died', async () => {
  let first: Promise<number | null> | undefined;
  await backend.db.as({ role: 'service_role' }, async (run) => {
    await run('select from chores where id = 5 for update');
    first = backend.runJob('do_chores');
    await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
    expect(await backend.runJob('do_chores')).toBeNull();
  });
  expect(await first).toBe(10);

  await rows(`select begin_job_run('do_chores')`);
  expect(await backend.runJob('do_chores')).toBeNull();
  await rows(`update timed_job_runs set last_batch_at = now() - interval '31 seconds'`);
  await backend.db.as({ role: 'service_role' }, async (run) => {
    await run('select from timed_job_runs where ended_at is null for update'); // as a long batch does
    expect(await backend.runJob('do_chores')).toBeNull();
  });
  expect(await backend.runJob('do_chores')).toBe(0);
  expect((await runsOf('do_chores')).map(({ error }) => error)).toEqual([null, expect.stringMatching(/stopped/), null]);
});

test('a job that waits for a row in vain makes room for the others', async () => {
  await backend.db.as({ role: 'service_role' }, async (run) => {
    await run('select from chores where id = 5 for update');
    await expect(backend.runJob('do_chores')).rejects.toThrow('55P03');
  });
  expect(await runsOf('do_chores')).toMatchObject([{ count: 4, ended: true }]);
});

test('a long job holds up no frequent one, and what the other line has done is not done again', async ({
  onTestFinished,
}) => {
  await rows(`
    create function ring() returns integer language sql as 'select 0';
    insert into timed_jobs (name, every) values ('ring', '1 minute')`);
  onTestFinished(() => rows(`delete from timed_jobs where name = 'ring'`).then(() => undefined));
  let all: Promise<unknown> | undefined;
  await backend.db.as({ role: 'service_role' }, async (run) => {
    await run('select from chores where id = 5 for update');
    all = rows('call run_due_jobs()');
    await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
    await rows('call run_due_jobs(p_only_frequent => true)');
    expect(await runsOf('ring')).toEqual([{ count: 0, error: null, ended: true }]);
  });
  await all;
  expect(await runsOf('do_chores')).toEqual([{ count: 10, error: null, ended: true }]);
  expect(await runsOf('ring')).toHaveLength(1);
});

test('what went well is forgotten after a week and a failure after ninety days, but never when a job last ran', async () => {
  await rows(`insert into timed_job_runs (job, started_at, ended_at, error)
    select job, now() - days * interval '1 day', now() - days * interval '1 day', error from (values
      ('do_chores', 100, null), ('break_down', 91, 'x'), ('break_down', 89, 'x'), ('break_down', 8, null), ('break_down', 6, null)
    ) as run (job, days, error)`);
  expect(await rows('select forget_old_job_runs()')).toEqual([{ forget_old_job_runs: 2 }]);
  expect(await rows('select job, error from timed_job_runs order by started_at')).toEqual([
    { job: 'do_chores', error: null },
    { job: 'break_down', error: 'x' },
    { job: 'break_down', error: null },
  ]);
});

test('a job is due after its interval, or when it is asked for', async () => {
  await backend.runJob('do_chores');
  expect(await due()).not.toContain('do_chores');
  await rows(`select run_job_soon('do_chores')`);
  expect(await due()).toContain('do_chores');
  await backend.runJob('do_chores');
  expect(await due()).not.toContain('do_chores');
  await rows(`update timed_job_runs set started_at = started_at - interval '1 hour'`);
  expect(await due()).toContain('do_chores');
});

test('only the secret key starts an edge job', async () => {
  const admin = await backend.as('admin@nuvato.test');
  for (const who of [backend.guest(), admin])
    expect((await who.functions.invoke('delete-left-files')).error?.context.status).toBe(403);
  expect(await runsOf('delete-left-files')).toEqual([]);
});

test('the local backend runs what is due, and a failure stops no other job', async () => {
  await rows(`insert into timed_jobs values ('never-deployed', 'edge', '1 hour')`);
  await backend.startJobs();
  await vi.waitFor(async () =>
    expect(await rows('select job, count, error from timed_job_runs where ended_at is not null order by job')).toEqual([
      { job: 'break_down', count: 0, error: '22012: division by zero' },
      { job: 'delete-left-files', count: 0, error: null },
      { job: 'do_chores', count: 10, error: null },
      { job: 'never-deployed', count: 0, error: expect.stringContaining('404') },
    ]),
  );
  backend.stopJobs();
});

test('every registered job runs to its end on the seed', async ({ onTestFinished }) => {
  // The backend of the other tests has lost the real jobs.
  const seeded = await testBackend();
  onTestFinished(() => seeded.close());
  const jobs = (await seeded.db.query('select name from timed_jobs order by name')).rows;
  expect(jobs).toContainEqual({ name: 'renew_due_places' });
  for (const { name } of jobs) await expect.soft(seeded.runJob(name), name).resolves.toBeTypeOf('number');
});
