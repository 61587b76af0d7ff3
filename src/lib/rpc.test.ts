import { afterAll, expect, test, vi } from 'vitest';
import type { Existing } from './rpc';
import { appBackend } from './testing';

const backend = await appBackend();
const { rpc } = await import('./rpc');
const { supabase } = await import('./supabase');
afterAll(() => backend.close());

test('a call whose answer nobody waits for is sent all the same', async () => {
  void rpc('config_get_num', { p_key: 'home_layout_grid' });
  await vi.waitFor(() => expect(backend.requests).toEqual(['POST /rest/v1/rpc/config_get_num']));
});

// Never run: here the compiler is the test.
async function _refusedByTheCompiler() {
  const { data, error } = await rpc('config_get_num', { p_key: 'a', p_default: null });
  if (!error) data satisfies number | null;
  await rpc('is_admin');

  // @ts-expect-error
  await rpc('config_get_mun', { p_key: 'a' });
  // @ts-expect-error
  await rpc('config_get_num', { p_key: 'a', p_preset: 1 });
  // @ts-expect-error
  await rpc('config_get_num', { p_key: 1 });
  // @ts-expect-error
  await rpc('config_get_num', {});
  // @ts-expect-error
  await rpc('config_get_num');
  // @ts-expect-error
  await rpc('is_admin', { p_user: 'a' });

  // An answer of JSON has a line in `replies`, and each line a procedure.
  // @ts-expect-error
  await rpc('support_ticket_create', { p_name: 'a', p_email: 'a', p_subject: 'a', p_message: 'a' });
  await rpc('notifications_status');
  type Misspelt = { notifications_statsu: { unread_count: number } };
  // @ts-expect-error
  null satisfies Existing<Misspelt> | null;

  // @ts-expect-error
  await supabase.from('config').select();
  const { data: rows } = await supabase.from('config_kv').select('key, valeu');
  // @ts-expect-error
  rows?.[0]?.key;
  // @ts-expect-error
  await supabase.from('config_kv').insert({ key: 'a', valeu: 1 });
  // @ts-expect-error
  await supabase.from('config_kv').select().eq('kye', 'a');
}
