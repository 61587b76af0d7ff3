import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { isOffline } from '@/design/language/friendlyError';
import { PASSWORD } from '../../backend/local/testing';
import { appBackend } from './testing';

const ASHA = { email: 'resident@nuvato.test', password: PASSWORD };

let backend: Awaited<ReturnType<typeof appBackend>>;
beforeAll(async () => {
  backend = await appBackend();
});
afterAll(() => backend.close());
beforeEach(() => {
  // The library writes every lost connection there.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.clear();
  backend.mend();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The app starts anew with what its last run left on the phone. */
async function launch() {
  vi.resetModules();
  const { supabase } = await import('./supabase');
  const events: string[] = [];
  supabase.auth.onAuthStateChange((event, session) => void events.push(`${event} ${session?.user.email ?? 'nobody'}`));
  return { supabase, events };
}

async function signedInBefore(token: { expired?: boolean; secondsLeft?: number } = {}) {
  const secondsLeft = token.expired ? -60 : token.secondsLeft;
  const { supabase } = await launch();
  const { data, error } = await supabase.auth.signInWithPassword(ASHA);
  if (error) throw error;
  if (secondsLeft !== undefined) {
    const [key] = Object.keys(stored());
    localStorage.setItem(String(key), JSON.stringify({ ...data.session, expires_at: Date.now() / 1000 + secondsLeft }));
  }
  return data.session;
}

const stored = () =>
  Object.fromEntries(
    Array.from({ length: localStorage.length }, (_, index) => {
      const key = String(localStorage.key(index));
      return [key, localStorage.getItem(key)];
    }),
  );

test('a session outlives the app, and restoring it is no sign-in', async () => {
  await signedInBefore();
  const asked = backend.requests.length;
  const { supabase, events } = await launch();
  expect((await supabase.auth.getSession()).data.session?.user.email).toBe(ASHA.email);
  await vi.waitFor(() => expect(events).toEqual([`INITIAL_SESSION ${ASHA.email}`]));
  expect(backend.requests.length).toBe(asked);

  await supabase.auth.signOut();
  await supabase.auth.signInWithPassword(ASHA);
  expect(events.slice(1)).toEqual(['SIGNED_OUT nobody', `SIGNED_IN ${ASHA.email}`]);
});

function cutRenewals() {
  backend.cut((request) => request.startsWith('POST /auth'));
  return backend.mend;
}

/** 429: thousands of phones behind one address. */
const refuseRenewals = (status: number) => () => {
  const send = fetch;
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) =>
    String(url).includes('refresh_token')
      ? new Response('{"error_code":"over_request_rate_limit"}', { status })
      : send(url, init),
  );
  return () => vi.stubGlobal('fetch', send);
};

/** The library tries for half a minute. */
function hurry() {
  const pump = setInterval(() => vi.advanceTimersByTime(200), 5);
  onTestFinished(() => clearInterval(pump));
  vi.useFakeTimers();
}

test.each([
  ['no network', cutRenewals],
  ['a busy backend', refuseRenewals(429)],
  ['a broken backend', refuseRenewals(500)],
])('with an expired token and %s people stay signed in, and nothing is asked in nobody’s name', async (_, hinder) => {
  await signedInBefore({ expired: true });
  const mend = hinder();
  vi.stubGlobal('navigator', { onLine: true });
  vi.stubGlobal('window', new EventTarget());
  hurry();
  const { supabase, events } = await launch();
  expect((await supabase.auth.getSession()).data.session?.user.email).toBe(ASHA.email);
  const asked = backend.requests.length;
  const start = Date.now();
  const reply = await supabase.from('my_profile').select('handle');
  expect(reply).toMatchObject({ data: null, status: 0 });
  // Lists then load again by themselves.
  expect(isOffline(reply.error)).toBe(true);
  expect(Date.now() - start).toBeLessThan(5000);
  expect(backend.requests.slice(asked).filter((request) => request.includes('/rest/'))).toEqual([]);
  await vi.waitFor(() => expect(events).toEqual([`INITIAL_SESSION ${ASHA.email}`]));

  mend();
  window.dispatchEvent(new Event('online'));
  expect(await supabase.from('my_profile').select('handle')).toMatchObject({ data: [{ handle: 'asha_tripathi' }] });
});

test('a token that still holds for a while is used while the backend is too busy for another', async () => {
  await signedInBefore({ secondsLeft: 60 });
  refuseRenewals(429)();
  hurry();
  const { supabase } = await launch();
  expect(await supabase.from('my_profile').select('handle')).toMatchObject({ data: [{ handle: 'asha_tripathi' }] });
});

