/*
 * Checks that pulled listings vanish from the lists people read. The setup first proves that each
 * list has rows for the moderator, then pulls every entry, and the tests expect each reader's
 * lists to be empty. Without that first proof, a list that was empty all along would pass.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';

/**
 * Static imports would be evaluated before this await, so the modules under test are imported
 * dynamically, once the backend is there.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { fetchDiscoverFeed } = await import('@/lib/api/discover');
const { getFeedEventsByPreferences, getPersonalizedFeed } = await import('@/lib/api/events/eventFeeds');
const { listCityEvents } = await import('@/lib/api/events/eventLists');
const { fetchNewsPosts } = await import('@/lib/api/home/feedNews');
const { placesToVoteOn } = await import('@/lib/api/moderation/deskReads');
const { fetchUnifiedReviewQueue } = await import('@/lib/api/moderation/reviewQueue');
const { listCityNews } = await import('@/lib/api/news/newsReading');
const { getAllModuleFeedItems } = await import('@/home/feed/feedSources');
afterAll(() => backend.close());

const cityId = 'prayagraj';
/**
 * Each reader resolves to an array, of which only the length matters.
 */
const LISTS = {
  places: () => fetchDiscoverFeed({ cityId }),
  events: () => listCityEvents({ cityId }),
  eventsForMe: () => getPersonalizedFeed({ cityId }),
  eventsByCategory: () => getFeedEventsByPreferences({ cityId }),
  news: () => listCityNews({ cityId }),
  newsAtHome: () => fetchNewsPosts({ cityId, prefs: { categoryKeys: [], tags: [] } }),
  rentals: async () => (await getAllModuleFeedItems({ cityId })).rentals,
  market: async () => (await getAllModuleFeedItems({ cityId })).marketplace,
  jobs: async () => (await getAllModuleFeedItems({ cityId })).jobs,
  review: async () => (await fetchUnifiedReviewQueue({ cityId })).items,
  placesAtDesk: async () => (await placesToVoteOn({ cityId, limit: 20 })).rows,
  // Asks the database directly, not through the signed-in client. A select without columns still
  // returns one row per match, so the length counts.
  search: async () =>
    (await backend.db.query('select from search_visible where item_id in (select id from module_entries)')).rows,
};

/**
 * Names the lists that have rows. Empty ones yield `[]`, which `flat` drops, and `Promise.all`
 * keeps the order of `LISTS`, so the result can be compared with its keys. The sign-in must finish
 * before the reads start.
 */
async function listsWithRows(reader: string) {
  await supabase.auth.signInWithPassword({ email: `${reader}@nuvato.test`, password: PASSWORD });
  const lists = Object.entries(LISTS).map(async ([name, read]) => ((await read()).length > 0 ? name : []));
  return (await Promise.all(lists)).flat();
}

beforeAll(async () => {
  expect(await listsWithRows('moderator')).toEqual(Object.keys(LISTS));
  await backend.db.query('select set_pulled(module, id, true) from module_entries');
});

// Posters and staff may still open a pulled listing, so the access rules alone don't keep it out of their lists.
test.each(['yash_khanna', 'resident', 'moderator', 'admin'])('no list shows %s a pulled listing', async (reader) => {
  expect(await listsWithRows(reader)).toEqual([]);
});
