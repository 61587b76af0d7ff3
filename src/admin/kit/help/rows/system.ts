import type { MetricDocs } from '../metricDoc';

export const systemMetrics: MetricDocs = {};