test('a renewal that gets no answer is sent again, and one that failed holds nobody up', async () => {
  await signedInBefore({ expired: true });
  const send = fetch;
  let silent = 1;
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => {
    if (!String(url).includes('refresh_token') || silent-- <= 0) return send(url, init);
    return new Promise((_, fail) => setTimeout(fail, 30_000, new TypeError('Failed to fetch')));
  });
  const pump = setInterval(() => vi.advanceTimersByTime(50), 5);
  onTestFinished(() => clearInterval(pump));
  vi.useFakeTimers();
  const { supabase } = await launch();
  const own = () => supabase.from('my_profile').select('handle');
  const start = Date.now();
  expect(await own()).toMatchObject({ data: [{ handle: 'asha_tripathi' }] });
  expect(Date.now() - start).toBeLessThan(12_000);

  const session = JSON.parse(localStorage.getItem('@nuvato/session') ?? '');
  localStorage.setItem('@nuvato/session', JSON.stringify({ ...session, expires_at: Date.now() / 1000 - 60 }));
  silent = 2;
  const press = () => supabase.rpc('consent_get_my'); // the library sends a read again by itself
  expect(await press()).toMatchObject({ data: null });
  expect(await press()).toMatchObject({ data: { ok: true } });
});

test.each([{ expired: false }, { expired: true }])('signing out needs no network (%o)', async (session) => {
  await signedInBefore(session);
  backend.cut();
  const { supabase, events } = await launch();
  expect(await supabase.auth.signOut()).toEqual({ error: null });
  expect(events).toContain('SIGNED_OUT nobody');
  expect(stored()).toEqual({});
});

test('signing out ends the session on the backend too', async () => {
  const session = await signedInBefore();
  const { supabase } = await launch();
  await supabase.auth.signOut();
  await vi.waitFor(async () => {
    const { error } = await backend.guest().auth.refreshSession(session);
    expect(error?.status).toBe(400);
  });
});

test('a void session is an answer, a lost connection a failure', async () => {
  await signedInBefore();
  const { supabase } = await launch();
  backend.cut();
  await expect(supabase.auth.getUser()).rejects.toMatchObject({ status: 0 });
  backend.mend();
  expect((await supabase.auth.getUser()).data.user?.email).toBe(ASHA.email);
  const other = await backend.as(ASHA.email);
  await other.auth.signOut({ scope: 'global' });
  expect(await supabase.auth.getUser()).toMatchObject({
    data: { user: null },
    error: { name: 'AuthSessionMissingError' },
  });
});

test('a token that the backend refuses is renewed once, and what it refused is sent again', async () => {
  const session = await signedInBefore();
  const old = `${session?.access_token}0`; // to the phone's clock it is good for an hour
  localStorage.setItem('@nuvato/session', JSON.stringify({ ...session, access_token: old }));
  const { supabase, events } = await launch();
  const asked = backend.requests.length;
  const own = () => supabase.from('my_profile').select('handle');
  const files = supabase.storage.from('news-media').list();
  const answers = await Promise.all([own(), own(), supabase.auth.getUser(), files]);
  expect(answers).toMatchObject([
    { data: [{ handle: 'asha_tripathi' }] },
    { data: [{ handle: 'asha_tripathi' }] },
    { data: { user: { email: ASHA.email } } },
    { error: null },
  ]);
  expect(backend.requests.slice(asked).filter((request) => request.includes('/token'))).toHaveLength(1);
  expect(events).not.toContain('SIGNED_OUT nobody');

  // Where the session has ended as well, nobody is left with a name and no rights.
  localStorage.setItem('@nuvato/session', JSON.stringify({ ...session, access_token: old, refresh_token: 'spent' }));
  expect(await own()).toMatchObject({ status: 401 });
  expect((await supabase.auth.getSession()).data.session).toBeNull();
});

test('two tabs whose token is refused at the same time both go on', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {}); // two clients on one page are unusual
  const session = await signedInBefore();
  const tabs = [await launch(), await launch()];
  const refused = `${session?.access_token}0`;
  localStorage.setItem('@nuvato/session', JSON.stringify({ ...session, access_token: refused }));
  // Both ask for a new one before either has it, and one has stored it before the other's arrives.
  const send = fetch;
  let renewals = 0;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const isSecond = String(url).includes('refresh_token') && ++renewals === 2;
    const answer = await send(url, init);
    if (isSecond) await vi.waitUntil(() => !localStorage.getItem('@nuvato/session')?.includes(refused));
    else if (String(url).includes('refresh_token')) await vi.waitUntil(() => renewals === 2);
    return answer;
  });
  // A call, as the library would try a read again by itself.
  const answers = await Promise.all(tabs.map(({ supabase }) => supabase.rpc('consent_get_my')));
  expect(answers).toMatchObject([{ data: { ok: true } }, { data: { ok: true } }]);
});

test('what one person has sent is never sent again in the name of the next', async () => {
  const session = await signedInBefore();
  const next = (await (await backend.as('farheen_k@nuvato.test')).auth.getSession()).data.session;
  localStorage.setItem('@nuvato/session', JSON.stringify({ ...session, access_token: `${session?.access_token}0` }));
  const { supabase } = await launch();
  const send = fetch;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await send(url, init);
    localStorage.setItem('@nuvato/session', JSON.stringify(next));
    return answer;
  });
  expect(await supabase.rpc('consent_get_my')).toMatchObject({ data: null, status: 401 });
});

