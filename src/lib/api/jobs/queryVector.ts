import { supabase } from '../../supabase';

const asked = new Map<string, Promise<string>>();

const normaliseQuery = (text: unknown) =>
  String(text ?? '')
    .trim()
    .replace(/\s+/g, ' ')
    .toLowerCase()
    .slice(0, 80);

async function embed(q: string): Promise<string> {
  const { data } = await supabase.functions.invoke<{ status?: string }>('embed-query', { body: { q } });
  return data?.status || 'error';
}

/** Has the backend learn what a search text means. Only the caller that made it do so gets "created". */
export function v3EnsureQueryVector(query: unknown): Promise<string> {
  const q = normaliseQuery(query);
  if (q.length < 4) return Promise.resolve('invalid');
  const known = asked.get(q);
  if (known) return known;

  const request = embed(q).catch(() => 'error');
  asked.set(
    q,
    request.then((status) => {
      if (status === 'error') asked.delete(q);
      return status === 'created' ? 'cached' : status;
    }),
  );
  return request;
}
