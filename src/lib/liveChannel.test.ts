import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { appBackend } from './testing';

const backend = await appBackend();
const { supabase } = await import('./supabase');
const { openChannel } = await import('./liveChannel');
afterAll(() => backend.close());
afterEach(() => void vi.restoreAllMocks());

test('a channel that the service has closed is opened again, until it is stopped', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const heard: string[] = [];
  const told = vi.fn();
  const stop = openChannel(
    'cities',
    (channel) => channel.on('postgres_changes', { event: 'INSERT', schema: 'public', table: 'notifications' }, told),
    (status) => heard.push(status),
  );
  await vi.waitFor(() => expect(heard).toEqual(['SUBSCRIBED']), 20_000);
  await supabase.realtime.setAuth('a token that opens nothing');
  await vi.waitFor(() => expect(heard).toEqual(['SUBSCRIBED', 'CLOSED', 'SUBSCRIBED']), 30_000);
  stop();
  await vi.waitFor(() => expect(supabase.getChannels()).toEqual([]), 20_000);
  await new Promise((passed) => setTimeout(passed, 6000));
  expect(supabase.getChannels()).toEqual([]);
});
