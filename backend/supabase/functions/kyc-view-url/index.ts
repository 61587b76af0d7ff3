// The address of a private file, made to show it for a moment. Whether the caller may see it the upload worker finds out.
import { bodyOf } from '../_shared/bodyOf.ts';

const WORKER = Deno.env.get('R2_WORKER_URL')?.replace(/\/$/, '');
const PRIVATE = /\/(verification-media|job-documents|hire-chat-media)\/.+/;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const { url } = await bodyOf(request);
  const [file] = PRIVATE.exec(typeof url === 'string' && URL.canParse(url) ? new URL(url).pathname : '') ?? [];
  if (!file) return Response.json({ error: 'not_a_private_file' }, { status: 400, headers });
  // The given host is neither asked nor answered: it would get the caller's sign-in, or the token for the file.
  const reply = await fetch(`${WORKER}${file}`, {
    method: 'POST',
    headers: { authorization: request.headers.get('authorization') ?? '' },
  });
  const link = await reply.json();
  if (!link.url) return Response.json({ error: link.error }, { status: reply.status, headers });
  return Response.json({ url: link.url }, { headers });
});
