import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Id, warnAndGive } from './calls';

export type RentalCategoryFees = { publishPerMonth: number; unlockContact: number | null };

/** Without a city the prices are those of the city that the caller is in. */
type Priced = { category: Id; subcategory?: Id; cityId?: Id };

const USUAL_UNLOCK_NC = 5;

function priceOf(kind: 'publish' | 'unlock' | 'relist', { category, subcategory, cityId }: Priced) {
  const asked = {
    p_category: category?.trim().toLowerCase() ?? '',
    p_subcategory: subcategory?.trim().toLowerCase() || null,
    p_city_id: cityId || null,
  };
  if (!asked.p_category) return Promise.resolve(null);
  return dataOf(rpc(`rentals_get_${kind}_price`, asked), 'Failed to load the price');
}

export const getCategoryMonthlyFee = (priced: Priced): Promise<RentalCategoryFees | null> =>
  Promise.all([priceOf('publish', priced), priceOf('unlock', priced)])
    .then(([publishPerMonth, unlockContact]) => (publishPerMonth === null ? null : { publishPerMonth, unlockContact }))
    .catch(warnAndGive('[getCategoryMonthlyFee]', null));

export const getCategoryRelistFee = (priced: Priced) =>
  priceOf('relist', priced).catch(warnAndGive('[getCategoryRelistFee]', null));

export async function getUnlockPriceForCategory({ category, cityId }: Priced): Promise<number> {
  const id = category?.trim();
  if (!id) return USUAL_UNLOCK_NC;
  const priced = await rpc('rental_get_pricing', {
    p_city_id: cityId || '*',
    p_category: id,
    p_fee_kind: 'unlock_listing',
  });
  const hundredths = priced.data?.[0]?.price_per_period_paise;
  if (typeof hundredths === 'number') return Math.max(0, Math.round(hundredths / 100));

  const { data } = await supabase
    .from('v_rentals_category_pricing')
    .select('unlock_contact_nc')
    .eq('category', id)
    .maybeSingle();
  return Math.max(0, data?.unlock_contact_nc ?? USUAL_UNLOCK_NC);
}

/** The verification level that each action takes. The usual ones where the settings can't be read. */
export async function getRentalLevels() {
  const { data } = await supabase.from('config_kv').select('key, value').like('key', 'rental%_min_level_%');
  const level = (key: string, usual: number) => data?.find((setting) => setting.key === key)?.value ?? usual;
  return {
    browse: level('rentals_min_level_browse', 0),
    unlock: level('rentals_min_level_unlock', 1),
    post: level('rentals_min_level_post', 1),
    contact: level('rental_min_level_contact', 2),
    request: level('rentals_min_level_request', 2),
    chatOpen: level('rental_min_level_chat_open', 2),
  };
}
