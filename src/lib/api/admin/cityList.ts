import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** Every city by name, first those where people live. */
export const listCitiesForForm = () => dataOf(rpc('list_cities_for_form'));
