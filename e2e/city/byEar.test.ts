import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { byEar } from '../support/ear';

const app = openApp();
const RESIDENT = `(select id from auth.users where email = 'resident@nuvato.test')`;

test('who comes into a screen is at its heading, passes every entry of a list in order, and returns to the one that was opened', async () => {
  await app.backend.db.query(`
    delete from places where city_id = 'lucknow';
    insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
    select 'lucknow', 'clinic', 'डॉक्टर ' || n, (select id from profiles order by id limit 1), 'general', 'live', '2026-01-01'
    from generate_series(1, 12) as n;
    update profiles set home_city_id = 'lucknow', current_city_id = 'lucknow' where id = ${RESIDENT}`);
  const page = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf('resident@nuvato.test')) });
  const ear = byEar(page);
  await ear.press(/^button Places/);
  await ear.press(/^button See all/);
  await ear.arrive('heading Places');
  expect(await page.title()).toBe('Places · Nuvato');
  await ear.hear('Results: 12');

  const doctors = async (key: 'Tab' | 'Shift+Tab') =>
    (await ear.goTo(key === 'Tab' ? /^tab Home/ : /^heading|^button Popular/, key)).flatMap(
      (name) => /डॉक्टर \d+/.exec(name) ?? [],
    );
  const there = await doctors('Tab');
  expect(new Set(there).size).toBe(12);
  expect((await doctors('Shift+Tab')).reverse()).toEqual(there);
  expect(
    await page
      .getByText(/^डॉक्टर \d+$/)
      .first()
      .getAttribute('lang'),
  ).toBe('hi');

  await ear.press(/डॉक्टर 7/);
  await ear.arrive(/^heading/);
  await page.goBack();
  await ear.arrive(/^button डॉक्टर 7/);
  await ear.press(/^button Change language/, 'Shift+Tab');
  await expect.poll(() => page.title()).toBe('जगहें · Nuvato');
  expect(await page.getAttribute('html', 'lang')).toBe('hi');
});

test.each([
  {
    lang: 'hi',
    places: /^button जगहें/,
    all: /^button सारे/,
    unlock: /NC में अनलॉक करें/,
    pay: /^button \d+ NC दें/,
    ok: /^button ठीक है/,
  },
  {
    lang: 'en',
    places: /^button Places/,
    all: /^button See all/,
    unlock: /Unlock for \d+ NC/,
    pay: /^button Pay \d+ NC/,
    ok: /^button OK/,
  },
])('a doctor is found and paid for by the keyboard alone, in $lang', async ({ lang, places, all, unlock, pay, ok }) => {
  await app.backend.db.query(`
    update profiles set home_city_id = 'prayagraj', current_city_id = 'prayagraj' where id = ${RESIDENT}`);
  const page = await app.open('/', { '@nuvato_app_language': lang, ...(await app.sessionOf('resident@nuvato.test')) });
  const ear = byEar(page);
  await ear.press(places);
  await ear.press(all);
  await ear.arrive(/^heading/);
  await ear.goTo(/^input/);
  const doctor = lang === 'hi' ? 'Agarwal Physiotherapy' : 'Smile Dental Studio';
  await page.keyboard.type(doctor);
  await ear.hear(/: 1$/);
  await ear.press(new RegExp(`^button ${doctor}`));
  await ear.arrive(/^heading/);
  await ear.press(unlock);
  await ear.press(pay);
  await ear.press(ok);
  await ear.goTo(/^link .*\+91/);
});
