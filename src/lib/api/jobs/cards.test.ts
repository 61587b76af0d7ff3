import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { json } from 'node:stream/consumers';
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, expect, test } from 'vitest';
import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { friendlyError } from '@/design/language/friendlyError';
import { PASSWORD } from '../../../../backend/local/testing';
import { cityId, jobsApp, REPAIRS, sampleCard } from './testing';

const { backend, api, rows, one, idOf, signIn, as, balance, setBalance, told, post } = await jobsApp(PASSWORD);
afterAll(() => backend.close());

const found = async (filters: Parameters<typeof api.v3SearchCards>[0]) =>
  (await api.v3SearchCards({ cityId, limit: 100, ...filters })).rows.map(({ id }) => id);

test('a card is paid once, found, opened once, asked about and applied to', async () => {
  const form = { formKey: 'the-same-form', cityId, categoryGroup: REPAIRS, role: 'Electrician', payMinPaise: 90_000 };
  const wording = { title: 'Wire a shed', description: 'Two lights and a socket for the pump.' };
  await signIn('harish_patel');
  await setBalance('harish_patel', 100);
  const [{ id }, again] = await Promise.all([
    api.v2CreateJobCard({ ...form, ...wording }),
    api.v2CreateJobCard({ ...form, ...wording }),
  ]);
  expect([again.id, await balance('harish_patel')]).toEqual([id, 80]);

  await signIn('rajesh_pal');
  await setBalance('rajesh_pal', 30);
  expect(await found({ q: 'इलेक्ट्रीशियन चाहिए', minPayPaise: 85_000, payUnit: 'per_day' })).toEqual([id]);
  await expect(api.v2ApplyToCard(id)).rejects.toThrow('Unlock this card first to apply.');
  await expect(api.v2AddCardComment(id, 'When?')).rejects.toThrow('Unlock this card first to ask questions.');
  await expect(api.v3UnlockJobCard(id, 'job_card', 9)).rejects.toMatchObject({ code: 'price_changed' });
  const unlocks = await Promise.all([api.v3UnlockJobCard(id), api.v3UnlockJobCard(id)]);
  expect([unlocks.map(({ fee }) => fee).sort(), await balance('rajesh_pal')]).toEqual([[0, 10], 20]);
  expect((await api.v3CardDetail(id))?.card).toMatchObject({ contact_phone: '+915550000036', total_unlocks: 1 });

  const { comment_id } = await api.v2AddCardComment(id, 'Call me on 98765 43210', 'The Mayor');
  const { application_id } = await api.v2ApplyToCard(id, null, 'Free from Monday');
  await expect(api.v2ApplyToCard(id)).rejects.toThrow('already applied');
  await expect(api.v2ReplyCardComment(comment_id, 'Yes')).rejects.toMatchObject({ code: 'not_your_job' });
  expect(await found({ hideApplied: true })).not.toContain(id);
  expect(await api.v2GetMyApplications()).toContainEqual(
    expect.objectContaining({ job_cards_v2: expect.objectContaining({ id }) }),
  );

  await signIn('harish_patel');
  expect(await told('harish_patel', 'job_hire_request')).toContain(`/jobs/applicant/${application_id}`);
  expect(await api.v2GetJobApplications(id)).toMatchObject([
    { cover_note: 'Free from Monday', job_worker_profiles: {} },
  ]);
  await api.v2ReplyCardComment(comment_id, 'Tomorrow');
  expect(await api.v2GetCardComments(id)).toMatchObject([
    { comment_text: 'Call me on •••', commenter_display: 'राजेश', reply_text: 'Tomorrow' },
  ]);
  expect(await told('rajesh_pal', 'comment_reply')).toEqual([`/jobs/${id}`]);
  await expect(api.v2WithdrawApplication(application_id)).rejects.toMatchObject({ code: 'application_not_found' });

  await signIn('rajesh_pal');
  await api.v2WithdrawApplication(application_id);
  expect(await api.v2GetMyApplicationForCard(id)).toMatchObject({ status: 'withdrawn' });
  const standing = async () =>
    (await api.v3SearchCards({ cityId, q: 'Wire a shed' })).rows.map(({ application_status }) => application_status);
  expect([await standing(), await found({ hideApplied: true, q: 'Wire a shed' })]).toEqual([['withdrawn'], []]);

  await signIn('harish_patel');
  await api.v2UpdateJobCardStatus(id, 'filled');
  await api.v3RepostCard(id);
  await signIn('rajesh_pal');
  expect([await standing(), await found({ hideApplied: true, q: 'Wire a shed' })]).toEqual([[null], [id]]);
  // The same application, as its chat hangs on it.
  expect(await api.v2ApplyToCard(id)).toMatchObject({ application_id });
  expect(await api.v2GetMyApplicationForCard(id)).toMatchObject({ status: 'pending', cover_note: null });
});

