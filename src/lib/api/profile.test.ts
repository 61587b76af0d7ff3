/*
 * Drives the profile functions against one test backend, checking their answers, the rows they
 * leave and the requests they send. The backend is awaited before the modules under test are
 * imported. Its data is not reset between tests, so later ones build on earlier ones: the
 * friendship made in the first test is counted in the third. Adding or moving a test can therefore
 * change what others expect.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

/**
 * Pads the number to the twelve digits of a UUID's last group, so `person(1)` ends in
 * 000000000001.
 */
const person = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [ASHA, RAHUL, FARHEEN, VIKRAM, ARJUN] = [person(1), person(5), person(6), person(9), person(20)];

const backend = await appBackend();
const api = { ...(await import('./profile')), ...(await import('./profile/accountDeletion')) };
const { adminGetUserFullProfile } = await import('./admin/people');
const { setConsent } = await import('./consent');
const { noteVisit } = await import('../session/noteVisit');
const { supabase } = await import('../supabase');
afterAll(() => backend.close());

const signIn = (email: string) => supabase.auth.signInWithPassword({ email, password: PASSWORD });
vi.spyOn(console, 'warn').mockImplementation(() => {});
// Undoes a `cut` left by the test before and returns to the same account. The log is emptied last,
// so that the sign-in's own requests are not counted.
beforeEach(async () => {
  backend.mend();
  await signIn('resident@nuvato.test');
  backend.requests.length = 0;
});
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;
const calls = (procedure: string) => backend.requests.filter((request) => request.endsWith(`/rpc/${procedure}`)).length;
/**
 * For 'blocked' the requester is also the one who blocks; with other statuses the `case` yields
 * null.
 */
const befriend = (requester: string, addressee: string, status: string) =>
  rows(
    `insert into friendships (requester_id, addressee_id, status, blocked_by) values ($1, $2, $3, case $3 when 'blocked' then $1::uuid end)`,
    [requester, addressee, status],
  );

// The work city is set first, so its null for a stranger proves it is withheld, not merely empty.
// The same call after the friendship shows it, along with the gender.
test('others see of a profile what is meant for them', async () => {
  await rows(`update profiles set work_city_id = 'agra', post_count = 4 where id = $1`, [RAHUL]);
  const stranger = await api.getPublicProfile(RAHUL);
  expect(stranger).toMatchObject({
    ok: true,
    handle: 'rahul_mishra',
    bio: expect.stringContaining('library'),
    gender: null,
    work_city_id: null,
    is_self: false,
    is_friend: false,
    friendship_status: 'none',
    stats: { friends_count: 0, news_posted: 4 },
  });
  expect(stranger).not.toHaveProperty('phone_e164');
  await befriend(ASHA, RAHUL, 'accepted');
  expect(await api.getPublicProfile(RAHUL)).toMatchObject({
    gender: 'male',
    work_city_id: 'agra',
    is_friend: true,
    stats: { friends_count: 1 },
  });
  expect(await api.getPublicProfile(ASHA)).toMatchObject({ is_self: true, gender: 'female' });
});

test('who isn’t public opens to friends and to those they have asked, and who has blocked somebody to them no more', async () => {
  await rows(`update profiles set profile_visibility = 'private' where id = any($1)`, [[FARHEEN, VIKRAM, RAHUL]]);
  await befriend(FARHEEN, ASHA, 'pending');
  await befriend(ASHA, VIKRAM, 'pending');
  await befriend(ARJUN, ASHA, 'blocked');
  backend.requests.length = 0;
  // Rahul is a friend and Farheen has asked Asha, so both open. Vikram was only asked by her, and
  // Arjun has blocked her, so neither does. The empty, null, repeated and unknown ids drop out,
  // and the whole list costs one batch request and no single ones.
  const shown = await api.batchProfiles([RAHUL, FARHEEN, VIKRAM, ARJUN, '', RAHUL, null, person(77)]);
  expect([...shown.keys()]).toEqual([RAHUL, FARHEEN]);
  expect([calls('profiles_get_public'), calls('profile_get_public')]).toEqual([1, 0]);

  expect(await api.getPublicProfile(ARJUN)).toEqual({ ok: false, error: 'user_unavailable' });
  expect(await api.getPublicProfile(person(77))).toEqual({ ok: false, error: 'not_found' });
  // A refused profile ends the call before its activity is asked for. Asked directly, the counts
  // of somebody who has blocked the caller come back null too.
  expect(calls('user_activity_counts')).toBe(0);
  expect((await supabase.rpc('user_activity_counts', { p_user_id: ARJUN })).data).toBeNull();
  // Three of her four friendships are listed: the row in which Arjun blocked her stays hidden from
  // her.
  expect((await supabase.from('friendships').select('status').order('status')).data).toEqual([
    { status: 'accepted' },
    { status: 'pending' },
    { status: 'pending' },
  ]);

  const found = async (query: string) => (await api.searchUsers({ query, limit: 500, offset: -3 })).users;
  expect([await found('farheen'), await found('arjun_v')]).toEqual([[], []]);
  expect(await found('PRIYA')).toMatchObject([{ handle: 'priya_pandey' }]);
  // A block in a chat counts like a friendship's.
  await rows(`insert into chat_blocks select id, $1 from profiles where handle = 'priya_pandey'`, [ASHA]);
  expect(await found('PRIYA')).toEqual([]);
  expect(await api.searchUsers()).toMatchObject({ ok: true, users: { length: 20 } });
});

