// Learns which roles a search text means, so that "my tap is leaking" finds plumbers. Without the outside service it
// answers "unavailable", and searches go by words alone.
import { bodyOf } from '../_shared/bodyOf.ts';
import { asCaller, rpc } from '../_shared/project.ts';

// EMBED_URL takes {texts} and answers {vectors}, one for each text.
const { SUPABASE_URL, EMBED_URL, EMBED_KEY = '' } = Deno.env.toObject();
const NEAR_FROM = 0.5;
const MOST_ROLES = 3;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};
const answer = (status: string, code = 200) => Response.json({ status }, { status: code, headers });

/** By a role's names, for as long as this instance lives. */
const roleVectors = new Map<string, number[]>();

async function embed(url: string, texts: string[]): Promise<number[][]> {
  const reply = await fetch(url, {
    method: 'POST',
    headers: { authorization: `Bearer ${EMBED_KEY}`, 'content-type': 'application/json' },
    body: JSON.stringify({ texts }),
    signal: AbortSignal.timeout(10_000),
  });
  const { vectors } = await reply.json();
  if (vectors?.length !== texts.length) throw new Error(`The embedding service answered ${reply.status}.`);
  return vectors;
}

const cosine = (a: number[], b: number[]) =>
  a.reduce((sum, value, index) => sum + value * (b[index] ?? 0), 0) / (Math.hypot(...a) * Math.hypot(...b));

async function rolesMeantBy(url: string, query: string): Promise<string[]> {
  const roles = await rpc<Record<string, string>>('job_role_names');
  const missing = Object.values(roles).filter((names) => !roleVectors.has(names));
  const [asked = [], ...vectors] = await embed(url, [query, ...missing]);
  for (const [index, names] of missing.entries()) roleVectors.set(names, vectors[index] ?? []);
  return Object.entries(roles)
    .map(([role, names]) => ({ role, nearness: cosine(asked, roleVectors.get(names) ?? []) }))
    .filter(({ nearness }) => nearness >= NEAR_FROM)
    .sort((a, b) => b.nearness - a.nearness)
    .slice(0, MOST_ROLES)
    .map(({ role }) => role);
}

/** The service is paid by the call, so each caller has a share. */
async function mayAsk(request: Request): Promise<boolean> {
  const reply = await fetch(`${SUPABASE_URL}/rest/v1/rpc/job_may_teach_query`, {
    method: 'POST',
    headers: asCaller(request),
    body: '{}',
  });
  return (await reply.json())?.ok === true;
}

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const { q } = await bodyOf(request);
  const query = typeof q === 'string' ? q.trim().replace(/\s+/g, ' ').toLowerCase().slice(0, 80) : '';
  if (query.length < 4) return answer('invalid');
  if (!EMBED_URL) return answer('unavailable');
  try {
    if (await rpc('job_learn_query', { p_query: query })) return answer('cached');
    if (!(await mayAsk(request))) return answer('unavailable');
    await rpc('job_learn_query', { p_query: query, p_roles: await rolesMeantBy(EMBED_URL, query) });
    return answer('created');
  } catch (error) {
    console.error(error);
    return answer('error', 502);
  }
});
