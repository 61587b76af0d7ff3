import { expect, test } from 'vitest';
import type { FinancialBehavior, QuizQuestionStat } from '../../../../src/lib/api/admin/quizInsights';
import type { QuizAudienceCategory } from '../../../../src/lib/api/admin/quizResponses';
import { homeBackend } from '../home/support';

const { call, sql, idOf } = homeBackend();
const ask = (p_question_en: string, more: object = {}) =>
  call<string>('admin', 'admin_quiz_create_question', { p_question_en, ...more });
const offer = (p_question_id: string, p_value_text: string) =>
  call<string>('admin', 'admin_quiz_create_option', {
    p_question_id,
    p_value_text,
    p_label_en: p_value_text.trim().toUpperCase(),
  });
const due = async (who: string) => (await call<{ key: string }[]>(who, 'quiz_next_questions')).map(({ key }) => key);

test('an answer to a new question shows everywhere and outlives its option; the caps hold at once', async () => {
  const id = await ask('Tea or coffee?', { p_sort_order: 1 });
  expect(await due('tanya_m')).toEqual(['GEO_TYPE']);
  const tea = await offer(id, ' tea ');
  await offer(id, 'coffee');
  expect(await due('tanya_m')).toEqual(['TEA_OR_COFFEE']);
  await call('tanya_m', 'quiz_submit_answer', { p_question_id: id, p_value_text: 'tea' });

  const answers = async () => call('admin', 'admin_quiz_get_user_answers', { p_user_id: await idOf('tanya_m') });
  const stat = async () => (await call<QuizQuestionStat[]>('admin', 'admin_quiz_question_stats'))[0];
  expect(await call('admin', 'admin_quiz_list_users', { p_search: '@Tanya_M' })).toMatchObject([{ answers_count: 1 }]);
  expect(await answers()).toMatchObject([{ value_text: 'tea', display_label: 'TEA', category: 'uncategorized' }]);
  expect(await stat()).toMatchObject({ shown_count: 1, answered_count: 1, distribution: [{ label: 'TEA', count: 1 }] });
  const { categories } = await call<{ categories: QuizAudienceCategory[] }>('admin', 'admin_quiz_audience_options');
  expect(categories.at(-1)?.questions[0]?.options).toMatchObject([
    { value: 'coffee', audience_count: 0 },
    { value: 'tea', audience_count: 1 },
  ]);
  const matrix = (p_segment: string) => call('admin', 'admin_quiz_segment_matrix', { p_question_id: id, p_segment });
  expect(await matrix('city')).toMatchObject([{ segment_value: 'Prayagraj', cnt: 1 }]);
  // A birth date tells the age; an answer is asked for only where there is none.
  for (const [years, segment_value] of [
    [null, 'unknown'],
    [30, '25 to 34'],
    [70, '60 or more'],
  ]) {
    await sql(`update profiles set dob = current_date - $1 * 366 where handle = 'tanya_m'`, [years]);
    expect(await matrix('age_band')).toMatchObject([{ segment_value, cnt: 1 }]);
  }

  await call('admin', 'admin_quiz_delete_option', { p_id: tea });
  expect(await answers()).toMatchObject([{ value_text: 'tea', display_label: null }]);
  expect(await stat()).toMatchObject({ distribution: [{ label: 'tea', count: 1 }] });

  const pace = (caps: object) => call('admin', 'admin_quiz_update_config', caps);
  await pace({ p_min_gap_minutes: 0 });
  expect(await due('tanya_m')).toEqual(['GEO_TYPE']);
  await pace({ p_daily_cap: 1 });
  await sql('update quiz_answers set answered_at = now()');
  expect(await due('tanya_m')).toEqual([]);
  expect(await pace({ p_daily_cap: 4 })).toMatchObject({ error: 'invalid_quiz_caps' });
  expect(await call('admin', 'admin_quiz_overview')).toMatchObject({
    config: { daily_cap: 1, weekly_cap: 6, min_gap_minutes: 0 },
  });
});

test('a question names the live offers that are aimed at its answers', async () => {
  const id = await ask('Do you take the bus?');
  await sql(
    `insert into hyperlocal_offers (title, body, city_id, valid_until, status, segment_filter)
     select 'Cycles ' || status, 'Half price for today.', 'agra', now() + interval '1 day', status, jsonb_build_object(
       'quiz', jsonb_build_array(jsonb_build_object('question_key', key, 'values', array['yes']))
     )
     from quiz_questions, unnest(array['draft', 'published']) as status where id = $1`,
    [id],
  );
  const questions: { id: string; live_offers: string[] }[] = await call('admin', 'admin_quiz_list_questions');
  expect(questions.filter(({ live_offers }) => live_offers.includes('Cycles published')).map((one) => one.id)).toEqual([
    id,
  ]);
  expect(questions.flatMap(({ live_offers }) => live_offers)).not.toContain('Cycles draft');
});

