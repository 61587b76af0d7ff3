export type MetricDoc = {
  title: string;
  /** What it measures. */
  summary: string;
  /** What the database does to count it. */
  formula?: string;
  /** What a tap on it opens. */
  drill?: string;
};

/** By metric key. */
export type MetricDocs = Record<string, MetricDoc>;
