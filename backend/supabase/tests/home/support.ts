import { afterAll, beforeAll } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

type Answer = { ok?: boolean; error?: string; id: string; [field: string]: unknown };

/** A backend for all tests of a file, and the seed's people to call it. They are named by their mail address's first part. */
export function homeBackend() {
  let backend: TestBackend;
  const clients = new Map<string, ReturnType<TestBackend['as']>>();
  beforeAll(async () => {
    backend = await testBackend();
  });
  afterAll(() => backend.close());

  const sql = async (text: string, values: unknown[] = []) => (await backend.db.query(text, values)).rows;
  return {
    sql,
    idOf: async (who: string) =>
      String((await sql('select id from auth.users where email = $1', [`${who}@nuvato.test`]))[0]?.id),
    /** A raised refusal comes back like an answered one, by its code. */
    async call<Reply = Answer>(who: string, name: string, args: object = {}): Promise<Reply> {
      if (who !== 'guest' && !clients.has(who)) clients.set(who, backend.as(`${who}@nuvato.test`));
      const client = (await clients.get(who)) ?? backend.guest();
      const { data, error } = await client.rpc(name as never, args as never);
      return (error ? { ok: false, error: error.message.split(':')[0] } : data) as Reply;
    },
  };
}
