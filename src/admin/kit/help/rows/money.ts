/*
 * Supplies the help texts for the figures about credits, as one constant object from a figure's
 * key to its title, summary and formula. Nothing is calculated here: a formula is prose for a
 * reader. The entry for wallet edges also has a `drill`, which says what opens from a row.
 */
import type { MetricDocs } from '../metricDoc';

/**
 * Net flow takes off what was spent, not what circulated, since credits that go from one person to
 * another stay with people. With 500 minted, 300 paid to the system and 50 passed between people,
 * circulated is 350 and net flow 200. Runway divides by a daily mean: 3000 minted in 30 days is
 * 100 a day, so a balance of 1050 lasts 10 days after rounding down.
 */
export const moneyMetrics: MetricDocs = {
  nc_minted_window: {
    title: 'NC minted',
    summary: 'Credits that the system gave to people in the window: bonuses, rewards, coupons, grants and refunds.',
    formula: 'sum of moves from a system wallet to a person, without purchases',
  },
  nc_circulated_window: {
    title: 'NC circulated',
    summary: "Credits that left people's wallets in the window, whether to the system or to another person.",
    formula: "sum of moves out of a person's wallet",
  },
  transaction_log: {
    title: 'Full transaction log',
    summary:
      "Every move between two wallets: also purchases, adjustments, and what goes between the system's own wallets.",
    formula: 'the sums are of credits alone; rupees stand in the list only',
  },
  finance_window: {
    title: 'Time window',
    summary: 'How far back the tiles, the sources and the two lists look. They always cover all cities.',
    formula: 'from 7, 30, 90, 180 or 365 days ago until now',
  },
  nc_net_flow: {
    title: 'Net flow',
    summary: 'How many more credits the system gave to people than it took from them. Purchases are left out.',
    formula: 'minted − spent',
  },
  nc_velocity: {
    title: 'NC velocity',
    summary: 'How much of what people hold they spend in a month.',
    formula: "circulated in the last 30 days ÷ the credits in people's wallets now",
  },
  nc_runway: {
    title: 'Runway',
    summary: 'How many days the system wallet lasts if minting goes on as it has and nothing comes back.',
    formula: 'balance of ADMIN_NC ÷ (minted in the last 30 days ÷ 30), rounded down',
  },
  nc_top_edges: {
    title: 'Top wallet edges',
    summary: 'The ten pairs of people between whom most credits moved.',
    formula: "sum of moves from one person's wallet to another's in the last 30 days, by sender and recipient",
    drill: "The person's record.",
  },
};
