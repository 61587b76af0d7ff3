/*
 * Tests hyperlocal offers from the admin's draft to the resident's strip, against a real backend
 * called through its functions. The people are arranged once, before the first test, so that each
 * audience filter picks out somebody different. Offers are deleted before each test, but people,
 * visits and tracked events stay. The helpers create offers as the admin and return the id under
 * the argument name that the other functions take, so a result can be passed straight on.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { homeBackend } from './support';

const { call, sql, idOf } = homeBackend();
/**
 * Takes fractions and negatives: 0.5 is twelve hours ahead, -1 is yesterday at this time.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
const PEOPLE = ['tariq_mod', 'juhi_singh', 'usha_rani', 'amit_k_9', 'resident'];

/**
 * A refused draft comes back with an undefined id and the error code, so the refusal tests can use
 * it too.
 */
async function draft(more: object = {}) {
  const form = { p_title: 'आधे दाम', p_body: 'आज हर चीज़ आधे दाम पर।', p_city_id: 'lucknow', p_valid_until: inDays(1) };
  const { offer_id, error } = await call('admin', 'admin_offer_create', { ...form, ...more });
  return { p_offer_id: offer_id, error };
}
/**
 * The expectation sits in here so that a failed publish shows at once, not later as an offer that
 * nobody sees.
 */
async function publish(more: object = {}) {
  const { p_offer_id } = await draft(more);
  expect(await call('admin', 'admin_offer_publish', { p_offer_id })).toEqual({ ok: true });
  return { p_offer_id };
}
const offersOf = async (who: string) =>
  (await call<{ offers: object[] }>(who, 'user_get_offers_for_me', { p_city_id: 'lucknow' })).offers;
/**
 * Writes the event row directly. Dismissals and the dashboard's figures find the offer by the id
 * in the payload.
 */
const track = async (who: string, type: string, offerId: unknown) =>
  sql(`insert into user_events (user_id, event_type, module, payload) values ($1, $2, 'offers', $3)`, [
    await idOf(who),
    type,
    { offer_id: offerId },
  ]);

// Tariq and a banned man live in Lucknow; Juhi and Usha are visiting.
beforeAll(async () => {
  // Lucknow is emptied first, so its audience is just who gets added here. Juhi's 25 * 366 = 9150
  // days make her 25 with some two weeks to spare, whatever the leap years. Juhi and Usha get the
  // same event but Usha alone a consent row, and the modules case below expects just her.
  await sql(`
    update profiles set home_city_id = 'prayagraj' where home_city_id = 'lucknow';
    update profiles set home_city_id = 'lucknow', home_neighborhood_id = 'lucknow_hazratganj', dob = null
    where handle in ('tariq_mod', 'amit_k_9');
    update profiles set dob = current_date - 25 * 366 where handle = 'juhi_singh';
    insert into user_events (user_id, event_type, module)
    select id, 'opened', 'civic' from profiles where handle in ('juhi_singh', 'usha_rani');
    insert into consent_records (user_id, category, new_value, notice_version)
    select id, 'behavior_analytics', true, 'v2' from profiles where handle = 'usha_rani';
    delete from quiz_answers`);
  const visit = (who: string, p_neighborhood_id: string) =>
    call(who, 'quiz_save_visited_neighborhood', { p_city_id: 'lucknow', p_neighborhood_id });
  // Katra isn't in Lucknow, so the resident doesn't become a visitor and stays outside the
  // audience.
  expect(await visit('resident', 'katra')).toEqual({ ok: false, error: 'neighborhood_not_in_city' });
  await visit('juhi_singh', 'lucknow_hazratganj');
  await visit('usha_rani', 'lucknow_gomti_nagar');
  // Old answers were deleted above, so Juhi's is the one that the quiz filter can find.
  await sql(
    `insert into quiz_answers (user_id, question_id, chosen, reward_nc) select $1, id, '{4}', 1 from quiz_questions where key = 'HOUSEHOLD_SIZE'`,
    [await idOf('juhi_singh')],
  );
});
beforeEach(() => sql('delete from hyperlocal_offers'));

