/*
 * Holds the help texts for the figures about people: sign-ups, activity, retention, segments and
 * searches. It is plain data, looked up by a figure's key, and the limits and day counts stand in
 * it as prose, so a limit that changes in a calculation does not change here by itself. The
 * entries do not share one time span: sign-ups, the daily average, retention, cities and the top
 * earners and spenders follow the chosen window, while others name a fixed span such as 7 or 30
 * days. Where `drill` is given, it says what opens from the figure.
 */
import type { MetricDocs } from '../metricDoc';

/**
 * Several formulas depend on order or on a bound. Five filled things make 50%, so bronze; six make
 * silver, eight gold, and nine are still gold. Segments take the first that fits: 60 events but 8
 * idle days gives at_risk, not champion. Churn risk for 10 idle days and 5 events is 20 + 2 × 15 =
 * 50. Projected value counts at least 30 days, so 90 credits spent by somebody who joined 10 days
 * ago give 90 × 365 ÷ 30 = 1095, not 3285. Retention divides by the sign-ups whose day has come,
 * so recent ones do not lower it.
 */
export const peopleMetrics: MetricDocs = {
  new_users: {
    title: 'New users',
    summary: 'People who signed up in the window. Deleted accounts are not counted.',
    formula: 'count of profiles created in the window',
    drill: 'The list of these people.',
  },
  users_window: {
    title: 'Time window',
    summary:
      'How far the sign-ups, the daily average, the retention, the cities and the top lists look back. The panels below have windows of their own.',
    formula: 'Today: since midnight in India; else 7, 30, 180 or 365 days, or all time',
  },
  users_bucket: {
    title: 'Bucket',
    summary: 'How the growth report groups its sign-ups. The totals on this page stay the same.',
    formula: "sign-ups by India's day, week or month",
  },
  completeness_tiers: {
    title: 'Profile completeness',
    summary:
      'Ten things add 10% each: name, photo, bio, gender, birth date, city, neighbourhood, a verified phone, a verified email and level 2.',
    formula: 'bronze below 60%, silver from 60%, gold from 80%, verified at 100%',
    drill: 'The people of that tier.',
  },
  verification_levels: {
    title: 'Verification ladder',
    summary: 'How many people stand at each level now.',
    formula: 'people at the level ÷ all people',
    drill: 'The people at that level.',
  },
  city_distribution: {
    title: 'Users by city',
    summary: 'Where the people live who signed up in the window.',
    formula: 'sign-ups by home city',
    drill: "The city's neighbourhoods.",
  },
  top_earners: {
    title: 'Top earners',
    summary: 'Who received the most credits in the window. Bought credits are not earned.',
    formula: "sum of moves into a person's wallet, without purchases",
    drill: "The person's record, and from there their NC log.",
  },
  top_spenders: {
    title: 'Top spenders',
    summary: 'Who paid the most credits in the window, to the system or to other people.',
    formula: "sum of moves out of a person's wallet",
    drill: "The person's record, and from there their NC log.",
  },
  dau_avg: {
    title: 'Average daily active users',
    summary: "Somebody is active on a day on which they have an event. Days are India's.",
    formula: 'sum of active people per day ÷ days that the window touches',
    drill: "The window's new users.",
  },
  wau: {
    title: 'Weekly active users',
    summary: 'People with an event in the last 7 days, whatever the window.',
    formula: 'distinct people with an event in 7 days',
  },
  mau: {
    title: 'Monthly active users',
    summary: 'People with an event in the last 30 days, whatever the window.',
    formula: 'distinct people with an event in 30 days',
  },
  retention_d1: {
    title: 'Day 1 retention',
    summary: "Of the window's sign-ups, those who were active on day 1 after signing up.",
    formula: 'active on day 1 ÷ sign-ups whose day 1 has come',
  },
  retention_d7: {
    title: 'Day 7 retention',
    summary: "Of the window's sign-ups, those who were active on day 7 after signing up.",
    formula: 'active on day 7 ÷ sign-ups whose day 7 has come',
  },
  retention_d30: {
    title: 'Day 30 retention',
    summary:
      "Of the window's sign-ups, those who were active on day 30 after signing up. It needs a window longer than a month.",
    formula: 'active on day 30 ÷ sign-ups whose day 30 has come',
  },
  stickiness_ratio: {
    title: 'Stickiness',
    summary: "How many of the month's people have come today. It grows as the day goes on.",
    formula: 'active since midnight in India ÷ active in 30 days',
  },
  activation_rate: {
    title: 'Activation rate',
    summary:
      "Of the last 7 days' sign-ups, those who did more than open the app and sign up. Who has not agreed to analytics is rarely seen doing so.",
    formula: 'sign-ups with an event within 24 hours (not session, onboarding, push or Home itself) ÷ sign-ups',
  },
  lapsed_users: {
    title: 'Lapsed users',
    summary: 'People who have not been seen for two weeks.',
    formula: 'last event, or else sign-up, more than 14 days ago',
  },
  cohort_retention: {
    title: 'Cohort retention',
    summary: "People by the week in which they signed up. Weeks begin on Monday, India's time.",
    formula: 'active in that week ÷ size of the cohort',
  },
  activity_heatmap: {
    title: 'Activity heatmap',
    summary: "When people use the app, by weekday and hour of India's time.",
    formula: 'distinct people with an event in that hour of that weekday, over 30 days',
  },
  feature_adoption: {
    title: 'Feature adoption',
    summary: 'How many people used each module. One person can count in several.',
    formula: 'distinct people with an event of the module in 30 days',
  },
  mode_lang_mix: {
    title: 'Mode and language',
    summary: "The mode and the language of the last 30 days' people.",
    formula: 'each person once, as their newest event has it',
  },
  power_users: {
    title: 'Power users',
    summary: 'The ten busiest people of the last 7 days.',
    formula: 'count of events, and of the modules that they belong to',
    drill: "The person's record.",
  },
  top_searches: {
    title: 'Top searches',
    summary: 'What people who agreed to analytics searched for in 30 days. ∅ is the share that found nothing.',
    formula: 'searches by words in lower case, and by module',
  },
  zero_result_searches: {
    title: 'Zero-result searches',
    summary: 'What people looked for in 30 days and did not find.',
    formula: 'searches with 0 results, by words and module',
  },
  top_filters: {
    title: 'Top filters',
    summary: 'The filters that were applied most in 30 days.',
    formula: 'filter events by filter and module',
  },
  pagination_depth: {
    title: 'Pagination depth',
    summary: "How far people scrolled a module's lists in 30 days.",
    formula: 'people who reached page 2, 3 or 5 ÷ people with any event of the module',
  },
  onboarding_funnel: {
    title: 'Onboarding funnel',
    summary: 'How many people met each step of signing up in 30 days, the widest step first.',
    formula: 'distinct people with an event of the step',
  },
  attribution_summary: {
    title: 'Where signups come from',
    summary: "The first campaign link of the last 30 days' sign-ups. Who came without one is only in the total.",
    formula: 'sign-ups by utm_source and by utm_campaign',
  },
  city_pnl: {
    title: 'City P&L',
    summary: "Each city's last 30 days. The revenue is in credits; costs are not recorded.",
    formula: "credits that the city's people paid to the system; sign-ups; people with an event",
  },
  auto_segments: {
    title: 'Auto segments',
    summary:
      'Everybody is in the first segment that fits. Idle days count from the last event, or else from the sign-up.',
    formula:
      'dormant: idle 30 days · at_risk: idle 7 · champion: 50 events in 30 days · engaged: 10 · growing: the rest',
  },
  churn_risk: {
    title: 'Churn risk',
    summary:
      'Of those who were active in the last 30 days but not in the last 24 hours, who is drifting away. From 0 to 100.',
    formula: '2 × idle days + 2 × what their events of 30 days fall short of 20',
    drill: "The person's record.",
  },
  ltv_top: {
    title: 'Projected value',
    summary: 'The credits that somebody would pay to the system in a year at their pace so far.',
    formula: 'credits spent × 365 ÷ days since signing up (at least 30)',
    drill: "The person's record.",
  },
};
