import { fetchCityById } from '@/lib/api/city';
import { listNeighborhoodsByCity } from '@/lib/api/geo';
import { getMyProfile } from '@/lib/api/myProfile';

/** Where the signed-in person's news goes. It fails only when the profile can't be read. */
export async function readPostingCity() {
  const profile = await getMyProfile();
  const cityId = (profile?.home_city_id || profile?.current_city_id || profile?.city_id)?.trim() || null;
  const [city, neighborhoods] = await Promise.all([fetchCityById(cityId), listNeighborhoodsByCity(cityId)]);
  return { cityId, city, localities: [...new Set(neighborhoods.map(({ name }) => name))] };
}
