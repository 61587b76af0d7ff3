import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useText } from '@/design/texts/market';
import type { OfferListRow } from '@/lib/api/market/types';
import type { RootRoutes } from '@/shared/navigation/routes';
import { MARKET, roleIn } from '../deals/dealFacts';

/** Whom somebody talks with about an offer, as a thread names them. Its header leads to the listing. */
export function useOfferPartner(offer: OfferListRow, uid: string) {
  const t = useText();
  const navigation = useNavigation<NavigationProp<RootRoutes>>();
  const role = roleIn(offer, uid);
  const partner = role === 'seller' ? offer.buyer_profile : offer.seller_profile;
  return {
    role,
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
