/*
 * Gives the tests short ways to reach one backend, by procedure call under a handle's sign-in or
 * by direct SQL. desk must run while a test file loads, because it registers the hooks that start
 * and close the backend; its helpers work once the first hook has run. Procedure calls go through
 * as, and the SQL helpers through rows.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

const MAILBOXES: Record<string, string> = { meera_joshi: 'admin', imran_s: 'moderator' };
export const ADMIN = 'meera_joshi';
export const MODERATORS = ['imran_s', 'shalini_mod', 'naveen_mod'] as const;
export const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

/** A backend for one test file, and short ways to ask it. People go by their handles. */
export function desk() {
  let backend: TestBackend;
  beforeAll(async () => {
    backend = await testBackend();
    await rows('insert into reward_program_acks (user_id, version) select id, 1 from profiles on conflict do nothing');
  });
  afterAll(() => backend.close());

  // Holds promises rather than clients, so parallel calls for one handle share a single sign-in.
  const clients = new Map<string, Promise<SupabaseClient>>();
  function as(handle: string): Promise<SupabaseClient> {
    const client = clients.get(handle) ?? backend.as(`${MAILBOXES[handle] ?? handle}@nuvato.test`);
    clients.set(handle, client);
    return client;
  }
  const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
  // Gives the first column of the first row, or undefined without a row, which number turns into
  // NaN.
  const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
  const number = async (sql: string, ...values: unknown[]) => Number(await one(sql, ...values));
  const idOf = async (handle: string) => String(await one('select id from profiles where handle = $1', handle));

  return {
    backend: () => backend,
    as,
    rows,
    one,
    number,
    idOf,
    /** A procedure's reply, or the code of its refusal. */
    async call(handle: string, name: string, args: object = {}) {
      const { data, error } = await (await as(handle)).rpc(name, args);
      // A refusal comes as a raised error or as an error field in the data; both become a bare
      // code, so tests compare them with plain strings.
      return error ? error.message.split(':')[0] : (data?.error ?? data);
    },
    balance: async (handle: string, currency = 'NC') =>
      number('select balance_paise from wallets where id = user_wallet($1, $2)', await idOf(handle), currency),
    held: (key: string) => number('select balance_paise from wallets where system_key = $1', key),
    async addPlace(handle: string, status = 'live') {
      return String(
        await one(
          `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, address)
           values ('prayagraj', 'service_repair', 'Repair shop', $1, 'general', $2, '4 Mission Road') returning id`,
          await idOf(handle),
          status,
        ),
      );
    },
    async expectBooksToBalance() {
      // A payment moves money between wallets, so the balances of one currency must sum to zero.
      expect(await rows('select currency from wallets group by currency having sum(balance_paise) <> 0')).toEqual([]);
    },
  };
}
