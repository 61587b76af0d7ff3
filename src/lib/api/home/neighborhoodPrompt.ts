import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { neighborhoodsOf } from '../neighborhoods';
import { dataOf } from '../result';

export type NeighborhoodWanted = 'home' | 'visiting';

/** Which of their neighbourhoods in a city the signed-in person has yet to name, if any. Most towns have none listed. */
export async function getNeighborhoodWanted(cityId: string): Promise<NeighborhoodWanted | null> {
  if (!(await neighborhoodsOf(cityId)).some(({ is_active }) => is_active)) return null;
  const me = await dataOf(supabase.from('my_profile').select('home_city_id, home_neighborhood_id').maybeSingle());
  if (me?.home_city_id === cityId) return me.home_neighborhood_id ? null : 'home';
  const { data: hasVisited } = await rpc('quiz_has_visited_in_city', { p_city_id: cityId });
  return hasVisited === true ? null : 'visiting';
}

export const listNeighborhoodsByCity = (cityId: string) =>
  dataOf(rpc('list_neighborhoods_by_city', { p_city_id: cityId }));

export const saveNeighborhood = (wanted: NeighborhoodWanted, cityId: string, neighborhoodId: string) =>
  dataOf(
    wanted === 'home'
      ? rpc('quiz_save_home_neighborhood', { p_neighborhood_id: neighborhoodId })
      : rpc('quiz_save_visited_neighborhood', { p_neighborhood_id: neighborhoodId, p_city_id: cityId }),
  );
