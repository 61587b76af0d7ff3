/*
 * Checks that changes to a setting are merged with what is stored, and that the numbers shown
 * ahead of a change are right. Both tests call database procedures as an administrator and compare
 * the outcome with plain SQL on the same tables, so few totals are fixed by hand. The second test
 * builds on itself: its first answer is the base for the later sums, and the price rule it inserts
 * stays for the steps after it.
 */
import { expect, test } from 'vitest';
import { ADMIN, desk } from '../moderation/support';

const { call, rows, one, number } = desk();
const stored = (key: string) => one('select value from app_config where key = $1', key);
const change = (p_key: string, p_changes: object) => call(ADMIN, 'admin_change_config', { p_key, p_changes });

test('two admins who change parts of one setting lose nothing', async () => {
  const before = await stored('inr_withdraw_rules');
  await change('inr_withdraw_rules', { min_inr: 250 });
  await change('inr_withdraw_rules', { require_phone: false });
  expect(await stored('inr_withdraw_rules')).toEqual({ ...before, min_inr: 250, require_phone: false });

  // The merge goes one level down: Lucknow and Agra are sent apart and both stay. A null removes
  // its key, so only Agra's 85 and the 90 percent are left.
  await change('payout_redemption_rate', { by_city: { lucknow: 80 } });
  await change('payout_redemption_rate', { by_city: { agra: 85 } });
  await change('payout_redemption_rate', { payable_percent: 90 });
  await change('payout_redemption_rate', { by_city: { lucknow: null } });
  expect(await stored('payout_redemption_rate')).toEqual({ payable_percent: 90, by_city: { agra: 85 } });
});

test('the question before a change names the true numbers', async () => {
  const reach = (scope: object) => call(ADMIN, 'admin_reach', scope);
  const everywhere = await reach({ p_module: 'rentals' });
  expect(everywhere).toEqual({
    city: null,
    cities: await number('select count(*) from cities'),
    people: await number('select count(*) from profiles where not is_deleted'),
    posts: await number('select count(*) from rental_listings where is_live'),
    under_rules: 0,
  });
  const [{ city_id, category, subcategory } = {}] = await rows(
    'select city_id, category, subcategory from rental_listings where is_live and subcategory is not null order by id limit 1',
  );
  expect(
    await reach({ p_module: 'rentals', p_city_id: city_id, p_category: category, p_subcategory: subcategory }),
  ).toMatchObject({
    city: await one('select name from cities where id = $1', city_id),
    people: await number('select count(*) from profiles where not is_deleted and home_city_id = $1', city_id),
    posts: await number(
      'select count(*) from rental_listings where is_live and (city_id, category, subcategory) = ($1, $2, $3)',
      city_id,
      category,
      subcategory,
    ),
  });
  // A category's own price: in a city with a rule for it nobody pays that.
  await rows(`insert into app_fees (module, side, city_id, fee_nc) values ('rentals', 'unlock', $1, 3)`, city_id);
  // The new rule covers the posts of one city, so a general unlock price reaches only the others.
  // With 10 live posts, 4 of them in that city, posts is 6 and under_rules is 4.
  const elsewhere = await number('select count(*) from rental_listings where is_live and city_id <> $1', city_id);
  expect(await reach({ p_module: 'rentals', p_side: 'unlock' })).toMatchObject({
    posts: elsewhere,
    under_rules: everywhere.posts - elsewhere,
  });
  expect((await reach({ p_module: 'rentals', p_side: 'list' })).posts).toBe(everywhere.posts);
  expect((await reach({ p_below_level: 2 })).people).toBe(
    await number('select count(*) from profiles where not is_deleted and verification_level < 2'),
  );

  await rows('delete from push_tokens');
  for (const [place, version] of ['1.9', '1.10.0', '1.10', '2.0', 'dev'].entries())
    await rows(
      `insert into push_tokens (token, user_id, app_version)
       select $1, id, $2 from profiles where not is_deleted order by id offset $3 limit 1`,
      `Token[${place}]`,
      version,
      place,
    );
  const older = async (p_below_version: string) => (await reach({ p_below_version })).people;
  // Versions compare number by number, not as text. Below 1.10 is only 1.9, as 1.10.0 equals 1.10;
  // below 1.10.1 are 1.9, 1.10.0 and 1.10, and below 2 the same three. "dev" is counted in none.
  expect([await older('1.10'), await older('1.10.1'), await older('2')]).toEqual([1, 3, 3]);
});
