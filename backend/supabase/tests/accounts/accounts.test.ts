/*
 * Checks who may read and write a profile, over HTTP clients and directly in the database. One
 * backend serves the whole run: `backend.db` prepares and inspects rows, while `guest`,
 * `neighbour`, `asha` and `newcomer` ask as different callers. Refusals are told apart by their
 * Postgres codes, and after a refused write the stored row is compared with a copy taken before.
 * The tests share their data and run in order, so rows that one test hides, deletes or fills stay
 * that way for the next.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const NEWCOMER = '00000000-0000-4000-8000-000000000060';

// Without the generated types, which would not even let these tests ask.
let backend: TestBackend;
let guest: SupabaseClient;
let neighbour: SupabaseClient;
let asha: SupabaseClient;
let newcomer: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  guest = backend.guest();
  neighbour = await backend.as('rahul_mishra@nuvato.test');
  asha = await backend.as('resident@nuvato.test');
  newcomer = await backend.as('new@nuvato.test');
});
afterAll(() => backend.close());

/**
 * Reads past the callers' rights, through the database connection, so it shows what is stored and
 * not what a client may see. Answers undefined when there is no such row.
 */
const row = async (id: string) => (await backend.db.query('select * from profiles where id = $1', [id])).rows[0];

describe('what a profile keeps to its owner', () => {
  const PRIVATE = [
    ...['phone_e164', 'address_line1', 'address_line2', 'address_line3', 'pincode', 'home_neighborhood_id'],
    ...['dob', 'last_name', 'gender', 'user_code', 'password_strength_score', 'signup_method'],
    ...['is_admin', 'is_moderator', 'moderator_salary_monthly_rupees', 'forced_deletion_count'],
  ];
  // A hidden column can leak without being selected: a filter tells it by which rows come back, a
  // sort by their order, and an embed reaches it through another table. Each way only builds its
  // request, which is sent once it is awaited. `everything` ignores the column, since `*` covers
  // them all.
  const WAYS: Record<string, (who: SupabaseClient, column: string) => PromiseLike<{ data: unknown; error: unknown }>> =
    {
      select: (who, column) => who.from('profiles').select(column).eq('id', ASHA),
      filter: (who, column) => who.from('profiles').select('id').not(column, 'is', null),
      order: (who, column) => who.from('profiles').select('id').order(column),
      embed: (who, column) => who.from('cities').select(`id, profiles!profiles_home_city_id_fkey(${column})`),
      everything: (who) => who.from('profiles').select('*'),
      'an upsert that returns': (who, column) => who.from('profiles').upsert({ id: ASHA }).select(column),
    };

  test.each(Object.entries(WAYS))('nobody else gets it by %s', async (_, ask) => {
    // The 16 columns and two callers make 32 requests for each way. The column is passed to
    // `expect` as its message, so that a failure names the one that leaked. 42501 is Postgres's
    // code for insufficient privilege.
    for (const column of PRIVATE)
      for (const who of [guest, neighbour])
        expect(await ask(who, column), column).toMatchObject({ data: null, error: { code: '42501' } });
  });

  test('my_profile is the own row and no other', async () => {
    expect((await guest.from('my_profile').select()).error?.code).toBe('42501');
    // The neighbour gives no filter at all, so the single row proves that the view itself narrows
    // to the caller.
    expect((await neighbour.from('my_profile').select('handle, phone_e164')).data).toEqual([
      { handle: 'rahul_mishra', phone_e164: '+915550000005' },
    ]);
    // Asking for another person's row is no error here, just an empty answer: the filter is
    // applied on top of the view's own.
    expect((await neighbour.from('my_profile').select().eq('id', ASHA)).data).toEqual([]);
  });

  test('everybody sees the public side', async () => {
    const { data } = await guest.from('profiles').select('full_name, verification_level, reputation').eq('id', ASHA);
    expect(data).toEqual([{ full_name: 'Asha Tripathi', verification_level: 2, reputation: 410 }]);
  });

  test('a guest sees no presence, and nobody who is not public', async () => {
    for (const column of ['is_online', 'last_seen_at', 'current_city_id'])
      expect((await guest.from('profiles').select(column)).error?.code).toBe('42501');
    // Set directly in the database and never put back, so both profiles keep this visibility for
    // the rest of the run.
    await backend.db.query(`update profiles set profile_visibility = 'private' where handle = 'zoya_ansari'`);
    await backend.db.query(`update profiles set profile_visibility = 'friends' where handle = 'tanya_m'`);
    const handles = ['zoya_ansari', 'tanya_m', 'amit_k_9', 'kabir_dg'];
    const seenBy = async (who: SupabaseClient) =>
      (await who.from('profiles').select('handle').in('handle', handles)).data;
    // Of the four handles a guest gets one. The two changed above are gone, and so is `amit_k_9`,
    // which this test did not touch. The signed-in neighbour still gets all four.
    expect(await seenBy(guest)).toEqual([{ handle: 'kabir_dg' }]);
    expect(await seenBy(neighbour)).toHaveLength(4);
  });

  test('presence lies outside of the profile, and is hidden from everybody once its owner says so', async () => {
    for (const column of ['is_online', 'last_seen_at', 'current_city_id'])
      expect((await neighbour.from('profiles').select(column)).error?.code).toBe('42501');
    expect((await neighbour.from('presence').select()).error?.code).toBe('42501');
    // Presence is read through the function, as the columns and the table behind it have just been
    // shown to refuse the same caller.
    const seen = async () => {
      const { data } = await neighbour.rpc('profile_get_public', { p_user_id: ASHA });
      return { is_online: data.is_online, last_seen_at: data.last_seen_at };
    };
    // The time is written with the offset `+00:00`, the form in which it comes back, so one object
    // serves both as the update and as the expected answer.
    const here = { is_online: true, last_seen_at: '2026-01-02T03:04:05+00:00' };
    await asha.from('my_profile').update(here).eq('id', ASHA);
    expect(await seen()).toEqual(here);
    await asha.from('my_profile').update({ show_online_status: false, show_last_seen: false }).eq('id', ASHA);
    // The same presence is written once more after the switches are off. The hidden answer must
    // therefore come from the owner's choice, even when a fresh value has just arrived.
    await asha.from('my_profile').update(here).eq('id', ASHA);
    expect(await seen()).toEqual({ is_online: false, last_seen_at: null });
  });
});

