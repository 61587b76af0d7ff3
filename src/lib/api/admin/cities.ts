import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import type { CityRecord } from '../city';
import { dataOf } from '../result';

export type AdminCity = CityRecord & { center_lat: number | null; center_lng: number | null; tx_count_30d: number };
export type NewCity = { id: string; name: string; stateId: string; lat: number; lng: number };

export const adminListCities = async () => (await dataOf(rpc('admin_list_cities'))).cities;

export const adminAddCity = ({ id, name, stateId, lat, lng }: NewCity) =>
  dataOf(rpc('admin_add_city', { p_id: id, p_name: name, p_state_id: stateId, p_lat: lat, p_lng: lng }));

export const listAllStates = () => dataOf(supabase.from('states').select('id, name').order('name'));