test('one’s own profile comes whole, nobody else’s does', async () => {
  await signIn('rahul_mishra@nuvato.test');
  // Rahul looks at Asha twice, yet her `profile_views` below is 1: a repeated look by the same
  // person is accepted but not counted again.
  for (const context of ['', 'search']) expect(await api.recordProfileView(ASHA, context)).toEqual({ ok: true });
  expect(await api.recordProfileView(RAHUL)).toEqual({ ok: true });
  expect(await api.getFullProfile(ASHA)).toMatchObject({ ok: false });
  await signIn('resident@nuvato.test');
  // 280 credits added less 13 spent leave 267, the balance the admin's view shows further down.
  expect(await api.getFullProfile(ASHA)).toMatchObject({
    ok: true,
    profile: { phone_e164: '+915550000001', date_of_birth: '1991-03-14' },
    stats: { profile_views: 1, friends_count: 1, nc_added: 280, nc_spent: 13, total_transactions: 0 },
  });
  await expect(adminGetUserFullProfile(RAHUL)).rejects.toMatchObject({ code: 'PT403' });
  await signIn('admin@nuvato.test');
  expect(await adminGetUserFullProfile(ASHA)).toMatchObject({
    profile: { email: 'resident@nuvato.test', phone_e164: '+915550000001' },
    wallet: { nc_balance: 267, is_frozen: false, recent_transactions: { 0: { amount: -1, type: 'contact_unlock' } } },
    activity_stats: { nc_spent: 13 },
    friends: [{ full_name: 'Rahul Mishra' }],
    deletion_request: null,
  });
});

test('people change of their profile what is for editing', async () => {
  // Neither key is for editing, so nothing is left to send: the call answers `noop` without
  // touching the database. Mixed with allowed keys, as `reputation` is below, such a key is
  // dropped and the rest is saved.
  expect(await api.updateMyProfile({ is_admin: true, handle: 'queen' } as never)).toEqual({ ok: true, noop: true });
  expect(backend.requests.filter((request) => request.includes('/rest/'))).toEqual([]);
  const changes = { bio: null, date_of_birth: '1990-01-02', profile_visibility: 'friends', reputation: 999 } as const;
  expect(await api.updateMyProfile(changes as never)).toMatchObject({
    ok: true,
    profile: { bio: null, dob: '1990-01-02', profile_visibility: 'friends', reputation: 410 },
  });
  // 23514 is Postgres's code for a failed check constraint: the value gets past the client and the
  // database refuses it.
  await expect(api.updateMyProfile({ gender: 'x' })).rejects.toMatchObject({ code: '23514' });
  await supabase.auth.signOut();
  await expect(api.updateMyProfile({ bio: 'x' })).rejects.toThrow('not_authenticated');
});

test('presence is told while somebody is here, and never fails', async () => {
  const online = async () => (await rows('select is_online from presence where user_id = $1', [ASHA]))[0]?.is_online;
  await api.updateLastSeen();
  expect(await online()).toBe(true);
  await api.setOffline();
  expect(await online()).toBe(false);
  backend.cut();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // There is no assertion here because a rejected promise would itself fail the test.
  await api.updateLastSeen();
});

test('a visit is told once a day for each account of a phone, and again where that was lost', async () => {
  const told = () => backend.requests.filter((request) => request.startsWith('PATCH /rest/v1/my_profile')).length;
  // The first visit is lost with the connection and must not be remembered as told. Of the two
  // after `mend`, one therefore sends and the other stays quiet.
  backend.cut();
  await noteVisit();
  backend.mend();
  backend.requests.length = 0;
  for (const _again of [1, 2]) await noteVisit();
  expect(told()).toBe(1);
  await signIn('vikram_singh@nuvato.test');
  for (const _again of [1, 2]) await noteVisit();
  expect(told()).toBe(2);
  // Coming back to the first account sends nothing, so the day's visit is remembered for each
  // account and not just for the last one.
  await signIn('resident@nuvato.test');
  await noteVisit();
  expect(told()).toBe(2);
  expect(await rows('select from presence where user_id = any ($1) and is_online', [[ASHA, VIKRAM]])).toHaveLength(2);
});

