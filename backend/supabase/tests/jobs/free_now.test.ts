import { beforeEach, expect, test } from 'vitest';
import { hiringBackend } from './hiringSupport';

const { rows, one, idOf, as, call, meet, letPass } = hiringBackend();
const [BOSS, COOK] = ['ritu_saxena', 'rajesh_pal'];
type Job = Awaited<ReturnType<typeof meet>>;

const day = (ahead: number) => one('select to_char(india_day() + $1::integer, $2)', ahead, 'YYYY-MM-DD');
const agree = async (job: Job, terms: object = {}) =>
  call(COOK, 'hire_respond_deal', { p_deal_id: (await job.propose(BOSS, 500, terms)).deal_id, p_action: 'accept' });
const monthly = { p_pay_unit: 'per_month' };
const work = async (job: Job, procedure: string, who = BOSS) =>
  call(who, procedure, { p_engagement_id: (await job.engagements()).at(-1)?.id });
const turn = async (set: object) =>
  (await as(COOK))
    .from('job_worker_profiles')
    .update(set)
    .eq('user_id', await idOf(COOK));

async function restaurant(terms: object = monthly) {
  const job = await meet(BOSS, COOK);
  await rows(`update job_cards_v2 set job_type = 'full_time', pay_unit = 'per_month' where id = $1`, job.card);
  await agree(job, terms);
  return job;
}

beforeEach(async () => {
  await rows('delete from job_engagements where worker_id = $1', await idOf(COOK));
  await turn({ available_now: true });
});

// What happens to a cook, how many nights pass, and whether she can come to somebody else then.
test.each<[string, number, boolean, (job: Job) => Promise<unknown>]>([
  ['applies', 1, true, async () => {}],
  ['is hired, with no day named', 1, false, (job) => job.move('hired')],
  ['was hired the day before, with no day named', 2, true, (job) => job.move('hired')],
  ['agrees on tomorrow', 1, false, async (job) => agree(job, { p_start_date: await day(1) })],
  ['agrees on today', 1, true, async (job) => agree(job, { p_start_date: await day(0) })],
  ['agrees on Sunday week', 1, true, async (job) => agree(job, { p_start_date: await day(9) })],
  ['is only asked', 1, true, (job) => job.propose(BOSS, 500)],
  [
    'is hired and declined again',
    1,
    true,
    async (job) => {
      await job.move('hired');
      await job.move('rejected', { p_force: true });
    },
  ],
  [
    'is hired and leaves',
    1,
    true,
    async (job) => {
      await job.move('hired');
      await call(COOK, 'job_v2_withdraw_application', { p_application_id: job.application });
    },
  ],
  [
    'says that it is done',
    1,
    true,
    async (job) => {
      await job.move('hired');
      await work(job, 'job_v2_complete_engagement', COOK);
    },
  ],
  ['cooks for one home by the month', 1, true, (job) => agree(job, monthly)],
  ['has a full-time job', 1, false, () => restaurant()],
  [
    'has a full-time job that begins next month',
    1,
    true,
    async () => restaurant({ ...monthly, p_start_date: await day(31) }),
  ],
  ['has a full-time job of which nobody has said a word for a month', 32, true, () => restaurant()],
  ['turns "free now" off', 1, false, () => turn({ available_now: false })],
])('a cook who %s: %i nights later "free now" is %s', async (_, nights, isFree, happens) => {
  const job = await meet(BOSS, COOK);
  await happens(job);
  for (const { id } of await rows('select id from hire_conversations where worker_id = $1', await idOf(COOK)))
    await letPass(id, nights);
  const found: { user_id: string }[] = await call(BOSS, 'job_v3_search_workers', {
    ...{ p_city_id: 'prayagraj', p_available_now: true, p_limit: 100 },
  });
  const cook = await idOf(COOK);
  expect([await one('select job_is_free($1)', cook), found.some(({ user_id }) => user_id === cook)]).toEqual([
    isFree,
    isFree,
  ]);
});

test('a full-time job keeps a cook while the two still write to each other, and a silent month makes her look gone', async () => {
  const job = await restaurant();
  await letPass(job.chat, 40);
  const cook = await idOf(COOK);
  const isFree = () => one('select job_is_free($1)', cook);
  expect(await isFree()).toBe(true);
  await call(BOSS, 'hire_send_message', { ...job.here, p_content: 'Sunday is off' });
  expect(await isFree()).toBe(false);
  await work(job, 'job_v2_complete_engagement');
  expect(await isFree()).toBe(true);
  await rows(`update job_worker_profiles set last_active_at = now() - interval '31 days' where user_id = $1`, cook);
  await rows('delete from presence where user_id = $1', cook);
  expect(await isFree()).toBe(false);
});
