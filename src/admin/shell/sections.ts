/*
 * Holds the console's sections and their tabs as plain tables, from which the navigation bars, the
 * finder and the route code take their keys, labels and order.
 */
import type { Glyph } from '@/design/theme/icons';

/**
 * `as const` keeps each key a literal type and `satisfies` checks the rows without widening them,
 * so `SectionKey` follows from this list and a new section needs no second declaration.
 */
export const ADMIN_SECTIONS = [
  { key: 'TODAY', label: 'Today', icon: 'sunny-outline' },
  { key: 'REVIEW', label: 'Review', icon: 'shield-checkmark-outline' },
  { key: 'PEOPLE', label: 'People', icon: 'people-outline' },
  { key: 'MONEY', label: 'Money', icon: 'cash-outline' },
  { key: 'MODULES', label: 'Modules', icon: 'grid-outline' },
  { key: 'REACH', label: 'Reach', icon: 'megaphone-outline' },
  { key: 'SYSTEM', label: 'System', icon: 'settings-outline' },
] as const satisfies { key: string; label: string; icon: Glyph }[];

export type SectionKey = (typeof ADMIN_SECTIONS)[number]['key'];
export type SubTab = { key: string; label: string };

/**
 * Keeps the order in which the labels are written, and with it the default tab. Keys must not look
 * like whole numbers, as JavaScript would move those to the front.
 */
const tabs = (labels: Record<string, string>): SubTab[] =>
  Object.entries(labels).map(([key, label]) => ({ key, label }));

/** A section opens on its first tab. */
export const ADMIN_SUBS: Partial<Record<SectionKey, SubTab[]>> = {
  REVIEW: tabs({
    ALL: 'All',
    CONTENT: 'Content',
    IDENTITY: 'Identity',
    PAYOUTS: 'Payouts',
    SUPPORT: 'Support',
    SOCIAL: 'Social',
    RECOVERY: 'Recovery',
  }),
  PEOPLE: tabs({ DIRECTORY: 'Directory', MODERATORS: 'Moderators', TASKS: 'Tasks', QUIZ: 'Quiz insights' }),
  MONEY: tabs({
    LEDGER: 'Ledger',
    PAYOUTS: 'Withdrawals',
    PAYLOG: 'Withdrawal log',
    POOL: 'Earnings pool',
    FRAUD: 'Fraud',
    NC: 'Coupons & NC',
    FEES: 'Fees',
  }),
  MODULES: tabs({ ALL: 'All modules', HEALTH: 'Health' }),
  REACH: tabs({
    COMPOSE: 'Compose',
    OFFERS: 'Offers',
    HEALTH: 'Push health',
    OPTIN: 'Opt-ins',
    CAMPAIGNS: 'Campaigns',
  }),
  SYSTEM: tabs({ HEALTH: 'Health', CITIES: 'Cities', AB: 'Experiments', V3: 'V3 config', AUDIT: 'Audit' }),
};
