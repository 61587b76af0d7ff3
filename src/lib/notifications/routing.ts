import { type ItemModule, MODULES } from '@/constants/modules';
import { tellThreadRead } from '../chat/threadInView';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';

/** What a push or a notification's action carries along for the app. */
export type NotificationPayload = { [field: string]: unknown };
type Navigator = { navigate(route: string, params?: object, options?: { pop: boolean }): void };
/** A navigator, or what will hold it once it is drawn. */
export type NavigationRef = Navigator | { current: Navigator | null };

type RouteName = keyof ReactNavigation.RootParamList | keyof typeof IN_TABS;
type Params = { [name: string]: unknown };
type Target = { route: string; params: Params };
export type ResolvedTarget = Target & {
  specificity: 'path' | 'screen' | 'id' | 'category';
  /** It shows one thing, rather than a whole module or list. */
  isSpecific: boolean;
};

const GENERIC: RouteName[] = [
  ...Object.values(MODULES).map(({ screen }) => screen),
  ...(['Main', 'Wallet', 'ChatInbox', 'FriendsList', 'Feed'] as const),
];

/** What only a tab of the main screen finds. */
const IN_TABS = {
  Review: () => ({ screen: 'Review' }),
  HomeScreen: (params: Params) => ({ screen: 'Home', params: { screen: 'HomeScreen', params } }),
  WalletScreen: () => ({ screen: 'Wallet', params: { screen: 'WalletScreen' } }),
  WithdrawRequest: () => ({ screen: 'Wallet', params: { screen: 'WithdrawRequest', initial: false } }),
  PanVerification: () => ({ screen: 'Wallet', params: { screen: 'PanVerification', initial: false } }),
  Admin2: () => ({ screen: 'Home', params: { screen: 'Admin2', initial: false } }),
};

const place = (id: unknown) => ({ placeId: id, id });
const news = (id: unknown) => ({ id, postId: id });
const rental = (id: unknown) => ({ rentalId: id, id });
const listing = (id: unknown) => ({ listingId: id, id });
const card = (id: unknown) => ({ cardId: id });
const event = (id: unknown) => ({ eventId: id });
const conversation = (id: unknown) => ({ conversationId: id });
const thread = (id: unknown) => ({ threadId: id });

type Path = [path: string, RouteName, params?: (id?: string) => Params];

const MODULE_PATHS: Record<ItemModule, Path[]> = {
  discover: [
    ['/discover/:id', 'DiscoverDetail', place],
    ['/discover/mine/:id', 'OwnerDashboard', (id) => ({ placeId: id })],
    ['/discover/my-places', 'Discover', () => ({ initialTab: 'mine' })],
  ],
  news: [
    ['/news/:id', 'NewsDetail', news],
    ['/news', 'CityNews'],
  ],
  market: [
    ['/marketplace/offer/:id', 'MarketplaceManagement', () => ({ initialTab: 'incoming' })],
    ['/marketplace/:id', 'MarketplaceDetail', listing],
    ['/marketplace', 'Marketplace'],
  ],
  rentals: [
    ['/rentals/:id', 'RentalDetail', rental],
    ['/rentals', 'Rentals'],
  ],
  events: [
    ['/events/:id', 'EventDetail', event],
    ['/events', 'Events'],
  ],
  jobs: [
    ['/jobs/offer/:id', 'SwipeToAccept', card],
    ['/jobs/card/:id', 'JobCardDetail', card],
    ['/jobs/applications/:id', 'EmployerApplications', card],
    ['/jobs/applicant/:id', 'ApplicantCard', (id) => ({ applicationId: id })],
    ['/jobs/my-applications', 'MyApplications', () => ({ initialTab: 'applications' })],
    ['/jobs/invites?', 'JobInvites'],
    ['/jobs/alerts(?:/:id)?', 'JobAlerts', (id) => ({ savedSearchId: id ?? null })],
    ['/jobs/chat/:id', 'HireChat', conversation],
    ['/jobs/:id', 'JobCardDetail', card],
    ['/jobs', 'Jobs', () => ({ mode: 'WORK' })],
  ],
};
const PATHS: Path[] = [
  ...Object.values(MODULE_PATHS).flat(),
  ['/thoughts/:id', 'HomeScreen', (id) => ({ isAsked: true, isFeed: true, thoughtId: id })],
  ['/wallet', 'Wallet'],
  ['/wallet/earnings', 'WalletScreen'],
  ['/wallet/withdrawals', 'WithdrawRequest'],
  ['/rewards', 'Feed'],
  ['/chat/marketplace/:id', 'MarketplaceChat', (id) => ({ offerId: id })],
  ['/chat/enquiry/:id', 'MarketplaceManagement', (id) => ({ initialTab: 'enquiries', openEnquiry: id })],
  ['/chat/rental/:id', 'RentalManagement', (id) => ({ initialTab: 'requests', openChatRequestId: id })],
  ['/chat/hire/:id', 'HireChat', conversation],
  ['/chat/friend/:id', 'FriendChat', conversation],
  ['/chat/:id', 'ChatInbox', thread],
  ['/profile/:id', 'PublicProfile', (id) => ({ userId: id })],
  ['/friends/requests', 'FriendRequests'],
  ['/friends', 'FriendsList'],
];

