/*
 * Sends real requests over HTTP to one backend that serves the functions of the fixture folder,
 * and checks what the gateway adds around them: tokens, settings, error codes and the time limit.
 * Some calls go through the Supabase client, others through plain fetch where the test needs
 * control of method and headers. The tests share the backend and its running functions, so their
 * order matters.
 */
import { relative } from 'node:path';
import { FunctionsHttpError } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { type TestBackend, testBackend } from '../testing';

let backend: TestBackend;
const log = vi.spyOn(console, 'error').mockImplementation(() => {});

beforeAll(async () => {
  // Named from the working folder, as the commands do.
  backend = await testBackend({ definition: relative('', `${import.meta.dirname}/fixture`) });
});
afterAll(() => backend.close());

const call = (path: string, init: RequestInit = {}) => fetch(`${backend.url}/functions/v1/${path}`, init);

test('a function gets what it was sent, its settings, and nothing of the computer', async () => {
  const { data, error } = await backend.guest().functions.invoke('greet/again', { body: { name: 'Asha' } });
  expect(error).toBeNull();
  expect(data).toEqual({ text: 'नमस्ते Asha', count: 0, path: '/greet/again' });
});

test('a test can give it other settings', async () => {
  // This is never taken back, so the test before it, which expects the greeting in Hindi, must run
  // first.
  backend.setFunctionSettings({ GREETING: 'Hello' });
  const { data } = await backend.guest().functions.invoke('greet', { body: { name: 'Asha' } });
  expect(data.text).toBe('Hello Asha');
});

test('it says itself which pages may call it', async () => {
  const asked = await call('greet', { method: 'OPTIONS' });
  expect([asked.status, asked.headers.get('access-control-allow-origin')]).toEqual([200, 'https://app.example']);
  expect((await call('open')).headers.has('access-control-allow-origin')).toBe(false);
});

test('a token is needed unless the settings say otherwise, and a key is none', async () => {
  const answers = await Promise.all([
    call('closed', { method: 'POST' }),
    call('closed', { method: 'POST', headers: { authorization: 'Bearer made.up.token' } }),
    call('closed', { method: 'POST', headers: { authorization: `Bearer ${backend.publicKey}` } }),
    call('open'),
  ]);
  expect(answers.map(({ status }) => status)).toEqual([401, 401, 401, 200]);
});

describe('a failure', () => {
  // The last two names fail the gateway's pattern, which wants a letter first, so no path is built
  // from them.
  test.each([
    ['throw', 500, undefined],
    ['quit', 500, 'WORKER_ERROR'],
    ['broken', 503, 'BOOT_ERROR'],
    ['silent', 503, 'BOOT_ERROR'],
    ['none', 404, 'NOT_FOUND'],
    ['_shared', 404, 'NOT_FOUND'],
    ['%2e%2e%2fgreet', 404, 'NOT_FOUND'],
  ])('of %s is told', async (name, status, code) => {
    const { error } = await backend.guest().functions.invoke(name, { body: {} });
    expect(error).toBeInstanceOf(FunctionsHttpError);
    expect(error.context.status).toBe(status);
    if (code) expect(await error.context.json()).toMatchObject({ code });
  });

  test('is over with the next call', async () => {
    // The crashed thread is dropped, so the next call starts a new one, whose count begins at 1
    // again.
    await call('quit', { method: 'POST' });
    expect(await (await call('quit')).json()).toEqual({ calls: 1 });
    expect(log).toHaveBeenCalled();
  });

  test('to answer holds up nobody else, and ends', async () => {
    // Must come before the call, so that its time limit is set on the fake clock. Other timers
    // stay real, as the network needs them.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const hanging = call('loop');
    expect(await (await call('open')).text()).toBe('come in');
    vi.advanceTimersByTime(150_000);
    vi.useRealTimers();
    expect((await hanging).status).toBe(504);
  });
});
