/*
 * Asks the `app_search` RPC what guests and seeded people find, against one test backend that is
 * opened before the first test and shared by them all. A test changes rows with plain SQL, as the
 * database's owner would, and then searches through a signed-in or guest client. Rare words such
 * as "Wombat" mark the changed rows, so that seed data doesn't disturb the counts. The changes
 * aren't undone at the end of a test, so settings that would affect later ones are put back by
 * hand.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { AppSearchResult } from '@/lib/search/searchResult';
import { STOP_WORDS } from '@/lib/search/searchTokens';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

/**
 * The number fills the last block of the id: person(6) ends in 000000000006.
 */
const person = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Takes the first column of the first row, and gives undefined when there is no row.
 */
const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
/**
 * Clients are opened by email, so the number is first turned into the address of that account.
 * Without a number it is a guest.
 */
const client = async (n?: number) =>
  n ? backend.as(String(await one('select email from auth.users where id = $1', person(n)))) : backend.guest();

/** As a guest, or as one of the seed's people. */
async function search(p_q: string, more: object = {}, as?: number): Promise<AppSearchResult> {
  // `more` is spread last, so a test can also override the city. A failed call ends the test at
  // the next line, so callers can read the result without checking it.
  const { data, error } = await (await client(as)).rpc('app_search', { p_q, p_city_id: 'prayagraj', ...more });
  expect(error).toBeNull();
  return data as unknown as AppSearchResult;
}
const total = async (q: string, as?: number) => (await search(q, {}, as)).total;
/** Changes one of the things that can be found now, and answers its id. */
const change = async (module: string, table: string, set: string) =>
  one(
    `update ${table} set ${set} where id = (
      select item_id from search_index where module = $1 and city_id = 'prayagraj' and ends_at > now() + interval '1 day'
      order by item_id limit 1
    ) returning id`,
    module,
  );
/**
 * The author is person 6 each time; the tests on friends and anonymity below depend on that.
 */
const post = (body: string, audience = 'city', isAnonymous = false) =>
  rows(
    `insert into social_posts (author_id, city_id, body, audience, is_anonymous, ack_version, poster_relation)
    values ($1, 'prayagraj', $2, $3, $4, '1', 'local')`,
    ...[person(6), body, audience, isAnonymous],
  );

test('the start counts all nine kinds, and every chip brings what it says', async () => {
  const start = await search('', {}, 1);
  expect(start.modules).toHaveLength(9);
  // Walks down from module to category to subcategory and compares the count on each chip with the
  // total of the search that it leads to. The slices keep this to at most 9 × 3 × 2 = 54 searches
  // on the lowest level.
  for (const { module: p_module, count } of start.modules) {
    const browsed = await search('', { p_module }, 1);
    expect(browsed.total).toBe(count);
    for (const { id: p_category, count } of browsed.categories.slice(0, 3)) {
      const narrowed = await search('', { p_module, p_category }, 1);
      expect(narrowed.total).toBe(count);
      for (const { id: p_subcategory, count } of narrowed.subcategories.slice(0, 2))
        expect((await search('', { p_module, p_category, p_subcategory }, 1)).total).toBe(count);
    }
  }
});

test('words match whole or by their beginning, and signs are plain text', async () => {
  await post('Zebra crossing ज़ेबरा क्रॉसिंग, gazellephone no bill');
  // Each of these has to find the one post above: by a beginning, in another order or case, with
  // filler words, as a plural, or without the dot under the Hindi letter.
  const found = ['gazellephone', 'zeb', 'CROSSING zebra', 'show me the zebra', 'zebras', 'जेबरा', "zebra's", 'zebra%'];
  // "ebra" is the end of a word and not its beginning. The signs would mean something in a LIKE
  // pattern or a text search query, and must have no such effect here.
  const notFound = ['ebra', 'ज़बरा', 'ze_ra', '%%', "xyzzy' | 'giraffe", '\\:*&!'];
  // The query stands on both sides of the comparison, so a failure shows which one it was.
  for (const q of [...found, ...notFound]) expect([q, await total(q)]).toEqual([q, found.includes(q) ? 1 : 0]);
  // The stop words of the app go through the SQL function in two parts, the first 25 here and the
  // rest below. If the database didn't know one of them, it would stay in the answer beside
  // "zebra".
  expect(await one('select search_query_words($1)', `zebra ${[...STOP_WORDS].slice(0, 25).join(' ')}`)).toEqual([
    'zebra',
  ]);
  expect(await one('select search_query_words($1)', `zebra ${[...STOP_WORDS].slice(25).join(' ')}`)).toEqual(['zebra']);
});

