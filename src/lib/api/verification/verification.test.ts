/*
 * Exercises identity checks, PAN review, moderator applications and ratings through the app's own
 * API modules against a local backend. Almost everything goes through one shared Supabase client,
 * so the last sign-in decides who is acting, while direct SQL sets up or inspects rows beside it.
 * The database isn't reset between tests: later ones build on accounts, requests and moderator
 * marks that earlier ones left, so order matters.
 */
import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';

/**
 * Static imports are evaluated before this line runs, so the modules that talk to the backend are
 * imported dynamically after it has started.
 */
const backend = await appBackend();
const { supabase } = await import('../../supabase');
const api = {
  ...(await import('./identityMedia')),
  ...(await import('./level1')),
  ...(await import('./level2')),
  ...(await import('./moderatorApplications')),
};
const pan = await import('./panVerification');
const kyc = await import('./kycAttempts');
const { getUserRatingSummary } = await import('./ratings');
afterAll(() => backend.close());
// A test that fails between cutting and mending the connection would otherwise leave the next one
// without it.
beforeEach(() => backend.mend());

/**
 * Runs SQL directly on the database, whoever is signed in, and gives the first row. When nothing
 * comes back it is an empty object, so a comparison fails on the absent field instead of on
 * undefined.
 */
const row = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows[0] ?? {};
const profileOf = (handle: string) => row('select * from profiles where handle = $1', handle);
/**
 * The type is a LIKE pattern, so 'pan%' collects all kinds of PAN notices. An exact match on the
 * resulting array also proves that nobody was notified twice.
 */
const noticesOf = async (handle: string, type: string) =>
  (
    await backend.db.query(
      'select body, action_data from notifications join profiles on profiles.id = user_id where handle = $1 and type like $2 order by notifications.created_at',
      [handle, type],
    )
  ).rows;
/**
 * Replaces the session of the shared client, so calls through the API modules act as this person
 * until the next sign-in. The returned id is the one that tables hold as user_id.
 */
async function signIn(name: string) {
  const { data, error } = await supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });
  if (error) throw error;
  return data.user.id;
}
/**
 * Two calls give two different addresses although the bytes are equal, which lets a test tell a
 * repeated submission from a new one.
 */
const photo = () => URL.createObjectURL(new Blob([new Uint8Array([0xff, 0xd8, 0xff, 0xe0])]));
/**
 * A plain fetch sends no session along, so the status shows whether the address opens the photo by
 * itself.
 */
const statusOf = async (address = '') => (await fetch(address)).status;

