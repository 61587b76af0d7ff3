/*
 * Fetches one person's ratings with a single backend call; the types describe an overall average
 * beside averages per module, where some modules may be absent.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';

type ModuleRating = { avg_5: number; count: number; axes?: Record<string, number> };
export type RatingSummary = {
  /** Null for somebody whom nobody has rated. */
  overall_5: number | null;
  total_count: number;
  modules: { [Module in 'rentals' | 'marketplace' | 'jobs']?: ModuleRating };
};

export const getUserRatingSummary = (userId: string) => dataOf(rpc('get_user_rating_summary', { p_user_id: userId }));
