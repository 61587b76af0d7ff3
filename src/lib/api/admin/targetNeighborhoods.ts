import { supabase } from '../../supabase';
import { dataOf } from '../result';

/** A city's neighbourhoods by name. Unlike the residents' list it has no fallback: a failure is thrown. */
export const listTargetNeighborhoods = (cityId: string) =>
  dataOf(supabase.from('neighborhoods').select('id, name').eq('city_id', cityId).order('name'));