test('an unlock names what is missing, and the 31st of a day costs nothing', async () => {
  await signIn('yash_khanna');
  await setBalance('yash_khanna', 4);
  await expect(api.v3UnlockJobCard(sampleCard(1))).rejects.toMatchObject({
    message: 'Not enough NC. This unlock costs 10 NC and you have 4.',
    fee: 10,
    balance: 4,
  });
  expect((await api.v2UnlockAll('job_card', [sampleCard(1), sampleCard(2)])).results).toHaveLength(1);

  await setBalance('yash_khanna', 400);
  const cards = Array.from({ length: 30 }, (_, index) => sampleCard(index + 1));
  expect(await api.v2UnlockAll('job_card', [...cards, sampleCard(1)])).toMatchObject({ unlocked: 30, totalFee: 300 });
  const refusal = await api.v3UnlockJobCard(sampleCard(31)).catch((error) => error);
  expect(friendlyError(refusal, 'hi')).toContain('30 कार्ड अनलॉक');
  expect(await balance('yash_khanna')).toBe(100);
});

test('no generation gives a stranger the number, the whole text or the place of a locked card', async () => {
  const description = `Ring ९८७६५४३२१० today. ${'The shed is far. '.repeat(5)}Or +91 98765-43210. ${'So far. '.repeat(5)}Behind the banyan.`;
  const title = `Wiring 9876543210 ${'in a shed '.repeat(12)}by the river`;
  const { id } = await post({ title, description, latitude: 25.456789, longitude: 81.856789 });
  await (await as('harish_patel'))
    .from('job_cards_v2')
    .update({ translated_payload: { en_title: title, en_description: description, note: description } })
    .eq('id', id);

  const stranger = await as('nitin_khare');
  const answers = await Promise.all([
    stranger.rpc('job_v3_card_detail', { p_card_id: id }),
    stranger.rpc('app_v3_localized_card_text', { p_card_id: id }),
    stranger.rpc('job_v3_search_cards', { p_city_id: cityId, p_q: 'wiring' }),
    stranger.rpc('job_v2_list_cards', { p_city_id: cityId }),
    stranger.rpc('job_v2_multi_city_cards', { p_city_id: 'indore' }),
    stranger.rpc('jobs_list', { p_city_id: cityId, p_neighborhood_ids: ['katra'] }),
  ]);
  for (const { data } of answers) {
    expect(JSON.stringify(data)).toContain('The shed is far');
    expect(JSON.stringify(data)).not.toMatch(/98765(4321|-)|९८७|banyan|25\.4567|\+91/);
  }
  const { card } = answers[0].data;
  expect(card.translated_payload.en_title).toBe(card.title);
  for (const column of ['description', 'latitude', 'translated_payload', 'risk', 'admin_note'])
    expect((await stranger.from('job_cards_v2').select(column)).error?.code).toBe('42501');
  expect((await stranger.rpc('job_v3_search_cards', { p_city_id: cityId, p_q: 'banyan' })).data).toEqual([]);
  const there = await stranger.rpc('job_v3_search_cards', {
    p_city_id: cityId,
    p_q: 'wiring shed',
    p_lat: 25.456789,
    p_lng: 81.856789,
  });
  expect(there.data[0].distance_km).toBe(0.5);
  expect((await stranger.rpc('job_v3_card_detail', { p_card_id: sampleCard(5) })).data.company).toEqual({
    name: 'केसरवानी किराना भंडार',
    verified: true,
    year_established: 1962,
  });
});

test.each([
  ['Admin removed', expect.stringContaining('support'), expect.stringContaining('सपोर्ट')],
  ['A report was upheld', 'A report was upheld', 'एक शिकायत सही पाई गई'],
  ['This is no job.', 'This is no job.', 'This is no job.'],
])('the employer of a job removed for "%s" reads a reason for people on its page', async (given, en, hi) => {
  const { id } = await post({});
  await rows(`update job_cards_v2 set status = 'removed', removal_reason = $2 where id = $1`, id, given);
  expect((await api.v3CardDetail(id))?.card).toMatchObject({ removal_reason: en, removal_reason_hi: hi });
});