test('a photo goes through the upload worker, and without it into the backend’s own bucket', async () => {
  const jpeg = [0xff, 0xd8, 0xff];
  const uri = URL.createObjectURL(new Blob([new Uint8Array(jpeg)]));
  const base64 = btoa(String.fromCharCode(...[0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]));
  // Each upload is checked three ways: the profile row holds the returned address, the address can
  // be fetched, and the caller looks at its shape.
  const upload = async (photo: Parameters<typeof api.uploadAvatar>[0]) => {
    const { avatar_url } = await api.uploadAvatar(photo);
    expect(await rows('select avatar_url from profiles where id = $1', [ASHA])).toEqual([{ avatar_url }]);
    expect((await fetch(avatar_url)).status).toBe(200);
    return avatar_url;
  };
  expect(await upload({ uri, ext: 'png' })).toMatch(new RegExp(`/files/profile-photos/${ASHA}/avatar_\\d+\\.jpg$`));
  expect(await upload({ base64, ext: 'PNG' })).toMatch(/\/files\/.*\.png$/);
  // Only posts to the worker fail here, so the upload falls back to the backend's storage, where
  // the name keeps the given extension. Through the worker, the first photo was passed as 'png'
  // and still got a .jpg name.
  backend.cut((request) => request.startsWith('POST /files'));
  expect(await upload({ uri, ext: 'jpeg' })).toMatch(/\/storage\/.*\.jpeg$/);
  await expect(api.uploadAvatar({})).rejects.toThrow('File URI is required');
  const elsewhere = api.updateMyProfile({ avatar_url: 'https://elsewhere.test/tracker.jpg' });
  await expect(elsewhere).rejects.toThrow('attachment_refused');
});

test('interests grow with their signals, learned only with consent, and can be removed', async () => {
  const browse = { module: 'rentals', category: 'bikes', source: 'browse' } as const;
  // A browsing signal needs consent. The next call names no source, counts as stated by the person
  // and is stored without it.
  expect(await api.upsertInterest(browse)).toEqual({ ok: false, error: 'no_consent' });
  await api.upsertInterest({ module: 'jobs', category: 'driver' });
  await setConsent({ category: 'behavior_analytics', value: true });
  await api.upsertInterest(browse);
  const [stated, seen] = await api.getMyInterests();
  expect(stated).toMatchObject({
    category: 'driver',
    source: 'explicit',
    weight: 0.8,
    subcategory: null,
    city_id: null,
  });
  // Repeated signals raise the weight of 'bikes'. A browse of 'driver' must not turn a stated
  // interest into a learned one, nor push its weight to 1.
  for (let times = 0; times < 5; times++) await api.upsertInterest({ ...browse, source: 'engage' });
  await api.upsertInterest({ module: 'jobs', category: 'driver', source: 'browse' });
  const [first, second] = await api.getMyInterests();
  expect(first).toMatchObject({ category: 'driver', source: 'explicit' });
  expect(second?.weight).toBeGreaterThan(seen?.weight ?? 1);
  expect(first?.weight).toBeLessThan(1);

  // Sixty days without an update put 'driver' behind 'bikes', though it led before: the order
  // takes age into account.
  await rows(`update user_interests set updated_at = now() - interval '60 days' where category = 'driver'`);
  expect((await api.getMyInterests()).map(({ category }) => category)).toEqual(['bikes', 'driver']);

  // Fifteen new categories join the two there, sent at once, and none may be lost. Removal makes
  // one call for each, hence 17 three times.
  await Promise.all(Array.from({ length: 15 }, (_, n) => api.upsertInterest({ ...browse, category: `c${n}` })));
  const all = await api.getMyInterests();
  backend.requests.length = 0;
  expect([all.length, await api.removeInterests(all), calls('interest_remove')]).toEqual([17, 17, 17]);
  expect(await api.getMyInterests()).toEqual([]);
  expect(await api.removeInterests(null as never)).toBe(0);

  const mine = supabase.from('user_interests');
  const forged = { module: 'jobs', category: 'x', source: 'explicit', weight: 9 };
  // 42501 is Postgres's code for insufficient privilege: signals go through the functions, and a
  // row with a weight of one's own choosing is refused.
  expect((await mine.insert(forged as never)).error?.code).toBe('42501');
});