test('own words rank above alternatives, and titles above descriptions', async () => {
  const ids = await rows(`select id from places where status = 'live' and city_id = 'prayagraj' order by id limit 3`);
  const wordings = [
    ['Okapi', ''],
    ['Shop', 'quagga'],
    ['Quagga', ''],
  ];
  // The wordings are given out in the order of the ids, weakest match first. The expected order is
  // the reverse, so a result that merely follows the ids fails.
  for (const [index, { id }] of ids.entries())
    await rows(
      'update places set place_name = $2, short_description = $3 where id = $1',
      id,
      ...(wordings[index] ?? []),
    );
  // "Quagga" matches by title, "Shop" by its description, and "Okapi" only by the alternative in
  // `p_alt`.
  const { items } = await search('quagga', { p_module: 'discover', p_alt: ['okapi'] });
  expect(items.map(({ title }) => title)).toEqual(['Quagga', 'Shop', 'Okapi']);
});

test('what is called by every word of the query comes first, also by those that ask for nothing', async () => {
  const ids = await rows(`select id from places where status = 'live' and city_id = 'prayagraj' order by id limit 2`);
  // The better match is the second by id and is closed on each of the next seven days, which
  // covers all weekdays whenever the test runs. It must come first nevertheless.
  for (const [index, { id }] of ids.entries())
    await rows(
      `update places set place_name = $2, operating_hours = case when $3 then (
        select jsonb_object_agg(to_char(now() + day * interval '1 day', 'fmday'), '{"closed": true}'::jsonb)
        from generate_series(1, 7) as day
      ) else '{}' end where id = $1`,
      id,
      ...[['Ibex Hotel', 'Price Ibex Hotel'][index], index === 1], // also on the day that it is closed
    );
  // The second query stops in the middle of a word, as while typing, and must give the same order.
  for (const q of ['price ibex', 'price ibe']) {
    // The home search and the list of places are separate SQL functions, so both are asked.
    const inHome = (await search(q)).groups.flatMap(({ items }) => items.map(({ title }) => title));
    const inList = await rows(`select place_name from discover_search('prayagraj', $1)`, q);
    for (const found of [inHome, inList.map(({ place_name }) => place_name)])
      expect(found).toEqual(['Price Ibex Hotel', 'Ibex Hotel']);
  }
});

test('of events that fit alike the next one comes first', async () => {
  // Up to nine events get the same title, which leaves only the date to tell them apart.
  const coming = await rows(
    `update city_events set title = 'Axolotl fair' where id in (
       select id from city_events where status = 'live' and city_id = 'prayagraj' and last_occurrence_end > now() order by id limit 9
     ) returning id, next_date`,
  );
  const { items } = await search('axolotl', { p_module: 'events' });
  const dates = items.map(({ id }) => coming.find((event) => event.id === id)?.next_date);
  // `coming` holds the changed events, so this checks both that none is missing and that the dates
  // ascend.
  expect(dates).toEqual(coming.map(({ next_date }) => next_date).sort((one, other) => one - other));
});

