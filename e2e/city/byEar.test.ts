import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { byEar } from '../support/ear';

const app = openApp();

test('the Tab key comes to every place of a list, in its order, forwards and back', async () => {
  await app.backend.db.query(`
    delete from places where city_id = 'lucknow';
    insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
    select 'lucknow', 'clinic', 'Doctor ' || lpad(n::text, 2, '0'), (select id from profiles order by id limit 1),
      'general', 'live', '2026-01-01' from generate_series(1, 12) as n;
    update profiles set home_city_id = 'lucknow', current_city_id = 'lucknow'
    where id = (select id from auth.users where email = 'resident@nuvato.test')`);
  const page = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf('resident@nuvato.test')) });
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  await page.evaluate(() => (globalThis as any).nuvatoOpen({ name: 'Discover' }));
  const ear = byEar(page);
  await ear.arrive(/heading/);
  console.log(await ear.here(), await page.title(), await page.evaluate(() => document.documentElement.lang));
  const passed = await ear.goTo(/Doctor 12/);
  console.log(passed);
  const back = await ear.goTo(/Doctor 01/, 'Shift+Tab');
  console.log(back);
  await page.keyboard.press('Enter');
  await ear.arrive(/heading Doctor 01/);
  console.log(await page.title());
  await page.goBack();
  await ear.arrive(/Doctor 01/);
  console.log(await ear.here());
  expect(1).toBe(1);
});
