import { rpc } from '../../rpc';
import { dataOf } from '../result';

/** How much is live in each of a city's modules, up to `MODULE_COUNT_CAP`. */
export const getModuleLiveCounts = (cityId: string) => dataOf(rpc('home_live_counts', { p_city_id: cityId }));