test('a title counts however its words are written, and what is called so comes first', async () => {
  // Tells the top item of the top group as "module: title", seen by person 2. With no result it
  // gives "undefined: undefined", which matches none of the expectations.
  const first = async (q: string, p_alt: string[] = []) => {
    const [group] = (await search(q, { p_alt }, 2)).groups;
    return `${group?.module}: ${group?.items[0]?.title}`;
  };
  await post('पंचर हो गया');
  expect(await first('panchar')).toBe('posts: पंचर हो गया');
  expect(await first('सब्जी')).toBe('discover: हरी सब्ज़ी भंडार');
  expect(await first('राहुल')).toBe('people: Rahul Mishra');
  // The name must not bring in other modules by a loose match: one person is the whole result.
  expect((await search('राहुल')).modules).toEqual([{ module: 'people', count: 1 }]);
  expect(await first('आशा', ['aasha'])).toMatch(/ Asha /);
  expect(await first('मंदिर')).toMatch(/^discover: .*मंदिर/);
  // Home-made food and housework are more, but nobody calls them a house.
  for (const q of ['मकान', 'ghar', 'house']) expect(await first(q)).toMatch(/^rentals: /);
});

test('45 equal results each come once in pages of 20', async () => {
  // One statement inserts all 45 with the same text and author, so the order needs a tie-breaker
  // that stays the same from one call to the next. Otherwise a post could stand on two pages and
  // another on none.
  await rows(
    `insert into social_posts (author_id, city_id, body, poster_relation)
    select $1, 'prayagraj', 'Wombat', 'local' from generate_series(1, 45)`,
    person(6),
  );
  const pages = await Promise.all([0, 20, 40].map((p_offset) => search('wombat', { p_module: 'posts', p_offset })));
  expect(pages.map(({ items }) => items.length)).toEqual([20, 20, 5]);
  // The pages hold 20 + 20 + 5 items; 45 different ids among them mean that nothing came twice.
  expect(new Set(pages.flatMap(({ items }) => items.map(({ id }) => id))).size).toBe(45);
});

test('a misspelling is corrected and a beginning completed', async () => {
  const plumbers = await search('plumber');
  expect(plumbers).toMatchObject({ did_you_mean: null, semantic: false });
  // The corrected query has to find as much as the right spelling, and to name the word that it
  // used.
  expect(await search('plumbr')).toMatchObject({ total: plumbers.total, did_you_mean: 'plumber' });
  expect((await search('plumb')).completions).toContain('plumber');
  // In Devanagari, too, a wrong vowel counts for little.
  expect(await search('मुबाइल')).toMatchObject({ total: await total('मोबाइल'), did_you_mean: 'मोबाइल' });
});

test('results that lack some of the words say by which they were found', async () => {
  // The unknown words and the number are dropped, so each query must end with the total of
  // "plumber" alone and say so in `did_you_mean`.
  const plumbers = await total('plumber');
  for (const q of ['xyzzy plumber', 'plumber narwhal tusk', 'plumber 98765'])
    expect(await search(q)).toMatchObject({ total: plumbers, did_you_mean: 'plumber' });
  expect(await search('xyzzy घुँघरू वाली साड़ी')).toMatchObject({ did_you_mean: 'साड़ी' });
  expect(await search('momo shop')).toMatchObject({ did_you_mean: null });
});

test.each([
  ['discover', 'raat ko khula hospital', 'hospital'],
  ['events', 'aaj raat music', 'music'],
  ['workers', 'guard for night shift', 'guard'],
])('the box of %s finds by “%s” what it finds by “%s”', async (module, atNight, plain) => {
  // Sorted by id, because only the set of results is compared, not their rank.
  const found = async (q: string) =>
    rows('select unnest(search_found($1, $2, $3)) as id order by id', module, 'prayagraj', q);
  // If the plain word found nothing, the comparison below would hold for two empty lists.
  expect(await found(plain)).not.toEqual([]);
  expect(await found(atNight)).toEqual(await found(plain));
});

