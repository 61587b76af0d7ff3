/*
 * Visits to the task list, once as the resident and once as a moderator.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  TaskCenter: [
    { shows: 'अपने मोहल्ले की 5 जगहें जोड़ें', taps: [{ on: 'स्कोरकार्ड', shows: 'हाल का योगदान' }] },
    {
      as: 'moderator@nuvato.test',
      // targetOf awaits any function given as params. This one needs nothing from the database, so
      // it leaves `find` aside.
      params: async () => ({ audience: 'MODERATOR' }),
      shows: 'मार्केटप्लेस में नकली सामान खोजें',
      taps: [
        { on: 'शिकायतें', shows: 'फ़ोटो किसी और की है' },
        { on: 'खराब पोस्ट रिपोर्ट करें', shows: 'शिकायत भेजें' },
      ],
    },
  ],
};
