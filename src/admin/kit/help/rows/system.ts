/*
 * Holds the help texts for the health of the system, moderation and experiments, as constant data
 * under each figure's key. Many formulas here are limits and not sums: they tell a reader when a
 * state turns to Watch, Issue or warn. These limits are literal text, so whoever changes one where
 * it is applied has to change the sentence here as well. The entries about repeat offenders and
 * moderators have a `drill` to a person's record.
 */
import type { MetricDocs } from '../metricDoc';

/**
 * Limits that say "over" or "above" leave out the number itself: 6 reports on 200 listings are 6 ÷
 * 200 × 1000 = 30, so Watch, while exactly 20 is not yet Watch. Error rates divide by ended runs,
 * so one that is still under way counts on neither side. Lift is relative to the control group:
 * 12% against 10% is a lift of 20%, not of 2%. In the push queue, failed and dead-letter are two
 * different ends: refused for every phone, or given up after five retries.
 */
export const systemMetrics: MetricDocs = {
  ops_overview: {
    title: 'System health',
    summary: 'The timed jobs, the push queue and the database, at the moment of the snapshot.',
    formula:
      'Issue: over 50 pushes died in 7 days. Watch: a job failed or is overdue, over 200 pushes are pending or one for over an hour, or a query has run for over 30 s',
  },
  ops_edge_function: {
    title: 'Edge Function',
    summary: 'The pushes that the sender would take now, and the failed runs of all timed edge functions.',
    formula: 'warn: the last run of one failed, it is 10 minutes late, or it has never run',
  },
  ops_push_queue: {
    title: 'Push queue',
    summary: 'Pushes that have not reached the push service.',
    formula: 'failed: refused for every phone; dead-letter: given up after five retries',
  },
  ops_db: {
    title: 'Database',
    summary: "Queries under way, this one among them, and the ten largest tables. Rows are PostgreSQL's estimate.",
    formula: 'active client connections in pg_stat_activity; sizes with indexes',
  },
  app_speed: {
    title: 'App speed',
    summary: 'How long things take on the phones of people who allow analytics.',
    formula: 'p50: half of the timings are at most this; p90: nine in ten',
  },
  edge_fn_errors: {
    title: 'Edge Function errors',
    summary: 'Runs of the timed edge functions, such as the push sender, that ended in an error.',
    formula: 'failed runs ÷ ended runs',
  },
  bot_signups: {
    title: 'Suspicious signup IPs',
    summary: 'Addresses with many sign-up attempts. The app records none: this stays empty unless you fill the table.',
    formula: 'addresses with 3 or more rows in signup_attempts',
  },
  report_rate: {
    title: 'Report rate',
    summary:
      "How often a module's listings are reported. The worst module sets the pill: Watch above 20, Issue above 50.",
    formula: 'reports in 30 days ÷ listings that had not ended before them × 1000',
  },
  moderation_latency: {
    title: 'Moderation latency',
    summary: 'How long new items and reports waited, of those decided in the last 30 days.',
    formula: 'median and 95th percentile of decided − submitted, without what went live at once',
  },
  repeat_offenders: {
    title: 'Repeat offenders',
    summary: 'People who break the rules again and again.',
    formula: '3 or more strikes in 90 days, the 15 with the most',
    drill: "The person's record.",
  },
  moderator_load: {
    title: 'Moderator workload',
    summary: 'How the work divides among the moderators.',
    formula: "count of each one's logged decisions in 30 days",
    drill: "The person's record.",
  },
  media_gc_queue: {
    title: 'Media cleanup',
    summary: 'Uploads that nothing uses wait 30 days, and are then deleted from the object store.',
    formula:
      'queued: no row names the file, checked daily; refused: a row names it again; failed: tried again each day',
  },
  experiments_overview: {
    title: 'Experiments',
    summary: 'What operators have recorded in the experiment tables.',
    formula: "rate = converted ÷ exposed; lift = (rate − control's rate) ÷ control's rate",
  },
};
