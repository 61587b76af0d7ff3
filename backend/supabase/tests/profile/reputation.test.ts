import { expect, test } from 'vitest';
import { DEAL_TABLES, openDeals } from './support';

const { backend, rows, stranger, deal, complete, rateSale } = await openDeals();
const reputation = async (id: string) =>
  (await rows('select reputation from profiles where id = $1', id))[0]?.reputation;
const two = () => Promise.all([stranger(), stranger()]);

test.each(DEAL_TABLES)('a finished one of %s lifts both people once, and is one of their deals', async (table) => {
  const [one, other] = await two();
  const id = await deal[table](one, other);
  await complete(table, id);
  await complete(table, id);
  expect([await reputation(one), await reputation(other)]).toEqual([104, 104]);
  const { data } = await (await backend.as(`${one}@nuvato.test`)).rpc('profile_get_full');
  expect(data).toMatchObject({ stats: { total_transactions: 1 } });
});

test.each([
  [100, 9, 122],
  [100, 8, 114],
  [100, 6, 107],
  [100, 5, 100],
  [100, 3, 86],
  [100, 2, 72],
  [850, 10, 854],
  [850, 4, 836],
])('at %i a rating of %i makes it %i', async (before, score, after) => {
  const [seller, buyer] = await two();
  await rows('update profiles set reputation = $2 where id = $1', seller, before);
  await rateSale(await deal.marketplace_offers(seller, buyer), buyer, seller, score);
  expect(await reputation(seller)).toBe(after);
});

test('gains from the same person halve, while losses and a new person’s gains don’t', async () => {
  const [seller, friend] = await two();
  const changes = [];
  for (const [buyer, score] of [
    [friend, 9],
    [friend, 1],
    [friend, 9],
    [friend, 9],
    [friend, 1],
    [await stranger(), 9],
  ] as const) {
    await rows('update profiles set reputation = 500 where id = $1', seller);
    await rateSale(await deal.marketplace_offers(seller, buyer), buyer, seller, score);
    changes.push((await reputation(seller)) - 500);
  }
  expect(changes).toEqual([12, -28, 6, 3, -28, 12]);
});

test('a hidden rating counts when it shows, and a default one never', async () => {
  const [employer, worker] = await two();
  const hire = await deal.job_engagements(employer, worker);
  await rows(
    `insert into job_ratings_v2 (engagement_id, rating_direction, rater_id, rated_id, overall_score, is_default_rating)
     values ($1, 'employer_rates_worker', $2, $3, 9, false), ($1, 'worker_rates_employer', $3, $2, 9, true)`,
    hire,
    employer,
    worker,
  );
  expect(await reputation(worker)).toBe(100);
  await rows('select show_job_ratings($1), show_job_ratings($1)', hire);
  await rows(
    `insert into rental_person_ratings (request_id, rater_id, rated_id, score, is_default) values ($1, $2, $3, 9, true), ($1, $3, $2, 2, false)`,
    await deal.rental_requests(employer, worker),
    worker,
    employer,
  );
  expect([await reputation(worker), await reputation(employer)]).toEqual([122 - 28, 100]);
});

test('five accounts of today lift somebody no further than one friend does, and what one takes counts at once', async () => {
  const [friendly, sham, crook] = [...(await two()), await stranger()];
  const friend = await stranger();
  for (let deals = 0; deals < 5; deals++) {
    const newcomer = await stranger();
    await rows('update profiles set created_at = now() where id = $1', newcomer);
    for (const [person, other] of [
      [friendly, friend],
      [sham, newcomer],
    ] as const) {
      await complete('job_engagements', await deal.job_engagements(other, person));
      await rateSale(await deal.marketplace_offers(person, other), other, person, 9);
    }
    if (deals === 0) await rateSale(await deal.marketplace_offers(crook, newcomer), newcomer, crook, 1);
  }
  expect(await reputation(sham)).toBe(await reputation(friendly));
  expect(await reputation(crook)).toBe(72);
});
