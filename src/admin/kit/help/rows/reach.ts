/*
 * Holds the help texts for push notifications and local offers, as constant data under each
 * figure's key. The time spans differ from entry to entry: success, skipped and retried pushes
 * follow the chosen window, the funnel and fatigue look at 7 days, the best send time at 30, and
 * the tokens at no window. Local offers alone have a `drill`, since what opens there depends on
 * whether the offer is still a draft.
 */
import type { MetricDocs } from '../metricDoc';

/**
 * The denominators decide how these rates read. With 90 pushes sent, 10 failed and 40 skipped, the
 * success rate is 90 ÷ 100 = 90%, as skipped ones are left out. Opt-in rates divide by people who
 * never saved preferences too, and count them as on for everything but marketing. The limit of
 * five retries is also written in the push queue's text in system.ts, so both need the same
 * number.
 */
export const reachMetrics: MetricDocs = {
  notif_success_rate: {
    title: 'Push success rate',
    summary:
      'Of the pushes queued in the window that have gone out or failed for good, the share that the push service accepted. Reads 100% while there are none.',
    formula: 'sent ÷ (sent + failed); skipped and waiting pushes are left out',
  },
  notif_skipped: {
    title: 'Skipped pushes',
    summary:
      'Pushes that were never tried: the person has the category off or no active phone, had read the notification, or it was withdrawn or a day late.',
    formula: 'count of pushes queued in the window with status skipped',
  },
  notif_retry: {
    title: 'Retry attempts',
    summary: 'How often pushes had to be tried again. After five retries a push counts as failed.',
    formula: 'pushes queued in the window that were sent or retried, by their number of retries',
  },
  notif_tokens: {
    title: 'Push tokens',
    summary:
      'One token is one phone. It turns inactive on sign-out, when it is replaced, or when the push service no longer knows it.',
    formula: 'count of all tokens, active and inactive; the window does not apply',
  },
  notif_funnel: {
    title: 'Engagement funnel',
    summary:
      'Of the pushes queued in the last 7 days: those that the push service accepted, and those that people tapped.',
    formula: 'a push tapped twice counts once, and only when its own recipient tapped it, not their inbox',
  },
  notif_best_time: {
    title: 'Best send time',
    summary: "The hours of India's day in which people tap their pushes.",
    formula: 'first taps on the pushes queued in the last 30 days, by hour',
  },
  notif_fatigue: {
    title: 'Push fatigue',
    summary:
      'How many pushes a person gets on a day on which they get any. Listed are those with more than 5 on one day.',
    formula: "sent pushes of the last 7 days by person and India's day: median, 95th percentile and maximum",
  },
  notif_optins: {
    title: 'Opt-in rates',
    summary: 'The share of people who have a category on. Who never saved preferences has everything on but marketing.',
    formula: 'people with the switch on ÷ all people who are neither banned nor deleted',
  },
  hyperlocal_offers: {
    title: 'Local offers',
    summary:
      'Cards on the "For You" strip for people who live in or visit a place and match a filter. Only drafts can be changed.',
    formula: '"reached" is the audience when it was published; views, clicks and redemptions are distinct people',
    drill: 'A draft opens in the editor, any other offer in its dashboard.',
  },
};