test.each([
  ['Pay a registration fee of 500', 'high', ['asks_for_money']],
  ['रजिस्ट्रेशन फ़ीस 499 रुपये', 'high', ['asks_for_money']],
  ['pehle paise bhejo, ghar baithe kamao', 'high', ['asks_for_money', 'advance_payment', 'too_good_to_be_true']],
  ['आधार की फोटो व्हाट्सएप पर भेजें', 'high', ['asks_for_documents', 'off_platform_contact']],
  ['9876543210 or raju@ybl', 'high', ['payment_details', 'phone_in_text']],
  ['See www.example.org', 'medium', ['external_link']],
  ['No registration fee. Pay 12000-15000 a month.', 'ok', []],
])('the scan of "%s" is %s', async (text, level, flags) => {
  expect(await api.v3ScanText(text)).toMatchObject({ level, flags });
});

test('a guest learns who offers a job only where the profile is public', async () => {
  const employer = await idOf('harish_patel');
  const shown = async (visibility: string, who: SupabaseClient = backend.guest()) => {
    await rows('update profiles set profile_visibility = $2 where id = $1', employer, visibility);
    return (await who.rpc('job_v3_employer_card', { p_user_id: employer })).data.employer.name;
  };
  const name = await shown('public');
  expect([name, await shown('private'), await shown('private', await as('nitin_khare'))]).toEqual([
    expect.any(String),
    null,
    name,
  ]);
});

test('a risky card is live and flagged, also where the demand is hidden behind the lock', async () => {
  const card = await post({ description: `${'Good work, good pay. '.repeat(7)}Registration fee 500.` });
  expect(card).toMatchObject({ status: 'active', needs_review: true });
  await signIn('nitin_khare');
  expect(await api.v3CardDetail(card.id)).toMatchObject({ can_see_full: false, risk_level: 'high' });
});

test.each([
  [{ employerType: 'regular' }, 'You need Level 2 verification to post this job.'],
  [{ role: 'Astronaut' }, "This kind of work can't be posted at the moment."],
  [{ payMaxPaise: 100 }, 'The highest pay is below the lowest.'],
  [{ benefits: ['food', '98765', '43210'] }, 'Everybody can read this. Leave out phone numbers and links.'],
  [{ minQualification: '98765_43210' }, 'Everybody can read this. Leave out phone numbers and links.'],
  [{ payUnit: 'per_light_year' }, "We couldn't save that. Please try again, and tell support if it keeps happening."],
])('%o is refused and costs nothing', async (more, sentence) => {
  expect(friendlyError(await post(more).catch((error) => error), 'en')).toBe(sentence);
  expect(await balance('harish_patel')).toBe(100);
});

test('a regular job needs a company, and the first generation charges too', async () => {
  await signIn('thomas_dsouza');
  await setBalance('thomas_dsouza', 75);
  const job = {
    cityId,
    title: 'Radio repairs',
    description: 'Valves and transistors, all day.',
    categoryGroup: REPAIRS,
    role: 'Electrician',
  };
  await expect(api.v2CreateJobCard({ ...job, employerType: 'regular' })).rejects.toThrow('Add your company details');
  await api.v2UpsertCompanyProfile({ companyName: 'Valves', companyAddress: 'Civil Lines', yearEstablished: '1999' });
  expect(await api.v2CreateJobCard({ ...job, employerType: 'regular' })).toMatchObject({ post_fee_nc: 50 });
  await api.createJob({ ...job, neighborhoodIds: ['katra'] });
  await expect(api.v2CreateJobCard(job)).rejects.toThrow("You don't have enough NC");
  expect([
    await balance('thomas_dsouza'),
    await one(`select count(*)::int from job_cards_v2 where title = 'Radio repairs'`),
  ]).toEqual([5, 2]);
});

