import { supabase } from '../../supabase';
import { type Maybe, safeStr } from './values';

export type NeighborhoodOption = { id: string; label: string };

async function optionsOf(cityId: Maybe<string>): Promise<NeighborhoodOption[]> {
  if (!cityId) return [];
  const { data } = await supabase.from('neighborhoods').select('id, name').eq('city_id', cityId).eq('is_active', true);
  return (data ?? [])
    .map(({ id, name }) => ({ id, label: name.trim() }))
    .sort((a, b) => a.label.localeCompare(b.label));
}

/** By the city's id, else by its name. It never fails. */
export async function fetchNeighborhoods(city: Maybe<string | { id?: Maybe<string>; name?: Maybe<string> }>) {
  const { id, name } = typeof city === 'string' ? { id: city, name: null } : (city ?? {});
  const options = await optionsOf(safeStr(id));
  if (options.length || !name) return options;
  const { data } = await supabase.from('cities').select('id').ilike('name', name.trim()).limit(1).maybeSingle();
  return optionsOf(data?.id);
}
