/*
 * Checks that a draft comes back from storage without its secrets, and that the first read after
 * its hour erases it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { storage } from '@/platform/storage';
import { keepDraft, readDraft } from './draft';
import { NEW_RECORD } from './signupRecord';

afterEach(() => vi.useRealTimers());

test('what was typed is kept for an hour, and neither password nor code', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const state = { ...NEW_RECORD, firstName: 'कमला', password: 'Sangam#2024', otp: '12345678', codeSent: true };
  await keepDraft({ state, step: 2 });
  // The negative lookahead fails if either secret stands anywhere in the stored text.
  expect(await storage.get('@nuvato/signup_draft')).toMatch(/^(?!.*(Sangam|12345678)).*कमला/);
  expect(await readDraft()).toMatchObject({ state: { firstName: 'कमला', codeSent: true }, step: 2 });

  // One minute more than the hour that keepDraft allows.
  vi.advanceTimersByTime(61 * 60_000);
  expect(await readDraft()).toBeNull();
  expect(await storage.get('@nuvato/signup_draft')).toBeNull();
});
