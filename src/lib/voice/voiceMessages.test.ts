import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const { supabase } = await import('../supabase');
const { uploadAndSendVoice } = await import('./voiceMessages');

const uri = URL.createObjectURL(new Blob(['sound'], { type: 'audio/webm;codecs=opus' }));
const RESIDENT = '00000000-0000-4000-8000-000000000001';

beforeAll(async () => {
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  // Threads and their tables are the chats' own. Here the resident has one thread, and its table answers what it is sent.
  await backend.db.query(`create or replace function public.may_send_voice(p_module text, p_thread_id text)
    returns boolean language sql return p_thread_id = 'mine' and auth.uid() = '${RESIDENT}'`);
  const realFetch = fetch;
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const table = /\/rest\/v1\/(\w+_messages)/.exec(String(url))?.[1];
    return table ? Response.json({ table, ...JSON.parse(String(init?.body)) }) : realFetch(url, init);
  });
});
afterAll(() => backend.close());

test.each([
  ['rentals', 400, { table: 'rental_messages', request_id: 'mine' }, 1],
  ['marketplace', 2500, { table: 'marketplace_messages', offer_id: 'mine' }, 3],
  ['rentals', undefined, { table: 'rental_messages', request_id: 'mine' }, 1],
] as const)('a voice message in %s of %s ms plays at its address', async (module, durationMs, place, seconds) => {
  const row = await uploadAndSendVoice<{ payload: { audio_url: string } }>({
    module,
    threadId: 'mine',
    uri,
    durationMs,
  });
  expect(row).toEqual({
    ...place,
    sender_id: RESIDENT,
    message_text: '[voice message]',
    message_type: 'text',
    kind: 'voice',
    payload: {
      audio_url: expect.stringMatching(`/chat-voice/${module}/mine/\\d+-[a-z0-9]+\\.webm$`),
      duration_s: seconds,
      duration_ms: durationMs ?? 0,
      transcript: null,
    },
  });
  const clip = await fetch(row.payload.audio_url);
  expect([clip.headers.get('content-type'), await clip.text()]).toEqual(['audio/webm', 'sound']);
});

test('an unknown module is refused before anything is uploaded', async () => {
  backend.requests.length = 0;
  const message = { module: 'jobs' as never, threadId: 'mine', uri };
  await expect(uploadAndSendVoice(message)).rejects.toThrow('Unsupported module: jobs');
  expect(backend.requests).toEqual([]);
});

test('only a thread’s people add to its folder, and nobody lists it', async () => {
  await uploadAndSendVoice({ module: 'rentals', threadId: 'mine', uri });
  await expect(uploadAndSendVoice({ module: 'rentals', threadId: 'theirs', uri })).rejects.toThrow(/^Upload failed: /);

  const admin = await backend.as('admin@nuvato.test');
  const put = (who: typeof admin, path: string) =>
    who.storage.from('chat-voice').upload(path, 'sound', { contentType: 'audio/m4a' });
  expect((await put(admin, 'rentals/mine/a.m4a')).error).not.toBeNull();
  expect((await put(supabase, `${RESIDENT}/a.m4a`)).error).not.toBeNull();

  const listed = async (who: typeof admin) => (await who.storage.from('chat-voice').list('rentals/mine')).data ?? [];
  expect(await listed(backend.operator())).not.toEqual([]);
  for (const who of [supabase, admin, backend.guest()]) expect(await listed(who)).toEqual([]);
});