test('a lamp for the night is asked for by night, and another one comes only where there is none', async () => {
  // An update returns its rows in no promised order. The shorter title, "Manatee", is sorted to
  // the front, so the names `lamp` and `nightLamp` fit.
  const [lamp, nightLamp] = await rows(
    `update market_listings set title = case rank when 1 then 'Manatee' else 'Night manatee' end
    from (
      select item_id, row_number() over (order by item_id) as rank from search_index
      where module = 'market' and city_id = 'prayagraj' limit 2
    ) as chosen where id = item_id returning id, title`,
  ).then((changed) => changed.sort((one, other) => one.title.length - other.title.length).map(({ id }) => id));
  const found = () => one(`select search_found('market', 'prayagraj', 'raat ka manatee')`);
  expect(await found()).toEqual([nightLamp]);
  // With the night lamp renamed nothing matches "night" any more, and the same query falls back to
  // the plain one.
  await rows(`update market_listings set title = 'Tapir' where id = $1`, nightLamp);
  expect(await found()).toEqual([lamp]);
});

test('a box that has no work near there, or for such people, shows all work, but not to a barber', async () => {
  // null and an empty list differ here: null sets no limit, so the box shows all work, while an
  // empty list means that nothing fits what was asked.
  const found = (q: string) => one(`select search_found('jobs', 'prayagraj', $1)`, q);
  for (const q of ['naukri near narwhal', 'job for freshers']) expect(await found(q)).toBeNull();
  expect(await one(`select search_found('workers', 'prayagraj', 'job for girls')`)).toBeNull();
  expect(await found('job for barber')).toEqual([]);
  expect(await found('xyzzy')).toEqual([]);
});

test('what says that it is open at night stands above the rest', async () => {
  const ids = await rows(`select id from places where status = 'live' and city_id = 'prayagraj' order by id limit 3`);
  // The one that says it is open at night is the second of three, so neither ascending nor
  // descending ids would put it first by chance.
  const about = ['', 'रात भर खुला', ''];
  for (const [index, { id }] of ids.entries())
    await rows(`update places set place_name = 'Dugong', short_description = $2 where id = $1`, id, about[index]);
  // All three still have to be found: the wish for an open place only ranks, it doesn't filter.
  const { total, groups } = await search('dugong open at night');
  expect([total, groups[0]?.items[0]?.id]).toEqual([3, ids[1]?.id]);
});

test('what the city lacks is not found by what else the query says', async () => {
  // This makes "quokka" a word that the search knows although no item carries it. An unknown word
  // such as "xyzzy" may be dropped from a query, but a known one that finds nothing must not be.
  await rows(`insert into search_meanings (words) values ('quokka')`);
  expect(await search('quokka set')).toMatchObject({ total: 0 });
  // Shows that the zero above comes from "quokka", since "set" alone does find something.
  expect(await total('set')).toBeGreaterThan(0);
  expect(await search('xyzzy 12')).toMatchObject({ total: 0, did_you_mean: null });
  // Who wants a pizza wants no other thing of that area.
  expect((await search('xyzzy pizza civil lines')).did_you_mean).toMatch(/^pizza/);
  expect(await total('pizza civil lines')).toBeLessThan(10);
});

test('two rooms are no three rooms, however they are written', async () => {
  // The ids keep the order of the results, so the spellings must agree in ranking too.
  const flats = async (q: string) => (await search(q, { p_module: 'rentals' })).items.map(({ id }) => id);
  const [two, three] = await Promise.all(['2bhk', '3 BHK'].map(flats));
  // Without this check two empty lists would pass as equal, and as having nothing in common.
  expect(two?.length).toBeGreaterThan(0);
  expect(await Promise.all(['2 BHK', '2-bhk', '२ बीएचके'].map(flats))).toEqual([two, two, two]);
  expect(three?.length).toBeGreaterThan(0);
  expect(three?.filter((id) => two?.includes(id))).toEqual([]);
});

