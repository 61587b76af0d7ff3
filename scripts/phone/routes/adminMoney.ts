/*
 * Crosses the money pages in one walk, so each step starts from the page that the step before left
 * open, and their order matters.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: consoleVisit(
    { on: 'Money', shows: 'Top earners' },
    { on: 'Adjustments', shows: 'System Wallet Adjust' },
    { on: 'Withdrawals', shows: 'Bank of Baroda' },
    { on: 'Withdrawal log', shows: 'By city' },
    { on: 'Earnings pool', shows: 'Pick a city to manage its pool.' },
    { on: 'Fraud', shows: 'listings pulled' },
    { on: 'Coupons & NC', shows: 'NAMASTE25' },
    { on: 'Fees', shows: 'At 95%' },
  ),
};
