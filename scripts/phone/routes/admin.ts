/*
 * Visits to the console: first without a person named, which must end at "Admin only.", then by
 * steps that tap `on` and wait for `shows`.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: [
    { tab: 'Home', shows: 'Admin only.' },
    consoleVisit({ on: 'System', shows: 'Experiments' }, { on: 'Audit', shows: 'Audit trails' }),
    consoleVisit({ on: 'Search everything', shows: 'Go to' }, { on: 'Review › Payouts', shows: 'Withdrawal holds' }),
    consoleVisit({ on: 'City scope', shows: 'Agra' }, { on: 'Agra', shows: 'within SLA' }),
  ],
};
