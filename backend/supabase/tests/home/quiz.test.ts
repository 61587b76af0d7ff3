/*
 * Tests the profile quiz as one person, Tanya: which questions are open, which are due now, what
 * counts as an answer and what is paid for it. Time is simulated by moving stored answers and
 * skips into the past, so nothing waits. Before each test the answers, skips, gap and daily cap
 * are reset; profiles, options and the wallet are not, so changes to those carry over to later
 * tests.
 */
import { randomUUID } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { homeBackend } from './support';

const { call, sql, idOf } = homeBackend();
const ME = 'tanya_m';

/**
 * Expects a list. A refusal is an object without map, so it fails the test here.
 */
const keysOf = async (name: string, args = {}) => (await call<{ key: string }[]>(ME, name, args)).map(({ key }) => key);
const open = () => keysOf('quiz_list_open_questions');
/**
 * Asks for more than the cap of 2 allows, so the cap decides the length and not the limit.
 */
const due = () => keysOf('quiz_next_questions', { p_limit: 5 });
const question = async (key: string) => ({
  p_question_id: (await sql('select id from quiz_questions where key = $1', [key]))[0]?.id,
});
const answer = async (key: string, value: object) =>
  call(ME, 'quiz_submit_answer', { ...(await question(key)), ...value });
const skip = async (key: string) => call(ME, 'quiz_skip_question', await question(key));
const claim = (p_session_id: string, p_questions_count = 1, who = ME) =>
  call(who, 'progressive_profile_grant_reward', { p_session_id, p_questions_count });
/**
 * Ages everything stored so far, not just the latest row, so repeated calls add up.
 */
const pass = (time: string) =>
  sql(`update quiz_answers set answered_at = answered_at - interval '${time}';
    update quiz_skips set skipped_at = skipped_at - interval '${time}'`);
/**
 * Number matters: were the balance text, adding 3 to it would append a digit.
 */
const balance = async () =>
  Number(
    (await sql('select balance_paise from wallets where id = user_wallet($1)', [await idOf(ME)]))[0]?.balance_paise,
  );

beforeEach(() =>
  sql(`delete from quiz_answers; delete from quiz_skips; update quiz_config set min_gap_minutes = 240, daily_cap = 2`),
);

// Two answers sent at once must give one error in total, so one is taken; which one is left open.
// With a gap of 240 minutes, 239 is still too early and 239 + 2 = 241 is enough.
test('the gap holds for questions and for answers, also for those sent together', async () => {
  expect(await due()).toEqual(['GEO_TYPE', 'LIFE_STAGE']);
  const answers = await Promise.all([
    answer('GEO_TYPE', { p_value_text: 'urban' }),
    answer('LIFE_STAGE', { p_value_text: 'family' }),
  ]);
  expect(answers.flatMap(({ error }) => error ?? [])).toEqual(['quiz_cap_reached']);
  await pass('239 minutes');
  expect(await due()).toEqual([]);
  await pass('2 minutes');
  expect(await due()).not.toEqual([]);
});

test('skips use up the day and the week as answers do', async () => {
  // Without the gap, the daily and weekly limits are what can refuse.
  await sql('update quiz_config set min_gap_minutes = 0');
  for (const _day of [1, 2, 3]) {
    const asked = await due();
    for (const key of asked) await skip(key);
    // Midnight may have passed since, so they are put at the start of whichever day it is now.
    await sql(`update quiz_skips set skipped_at = india_day_start() where skipped_at > now() - interval '1 hour'`);
    expect([asked.length, await due()]).toEqual([2, []]);
    // Counted from the start of the day, 26 hours back lies on an earlier date, so the next round
    // has a fresh day.
    await pass('26 hours');
  }
  expect(await sql('select from quiz_skips')).toHaveLength(6);
  // The day is fresh again, yet the six skips of three days have used up the week.
  expect(await answer('GENDER', { p_value_text: 'female' })).toMatchObject({ error: 'quiz_cap_reached' });
  await pass('7 days');
  expect(await due()).toHaveLength(2);
});

test('a skipped question comes back after 14 days, and not after the third skip', async () => {
  // Hidden at 13 days, back at 15, twice over. The third skip ends it, and the same 15 days change
  // nothing.
  for (const comesBack of [true, true, false]) {
    await skip('GEO_TYPE');
    await pass('13 days');
    expect(await open()).not.toContain('GEO_TYPE');
    await pass('2 days');
    expect((await open()).includes('GEO_TYPE')).toBe(comesBack);
  }
});

