import type { SupabaseClient } from '@supabase/supabase-js';
import type { TestBackend } from '../../../local/testing';

/** One of the seed's people, signed in. The client is untyped, as tests add tables of their own. */
export async function signedIn(backend: TestBackend, handle: string) {
  const client = (await backend.as(`${handle}@nuvato.test`)) as SupabaseClient;
  const id = (await client.auth.getUser()).data.user?.id as string;
  /** Answers what the procedure answers; a raised refusal as `{ error }`. */
  async function call(name: string, parameters: object = {}) {
    const { data, error } = await client.rpc(name, parameters);
    return error ? { error: error.message } : data;
  }
  return { id, client, call };
}
export type Person = Awaited<ReturnType<typeof signedIn>>;