test('an account goes thirty days after the request, unless it is cancelled, and leaves its credits', async () => {
  await signIn('arjun_verma@nuvato.test');
  expect(await api.getDeletionStatus()).toBeNull();
  // A frozen wallet stands in the way of leaving, so the request is refused until it is released.
  await rows('update wallets set is_frozen = true where user_id = $1', [ARJUN]);
  expect(await api.requestAccountDeletion()).toEqual({ ok: false, error: 'has_pending_payments' });
  await rows('update wallets set is_frozen = false where user_id = $1', [ARJUN]);

  const asked = await api.requestAccountDeletion('Too many bells');
  const pending = await api.getDeletionStatus();
  expect(pending).toMatchObject({ status: 'pending', reason: 'Too many bells' });
  // Divides by the milliseconds in a day; rounding absorbs the moments between the request and
  // this line.
  const days = (Date.parse(pending?.scheduled_deletion_at ?? '') - Date.now()) / 86_400_000;
  expect(Math.round(days)).toBe(30);
  // Asking again returns the first answer, so a second request neither moves the date nor makes a
  // new one.
  expect(await api.requestAccountDeletion('again')).toEqual(asked);

  // Whoever forgets it hears of it in time.
  const told = async (days: number) => {
    await rows(`update account_deletion_requests set scheduled_deletion_at = now() + $2 where user_id = $1`, [
      ARJUN,
      `${days} days`,
    ]);
    return backend.runJob('tell_leavers');
  };
  const notices = async () =>
    (await supabase.from('notifications').select('title, action_data').eq('type', 'account_deletion')).data ?? [];
  // The elements are awaited from left to right, which the counts depend on. Each stage, 30 days
  // and 3 days ahead, gives one notice, and running the job again at the same stage gives none.
  expect([await told(30), await told(30), await told(3), await told(3)]).toEqual([1, 0, 1, 0]);
  const notice = expect.objectContaining({ action_data: { screen: 'PrivacySettings' } });
  expect(await notices()).toEqual([notice, notice]);
  expect(await api.cancelAccountDeletion()).toEqual({ ok: true });
  // Cancelling also takes back the notices already sent, and the job then passes the account over
  // even at one day.
  expect(await notices()).toEqual([]);
  expect(await told(1)).toBe(0);
  expect(await api.getDeletionStatus()).toMatchObject({ status: 'cancelled' });
  const own = supabase.from('account_deletion_requests');
  expect((await own.update({ status: 'pending' } as never).eq('user_id', ASHA)).error?.code).toBe('42501');

  const due = `update account_deletion_requests set scheduled_deletion_at = now() where user_id = $1`;
  const deleted = () => backend.runJob('delete_due_accounts');
  // A past date alone deletes nobody: this request is cancelled. Asking anew sets a later date, so
  // the job still finds nothing, and only a request both pending and due is carried out.
  await rows(due, [ARJUN]);
  expect(await deleted()).toBe(0);
  await api.requestAccountDeletion();
  expect(await deleted()).toBe(0);
  await rows(due, [ARJUN]);
  expect((await supabase.rpc('delete_due_accounts' as never)).error?.code).toBe('42501');
  expect(await deleted()).toBe(1);
  expect(await rows('select from auth.users where id = $1', [ARJUN])).toEqual([]);
  // Wallets left with neither an owner nor a system key must add up to zero, so the deleted
  // account's credits did not stay behind in them.
  expect(
    await rows('select sum(balance_paise) as sum from wallets where user_id is null and system_key is null'),
  ).toEqual([{ sum: 0 }]);
});

test('earnings are one’s own affair', async () => {
  const [seeded] = await rows('select sum(amount_paise)::int as paise from pool_shares where user_id = $1', [ASHA]);
  await rows(
    `select ledger_move('pool', system_wallet('OUTSIDE_MONEY'), user_wallet($1, 'MONEY'), 12345, 'pool_reward')`,
    [ASHA],
  );
  // Amounts are kept in paise and told in rupees: 12345 becomes 123.45 in the first month listed,
  // and the lifetime sum adds the seeded shares to it.
  expect(await api.getLifetimeEarnings()).toMatchObject({
    ok: true,
    lifetime_inr: (seeded?.paise + 12345) / 100,
    months: [{ earned_inr: 123.45 }, {}, {}, {}],
  });
  expect(await api.getLifetimeEarnings({ userId: RAHUL })).toEqual({ ok: false, error: 'forbidden' });
  await supabase.auth.signOut();
  expect(await api.getLifetimeEarnings()).toMatchObject({ ok: false });
});
