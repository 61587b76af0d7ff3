/*
 * Lists the people behind a figure, by signup, by activity or by profile tier and level, and
 * counts them per city. The list calls share one cap on rows, while the count per city sends none.
 * Null stands for a filter that is not set.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';

/**
 * With 350 matches, rows ends at 200 while total still says 350, so the length of rows is no
 * count.
 */
const LIMIT = 200;

export type ListedUser = {
  user_id: string;
  handle: string;
  full_name: string | null;
  city_name: string | null;
  neighborhood_name: string | null;
  completeness_tier: string;
  verification_level: number;
  profile_completeness: number;
  age_years: number | null;
  created_at: string;
};

/** The total and the splits are of everybody, however few rows came. */
export type UserList = {
  total: number;
  rows: ListedUser[];
  by_neighborhood: { neighborhood_id: string | null; name: string | null; count: number }[];
  by_age_bucket: { bucket: string; count: number }[];
};

/**
 * A neighborhood's key is id here, but neighborhood_id in UserList, so the two splits cannot be
 * swapped.
 */
export type UsersByCity = {
  total: number;
  by_city: { city_id: string | null; name: string; count: number }[];
  by_neighborhood: { id: string | null; name: string | null; count: number }[];
};

export const adminSignupCohort = (window: string, cityId: string | null, neighborhoodId: string | null) =>
  dataOf(
    rpc('admin_signup_cohort', {
      p_window: window,
      p_city_id: cityId,
      p_neighborhood_id: neighborhoodId,
      p_limit: LIMIT,
    }),
  );

export const adminActiveUsers = (window: string, cityId: string | null) =>
  dataOf(rpc('admin_active_users', { p_window: window, p_city_id: cityId, p_limit: LIMIT }));

export const adminUsersByFilter = (tier: string | null, level: number | null, cityId: string | null) =>
  dataOf(
    rpc('admin_users_by_filter', { p_tier: tier, p_verification_level: level, p_city_id: cityId, p_limit: LIMIT }),
  );

/**
 * The city comes first and the window second, the other way round from adminActiveUsers. Two
 * strings in the wrong order would still compile.
 */
export const adminUsersByCity = (cityId: string | null, window: string) =>
  dataOf(rpc('admin_users_by_city', { p_city_id: cityId, p_window: window }));
