/**
 * Holds the filters of both sides of the search, their empty state and the steps offered for pay
 * and distance. One object serves jobs and workers alike, and the functions at the end pick from
 * it the arguments that fit one side, so a filter set for the other side isn't passed on.
 */
export const EMPTY_FILTERS = {
  jobTypes: [] as string[],
  benefits: [] as string[],
  workHours: [] as string[],
  languages: [] as string[],
  skillLevels: [] as string[],
  payUnit: 'per_day',
  /** The least pay of a job or, for somebody who hires, the most that a worker may ask. */
  minPayRupees: null as number | null,
  maxDistanceKm: null as number | null,
  maxExperienceMonths: null as number | null,
  minExperienceMonths: null as number | null,
  qualification: null as string | null,
  minRating: null as number | null,
  urgentOnly: false,
  verifiedOnly: false,
  availableNow: false,
  hideApplied: false,
};
/**
 * Taken from the empty filters, which is why their empty lists and nulls carry a type there.
 */
export type JobSearchFilters = typeof EMPTY_FILTERS;

const DAILY_STEPS = [300, 500, 700, 1000, 1500];
const PAY_STEPS_BY_UNIT: Record<string, number[] | undefined> = {
  per_day: DAILY_STEPS,
  per_hour: [50, 100, 150, 250, 400],
  per_month: [8000, 12_000, 18_000, 25_000, 40_000],
  fixed: [500, 1000, 2500, 5000, 10_000],
};
/**
 * A unit without steps of its own gets the daily ones.
 */
export const payStepsOf = (unit: string) => PAY_STEPS_BY_UNIT[unit] ?? DAILY_STEPS;
export const DISTANCE_STEPS_KM = [2, 5, 10, 25];

/** The unit alone filters nothing, while an experience of 0 months is a choice. */
export function countActiveFilters(filters?: JobSearchFilters | null): number {
  // The months are taken out because 0 would be dropped by the truth test below. Two job types, a
  // rating of 4 and 0 months of experience count as 2 + 1 = 3.
  const { payUnit, maxExperienceMonths, minExperienceMonths, ...others } = filters ?? EMPTY_FILTERS;
  const chosen = Object.values(others).filter((value) => (Array.isArray(value) ? value.length > 0 : value));
  return chosen.length + [maxExperienceMonths, minExperienceMonths].filter((months) => months != null).length;
}

/**
 * Rupees to paise: 300 becomes 30000. No amount, or 0, gives null.
 */
export const payPaiseOf = ({ minPayRupees }: JobSearchFilters) => (minPayRupees ? minPayRupees * 100 : null);

function forBothSides(filters: JobSearchFilters) {
  const { maxDistanceKm, languages, workHours, qualification, verifiedOnly, jobTypes } = filters;
  // A unit means nothing without an amount, so the default "per_day" isn't sent by itself.
  const payUnit = filters.minPayRupees ? filters.payUnit : null;
  return { maxDistanceKm, languages, workHours, qualification, verifiedOnly, jobTypes, payUnit };
}

/**
 * Here the chosen amount is the least that a job must pay.
 */
export function jobArguments(filters: JobSearchFilters) {
  const { benefits, maxExperienceMonths, urgentOnly, hideApplied } = filters;
  return {
    ...forBothSides(filters),
    benefits,
    maxExperienceMonths,
    urgentOnly,
    hideApplied,
    minPayPaise: payPaiseOf(filters),
  };
}

/**
 * The same amount becomes an upper limit here: the most that a worker may ask.
 */
export function workerArguments(filters: JobSearchFilters) {
  const { skillLevels, availableNow, minRating, minExperienceMonths } = filters;
  return {
    ...forBothSides(filters),
    skillLevels,
    availableNow,
    minRating,
    minExperienceMonths,
    maxPayPaise: payPaiseOf(filters),
  };
}
