import { readFileSync } from 'node:fs';
import { afterAll, expect, it, vi } from 'vitest';
import { noticeTargets } from '../../../backend/local/schemaText';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const { hasSpecificTarget, linksTo, navigateForNotification, resolveDeepLinkDetailed } = await import('./routing');
const { supabase } = await import('../supabase');
afterAll(() => backend.close());

const id = '0f8fad5b-d9cb-469f-a165-70867728950e';

it.each<[string, string, object]>([
  [`/discover/${id}`, 'DiscoverDetail', { placeId: id, id }],
  [`/discover/mine/${id}`, 'OwnerDashboard', { placeId: id }],
  ['/discover/my-places', 'Discover', { initialTab: 'mine' }],
  [`/news/${id}`, 'NewsDetail', { id, postId: id }],
  [`/marketplace/offer/${id}`, 'MarketplaceManagement', { initialTab: 'incoming' }],
  [`/marketplace/${id}`, 'MarketplaceDetail', { listingId: id, id }],
  [`/rentals/${id}`, 'RentalDetail', { rentalId: id, id }],
  [`/jobs/offer/${id}`, 'SwipeToAccept', { cardId: id }],
  [`/jobs/${id}`, 'JobCardDetail', { cardId: id }],
  ['/jobs/invite', 'JobInvites', {}],
  ['/jobs/invites', 'JobInvites', {}],
  ['/jobs/alerts', 'JobAlerts', { savedSearchId: null }],
  [`/jobs/alerts/${id}`, 'JobAlerts', { savedSearchId: id }],
  ['/jobs', 'Jobs', { mode: 'WORK' }],
  [`/chat/rental/${id}`, 'RentalManagement', { initialTab: 'requests', openChatRequestId: id }],
  ['/events', 'Events', {}],
  ['/marketplace', 'Marketplace', {}],
  ['/rentals', 'Rentals', {}],
  ['/news', 'CityNews', {}],
  ['/friends', 'FriendsList', {}],
  [`/thoughts/${id}`, 'HomeScreen', { isAsked: true, isFeed: true, thoughtId: id }],
])('the path %s opens %s', (deep_link, route, params) => {
  const target = { route, params, specificity: 'path' };
  expect(resolveDeepLinkDetailed({ deep_link, screen: 'Main', category: 'wallet' })).toMatchObject(target);
  expect(resolveDeepLinkDetailed({ deep_link })?.params).toEqual(params);
});

it.each([`/rentals/${id.toUpperCase()}`, `/rentals/${id}/`, `/rentals/${id}?utm_source=x`, 'rentals', ''])(
  'the path "%s" leads nowhere, so other hints count',
  (path) => {
    expect(resolveDeepLinkDetailed({ path, category: 'rentals' })).toMatchObject({ specificity: 'category' });
    expect(resolveDeepLinkDetailed({ path })).toBeNull();
  },
);

it.each<[object, string, object, string, boolean]>([
  [{ screen: 'OwnerRequests', request_id: id }, 'RentalManagement', { request_id: id, requestId: id }, 'screen', true],
  [{ screen: 'MarketplaceDetail', listing_id: id }, 'MarketplaceDetail', { listingId: id, id }, 'screen', true],
  [{ screen: 'Wallet' }, 'Wallet', {}, 'screen', false],
  [{ deep_link: '/wallet/earnings' }, 'WalletScreen', {}, 'path', true],
  [{ deep_link: '/wallet/withdrawals' }, 'WithdrawRequest', {}, 'path', true],
  [{ place_id: '123456789' }, 'DiscoverDetail', { placeId: '123456789' }, 'id', true],
  [{ place_id: '12345678', category: 'discover' }, 'Discover', {}, 'category', false],
  [{ conversation_id: id }, 'ChatInbox', { threadId: id }, 'id', false],
  [{ category: 'account_security' }, 'PrivacySettings', {}, 'category', false],
])('%o opens %s', (payload, route, params, specificity, isSpecific) => {
  const target = resolveDeepLinkDetailed({ ...payload });
  expect(target).toMatchObject({ route, params, specificity, isSpecific });
  expect(hasSpecificTarget({ ...payload })).toBe(isSpecific);
});

it.each<[string, object | undefined, string[]]>([
  ['EventDetail', { eventId: id }, [`/events/${id}`]],
  ['DiscoverDetail', { id }, [`/discover/${id}`]],
  ['JobCardDetail', { cardId: id }, [`/jobs/card/${id}`, `/jobs/${id}`]],
  ['ApplicantCard', { applicationId: id }, [`/jobs/applicant/${id}`]],
  ['FriendRequests', undefined, ['/friends/requests']],
  ['JobInvites', { initialTab: 'invites' }, ['/jobs/invites']],
  ['MyApplications', { initialTab: 'posted' }, []],
  ['MarketplaceManagement', { initialTab: 'incoming' }, ['/marketplace/offer/%']],
  ['EventDetail', undefined, []],
  // It shows nothing of what somebody was told.
  ['Events', undefined, []],
  ['AddRental', undefined, []],
])('the page %s with %o shows what %j told', (name, params, links) => {
  expect(linksTo({ name, params })).toEqual(links);
  for (const link of links) expect(resolveDeepLinkDetailed({ path: link.replace('%', id) })?.route).toBe(name);
});

it('opens all that the backend names, from every tab', () => {
  const targets = noticeTargets(id);
  expect(targets).toContainEqual({ path: `/jobs/applicant/${id}` });
  expect(targets).toContainEqual({ screen: 'VerifyAccount' });
  const [, inOneTab = ''] = /TAB_ONLY.*?= \{(.*?)\}/s.exec(readFileSync('src/shell/AppNavigator.tsx', 'utf8')) ?? [];
  expect(inOneTab).toContain('PanVerification:');
  const arrives = (target: object) => {
    const navigate = vi.fn();
    navigateForNotification({ navigate }, { ...target });
    return navigate.mock.calls.some(([route]) => !inOneTab.includes(` ${route}:`));
  };
  expect(targets.filter((target) => !arrives(target))).toEqual([]);
});

it('some notifications lead nowhere', () => {
  for (const payload of [null, undefined, {}, { category: 'reviews' }, { category: 'constructor' }])
    expect(resolveDeepLinkDetailed(payload)).toBeNull();
});

const opened = async () =>
  (await backend.db.query('select notif_id, category, source from notification_open_events')).rows;

it('opens the screen and records it, for a signed-in person only', async () => {
  await backend.db.query('truncate notification_open_events');
  const navigate = vi.fn();
  navigateForNotification({ navigate }, { deep_link: '/wallet', source: 'push_tap' });
  navigateForNotification({ current: null }, { deep_link: '/wallet' });
  expect(navigate.mock.calls).toEqual([['Wallet', {}, { pop: false }]]);

  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  navigateForNotification({ current: { navigate } }, { screen: 'ReviewScreen', category: 'events', notif_id: id });
  expect(navigate).toHaveBeenLastCalledWith('Main', { screen: 'Review' }, { pop: true });
  await vi.waitFor(async () =>
    expect(await opened()).toEqual([{ notif_id: id, category: 'events', source: 'push_tap' }]),
  );
});
