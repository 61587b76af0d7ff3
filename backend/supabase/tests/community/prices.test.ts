import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const one = async (text: string) => (await backend.db.query(text)).rows[0] as Record<string, string>;
const JOB = {
  p_city_id: 'prayagraj',
  p_title: 'Paint two rooms',
  p_description: 'Two rooms need a new coat, the paint is here.',
};
const ofOthers = (id: string, from: string) => async () =>
  (await one(`select ${id} as id from ${from} and ${id} <> '00000000-0000-4000-8000-000000000001' limit 1`)).id ?? '';

// The forms' own procedures are tried in the forms' journeys.
test.each<[procedure: string, args: object, target?: [parameter: string, find: () => Promise<string>]]>([
  ['jobs_create', JOB],
  ['jobs_create_paid', JOB],
  [
    'job_v2_file_report',
    { p_target_type: 'job_card', p_reason: 'fraud', p_description: 'They asked me for money on the phone.' },
    ['p_target_id', ofOthers('id', `job_cards_v2 where status = 'active' and employer_id is not null`)],
  ],
  ['rentals_unlock_owner', {}, ['p_owner_id', ofOthers('owner_id', 'v_rental_items_card where owner_id is not null')]],
])('%s takes nothing above the price that was shown', async (procedure, args, target) => {
  const client: SupabaseClient = await backend.as('resident@nuvato.test');
  const paid = () => one('select count(*)::int from wallet_transactions');
  const before = await paid();
  const found = target && { [target[0]]: await target[1]() };
  const { data, error } = await client.rpc(procedure, { ...args, ...found, p_max_fee_nc: 1 });
  expect(error?.message ?? data?.error).toContain('price_changed');
  expect(await paid()).toEqual(before);
});