test('only who has given no birth date is asked for their age', async () => {
  const { dob } = (await sql('select dob from profiles where id = $1', [await idOf(ME)]))[0] ?? {};
  expect([dob !== null, (await open()).includes('AGE_BAND')]).toEqual([true, false]);
  await sql('update profiles set dob = null where id = $1', [await idOf(ME)]);
  expect(await open()).toContain('AGE_BAND');
  // Put back because the reset before each test leaves profiles alone.
  await sql('update profiles set dob = $2 where id = $1', [await idOf(ME), dob]);
});

test('targeting and consent decide what is asked, and what is taken', async () => {
  // Without a birth date the age question is open, which the loop below needs to answer it.
  await sql(`update profiles set dob = null where handle = $1`, [ME]);
  const gated = ['RENTS_HOME', 'PREPARES_FOR_EXAM', 'FARMS', 'INCOME_BAND'];
  expect((await open()).filter((key) => gated.includes(key))).toEqual([]);
  // Sending the answer without having been asked doesn't get round the missing consent.
  expect(await answer('INCOME_BAND', { p_value_text: 'over_60k' })).toMatchObject({ error: 'quiz_question_closed' });
  for (const [key, p_value_text] of Object.entries({ AGE_BAND: '18_24', LIFE_STAGE: 'student', GEO_TYPE: 'rural' })) {
    await answer(key, { p_value_text });
    // Two days clear the gap and the daily cap between answers.
    await pass('2 days');
  }
  await call(ME, 'consent_set', { p_category: 'profession_income', p_value: true, p_notice_version: 'v2' });
  expect((await open()).filter((key) => gated.includes(key))).toEqual(gated);
});

test('it takes only active options, once a question', async () => {
  await sql(`update quiz_options set is_active = false where value_text = 'car'`);
  // Nothing chosen, a single value where a list is wanted, a list with a switched-off option, and
  // a list holding null. Refused answers leave the question open, so the valid one below is still
  // taken.
  for (const value of [{}, { p_value_text: 'walk' }, { p_value_array: ['walk', 'car'] }, { p_value_array: [null] }])
    expect(await answer('COMMUTE', value)).toMatchObject({ error: 'quiz_invalid_answer' });
  // The same again is a lost reply.
  for (const _ of [1, 2]) expect(await answer('COMMUTE', { p_value_array: ['walk', 'shared'] })).toEqual({ ok: true });
  // This comes within the gap, yet the error names the earlier answer: that is looked up before
  // the limits. The repeat above passes for the same reason.
  expect(await answer('COMMUTE', { p_value_array: ['walk'] })).toMatchObject({ error: 'quiz_already_answered' });
});

test('an answer fills a column of the profile, but only one that people may write', async () => {
  await answer('GENDER', { p_value_text: 'other' });
  expect(await sql(`select handle from profiles where gender = 'other'`)).toEqual([{ handle: ME }]);
  // The database itself refuses these columns, when the question is set up and not when it is
  // answered. The failed update changes no question.
  for (const column of ['is_admin', 'verification_level', 'id', 'nothing'])
    await expect(sql('update quiz_questions set profile_column = $1', [column])).rejects.toThrow(
      'not_own_profile_column',
    );
});

test('a reward belongs to an answer', async () => {
  const before = await balance();
  // Twenty new sessions with counts from 1 to 20 and no answer behind them: every one is refused
  // for the same reason.
  const madeUp = await Promise.all(Array.from({ length: 20 }, (_, n) => claim(randomUUID(), n + 1)));
  expect(new Set(madeUp.map(({ error }) => error))).toEqual(new Set(['invalid_question_count']));
  expect(await claim('mine')).toMatchObject({ error: 'invalid_session_id' });

  await answer('FREE_TIME', { p_value_array: ['films'] });
  await pass('2 days');
  await answer('HOUSEHOLD_SIZE', { p_value_int: 4 });
  const session = randomUUID();
  // Usha has no answers, so she gets nothing, and her attempt doesn't spoil the session for Tanya.
  expect(await claim(session, 1, 'usha_rani')).toMatchObject({ ok: false });
  const first = { ok: true, granted_nc: 2, total_rewarded_nc: 2 };
  // Two claims at once get the same reply but are paid once, as the balance at the end shows.
  expect(await Promise.all([claim(session), claim(session)])).toEqual([first, first]);
  // The count is the session's total, so raising it from 1 to 2 pays the difference. Claiming 1
  // again repeats the first reply, and 3 is more than was answered.
  expect(await claim(session, 2)).toEqual({ ok: true, granted_nc: 1, total_rewarded_nc: 3 });
  expect(await claim(session)).toEqual(first);
  expect(await claim(session, 3)).toMatchObject({ error: 'invalid_question_count' });
  // 2 for the first answer and 1 for the second; the repeats added nothing.
  expect(await balance()).toBe(before + 3);
});
