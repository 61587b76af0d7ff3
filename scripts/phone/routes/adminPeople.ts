/*
 * Looks at one account and at the insights on people, both from the People page.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

/**
 * The handle it waits for is what the first walk taps next.
 */
const PEOPLE = { on: 'People', shows: '@nuvato' };

export const visits: Visits = {
  Admin2: [
    consoleVisit(PEOPLE, { on: '@nuvato', shows: 'Reward terms accepted' }, { on: 'Activity', shows: 'Jobs Applied' }),
    consoleVisit(PEOPLE, { on: 'Insights', shows: 'per year' }, { on: 'per year', shows: 'DPDP consents' }),
  ],
};
