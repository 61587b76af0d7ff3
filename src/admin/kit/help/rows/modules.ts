import type { MetricDocs } from '../metricDoc';

export const modulesMetrics: MetricDocs = {};
