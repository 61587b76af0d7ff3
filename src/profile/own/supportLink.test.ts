/*
 * Checks the support address in three situations against one test backend: nobody signed in,
 * contact consent given, and contact consent withdrawn. The session and the consent carry over
 * from one step to the next, so the expectations can't be reordered.
 */
import { afterAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

const backend = await appBackend();
/**
 * Loaded only after appBackend() has resolved; static imports would be evaluated before it.
 */
const { buildSupportUrl } = await import('./supportLink');
const { setConsent } = await import('@/lib/api/consent');
const { supabase } = await import('@/lib/supabase');
afterAll(() => backend.close());

test('the support page is told who asks, but gets no access token', async () => {
  // Without a session or profile only `from` is left, since empty values drop out.
  expect(await buildSupportUrl()).toBe('https://nuvato.example/support?from=app');
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  await setConsent({ category: 'contact', value: true });
  const profile = { full_name: 'A & B', phone_e164: '+911234567890', user_code: 'X1', city_id: 'agra' };
  expect(await buildSupportUrl(profile)).toBe(
    'https://nuvato.example/support?from=app&n=A%20%26%20B&e=resident%40nuvato.test&p=%2B911234567890&uc=X1&ci=agra',
  );
  await setConsent({ category: 'contact', value: false });
  expect(await buildSupportUrl(profile)).toBe('https://nuvato.example/support?from=app&n=A%20%26%20B&uc=X1&ci=agra');
});
