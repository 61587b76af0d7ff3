/*
 * Holds the help texts for the day's figures, the moderation backlog and the modules. Most entries
 * are written out, while those of the six modules come from one small builder, so that their
 * wording stays alike. The builder runs as the object is made, when the file loads, and the result
 * is constant data like the other help rows.
 */
import type { MetricDoc, MetricDocs } from '../metricDoc';

/**
 * Builds a module's entry from pieces of sentences. `items` lands in the middle of one, so it is a
 * plural in lower case, and `conversion` follows a colon without a full stop: 'jobs' and 'somebody
 * was hired' give "The jobs posted in the window…" and "converted: somebody was hired". It has to
 * stand above `todayMetrics`, which calls it while loading, and it sets no `drill`.
 */
const moduleDoc = (title: string, items: string, conversion: string): MetricDoc => ({
  title,
  summary: `The ${items} posted in the window, in all cities, whatever became of them.`,
  formula: `converted: ${conversion}`,
});

/**
 * The three caps of the health score add up to 100, so it cannot fall below 0. With 10 items
 * waiting, 2 of them for 48 hours, and 5 reports per 100 new items, it is 100 − 10 − 10 − 5 = 75.
 * An item that is 48 hours old costs twice, as one that waits and as one that is breached.
 */
export const todayMetrics: MetricDocs = {
  signups_today: {
    title: 'Signups',
    summary: "Accounts made since India's midnight, or in the chosen window. A person's city is their home city.",
    formula:
      'count of profiles made in the window, without deleted ones; today so far against yesterday up to the same time',
    drill: 'The people, by neighbourhood and age.',
  },
  dau_today: {
    title: 'Active today',
    summary: "People who have used the app since India's midnight.",
    formula: 'count of people with at least one event today',
    drill: 'The people.',
  },
  nc_minted: {
    title: 'NC minted',
    summary: 'Credits that the system gave to people: bonuses, rewards, coupons, grants and refunds.',
    formula: 'sum of moves from a system wallet to a person, without purchases',
    drill: 'The moves of the last seven days.',
  },
  nc_spent: {
    title: 'NC spent',
    summary: 'Credits that people paid to the system: fees, unlocks and penalties.',
    formula: 'sum of moves from a person to a system wallet',
    drill: 'The moves of the last seven days.',
  },
  nc_by_source: {
    title: 'NC by type',
    summary: 'What the credits were paid for.',
    formula: 'sum of the selected moves, by tx_type',
  },
  system_balance: {
    title: 'Balance',
    summary: 'What a wallet holds now. The system wallet ADMIN_NC takes fees and pays rewards, for all cities alike.',
    formula: 'all that went in − all that went out',
  },
  moderation_overview: {
    title: 'Needs you now',
    summary:
      "All that waits for a decision. The ages are of the 100 oldest. The tile's bars show how many of today's waited on each day.",
    formula: 'over 24h: has waited 24 hours or more; breached: 48 hours or more',
    drill: "The kind's tab in Review.",
  },
  module_health_score: {
    title: 'Module health',
    summary: 'How well a module is kept up with, from 0 to 100. Today counts the reports of the last 30 days.',
    formula:
      '100 − waiting items (at most 30) − 5 for each that has waited 48 hours (at most 40) − reports per 100 new items (at most 30)',
    drill: "The module's figures.",
  },
  module_funnel: {
    title: 'Conversion funnel',
    summary:
      'What became of the listings posted in the window. Views of rentals are taps on their cards; nothing counts the views of news.',
    formula:
      'sell-through = listings converted at least once ÷ posted; lifespan = mean days from posting to the end, of those that ended',
  },
  discover_module: moduleDoc('Discover', 'places', 'somebody unlocked it'),
  marketplace_module: moduleDoc('Marketplace', 'listings', 'a deal was completed'),
  rentals_module: moduleDoc('Rentals', 'rentals', 'a booking was completed'),
  jobs_module: moduleDoc('Jobs', 'jobs', 'somebody was hired'),
  events_module: moduleDoc('Events', 'events', 'somebody unlocked it'),
  city_news_module: moduleDoc('City News', 'news', 'somebody liked it'),
};
