import { rightDate } from '../../clock';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { fail, marketError, safeErr } from './errors';
import type { CategoryPricing, Id, Quote } from './types';

type Category = Id | { categoryId?: Id };
const idOf = (category: Category) => (typeof category === 'object' ? category?.categoryId : category);

export async function getMarketplaceQuote(categoryId: Id, action = 'chat_unlock'): Promise<Quote> {
  if (!categoryId) return { ok: false, reason: 'no_category', message: 'Category missing' };
  const { data, error } = await rpc('marketplace_quote', { p_category_id: categoryId, p_action: action });
  if (error) return { ok: false, reason: 'error', message: safeErr(error, "Couldn't load price") };
  return data ?? { ok: false, reason: 'empty', message: "Couldn't load price" };
}

export async function getChatUnlockPrice(category: Category) {
  const quote = await getMarketplaceQuote(idOf(category));
  return quote.ok ? quote.cost_nc : null;
}

export async function getCategoryFees({ categoryId, cityId }: { categoryId?: Id; cityId?: Id } = {}) {
  const reply = categoryId
    ? await rpc('marketplace_quote_city', {
        p_category_id: categoryId,
        p_action: 'chat_unlock',
        p_city_id: cityId ?? null,
      })
    : null;
  const quote = reply?.data;
  if (!quote?.ok) return { listingFee: null, unlockFee: null, minPhotos: 1, minLevel: 1, unknown: true };
  return {
    listingFee: quote.listing_fee_nc,
    unlockFee: quote.cost_nc,
    minPhotos: quote.min_photos,
    minLevel: quote.min_verification_level,
    source: quote.cost_source,
    unknown: false,
  };
}

/** Null where the category has no price in force. A read that fails throws, or its fee would pass for 0. */
export async function getMarketplaceCategoryPricing(category: Category): Promise<CategoryPricing | null> {
  const id = idOf(category);
  if (!id) return null;
  return dataOf(
    supabase.from('marketplace_category_pricing').select('*').match({ category_id: id, is_active: true }).maybeSingle(),
    marketError(),
  );
}

/** `maxFeeNc` is the price that was shown: a higher one is refused. */
export const unlockChat = async ({ listingId, maxFeeNc }: { listingId?: Id; maxFeeNc?: number | null } = {}) =>
  dataOf(
    rpc('marketplace_unlock_chat', {
      p_listing_id: listingId || fail('Listing ID is required'),
      p_max_fee_nc: maxFeeNc ?? null,
    }),
    marketError(),
  );
export const unlockContact = unlockChat;
export const unlockMarketplaceContact = unlockChat;

export async function getChatUnlockInfo({ listingId }: { listingId?: Id } = {}) {
  const me = await getCachedUserId().catch(() => null);
  if (!listingId || !me) return null;
  const { data } = await supabase
    .from('marketplace_chat_unlocks')
    .select('id, chat_unlock_nc, unlocked_at, expires_at, dispute_deadline')
    .match({ listing_id: listingId, user_id: me })
    .gt('expires_at', rightDate().toISOString())
    .limit(1);
  return data?.[0] ?? null;
}

export const hasChatUnlock = async (of: { listingId?: Id } = {}) => (await getChatUnlockInfo(of)) !== null;
export const checkUnlockStatus = hasChatUnlock;
export const hasValidUnlock = hasChatUnlock;

/** The verification level that each deed takes. It never fails. */
export async function getMarketplaceVerificationConfig() {
  const { data } = await supabase.from('app_config').select('key, value').like('key', 'marketplace_min_level_%');
  function level(deed: string, usual: number): number {
    const row = data?.find(({ key }) => key === `marketplace_min_level_${deed}`);
    if (!row) return usual;
    const read = Number.parseInt(String(row.value), 10);
    return Number.isNaN(read) ? 1 : read;
  }
  return {
    browse: level('browse', 0),
    unlock: level('unlock', 1),
    contact: level('contact', 1),
    offer: level('offer', 1),
    post: level('post', 1),
    chatOpen: level('chat_open', 1),
  };
}

export async function getAppConfigInt(key: Id, usual = 0): Promise<number> {
  const fallback = Number.isFinite(usual) ? Math.round(usual) : 0;
  if (!key) return fallback;
  const value = (await supabase.from('app_config').select('value').eq('key', key).maybeSingle()).data?.value;
  const read =
    typeof value === 'number' ? Math.round(value) : Number.parseInt(String(value).replace(/[^\d-]/g, ''), 10);
  return Number.isFinite(read) ? read : fallback;
}

export async function getMaxActiveListings(): Promise<number> {
  const cap = await getAppConfigInt('marketplace_max_active_listings_per_city', 20);
  return cap > 0 ? cap : 20;
}