test('a card ends with its 30 days, and comes back with its applications only by a repost', async () => {
  const { id } = await post({ role: 'Locksmith' });
  const worker = await idOf('ravi_bharti');
  await api.v3InviteWorker({ jobCardId: id, workerUserId: worker });
  await (await as('ravi_bharti')).rpc('job_v2_apply_to_card', { p_card_id: id });
  const counts = async () => [
    (await api.v3Hub(cityId)).total,
    await api.v2MatchCount({ cityId }),
    (await found({})).length,
  ];
  const before = await counts();

  await rows(`update job_cards_v2 set expires_at = now() where id = $1`, id);
  expect(await counts()).toEqual(before.map((count) => count - 1));
  expect((await api.v3MyJobPosts()).find((card) => card.id === id)?.status).toBe('expired');
  expect(await backend.runJob('expire_job_cards')).toBe(1);
  expect(await rows('select from live_items where item_id = $1', id)).toEqual([]);
  await expect(api.v2UpdateJobCardStatus(id, 'active')).rejects.toThrow('Repost the job');
  await expect(api.v2UpdateJobCardStatus(id, 'removed')).rejects.toThrow('cannot be changed here');
  await expect(api.v2UpdateJobCardStatus(sampleCard(1), 'filled')).rejects.toThrow('Failed to update card');

  await api.v3RepostCard(id);
  expect([await counts(), await balance('harish_patel')]).toEqual([before, 80]);
  expect(await api.v2GetJobApplications(id)).toHaveLength(1);
  await expect(api.v3RepostCard(id)).rejects.toThrow('This job is already live.');
  await api.v2UpdateJobCardStatus(id, 'filled');
  expect(await found({})).not.toContain(id);
});

test.each([
  [
    'of a banned employer',
    'update profiles set is_banned = $2 where id = (select employer_id from job_cards_v2 where id = $1)',
  ],
  ['that a fraud case has pulled', 'update job_cards_v2 set is_pulled = $2 where id = $1'],
])('a card %s is in no search and is not sold by its link', async (_, hide) => {
  const { id } = await post();
  await rows(hide, id, true);
  await signIn('nitin_khare');
  await setBalance('nitin_khare', 50);
  const bought = await api.v3UnlockJobCard(id).catch((error) => error.code);
  const listed = await found({});
  await rows(hide, id, false);
  expect([bought, await balance('nitin_khare'), listed.includes(id)]).toEqual(['job_not_active', 50, false]);
});

test('the hub lists every group, also in a city without jobs', async () => {
  const empty = await one('select id from cities where id not in (select city_id from job_cards_v2) limit 1');
  const { total, categories } = await api.v3Hub(String(empty));
  expect([total, categories.map(({ category_group, count }) => [category_group, count])]).toEqual([
    0,
    JOB_TAXONOMY.map(({ key }) => [key, 0]),
  ]);
});

test('an invitation opens the card, is sent once and answered once; a view counts once a day', async () => {
  const { id } = await post({ role: 'Plumber' });
  const invitation = { jobCardId: id, workerUserId: await idOf('suresh_gaud') };
  expect((await api.v3SuggestWorkers(id))[0]).toMatchObject({
    user_id: invitation.workerUserId,
    why: expect.arrayContaining(['fits_this_job']),
  });
  await api.v3InviteWorker(invitation);
  const { invite_id = '' } = (await api.v3InviteWorker(invitation)) ?? {};
  expect(await told('suresh_gaud', 'job_invite')).toEqual(['/jobs/invites']);
  expect((await api.v3SuggestWorkers(id))[0]).toMatchObject({
    user_id: invitation.workerUserId,
    already_invited: true,
  });

  await signIn('suresh_gaud');
  expect(await api.v3MyWorkCounts()).toMatchObject({ invites: 1, alerts: 1 });
  expect(await api.v2GetJobCardDetail(id)).toMatchObject({ can_see_full: true, is_owner: false });
  await api.v3RespondInvite(invite_id, 'declined');
  await expect(api.v3RespondInvite(invite_id, 'accepted')).rejects.toThrow('This invitation is no longer open.');
  expect(await told('harish_patel', 'job_invite_declined')).toEqual([`/jobs/${id}`]);

  for (const name of ['suresh_gaud', 'suresh_gaud', 'harish_patel'])
    await (await as(name)).rpc('job_v3_track_view', { p_card_id: id });
  expect(await one('select view_count from job_cards_v2 where id = $1', id)).toBe(1);
});

