/*
 * Starts each walk from a figure on the page that the console opens with, not from its menu, and
 * goes on to the pages behind it: from the wallet, say, to the ranking and then to its "#1".
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: [
    consoleVisit({ on: 'Signups today', shows: 'By neighborhood' }),
    consoleVisit(
      { on: 'System wallet', shows: 'welcome_bonus' },
      { on: 'Rank all', shows: 'Most profitable' },
      { on: '#1', shows: 'Top fee payers' },
    ),
    consoleVisit(
      { on: 'System health', shows: 'App start' },
      { on: 'Trust', shows: '@imran_s' },
      { on: 'App version', shows: 'Minimum version' },
      { on: 'Media', shows: 'Waiting on R2' },
      { on: 'Cities', shows: 'Uttar Pradesh' },
      { on: 'Experiments', shows: 'treatment_a' },
    ),
  ],
};
