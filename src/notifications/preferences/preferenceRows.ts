/*
 * Holds the rows, snooze lengths and quiet windows that the preferences screen and its cards
 * offer.
 */
import type { ModuleTopic } from '@/constants/modules';
import { COLOR, MODULE } from '@/design/theme/theme';

/**
 * These carry their own text keys. `as const` keeps the keys literal, so they can be checked
 * against the preferences and the texts.
 */
export const GENERAL_ROWS = [
  {
    key: 'sound_enabled',
    icon: 'volume-high-outline',
    color: COLOR.ink,
    title: 'nfp_sound',
    body: 'nfp_play_sound_on_new_notification',
  },
  {
    key: 'vibration_enabled',
    icon: 'phone-portrait-outline',
    color: COLOR.ink,
    title: 'nfp_vibration',
    body: 'nfp_vibrate_on_new_notification',
  },
] as const;

/**
 * Shown as locked and on, whatever is stored for them.
 */
export const ALWAYS_ON_ROWS = [
  { key: 'account_security', icon: 'shield-checkmark-outline', color: COLOR.danger },
  { key: 'system', icon: 'settings-outline', color: COLOR.muted },
] as const;

/** `civic` has no switch until something sends it. */
const CATEGORIES = {
  chat: { icon: 'chatbubble-outline', color: COLOR.ink },
  rentals: { icon: 'home-outline', color: MODULE.rentals.accent },
  marketplace: { icon: 'cart-outline', color: MODULE.market.accent },
  jobs: { icon: 'briefcase-outline', color: MODULE.jobs.accent },
  wallet: { icon: 'wallet-outline', color: COLOR.success },
  social: { icon: 'people-outline', color: MODULE.feed.accent },
  events: { icon: 'calendar-outline', color: MODULE.events.accent },
  discover: { icon: 'compass-outline', color: MODULE.discover.accent },
  contest: { icon: 'trophy-outline', color: MODULE.offers.accent },
  city_news: { icon: 'newspaper-outline', color: MODULE.news.accent },
  admin_broadcast: { icon: 'megaphone-outline', color: COLOR.brand },
  marketing: { icon: 'sparkles-outline', color: COLOR.warn },
} as const satisfies Record<string, object> & Record<ModuleTopic, object>;
/**
 * Object.entries widens the keys to string, so the cast restores them. The rows appear in the
 * order in which the object lists them.
 */
export const CATEGORY_ROWS = Object.entries(CATEGORIES).map(([key, row]) => ({
  key: key as keyof typeof CATEGORIES,
  ...row,
}));

/**
 * Leave 0 out: SnoozeCard uses it for resuming.
 */
export const SNOOZE_HOURS = [1, 4, 12];

/**
 * The first has to stay the one that is off, since QuietHours falls back to it by position. The
 * windows run past midnight: 22:00 to 07:00 is nine hours.
 */
export const QUIET_PRESETS = [
  { label: 'nfp_quiet_off', start: null, end: null },
  { label: 'nfp_quiet_22', start: '22:00', end: '07:00' },
  { label: 'nfp_quiet_23', start: '23:00', end: '08:00' },
  { label: 'nfp_quiet_21', start: '21:00', end: '06:00' },
] as const;
