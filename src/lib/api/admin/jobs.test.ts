import { afterAll, expect, test } from 'vitest';
import { TAXONOMY_VERSION } from '@/constants/jobs/taxonomy';
import { PASSWORD } from '../../../../backend/local/testing';
import { taxonomyRows } from '../../jobs/taxonomyRows';
import { cityId, jobsApp, REPAIRS, sampleCard } from '../jobs/testing';

const { backend, api, rows, one, idOf, signIn, as, balance, setBalance, told, post } = await jobsApp(PASSWORD);
afterAll(() => backend.close());

const audited = async (target: string) =>
  (await rows(`select action from job_audit_log where target_id = $1 order by id`, target)).map(({ action }) => action);
const house = async () => Number(await one(`select balance_paise from wallets where system_key = 'ADMIN_NC'`));
const description = 'They asked me for money on the phone.';

async function report(card: number) {
  await signIn('nitin_khare');
  await setBalance('nitin_khare', 10);
  const target = { targetType: 'job_card', targetId: sampleCard(card), targetOwnerId: await idOf('kabir_dg') };
  return (
    await api.v2FileReport({ ...target, reason: 'spam', description, evidenceUrls: ['https://elsewhere.test/a.jpg'] })
  ).report_id;
}

test.each(['recent', 'pay_high', 'pay_low', 'applications', 'reports'])(
  '45 cards page as 20, 20 and 5 by %s',
  async (sort) => {
    await signIn('admin');
    const search = { cityId, sort, listingId: '51000000' };
    const pages = await Promise.all([0, 20, 40].map((offset) => api.adminSearchJobs({ ...search, offset })));
    expect(pages.map((page) => page.rows.length)).toEqual([20, 20, 5]);
    expect(new Set(pages.flatMap((page) => page.rows.map(({ id }) => id))).size).toBe(45);
  },
);

test('grid, wizard and debit agree on a price, and a sync changes none', async () => {
  const gigFee = (city: string, role: string) => api.v3PostFeeFor({ cityId: city, categoryGroup: REPAIRS, role });
  const fees = async () => [
    await gigFee(cityId, 'Electrician'),
    await gigFee(cityId, 'Plumber'),
    await gigFee('indore', 'Electrician'),
    await gigFee('indore', 'Plumber'),
  ];
  await signIn('admin');
  await api.v3AdminSetFees({ categoryGroup: REPAIRS, role: 'Plumber', gigPostNc: 0 });
  expect(await api.v3AdminSetFeesBulk({ gigPostNc: 30, onlyGroups: [REPAIRS] })).toBe(1);
  await api.v3AdminSetFees({ categoryGroup: REPAIRS, role: '*', cityId, gigPostNc: 35, regularPostNc: -1 });
  await expect(api.v3AdminSetFees({ categoryGroup: REPAIRS, gigPostNc: -5 })).rejects.toMatchObject({
    code: 'invalid_fee',
  });
  expect(await fees()).toEqual([35, 35, 30, 0]);
  expect((await api.v3AdminFeeGrid(cityId))[0]).toMatchObject({
    role: '*',
    is_override: true,
    gig_post_fee_nc: 35,
    effective_gig_nc: 35,
    global_gig_nc: 30,
    effective_regular_nc: 50,
  });
  expect((await post()).post_fee_nc).toBe(35);
  expect(await post({ cityId: 'indore', role: 'Plumber' })).toMatchObject({ post_fee_nc: 0, post_fee_tx_id: null });

  await signIn('admin');
  await api.v3AdminClearCityOverride({ categoryGroup: REPAIRS, cityId });
  await api.v3SyncTaxonomy();
  expect(await fees()).toEqual([30, 0, 30, 0]);
});

