/*
 * Drives the sign-in service from outside, through the Supabase client and plain HTTP requests,
 * against one backend that the tests share. They stay apart by taking fresh addresses, since
 * mailboxes and mail limits go by address. Codes and links are read from the mails that the
 * backend has kept, then handed back as a person or a browser would do it. Nothing waits for a
 * deadline: time passes by moving timestamps in the database back. Some of those updates touch the
 * rows of other tests too, so the tests must run one after another.
 */
import { createClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import ws from 'ws';
import { PASSWORD, type TestBackend, testBackend } from '../testing';
import { wayBack } from './redirects';

/**
 * Links in mails point here, and so does the way back when a request names no permitted one.
 */
const SITE = 'https://app.example';
/**
 * Set only once `beforeAll` has run, so the tables of `test.each`, which are built earlier, can't
 * use it.
 */
let backend: TestBackend;

beforeAll(async () => {
  backend = await testBackend({ site: SITE });
});
afterAll(() => backend.close());

/**
 * Counts through the whole file. A repeated address would inherit the mails, the account and the
 * used-up limit of an earlier test.
 */
let people = 0;
const someone = () => `person${++people}@mail.test`;

/** Somebody with a confirmed account, made as a seed makes it. */
async function member(email = someone()) {
  // The low cost of 4 makes members quick to create. It is stored within the hash, so the service
  // checks such a password like one of its own with cost 10.
  await backend.db.query(
    `insert into auth.users (email, encrypted_password, email_confirmed_at)
     values ($1, extensions.crypt($2, extensions.gen_salt('bf', 4)), now())`,
    [email, PASSWORD],
  );
  return email;
}

/** A client set up as the app's own, and the events that it tells of. */
function phone() {
  // With `pkce` the client sends a challenge and keeps the verifier to itself. Nothing is
  // persisted, so two phones in one process don't share a session, and no timer refreshes tokens
  // in the middle of a test.
  const { auth } = createClient(backend.url, backend.publicKey, {
    auth: { flowType: 'pkce', persistSession: false, autoRefreshToken: false },
    realtime: { transport: ws as never },
  });
  // The caller gets this very array, so events that come later show up in it too.
  const events: string[] = [];
  auth.onAuthStateChange((event) => void events.push(event));
  return { auth, events };
}

/**
 * Without a mail, or without a match in it, the fields are empty strings, and the test fails at
 * its own expectation instead of here.
 */
async function lastMail(to: string) {
  const mail = (await backend.mails(to)).at(-1);
  return {
    subject: mail?.subject,
    code: /\b\d{8}\b/.exec(mail?.text ?? '')?.[0] ?? '',
    link: /https?:\S+(verify|reset-password)\S+/.exec(mail?.text ?? '')?.[0] ?? '',
  };
}

/** Lets minutes pass for the mails that have been sent. */
const later = (minutes: number) =>
  backend.db.query(`update auth.one_time_tokens set created_at = created_at - $1 * interval '1 minute'`, [minutes]);

/** Opens a link as a browser would and tells where it leads. */
const open = async (link: string, init: RequestInit = {}) =>
  new URL((await fetch(link, { redirect: 'manual', ...init })).headers.get('location') ?? 'none:');

describe('password', () => {
  test('a wrong one and an unknown address are refused alike, in the same time', async () => {
    const email = await member();
    // The first has an account and a wrong password, the second a good password and no account.
    // Neither the answer nor the time may tell them apart.
    for (const attempt of [
      { email, password: 'wrong-one' },
      { email: someone(), password: PASSWORD },
    ]) {
      const started = performance.now();
      const { error } = await backend.guest().auth.signInWithPassword(attempt);
      // The service holds a refusal back until 300 ms after the call arrived. The 10 ms less allow
      // for timers and for two clocks that don't agree exactly.
      expect(performance.now() - started).toBeGreaterThan(290);
      expect(error).toMatchObject({ status: 400, code: 'invalid_credentials', message: 'Invalid login credentials' });
    }
  });

  test('sign-up is finished by the code, once', async () => {
    const email = someone();
    const { auth, events } = phone();
    const signedUp = await auth.signUp({ email, password: PASSWORD, options: { data: { handle: 'asha' } } });
    expect(signedUp.data).toMatchObject({ session: null, user: { email, user_metadata: { handle: 'asha' } } });
    // The password is right here, which is why the answer may say that the address isn't
    // confirmed.
    const early = await auth.signInWithPassword({ email, password: PASSWORD });
    expect(early.error).toMatchObject({ status: 400, code: 'email_not_confirmed' });

    const { code: older } = await lastMail(email);
    await auth.resend({ email, type: 'signup' });
    // A new mail replaces the code of the one before, even though that is only moments old.
    expect((await auth.verifyOtp({ email, token: older, type: 'signup' })).error?.code).toBe('otp_expired');
    const { code: token, subject } = await lastMail(email);
    expect(subject).toBe('Nuvato verification code');
    // Both requests are under way together, so checking the code and using it up must be one step.
    // Either may win, hence the sorting below.
    const pressedTwice = [1, 2].map(() => auth.verifyOtp({ email, token, type: 'signup' }));
    const answers = (await Promise.all(pressedTwice)).map(({ data, error }) => error?.code ?? data.user?.email);
    expect(answers.sort()).toEqual(['otp_expired', email].sort());
    expect(events).toContain('SIGNED_IN');
    await backend.as(email);
  });

  test('sign-up with a taken address looks like any other and changes nothing', async () => {
    const email = await member();
    // Keeps the keys, their order and their nesting, and drops the values: {id: "7", tags: ["a"]}
    // becomes [["id", ""], ["tags", [["0", ""]]]]. Ids and times differ between any two answers,
    // but a missing or additional key would give the taken address away.
    const shape = (value: object | null): unknown =>
      value && Object.entries(value).map(([key, inner]) => [key, typeof inner === 'object' ? shape(inner) : '']);
    const sign = (address: string) => backend.guest().auth.signUp({ email: address, password: 'another-one' });
    expect(shape((await sign(email)).data.user)).toEqual(shape((await sign(someone())).data.user));
    // The owner isn't written to either, because `claim` returns nothing for a confirmed address.
    expect(await backend.mails(email)).toEqual([]);
    await backend.as(email);
  });

  test("a stranger's earlier sign-up gives no way into the account that the owner confirms", async () => {
    const email = someone();
    await backend.guest().auth.signUp({ email, password: 'of-a-stranger' });
    const owner = backend.guest();
    // Asking for a code brings no password, so the stranger's hash matches nothing and is dropped
    // before the owner confirms.
    await owner.auth.signInWithOtp({ email });
    await owner.auth.verifyOtp({ email, token: (await lastMail(email)).code, type: 'email' });
    const { error } = await backend.guest().auth.signInWithPassword({ email, password: 'of-a-stranger' });
    // Not `email_not_confirmed`: the address is confirmed by now, and the password itself no
    // longer fits.
    expect(error?.code).toBe('invalid_credentials');
  });

  test("a stranger's later sign-up changes no password, and gives no way in either", async () => {
    const email = someone();
    const owner = backend.guest();
    // The owner comes first here. Two different passwords leave the account with none, so the
    // stranger's is refused even after the owner has confirmed with the latest code.
    for (const { auth, password } of [
      { auth: owner.auth, password: PASSWORD },
      { auth: backend.guest().auth, password: 'of-a-stranger' },
    ])
      await auth.signUp({ email, password });
    await owner.auth.verifyOtp({ email, token: (await lastMail(email)).code, type: 'signup' });
    const { error } = await backend.guest().auth.signInWithPassword({ email, password: 'of-a-stranger' });
    expect(error?.code).toBe('invalid_credentials');
  });

  // The first has 5 characters where 8 are needed. The second has 4 × 8 = 32 characters, enough
  // for that rule, but at 3 bytes each they make 96 bytes, more than the 72 that are allowed.
  test.each([
    ['short', 422, 'weak_password'],
    ['लंबा'.repeat(8), 400, 'validation_failed'],
  ])('%s is refused', async (password, status, code) => {
    const { error } = await backend.guest().auth.signUp({ email: someone(), password });
    expect(error).toMatchObject({ status, code });
  });

  test('a new one signs the other phones out and must differ', async () => {
    const email = await member();
    const [here, there] = [await backend.as(email), await backend.as(email)];
    // A refused change must leave both sessions as they are; the phones are signed out only after
    // the password has been stored.
    expect((await here.auth.updateUser({ password: PASSWORD })).error).toMatchObject({
      status: 422,
      code: 'same_password',
    });
    expect((await here.auth.updateUser({ password: 'a-new-secret' })).error).toBeNull();
    expect((await here.auth.getUser()).error).toBeNull();
    // The client turns the answer about an ended session into this error, which has its own name.
    expect((await there.auth.getUser()).error?.name).toBe('AuthSessionMissingError');
    await backend.as(email, 'a-new-secret');
  });
});

describe('code by mail', () => {
  test('makes an account only if asked to', async () => {
    const email = someone();
    const { auth } = backend.guest();
    const { error } = await auth.signInWithOtp({ email, options: { shouldCreateUser: false } });
    // Nothing was created by this request, so the next one starts from an unknown address.
    expect(error).toMatchObject({ status: 422, code: 'otp_disabled' });
    await auth.signInWithOtp({ email, options: { data: { first_name: 'Asha' } } });
    const { data } = await auth.verifyOtp({ email, token: (await lastMail(email)).code, type: 'email' });
    expect(data.user?.user_metadata).toEqual({ first_name: 'Asha' });
  });

  test('is locked after five wrong ones, each of which the app tries in two ways', async () => {
    const email = await member();
    const { auth } = backend.guest();
    // Asks for a fresh code, enters `count` wrong ones and then the right one. Each round has its
    // own code, so the wrong tries of the first don't count in the second.
    const guess = async (count: number) => {
      await auth.signInWithOtp({ email });
      const { code } = await lastMail(email);
      for (let wrong = 1; wrong <= count; wrong++)
        for (const type of ['magiclink', 'email'] as const) {
          // Adding 1 to 5 can't give the right code again. The remainder and the zeros keep eight
          // digits: 99999999 + 1 becomes 00000000.
          const token = String((Number(code) + wrong) % 10 ** 8).padStart(8, '0');
          expect((await auth.verifyOtp({ email, token, type })).error?.code).toBe('otp_expired');
        }
      return auth.verifyOtp({ email, token: code, type: 'email' });
    };
    // Four wrong codes make eight failed calls and still leave the right one valid. Five make ten,
    // and then even the right one is refused.
    expect((await guess(4)).error).toBeNull();
    expect((await guess(5)).error).toMatchObject({ status: 403, code: 'otp_expired' });
  });

  test('expires after an hour', async () => {
    const email = await member();
    const { auth } = backend.guest();
    await auth.signInWithOtp({ email });
    // Only this address's mail ages, to just past the hour. Code and link come from the same mail
    // and must both have expired.
    await backend.db.query(`update auth.one_time_tokens set created_at = now() - interval '61 minutes'
      where relates_to = '${email}'`);
    const { code, link } = await lastMail(email);
    expect((await auth.verifyOtp({ email, token: code, type: 'email' })).error?.code).toBe('otp_expired');
    expect((await open(link)).hash).toContain('error_code=otp_expired');
  });

  test('a flood of them is stopped, for known and unknown addresses alike', async () => {
    for (const email of [await member(), someone()]) {
      const asked = [];
      // A new client each time, because the limit goes by address and not by who asks.
      for (let i = 0; i < 11; i++) asked.push(await backend.guest().auth.resetPasswordForEmail(email));
      // The index counts from 0: ten requests pass and the eleventh is refused. For the unknown
      // address no mail goes out, yet its requests count the same.
      expect(asked.findIndex(({ error }) => error)).toBe(10);
      expect(asked[10]?.error).toMatchObject({ status: 429, code: 'over_email_send_rate_limit' });
      expect(asked[10]?.error?.message).toMatch(/^For security purposes, .* after \d+ seconds\.$/);
    }
  });
});

describe('link by mail', () => {
  test('signs in the installation that asked, once', async () => {
    const email = await member();
    const { auth, events } = phone();
    await auth.signInWithOtp({ email, options: { emailRedirectTo: 'nuvato://auth/callback' } });
    const { link } = await lastMail(email);
    const back = await open(link);
    expect(back.href).toMatch(/^nuvato:\/\/auth\/callback\?code=/);
    const code = back.searchParams.get('code') ?? '';

    // This phone starts a sign-in of its own so that it has a verifier to send. The code from the
    // link fits only the verifier of the phone that asked.
    const thief = phone().auth;
    await thief.signInWithOtp({ email: someone() });
    expect((await thief.exchangeCodeForSession(code)).error).toMatchObject({ status: 400, code: 'bad_code_verifier' });
    // The failed try before this must not have used the code up.
    expect((await auth.exchangeCodeForSession(code)).data.user?.email).toBe(email);
    expect(events).toContain('SIGNED_IN');
    // The flow began with a challenge, so the refusal comes back in the query, where the code
    // would have been.
    expect((await open(link)).searchParams.get('error_code')).toBe('otp_expired');
  });

  test('leads to a new password', async () => {
    const email = await member();
    const { auth, events } = phone();
    await auth.resetPasswordForEmail(email, { redirectTo: 'nuvato://reset-password' });
    // Fifty minutes are still within the hour that a mail is valid.
    await later(50);
    const { origin, pathname, searchParams } = new URL((await lastMail(email)).link);
    // This link opens the site's own page with the hash in it. Opening it uses nothing up; the app
    // does that with `verifyOtp`.
    expect([origin, pathname, searchParams.get('type')]).toEqual([SITE, '/reset-password', 'recovery']);
    await auth.verifyOtp({ token_hash: searchParams.get('token_hash') ?? '', type: 'recovery' });
    expect(events).toContain('PASSWORD_RECOVERY');
    expect((await auth.updateUser({ password: 'remembered-now' })).error).toBeNull();
    await backend.as(email, 'remembered-now');
  });

  // Six minutes after the mail, the code from a sign-in link can still be exchanged, while the one
  // from a recovery link is refused. Undefined stands for no error.
  test.each([
    ['magiclink', undefined],
    ['recovery', 'flow_state_expired'],
  ])('a link of the type %s, opened late, leads back with a code: %s', async (type, refusal) => {
    const email = await member();
    const { auth } = phone();
    if (type === 'recovery') await auth.resetPasswordForEmail(email);
    else await auth.signInWithOtp({ email });
    const { searchParams } = new URL((await lastMail(email)).link);
    // The two kinds of link name it differently: `token` where the link leads to the service,
    // `token_hash` where it leads to the site.
    const token = searchParams.get('token') ?? searchParams.get('token_hash') ?? '';
    await later(6);
    // Goes to the service directly, since a recovery link itself would only open the site's page.
    const back = await open(`${backend.url}/auth/v1/verify?${new URLSearchParams({ token, type })}`);
    const { error } = await auth.exchangeCodeForSession(back.searchParams.get('code') ?? '');
    expect(error?.code).toBe(refusal);
  });

  test('carries the tokens where no challenge was sent, and its hash can be checked by the app', async () => {
    const email = await member();
    const { auth } = backend.guest();
    await auth.signInWithOtp({ email });
    // A guest client sends no challenge, so there is no code to exchange and the session comes in
    // the fragment, which browsers don't send to a server.
    const back = await open((await lastMail(email)).link);
    expect(back.origin).toBe(SITE);
    const tokens = Object.fromEntries(new URLSearchParams(back.hash.slice(1))) as Record<
      'access_token' | 'refresh_token',
      string
    >;
    expect((await auth.setSession(tokens)).data.user?.email).toBe(email);

    await auth.resetPasswordForEmail(email);
    const token_hash = new URL((await lastMail(email)).link).searchParams.get('token_hash') ?? '';
    expect((await auth.verifyOtp({ token_hash, type: 'recovery' })).data.user?.email).toBe(email);
  });

  test('an address changes when the old and the new one agree', async () => {
    const [email, next] = [await member(), someone()];
    const person = await backend.as(email);
    // The address of another member is refused at once, before any mail about it.
    expect((await person.auth.updateUser({ email: await member() })).error?.code).toBe('email_exists');
    expect((await person.auth.updateUser({ email: next })).data.user).toMatchObject({ email, new_email: next });
    // The first consent brings only a message and no session. The second, from the old address,
    // completes the change and signs in.
    expect((await open((await lastMail(next)).link)).hash).toContain('message=');
    expect((await person.auth.getUser()).data.user?.email).toBe(email);
    expect((await open((await lastMail(email)).link)).hash).toContain('access_token=');
    expect((await person.auth.getUser()).data.user?.email).toBe(next);
    await backend.as(next);
  });

  test('the consent to one new address is none to another', async () => {
    const [email, next, victim] = [await member(), someone(), someone()];
    const person = await backend.as(email);
    await person.auth.updateUser({ email: next });
    await open((await lastMail(next)).link);
    const token = (await person.auth.getSession()).data.session?.access_token;
    // Sent by hand, because the client would put in a challenge of its own. The new wish is noted
    // before the mail fails, so the older links still exist while the account already wants
    // another address.
    await fetch(`${backend.url}/auth/v1/user`, {
      method: 'PUT',
      headers: { authorization: `Bearer ${token}` },
      body: JSON.stringify({ email: victim, code_challenge: '\0' }), // no mail can be sent
    });
    // The earlier consent was wiped with the new wish, so this one stands alone and the address
    // stays.
    await open((await lastMail(email)).link);
    expect((await person.auth.getUser()).data.user?.email).toBe(email);
  });
});

// The second column is the origin of the asking page. A page on the local network gets the app's
// path on its own origin, a foreign page changes nothing. Hosts must match as a whole:
// `app.example` as the beginning of a longer name, or before an @, isn't the site, and the way
// back is then its front page.
test.each([
  ['nuvato://auth/callback', '', 'nuvato://auth/callback'],
  ['nuvato://auth/callback', 'http://192.168.1.5:8081', 'http://192.168.1.5:8081/auth/callback'],
  ['nuvato://auth/callback', 'https://evil.example', 'nuvato://auth/callback'],
  ['nuvato:/\\evil.example', 'http://localhost:8081', 'http://localhost:8081//evil.example'],
  ['exp://10.0.2.2:8081/--/auth/callback', '', 'exp://10.0.2.2:8081/--/auth/callback'],
  ['https://app.example/x', '', 'https://app.example/x'],
  ['https://app.example.evil.example/', '', `${SITE}/`],
  ['https://app.example@evil.example/', '', `${SITE}/`],
  ['https://10.0.0.1.evil.example/', '', `${SITE}/`],
  ['javascript:alert(1)//localhost', '', `${SITE}/`],
  ['//evil.example', '', `${SITE}/`],
  [null, '', `${SITE}/`],
])('a request for %s from a page at "%s" leads back to %s', (wanted, page, back) => {
  expect(wayBack(wanted, SITE, page).href).toBe(back);
});

describe('session', () => {
  const refresh = (refresh_token?: string) =>
    backend.guest().auth.refreshSession({ refresh_token: refresh_token ?? '' });
  // Hides the outer `later` within this block. A minute takes a token past the moment in which a
  // second use counts as simultaneous.
  const later = () => backend.db.query(`update auth.refresh_tokens set updated_at = now() - interval '1 minute'`);

  test('two tabs that refresh at once stay together; a stolen token ends the session', async () => {
    const person = await backend.as(await member());
    const first = (await person.auth.getSession()).data.session?.refresh_token;
    const tabs = await Promise.all([refresh(first), refresh(first)]);
    const second = tabs[0].data.session?.refresh_token;
    // Without this, two failed refreshes would pass the next line, as undefined equals undefined.
    expect(second).toBeTruthy();
    expect(tabs[1].data.session?.refresh_token).toBe(second);

    await later(); // the answer was lost on the way: nobody has used the successor yet
    expect((await refresh(first)).data.session?.refresh_token).toBe(second);

    const third = (await refresh(second)).data.session?.refresh_token;
    await later();
    // By now the second token has been used as well, so the first one can't come from a lost
    // answer. The whole session ends, and the third token with it.
    expect((await refresh(first)).error).toMatchObject({ status: 400, code: 'refresh_token_already_used' });
    expect((await refresh(third)).error).toMatchObject({ status: 400, code: 'refresh_token_not_found' });
    expect((await person.auth.getUser()).error?.name).toBe('AuthSessionMissingError');
  });

  // The pair tells whether the first phone, which signs out, and then the second one are still
  // signed in.
  test.each([
    ['local', [false, true]],
    ['others', [true, false]],
    ['global', [false, false]],
  ] as const)('signing out with scope %s', async (scope, left) => {
    const email = await member();
    const phones = [await backend.as(email), await backend.as(email)];
    // Fetched before signing out, since the client forgets its token then. The server is asked
    // about each one afterwards.
    const tokens = await Promise.all(
      phones.map(async ({ auth }) => (await auth.getSession()).data.session?.access_token),
    );
    expect((await phones[0]?.auth.signOut({ scope }))?.error).toBeNull();
    const open = tokens.map(async (token) => !(await backend.guest().auth.getUser(token)).error);
    expect(await Promise.all(open)).toEqual(left);
  });

  test('a deleted account takes everything of it along', async () => {
    const email = await member();
    const person = await backend.as(email);
    // Leaves a mail's token behind, so that the delete has to deal with more than the session.
    await person.auth.resetPasswordForEmail(email);
    await backend.db.query('delete from auth.users where email = $1', [email]);
    expect((await person.auth.getUser()).error).toMatchObject({ status: 403, code: 'user_not_found' });
  });

  test('nobody reads the accounts through the database', async () => {
    // The select names no columns, but Postgres still wants a right on the table, so an empty
    // result can't be mistaken for a refusal.
    for (const role of ['anon', 'authenticated'])
      for (const table of ['users', 'identities', 'sessions', 'refresh_tokens', 'one_time_tokens', 'flow_state'])
        await expect(backend.db.once({ role }, `select from auth.${table}`)).rejects.toThrow('permission denied');
  });
});

describe('Google', () => {
  // Posts the choice to the address of the page itself, whose query still holds the way back and
  // the challenge.
  const choose = (url: string, answer: Record<string, string>) =>
    open(url, { method: 'POST', body: new URLSearchParams(answer) });
  const begin = async (auth: ReturnType<typeof phone>['auth']) => {
    const options = { redirectTo: 'nuvato://auth/callback', skipBrowserRedirect: true };
    return (await auth.signInWithOAuth({ provider: 'google', options })).data.url ?? '';
  };

  test('brings a new person and a known one, who keeps the account', async () => {
    const known = await member();
    // Three cases in order: a new address, a member's first time with Google, and the same member
    // again, who is then found by the Google identity.
    for (const email of [someone(), known, known]) {
      const { auth } = phone();
      const url = await begin(auth);
      const page = (await (await fetch(`${url}&skip_http_redirect=true`)).json()) as { url: string };
      expect(await (await fetch(page.url)).text()).toContain('This is not Google');
      const back = await choose(url, { email, name: 'Asha Rao' });
      const { data } = await auth.exchangeCodeForSession(back.searchParams.get('code') ?? '');
      // The member's `provider` stays `email`, because Google is only added to the list beside it.
      expect(data.user).toMatchObject({ email, app_metadata: { provider: email === known ? 'email' : 'google' } });
      if (email !== known) expect(data.user?.user_metadata.full_name).toBe('Asha Rao');
    }
    await backend.as(known);
  });

  test('can be left, and other providers are off', async () => {
    const url = await begin(phone().auth);
    const back = await choose(url, { cancel: 'yes' });
    // Found in the query because the phone sent a challenge; without one it would be in the
    // fragment.
    expect(back.searchParams.get('error_description')).toBe('The user denied the request');
    const other = await fetch(url.replace('google', 'github'));
    expect(other.status).toBe(400);
    expect(await other.json()).toMatchObject({ msg: 'Unsupported provider: provider is not enabled' });
  });
});
