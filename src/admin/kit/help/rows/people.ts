import type { MetricDocs } from '../metricDoc';

export const peopleMetrics: MetricDocs = {};
