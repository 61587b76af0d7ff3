import type { MetricDocs } from '../metricDoc';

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
};
