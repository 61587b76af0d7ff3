import type { Context } from './backend';

const LOOK_EVERY_MS = 1000;
/** A long job holds up its own line only. */
const LINES = {
  'running what is due': 'call public.run_due_jobs()',
  'running what is due often': 'call public.run_due_jobs(p_only_frequent => true)',
};

/** What `pg_cron` does on a hosted project. Runs are kept apart and logged by the database, in `timed_job_runs`. */
export function jobRunner(context: Context) {
  const { db, keys } = context;
  const underWay = new Set<string>();
  let clock: NodeJS.Timeout | undefined;

  async function runInEdge(name: string): Promise<number | null> {
    const reply = await fetch(`${context.url}/functions/v1/${name}`, {
      method: 'POST',
      headers: { apikey: keys.secretKey },
    });
    if (reply.ok) return ((await reply.json()) as { run: number | null }).run;
    // A function that did not even start has logged nothing, and would be due again at once.
    const { rows } = await db.query('select public.begin_job_run($1) as run', [name]);
    const run = rows[0]?.run;
    await db.query('select public.end_job_run($1, $2)', [run, `${reply.status}: ${await reply.text()}`]);
    return run;
  }

  async function unlessUnderWay(what: string, work: () => Promise<unknown>) {
    if (underWay.has(what)) return;
    underWay.add(what);
    await work().catch((error) => clock && console.error(`[jobs] ${what}:`, error));
    underWay.delete(what);
  }

  async function startDueJobs() {
    const { rows } = await db.query('select name, runs_in from public.due_jobs');
    for (const { name, runs_in } of rows) {
      if (runs_in === 'edge') void unlessUnderWay(name, () => runInEdge(name));
      else for (const [line, sql] of Object.entries(LINES)) void unlessUnderWay(line, () => db.query(sql));
    }
  }

  return {
    /** Runs a job now, due or not, and answers its count: null while another runner has it. Throws what it failed with. */
    async run(name: string): Promise<number | null> {
      const [job] = (await db.query('select runs_in from public.timed_jobs where name = $1', [name])).rows;
      if (!job) throw new Error(`There is no job "${name}" in timed_jobs.`);
      const id =
        job.runs_in === 'edge'
          ? await runInEdge(name)
          : (await db.query('call public.run_job($1)', [name])).rows[0]?.run_id;
      const [run] = (await db.query('select count, error from public.timed_job_runs where id = $1', [id])).rows;
      if (run?.error) throw new Error(`The job ${name} failed: ${run.error}`);
      return run?.count ?? null;
    },
    /** From now on runs whatever is due, if the definition has jobs at all. */
    async start() {
      const { rows } = await db.query(`select from pg_views where schemaname = 'public' and viewname = 'due_jobs'`);
      if (!rows.length) return;
      clock ??= setInterval(() => unlessUnderWay('looking for what is due', startDueJobs), LOOK_EVERY_MS).unref();
    },
    stop() {
      clearInterval(clock);
      clock = undefined;
    },
  };
}
