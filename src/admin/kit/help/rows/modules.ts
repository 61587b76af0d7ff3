/*
 * Supplies the help texts for the figures and settings of the modules section. It is plain data:
 * METRICS merges it with the other sections, getDoc finds an entry by its key, and HelpSheet shows
 * the summary, formula and drill as panels. The formulas are sentences for the reader and are not
 * run, so when the way something is counted changes, its text has to be changed by hand.
 */
import type { MetricDocs } from '../metricDoc';

/**
 * The keys are what `helpKey` and `metricKey` refer to. Renaming one here alone leaves its button
 * with the notice that there is no documentation. They must also be unique across the sections: in
 * the merge a later section silently replaces an earlier entry of the same key. Only the volume
 * has a `drill`, so the others show no "On tap" panel.
 */
export const modulesMetrics: MetricDocs = {
  module_window: {
    title: 'Time window',
    summary: 'How far volume, conversions and reports look back. The backlog is always that of now.',
    formula: '7, 30, 180 or 365 days up to now',
  },
  module_volume: {
    title: 'Volume',
    summary: 'Items posted in the module in the window, whatever became of them.',
    formula: 'count of items created in the window',
    drill: "The module's categories and cities.",
  },
  module_delta: {
    title: 'Delta',
    summary: 'The volume against that of the same length of time just before. With nothing before, it is flat.',
    formula: '(volume − previous volume) ÷ previous volume',
  },
  module_conversions: {
    title: 'Conversions',
    summary: 'How often an item did what it was posted for.',
    formula: 'places and events: unlocks · marketplace and rentals: completed deals · jobs: hires · news: likes',
  },
  module_backlog: {
    title: 'Backlog',
    summary: "The module's items that wait for a decision now.",
    formula: 'count of its rows in the Review queue',
  },
  module_offers: {
    title: 'Module offers',
    summary:
      'A marketing push about the module to one city. Top cities are the home cities of those who used it in 30 days, by their events.',
    formula: 'reach: home in the city, profile 60% complete, level 1, marketing on, not banned',
  },
  v3_forms: {
    title: 'Form schemas',
    summary:
      'The extra questions of the job form. Publishing archives the version that was live; saving the live one as a draft takes it offline. Phones keep a form for five minutes.',
    formula: "the role's live form, else the category's, else the built-in one",
  },
  v3_fees: {
    title: 'Fee matrix',
    summary: 'What things cost in credits. A row that is off is kept but does not apply.',
    formula:
      "city and category, then the city's default, then the category in all cities, then the module's default, then the normal price",
  },
  v3_bridges: {
    title: 'Bridge rules',
    summary: 'Below an item of this kind, nearby workers of the role are suggested under the line of copy.',
    formula: 'rules that are on, lowest sort_order first',
  },
  v3_ratings: {
    title: 'Rating schemas',
    summary: 'The questions that each side of a finished job scores from 1 to 10.',
    formula: 'overall score: the weighted average; the schema of the role, else of the category, else the fallback',
  },
};
