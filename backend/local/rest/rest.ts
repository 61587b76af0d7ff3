/*
 * Answers each HTTP call with one SQL statement. The call is read into a request, its shape picks
 * a plan, and the plan names the values that go in as parameters. The statement runs as the
 * caller, and its result is checked against the plan before it becomes a reply. The plans are the
 * state that calls share, and they hold for one schema object only.
 */
import type { Context } from '../backend';
import type { Catalog } from '../catalog';
import type { Result } from '../database';
import type { Call, Reply, Service } from '../http';
import { withFilesAt } from '../uploads';
import { answerTo, refusal } from './errors';
import { type Plan, planOf } from './plan';
import { type Request, readRequest } from './request';

const MOST_PLANS = 2000;
/** Secrets, and what only a proxy may say: there is none before this gateway, so the caller has made it up. */
const WITHHELD = /^(authorization|apikey|forwarded|x-forwarded-.*|x-real-ip|cf-.*)$/;

/** Tables, views and procedures over HTTP, in the dialect of PostgREST. */
export function restService({ db }: Context, catalog: Catalog): Service {
  let plans = new Map<string, Plan>();
  let { schema } = catalog;

  function planFor(request: Request): Plan {
    // The schema is compared by identity: a new object in the catalog drops all plans at once, and
    // so does reaching the limit.
    if (schema !== catalog.schema || plans.size >= MOST_PLANS) {
      schema = catalog.schema;
      plans = new Map();
    }
    // Requests of one shape share a plan, so it may hold numbers of values but no value itself.
    const known = plans.get(request.shape);
    if (known) return known;
    const plan = planOf(schema, request);
    plans.set(request.shape, plan);
    return plan;
  }

  return async (call) => {
    const { caller } = call;
    const request = await readRequest(call);
    const plan = planFor(request);
    // Numbers start at 1: if `takes` is [3, 1], `$1` gets values[2] and `$2` gets values[0].
    const values = plan.takes.map((number) => request.values[number - 1]);
    const plain = request.reads && !request.procedure;
    const setting = { readOnly: plan.readOnly, headers: plain ? '' : headersOf(call) };
    const { origin } = call.url;
    try {
      // Here the reply is built inside the callback, so a refusal from it is thrown before `db.as`
      // has finished.
      if (plan.conditional)
        return await db.as(caller, async (run) => reply(request, plan, await run(plan.sql, values), origin), setting);
      return reply(request, plan, await db.once(caller, plan.sql, values, setting), origin);
    } catch (error) {
      throw answerTo(error, caller.role);
    }
  };
}

/** For procedures and triggers that want to know where a request comes from; who asks, they know from the claims. */
function headersOf({ raw: { headers, socket } }: Call): string {
  const told = Object.entries(headers).filter(([name]) => !WITHHELD.test(name));
  return JSON.stringify({ ...Object.fromEntries(told), 'x-forwarded-for': socket.remoteAddress });
}

function reply(request: Request, plan: Plan, result: Result, origin: string): Reply {
  // A change that returns no rows has only its row count to tell.
  const { body = null, found = result.rowCount ?? 0, total = plan.total ? found : undefined } = result.rows[0] ?? {};
  if (plan.single && found !== 1)
    throw refusal(406, {
      code: 'PGRST116',
      message: 'Cannot coerce the result to a single JSON object',
      details: `The result contains ${found} rows`,
    });
  if (found > plan.most)
    throw refusal(400, {
      code: 'PGRST124',
      message: 'Query result exceeds max-affected preference constraint',
      details: `The query affects ${found} rows`,
    });
  const offset = plan.offset ? Number(request.values[plan.offset - 1]) : 0;
  // Without a total the comparison is false and nothing is refused.
  if (offset > total)
    throw refusal(416, {
      code: 'PGRST103',
      message: 'Requested range not satisfiable',
      details: `An offset of ${offset} was requested, but there are only ${total} rows.`,
    });
  // With offset 20, 10 rows found and a total of 35, the range is `20-29/35` and a 200 becomes
  // 206. A status set by a procedure goes first; an empty one counts as none.
  return {
    status: Number(result.rows[0]?.status) || (plan.status === 200 && found < total ? 206 : plan.status),
    headers: {
      'content-type': 'application/json; charset=utf-8',
      'content-range': `${found ? `${offset}-${offset + found - 1}` : '*'}/${total ?? '*'}`,
    },
    body: plan.rows ? withFilesAt(origin, plan.single ? body.slice(1, -1) : body) : null,
  };
}
