import { expect, test } from 'vitest';
import { openDeals } from './support';

// Somebody who has used the app for two years: of everything there are more than a page holds.
const { backend, rows, stranger } = await openDeals();
const me = await stranger();
const client = await backend.as(`${me}@nuvato.test`);
const MANY = 130;

/** Adds `MANY` rows, one each hour back from now, and answers their ids, the newest first. */
async function add(table: string, values: Record<string, string>) {
  const all = { created_at: `now() - n * interval '1 hour'`, ...values };
  const added = await rows(
    `insert into ${table} (${Object.keys(all)}) select ${Object.values(all)} from generate_series(1, ${MANY}) as n
     returning id, created_at`,
  );
  return added.sort((a, b) => b.created_at - a.created_at).map(({ id }) => id as string);
}
const ME = `'${me}'`;
const CITY = `'prayagraj'`;
const soon = `now() + interval '9 days'`;

/** What somebody reaches who reads on to the end, a page of 50 at a time. */
async function readAll(name: string, args: object = {}): Promise<string[]> {
  const all: string[] = [];
  for (;;) {
    const { data, error } = await client.rpc(name as never, { ...args, p_limit: 50, p_offset: all.length } as never);
    if (error) throw error;
    const reply = data as { id: string }[] | { comments: { id: string }[] };
    const page = Array.isArray(reply) ? reply : reply.comments.reverse();
    all.push(...page.map(({ id }) => id));
    if (page.length < 50) return all;
  }
}

const event = {
  city_id: CITY,
  category_id: `'music'`,
  title: `'Evening ' || n`,
  pioneer_id: ME,
  poster_type: `'scout'`,
  event_date: soon,
  last_occurrence_end: soon,
};
const news = {
  city_id: CITY,
  author_id: ME,
  title: `'News ' || n`,
  description: `'Words'`,
  tag: `'Roads'`,
  category_key: `'traffic'`,
};
const place = {
  city_id: CITY,
  category_id: `'clinic'`,
  place_name: `'Place ' || n`,
  pioneer_id: ME,
  poster_type: `'general'`,
  status: `'live'`,
};

test('each tab of one’s own posts has all of them, and the count that it says', async () => {
  const [running] = await rows(
    `insert into city_events (city_id, category_id, title, pioneer_id, poster_type, event_date, last_occurrence_end, status, created_at)
     select ${CITY}, 'music', 'Long announced', ${ME}, 'scout', ${soon}, ${soon}, 'live', now() - interval '1 year' returning id`,
  );
  const [old] = await rows(
    `insert into city_news_posts (city_id, author_id, title, description, tag, category_key, status, created_at)
     select ${CITY}, ${ME}, 'Old news', 'Words', 'Roads', 'traffic', 'expired', now() - interval '1 year' returning id`,
  );
  const tabs = {
    'events REVIEW': await add('city_events', event),
    'events LIVE': [running?.id],
    'news LIVE': await add('city_news_posts', news),
    'news GONE': [old?.id],
    'market sold_out': await add('market_listings', {
      city_id: CITY,
      seller_id: ME,
      title: `'Lamp ' || n`,
      category_id: '(select min(category_id) from market_listings)',
      category_label: `'Home'`,
      price_inr: '50',
      quantity_total: '1',
      status: `'sold_out'`,
    }),
  };
  for (const [of, ids] of Object.entries(tabs)) {
    const [p_module, p_tab] = of.split(' ');
    expect(await readAll('my_posts', { p_module, p_tab }), of).toEqual(ids);
  }
  const { data } = await client.rpc('my_post_counts');
  expect(Object.fromEntries(data?.map(({ module, tab, posts }) => [`${module} ${tab}`, posts]) ?? [])).toEqual(
    Object.fromEntries(Object.entries(tabs).map(([of, ids]) => [of, ids.length])),
  );
});

test('a shop stands above the places that its owner has since added for the city', async () => {
  const [shop] = await rows(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
     values (${CITY}, 'clinic', 'My shop', ${ME}, 'owner', 'live', now() - interval '2 years') returning id`,
  );
  const added = await add('places', place);
  expect(await readAll('discover_my_places')).toEqual([shop?.id, ...added]);
});

test('what somebody has saved is read on to the first save', async () => {
  const save = (module: string, table: string, where: string) =>
    rows(
      `insert into item_saves (module, item_id, user_id, created_at)
       select '${module}', id, ${ME}, created_at from ${table} where ${where}`,
    );
  await save('events', 'city_events', `pioneer_id = ${ME} and status = 'pending'`);
  await save('discover', 'places', `pioneer_id = ${ME} and poster_type = 'general'`);
  expect(await readAll('event_my_saved')).toHaveLength(MANY);
  expect(await readAll('discover_my_saved')).toHaveLength(MANY);
});

test('under a thought with many comments the newest show first, and all can be reached', async () => {
  const [thought] = await rows(
    `insert into social_posts (author_id, city_id, body, poster_relation) values (${ME}, ${CITY}, 'Well?', 'local') returning id`,
  );
  const earlier = await add('social_comments', { post_id: `'${thought?.id}'`, author_id: ME, body: `'Word ' || n` });
  const { data } = await client.rpc('social_comment_add', { p_post_id: thought?.id, p_body: 'Me too' });
  expect(await readAll('social_comments_get', { p_post_id: thought?.id })).toEqual([
    (data as { id: string }).id,
    ...earlier,
  ]);
});
