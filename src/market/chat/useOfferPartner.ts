import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type TextKey, useText } from '@/design/texts/market';
import type { MarketplaceOfferStatus, OfferListRow } from '@/lib/api/market/types';
import type { RootRoutes } from '@/shared/navigation/routes';
import { MARKET, roleIn } from '../deals/dealFacts';

const CLOSED: Partial<Record<MarketplaceOfferStatus, TextKey>> = {
  completed: 'mcx_deal_completed_conversation_closed',
  cancelled: 'mcx_deal_cancelled_conversation_closed',
  admin_cancelled: 'mcx_deal_cancelled_conversation_closed',
  declined: 'mcx_offer_declined_conversation_closed',
  expired: 'mcx_offer_expired_conversation_closed',
};

/**
 * Whom somebody talks with about an offer, as a thread names them. Its header leads to the listing, and `closing` tells why
 * nobody writes there any more.
 */
export function useOfferPartner(offer: OfferListRow, uid: string) {
  const t = useText();
  const navigation = useNavigation<NavigationProp<RootRoutes>>();
  const role = roleIn(offer, uid);
  const partner = role === 'seller' ? offer.buyer_profile : offer.seller_profile;
  const isAlone = !(role === 'seller' ? offer.buyer_id : offer.seller_id);
  const why = isAlone && offer.status !== 'completed' ? 'deal_partner_gone' : CLOSED[offer.status];
  const dispute = () => navigation.navigate('MarketplaceManagement', { initialTab: 'active', openDispute: offer.id });
  return {
    ...{ role, isAlone, dispute },
    closing: why && { text: t(why), onReport: dispute },
    partnerId: partner?.id ?? null,
    partnerName: partner?.full_name || t(role === 'seller' ? 'mm_buyer' : 'mc_seller'),
    header: {
      about: offer.marketplace_listings?.title,
      avatarUrl: partner?.avatar_url,
      icon: 'storefront',
      iconColor: MARKET.accent,
      onPress: () => navigation.navigate('MarketplaceDetail', { id: offer.listing_id }),
    },
  } as const;
}
