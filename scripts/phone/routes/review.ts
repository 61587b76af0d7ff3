/*
 * Visits to the screens that ask for votes. Only ReviewScreen opens inside a tab.
 */
import type { Visits } from '../visit';

export const visits: Visits = {
  ReviewScreen: { tab: 'Review', shows: 'अब तक के वोट', taps: [{ on: /^जगहें, /, shows: 'क्या यह सच में मौजूद है?' }] },
  EventReview: { shows: 'क्या यह सच में हो रहा है?' },
  DiscoverReview: { shows: 'क्या यह सच में मौजूद है?' },
};
