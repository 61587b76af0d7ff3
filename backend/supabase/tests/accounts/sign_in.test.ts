/*
 * Checks what happens around signing in: whether an address has an account, how often one may ask,
 * claiming a handle, the mails that are sent and the minimum age. Most questions are asked as a
 * guest, since they come before there is an account. The database connection is used to reset the
 * counted tries, to play many callers at once and to get dates from the database's own clock.
 */
import { readFileSync } from 'node:fs';
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { hasCode, mailFor } from '../../../local/auth/mails';
import { type TestBackend, testBackend } from '../../../local/testing';

const NEWCOMER = '00000000-0000-4000-8000-000000000060';

let backend: TestBackend;
let guest: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  guest = backend.guest();
});
afterAll(() => backend.close());

describe('whether an address has an account', () => {
  const ask = async (p_email: string) => (await guest.rpc('auth_email_exists', { p_email })).data;

  // The first address has spaces and capitals around a known one and is still found. `unfinished`
  // separates an account that has yet to complete its sign-up from one that can simply sign in.
  test.each([
    [' Resident@Nuvato.test ', { ok: true, exists: true, unfinished: false }],
    ['new@nuvato.test', { ok: true, exists: true, unfinished: true }],
    ['nobody@example.org', { ok: true, exists: false, unfinished: false }],
  ])('%s', async (email, answer) => {
    expect(await ask(email)).toEqual(answer);
  });

  test('an address that was never confirmed is an unfinished sign-up', async () => {
    await guest.auth.signUp({ email: 'half@example.org', password: 'nuvato-demo' });
    expect(await ask('half@example.org')).toEqual({ ok: true, exists: true, unfinished: true });
  });

  test('is told sixty times a quarter of an hour, whatever address the caller claims', async () => {
    // The questions asked by the tests above were counted too, so the count has to start from
    // nothing for exactly sixty to pass.
    await backend.db.query('truncate counted_tries');
    const askAs = async (claimed: string) => {
      const forged = { 'x-forwarded-for': claimed, 'cf-connecting-ip': claimed };
      const headers = { apikey: backend.publicKey, 'content-type': 'application/json', ...forged };
      const body = JSON.stringify({ p_email: 'nobody@example.org' });
      const reply = await fetch(`${backend.url}/rest/v1/rpc/auth_email_exists`, { method: 'POST', headers, body });
      return ((await reply.json()) as { ok: boolean }).ok;
    };
    // Each of the 70 requests claims an address of its own. If that claim were believed, each
    // would have its own allowance and all 70 would pass; only 60 do, so they are counted as one
    // caller.
    const answers = await Promise.all(Array.from({ length: 70 }, (_, n) => askAs(`203.0.113.${n}`)));
    expect(answers.filter(Boolean)).toHaveLength(60);
    // Ends the running window at once instead of waiting a quarter of an hour.
    await backend.db.query('update counted_tries set ends_at = now()');
    expect(await askAs('203.0.113.7')).toBe(true);
  });

  test('is told to others still, however many have asked', async () => {
    // Plays 2100 callers in one statement by setting the request headers anew for each row. The
    // call takes an argument made from `headers`, though cut to nothing, so that it depends on the
    // row and runs after its headers are set.
    const { rows } = await backend.db.query(
      `select count(*) filter (where (auth_email_exists(left(headers, 0)) -> 'ok')::boolean) as told
       from generate_series(1, 2100) as n,
         set_config('request.headers', json_build_object('cf-connecting-ip', 'host-' || n)::text, true) as headers`,
    );
    expect(rows).toEqual([{ told: 2100 }]);
  });
});

test('a handle is claimed once, by one person', async () => {
  const newcomer = await backend.as('new@nuvato.test');
  const claim = async (p_handle: string) => (await newcomer.rpc('auth_claim_handle', { p_handle })).data;
  expect(await claim('asha_tripathi')).toEqual({ ok: false, error: 'taken' });
  // One begins with a digit and the other carries a phone number.
  for (const handle of ['9lives', 'call_98765_43210'])
    expect(await claim(handle)).toEqual({ ok: false, error: 'invalid' });
  expect(await claim('kiran')).toEqual({ ok: true });
  // Claiming one's own handle again succeeds, so a repeated request does no harm. Another handle
  // is refused for good.
  expect(await claim('kiran')).toEqual({ ok: true });
  expect(await claim('kiran2')).toEqual({ ok: false, error: 'handle_is_permanent' });
  const { rows } = await backend.db.query('select handle from profiles where id = $1', [NEWCOMER]);
  expect(rows).toEqual([{ handle: 'kiran' }]);
  expect((await guest.rpc('auth_claim_handle', { p_handle: 'kiran3' })).error?.code).toBe('42501');
});

// Without these, a hosted project's own mails bring a link, but no code to type.
test.each([
  ['signup', 'confirmation', ''],
  ['magiclink', 'magic_link', '{{ .ConfirmationURL }}'],
  ['recovery', 'recovery', '{{ .SiteURL }}/reset-password?token_hash={{ .TokenHash }}&type=recovery'],
  ['email_change', 'email_change', '{{ .ConfirmationURL }}'],
] as const)('a hosted project mails what this computer does: %s', async (purpose, template, link) => {
  // Placeholders go in where a real mail has its code and link, so the result is the template
  // itself. A purpose without a code gets none.
  const { subject, html } = mailFor(purpose, hasCode(purpose) ? '{{ .Token }}' : '', link);
  const settings = readFileSync('backend/supabase/config.toml', 'utf8');
  // The subject must directly follow its section's heading in the settings. The body is then
  // compared with the stored template, which ends in a line break. The settings are found from the
  // working directory, the template from this test's own folder.
  expect(settings).toContain(`[auth.email.template.${template}]\nsubject = "${subject}"\n`);
  await expect(`${html}\n`).toMatchFileSnapshot(`../../templates/${template}.html`);
});

test('people are old enough from their eighteenth birthday on', async () => {
  // Today is taken in India's time zone, where the date can already be a day ahead of UTC. `old`
  // turns eighteen today, `young` tomorrow, so the two answers lie on either side of the limit.
  const { rows } = await backend.db.query(
    `select (today - interval '18 years')::date::text as old, (today - interval '18 years' + interval '1 day')::date::text as young
     from (select now() at time zone 'Asia/Kolkata' as today) as clock`,
  );
  const ask = async (p_dob: string) => (await guest.rpc('auth_check_age_eligible', { p_dob })).data;
  expect(await ask(rows[0]?.old)).toEqual({ ok: true, age: 18 });
  expect(await ask(rows[0]?.young)).toEqual({ ok: false, error: 'under_18' });
});
