import type { MetricDocs } from '../metricDoc';

export const todayMetrics: MetricDocs = {};
