/*
 * Opens the management page of three modules, then one tab on each.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

/**
 * The steps that the three walks share. `module` serves twice: it must show on the Modules page,
 * and is then what gets tapped.
 */
const manage = (module: RegExp, shows: string | RegExp) => [
  { on: 'Modules', shows: module },
  { on: module, shows: 'Manage' },
  { on: 'Manage', shows },
];

export const visits: Visits = {
  Admin2: [
    consoleVisit(...manage(/^Discover/, /\d+ listings · showing 20/), {
      on: /^Flagged \(/,
      shows: 'आधे दाम मोबाइल बाज़ार',
    }),
    consoleVisit(...manage(/^Events/, /Pending Reports \(\d+ events\)/), {
      on: /Corrections \(/,
      shows: 'Vote Approve',
    }),
    consoleVisit(...manage(/^City News/, /Reporter TR: \d+/), { on: /^Posts$/, shows: /Misleading: \d+/ }),
  ],
};
