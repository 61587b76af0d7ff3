import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/market';
import { useScreenTrack } from '@/lib/analytics';
import type { ListingEnquiryThread } from '@/lib/api/market/enquiries';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { disputeAwaitsMyReply } from '@/shared/deals/disputes';
import { KeepsWhatIsTyped } from '@/shared/deals/useKept';
import { DisclaimerGate } from '@/shared/gates/DisclaimerGate';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useOpened } from '@/shared/navigation/useOpened';
import { useAuth } from '@/state/AuthProvider';
import { MARKET, mayDispute } from '../deals/dealFacts';
import { DealSheets } from './DealSheets';
import { DisputeCard } from './DisputeCard';
import { EnquiryChatModal, EnquiryRow } from './enquiries';
import { OfferCard } from './OfferCard';
import { SavedListingCard } from './SavedListingCard';
import { TabList } from './TabList';
import { TabRow } from './TabRow';
import { TAB_ORDER, type Tab } from './tabs';
import { useDealActions } from './useDealActions';
import { useMyDeals } from './useMyDeals';

const tabIn = (params: RootRoutes['MarketplaceManagement']) => TAB_ORDER.find((known) => known === params?.initialTab);

export function MarketplaceManagementScreen() {
  useScreenTrack('marketplace_manage', 'marketplace');
  const uid = useAuth().user?.id;
  if (!uid) return <Screen header={<AppHeader />} />;
  return (
    <KeepsWhatIsTyped key={uid}>
      <MyDeals uid={uid} />
    </KeepsWhatIsTyped>
  );
}

function MyDeals({ uid }: { uid: string }) {
  const t = useText();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootRoutes, 'MarketplaceManagement'>>();
  const [asked, setAsked] = useState(params);
  const [tab, setTab] = useState<Tab>(tabIn(params) ?? 'sent');
  useOpened(tab === 'incoming' && '/marketplace/offer/%');
  // A notification that is tapped while this screen is open only brings it new parameters.
  if (params !== asked) {
    setAsked(params);
    setTab(tabIn(params) ?? tab);
  }
  const [enquiry, setEnquiry] = useState<ListingEnquiryThread | null>(null);
  const deals = useMyDeals(uid);
  const { offers, saved, enquiries } = deals;
  const openEnquiry = (thread: ListingEnquiryThread) =>
    thread.last_offer_id
      ? navigation.navigate('MarketplaceChat', { offerId: thread.last_offer_id })
      : setEnquiry(thread);
  const actions = useDealActions(uid, offers.reload);
  const disputes = offers.item?.disputes ?? [];
  const disputesOf = (offerId: string) => disputes.filter((dispute) => dispute.offer_id === offerId);
  const waiting = disputes.filter((dispute) => disputeAwaitsMyReply(dispute, uid)).length;

  // A chat's "Report a problem" leads to the deal's own tab, and into the sheet where a dispute is possible.
  const showDisputed = useEffectEvent((offerId: string) => {
    for (const list of ['active', 'completed', 'sent', 'incoming'] as const) {
      const offer = offers.item?.[list].find(({ id }) => id === offerId);
      if (!offer) continue;
      const [earlier] = disputesOf(offerId);
      const mayFile = mayDispute(offer, disputesOf(offerId), uid);
      setTab(earlier && !mayFile ? 'disputes' : list);
      if (mayFile) actions.onAction('file_dispute', offer);
      else if (!earlier) showAlert(t('mm_no_dispute_here'), t('mm_report_in_chat'));
      return;
    }
  });
  const isReady = offers.status === 'ready';
  useEffect(() => {
    if (params?.openDispute && isReady) showDisputed(params.openDispute);
  }, [params, isReady]);

  // A message's notification leads into its conversation.
  const followed = useRef<typeof params>(undefined);
  const showEnquiry = useEffectEvent((asked: string) => {
    const thread = enquiries.item?.find((item) => item.id === asked);
    if (!thread || followed.current === params) return;
    followed.current = params;
    openEnquiry(thread);
  });
  // One that has just begun stands only in the next answer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it looks at the list
  useEffect(() => {
    if (params?.openEnquiry) showEnquiry(params.openEnquiry);
  }, [params, enquiries.item]);

  return (
    <Screen
      header={<AppHeader />}
      scroll={false}
      title={t('mm_my_deals')}
      subtitle={waiting > 0 ? t(byCount('rmx_disputes_many', waiting), { n: waiting }) : null}
      right={
        <Tap
          center
          label={a11yLabel('a11y_my_listings')}
          onPress={() => navigation.navigate('Listings', { module: 'market' })}
        >
          <Icon name="pricetags-outline" size={22} color={MARKET.dark} />
        </Tap>
      }
    >
      <TabRow chosen={tab} deals={deals} onChoose={setTab} />
      {tab === 'saved' ? (
        <TabList
          {...{ tab, source: saved, rows: saved.item }}
          keyOf={(listing) => listing.listing_id}
          draw={(listing) => <SavedListingCard item={listing} onRemoved={saved.reload} />}
        />
      ) : tab === 'enquiries' ? (
        <TabList
          {...{ tab, source: enquiries, rows: enquiries.item }}
          keyOf={(thread) => thread.id}
          draw={(thread) => <EnquiryRow item={thread} onOpen={openEnquiry} />}
        />
      ) : tab === 'disputes' ? (
        <TabList
          {...{ tab, source: offers, rows: disputes }}
          keyOf={(dispute) => dispute.id}
          draw={(dispute) => <DisputeCard {...{ dispute, uid }} onRespond={actions.respondTo} />}
        />
      ) : (
        <TabList
          {...{ tab, source: offers, rows: offers.item?.[tab] }}
          keyOf={(offer) => offer.id}
          draw={(offer) => (
            <OfferCard
              item={offer}
              uid={uid}
              disputes={disputesOf(offer.id)}
              productRated={offers.item?.ratedItems.includes(offer.id) ?? false}
              busy={actions.steps.busy}
              onAction={actions.onAction}
              onRespond={actions.respondTo}
            />
          )}
        />
      )}

      <EnquiryChatModal
        thread={enquiry}
        uid={uid}
        jumpToMessageId={params?.jumpToMessageId}
        onClose={() => {
          setEnquiry(null);
          void enquiries.reload();
        }}
      />
      <DealSheets {...{ uid, actions }} onChanged={offers.reload} />
      <DisclaimerGate ref={actions.steps.gateRef} />
    </Screen>
  );
}
