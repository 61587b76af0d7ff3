import type { ModuleTopic } from '@/constants/modules';
import type { NotificationPrefs } from '../api/notifications';

/** The phone's notification channels. What a channel is like never changes under one id: people have tuned it. */
/** A phone keeps a channel's sound for good, so a changed channel needs a new id, ending in this number. */
export const CHANNEL_VERSION = 2;

export const CHANNEL = {
  DEFAULT: 'default',
  CHAT: 'chat',
  URGENT: 'urgent',
  TRANSACTIONAL: 'transactional_v2',
  SOCIAL: 'social_v2',
  MARKETING: 'marketing_v2',
  SILENT: 'silent_v2',
} as const;
export type ChannelId = (typeof CHANNEL)[keyof typeof CHANNEL];

type Switch = keyof NotificationPrefs;

/** Each category's channel, and the switch that turns it off; there is none for what everybody must hear. */
type Way = [ChannelId, Switch?];
const CATEGORIES: Record<string, Way> = {
  urgent_hire: [CHANNEL.URGENT, 'jobs'],
  hire_urgent: [CHANNEL.URGENT, 'jobs'],
  chat: [CHANNEL.CHAT, 'chat'],
  rental_message: [CHANNEL.CHAT, 'chat'],
  marketplace_message: [CHANNEL.CHAT, 'chat'],
  hire_message: [CHANNEL.CHAT, 'chat'],
  rentals: [CHANNEL.TRANSACTIONAL, 'rentals'],
  marketplace: [CHANNEL.TRANSACTIONAL, 'marketplace'],
  jobs: [CHANNEL.TRANSACTIONAL, 'jobs'],
  wallet: [CHANNEL.TRANSACTIONAL, 'wallet'],
  account_security: [CHANNEL.TRANSACTIONAL],
  social: [CHANNEL.SOCIAL, 'social'],
  city_news: [CHANNEL.SOCIAL, 'city_news'],
  events: [CHANNEL.SOCIAL, 'events'],
  discover: [CHANNEL.SOCIAL, 'discover'],
  reviews: [CHANNEL.SOCIAL, 'reviews'],
  contest: [CHANNEL.SOCIAL, 'contest'],
  civic: [CHANNEL.SOCIAL, 'civic'],
  marketing: [CHANNEL.MARKETING, 'marketing'],
  promo: [CHANNEL.MARKETING, 'marketing'],
  system: [CHANNEL.DEFAULT],
  admin: [CHANNEL.DEFAULT, 'admin_broadcast'],
  admin_broadcast: [CHANNEL.DEFAULT, 'admin_broadcast'],
} satisfies Record<string, Way> & Record<ModuleTopic, Way>;

export const CRITICAL_CATEGORIES = ['urgent_hire', 'hire_urgent', 'account_security', 'system'];

const find = (category: unknown) =>
  typeof category === 'string' && Object.hasOwn(CATEGORIES, category) ? CATEGORIES[category] : undefined;

const isChannel = (id: unknown): id is ChannelId => (Object.values(CHANNEL) as unknown[]).includes(id);

/** The channel that a notification names itself, by id or without its version, else that of its category. */
export function channelForCategory(category?: unknown, channel?: unknown): ChannelId {
  const named = [channel, `${channel}_v2`].find(isChannel);
  if (named && named !== CHANNEL.DEFAULT) return named;
  return find(category)?.[0] ?? CHANNEL.DEFAULT;
}

export const prefColumnForCategory = (category: string): Switch | null => find(category)?.[1] ?? null;

export function prefColumnsForChannel(channel: string): Switch[] {
  const switches = Object.values(CATEGORIES).flatMap(([id, column]) => (id === channel && column ? [column] : []));
  return [...new Set(switches)];
}

export type ChannelDelivery = 'off_phone' | 'off_app' | 'partly_app' | 'ok';

/** Whether a channel's notifications reach the person, and if not, on which side they are switched off. */
export function channelDeliveryState(
  channel: { id: string; importance: number },
  prefs: Partial<NotificationPrefs> | null,
): ChannelDelivery {
  if (!(channel.importance > 0)) return 'off_phone';
  const switches = prefColumnsForChannel(channel.id);
  const off = switches.filter((column) => prefs?.[column] === false);
  if (!off.length) return 'ok';
  return off.length === switches.length ? 'off_app' : 'partly_app';
}