test('a profile can be completed also where the city lists no neighbourhoods', async () => {
  // `change` is pasted into the statement as SQL, so that a case can set several columns or use a
  // subquery. `returning` gives the score as this very update left it.
  const completeness = async (change: string) =>
    (await backend.db.query(`update profiles set ${change} where id = $1 returning profile_completeness`, [NEWCOMER]))
      .rows[0]?.profile_completeness;
  const all = `full_name = 'Naya', avatar_url = 'https://files.test/a.jpg', bio = 'Hi', gender = 'other', dob = '1990-01-01',
    phone_verified = true, email_verified = true, verification_level = 2, home_neighborhood_id = null`;
  // Picks some city to which no neighbourhood belongs.
  const bare = `(select id from cities where id not in (select city_id from neighborhoods) limit 1)`;
  // With everything in `all` set but no neighbourhood, Prayagraj gives 90. Moving to a city
  // without neighbourhoods lifts the same profile to 100, because nothing is left to choose there.
  // Taking the bio away then costs 11 points, hence 89. The three steps build on each other and
  // must stay in this order.
  expect(await completeness(`${all}, home_city_id = 'prayagraj'`)).toBe(90);
  expect(await completeness(`home_city_id = ${bare}`)).toBe(100);
  expect(await completeness('bio = null')).toBe(89);
});

test('changes of a profile are heard live, without what is private', async () => {
  // Settles with the first change heard, or fails with the subscription or the update. The update
  // waits for `SUBSCRIBED`, since a change made earlier could pass before anybody listens, and the
  // test would then hang until its timeout.
  const heard = new Promise<object>((resolve, fail) => {
    const changes = { event: 'UPDATE', schema: 'public', table: 'profiles', filter: `id=eq.${ASHA}` } as const;
    neighbour
      .channel(`profile-scores-${ASHA}`)
      .on('postgres_changes', changes, (change) => resolve(change.new))
      .subscribe((state, error) => {
        if (error) fail(error);
        if (state === 'SUBSCRIBED')
          backend.db
            .query(`update profiles set trust_rank = 121, pincode = '211002' where id = $1`, [ASHA])
            .catch(fail);
      });
  });
  expect(await heard).toMatchObject({ id: ASHA, trust_rank: 121 });
  // The update changed `pincode` together with `trust_rank`, so its absence means that it was
  // withheld and not merely that it was unchanged. Awaiting the promise again gives the same row.
  expect(await heard).not.toHaveProperty('pincode');
  // Leaves the channel, so that this client's live connection does not last into the later tests.
  await neighbour.removeAllChannels();
});

