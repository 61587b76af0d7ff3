import { hasSecretKey, rpc } from './project.ts';

/**
 * Makes an edge function a timed job: `name` is its folder and its row in `timed_jobs`. `batch` does one batch and
 * answers how many things it dealt with; it is called until that is 0. What it throws goes into the run log.
 */
export function serveJob(name: string, batch: () => Promise<number>) {
  Deno.serve(async (request) => {
    if (!(await hasSecretKey(request))) return Response.json({ error: 'forbidden' }, { status: 403 });
    const run = await rpc<number | null>('begin_job_run', { p_job: name });
    if (run === null) return Response.json({ run });
    let failure: string | null = null;
    try {
      let goesOn = true;
      while (goesOn) goesOn = await rpc<boolean>('count_job_batch', { p_run: run, p_count: await batch() });
    } catch (error) {
      failure = String(error);
    }
    await rpc('end_job_run', { p_run: run, p_error: failure });
    return Response.json({ run });
  });
}