describe('levels 0 and 1', () => {
  // Valid as a whole, so that a test can spoil one field at a time. The spaces around the first
  // name must be gone from the saved full name.
  const details = {
    first_name: ' Deepak ',
    middle_name: 'K',
    last_name: 'Maurya',
    username: 'deepak_maurya',
    address_line1: '4 Ganga Vihar',
    pincode: '211013',
    phone_e164: '5550009001',
  };

  test('a number is taken on one’s word: another account’s passes, and a typo can be corrected', async () => {
    await signIn('deepak_maurya');
    // The very same details are accepted further down; here they fail because no phone number has
    // been declared yet.
    await expect(api.saveLevel1ServerSide(details)).rejects.toThrow('contacts_unverified');
    await api.markPhoneSelfDeclared('+915550000001');
    // The second declaration replaces the first, and the number stays marked as verified.
    await api.markPhoneSelfDeclared('+915550009001');
    expect(await profileOf('deepak_maurya')).toMatchObject({ phone_e164: '+915550009001', phone_verified: true });
  });

  // Each case spoils one field of details that would otherwise pass, so the code names that
  // field's rule. 'another_name' is refused because the account already has its handle, and 201
  // characters are more than an address line may hold.
  test.each([
    [{ first_name: ' ' }, 'first_name_missing'],
    [{ username: '12345' }, 'username_invalid'],
    [{ username: 'user_abc' }, 'username_reserved'],
    [{ username: 'asha_tripathi' }, 'username_taken'],
    [{ username: 'another_name' }, 'username_permanent'],
    [{ address_line1: '' }, 'address_line_missing'],
    [{ pincode: '2110' }, 'pincode_malformed'],
    [{ address_line2: 'x'.repeat(201) }, 'details_too_long'],
  ])('nothing is saved of %j: %s', async (wrong, code) => {
    await expect(api.saveLevel1ServerSide({ ...details, ...wrong })).rejects.toThrow(code);
    // Level 0 and an empty address show that no part of the details was written. This holds only
    // while these cases run before the first successful save.
    expect(await profileOf('deepak_maurya')).toMatchObject({ verification_level: 0, address_line1: null });
  });

  test('saving keeps the declared number and never lowers a level', async () => {
    await api.saveLevel1ServerSide(details);
    expect(await profileOf('deepak_maurya')).toMatchObject({
      verification_level: 1,
      full_name: 'Deepak K Maurya',
      phone_e164: '+915550009001',
    });
    // The name is changed behind the API's back. The next save repeats the same name parts with a
    // new pincode, and must store the pincode without rebuilding the full name over 'Deepu'.
    await row(`update profiles set full_name = 'Deepu' where handle = 'deepak_maurya'`);
    await api.saveLevel1ServerSide({ ...details, pincode: '211002' });
    expect(await profileOf('deepak_maurya')).toMatchObject({ full_name: 'Deepu', pincode: '211002' });
    await signIn('thomas_dsouza');
    const thomas = { ...details, username: 'thomas_dsouza', first_name: 'थॉमस' };
    // This account is already at level 2, and the save that lifts others to level 1 must leave it
    // there.
    await api.saveLevel1ServerSide(thomas);
    // "Verified" vouches for the name that was checked.
    const officer = { ...thomas, first_name: 'Bank', middle_name: '', last_name: 'Officer' };
    await expect(api.saveLevel1ServerSide(officer)).rejects.toThrow('name_was_checked');
    expect(await profileOf('thomas_dsouza')).toMatchObject({ verification_level: 2 });
  });

  test('the link goes to the own address only, which is marked once it is confirmed', async () => {
    const id = await signIn('rekha_devi');
    await expect(api.sendEmailVerificationLink('stranger@nuvato.test')).rejects.toThrow('email_not_own');
    await api.sendEmailVerificationLink(' rekha_devi@nuvato.test ');
    expect(await backend.mails('rekha_devi@nuvato.test')).toHaveLength(1);
    // Takes the confirmation away again, so the mark has to depend on the confirmed address and
    // not on a link having been sent.
    await row('update auth.users set email_confirmed_at = null where id = $1', id);
    await expect(api.markEmailVerifiedServerSide()).rejects.toThrow('email_unconfirmed');
    expect(await profileOf('rekha_devi')).toMatchObject({ email_verified: false });
  });

  test('nobody finds out by trying which numbers are in use or banned', async () => {
    await signIn('pankaj_yadav');
    // Keeps what stands before the first colon of a refusal, which leaves a bare code to compare.
    // Successful answers pass through unchanged.
    const tryOne = () => api.markPhoneSelfDeclared('+915550000001').catch((error) => error.message.split(':')[0]);
    const answers = [];
    // The tries run one after another, so their order is certain: indexes 0 to 9 hold the ten
    // plain successes and index 10 the first refusal. The number is one that another account has
    // declared, and the answer doesn't reveal it.
    for (let tries = 0; tries < 11; tries++) answers.push(await tryOne());
    expect(answers.slice(0, 10)).toEqual(Array(10).fill({ ok: true }));
    expect(answers.indexOf('phone_tries')).toBe(10);
  });
});

