import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppFooter } from '@/design/basics/AppFooter';
import { Scroll } from '@/design/basics/Scroll';
import { BarStep } from '@/design/detail/BarStep';
import { Later } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { BridgeStrip } from '@/jobs/public/BridgeStrip';
import { useScreenTrack } from '@/lib/analytics';
import { recordView } from '@/lib/api/market/views';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import type { LoadedItem } from '@/lib/loading/useItem';
import { DetailScreen } from '@/shared/detail/DetailScreen';
import { useDetail } from '@/shared/detail/useDetail';
import { DisclaimerGate } from '@/shared/gates/DisclaimerGate';
import type { RootRoutes } from '@/shared/navigation/routes';
import { textOf } from '../public/specs';
import { ChatPanel } from './ChatPanel';
import { ListingBody } from './ListingBody';
import { ListingHead } from './ListingHead';
import { MakeOfferSheet } from './MakeOfferSheet';
import { type ListingContact, type ListingPage, readListingPage, useListingContact } from './useListingContact';

export function MarketplaceDetailScreen() {
  useScreenTrack('marketplace_detail', 'marketplace');
  const t = useText();
  const id = useRoute<RouteProp<RootRoutes, 'MarketplaceDetail'>>().params?.id;
  const detail = useDetail(id, () => readListingPage(id));
  return (
    <DetailScreen moduleKey="market" detail={detail} missing={t('md_not_found')}>
      {(page) => <Listing page={page} detail={detail} />}
    </DetailScreen>
  );
}

function Listing({ page, detail }: { page: ListingPage; detail: LoadedItem<ListingPage> }) {
  const { lang } = useLanguage();
  const { id, category_id, subcategory_id, city_id, neighborhood_id } = page.listing;
  const contact = useListingContact(page, detail.reload);
  const interests = useInterestTracker('marketplace');
  const [isOffering, setOffering] = useState(false);
  const priceFor = page.fields.find((field) => field.id === 'price_for' && field.value);

  useEffect(() => {
    void recordView({ kind: 'marketplace', listingId: id, cityId: city_id, neighborhoodId: neighborhood_id });
    interests.trackBrowse(category_id, subcategory_id);
  }, [interests, id, category_id, subcategory_id, city_id, neighborhood_id]);

  return (
    <>
      <Scroll contentContainerStyle={{ paddingBottom: 28 }}>
        <ListingHead page={page} contact={contact} />
        <Later>
          <ListingBody page={page} contact={contact} />
          <BridgeStrip
            sourceModule="marketplace"
            sourceKind={category_id}
            sourceId={id}
            cityId={city_id}
            neighborhoodId={neighborhood_id}
          />
        </Later>
      </Scroll>
      <AppFooter>
        <Dock page={page} contact={contact} />
      </AppFooter>
      <ChatPanel
        visible={contact.isChatOpen}
        page={page}
        onOffer={() => setOffering(contact.mayOffer())}
        onOfferMoved={detail.reload}
        onClose={contact.closeChat}
      />
      <MakeOfferSheet
        visible={isOffering}
        listing={page.listing}
        unit={priceFor && textOf(priceFor, lang)}
        free={page.units_free}
        lastDeal={page.viewer.last_deal}
        gate={contact.gate}
        onClose={() => setOffering(false)}
        onDenied={detail.reload}
        onSent={(offer) => {
          const now = { my_offer: { ...offer, status: 'pending' as const }, my_talk: offer.id, last_deal: null };
          detail.change((last) => ({ ...last, viewer: { ...last.viewer, ...now } }));
        }}
      />
      <DisclaimerGate ref={contact.gate.ref} />
    </>
  );
}

function Dock({ page: { listing, viewer }, contact }: { page: ListingPage; contact: ListingContact }) {
  const t = useText();
  const navigation = useNavigation();
  const color = MARKETPLACE_COLORS.primary;
  if (viewer.is_owner)
    return (
      <BarStep
        color={color}
        icon="pricetags"
        label={`${t('md_view_offers')} (${listing.offer_count ?? 0})`}
        onPress={() => navigation.navigate('MarketplaceManagement', { initialTab: 'incoming' })}
      />
    );
  const priced = contact.price === null ? t('chat') : `${t('chat')} (${contact.price} NC)`;
  return (
    <>
      {navigation.canGoBack() && <BarStep quiet color={color} label={t('back')} onPress={navigation.goBack} />}
      <BarStep
        color={color}
        icon="chatbubble-ellipses"
        label={contact.isLocked ? priced : t('md_chat_seller')}
        busy={contact.unlock.busy}
        onPress={contact.open}
      />
    </>
  );
}