test('a number is no other with one digit less', async () => {
  // A tolerant comparison could take 1200 for a misspelt 12200, as only one digit is missing.
  await change('market', 'market_listings', `title = 'Locker 12200'`);
  expect([await total('12200'), await total('1200')]).toEqual([1, 0]);
});

// The rows put a mark into fields that are paid for. In events and jobs it stands after 250 and
// 1000 characters of filler, so a preview that ran that far would show it.
test.each([
  ['discover', 'places', `contact_phones = '{9876501234}', address = 'Quetzal Lane', owner_name = 'Quetzal'`],
  ['rentals', 'rental_items', `description_text = 'Quetzal 9876501234', pickup_location = 'Quetzal', title = title`],
  ['market', 'market_listings', `pickup_location = 'Quetzal', price_inr = 987651`],
  ['events', 'city_events', `description = repeat('long ', 50) || 'Quetzal', contact_phones = '{9876501234}'`],
  ['jobs', 'job_cards_v2', `description = repeat('long ', 200) || 'Quetzal'`],
])('what is paid for in %s is neither found nor shown', async (module, table, set) => {
  const id = await change(module, table, set);
  // "98765" is the beginning of both the phone number and the price. "quetzel" is misspelt on
  // purpose: a correction to the hidden word would betray that it is there.
  for (const q of ['quetzal', '98765', 'quetzel'])
    for (const as of [undefined, 1]) expect(await search(q, {}, as)).toMatchObject({ total: 0, did_you_mean: null });
  // Reads the card directly as well, since a field could be in it without being searchable.
  expect(await one('select search_card($1, $2)::text', module, id)).not.toMatch(/quetzal|987651|9876501234/i);
});

test('a marketplace item shows only its band', async () => {
  const { items } = await search('', { p_module: 'market' });
  expect(items).toHaveLength(20);
  // Looks for the key itself, so even an empty `price_paise` counts as shown. An item without a
  // band fails as well.
  expect(items.filter((item) => 'price_paise' in item || !item.extra?.price_band)).toEqual([]);
});

test.each([
  ['rentals', 'rental_items', 'is_active = false'],
  ['rentals', 'rental_items', 'is_pulled = true'],
  ['market', 'market_listings', `moderation_status = 'pending_review'`],
  ['jobs', 'job_cards_v2', `expires_at = now() - interval '1 second'`],
  ['workers', 'job_worker_profiles', 'is_active = false'],
  ['events', 'city_events', 'is_pulled = true'],
  ['discover', 'places', `status = 'pending'`],
  ['news', 'city_news_posts', `status = 'removed'`],
  ['posts', 'social_posts', `status = 'removed'`],
])('%s leave the search when %s has %s', async (module, table, set) => {
  // `change` picks an item from the index that still has more than a day to run, so only the new
  // state can be the reason for its leaving.
  const id = await change(module, table, set);
  expect(await rows('select from search_visible where module = $1 and item_id = $2', module, id)).toEqual([]);
  // Had the update met no row, the id would be undefined and the empty answer above would prove
  // nothing.
  expect(id).toBeDefined();
});

test.each([
  ['rentals', 'rental_items', `title = 'Numbat', availability_state = state`],
  ['discover', 'places', `place_name = 'Numbat', is_currently_open = state = 'available'`],
])('of the %s, what is let out or closed for now stands below the rest, newer or not', async (module, table, set) => {
  // The unavailable item gets the later `created_at`, an hour ahead instead of a minute. Sorting
  // by age alone would therefore put it on top.
  await rows(
    `update ${table} set ${set},
      created_at = now() + case state when 'unavailable' then interval '1 hour' else interval '1 minute' end
    from (
      select item_id, (array['available', 'unavailable'])[row_number() over ()] as state from search_index
      where module = $1 and city_id = 'prayagraj' limit 2
    ) as chosen where id = item_id`,
    module,
  );
  const free = async (q: string) =>
    (await search(q, { p_module: module })).items.map(({ extra }) => extra?.available_now);
  expect(await free('numbat')).toEqual([true, false]);
  // An empty query has no words to rank by, and still has to begin with something available.
  expect((await free(''))[0]).toBe(true);
});