test('a forged token that came with a link is refused, whoever is signed in', async () => {
  const session = await signedInBefore();
  const { supabase } = await launch();
  const [head, , mark] = String(session?.access_token).split('.');
  const forged = [head, btoa(JSON.stringify({ sub: session?.user.id, exp: 1 })), mark].join('.');
  expect((await supabase.auth.getUser(forged)).data.user).toBeNull();
});

test('a stalled read is given up once, although Android’s fetch does not name the abort', async () => {
  const { supabase } = await launch();
  const timeout = new AbortController();
  const stalled = vi.fn(async () => {
    timeout.abort();
    throw new Error('fetch failed: The operation was aborted.');
  });
  vi.stubGlobal('fetch', stalled);
  expect(await supabase.from('cities').select('id').abortSignal(timeout.signal)).toMatchObject({ status: 0 });
  expect(stalled).toHaveBeenCalledOnce();
});

test('after a launch, realtime brings what only the signed-in user may see', async () => {
  await backend.db.query(`
    create table test_notes (id int primary key, owner text);
    alter table test_notes enable row level security;
    create policy "Own notes" on test_notes for select to authenticated using (owner = auth.jwt() ->> 'email');
    grant select on test_notes to authenticated;
    alter publication supabase_realtime add table test_notes;`);
  await signedInBefore();
  const { supabase } = await launch();
  await supabase.auth.getSession();
  const heard = vi.fn();
  const joined = vi.fn();
  supabase
    .channel('notes')
    .on('postgres_changes', { event: 'INSERT', schema: 'public', table: 'test_notes' }, ({ new: row }) => heard(row))
    .subscribe(joined);
  await vi.waitFor(() => expect(joined).toHaveBeenCalledWith('SUBSCRIBED'));
  await backend.db.query(`insert into test_notes values (1, 'somebody else'), (2, '${ASHA.email}')`);
  await vi.waitFor(() => expect(heard).toHaveBeenCalled());
  expect(heard.mock.calls).toEqual([[{ id: 2, owner: ASHA.email }]]);
  await supabase.removeAllChannels();
});

test('where the phone can’t keep the session, it lasts for this run', async () => {
  const refuse = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
  });
  const { supabase } = await launch();
  await supabase.auth.signInWithPassword(ASHA);
  expect((await supabase.auth.getUser()).data.user?.email).toBe(ASHA.email);
  await supabase.auth.signOut();
  expect((await supabase.auth.getSession()).data.session).toBeNull();
  refuse.mockRestore();
});

test('only the installation that began a sign-in through a browser can finish it', async () => {
  const { supabase } = await launch();
  const options = { redirectTo: 'nuvato://auth', skipBrowserRedirect: true };
  const { data } = await supabase.auth.signInWithOAuth({ provider: 'google', options });
  expect(new URL(String(data.url)).searchParams.get('code_challenge_method')).toBe('s256');
});

test('the settings for signing in are null unless the backend gives them', async () => {
  const { fetchAuthSettings } = await import('./supabase');
  expect(await fetchAuthSettings()).toMatchObject({ external: { google: true } });
  backend.cut();
  expect(await fetchAuthSettings()).toBeNull();

  const replies: [number, string][] = [
    [401, '{}'],
    [500, '{}'],
    [200, '<html>Sign in to this Wi-Fi</html>'],
  ];
  const server = createServer((_, reply) => {
    const [status, body] = replies[0] ?? [200, ''];
    reply.writeHead(status).end(body);
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  vi.resetModules();
  const settings = (globalThis as { nuvatoSettings?: object }).nuvatoSettings;
  Object.assign(globalThis, {
    nuvatoSettings: { ...settings, BACKEND_URL: `http://127.0.0.1:${(server.address() as AddressInfo).port}` },
  });
  const elsewhere = await import('./supabase');
  for (; replies.length; replies.shift()) expect(await elsewhere.fetchAuthSettings(), `${replies[0]}`).toBeNull();
  Object.assign(globalThis, { nuvatoSettings: settings });
  server.close();
});

test('a sign-in in another tab is told once its session can be read in this one', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {}); // two clients on one page are unusual
  vi.stubGlobal('navigator', { onLine: true });
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('document', new EventTarget());
  const here = await launch();
  const readable: unknown[] = [];
  here.supabase.auth.onAuthStateChange(async (event) => {
    const { session } = (await here.supabase.auth.getSession()).data;
    readable.push([event, session?.user.email, here.supabase.realtime.accessTokenValue === session?.access_token]);
  });
  await vi.waitFor(() => expect(readable).toHaveLength(1));
  const there = await launch();

  // A browser shows one tab's writes to the others a moment after its messages.
  const late = vi.spyOn(localStorage, 'getItem').mockReturnValue(null);
  const messages = new BroadcastChannel('@nuvato/session');
  messages.onmessage = () => setTimeout(() => late.mockRestore(), 100);
  await there.supabase.auth.signInWithPassword(ASHA);
  await vi.waitFor(() => expect(readable[1]).toEqual(['SIGNED_IN', ASHA.email, true]));
  messages.close();
  await Promise.all([here, there].map(({ supabase }) => supabase.auth.dispose()));
});
