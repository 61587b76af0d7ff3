/*
 * Runs the news modules against a backend from `appBackend`, including what they answer when a
 * read or a procedure is refused. The modules are loaded after the backend is up and merged into
 * one `news` object. All tests share one database and few of them undo their changes, so the order
 * matters: a ban set in one test still stands in the later ones until it is lifted.
 */
import { afterAll, expect, test } from 'vitest';
import { appBackend } from '../testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const backend = await appBackend();
const news = {
  ...(await import('./news/newsInterests')),
  ...(await import('./news/newsPosting')),
  ...(await import('./news/newsReading')),
  ...(await import('./news/trustRanks')),
};
const { auth } = (await import('../supabase')).supabase;
afterAll(() => backend.close());

const signIn = () => auth.signInWithPassword({ email: 'resident@nuvato.test', password: 'nuvato-demo' });

test('a guest has no interests and can save none', async () => {
  await auth.signOut();
  expect(await news.getMyNewsInterests()).toEqual({ categoryKeys: [], tags: [] });
  expect(await news.saveMyNewsInterests({ tags: ['fire'] })).toEqual({ ok: false, error: 'Not logged in.' });
});

test('interests are tidied, and they and the badge leave each other alone', async () => {
  await signIn();
  expect(await news.getCityNewsShowBadge(ASHA)).toBe(true);
  // Sixty keys against a limit of 50. The blank one is dropped before the cut, so `key0` to
  // `key49` remain; with the cut first, only 49 would.
  const keys = Array.from({ length: 60 }, (_, n) => `key${n}`);
  await news.saveMyNewsInterests({ categoryKeys: [' ', ...keys], tags: [' fire '] });
  // Saved between writing and reading the interests, to show that neither save overwrites the
  // other's columns.
  await news.setCityNewsShowBadge(ASHA, false);
  expect(await news.getMyNewsInterests()).toEqual({ categoryKeys: keys.slice(0, 50), tags: ['fire'] });
  expect(await news.saveMyNewsInterests()).toEqual({ ok: true });
  expect(await news.getCityNewsShowBadge(ASHA)).toBe(false);
});

test('the trust profile tells of a news ban, and has the presets when it cannot be read', async () => {
  await signIn();
  await backend.db.query('update profiles set is_news_banned = true, forced_deletion_count = 2 where id = $1', [ASHA]);
  expect(await news.getMyTrustProfile(ASHA)).toMatchObject({
    homeCityId: 'prayagraj',
    isNewsBanned: true,
    forcedDeletionCount: 2,
  });
  await backend.db.query('revoke select on my_profile from authenticated');
  // The row still says banned. As it can't be read, the preset answers instead, and that is false.
  expect(await news.isUserNewsBanned(ASHA)).toBe(false);
  // Given back because the later tests use the same database.
  await backend.db.query('grant select on my_profile to authenticated');
});

test('the feed and a post come from the table when their procedures fail', async () => {
  await signIn();
  const read = () => news.listCityNews({ cityId: 'prayagraj', limit: 50 });
  const feed = await read();
  expect(feed).toHaveLength(50);
  // A refused execution is an error with a code, which is what sends both reads to the table; an
  // error without one would be thrown.
  await backend.db.query('revoke execute on function city_news_list_feed, get_news_post_detail from authenticated');
  expect(await read()).toEqual(feed);
  // With the procedure refused, the post is read again without the user, so no vote or like of the
  // reader's own is added and it equals the one in the feed.
  expect(await news.getCityNewsById(feed[0]?.id ?? '', ASHA)).toEqual(feed[0]);
});

test('somebody else shows their rank but not their ban, and the board needs no city', async () => {
  await signIn();
  const other = (await news.getTrustLeaderboard({})).find(({ userId }) => userId !== ASHA);
  const { userId = '', vedavOvod, name } = other ?? {};
  // The ban is really in the table, so the `false` below shows that it isn't passed on to another
  // user.
  await backend.db.query('update profiles set is_news_banned = true where id = $1', [userId]);
  expect(await news.getMyTrustProfile(userId)).toMatchObject({ vedavOvod, name, isNewsBanned: false });
});

test('bytes go up without a file, and a new post can bring its photos along', async () => {
  await signIn();
  // The test of the trust profile banned this author, and the ban would still stand here.
  await backend.db.query('update profiles set is_news_banned = false where id = $1', [ASHA]);
  const author = { cityId: 'prayagraj', authorId: ASHA };
  const body = new Uint8Array([0xff, 0xd8, 0xff]);
  const file = { ...author, postId: crypto.randomUUID(), filename: 'a.jpg', contentType: 'image/jpeg' };
  // There is no `fileUri`, so the upload worker is skipped and the bytes go straight into the
  // backend's bucket.
  const sent = await news.uploadNewsMedia({ ...file, body });
  const url = (sent.ok && sent.url) || '';
  expect(new Uint8Array(await (await fetch(url)).arrayBuffer())).toEqual(body);

  const words = { title: 'पानी नहीं', description: 'सुबह से नल सूखे हैं।', tag: 'lifeline', categoryKey: 'lifeline' };
  // The empty address is filtered out before the photos are attached, which leaves one image.
  const created = await news.createCityNewsPost({ ...author, ...words, images: [url, ''] });
  expect(created).toMatchObject({ ok: true, post: { images: [url] } });

  const elsewhere = { ...author, ...words, cityId: 'lucknow' };
  // `Promise.all` keeps the order of the languages, whichever answer arrives first, so the English
  // sentence is expected before the Hindi one.
  const refused = await Promise.all(['en', 'hi'].map((lang) => news.createCityNewsPost({ ...elsewhere, lang })));
  expect(refused).toEqual([
    { ok: false, error: 'City news can only be posted in your home city.' },
    { ok: false, error: 'आप केवल अपने शहर की खबर दे सकते हैं।' },
  ]);
});
