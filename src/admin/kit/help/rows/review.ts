/*
 * Holds the help text for the queue of level 2 requests, as constant data in the shape that the
 * other help rows have.
 */
import type { MetricDocs } from '../metricDoc';

export const reviewMetrics: MetricDocs = {
  verification_queue: {
    title: 'Level 2 requests',
    summary: 'People who have sent an identity document and a live selfie, and wait to become level 2.',
    formula:
      'The requests of all cities in the chosen status and days, the newest 200. A day counts from its start to its end.',
    drill: 'A row opens what the person submitted, with Approve and Reject.',
  },
};
