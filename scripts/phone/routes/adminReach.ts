/*
 * Walks through push messages, offers and quiz answers in the console.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

/**
 * Opens the section for the first two walks; the quiz pages lie under People, so the third starts
 * there instead.
 */
const reach = { on: 'Reach', shows: 'ग्वालियर मेला शुरू' };

export const visits: Visits = {
  Admin2: [
    consoleVisit(reach, { on: 'Push health', shows: 'Sent first try' }, { on: 'Opt-ins', shows: 'Announcements' }),
    consoleVisit(reach, { on: 'Offers', shows: 'भेड़ाघाट में नाव' }, { on: 'New', shows: 'Everyone in this area' }),
    consoleVisit(
      { on: 'People', shows: 'Directory' },
      { on: 'Quiz insights', shows: 'How old are you?' },
      { on: 'Responses', shows: '@nuvato.test' },
      { on: 'Insights', shows: 'retire after 3 skips' },
    ),
  ],
};
