// The address of a private file, made to show it for a moment. Whether the caller may see it the upload worker finds out.
const WORKER = Deno.env.get('R2_WORKER_URL')?.replace(/\/$/, '');
const PRIVATE = /\/(verification-media|job-documents|hire-chat-media)\/.+/;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const { url } = await request.json();
  const [file] = PRIVATE.exec(URL.canParse(url) ? new URL(url).pathname : '') ?? [];
  if (!file) return Response.json({ error: 'not_a_private_file' }, { status: 400, headers });
  // Never to the given host: the caller's sign-in goes along.
  const reply = await fetch(`${WORKER}${file}`, {
    method: 'POST',
    headers: { authorization: request.headers.get('authorization') ?? '' },
  });
  const link = await reply.json();
  if (!link.url) return Response.json({ error: link.error }, { status: reply.status, headers });
  return Response.json({ url: `${url.split('?')[0]}${new URL(link.url).search}` }, { headers });
});
