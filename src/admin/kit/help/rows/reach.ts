import type { MetricDocs } from '../metricDoc';

export const reachMetrics: MetricDocs = {};