describe('what people may write', () => {
  // Some of these values, such as `is_banned: false`, would do no harm. They are refused all the
  // same, because the right to write the column is what counts, not the value.
  test.each([
    { is_admin: true },
    { is_moderator: true },
    { moderator_city_id: 'prayagraj' },
    { moderator_salary_monthly_rupees: 90000 },
    { verification_level: 3 },
    { phone_e164: '+919999999999' },
    { phone_verified: true },
    { email_verified: true },
    { aadhaar_verified_at: '2026-01-01' },
    { verified_seller_until: '2099-01-01' },
    { reputation: 1000 },
    { trust_rank: 999 },
    { helpful_post_count: 50 },
    { is_banned: false },
    { is_news_banned: false },
    { is_deleted: false },
    { user_code: 'ABCDEF' },
    { created_at: '2020-01-01' },
  ])('never %o, neither by update nor by upsert', async (change) => {
    const kept = await row(ASHA);
    // The table and the view are separate doors with rights of their own, and an upsert needs the
    // right to insert as well as to update. So each field is tried in four ways.
    for (const table of ['profiles', 'my_profile']) {
      expect((await asha.from(table).update(change).eq('id', ASHA)).error?.code).toBe('42501');
      expect((await asha.from(table).upsert({ id: ASHA, ...change })).error?.code).toBe('42501');
    }
    expect(await row(ASHA)).toEqual(kept);
  });

  test('their own facts, and they get the whole row back', async () => {
    const fields = { id: ASHA, dob: '1990-02-03', preferred_language: 'en', home_neighborhood_id: 'katra' };
    // The upsert meets an existing row and becomes an update. The answer also holds `phone_e164`,
    // which was not sent and which the table refuses to others.
    const saved = await asha.from('my_profile').upsert(fields).select().single();
    expect(saved.data).toMatchObject({ ...fields, date_of_birth: '1990-02-03', phone_e164: '+915550000001' });
    // `dob` and `date_of_birth` are two names for one fact: above, writing the first filled the
    // second, and here it goes the other way.
    const edited = await asha.from('my_profile').update({ date_of_birth: '1991-03-14' }).eq('id', ASHA).select('dob');
    expect(edited.data).toEqual([{ dob: '1991-03-14' }]);
    // A code that every upsert used up would soon be missing at a sign-up.
    const { rows } = await backend.db.query(
      'select last_value - (select count(*) from profiles) as lost from user_numbers',
    );
    // The last number handed out must equal the count of profiles. This holds only while no
    // profile has been deleted, so the test has to run before the one that deletes the newcomer's
    // row.
    expect(rows).toEqual([{ lost: 0 }]);
  });

  test('a name, but no number or link in it: the old one stays', async () => {
    const kept = await row(ASHA);
    const change = { full_name: 'Asha 98765 43210' };
    // Nothing is sent yet: each builder sends its request when the loop awaits it, so the writes
    // run one after another. They cover a phone number by update and by upsert, and a web address.
    const writes = [
      asha.from('my_profile').update(change).eq('id', ASHA),
      asha.from('my_profile').upsert({ id: ASHA, ...change }, { onConflict: 'id' }),
      asha.from('my_profile').update({ full_name: 'Asha kyc-desk.in Help' }).eq('id', ASHA),
    ];
    for (const write of writes) expect((await write).error?.message).toMatch(/^name_with_contact/);
    expect(await row(ASHA)).toEqual(kept);
  });

  test('not the row of somebody else', async () => {
    const kept = await row(ASHA);
    // Three ways in, three answers. An update finds no row and changes nothing, without an error.
    // An upsert collides with the row and fails with 44000, the code for breaking a view's check
    // option. Deleting is not granted at all, hence 42501.
    expect((await neighbour.from('my_profile').update({ bio: 'x' }).eq('id', ASHA).select()).data).toEqual([]);
    const clash = await neighbour.from('my_profile').upsert({ id: ASHA, bio: 'x' }).select();
    expect(clash.error?.code).toBe('44000');
    // Searches the whole reply, error texts included, for the digits of Asha's phone number, as a
    // refusal could quote the row it refused.
    expect(JSON.stringify(clash)).not.toContain('5550000001');
    expect((await neighbour.from('my_profile').delete().eq('id', ASHA)).error?.code).toBe('42501');
    expect(await row(ASHA)).toEqual(kept);
  });

  test('not even somebody without a row can take over another by its handle', async () => {
    const kept = await row(ASHA);
    // Without a row of their own, the newcomer's upsert cannot conflict on `id`. The only conflict
    // left is the handle, and resolving it would mean updating Asha's row.
    await backend.db.query('delete from profiles where id = $1', [NEWCOMER]);
    const theft = { id: NEWCOMER, handle: 'asha_tripathi' };
    const taken = await newcomer.from('my_profile').upsert(theft, { onConflict: 'handle' }).select();
    expect(taken).toMatchObject({ data: null, error: { code: '44000' } });
    expect(await row(ASHA)).toEqual(kept);
    // The honest upsert makes the missing row.
    const made = await newcomer
      .from('my_profile')
      .upsert({ id: NEWCOMER, home_city_id: 'prayagraj' })
      .select()
      .single();
    // The row made here has a provisional handle, which is where the next test starts.
    expect(made.data).toMatchObject({ home_city_id: 'prayagraj', handle_is_provisional: true, is_admin: false });
  });

  test('a handle, once', async () => {
    const choose = (handle: string) => newcomer.from('my_profile').update({ handle }).eq('id', NEWCOMER);
    expect((await choose('asha_tripathi')).error?.code).toBe('23505');
    // `user_` and six characters is the form of handle that a new account is given, so nobody may
    // choose it. The code is that of a failed check (23514), while a handle already in use breaks
    // uniqueness (23505).
    expect((await choose('user_123456')).error?.code).toBe('23514');
    expect((await choose('kiran')).error).toBeNull();
    expect(await row(NEWCOMER)).toMatchObject({ handle: 'kiran', handle_is_provisional: false });
    // Sending the current handle again is allowed, so a form can be saved twice. Only a different
    // one is refused once the choice has been made.
    expect((await choose('kiran')).error).toBeNull();
    expect((await choose('kiran2')).error?.message).toBe('handle_is_permanent');
  });
});