describe('level 2', () => {
  // Without an argument each call makes fresh photos. The type and number are typed untidily on
  // purpose: 'dl' must be stored as 'DL' and ' zz70 123 ' as 'ZZ70 123', with the inner space
  // kept.
  const submit = (photos = { doc1_photo_uri: photo(), selfie_uri: photo() }) =>
    api.submitLevel2VerificationRequest({
      ...photos,
      doc1_type: 'dl',
      doc1_number: ' zz70 123 ',
      doc1_photo_type: 'image/png',
      consent: true,
    });
  // Filled by the first test of this group and read by the following ones, which therefore can't
  // run alone or in another order.
  let stored: { id: string; doc1_image_url: string; selfie_image_url: string };

  test('one request waits at a time, with photos that its sender can no longer delete', async () => {
    const id = await signIn('rahul_mishra');
    const photos = { doc1_photo_uri: photo(), selfie_uri: photo() };
    // The request gets through and only its answer is lost, so the sender sees a failure although
    // the row exists. Repeating it with the same photo addresses succeeds, while fresh photos
    // count as a second request and are refused.
    backend.loseAnswers((request) => request.includes('submit_level2'));
    await expect(submit(photos)).rejects.toThrow();
    backend.mend();
    // It has arrived: the same press again is told so.
    await submit(photos);
    await expect(submit()).rejects.toThrow('identity_request_waiting');
    stored = (await row('select * from verification_level2_requests where user_id = $1', id)) as typeof stored;
    expect(stored).toMatchObject({
      doc1_type: 'DL',
      doc1_number: 'ZZ70 123',
      name_from_l1: 'Rahul Mishra',
      city_id: 'prayagraj',
    });
    // The path holds the sender's id, and its ending follows the declared photo type, image/png.
    expect(stored.doc1_image_url).toMatch(new RegExp(`level2/doc1/${id}/\\d+_[0-9a-f]+\\.png$`));

    // The storage path is what follows the bucket's name in the stored address. The outcome of the
    // removal isn't examined here; the next check shows that the photo is still there.
    await supabase.storage
      .from('verification-media')
      .remove([stored.doc1_image_url.split('verification-media/')[1] ?? '']);
    expect(await statusOf((await api.getMyLevel2LatestRequest())?.doc1_image_url)).toBe(200);
    // The stored address opens nothing by itself. The address that worked above came from the API,
    // which hands out one that can be opened.
    expect(await statusOf(stored.doc1_image_url)).toBeGreaterThanOrEqual(400);
  });

  test('an ordinary person raises no mark, adds no row, decides nothing and names no stranger’s photo', async () => {
    const id = await signIn('priya_pandey');
    // The casts get past the column types so that the refusal has to come from the database.
    // Supabase queries are sent when they are awaited, so these eight start one by one in the loop
    // below.
    const writes = [
      ...[{ verification_level: 2 }, { phone_verified: true }, { is_moderator: true }].map((mark) =>
        supabase
          .from('my_profile')
          .update(mark as never)
          .eq('id', id),
      ),
      ...(['verification_level2_requests', 'moderator_applications'] as const).map((table) =>
        supabase.from(table).insert({ user_id: id } as never),
      ),
      ...[{ status: 'succeeded' }, { verified_at: '2025-01-01' }, { vendor_ref: 'x' }].map((more) =>
        supabase.from('kyc_attempts').insert({ user_id: id, doc_type: 'pan', ...more }),
      ),
    ];
    // 42501 is PostgreSQL's code for insufficient privilege, so the writes fail on permission and
    // not on a malformed value.
    for (const write of writes) expect((await write).error?.code).toBe('42501');
    await expect(api.moderatorDecideLevel2Request({ requestId: stored.id, approve: true })).rejects.toThrow(
      'moderators_only',
    );
    // Calls the database function without the app's module in between, naming photos that another
    // person uploaded. The backend itself must notice that they aren't the caller's.
    const { error } = await supabase.rpc('user_submit_level2_request', {
      p_doc1_type: 'DL',
      p_doc1_number: 'A',
      p_doc1_image_url: stored.doc1_image_url,
      p_selfie_image_url: stored.selfie_image_url,
      p_consent: true,
    });
    expect(error?.message).toMatch('identity_photo_missing');
  });

  test('a moderator of another city gets no row, no signature and no decision', async () => {
    await signIn('tariq_mod');
    expect(await api.moderatorListLevel2Requests()).toEqual([]);
    // Reading the table directly gives an empty list and no error: the rows are invisible, not
    // forbidden.
    expect((await supabase.from('verification_level2_requests').select('id')).data).toEqual([]);
    // Where signing isn't permitted the row comes back unchanged, with addresses that open
    // nothing.
    expect(await api.signRowKyc(stored)).toEqual(stored);
    await expect(api.moderatorDecideLevel2Request({ requestId: stored.id, approve: true })).rejects.toThrow(
      'not_your_city',
    );
    expect((await pan.moderatorListPanRequests()).rows).toEqual([]);
  });

  test('the city’s moderator sees it, also from the table, and decides it once', async () => {
    await signIn('moderator');
    const idsOf = (rows: { id: string }[]) => rows.map(({ id }) => id);
    const waiting = await api.moderatorListLevel2Requests();
    // Only the listing function is cut off, so the second list has to be read from the table. It
    // must hold the same requests in the same order.
    backend.cut((request) => request.includes('/rpc/moderator_list'));
    expect(idsOf(await api.moderatorListLevel2Requests())).toEqual(idsOf(waiting));
    backend.mend();
    // The list runs from oldest to newest, so the request sent by the test above stands last.
    const newest = waiting.at(-1);
    expect(newest?.id).toBe(stored.id);
    expect(await statusOf((await api.signRowKyc(newest))?.selfie_image_url)).toBe(200);

    // The account that signs in as 'moderator' has the handle imran_s. Its counter is read
    // beforehand because it must rise by exactly one, although two decisions are attempted.
    const before = await profileOf('imran_s');
    await api.moderatorDecideLevel2Request({ requestId: stored.id, approve: true, note: 'सब ठीक है' });
    await expect(api.moderatorDecideLevel2Request({ requestId: stored.id, approve: false })).rejects.toThrow(
      'application_decided',
    );
    // Once decided, the papers are closed to the moderator who decided them, both in the table and
    // through the list. An admin still finds them, as a later test shows.
    const { data: papers } = await supabase.from('verification_level2_requests').select('id').eq('id', stored.id);
    expect(papers).toEqual([]);
    expect(await api.moderatorListLevel2Requests({ status: 'APPROVED' })).toEqual([]);
    // The approved paper was a driving licence, so its date is set and the one for Aadhaar stays
    // empty.
    expect(await profileOf('rahul_mishra')).toMatchObject({
      verification_level: 2,
      dl_verified_at: expect.anything(),
      aadhaar_verified_at: null,
    });
    expect(await noticesOf('rahul_mishra', 'level2%')).toEqual([
      { body: 'सब ठीक है', action_data: { screen: 'VerifyAccount', focusLevel: 2 } },
    ]);
    expect(await row('select action from audit_log where target = $1', stored.id)).toEqual({
      action: 'level2_approved',
    });
    expect((await profileOf('imran_s')).moderator_work_count).toBe(before.moderator_work_count + 1);
  });

  test('a moderator doesn’t decide their own request', async () => {
    // The argument is evaluated first, so the moderator is signed in before the waiting request is
    // turned into their own.
    const { id } = await row(
      `update verification_level2_requests set user_id = $1 where doc1_number = '000011112203' returning id`,
      await signIn('naveen_mod'),
    );
    await expect(api.moderatorDecideLevel2Request({ requestId: id, approve: true })).rejects.toThrow('own_application');
  });

  test('an admin searches them all', async () => {
    await signIn('admin');
    // The search must overlook the at sign and the capital letter to find the handle rahul_mishra.
    expect(await api.adminListLevel2RequestsV2({ search: '@Rahul' })).toMatchObject({
      total: 1,
      rows: [{ user_handle: 'rahul_mishra', current_verification_level: 2 }],
    });
    // A date that can't be read doesn't make the search fail or hide the rejected request.
    expect(await api.adminListLevel2RequestsV2({ status: 'REJECTED', fromDate: 'no date' })).toMatchObject({
      total: 1,
    });
  });
});

