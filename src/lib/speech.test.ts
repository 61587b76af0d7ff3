import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { DEFINITION } from '../../backend/local/testing';
import { appBackend } from './testing';

/** What a browser says, hears of and plays, as Node has none of it. */
const heard: string[] = [];
let saying: { text: string; lang: string; onend?: () => void }[] = [];
class Utterance {
  constructor(public text: string) {}
}
class Sound {
  onended?: () => void;
  constructor(public url: string) {}
  async play() {
    const reply = await fetch(this.url);
    heard.push(`sound: ${await reply.text()}`);
  }
  pause() {
    heard.push('sound stopped');
  }
}
Object.assign(globalThis, {
  SpeechSynthesisUtterance: Utterance,
  Audio: Sound,
  speechSynthesis: {
    getVoices: () => [{ lang: 'en-GB' }, { lang: 'en-IN' }, { lang: 'hi_IN' }],
    speak(utterance: (typeof saying)[number]) {
      saying.push(utterance);
      heard.push(`${utterance.lang}: ${utterance.text}`);
    },
    cancel() {
      saying = [];
      heard.push('silence');
    },
  },
});

const rendered: string[] = [];
const google = createServer(async (request, reply) => {
  let body = '';
  for await (const part of request) body += part;
  const { input, voice } = JSON.parse(body);
  rendered.push(`${voice.languageCode}: ${input.text}`);
  const sound = Buffer.from(`${input.text}!`).toString('base64');
  reply.end(JSON.stringify({ audioContent: sound }));
});
const definition = mkdtempSync(join(tmpdir(), 'speech-'));
let backend: Awaited<ReturnType<typeof appBackend>>;
let speech: typeof import('./speech');

beforeAll(async () => {
  await new Promise<void>((listening) => google.listen(0, '127.0.0.1', listening));
  mkdirSync(join(definition, 'functions'));
  for (const part of ['schemas', 'seed', 'functions/_shared', 'functions/tts-speak'])
    symlinkSync(join(DEFINITION, part), join(definition, part));
  const url = `http://127.0.0.1:${(google.address() as AddressInfo).port}`;
  writeFileSync(join(definition, 'functions/.env'), `GOOGLE_TTS_URL=${url}\nGOOGLE_TTS_KEY=key`);
  backend = await appBackend({ definition });
  speech = await import('./speech');
});
beforeEach(async () => {
  await speech.stopSpeaking();
  heard.length = 0;
});
afterAll(async () => {
  await backend.close();
  google.close();
  rmSync(definition, { recursive: true });
});

test('one thing is read at a time, and everybody hears when it ends', async () => {
  const told: unknown[] = [];
  const stop = speech.onSpeechChange((id) => told.push(id));
  const first = await speech.speak({ text: ' नमस्ते। कैसे हैं? ', lang: 'hi' });
  expect(heard.splice(0)).toEqual(['hi-IN: नमस्ते।', 'hi-IN: कैसे हैं?']);
  expect(await speech.speak({ text: ' \n' })).toBeUndefined();
  expect(speech.isSpeaking(first)).toBe(true);

  const last = saying.at(-1);
  const [overtaken, second] = await Promise.all([speech.speak({ text: 'One' }), speech.speak({ text: 'Two' })]);
  expect([overtaken, heard]).toEqual([undefined, ['silence', 'en-IN: Two']]);
  last?.onend?.(); // tells late of what was stopped
  expect([speech.isSpeaking(first), speech.isSpeaking(second)]).toEqual([false, true]);
  saying.at(-1)?.onend?.();
  expect(speech.isSpeaking()).toBe(false);
  expect(told.filter((id, n) => id !== told[n - 1])).toEqual([first, undefined, second, undefined]);
  stop();
});

test('a text with a key gets a natural voice, rendered once for all; otherwise the phone speaks', async () => {
  const { supabase } = await import('./supabase');
  const rules = { text: 'नियम', lang: 'hi', cacheKey: 'rules' };
  await speech.speak(rules);
  expect(heard.splice(0)).toEqual(['hi-IN: नियम']); // a guest costs the operator nothing

  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: 'nuvato-demo' });
  await speech.speak(rules);
  await speech.speak(rules);
  await speech.speak({ ...rules, cacheKey: 'the same words elsewhere' });
  expect(heard.splice(0, 1)).toEqual(['silence']);
  expect(heard.splice(0)).toEqual(['sound: नियम!', 'sound stopped', 'sound: नियम!', 'sound stopped', 'sound: नियम!']);
  expect(rendered.splice(0)).toEqual(['hi-IN: नियम']);
  expect(backend.requests.filter((request) => request === 'POST /functions/v1/tts-speak')).toHaveLength(3);

  await backend.db.query('update counted_tries set tries = 1000');
  await speech.speak({ text: 'बस', lang: 'hi', cacheKey: 'one more' });
  expect([heard.splice(0), rendered]).toEqual([['sound stopped', 'hi-IN: बस'], []]);

  backend.cut((request) => request.includes('tts-speak'));
  await speech.speak({ text: 'Rules', cacheKey: 'rules in English' });
  expect(heard).toEqual(['silence', 'en-IN: Rules']);
});
