/*
 * Manages the Jobs module in one walk, where `^` and `$` keep a tap off longer labels that merely
 * contain the word.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: consoleVisit(
    { on: 'Modules', shows: /^Jobs/ },
    { on: /^Jobs/, shows: 'Manage' },
    { on: 'Manage', shows: /Apply to all \d+ categories/ },
    { on: /^Catalogue$/, shows: 'Re-sync catalogue' },
    { on: /^Requests$/, shows: 'Boatman' },
  ),
};
