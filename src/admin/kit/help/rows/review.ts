import type { MetricDocs } from '../metricDoc';

export const reviewMetrics: MetricDocs = {};