test('a rental ends with its last day in India, without a job', async () => {
  const id = await change('rentals', 'rental_items', `title = 'Narwhal', active_until = india_day() + 2`);
  expect(await total('narwhal')).toBe(1);
  // The last day is the day after tomorrow, counted as `india_day() + 2`, so the rental ends when
  // the third day from now begins.
  const end = `india_day_start() + interval '3 days'`;
  // The condition on `ends_at` is a check in itself: with any other end in the index no row would
  // change, and the rental would still be found below.
  await rows(
    `update search_index set ends_at = now() - interval '1 second' where item_id = $1 and ends_at = ${end}`,
    id,
  );
  expect(await total('narwhal')).toBe(0);
});

test("thoughts follow the feed's rule, and an anonymous one says nothing of its author", async () => {
  await post('Pangolin party', 'friends');
  // Person 13 is a friend of the author, person 1 is not.
  const [guest, stranger, friend] = [undefined, 1, 13];
  expect([await total('pangolin', guest), await total('pangolin', stranger), await total('pangolin', friend)]).toEqual([
    0, 0, 1,
  ]);
  // Completions and corrections must not reveal a word that stands only in a post hidden from the
  // reader.
  expect(await search('pangol', {}, stranger)).toMatchObject({ completions: [], did_you_mean: null });

  await post('Axolotl seen', 'city', true);
  // Searching for the author's name must not lead to the anonymous post either.
  expect((await search('farheen', { p_module: 'posts' })).total).toBe(0);
  const { items } = await search('axolotl', { p_module: 'posts' });
  expect(items).toMatchObject([{ anonymous: true }]);
  // Goes through the whole card as text, so that neither the name nor the id can hide in a nested
  // field.
  expect(JSON.stringify(items)).not.toMatch(new RegExp(`farheen|${person(6)}`, 'i'));
});

test('people are found by name and handle unless private, blocked or banned', async () => {
  const people = async (q: string, as?: number) => (await search(q, { p_module: 'people' }, as)).items;
  expect(await people('farheen_k', 13)).toMatchObject([{ id: person(6), friend: true }]);
  expect(await people('farheen_k', 24)).toEqual([]);
  await rows(`update profiles set profile_visibility = 'friends' where id = $1`, person(6));
  // With visibility "friends" the guest loses the profile while the friend keeps it; "private"
  // below closes it to the guest as well.
  expect([await people('farheen_k'), await people('farheen_k', 13)]).toMatchObject([[], [{ id: person(6) }]]);
  await rows(`update profiles set profile_visibility = 'private' where id = $1`, person(6));
  expect(await people('farheen_k')).toEqual([]);

  // The update changes nothing in an active profile. It serves to get the id of a worker who is in
  // the index now.
  const worker = await one(
    `select user_id from job_worker_profiles where id = $1`,
    await change('workers', 'job_worker_profiles', 'is_active = true'),
  );
  await rows(`update profiles set profile_visibility = 'private', full_name = 'Narwhal Tusk' where id = $1`, worker);
  const workers = async (as?: number) => JSON.stringify(await search('', { p_module: 'workers', p_limit: 50 }, as));
  // The worker's card stays in the list, but shows the name of a private profile to person 13 and
  // not to a guest. Searching for that name finds nothing.
  expect([await workers(), await workers(13)].map((shown) => shown.includes('Narwhal'))).toEqual([false, true]);
  expect(await total('narwhal tusk')).toBe(0);

  // What belongs to a person: their rentals, their jobs, and the entry of the person, which has
  // the user's id.
  const theirs = `select from search_index where item_id in (
    select id from rental_items where owner_id = $1 union select id from job_cards_v2 where employer_id = $1 union select $1)`;
  // There must be something to lose first, or the empty result after the ban would say nothing.
  expect((await rows(theirs, person(9))).length).toBeGreaterThan(2);
  await rows('update profiles set is_banned = true where id = $1', person(9));
  expect(await rows(theirs, person(9))).toEqual([]);
});

