import { supabase } from '../../supabase';

/** A city's neighbourhoods by name. Unlike the residents' list it has no fallback: a failure is thrown. */
export async function listTargetNeighborhoods(cityId: string) {
  const { data, error } = await supabase.from('neighborhoods').select('id, name').eq('city_id', cityId).order('name');
  if (error) throw error;
  return data;
}