// Columns are the neighbourhood (null for the whole city), the filter and who is meant. Tariq has
// no birth date and falls out of both age cases: an unknown age meets no bound. A question that
// doesn't exist matches nobody, it isn't skipped.
test.each<[string | null, object, string[]]>([
  [null, {}, ['tariq_mod', 'juhi_singh', 'usha_rani']],
  ['lucknow_hazratganj', {}, ['tariq_mod', 'juhi_singh']],
  [null, { verification_level_min: 2 }, ['tariq_mod']],
  [null, { age_max: 30 }, ['juhi_singh']],
  [null, { age_min: 31 }, ['usha_rani']],
  [null, { modules_touched: ['jobs', 'city_news'] }, ['usha_rani']],
  [null, { min_nc_balance: 1_000_000 }, []],
  [null, { quiz: [{ question_key: 'HOUSEHOLD_SIZE', values: [3, 4] }] }, ['juhi_singh']],
  [null, { quiz: [{ question_key: 'GONE', values: ['4'] }] }, []],
])(
  'in %s, %j: the preview, the count and the strip agree on %j',
  async (p_neighborhood_id, p_segment_filter, meant) => {
    const aim = { p_city_id: 'lucknow', p_neighborhood_id, p_segment_filter };
    expect(await call('admin', 'admin_offer_preview_audience', aim)).toMatchObject({ audience_count: meant.length });
    await publish(aim);
    // The audience is counted again at publishing and kept with the offer. The list has one entry
    // because the table was emptied before the test.
    expect(await call('admin', 'admin_offer_list')).toMatchObject({
      offers: [{ audience_count_at_publish: meant.length }],
    });
    // The banned man lives in Hazratganj and is still meant by no case; he, the resident and the
    // guest must get an empty strip.
    for (const who of [...PEOPLE, 'guest']) expect(await offersOf(who), who).toHaveLength(meant.includes(who) ? 1 : 0);
  },
);

test('only a published offer shows, inside its window, without its filter, until it is dismissed', async () => {
  await draft();
  // Each of the next offers fails for one reason: not begun, archived, ended. With the draft
  // above, four must stay hidden while the fifth shows.
  await publish({ p_valid_from: inDays(0.5) });
  await call('admin', 'admin_offer_archive', await publish());
  await sql(`update hyperlocal_offers set valid_until = now() where id = $1`, [(await publish()).p_offer_id]);
  const { p_offer_id } = await publish({ p_segment_filter: { verification_level_min: 1 } });
  const shown = await offersOf('juhi_singh');
  expect(shown).toMatchObject([{ id: p_offer_id }]);
  expect(shown[0]).not.toHaveProperty('segment_filter');

  // A dismissal counts for the person who made it; Usha keeps the offer.
  await track('juhi_singh', 'offer_dismissed', p_offer_id);
  expect(await offersOf('juhi_singh')).toEqual([]);
  expect(await offersOf('usha_rani')).toHaveLength(1);
});

test('a draft takes the whole form; nothing else changes, and nothing unreadable gets in', async () => {
  // A draft may have an end in the past. The date is checked at publishing, which is refused until
  // the update moves it.
  const { p_offer_id } = await draft({
    p_deep_link: '/wallet',
    p_neighborhood_id: 'lucknow_hazratganj',
    p_valid_until: inDays(-1),
  });
  expect(await call('admin', 'admin_offer_publish', { p_offer_id })).toMatchObject({ error: 'offer_has_ended' });
  // The link isn't sent again and ends up null, while the title, also not sent, stays. The
  // neighbourhood is removed by its own flag.
  await call('admin', 'admin_offer_update', { p_offer_id, p_valid_until: inDays(1), p_clear_neighborhood: true });
  await call('admin', 'admin_offer_publish', { p_offer_id });
  expect(await call('admin', 'admin_offer_list', { p_status: 'published' })).toMatchObject({
    offers: [{ title: 'आधे दाम', deep_link: null, neighborhood_id: null }],
  });
  expect(await call('admin', 'admin_offer_update', { p_offer_id })).toMatchObject({ error: 'offer_not_draft' });
  expect(await draft({ p_neighborhood_id: 'katra' })).toMatchObject({ error: 'neighborhood_not_in_city' });
  // A bound that isn't a number, a key that isn't known, and a quiz entry without a question.
  for (const p_segment_filter of [{ age_min: 'old' }, { min_age: 18 }, { quiz: [{ values: 'x' }] }])
    expect(await draft({ p_segment_filter })).toMatchObject({ error: 'invalid_segment_filter' });
});

test('the figures count people', async () => {
  const offer = await publish();
  // Without views the rate is 0, not a division by zero.
  expect(await call('admin', 'admin_offer_dashboard', offer)).toMatchObject({
    metrics: { views: 0, click_through_rate: 0 },
    daily: [],
  });
  for (const type of ['offer_viewed', 'offer_viewed', 'offer_clicked', 'offer_clicked'])
    await track('juhi_singh', type, offer.p_offer_id);
  // 20:00 UTC is 01:30 the next day in India, so Juhi's events fall on 6 March. Usha's view comes
  // after this update and keeps today's date, which gives the second day.
  await sql(`update user_events set created_at = '2025-03-05 20:00Z' where module = 'offers'`);
  await track('usha_rani', 'offer_viewed', offer.p_offer_id);
  // Juhi's two views and two clicks count once each: 2 viewers, 1 clicker, 1 / 2 = 0.5. The newer
  // day comes first.
  expect(await call('admin', 'admin_offer_dashboard', offer)).toMatchObject({
    metrics: { audience_count: 3, views: 2, clicks: 1, redemptions: 0, click_through_rate: 0.5 },
    daily: [
      { views: 1, clicks: 0 },
      { day: '2025-03-06', views: 1, clicks: 1 },
    ],
  });
});