test('who has blocked somebody, or is blocked, finds nothing that leads to their cards', async () => {
  const [worker, reader] = [
    String(
      await one(`select user_id from job_worker_profiles where id = (
      select item_id from search_index where module = 'workers' and city_id = 'prayagraj' order by item_id limit 1)`),
    ),
    person(24),
  ];
  await rows(`update profiles set full_name = 'Okapi Heron', profile_visibility = 'public' where id = $1`, worker);
  const modules = async () => (await search('okapi heron', {}, 24)).modules.map(({ module }) => module).sort();
  expect(await modules()).toEqual(['people', 'workers']);
  // Tries the block in both directions. It is deleted after each turn, so that the second is
  // tested alone.
  for (const [blocker, blocked] of [
    [worker, reader],
    [reader, worker],
  ]) {
    await rows('insert into chat_blocks (blocker_id, blocked_id) values ($1, $2)', blocker, blocked);
    expect(await modules()).toEqual([]);
    await rows('delete from chat_blocks');
  }
});

test('a rent is shown with the surge of the moment, and without it afterwards', async () => {
  const price = async () => {
    const { items } = await search('', { p_module: 'rentals' });
    // Takes the first rental that has a price, and relies on the order staying the same between
    // the calls.
    return items.find(({ price_paise }) => price_paise)?.price_paise;
  };
  const asked = Number(await price());
  await rows(`insert into rental_surge_overrides (label, rent_multiplier) values ('Mela', 2)`);
  // Touches the rentals while the surge lasts, so that they are indexed again. If the doubled rent
  // were stored then, the price would not return to `asked` after the surge is deleted.
  await rows('update rental_items set title = title'); // whatever is indexed meanwhile
  expect(await price()).toBe(2 * asked);
  await rows('delete from rental_surge_overrides');
  expect(await price()).toBe(asked);
});

test('a module whose list asks for a level is not searched without it', async () => {
  await rows(`select config_set_num('marketplace_min_level_browse', 1)`);
  expect((await search('', { p_module: 'market' })).total).toBe(0);
  // Put back to 0, or the marketplace would stay closed for the tests that follow.
  await rows(`select config_set_num('marketplace_min_level_browse', 0)`);
});

test('a term is popular once three signed-in people have found something by it, and a name never', async () => {
  // `p_results` is what the client says it found, 2 unless a test says otherwise.
  const log = async (p_q: string, as?: number, p_results = 2) =>
    (await client(as)).rpc('app_search_log', { p_q, p_city_id: 'prayagraj', p_results, p_top_module: 'posts' });
  const name = String(await one('select lower(full_name) from profiles where id = $1', person(13)));
  // Trending terms come from a job, so it has to run before they can be read.
  const popular = async () => {
    await backend.runJob('count_popular_searches');
    return (await search('')).trending;
  };
  await post(`Capybara, says ${name}`);
  const before = await popular();
  expect(before).toHaveLength(6);

  // Counts as two people: the guest is nobody, and person 4 is one however often they search.
  for (const as of [undefined, 4, 4, 5]) await log('Capybara', as);
  // Person 7 found nothing, so this adds no third one.
  await log('capybara', 7, 0);
  // Three people report results for a name and for a slogan. Neither may appear, although the
  // number is reached.
  for (const as of [4, 5, 7]) await Promise.all([log(name, as), log('made-up slogan', as)]);
  expect(await popular()).toEqual(before);
  // Person 8 is the third after 4 and 5, and now the term appears.
  await log('capybara', 8);
  expect(await popular()).toContain('capybara');
});
