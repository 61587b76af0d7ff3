// Scores a message that the caller has sent. The words are read from the database, never taken from the request, or
// anybody could put abuse into another's mouth. A finding is a row for admins: nothing is hidden, nobody reported.
import { bodyOf } from '../_shared/bodyOf.ts';
import { asCaller, rpc } from '../_shared/project.ts';
import { ABUSE } from './abuse.ts';

// TOXICITY_URL takes {text} and answers {score} from 0 to 1.
const { SUPABASE_URL, TOXICITY_URL, TOXICITY_KEY = '' } = Deno.env.toObject();
const FINDING_FROM = 0.7;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};

const post = (url: string, signed: Record<string, string>, body: object) =>
  fetch(url, {
    method: 'POST',
    headers: { ...signed, 'content-type': 'application/json' },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(10_000),
  }).then((reply) => (reply.ok ? reply.json() : null));

async function scoreOf(text: string) {
  const answer = TOXICITY_URL
    ? await post(TOXICITY_URL, { authorization: `Bearer ${TOXICITY_KEY}` }, { text }).catch(() => null)
    : null;
  return typeof answer?.score === 'number'
    ? { score: Math.min(answer.score, 1), foundBy: 'service' }
    : { score: ABUSE.test(text) ? 1 : 0, foundBy: 'word_list' };
}

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const { module = null, message_id = null } = await bodyOf(request);
  const message = await post(`${SUPABASE_URL}/rest/v1/rpc/chat_own_message`, asCaller(request), {
    p_module: module,
    p_message_id: message_id,
  });
  if (!message) return Response.json({ ok: false, error: 'not_found' }, { status: 404, headers });

  const { score, foundBy } = await scoreOf(message.text ?? '');
  if (score >= FINDING_FROM)
    await rpc('chat_add_finding', {
      p_kind: message.kind,
      p_message_id: message_id,
      p_score: score,
      p_found_by: foundBy,
    });
  // The score stays here: with it a sender could try out what passes.
  return Response.json({ ok: true }, { headers });
});
