import { COLOR, MODULE } from '@/design/theme/theme';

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

export const ALWAYS_ON_ROWS = [
  { key: 'account_security', icon: 'shield-checkmark-outline', color: COLOR.danger },
  { key: 'system', icon: 'settings-outline', color: COLOR.muted },
] as const;

export const CATEGORY_ROWS = [
  { key: 'chat', icon: 'chatbubble-outline', color: COLOR.ink },
  { key: 'rentals', icon: 'home-outline', color: MODULE.rentals.accent },
  { key: 'marketplace', icon: 'cart-outline', color: MODULE.market.accent },
  { key: 'jobs', icon: 'briefcase-outline', color: MODULE.jobs.accent },
  { key: 'wallet', icon: 'wallet-outline', color: COLOR.success },
  { key: 'social', icon: 'people-outline', color: MODULE.feed.accent },
  { key: 'events', icon: 'calendar-outline', color: MODULE.events.accent },
  { key: 'discover', icon: 'compass-outline', color: MODULE.discover.accent },
  { key: 'civic', icon: 'megaphone-outline', color: COLOR.danger },
  { key: 'contest', icon: 'trophy-outline', color: MODULE.offers.accent },
  { key: 'city_news', icon: 'newspaper-outline', color: MODULE.news.accent },
  { key: 'admin_broadcast', icon: 'megaphone-outline', color: COLOR.brand },
  { key: 'marketing', icon: 'sparkles-outline', color: COLOR.warn },
] as const;

export const SNOOZE_HOURS = [1, 4, 12];

export const QUIET_PRESETS = [
  { label: 'nfp_quiet_off', start: null, end: null },
  { label: 'nfp_quiet_22', start: '22:00', end: '07:00' },
  { label: 'nfp_quiet_23', start: '23:00', end: '08:00' },
  { label: 'nfp_quiet_21', start: '21:00', end: '06:00' },
] as const;
