import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Screen } from '@/design/basics/Screen';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/market';
import { useScreenTrack } from '@/lib/analytics';
import { type ListingEnquiryThread, listListingThreads } from '@/lib/api/market/enquiries';
import { getOffer } from '@/lib/api/market/offerLists';
import type { OfferListRow } from '@/lib/api/market/types';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { KeepsWhatIsTyped } from '@/shared/deals/useKept';
import { DisclaimerGate } from '@/shared/gates/DisclaimerGate';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useOpened } from '@/shared/navigation/useOpened';
import { useAuth } from '@/state/AuthProvider';
import { isActiveDeal, MARKET, mayDispute, roleIn } from '../deals/dealFacts';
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

/** The list in which a deal stands. */
function tabOf(offer: OfferListRow, uid: string): Tab {
  if (offer.status === 'completed') return 'completed';
  if (isActiveDeal(offer)) return 'active';
  return roleIn(offer, uid) === 'buyer' ? 'sent' : 'incoming';
}

/** What the route names is read by its id, as it may stand far down its list, and shown once for each opening. */
function useNamed<Item>(
  opening: number,
  id: string | undefined,
  read: (id: string) => Promise<Item | null>,
  show: (item: Item) => void,
) {
  const { item } = useItem([opening, id], id ? () => read(id) : null);
  const isRead = item !== null;
  const onRead = useEffectEvent(() => item !== null && show(item));
  useEffect(() => {
    if (isRead) onRead();
  }, [isRead]);
}

function MyDeals({ uid }: { uid: string }) {
  const t = useText();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootRoutes, 'MarketplaceManagement'>>();
  const [asked, setAsked] = useState({ params, opening: 0 });
  const [tab, setTab] = useState<Tab>(tabIn(params) ?? 'sent');
  useOpened(tab === 'incoming' && '/marketplace/offer/%');
  // A notification that is tapped while this screen is open only brings it new parameters.
  if (params !== asked.params) {
    setAsked({ params, opening: asked.opening + 1 });
    setTab(tabIn(params) ?? tab);
  }
  const [enquiry, setEnquiry] = useState<ListingEnquiryThread | null>(null);
  const { lists, counts, reload, refresh } = useMyDeals(uid, tab);
  const openEnquiry = (thread: ListingEnquiryThread) =>
    thread.last_offer_id
      ? navigation.navigate('MarketplaceChat', { offerId: thread.last_offer_id })
      : setEnquiry(thread);
  const actions = useDealActions(uid, reload);
  const waiting = counts?.to_answer ?? 0;

  // A chat's "Report a problem" leads to the deal's own tab, and into the sheet where a dispute is possible.
  useNamed(asked.opening, params?.openDispute, getOffer, (offer) => {
    const disputes = offer.marketplace_disputes;
    const mayFile = mayDispute(offer, disputes, uid);
    setTab(disputes.length > 0 && !mayFile ? 'disputes' : tabOf(offer, uid));
    if (mayFile) actions.onAction('file_dispute', offer);
    else if (disputes.length === 0) showAlert(t('mm_no_dispute_here'), t('mm_report_in_chat'));
  });
  // A message's notification leads into its conversation.
  const readEnquiry = async (enquiryId: string) => (await listListingThreads({ enquiryId }))[0] ?? null;
  useNamed(asked.opening, params?.openEnquiry, readEnquiry, openEnquiry);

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
      <TabRow chosen={tab} counts={counts} onChoose={setTab} />
      {tab === 'saved' ? (
        <TabList
          {...{ tab, refresh, list: lists.saved }}
          draw={({ listing }) => <SavedListingCard item={listing} onRemoved={reload} />}
        />
      ) : tab === 'enquiries' ? (
        <TabList
          {...{ tab, refresh, list: lists.enquiries }}
          draw={(thread) => <EnquiryRow item={thread} onOpen={openEnquiry} />}
        />
      ) : tab === 'disputes' ? (
        <TabList
          {...{ tab, refresh, list: lists.disputes }}
          draw={(dispute) => <DisputeCard {...{ dispute, uid }} onRespond={actions.respondTo} />}
        />
      ) : (
        <TabList
          {...{ tab, refresh, list: lists[tab] }}
          draw={(offer) => (
            <OfferCard
              item={offer}
              uid={uid}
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
          void reload();
        }}
      />
      <DealSheets {...{ uid, actions }} onChanged={reload} />
      <DisclaimerGate ref={actions.steps.gateRef} />
    </Screen>
  );
}
