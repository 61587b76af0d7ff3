// The platform lets every request through to the edge functions, so each has to find out by itself who asks.
import { readdirSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { DEFINITION, type TestBackend, testBackend } from '../../../local/testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const PAID_FOR = ['TOXICITY', 'EMBED', 'SPEECH', 'DRAFT', 'OCR', 'PLAY_BILLING', 'GOOGLE_TTS', 'PUSH'];

/** What works for somebody who is signed in. Timed jobs, which are in no need of a body, are the others. */
const bodies = (url: string): Record<string, object> => ({
  'chat-toxicity-score': { module: 'rental', message_id: ASHA },
  'embed-query': { q: 'my tap is leaking' },
  'kyc-view-url': { url: `${url}/files/verification-media/pan/card/${ASHA}/1.jpg` },
  'listing-from-voice': { audio_url: `${url}/storage/v1/object/public/voice-listings/${ASHA}/1.m4a` },
  'playbilling-verify': { productId: 'nc_100', purchaseToken: 'a-token-of-the-store' },
  'rental-ocr-scan': { item_id: ASHA },
  'rental-photo-hash': { item_id: ASHA },
  'tts-speak': { text: 'Good morning' },
});

const asked: string[] = [];
const service = createServer((request, response) => {
  asked.push(request.url ?? '');
  response.end('{}');
});
let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
  await new Promise<void>((listening) => service.listen(0, '127.0.0.1', listening));
  const at = `http://127.0.0.1:${(service.address() as AddressInfo).port}`;
  const settings = PAID_FOR.flatMap((name) => [
    [`${name}_URL`, `${at}/${name}`],
    [`${name}_KEY`, 'key'],
  ]);
  backend.setFunctionSettings(Object.fromEntries(settings));
});
afterAll(async () => {
  service.close();
  await backend.close();
});

test.each(['nobody', 'a guest'])('for %s no function asks a service that costs money, or runs a job', async (who) => {
  const given = bodies(backend.url);
  const folders = readdirSync(`${DEFINITION}/functions`).filter((name) => /^[a-z]/.test(name) && !name.includes('.'));
  const key = backend.publicKey;
  const headers = who === 'nobody' ? undefined : { apikey: key, authorization: `Bearer ${key}` };
  const statuses = await Promise.all(
    folders.map(async (name) => {
      const body = JSON.stringify(given[name] ?? {});
      const reply = await fetch(`${backend.url}/functions/v1/${name}`, { method: 'POST', headers, body });
      return [name, reply.status];
    }),
  );
  expect(asked).toEqual([]);
  // All others refuse. These two only count letters, and look into what is known already.
  expect(statuses.filter(([, status]) => !/^4/.test(String(status)))).toEqual([
    ['detect-language', 200],
    ['embed-query', 200],
  ]);
  expect((await backend.db.query('select job from timed_job_runs')).rows).toEqual([]);
});