test("a sync leaves the admins' rows and switches, and refuses an older app", async () => {
  await signIn('admin');
  const admin = await as('admin');
  expect(await api.v3AutoSyncTaxonomy()).toMatchObject({ reason: 'up_to_date' });
  const dyer = await admin
    .from('job_categories_v2')
    .update({ is_active: false })
    .eq('role', 'Dyer')
    .select('id')
    .single();
  expect(await audited(dyer.data?.id)).toHaveLength(1);
  // Switched off it is still there: another look syncs nothing. Nobody is offered it any more.
  expect(await api.v3AutoSyncTaxonomy()).toMatchObject({ reason: 'up_to_date' });
  await api.v3GetCategoryOverrides(cityId, { force: true });
  expect((await api.v3GroupsWithMeta(cityId)).flatMap(({ roles }) => roles)).not.toContain('Dyer');
  const drone = { category_group: 'Flying', role: 'Drone Pilot' };
  await admin.from('job_categories_v2').insert(drone);
  expect((await admin.from('job_categories_v2').insert(drone)).error?.code).toBe('23505');
  // The group has come with its first role, and can be priced.
  expect(await api.v3AdminSetFeesBulk({ gigPostNc: 12, onlyGroups: ['Flying'] })).toBe(1);

  const p_rows = taxonomyRows().filter(({ role }) => role !== 'Weaver');
  expect((await admin.rpc('job_v3_sync_taxonomy', { p_rows, p_version: TAXONOMY_VERSION - 1 })).error?.message).toBe(
    'older_taxonomy',
  );
  expect((await admin.rpc('job_v3_sync_taxonomy', { p_rows, p_version: TAXONOMY_VERSION })).data).toMatchObject({
    inserted: 0,
    deactivated: 1,
  });
  await api.v3SyncTaxonomy();
  expect(await rows('select role from job_categories_v2 where not is_active')).toEqual([{ role: 'Dyer' }]);
  expect((await api.v3GroupsWithMeta(cityId)).at(-1)).toMatchObject({
    group: 'Flying',
    roles: ['Drone Pilot'],
    source: 'db',
  });
});

test('a typed role waits for review, and is offered once it is added', async () => {
  const { id } = await post({ categoryGroup: 'Others', role: api.CUSTOM_ROLE, customRole: 'Snake catcher' });
  await signIn('admin');
  const waiting = async () => (await api.v3ReviewQueue(cityId)).find((card) => card.id === id);
  expect(await waiting()).toMatchObject({ suggested_role: 'Snake catcher' });
  await api.v3ReclassifyCard({ cardId: id, categoryGroup: 'Others', role: 'Snake catcher', alsoAddCategory: true });
  expect([await waiting(), await audited(id)]).toEqual([undefined, ['card_refiled']]);
  await api.v3GetCategoryOverrides(cityId, { force: true });
  expect(await api.v3RoleNamesForGroup('Others', cityId)).toContain('Snake catcher');
});

test('a category request is made once and decided once', async () => {
  await signIn('kabir_dg');
  const ask = (role: string) => api.v2RequestCategory({ cityId, categoryGroup: 'Others', role });
  const { request_id } = await ask('Guitar tuner');
  await expect(ask('guitar TUNER')).rejects.toThrow('This request already exists.');
  await Promise.all([ask('Piano tuner'), ask('Sitar tuner')]);
  await expect(ask('Tabla maker')).rejects.toThrow('Daily limit reached');

  await signIn('admin');
  await api.v3PromoteCategoryRequest(request_id);
  await expect(api.v2AdminDecideCategoryRequest(request_id, 'rejected')).rejects.toMatchObject({
    code: 'already_decided',
  });
  expect(await api.v3RoleNamesForGroup('Others', 'indore')).toContain('Guitar tuner');
  expect(await told('kabir_dg', 'job_category_approved')).toHaveLength(1);
});