test('who accepts an invitation has applied, and the employer is led to them', async () => {
  const { id } = await post({ role: 'Plumber' });
  const { invite_id = '' } =
    (await api.v3InviteWorker({ jobCardId: id, workerUserId: await idOf('suresh_gaud') })) ?? {};
  await signIn('suresh_gaud');
  await api.v3RespondInvite(invite_id, 'accepted');
  await api.v3RespondInvite(invite_id, 'accepted');
  await signIn('harish_patel');
  const applications = await api.v2GetJobApplications(id);
  expect(applications).toMatchObject([{ status: 'pending' }]);
  expect(await told('harish_patel', 'job_hire_request')).toContain(`/jobs/applicant/${applications[0]?.id}`);
});

test('alerts tell of a fitting card once, and there are ten at most', async () => {
  await signIn('kabir_dg');
  const save = (query: string, filters = {}) => api.v3SaveSearch({ label: query, cityId, query, filters });
  await save('बढ़ई');
  await save('', { role: 'Carpenter' });
  await save('', { role: 'Locksmith', min_pay_paise: 100_000 });
  for (let more = 0; more < 7; more++) await save(`nothing ${more}`);
  await expect(save('one more')).rejects.toThrow('You already have 10 job alerts.');
  const [newest] = await api.v3MySavedSearches();
  await api.v3DeleteSavedSearch(newest?.id ?? '');
  await save('one more');

  const { id } = await post({ role: 'Carpenter' });
  await post({ role: 'Locksmith' });
  expect(await told('kabir_dg', 'job_alert')).toEqual([`/jobs/${id}`]);
});

test('an alert knows a group by its name, as the search does', async () => {
  await signIn('ritu_saxena');
  await api.v3SaveSearch({ label: 'गाड़ी', cityId, query: 'गाड़ी' });
  const { id } = await post({ categoryGroup: 'Automotive & Vehicle', role: 'Taxi / Cab Driver' });
  await post({ role: 'Locksmith' });
  expect(await told('ritu_saxena', 'job_alert')).toEqual([`/jobs/${id}`]);
});

test('an alert compares the pay as for a day, and never with a price for the whole work', async () => {
  await signIn('nitin_khare');
  const filters = { role: 'Plumber', min_pay_paise: 50_000, pay_unit: 'per_day' };
  await api.v3SaveSearch({ label: 'Plumber', cityId, filters });
  const { id } = await post({ role: 'Plumber', payMinPaise: 10_000, payUnit: 'per_hour' });
  await post({ role: 'Plumber', payMinPaise: 800_000, payUnit: 'per_month' });
  await post({ role: 'Plumber', payMinPaise: 800_000, payUnit: 'fixed' });
  expect(await told('nitin_khare', 'job_alert')).toEqual([`/jobs/${id}`]);
});

test.each([
  ['9 AM - 6 PM', ['day', 'morning']],
  ['सुबह 8 बजे से', ['morning']],
  ['10 p.m. to 6 a.m.', ['night']],
  ['evening', ['evening']],
  ['8 घंटे', null],
])('hours of "%s" are found by the parts of the day %j', async (hours, parts) => {
  expect(await one('select job_day_parts($1)', hours)).toEqual(parts);
});

test('searches page without repeats in every order, and filter cards and workers', async () => {
  for (const sort of ['smart', 'recent', 'pay_high', 'near', 'rating']) {
    const asked = { sort, lat: 25.45, lng: 81.84 };
    const pages = await Promise.all([0, 40].map((offset) => found({ ...asked, limit: 40, offset })));
    expect(pages.flat()).toEqual(await found(asked));
  }
  for (const q of ['bijli wala', 'electrican', 'वायरिंग']) expect(await found({ q })).toContain(sampleCard(1));
  expect(await found({ role: 'Mason (Raj Mistry)', maxExperienceMonths: 60 })).toEqual([]);
  expect(await found({ role: 'Mason (Raj Mistry)', maxExperienceMonths: 120 })).toEqual([sampleCard(3)]);

  await rows(
    `update job_worker_profiles set rating_overall = case user_id when $1 then 8.2 else 7.9 end`,
    await idOf('rajesh_pal'),
  );
  expect(await api.v3SearchWorkers({ cityId, q: 'बिजली', minRating: 4 })).toMatchObject({
    total: 1,
    rows: [{ headline_role: 'Electrician', verification_level: 'L1' }],
  });
  expect(await api.v2ListWorkers({ cityId, role: 'Plumber' })).toMatchObject([{ verification_level: 1 }]);
  await rows('update job_worker_profiles set last_latitude = null, last_longitude = null');
  expect(
    await api.v3SearchWorkers({ cityId, role: 'Plumber', lat: 25.45, lng: 81.84, maxDistanceKm: 2 }),
  ).toMatchObject({ total: 1 });
  expect(await api.v3RoleCounts({ cityId, categoryGroup: REPAIRS, mode: 'workers' })).toContainEqual({
    role: 'Electrician',
    n: 2,
  });
});

