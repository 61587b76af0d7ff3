import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf, safeErr } from '../result';

/** An offer as residents get it: without whom it is aimed at. */
export type OfferForMe = {
  id: string;
  title: string;
  body: string;
  thumbnail_url: string | null;
  deep_link: string | null;
  valid_until: string;
};

export const clampLimit = (limit: number | undefined, usual: number, most: number) =>
  Math.max(1, Math.min(limit || usual, most));

export const getOffersForMe = ({ cityId = null, limit }: { cityId?: string | null; limit?: number } = {}) =>
  dataOf(rpc('user_get_offers_for_me', { p_city_id: cityId, p_limit: clampLimit(limit, 10, 50) }));

type Surface = 'strip' | 'detail';

/** Never fails. Guests are not tracked. */
async function track(
  event: string,
  offerId: string,
  surface?: Surface,
  more: Record<string, string | null | undefined> = {},
) {
  try {
    const userId = offerId && (await getCachedUserId());
    if (!userId) return;
    const payload = { offer_id: offerId, surface: surface ?? null, ...more };
    await supabase.from('user_events').insert({ user_id: userId, event_type: event, module: 'offers', payload });
  } catch (error) {
    console.warn(`[offers] track ${event} failed:`, safeErr(error));
  }
}

export const trackOfferViewed = (offerId: string, surface?: Surface) => track('offer_viewed', offerId, surface);
export const trackOfferClicked = (offerId: string, surface?: Surface) => track('offer_clicked', offerId, surface);
export const trackOfferOpened = (offerId: string, surface?: Surface) => track('offer_opened', offerId, surface);
export const trackOfferRedeemed = (offerId: string, surface?: Surface, redemption?: string) =>
  track('offer_redeemed', offerId, surface, { redemption });
export const trackOfferDismissed = (offerId: string, surface?: Surface, reason?: string) =>
  track('offer_dismissed', offerId, surface, { reason: reason ?? null });
