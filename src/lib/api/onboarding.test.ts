/*
 * Runs the sign-up functions against a local backend with a real database, mostly as one newcomer
 * who is signed in before each test. The tests share that database and run in order, so several
 * start from what an earlier one has stored. Results are checked in three places: the function's
 * answer, the rows in the database and the list of requests that were sent. Refusals and lost
 * connections are provoked by revoking rights or cutting requests.
 */
import { afterAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const NEWCOMER = '00000000-0000-4000-8000-000000000060';

/**
 * The modules under test are imported dynamically after this line, since static imports would be
 * evaluated before the backend exists.
 */
const backend = await appBackend();
const api = await import('./onboarding');
const { adminSearchUsers } = await import('./admin/people');
const { supabase } = await import('../supabase');
afterAll(() => backend.close());

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
// The order matters: a cut left by an earlier test has to be mended before the sign-in can get
// through, and the requests are emptied after it so that the sign-in isn't counted. Signing in
// again is needed because some tests end signed out.
beforeEach(async () => {
  backend.mend();
  await supabase.auth.signInWithPassword({ email: 'new@nuvato.test', password: PASSWORD });
  backend.requests.length = 0;
  warn.mockClear();
});
/**
 * Asks the database directly, so that a test sees what was stored and not what the functions say
 * about it.
 */
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;
const profile = async () => (await rows('select * from profiles where id = $1', [NEWCOMER]))[0];

describe('what is typed', () => {
  // Ten digits get +91 in front, after one leading 0 is dropped; eleven or more are taken to have
  // their country code already. Nine digits give nothing, with or without the 0. A typed plus
  // keeps even '+123', which then fails as a number.
  test.each([
    ['+1 (202) 555-0147', '+12025550147', true],
    ['098765 43210', '+919876543210', true],
    ['919876543210', '+919876543210', true],
    ['98765432101', '+98765432101', true],
    ['983901234', '', false],
    ['0983901234', '', false],
    ['no digits', '', false],
    ['0', '', false],
    ['+123', '+123', false],
  ])('“%s” is the number “%s”', (typed, number, valid) => {
    expect(api.toE164Phone(typed)).toBe(number);
    expect(api.isValidPhone(number)).toBe(valid);
    // Without its plus even a good number must be refused.
    expect(api.isValidPhone(number.slice(1))).toBe(false);
  });

  // The last two stand on either side of the longest length: 250 + 4 characters make 254 and pass,
  // 251 + 4 make 255 and fail.
  test.each([
    ['a@b.c', true],
    [' Asha@Mail.Example.org ', true],
    ['a@b', false],
    ['a b@c.de', false],
    ['a@b@c.de', false],
    [`${'x'.repeat(250)}@b.c`, true],
    [`${'x'.repeat(251)}@b.c`, false],
  ])('“%s” is an address: %s', (typed, valid) => expect(api.isValidEmail(typed)).toBe(valid));

  // The first two have seven characters once trimmed, so no mixture of signs can lift them above
  // 0. In the last one the space inside counts as the special character.
  test.each([
    ['aB1$xyz', 0, 'Too short'],
    [' abcdefg ', 0, 'Too short'],
    ['abcdefgh', 1, 'Weak'],
    ['abcdefgH', 2, 'Fair'],
    ['1bcdefgH', 3, 'Good'],
    ['1bcde gH', 4, 'Strong'],
  ])('the password “%s” scores %i: %s', (typed, score, label) => {
    expect(api.getPasswordStrength(typed)).toBe(score);
    expect(api.getPasswordStrengthLabel(score)).toBe(label);
  });

  // An outcome is either the cleaned handle or the message, so one column serves both kinds of
  // case.
  test.each([
    [' Asha_9@Nuvato ', 'asha_9'],
    ['ab', 'Username must be at least 3 characters.'],
    ['a'.repeat(21), 'Username must be 20 characters or less.'],
    ['आशा-देवी', 'Only letters, numbers, and underscores.'],
    ['9asha', 'Must start with a letter.'],
  ])('the handle “%s”: %s', (typed, outcome) => {
    const answer = api.validateHandleLocal(typed);
    expect(answer.valid ? answer.handle : answer.error).toBe(outcome);
  });

  // The last case has a Devanagari digit, which lies in the same block as the letters and has to
  // be refused separately.
  test.each([
    [' आशा त्रिपाठी ', 'आशा त्रिपाठी'],
    ["অনিতা D'Souza-Rao Jr.", "অনিতা D'Souza-Rao Jr."],
    ['', 'Name is required.'],
    ['A', 'Name must be at least 2 characters.'],
    ['Asha 2', 'Name can only contain letters, spaces, hyphens.'],
    ['आशा २', 'Name can only contain letters, spaces, hyphens.'],
  ])('the name “%s”: %s', (typed, outcome) => {
    const answer = api.validateName(typed);
    expect(answer.valid ? answer.name : answer.error).toBe(outcome);
  });
});

test('places to pick from; without an answer the lists are empty', async () => {
  expect(await api.fetchCountries()).toEqual([{ id: 'IN', name: 'India', name_hi: 'भारत', iso2: 'IN' }]);
  expect(await api.fetchStatesByCountry('IN')).toHaveLength(36);
  expect((await api.fetchCitiesByState('IN', 'IN-GA')).map(({ name }) => name)).toEqual([
    'Margao',
    'Panaji',
    'Vasco da Gama',
  ]);
  expect(await api.fetchNeighborhoodsByCity('indore')).toContainEqual(expect.objectContaining({ city_id: 'indore' }));
  expect(warn).not.toHaveBeenCalled();

  // An empty state id must be answered without a request, which the emptied list proves.
  backend.requests.length = 0;
  expect(await api.fetchCitiesByState('IN', '')).toEqual([]);
  expect(backend.requests).toEqual([]);
  expect(await api.fetchNeighborhoodsByCity('atlantis')).toEqual([]);
  await rows('revoke select on countries from authenticated');
  expect(await api.fetchCountries()).toEqual([]);
  // One warning is for the city without neighbourhoods, the other for the refused read of
  // countries. The call with the empty id adds none.
  expect(warn).toHaveBeenCalledTimes(2);
});

test('a missing neighbourhood is asked for in one’s own name or in none', async () => {
  const ask = (createdBy?: string) => api.createNeighborhoodRequest({ cityId: 'indore', name: ' Palasia ', createdBy });
  expect(await ask(NEWCOMER)).toEqual({ ok: true });
  expect(await ask()).toEqual({ ok: true });
  expect(await ask('00000000-0000-4000-8000-000000000001')).toEqual({ ok: false });
  // Postgres sorts null last in ascending order, so the request without a name comes second. The
  // one made in somebody else's name has left no row.
  expect(await rows('select city_id, name, status, created_by from neighborhood_requests order by created_by')).toEqual(
    [
      { city_id: 'indore', name: 'Palasia', status: 'pending', created_by: NEWCOMER },
      { city_id: 'indore', name: 'Palasia', status: 'pending', created_by: null },
    ],
  );
});

describe('the profile of a sign-up', () => {
  test('is saved but for what the backend refuses', async () => {
    const saved = await api.saveSignupProfile({
      first_name: ' Kiran ',
      last_name: 'Rao',
      handle: 'Asha_Tripathi@nuvato',
      dob: '1999-02-03',
      home_country_id: 'IN',
      home_state_id: 'IN-MP',
      home_city_id: 'indore',
      home_neighborhood_id: 'nowhere',
      preferred_language: 'en',
      signup_method: 'email_otp',
      password_strength_score: 4,
    });
    // The handle belongs to another resident and the neighbourhood doesn't exist. Both are named
    // in the order in which they were tried, and the rest is saved.
    expect(saved).toEqual({ ok: true, degraded: true, failedFields: ['handle', 'home_neighborhood_id'] });
    expect(await profile()).toMatchObject({
      full_name: 'Kiran Rao',
      handle_is_provisional: true,
      home_city_id: 'indore',
      current_city_id: 'indore',
      home_neighborhood_id: null,
      preferred_language: 'en',
      password_strength_score: 4,
      onboarding_completed: true,
    });
    // Only dob was sent; the view gives the same day under both names.
    const own = await supabase.from('my_profile').select('dob, date_of_birth').single();
    expect(own.data).toEqual({ dob: '1999-02-03', date_of_birth: '1999-02-03' });
  });

  test('leaves out what is empty or malformed, and goes in at once', async () => {
    const written = await api.saveSignupProfile({
      handle: 'ab',
      dob: '3 Feb 1999',
      home_city_id: 'agra',
      last_name: ' ',
    });
    expect(written).toEqual({ ok: true, degraded: false });
    // A single write shows that the short handle, the badly written date and the blank last name
    // were dropped beforehand, and not refused by the backend and then retried. The last name of
    // the test before stays.
    expect(backend.requests.filter((request) => request.includes('my_profile'))).toHaveLength(1);
    expect(await profile()).toMatchObject({ home_city_id: 'agra', current_city_id: 'agra', last_name: 'Rao' });
  });

  test('loses nothing on a line that loses a request', async () => {
    let sent = 0;
    // Cuts just the first write to the profile; the && keeps other requests from being counted.
    // Had the loss been taken for a refusal, the fields would have been written one by one and the
    // answer would say degraded.
    backend.cut((request) => request.includes('my_profile') && ++sent === 1);
    const saved = await api.saveSignupProfile({ home_city_id: 'prayagraj', home_neighborhood_id: 'katra' });
    expect(saved).toEqual({ ok: true, degraded: false });
    backend.mend();
  });

  test('names an unknown neighbourhood that comes with a new city', async () => {
    const saved = await api.saveSignupProfile({ home_city_id: 'kanpur', home_neighborhood_id: 'nowhere' });
    expect(saved).toEqual({ ok: true, degraded: true, failedFields: ['home_neighborhood_id'] });
    // The test before left a neighbourhood of another city on the profile. After the move it is
    // null, although the new value was refused.
    expect(await profile()).toMatchObject({ home_city_id: 'kanpur', home_neighborhood_id: null });
  });

  test('is written nowhere without a session, and says when nothing could be saved', async () => {
    const refused = { ok: false, reason: 'DB_ERROR', error: expect.anything() };
    // This function doesn't check the length of a handle, so 'x' reaches the backend and is
    // refused there.
    expect(await api.saveOnboardingProfile({ handle: 'x@nuvato' })).toMatchObject(refused);
    // With nothing but a refused place there is no remainder to save, so this is a failure and not
    // a degraded success.
    expect(await api.upsertProfileResilient({ home_city_id: 'atlantis' })).toMatchObject(refused);
    // The place is trimmed, the empty city_id is written as null, and the null first_name is
    // skipped, which is why 'Kiran' is still there below.
    expect(await api.saveOnboardingProfile({ work_city_id: ' indore ', city_id: '', first_name: null })).toEqual({
      ok: true,
    });
    expect(await api.markWelcomeGuideSeen()).toEqual({ ok: true });
    expect(await profile()).toMatchObject({ work_city_id: 'indore', first_name: 'Kiran', welcome_guide_seen: true });
    await supabase.auth.signOut();
    backend.requests.length = 0;
    expect(await api.saveSignupProfile({ first_name: 'Kiran' })).toEqual({ ok: false, reason: 'NO_SESSION' });
    // Only requests to the tables and procedures are looked at, as signing out may send its own.
    expect(backend.requests.filter((request) => request.includes('/rest/'))).toEqual([]);
  });
});

test('an address may sign up unless it has a finished account; a failed check stops nobody', async () => {
  // Earlier tests have completed this account. It is made unfinished again so that its address can
  // resume the sign-up below.
  await rows('update profiles set onboarding_completed = false, first_name = null where id = $1', [NEWCOMER]);
  const taken = { eligible: false, message: expect.any(String) };
  expect(await api.checkSignupEligibility(' Resident@nuvato.test ')).toMatchObject({ ...taken, reason: 'EMAIL_TAKEN' });
  expect(await api.checkSignupEligibility('', '+915550000001')).toMatchObject({ ...taken, reason: 'PHONE_TAKEN' });
  expect(await api.checkSignupEligibility('new@nuvato.test')).toEqual({ eligible: true, resume: true });
  expect(await api.checkSignupEligibility('nobody@example.org', '+915559999999')).toEqual({
    eligible: true,
    resume: false,
  });
  expect(await api.checkSignupEligibility(' ')).toMatchObject({ eligible: false, reason: 'NO_INPUT' });
  // The same address was refused as taken a few lines above; with every request cut it may go on.
  backend.cut();
  expect(await api.checkSignupEligibility('resident@nuvato.test')).toMatchObject({ eligible: true });
});

test('a handle is free only when the backend says so', async () => {
  // The account is still unfinished from the test before, which is what lets its address claim the
  // handle again after signing out.
  await rows(`update profiles set handle = 'kiran' where id = $1`, [NEWCOMER]);
  const available = async (handle: string, email?: string) => (await api.checkHandleAvailable(handle, email)).available;
  expect(await api.checkHandleAvailable('Leela@nuvato')).toEqual({ available: true, display: 'leela@nuvato' });
  expect(await available('kiran')).toBe(true);
  await supabase.auth.signOut();
  expect(await api.checkHandleAvailable('ASHA_tripathi ')).toMatchObject({
    available: false,
    error: 'TAKEN',
    message: expect.any(String),
  });
  // The sign-up that broke off may go on with its handle; nobody else gets it, and a finished account's is gone for good.
  expect(await available('kiran')).toBe(false);
  expect(await available('kiran', 'NEW@nuvato.test')).toBe(true);
  expect(await available('asha_tripathi', 'resident@nuvato.test')).toBe(false);
  // The first two have to be refused by the backend, as the function doesn't check their form. The
  // third is empty once its ending is gone and is never sent.
  expect([await available('user_abc123'), await available('9lives'), await available(' @nuvato')]).toEqual([
    false,
    false,
    false,
  ]);
  // The opposite of the eligibility check: without an answer the handle counts as not available.
  backend.cut();
  expect(await api.checkHandleAvailable('leela', 'a@b.cd')).toMatchObject({ available: false, error: 'RPC_ERROR' });
});

test('each level pays its bonus once, to whoever has really reached it', async () => {
  const credits = async () =>
    (await rows('select balance_paise from wallets where id = user_wallet($1)', [NEWCOMER]))[0]?.balance_paise;
  expect([await api.claimWelcomeBonus(3), await api.claimWelcomeBonus('x')]).toEqual(
    Array(2).fill({ ok: false, error: 'INVALID_LEVEL' }),
  );
  expect(await api.claimWelcomeBonus(1)).toEqual({ ok: false, error: 'LEVEL_NOT_REACHED' });
  // Three claims at once each hear of success, but the balance below has grown by 30 and not by
  // 90. The index that map passes as a second argument is ignored.
  const claims = await Promise.all([0, 0, 0].map(api.claimWelcomeBonus));
  expect(claims).toEqual(Array(3).fill({ ok: true, amount_nc: 30 }));
  expect(await credits()).toBe(30);

  await rows('update profiles set verification_level = 1 where id = $1', [NEWCOMER]);
  // The amount is stored as a JSON text and is still paid as a number: 30 + 75 = 105.
  await rows(`insert into app_config (key, value) values ('signup_welcome_bonus_l1_nc', '"75"')`);
  expect(await api.claimWelcomeBonus('1')).toEqual({ ok: true, amount_nc: 75 });
  expect(await credits()).toBe(105);
});

test('settings that are missing, zero or no numbers have their presets', async () => {
  await rows(`insert into app_config (key, value) values ('signup_min_password_length', '0'),
    ('signup_max_accounts_per_day', '"many"'), ('profile_photo_max_size_mb', '5'), ('signup_require_email', '"false"')`);
  // The 75 comes from the row that the bonus test has added, as the preset is 50. The stored 0 and
  // "many" give way to 8 and 100.
  expect(await api.getSignupConfig()).toEqual({
    welcomeBonusL0: 30,
    welcomeBonusL1: 75,
    welcomeBonusL2: 100,
    minPasswordLength: 8,
    requireEmail: false,
    maxAccountsPerDay: 100,
    photoMaxSizeMb: 5,
    minHandleLength: 3,
    maxHandleLength: 20,
  });
  // The rows are still there but can't be read, so the photo size goes from 5 back to 2 and the
  // email is required again.
  await rows('revoke select on app_config from authenticated');
  expect(await api.getSignupConfig()).toMatchObject({ photoMaxSizeMb: 2, requireEmail: true });
});

test('a photo ends up on the profile', async () => {
  // A blob address has no file ending, so the .jpg expected below is the function's default.
  const photo = URL.createObjectURL(new Blob([new Uint8Array([0xff, 0xd8, 0xff])]));
  const { url } = (await api.uploadProfilePhoto(photo)) as { url: string };
  expect(url).toMatch(/profile-photos\/.*\.jpg$/);
  expect(await profile()).toMatchObject({ avatar_url: url });
  expect(await api.uploadProfilePhoto('')).toEqual({ ok: false, error: 'NO_FILE' });
  expect(await api.uploadProfilePhoto('blob:gone')).toMatchObject({ ok: false, error: 'EXCEPTION' });
  await supabase.auth.signOut();
  expect(await api.uploadProfilePhoto(photo)).toEqual({ ok: false, error: 'NOT_AUTHENTICATED' });
});

test('admins find people, and nobody else does', async () => {
  expect(await adminSearchUsers({ query: 'asha' })).toEqual({
    ok: false,
    error: 'admins_only: Only admins can do this.',
  });
  await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
  // Cuts a good answer down to what is compared, but hands on a refusal whole, so that a failing
  // test shows its reason.
  const found = async (options: Parameters<typeof adminSearchUsers>[0]) => {
    const answer = await adminSearchUsers(options);
    return answer.ok ? { total: answer.total, users: answer.users } : answer;
  };
  // One person is found by name in capitals, by part of the handle, with the @ in front or the
  // ending behind, by the start of the address and by digits of the phone.
  for (const query of ['TRIPATHI', 'asha_tri', '@asha_tri', 'asha_tripathi@nuvato', 'resident@', '5550000001'])
    expect(await found({ query })).toMatchObject({
      total: 1,
      users: [{ handle: 'asha_tripathi', nc_balance: 267, welcome_bonus_l2_claimed: true }],
    });
  await rows(`update profiles set phone_e164 = '+916011440012' where handle = 'asha_tripathi'`);
  // Spaces, hyphens, brackets, a leading 0 and the country code must make no difference to a
  // number.
  for (const query of ['+91 60114 40012', '060114-40012', '(60114) 400 12'])
    expect(await found({ query })).toMatchObject({ total: 1, users: [{ handle: 'asha_tripathi' }] });
  // Text beside the digits means that it isn't searched as a phone number, and a lone digit after
  // a plus doesn't bring up everybody who has a 1.
  for (const query of ['100%', '+ 1', '60114 40012 Asha'])
    expect(await found({ query })).toEqual({ total: 0, users: [] });
  expect(await found({ isBanned: true })).toMatchObject({ total: 1, users: [{ handle: 'amit_k_9' }] });
  // The total counts all matches and not the two on this page.
  expect(await found({ sortBy: 'nc_balance', limit: 2, offset: 1 })).toMatchObject({
    total: (await rows('select id from profiles')).length,
    users: [{ handle: 'imran_s' }, { handle: 'asha_tripathi' }],
  });
  expect(await found({ sortBy: 'trust_rank', sortDir: 'asc', limit: 1 })).toMatchObject({
    users: [{ handle: 'amit_k_9' }],
  });
});
