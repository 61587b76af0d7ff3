import { get } from 'node:http';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { mailbox } from './mailbox';
import { type TestBackend, testBackend } from './testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test('keeps mails by address, oldest first', async () => {
  const { send } = mailbox(backend.db);
  for (const [to, subject] of [
    ['Asha@Mail.test', 'one'],
    ['ravi@mail.test', 'two'],
    ['asha@mail.test', 'three'],
  ] as const)
    await send({ to, subject, text: '', html: '' });
  expect((await backend.mails('ASHA@mail.test')).map(({ subject }) => subject)).toEqual(['one', 'three']);
});

test('a phone reads a mail that can run nothing and whose links lead to the address that the phone uses', async () => {
  const html = `<script>steal()</script>"><img onerror=steal()><a href="${backend.url}/auth/v1/verify">Open</a>`;
  await mailbox(backend.db).send({ to: 'phone@mail.test', subject: '<script>', text: '<script>', html });
  const look = (path: string) =>
    new Promise<string>((done) => {
      const headers = { accept: 'text/html', host: '192.168.1.5:4000' };
      get(`${backend.mailbox}${path}`, { headers }, async (reply) =>
        done(Buffer.concat(await reply.toArray()).toString()),
      );
    });
  const list = await look('?to=phone@mail.test');
  const mail = await look(/\/mailbox(\/\d+)/.exec(list)?.[1] ?? '');
  expect(list + mail).not.toMatch(/<script|<img/);
  expect(mail).toContain('http://192.168.1.5:4000/auth/v1/verify');
});

test('no web page may read the mails', async () => {
  for (const method of ['GET', 'OPTIONS']) {
    const reply = await fetch(backend.mailbox, { method, headers: { origin: 'https://thief.example' } });
    expect(reply.headers.get('access-control-allow-origin')).toBeNull();
  }
});