describe('a new account', () => {
  // `data` is whatever the person signing up claims about themselves, so none of it may decide
  // about rights.
  const signUp = (email: string, data: object) =>
    backend.guest().auth.signUp({ email, password: 'nuvato-demo', options: { data } });

  test('has a profile with the name and photo that came along', async () => {
    // `is_admin` is smuggled in among the honest fields and must come out false, while name and
    // photo are kept.
    const given = { full_name: 'Leela Rao', avatar_url: 'https://lh3.googleusercontent.com/a/leela', is_admin: true };
    const { data } = await signUp('leela@example.org', given);
    expect(await row(data.user?.id ?? '')).toMatchObject({
      full_name: 'Leela Rao',
      avatar_url: given.avatar_url,
      is_admin: false,
      verification_level: 0,
      handle: expect.stringMatching(/^user_[0-9a-z]{6}$/),
    });
  });

  test('is made whatever comes along, and even when the profile cannot be', async () => {
    const odd = await signUp('odd@example.org', {
      first_name: 'x'.repeat(5000),
      avatar_url: 'https://example.org/odd.jpg',
    });
    // An overlong name is cut to 60 characters instead of failing the sign-up, and a photo from
    // this other host is dropped.
    expect(await row(odd.data.user?.id ?? '')).toMatchObject({ first_name: 'x'.repeat(60), avatar_url: null });

    // `check (false)` fails for each row written from now on, while `not valid` spares the
    // existing rows, without which the constraint could not be added. Making a profile is thus
    // bound to fail.
    await backend.db.query('alter table profiles add constraint shut check (false) not valid');
    const unlucky = await signUp('unlucky@example.org', {});
    // Dropped before the expectation, so that a failing one does not leave the table shut.
    await backend.db.query('alter table profiles drop constraint shut');
    expect(unlucky).toMatchObject({ error: null, data: { user: { email: 'unlucky@example.org' } } });
  });
});
