import { rpc } from '../../rpc';

export type ModuleRating = { avg_5?: number; count?: number; axes?: Record<string, number> };
export type RatingSummary = {
  /** Null for somebody whom nobody has rated. */
  overall_5: number | null;
  total_count?: number;
  modules?: { rentals?: ModuleRating; marketplace?: ModuleRating; jobs?: ModuleRating };
};

export async function getUserRatingSummary(userId: string): Promise<RatingSummary | null> {
  const { data, error } = await rpc('get_user_rating_summary', { p_user_id: userId });
  if (error) throw error;
  return data as RatingSummary | null;
}
