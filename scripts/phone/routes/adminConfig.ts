/*
 * Walks through the console's module figures and its V3 config, page by page.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

/**
 * Comes first where a module or a tab of that page is tapped next.
 */
const MODULES = { on: 'Modules', shows: 'in last 30d' };

/**
 * The `s` flag lets `.*` cross line breaks between the module's name and "Volume".
 */
export const visits: Visits = {
  Admin2: [
    consoleVisit(
      MODULES,
      { on: 'Health', shows: '6 modules · 30d window' },
      { on: /^City News.*Volume/s, shows: 'Conversion funnel' },
    ),
    consoleVisit(MODULES, { on: 'Rentals', shows: 'Prev volume' }, { on: 'Offers', shows: 'Suggested audience' }),
    consoleVisit(
      { on: 'System', shows: 'V3 config' },
      { on: 'V3 config', shows: 'Logistics & Delivery' },
      { on: 'Fee matrix', shows: 'rows for jobs' },
      { on: 'Bridges', shows: 'rules for marketplace' },
      { on: 'Ratings', shows: 'Quality of work' },
    ),
  ],
};
