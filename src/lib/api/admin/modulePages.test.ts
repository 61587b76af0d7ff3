import { afterAll, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';

const backend = await appBackend();
const discover = { ...(await import('../discover')), ...(await import('../discover/placeModeration')) };
const places = await import('./places');
const events = await import('./events');
const news = await import('./news');
const jobForms = await import('../jobs/forms');
const liveConfig = await import('./liveConfig');
const fees = await import('./moduleFees');
const { supabase } = await import('../../supabase');
const signedIn = await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
const adminId = signedIn.data.user?.id ?? '';
afterAll(() => backend.close());

const one = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows[0] ?? {};
const standingOf = (id: string) => one('select reputation, trust_rank from profiles where id = $1', id);

/** Verified residents of the seed. Each is handed out once, so that no test meets what another did to them. */
const { rows: residents } = await backend.db.query(`
  select id, email from profiles join auth.users using (id)
  where verification_level > 0 and home_city_id = 'prayagraj' and not (is_admin or is_moderator or is_banned)
    and exists (select from auth.identities where user_id = profiles.id and provider = 'email')
  order by id`);
async function resident(credits = 30) {
  const { id, email } = residents.shift() as { id: string; email: string };
  await one('update profiles set reputation = 100, trust_rank = 100 where id = $1', id);
  await one('update wallets set balance_paise = $2 where id = user_wallet($1)', id, credits);
  return { id, client: await backend.as(email) };
}

const livePlace = async (poster: string | null, name = 'Test place', city = 'prayagraj'): Promise<string> =>
  (
    await one(
      `insert into places (city_id, category_id, place_name, address, pioneer_id, poster_type, status)
      values ($3, 'restaurant', $2, '12 Secret Lane', $1, 'general', 'live') returning id`,
      poster,
      name,
      city,
    )
  ).id;

type Resident = Awaited<ReturnType<typeof resident>>;
const report = async ({ client }: Resident, id: string) =>
  expect((await client.rpc('discover_report_place', { p_place_id: id, p_reason: 'fake' })).data).toMatchObject({
    ok: true,
  });
const postPlace = async ({ client }: Resident, name: string) =>
  (
    await client.rpc('discover_create_general', {
      p_city_id: 'prayagraj',
      p_category_id: 'cafe',
      p_neighborhood_id: 'katra',
      p_place_name: name,
      p_photos: ['http://localhost:1/storage/v1/object/public/discover-photos/someone/a.jpg'],
    })
  ).data as { ok: boolean; place_id?: string };

test("a city's own fee is shown and charged there; without it the fee of all cities holds, and 0 opens the contact", async () => {
  const { client } = await resident();
  const [id, other] = [await livePlace(null), await livePlace(null)];
  const lock = async () =>
    (await client.from('discover_places').select('unlock_fee_nc, address').eq('id', id).single()).data;
  const restaurants = { module: 'discover', categoryId: 'restaurant' };
  const here = { ...restaurants, cityId: 'prayagraj' };

  await fees.adminSetModuleFee({ ...restaurants, feeNc: 5 });
  await fees.adminSetModuleFee({ ...here, feeNc: 2.5, notes: 'for the fair' });
  expect(await lock()).toEqual({ unlock_fee_nc: 3, address: null });
  expect((await client.rpc('unlock_discover_place', { p_place_id: other })).data).toMatchObject({ fee_paid: 3 });

  await fees.adminSetModuleFee({ ...here, feeNc: null });
  expect(await lock()).toEqual({ unlock_fee_nc: 5, address: null });
  expect(await fees.resolveModuleFee(here)).toBe(5);
  expect(await fees.adminListModuleFees('discover')).toContainEqual(
    expect.objectContaining({ city_id: 'prayagraj', fee_nc: 3, active: false }),
  );

  await fees.adminSetModuleFee({ ...here, feeNc: 0 });
  expect(await lock()).toEqual({ unlock_fee_nc: 0, address: '12 Secret Lane' });
});

test.each([
  [{ module: 'discover', feeNc: -1 }, 'Fee must be 0 or more'],
  [{ module: 'discover', side: 'list', feeNc: 0 }, 'never free'],
  [{ module: 'discover', cityId: 'atlantis', feeNc: 1 }, 'no city'],
  [{ module: 'tours', feeNc: 1 }, 'needs a module'],
  [{ module: 'events', categoryId: 'moon_walks', feeNc: 1 }, 'no such category'],
] as const)('the fee %o is refused', async (fee, why) => {
  await expect(fees.adminSetModuleFee(fee)).rejects.toMatchObject({ message: expect.stringContaining(why) });
});

test('45 matches page without a double in every order, and any typed text is only a filter', async () => {
  await one(`
    insert into places (city_id, category_id, place_name, poster_type, status)
    select 'agra', 'cafe', 'Paged 100% ' || n, 'general', 'live' from generate_series(1, 45) as n`);
  for (const sort of ['recent', 'reports', 'score', 'saves']) {
    const pages = await Promise.all(
      [0, 20, 40].map((offset) => places.adminSearchPlaces({ q: 'paged 100%', sort, offset })),
    );
    expect(pages.map(({ total, rows }) => [total, rows.length])).toEqual([
      [45, 20],
      [45, 20],
      [45, 5],
    ]);
    expect(new Set(pages.flatMap(({ rows }) => rows.map(({ id }) => id))).size).toBe(45);
  }
  for (const filter of [{ listingId: 'no id' }, { poster: '%' }, { dateTo: '2001-01-01' }, { status: 'removed' }]) {
    expect((await places.adminSearchPlaces({ cityId: 'agra', ...filter })).total).toBe(0);
  }
  expect(await places.adminGetDiscoverStats({ cityId: 'agra' })).toMatchObject({
    total_places: 45,
    live: 45,
    removed: 0,
  });
});

test('what was posted months ago and still waits is among the pending and the flagged, which a report alone is not', async () => {
  const reported = await livePlace(null, 'Only reported', 'kanpur');
  await one(
    `insert into item_reports (module, item_id, city_id, reporter_id, reason) values ('discover', $1, 'kanpur', $2, 'fake')`,
    reported,
    (await resident()).id,
  );
  await one(`
    insert into places (city_id, category_id, place_name, poster_type, status, is_flagged, created_at)
    values
      ('kanpur', 'cafe', 'Old and new', 'general', 'pending', false, now() - interval '70 days'),
      ('kanpur', 'cafe', 'Old and flagged', 'general', 'live', true, now() - interval '70 days')`);
  expect(await places.adminGetDiscoverStats({ cityId: 'kanpur' })).toMatchObject({
    total_places: 1,
    pending: 1,
    flagged_count: 1,
  });
});

test('a penalty takes at most what the poster has, once under its key, and the poster is told', async () => {
  const poster = await resident(30);
  await one('update profiles set reputation = 10 where id = $1', poster.id);
  const placeId = await livePlace(poster.id);
  const penalty = { placeId, ncAmount: 50, reputationAmount: 25, reason: 'Fake photos', key: 'one dialog' };
  const taken = { ok: true, nc_deducted: 30, reputation_deducted: 10 };
  expect(await Promise.all([places.adminPlacePenalize(penalty), places.adminPlacePenalize(penalty)])).toEqual([
    taken,
    taken,
  ]);

  const { rows } = await places.adminSearchPlaces({ listingId: placeId.slice(0, 8), poster: poster.id });
  expect(rows[0]?.poster).toMatchObject({ walletNc: 0, reputation: 0 });
  const { data: told } = await poster.client.from('notifications').select().eq('type', 'listing_penalty');
  expect(told).toHaveLength(1);
  expect(JSON.stringify(told)).toContain('Fake photos');
  expect(await places.adminPlacePenalize({ ...penalty, key: 'another' })).toEqual({
    ok: true,
    nc_deducted: 0,
    reputation_deducted: 0,
  });
  await expect(places.adminPlacePenalize({ placeId, ncAmount: -5 })).rejects.toMatchObject({
    message: expect.stringContaining('Enter an amount'),
  });
});

test('of two removals at once one counts: the poster loses 15, each reporter gains 2, and nothing waits any more', async () => {
  const poster = await resident();
  const reporters = [await resident(), await resident(), await resident()];
  const placeId = await livePlace(poster.id, 'Thrice reported');
  for (const reporter of reporters) await report(reporter, placeId);
  const waiting = async () =>
    (await one('select count(*)::int from waiting_decisions where id::text = $1', placeId)).count;
  expect(await waiting()).toBe(1);
  const listed = async () =>
    (await reporters[0]?.client.from('discover_places').select('id').match({ id: placeId, status: 'live' }))?.data;
  const found = () => discover.searchPlaces({ cityId: 'prayagraj', query: 'Thrice reported' });
  expect([await listed(), await found()]).toMatchObject([[{ id: placeId }], [{ id: placeId }]]);

  const reports = await discover.adminListDiscoverReports({ cityId: 'prayagraj', pageSize: 100 });
  await Promise.all([
    discover.adminResolveDiscoverReport({
      reportId: reports.find((row) => row.place_id === placeId)?.id,
      action: 'remove_place',
    }),
    places.adminModeratePlace({ placeId, action: 'remove' }),
  ]);
  const standings = await Promise.all([poster, ...reporters].map(({ id }) => standingOf(id)));
  expect(standings.map(({ reputation }) => reputation)).toEqual([85, 102, 102, 102]);
  expect([await listed(), await found()]).toEqual([[], []]);
  expect(await waiting()).toBe(0);
  expect(await places.adminModeratePlace({ placeId, action: 'approve' })).toMatchObject({ ok: false });
});

test('enough reports take a place off the list without a penalty; an admin keeps it or upholds them', async () => {
  const [poster, first, second] = [await resident(), await resident(), await resident()];
  const [kept, upheld, dismissed] = [
    await livePlace(poster.id),
    await livePlace(poster.id),
    await livePlace(poster.id),
  ];
  const stateOf = (id: string) =>
    one(`select status, is_flagged, pending_reports('discover', id)::int from places where id = $1`, id);
  await report(first, dismissed);
  await report(second, dismissed);
  await places.adminModeratePlace({ placeId: dismissed, action: 'dismiss_reports' });
  expect(await stateOf(dismissed)).toEqual({ status: 'live', is_flagged: false, pending_reports: 0 });

  await places.adminSetDiscoverConfig({ key: 'discover_auto_remove_reports', value: 2 });
  for (const id of [kept, upheld]) await Promise.all([report(first, id), report(second, id)]);
  // Nobody hides two things at once.
  expect(await stateOf(upheld)).toMatchObject({ status: 'live', pending_reports: 2 });
  for (const other of [await resident(), await resident()]) await report(other, upheld);
  await places.adminSetDiscoverConfig({ key: 'discover_auto_remove_reports', value: 5 });
  expect(await stateOf(kept)).toEqual({ status: 'removed', is_flagged: true, pending_reports: 2 });
  expect((await places.adminListFlaggedPlaces({ cityId: 'prayagraj' })).map(({ id }) => id)).toContain(kept);

  await places.adminModeratePlace({ placeId: kept, action: 'approve' });
  expect(await stateOf(kept)).toEqual({ status: 'live', is_flagged: false, pending_reports: 0 });
  expect(await standingOf(poster.id)).toMatchObject({ reputation: 100 });
  await places.adminModeratePlace({ placeId: upheld, action: 'remove' });
  expect(await stateOf(upheld)).toEqual({ status: 'removed', is_flagged: false, pending_reports: 0 });
  expect(await standingOf(poster.id)).toMatchObject({ reputation: 85 });
  const told = (id: string) =>
    one(`select array_agg(type order by created_at) as types from notifications where group_key = 'place:' || $1`, id);
  expect(await Promise.all([kept, upheld, dismissed].map(told))).toEqual([
    { types: ['discover_place_flagged', 'discover_place_approved'] },
    { types: ['discover_place_flagged', 'discover_place_flagged'] },
    { types: null },
  ]);
});

test("with a daily limit of 1 the day's second place is refused, and an admin decides the first at once", async () => {
  const poster = await resident();
  await places.adminSetDiscoverConfig({ key: 'discover_post_cooldown_minutes', value: '0' });
  await places.adminSetDiscoverConfig({ key: 'discover_daily_post_limit', value: '1' });
  const { place_id: placeId } = await postPlace(poster, 'First of the day');
  expect(await postPlace(poster, 'Second of the day')).toMatchObject({ ok: false, error: 'daily_limit_reached' });
  expect(await places.adminModeratePlace({ placeId, action: 'reject' })).toEqual({ ok: true, new_status: 'rejected' });
  expect(await places.adminModeratePlace({ placeId, action: 'approve' })).toEqual({ ok: true, new_status: 'live' });
  expect(await places.getCityVpThreshold('prayagraj')).toBe((await discover.fetchPlaceDetail({ placeId }))?.threshold);
});

test('a daily limit of 0 is no limit', async () => {
  const poster = await resident();
  await places.adminSetDiscoverConfig({ key: 'discover_post_cooldown_minutes', value: '0' });
  await places.adminSetDiscoverConfig({ key: 'discover_daily_post_limit', value: '0' });
  expect(await postPlace(poster, 'Of the day')).toMatchObject({ ok: true });
});

test('a fee for all categories reaches every one of them, or nothing is stored', async () => {
  const key = 'discover_owner_subscription_fee';
  expect(await places.adminSetDiscoverConfig({ key, value: '120' })).toEqual({ ok: true });
  for (const value of ['0', '-1', '2.5', 'abc', '']) {
    expect(await places.adminSetDiscoverConfig({ key, value })).toMatchObject({ ok: false });
  }
  expect(await places.getDiscoverConfig({ key })).toBe(120);
  expect(await places.adminSetDiscoverConfig({ key: 'discover_review_window_hours', value: 0 })).toMatchObject({
    ok: false,
  });
  expect(new Set((await places.adminListDiscoverCategories()).map((row) => row.posting_fee_nc))).toEqual(
    new Set([120]),
  );
});

test('a category is created once, and an edit leaves what it does not name', async () => {
  const crud = places.adminCrudDiscoverCategory;
  await crud({ action: 'create', categoryData: { id: 'library', label: 'Libraries', minPhotosOwner: 3 } });
  await crud({ action: 'update', categoryData: { id: 'library', unlockFeeNc: 0 } });
  await crud({ action: 'toggle_active', categoryData: { id: 'library', isActive: false } });
  for (const [action, categoryData, why] of [
    ['create', { id: 'library', label: 'Again' }, 'already'],
    ['create', { id: 'no slug', label: 'Blank' }, 'Check the ID'],
    ['update', { id: 'library', postingFeeNc: 0 }, 'never free'],
  ] as const) {
    await expect(crud({ action, categoryData })).rejects.toMatchObject({ message: expect.stringContaining(why) });
  }
  expect(await places.adminListDiscoverCategories()).toContainEqual(
    expect.objectContaining({ label: 'Libraries', min_photos_owner: 3, unlock_fee_nc: 0, is_active: false }),
  );
});

test('the soonest event is the next to come, not the oldest that is over', async () => {
  const { rows } = await events.adminSearchEvents({ cityId: 'prayagraj', status: 'all', sort: 'soonest', limit: 100 });
  const isOver = rows.map(({ status }) => status === 'past');
  expect([isOver[0], isOver.at(-1)]).toEqual([false, true]);
});

test('a past event cannot be approved', async () => {
  const { id } = await one(
    `select id from city_events where status = 'past' and not is_flagged and report_count = 0 limit 1`,
  );
  await expect(events.adminModerateEvent({ eventId: id, action: 'approve' })).rejects.toThrow();
  expect(await one('select status from city_events where id = $1', id)).toEqual({ status: 'past' });
});

test('a news post removed twice and an author banned twice cost 30 each; the author can still post a place', async () => {
  const author = await resident();
  const [post] = await news.adminListNewsPosts('recent');
  const postId = post?.id ?? '';
  await one('update city_news_posts set author_id = $2 where id = $1', postId, author.id);
  const before = await news.adminCountNews();

  const remove = () => news.adminModerateNewsPost({ adminId, postId, action: 'remove', reason: 'Made up' });
  expect([await remove(), await remove()]).toMatchObject([{ tr_delta: -30 }, { tr_delta: 0 }]);
  expect(await news.adminCountNews()).toMatchObject({ total: before.total - 1, removed: before.removed + 1 });
  expect((await news.adminListNewsPosts('removed')).map(({ id }) => id)).toContain(postId);

  const ban = () => news.adminBanNewsAuthor(author.id);
  expect([await ban(), await ban()]).toMatchObject([{ tr_delta: -30 }, { tr_delta: 0 }]);
  expect(await standingOf(author.id)).toMatchObject({ trust_rank: 40 });
  const posted = await author.client.rpc('create_news_post_v2', {
    p_city_id: 'prayagraj',
    p_author_id: author.id,
    p_title: 'No water in Katra',
    p_description: 'The taps have been dry since the morning.',
    p_tag: 'lifeline',
    p_category_key: 'lifeline',
  });
  expect(posted.data).toMatchObject({ ok: false, error: 'account_cannot_post_news' });
  expect(await postPlace(author, 'Still welcome')).toMatchObject({ ok: true });
});

test('a freshly started app asks the published job form, and the built-in one once that is a draft again', async () => {
  const draft = (await liveConfig.listFormSchemas()).find(({ status }) => status === 'draft');
  if (!draft) throw new Error('The seed has no draft of a form.');
  const asked = () => {
    jobForms.clearFormSchemaCache();
    return jobForms.getFormSchema({ categoryId: draft.category_id, side: 'employer' });
  };
  expect(await asked()).not.toMatchObject({ id: draft.id });

  await liveConfig.publishForm(draft, draft);
  expect(await asked()).toMatchObject({ id: draft.id, schema_json: draft.schema_json });

  // Another admin still has it open as it was.
  for (const save of [liveConfig.publishForm, liveConfig.saveFormDraft])
    await expect(save(draft, draft)).rejects.toThrow('meanwhile');
  const live = (await liveConfig.listFormSchemas()).find(({ id }) => id === draft.id);
  await liveConfig.saveFormDraft(live ?? draft, { schema_json: {}, ui_json: {} });
  expect(await asked()).not.toHaveProperty('id');
});
