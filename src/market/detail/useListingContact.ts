import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { getMarketplaceVerificationConfig, unlockChat } from '@/lib/api/market/fees';
import { getListingDetail } from '@/lib/api/market/listings';
import type { ListingDetail, Offer } from '@/lib/api/market/types';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useUnlock } from '@/shared/credits/useUnlock';
import { useDisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { useMyLevel, useOfferVerification } from '@/shared/gates/useLevels';
import { useAuth } from '@/state/AuthProvider';

export type MyOffer = Pick<Offer, 'id' | 'status' | 'offered_price_inr' | 'quantity'>;
export type ListingPage = Omit<ListingDetail, 'viewer'> & {
  id: string;
  viewer: Omit<ListingDetail['viewer'], 'my_offer'> & { my_offer: MyOffer | null };
};
export type ListingContact = ReturnType<typeof useListingContact>;

export async function readListingPage(listingId?: string): Promise<ListingPage | null> {
  const detail = listingId ? await getListingDetail({ listingId }) : null;
  return detail?.listing ? { ...detail, id: detail.listing.id } : null;
}

/** What a press on anything locked on a listing's page leads through: level, disclaimer, payment, and then the chat. */
export function useListingContact({ id, viewer, quote }: ListingPage, reload: () => Promise<boolean>) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { requireAuth } = useAuth();
  const gate = useDisclaimerGate();
  const offerVerification = useOfferVerification();
  const myLevel = useMyLevel();
  const levels = useItem('marketplace levels', getMarketplaceVerificationConfig).item;
  const level = levels?.unlock ?? 1;
  const [isChatOpen, setChatOpen] = useState(false);

  const price = quote.ok ? quote.cost_nc : null;
  const lacks = (needed = 1) => myLevel !== null && myLevel < needed;
  const lacksLevel = lacks(level);
  const levelForContact = lacks(levels?.contact) ? (levels?.contact ?? 1) : null;
  const whyNoPrice = (otherwise: string) =>
    quote.ok ? otherwise : lang === 'hi' ? friendlyError(quote.reason, lang, otherwise) : quote.message;
  const requireSignIn = () => requireAuth({ screen: 'MarketplaceDetail', params: { id } });

  const unlock = useUnlock({
    costNc: price,
    closedBecause: closedBecause(),
    pay: (maxFeeNc) => unlockChat({ listingId: id, maxFeeNc }).then(() => ({ ok: true })),
    onRefused: reload,
    async onPaid() {
      const arrived = await reload();
      setChatOpen(arrived);
      return arrived;
    },
  });

  function openSellerContact() {
    if (!requireSignIn()) return;
    if (unlock.isOwed) void unlock.start();
    else if (viewer.is_owner) navigation.navigate('MarketplaceManagement', { initialTab: 'enquiries' });
    else if (viewer.is_unlocked) setChatOpen(true);
    else if (lacksLevel)
      void offerVerification(t('x2_marketplace_detail_level_is_needed_to_contact', { unlock: level }));
    else if (price === null) showAlert(t('md_price_unavailable'), whyNoPrice(t('md_price_unavailable_body')));
    else gate.require({ module: 'marketplace', step: 'unlock_chat', role: 'buyer', onAccepted: unlock.start });
  }

  function mayOffer(): boolean {
    if (!lacks(levels?.offer)) return true;
    setChatOpen(false); // or it would lie over the verification screen
    void offerVerification(t('md_offer_level', { level: levels?.offer ?? 1 }));
    return false;
  }

  function closedBecause() {
    if (!viewer.user_id) return null;
    if (price === null) return whyNoPrice(t('md_unlock_unavailable'));
    return lacksLevel ? t('x2_marketplace_detail_verification_level_is_needed_to', { unlock: level }) : null;
  }

  return {
    isLocked: !viewer.is_owner && !viewer.is_unlocked,
    price,
    unlock: { ...unlock, start: openSellerContact },
    open: openSellerContact,
    /** The level that numbers and places need besides the unlock, if the person doesn't have it. */
    levelForContact,
    verify: () => void offerVerification(t('md_contact_level', { level: levelForContact ?? 1 })),
    mayOffer,
    requireSignIn,
    gate,
    isChatOpen,
    closeChat: () => setChatOpen(false),
  };
}
