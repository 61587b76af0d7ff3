import { rpc } from '../../rpc';
import { supabase } from '../../supabase';

export type NeighborhoodWanted = 'home' | 'visiting';

/** Which of their neighbourhoods in a city the signed-in person has yet to name, if any. */
export async function getNeighborhoodWanted(cityId: string): Promise<NeighborhoodWanted | null> {
  const { data: me, error } = await supabase
    .from('my_profile')
    .select('home_city_id, home_neighborhood_id')
    .maybeSingle();
  if (error) throw error;
  if (me?.home_city_id === cityId) return me.home_neighborhood_id ? null : 'home';
  const { data: hasVisited } = await rpc('quiz_has_visited_in_city', { p_city_id: cityId });
  return hasVisited === true ? null : 'visiting';
}

export async function listNeighborhoodsByCity(cityId: string) {
  const { data, error } = await rpc('list_neighborhoods_by_city', { p_city_id: cityId });
  if (error) throw error;
  return data;
}

/** Answers `{ ok, error }`. */
export async function saveNeighborhood(wanted: NeighborhoodWanted, cityId: string, neighborhoodId: string) {
  const { data, error } =
    wanted === 'home'
      ? await rpc('quiz_save_home_neighborhood', { p_neighborhood_id: neighborhoodId })
      : await rpc('quiz_save_visited_neighborhood', { p_neighborhood_id: neighborhoodId, p_city_id: cityId });
  if (error) throw error;
  return data;
}