describe('PAN', () => {
  // Leaves the sender signed in, which the status checks after it rely on.
  async function send(name: string, panNumber: string) {
    await signIn(name);
    return (await pan.submitPanVerification({ panNumber, panPhotoUri: photo(), selfieUri: photo(), consent: true }))
      .request_id;
  }
  // Votes through a separate client, so the shared one stays with the person whose request it is.
  // Refusals arrive here as data with an error code, whereas the app's own voting function throws
  // a sentence.
  const vote = async (name: string, id: string, p_vote: string, p_note?: string) =>
    (
      await (
        await backend.as(`${name}@nuvato.test`)
      ).rpc('moderator_vote_pan_request', { p_request_id: id, p_vote, p_note })
    ).data;

  test('two last votes at the same moment settle once and notify once', async () => {
    // The dash, the space and the small letters must vanish: the stored number is ZZZZZ2001Z, of
    // which the owner's status shows only 001Z.
    const id = await send('ritu_saxena', 'zzzzz-2001 z');
    await expect(send('ritu_saxena', 'ZZZZZ2001Z')).rejects.toThrow('Your PAN is already under review.');
    expect(await vote('moderator', id, 'approve')).toMatchObject({ result: { settled: false, approve_votes: 1 } });
    expect(await vote('moderator', id, 'reject', 'no')).toMatchObject({ error: 'already_voted' });
    expect(await vote('tariq_mod', id, 'approve')).toMatchObject({ error: 'other_city' });
    const waiting = await pan.getMyPanStatus();
    expect(waiting).toMatchObject({ status: 'PENDING', pan_last4: '001Z', approve_votes: 1, quorum_required: 3 });
    expect(JSON.stringify(waiting)).not.toContain('ZZZZZ');

    // One approval is in and three votes are needed. Whichever of these two lands first, the count
    // ends at two against one, so the request is approved. The note of the outvoted moderator
    // isn't passed on, and the owner gets a single notice.
    await Promise.all([vote('shalini_mod', id, 'approve'), vote('naveen_mod', id, 'reject', 'धुँधला')]);
    expect(await pan.getMyPanStatus()).toMatchObject({ status: 'APPROVED', review_note: null });
    expect(await noticesOf('ritu_saxena', 'pan%')).toMatchObject([
      { action_data: { deep_link: '/wallet/withdrawals' } },
    ]);
    await signIn('moderator');
    expect((await pan.moderatorListPanRequests({ status: 'APPROVED' })).rows).toEqual([]);
  });

  test('a moderator’s own PAN has a quorum of two, and a tie rejects with the voter’s note', async () => {
    await row(`update profiles set is_moderator = false where handle = 'rashmi_mod'`); // leaves the city three
    // Of the three moderators left one is the applicant, who can't vote, so two votes settle it.
    // The mark taken from rashmi_mod isn't given back, and the following tests run without it.
    const id = await send('naveen_mod', 'ZZZZZ2002Z');
    await expect(pan.moderatorVotePanRequest({ requestId: id, vote: 'approve' })).rejects.toThrow(
      'You cannot review your own request.',
    );
    await vote('shalini_mod', id, 'reject', 'नाम नहीं मिलता');
    // One vote against one is a tie. It rejects, and the owner reads the note of the moderator who
    // voted against.
    expect(await vote('moderator', id, 'approve')).toMatchObject({ result: { settled: true, status: 'REJECTED' } });
    expect(await pan.getMyPanStatus()).toMatchObject({ status: 'REJECTED', review_note: 'नाम नहीं मिलता' });
    expect(await noticesOf('naveen_mod', 'pan%')).toMatchObject([{ body: 'नाम नहीं मिलता' }]);
  });

  test('of two accounts with one PAN only one is approved, until an admin takes that back', async () => {
    // The same number may wait in two requests at once; the clash is settled when one of them is
    // approved.
    const first = await send('aisha_rizvi', 'ZZZZZ2003Z');
    const second = await send('swati_bajpai', 'ZZZZZ2003Z');
    await signIn('admin');
    await pan.adminDecidePanRequest({ requestId: first, approve: true });
    await expect(pan.adminDecidePanRequest({ requestId: second, approve: true })).rejects.toThrow(
      'another Nuvato account',
    );
    // Two approvals alone settle nothing. The third completes the quorum, and the request is still
    // rejected in spite of three approvals, because the number already belongs to the first
    // account.
    for (const name of ['moderator', 'shalini_mod']) await vote(name, second, 'approve');
    expect(await vote('naveen_mod', second, 'approve')).toMatchObject({ result: { status: 'REJECTED' } });
    await expect(send('lakshmi_nair', 'ZZZZZ2003Z')).rejects.toThrow('another Nuvato account');

    await signIn('admin');
    // Taking the approval back clears the first account's mark and frees the number, so the second
    // request can be approved although it had been rejected.
    await pan.adminDecidePanRequest({ requestId: first, approve: false, note: 'Not her card' });
    await pan.adminDecidePanRequest({ requestId: second, approve: true });
    expect((await profileOf('aisha_rizvi')).pan_verified_at).toBeNull();
    expect((await profileOf('swati_bajpai')).pan_verified_at).not.toBeNull();
    // The start of the number in small letters is enough to find it. The three votes stay on
    // record beside the admin's decision; the empty objects only assert that two more votes exist.
    expect(await pan.adminListPanRequests({ search: 'zzzzz2003', status: 'APPROVED' })).toMatchObject({
      total: 1,
      rows: [{ pan_number: 'ZZZZZ2003Z', decision_source: 'admin_decision', votes: [{ handle: 'imran_s' }, {}, {}] }],
    });
  });

  test('a request whose quorum sinks to the votes that are in is settled, and one without a quorum waits', async () => {
    // The sender's city has nobody else to vote, so this request has a quorum of zero and must
    // survive both runs of the job.
    await send('tariq_mod', 'ZZZZZ2004Z');
    expect(await backend.runJob('settle_due_pan_requests')).toBe(0);
    // Fewer moderators mean a smaller quorum, and the votes already given to the request of
    // farheen_k now suffice. The bans are lifted straight after the job, so later tests find these
    // accounts usable.
    await row(`update profiles set is_banned = true where handle in ('imran_s', 'naveen_mod', 'rashmi_mod')`);
    expect(await backend.runJob('settle_due_pan_requests')).toBe(1);
    await row(`update profiles set is_banned = false where handle in ('imran_s', 'naveen_mod', 'rashmi_mod')`);
    expect((await profileOf('farheen_k')).pan_verified_at).not.toBeNull();
    // Zero votes against a quorum of zero would pass a plain comparison, yet the request has to
    // stay pending.
    expect(await pan.getMyPanStatus()).toMatchObject({ status: 'PENDING', quorum_required: 0 });
  });
});