test("the deciding vote and an admin's decision at once settle a report once", async () => {
  const reportId = await report(12);
  expect(await api.v2GetMyReports()).toMatchObject([
    { target_owner_id: await idOf('lakshmi_nair'), evidence_urls: [] },
  ]);
  expect(await balance('nitin_khare')).toBe(0);
  await expect(report(12)).rejects.toThrow('You already have an open report');
  await setBalance('nitin_khare', 0);

  const [moderator, admin] = await Promise.all([as('moderator'), as('admin')]);
  const answers = await Promise.all([
    moderator.rpc('job_v2_mod_vote_report', { p_report_id: reportId, p_vote: 'valid' }),
    admin.rpc('job_v2_admin_resolve_report', { p_report_id: reportId, p_decision: 'valid' }),
  ]);
  expect(answers.map(({ data }) => data.error).sort()).toEqual(['already_decided', undefined]);
  expect([await balance('nitin_khare'), await audited(reportId)]).toEqual([15, ['report_valid']]);
  await expect(api.v3CardDetail(sampleCard(12))).rejects.toThrow('That job no longer exists.');
  expect(await told('lakshmi_nair', 'job_penalty')).toHaveLength(1);
});

test.each([
  ['inconclusive', 13, 10],
  ['invalid', 14, 0],
])('a report that is %s', async (decision, card, returned) => {
  const reportId = await report(card);
  expect(
    (await (await as('tariq_mod')).rpc('job_v2_mod_vote_report', { p_report_id: reportId, p_vote: 'valid' })).data
      .error,
  ).toBe('not_your_city');
  await signIn('admin');
  expect(await api.v2GetPendingReports()).toContainEqual(expect.objectContaining({ id: reportId, votes: [] }));
  await api.v2AdminResolveReport(reportId, decision);
  expect([await balance('nitin_khare'), (await api.v3CardDetail(sampleCard(card)))?.card.status]).toEqual([
    returned,
    'active',
  ]);
});

test('a penalty takes at most the balance, and a ban holds for posting, for live jobs and for the worker card', async () => {
  await signIn('admin');
  await setBalance('ravi_bharti', 30);
  const before = await house();
  const penalize = () => api.adminJobPenalize({ cardId: sampleCard(31), ncAmount: 50, key: 'sent twice' });
  expect([await penalize(), await penalize()]).toMatchObject([{ nc_deducted: 30 }, { nc_deducted: 30 }]);
  expect([await balance('ravi_bharti'), await house(), await audited(sampleCard(31))]).toEqual([
    0,
    before + 30,
    ['penalize'],
  ]);
  await expect(api.v2AdminPenalty({ targetUserId: sampleCard(1), ncAmount: 5 })).rejects.toMatchObject({
    code: 'user_not_found',
  });
  const yash = await idOf('yash_khanna');
  await setBalance('yash_khanna', 100);
  const fine = () => api.v2AdminPenalty({ targetUserId: yash, ncAmount: 7, key: 'sent twice' });
  expect([await fine(), await fine()]).toMatchObject([{ deducted: 7 }, { deducted: 7 }]);
  const upheld = () => api.v2AdminApplyConfigPenalty(yash, 'report_upheld', '', 'sent twice');
  expect([await upheld(), await upheld()]).toMatchObject([{ nc_change: -10 }, { nc_change: -10 }]);
  expect(await balance('yash_khanna')).toBe(83);
  expect(
    await rows(
      `select translations -> 'hi' ->> 'body' as body_hi from notifications where user_id = $1 and type = 'job_penalty'`,
      yash,
    ),
  ).toContainEqual({
    body_hi: 'आपके खिलाफ़ शिकायत सही पाई गई · -10 NC, -20 रेपुटेशन',
  });

  const ravi = await idOf('ravi_bharti');
  const liveJobs = () => rows('select from job_live_cards where employer_id = $1', ravi);
  expect(await liveJobs()).not.toEqual([]);
  await api.v2AdminUpdatePenaltyConfig('repeated_offence', { reputationChange: -7, extraAction: 'ban' });
  expect(await api.v2AdminApplyConfigPenalty(ravi, 'repeated_offence')).toMatchObject({ reputation_change: -7 });
  expect((await api.v2ListWorkers({ cityId, role: 'Electrician' })).map(({ user_id }) => user_id)).not.toContain(ravi);
  expect(await liveJobs()).toEqual([]);
  await signIn('ravi_bharti');
  await expect(api.v3RepostCard(sampleCard(31))).rejects.toThrow('This account cannot post jobs.');
  await expect(api.v3PostRequest({ side: 'want_work', cityId, title: 'Any work at all' })).rejects.toMatchObject({
    code: 'account_banned',
  });

  await signIn('admin');
  await api.v2AdminLiftBan(ravi, 'It was somebody else');
  await expect(api.v2AdminLiftBan(ravi, 'Twice')).rejects.toMatchObject({ code: 'not_banned' });
  expect((await api.v2ListWorkers({ cityId, role: 'Electrician' })).map(({ user_id }) => user_id)).toContain(ravi);
  expect(await liveJobs()).not.toEqual([]);
});