test.each([
  [80_000, 'per_day', 800_000, 'per_month', false],
  [60_000, 'per_day', 10_000, 'per_hour', true],
  [60_000, 'per_day', 50_000, 'per_day', false],
  [25_000, 'per_piece', 10_000, 'per_day', true],
])('a worker who asks %d %s, with a budget of %d %s: %s', async (...asked) => {
  const isWithin = asked.pop();
  expect(await one('select job_is_within($1, $2, $3, $4)', ...asked)).toBe(isWithin);
});

test('a search learns what a text means only where a service tells it', async () => {
  expect(await api.v3EnsureQueryVector('dripping all night')).toBe('unavailable');
  const service = createServer(async (request, response) => {
    const { texts } = (await json(request)) as { texts: string[] };
    response.end(JSON.stringify({ vectors: texts.map((text) => (/Plumber|faucet/.test(text) ? [1, 0] : [0, 1])) }));
  }).listen(0, '127.0.0.1');
  await once(service, 'listening');
  await backend.setFunctionSettings({ EMBED_URL: `http://127.0.0.1:${(service.address() as AddressInfo).port}` });
  expect(await found({ q: 'Drippy  faucet' })).toContain(sampleCard(2));
  expect(await api.v3EnsureQueryVector('drippy faucet')).toBe('cached');
  service.close();
});

test('the board files a post by its words and takes own files, and only its author closes it', async () => {
  await signIn('kabir_dg');
  const wording = { side: 'need_help', cityId, title: 'nal theek karna hai', latitude: 25.456789 } as const;
  const files = async (folder: string) => `${backend.url}/files/job-documents/${await idOf(folder)}`;
  for (const voiceUrl of ['https://elsewhere.test/a.m4a', `${await files('nitin_khare')}/a.m4a`])
    await expect(api.v3PostRequest({ ...wording, voiceUrl })).rejects.toThrow('attachment_refused');
  const note = await api.v3PostRequest({ ...wording, images: [`${await files('kabir_dg')}/a.jpg`] });
  expect(note).toMatchObject({ suggested_role: 'Plumber', role: null, latitude: 25.46 });
  await signIn('nitin_khare');
  await expect(api.v3CloseRequest(note.id)).rejects.toThrow('Could not update your request');
  expect((await api.v3ListRequests({ cityId, side: 'need_help' }))[0]?.id).toBe(note.id);
  await signIn('kabir_dg');
  await api.v3CloseRequest(note.id);
  expect(await api.v3MyRequests()).toMatchObject([{ status: 'fulfilled' }]);
});

test('bridges suggest workers to all, and connect from level 2', async () => {
  const source = { sourceModule: 'discover', sourceKind: 'service_repair', sourceId: sampleCard(1), cityId };
  const groups = await api.v3SuggestBridges(source);
  expect(groups.map(({ target_role, workers }) => [target_role, workers.length])).toEqual([
    ['Electrician', 2],
    ['Plumber', 1],
  ]);
  const pick = { ...source, targetKind: 'Plumber', targetUserId: await idOf('suresh_gaud') };
  await signIn('kabir_dg');
  await expect(api.v3CreateBridge(pick)).rejects.toMatchObject({ code: 'PT403' });
  await signIn('thomas_dsouza');
  expect(await api.v3CreateBridge(pick)).toBe(await api.v3CreateBridge(pick));
});

test("a form is the category's own or the built-in one, and is answered for one's own card", async () => {
  const own = await api.getFormSchema({
    categoryId: 'Logistics & Delivery',
    role: 'Delivery Partner (Food/Grocery)',
    side: 'employer',
  });
  expect(await api.getFormSchema({ categoryId: REPAIRS, side: 'employer' })).not.toHaveProperty('id');
  const { id } = await post();
  const answers = { schemaId: own.id ?? '', module: 'jobs', side: 'employer', ownerUserId: await idOf('harish_patel') };
  await api.submitFormResponse({ ...answers, cardId: id, payload: { vehicle: 'own' } });
  await expect(api.submitFormResponse({ ...answers, cardId: sampleCard(1) })).rejects.toMatchObject({ code: '42501' });
});
