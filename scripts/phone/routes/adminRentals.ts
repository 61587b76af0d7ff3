/*
 * Walks to the management page of Rentals, whatever the number of subcategories.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

export const visits: Visits = {
  Admin2: consoleVisit(
    { on: 'Modules', shows: /^Rentals/ },
    { on: /^Rentals/, shows: 'Manage' },
    { on: 'Manage', shows: /\d+ leaf subcategories/ },
  ),
};