/** Names that stand for another screen's; any other name is a route's own. */
const SCREENS: Record<string, RouteName> = {
  OwnerRequests: 'RentalManagement',
  RenterRequests: 'RentalManagement',
  ActiveRentals: 'RentalManagement',
  MarketplaceOfferDetail: 'MarketplaceManagement',
  HireConversations: 'ChatInbox',
  ReviewScreen: 'Review',
};
/** Their ids are called `offer_id` by the backend and `offerId` by the screens. */
const RENAMED = ['offer', 'listing', 'request', 'conversation', 'message', 'event', 'place', 'dispute', 'friendship'];

const SHORTEST_ID = 9;
const IDS: [field: string, RouteName, params: (id: unknown) => Params][] = [
  ['job_card_id', 'JobCardDetail', (id) => ({ jobId: id, cardId: id })],
  ['card_id', 'JobCardDetail', (id) => ({ jobId: id, cardId: id })],
  ['place_id', 'DiscoverDetail', place],
  ['event_id', 'EventDetail', event],
  ['post_id', 'NewsDetail', news],
  ['news_id', 'NewsDetail', news],
  ['rental_id', 'RentalDetail', rental],
  ['item_id', 'RentalDetail', rental],
  ['listing_id', 'MarketplaceDetail', listing],
  ['conversation_id', 'ChatInbox', thread],
];

const CATEGORIES: Record<string, RouteName> = {
  ...Object.fromEntries(Object.values(MODULES).map(({ topic, screen }) => [topic, screen])),
  wallet: 'Wallet',
  chat: 'ChatInbox',
  social: 'FriendsList',
  account_security: 'PrivacySettings',
  admin_broadcast: 'Main',
  marketing: 'Main',
  system: 'Main',
};

function byPath({ deep_link, deepLink, path }: NotificationPayload): Target | undefined {
  const link = deep_link || deepLink || path;
  if (typeof link !== 'string') return;
  for (const [pattern, route, params] of PATHS) {
    const match = new RegExp(`^${pattern.replace(':id', '([0-9a-f-]+)')}$`).exec(link);
    if (match) return { route, params: params?.(match[1]) ?? {} };
  }
}

const ANY = '%';
const FRONT_PAGES: string[] = Object.values(MODULES).map(({ screen }) => screen);

