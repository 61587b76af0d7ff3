import { bodyOf } from './bodyOf.ts';
import { asCaller } from './project.ts';

const SUPABASE_URL = Deno.env.get('SUPABASE_URL');

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};

/** A photo's bytes; null where it can't be fetched. */
export const fetchPhoto = (url: string): Promise<ArrayBuffer | null> =>
  fetch(url, { signal: AbortSignal.timeout(10_000) })
    .then((reply) => (reply.ok ? reply.arrayBuffer() : null))
    .catch(() => null);

/**
 * Serves a check of the photos of the caller's own rental listing. Their addresses are read from the database, never from
 * the request, or anybody could have any address fetched, or put a finding on another's listing.
 */
export function servePhotoCheck(check: (itemId: string, photos: string[]) => Promise<{ ok: boolean; error?: string }>) {
  Deno.serve(async (request) => {
    if (request.method === 'OPTIONS') return new Response(null, { headers });
    const { item_id = null } = await bodyOf(request);
    const reply = await fetch(`${SUPABASE_URL}/rest/v1/rpc/rental_own_photos`, {
      method: 'POST',
      headers: asCaller(request),
      body: JSON.stringify({ p_item_id: item_id }),
    });
    const own = await reply.json();
    if (own.ok) return Response.json(await check(String(item_id), own.photos), { headers });
    const [error, status] = own.error === 'too_many_requests' ? [own.error, 429] : ['not_found', 404];
    return Response.json({ ok: false, error }, { status, headers });
  });
}