describe('moderators', () => {
  test('the phone finds the same obstacles as the backend, and a refused application is not inserted', async () => {
    // Takes away the city and last name of an account still at level 0, so all three obstacles
    // apply at once.
    await row('update profiles set home_city_id = null, last_name = null where id = $1', await signIn('pankaj_yadav'));
    const reasons = [
      'Must complete Level 1 verification first',
      'Home city must be set on your profile',
      'First name and last name required',
    ];
    expect(await api.checkModeratorEligibility()).toEqual({ eligible: false, reasons });
    // With the database functions cut off, the phone must work out the reasons itself from the
    // profile, in the same order and wording.
    backend.cut((request) => request.includes('/rpc/'));
    expect(await api.checkModeratorEligibility()).toMatchObject({ reasons, verification_level: 0 });
    backend.mend();
    await expect(api.applyForModeratorServerSide({ consent: true })).rejects.toThrow('moderator_ineligible');
    expect(await api.getMyModeratorApplicationStatus()).toBeNull();
  });

  test('an application is for admins alone, who accept it with a salary', async () => {
    // The id is kept because it names the upload folder here and filters the applications further
    // down, when others are signed in.
    const uid = await signIn('gurpreet_kaur');
    const selfie_url = await api.uploadToVerificationBucket({
      uid,
      localUri: photo(),
      pathPrefix: 'moderators/selfie',
    });
    const form = {
      first_name: 'Gurpreet',
      aadhar_number: '0000 1111-2222',
      ifsc: 'zzzz0000001',
      selfie_url,
      consent: true,
    };
    await api.applyForModeratorServerSide(form);
    await expect(api.applyForModeratorServerSide(form)).rejects.toThrow('moderator_applied_already');

    await signIn('moderator');
    expect((await supabase.from('moderator_applications').select('id').eq('user_id', uid)).data).toEqual([]);
    // A city moderator gets the selfie's address back unsigned, so the photo stays closed to them.
    expect(await api.signRowKyc({ selfie_url })).toEqual({ selfie_url });

    await signIn('admin');
    const [application] = await api.adminListModeratorApplications({ status: 'PENDING' });
    expect(application).toMatchObject({ aadhar_number: '000011112222', ifsc: 'ZZZZ0000001' });
    // The spaces around the action must not matter. Accepting without a salary is refused and
    // leaves the application open, so the same call succeeds once '3000' is added.
    const accept = { applicationId: application?.id, action: ' accept ' };
    await expect(api.adminDecideModeratorApplication(accept)).rejects.toThrow('salary_missing');
    await api.adminDecideModeratorApplication({ ...accept, salaryMonthlyRupees: '3000' });
    expect(await profileOf('gurpreet_kaur')).toMatchObject({
      is_moderator: true,
      moderator_city_id: 'prayagraj',
      moderator_salary_monthly_rupees: 3000,
    });
  });

  test('the activity counts the days in a row up to yesterday', async () => {
    // Places decisions one, one, two and four days ago. The gap on day three ends the streak at
    // two, and today's emptiness doesn't break it. The three days are listed oldest first: one
    // decision, two, then none today.
    await row(
      `insert into moderator_decisions (moderator_id, queue, target, decision, created_at)
      select $1, 'verify', 'x', 'approved', now() - ago * interval '1 day' from unnest(array[1, 1, 2, 4]) as ago`,
      await signIn('tariq_mod'),
    );
    expect(await api.moderatorActivitySummary({ days: 3 })).toMatchObject({
      streak_days: 2,
      daily: [{ n: 1 }, { n: 2 }, { n: 0 }],
    });
  });
});