/** The links by which notifications lead to what a page shows. One that lists many things has `%` for their ids. */
export function linksTo({ name, params = {} }: { name: string; params?: object }): string[] {
  const given = params as Params;
  // A module's front page says nothing of what somebody was told.
  if (FRONT_PAGES.includes(name)) return [];
  return PATHS.flatMap(([path, route, paramsOf]) => {
    if (route !== name) return [];
    const wanted = Object.entries(paramsOf?.(ANY) ?? {});
    if (wanted.some(([param, value]) => value !== ANY && given[param] !== value)) return [];
    const ids = wanted.filter(([, value]) => value === ANY).map(([param]) => given[param]);
    const id = ids.length ? ids.find(Boolean) : ANY;
    return id ? path.replace(/\(.*\)\?$|\?$/, '').replace(':id', String(id)) : [];
  });
}

function byScreen(payload: NotificationPayload): Target | undefined {
  const { screen } = payload;
  if (!screen || typeof screen !== 'string') return;
  const route = Object.hasOwn(SCREENS, screen) ? String(SCREENS[screen]) : screen;
  const params: Params = { ...payload, ...byId(payload, route)?.params };
  for (const thing of RENAMED) {
    const id = payload[`${thing}_id`];
    if (id) params[`${thing}Id`] ??= id;
  }
  return { route, params };
}

function byId(payload: NotificationPayload, wanted?: string): Target | undefined {
  for (const [field, route, params] of IDS) {
    const id = payload[field];
    if (typeof id === 'string' && id.length >= SHORTEST_ID && (!wanted || wanted === route))
      return { route, params: params(id) };
  }
}

function byCategory({ category }: NotificationPayload): Target | undefined {
  if (typeof category !== 'string' || !Object.hasOwn(CATEGORIES, category)) return;
  return { route: String(CATEGORIES[category]), params: {} };
}

const RULES = [
  ['path', byPath],
  ['screen', byScreen],
  ['id', (payload: NotificationPayload) => byId(payload)],
  ['category', byCategory],
] as const;

/** The screen that a notification leads to, by its most exact hint. */
export function resolveDeepLinkDetailed(payload?: NotificationPayload | null): ResolvedTarget | null {
  for (const [specificity, find] of RULES) {
    const target = payload && find(payload);
    if (!target) continue;
    const isSpecific = specificity !== 'category' && !(GENERIC as string[]).includes(target.route);
    return { ...target, specificity, isSpecific };
  }
  return null;
}

export function resolveDeepLink(payload?: NotificationPayload | null): Target | null {
  const target = resolveDeepLinkDetailed(payload);
  return target && { route: target.route, params: target.params };
}

export const hasSpecificTarget = (payload?: NotificationPayload | null): boolean =>
  resolveDeepLinkDetailed(payload)?.isSpecific ?? false;

/** Opens what a notification leads to, and records that it was opened. It never fails. */
export function navigateForNotification(ref: NavigationRef, payload: NotificationPayload) {
  void logNotificationOpen(payload);
  const target = resolveDeepLinkDetailed(payload);
  const navigator = 'current' in ref ? ref.current : ref;
  if (!target || !navigator) return;
  try {
    const inTab = Object.hasOwn(IN_TABS, target.route) && IN_TABS[target.route as keyof typeof IN_TABS];
    const route = inTab ? 'Main' : target.route;
    // Back to the main screen that is there, not a second one on top.
    navigator.navigate(route, inTab ? inTab(target.params) : target.params, { pop: route === 'Main' });
  } catch (error) {
    console.warn('[deepLink] navigate failed:', (error as Error).message);
  }
}

export async function logNotificationOpen(payload: NotificationPayload) {
  try {
    if (!(await getCachedUserId())) return;
    await supabase.from('notification_open_events').insert({
      notif_id: (payload.notificationId ?? payload.notif_id ?? null) as string | null,
      category: (payload.category ?? null) as string | null,
      source: String(payload.source ?? 'push_tap'),
    });
    tellThreadRead();
  } catch {
    // Whoever opens something should see it, counted or not.
  }
}
