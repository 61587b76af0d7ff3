import type { MetricDoc, MetricDocs } from './metricDoc';
import { modulesMetrics } from './rows/modules';
import { moneyMetrics } from './rows/money';
import { peopleMetrics } from './rows/people';
import { reachMetrics } from './rows/reach';
import { reviewMetrics } from './rows/review';
import { systemMetrics } from './rows/system';
import { todayMetrics } from './rows/today';

/** What each figure of the console means. A key has one row, in the file of the section that counts it. */
export const METRICS: MetricDocs = {
  ...todayMetrics,
  ...reviewMetrics,
  ...peopleMetrics,
  ...moneyMetrics,
  ...modulesMetrics,
  ...reachMetrics,
  ...systemMetrics,
};

export const getDoc = (key?: string | null): MetricDoc | null => (key && METRICS[key]) || null;