test('a key is unique and stays, and of the targeting only what was changed', async () => {
  const p_id = await ask('Age band');
  const target = (aim: object) => call('admin', 'admin_quiz_update_targeting', { p_id, ...aim });
  await target({ p_min_age: 18, p_max_age: 30, p_category: 'money', p_geo_types: ['rural'], p_priority: 7 });
  await target({ p_min_age: 20, p_clear_age: true });
  await target({ p_geo_types: [] });
  await call('admin', 'admin_quiz_update_question', { p_id, p_question_en: 'Other words' });
  expect(
    await sql('select key, min_age, max_age, category, geo_types, priority from quiz_questions where id = $1', [p_id]),
  ).toEqual([{ key: 'AGE_BAND_2', min_age: 20, max_age: null, category: 'money', geo_types: [], priority: 7 }]);
  expect(await ask(' ')).toMatchObject({ error: 'invalid_quiz_question' });
  await call('admin', 'admin_quiz_delete_question', { p_id });
  expect(await target({})).toMatchObject({ error: 'quiz_row_not_found' });
});

test.each([
  ['int', '7', '07', 'invalid_quiz_option'],
  ['bool', 'true', 'yes', 'invalid_quiz_option'],
  ['single', 'tea', ' tea ', 'quiz_option_exists'],
])('a %s question takes "%s" but then not "%s"', async (p_answer_type, good, bad, error) => {
  const id = await ask('क्या?', { p_answer_type });
  expect(await offer(id, good)).toBeTypeOf('string');
  expect(await offer(id, bad)).toMatchObject({ error });
});

test('credits are reported in hundredths under the answers of their owners, and messages by their kind', async () => {
  const unknown = async () => {
    await sql('select count_quiz_finances()');
    const { by_geo_type } = await call<FinancialBehavior>('admin', 'admin_financial_behavior');
    return by_geo_type.find((row) => row.geo_type === 'unknown');
  };
  const before = await unknown();
  await sql(`select ledger_move('gift', system_wallet('ADMIN_NC'), user_wallet($1), 3, 'quiz_reward')`, [
    await idOf('resident'),
  ]);
  expect(await unknown()).toMatchObject({
    earn_paise: (before?.earn_paise ?? 0) + 300,
    spend_paise: before?.spend_paise,
  });

  const [{ friend } = {}] = await sql(
    `select count(*)::int as friend from friend_messages where india_day(created_at) > india_day() - 30`,
  );
  expect(await call('admin', 'admin_user_interactions')).toMatchObject({
    messages: { friend },
    messages_trend: { length: 30 },
  });
});

test('an offer for ages 18 to 30 and one answer is shown to exactly those, and only until its end', async () => {
  const people = ['juhi_singh', 'usha_rani', 'tariq_mod', 'resident'];
  const id = await ask('Do you cycle?', { p_answer_type: 'bool' });
  for (const [place, who] of people.entries()) {
    await sql(
      `with moved as (update profiles set home_city_id = 'agra', home_neighborhood_id = null, dob = current_date - $2 * 366 where id = $1)
      insert into quiz_answers (user_id, question_id, chosen, reward_nc) values ($1, $3, array[$4], 1)`,
      [await idOf(who), who === 'tariq_mod' ? 40 : 20 + place, id, String(who !== 'resident')],
    );
  }
  const aim = {
    p_city_id: 'agra',
    p_segment_filter: { age_min: 18, age_max: 30, quiz: [{ question_key: 'DO_YOU_CYCLE', values: [true] }] },
  };
  expect(await call('admin', 'admin_offer_preview_audience', aim)).toMatchObject({ audience_count: 2 });
  const words = {
    p_title: 'Free air',
    p_body: 'At the corner stall.',
    p_valid_until: new Date(Date.now() + 86_400_000),
  };
  const { offer_id: p_offer_id } = await call('admin', 'admin_offer_create', { ...aim, ...words });
  await call('admin', 'admin_offer_publish', { p_offer_id });
  const seen = () =>
    Promise.all(people.map(async (who) => (await call<{ offers: [] }>(who, 'user_get_offers_for_me')).offers.length));
  expect(await seen()).toEqual([1, 1, 0, 0]);
  await sql('update hyperlocal_offers set valid_until = now() where id = $1', [p_offer_id]);
  expect(await seen()).toEqual([0, 0, 0, 0]);
});