test('a removal is recorded once, told, and undone by no employer', async () => {
  const card = sampleCard(20);
  await signIn('admin');
  await api.v2AdminRemoveCard(card, 'Not a job');
  await expect(api.v2AdminRemoveCard(sampleCard(999), 'No such card')).rejects.toThrow('Failed to remove card');
  expect([await audited(card), await told('neha_agarwal', 'job_card_removed')]).toEqual([
    ['card_removed'],
    [`/jobs/${card}`],
  ]);
  await signIn('neha_agarwal');
  await expect(api.v3RepostCard(card)).rejects.toThrow('was removed');
  await expect(api.v2UpdateJobCardStatus(card, 'filled')).rejects.toThrow('was removed');
  await signIn('admin');
  await api.adminJobModerate({ cardId: card, action: 'relist' });
  expect((await api.v3CardDetail(card))?.card.status).toBe('active');
});

test('a document waits on the jobs page and in the review queue, and is decided once', async () => {
  await signIn('admin');
  const { listPendingWorkerDocuments, readJobStats } = await import('./jobsPage');
  const id = (await listPendingWorkerDocuments())[0]?.id ?? '';
  const waiting = async () => [
    (await readJobStats(cityId)).pendingDocs,
    (await rows(`select from waiting_decisions where kind = 'jobs'`)).length,
  ];
  expect(await waiting()).toEqual([2, 2]);
  await api.v2AdminVerifyDocument(id, true);
  await expect(api.v2AdminVerifyDocument(id, false)).rejects.toMatchObject({ code: 'already_decided' });
  expect([await waiting(), await audited(id)]).toEqual([[1, 1], ['document_verified']]);
});

test.each(['resident', 'moderator'])('the %s can do nothing of the admins', async (name) => {
  await signIn(name);
  const someone = await idOf('kabir_dg');
  const attempts = await Promise.allSettled([
    api.adminSearchJobs(),
    api.adminJobModerate({ cardId: sampleCard(1), action: 'flag' }),
    api.v2AdminRemoveCard(sampleCard(1), 'x'),
    api.v2AdminBanWorker('50000000-0000-4000-8000-000000000007', 'x'),
    api.v2AdminLiftBan(someone, 'x'),
    api.v2AdminPenalty({ targetUserId: someone, ncAmount: 1 }),
    api.v2AdminApplyConfigPenalty(someone, 'valid_report_reward'),
    api.v2AdminUpdatePenaltyConfig('valid_report_reward', { ncChange: 1000 }),
    api.v2AdminResolveReport(sampleCard(102), 'valid'),
    api.v3AdminSetFeesBulk({ gigPostNc: 0 }),
    api.v3AdminFeeGrid(),
    api.v3SyncTaxonomy(),
    api.v3UpsertCategory({ categoryGroup: 'Others', role: 'Juggler' }),
    api.v3ReviewQueue(),
  ]);
  expect(attempts.filter(({ status }) => status === 'fulfilled')).toEqual([]);
  expect(await api.v2AdminGetAuditLog()).toEqual([]);
});