test('an attempt for "address" is recorded and listed as a proof of address', async () => {
  await signIn('resident');
  // The name 'address' is translated to 'address_proof' both when the attempt is stored and when
  // the list is filtered by it.
  await kyc.startKycAttempt({ docType: 'address' });
  await expect(kyc.startKycAttempt({ docType: 'ration' })).rejects.toThrow('Unsupported docType: ration');
  expect(await kyc.listMyKycAttempts({ docType: 'address' })).toMatchObject([
    { doc_type: 'address_proof', status: 'pending' },
  ]);
  // A pending attempt doesn't count as verified, so there is no entry for it.
  expect(await kyc.getLatestVerifiedByDoc()).toEqual({});
});

test('the overall rating weighs each module by its count', async () => {
  const { id } = await profileOf('asha_tripathi');
  // Empties the sources so that the two modules added below are the only ones in the average.
  await row('delete from rating_sources');
  expect(await getUserRatingSummary(id)).toMatchObject({ overall_5: null, total_count: 0 });
  for (const [module, share] of [
    ['rentals', '{"avg_5": 5, "count": 1}'],
    ['jobs', '{"avg_5": 3, "count": 3}'],
  ]) {
    // A function's name can't be passed as a query parameter, so it is written into the statement.
    // Each sample returns the same share for whichever user is asked about.
    await row(`create function public.${module}_sample(uuid) returns jsonb return '${share}'::jsonb`);
    await row('insert into rating_sources values ($1, $2)', module, `${module}_sample`);
  }
  // One rating of 5 and three of 3 make 14 / 4 = 3.5. An average of the two modules' averages
  // would give 4.
  expect(await getUserRatingSummary(id)).toMatchObject({
    overall_5: 3.5,
    total_count: 4,
    modules: { rentals: { count: 1 }, jobs: { count: 3 } },
  });
});
