import type { CityRecord } from '../city';
import { adminCall } from './adminCall';

/** Every city, by name. */
export const listCitiesForForm = () => adminCall<CityRecord[]>('list_cities_for_form');
