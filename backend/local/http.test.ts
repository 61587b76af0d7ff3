import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from './testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test.each<[path: string, body?: object]>([
  ['/mailbox?to=%00'],
  ['/auth/v1/token?grant_type=password', { email: 'a\0@nuvato.test', password: 'x' }],
  ['/auth/v1/token?grant_type=password', { email: 'resident@nuvato.test', password: 'x\0' }],
  ['/auth/v1/signup', { email: 'nul@nuvato.test', password: 'long enough', data: { name: '\0' } }],
  ['/rest/v1/rpc/auth_email_exists', { p_email: '\0' }],
  ['/storage/v1/object/public/avatars/%00'],
  ['/storage/v1/object/list/avatars', { prefix: '\0' }],
  ['/storage/v1/object/list/avatars', { limit: 'many' }],
  ['/storage/v1/object/list/avatars', { offset: -1 }],
  ['/storage/v1/object/list/avatars', { prefix: { toString: 1 } }],
])('what cannot be read is the fault of the caller: %s %j', async (path, body) => {
  const sent = body && { method: 'POST', body: JSON.stringify(body) };
  expect((await fetch(backend.url + path, { headers: { apikey: backend.publicKey }, ...sent })).status).toBe(400);
});
