/*
 * Passes through the review queues in one walk, which needs sample data with open cases: an
 * emptied queue would no longer show the text expected of it.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: consoleVisit(
    { on: 'Review', shows: 'oldest first' },
    { on: 'Identity', shows: 'AADHAAR' },
    { on: 'PAN', shows: 'awaiting review' },
    { on: 'Payouts', shows: 'Responded: ' },
    { on: 'Withdrawal holds', shows: 'Bank of Baroda' },
    { on: 'Social', shows: 'All types' },
    { on: 'Recovery', shows: 'thomas_dsouza' },
    { on: 'Support', shows: 'Sign-in code does not arrive' },
  ),
};
