import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { RowSkeleton } from '@/design/basics/skeletons';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import { SPACE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import type { RentalDispute, RentalRequest } from '@/lib/api/rentals/records';
import { KeepsWhatIsTyped } from '@/shared/deals/useKept';
import { DisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';
import AppHeader from '@/shared/header/AppHeader';
import type { RootRoutes } from '@/shared/navigation/routes';
import { useAuth } from '@/state/AuthProvider';
import { ChatModal } from '../chat/ChatModal';
import { DisputeCard } from '../disputes/DisputeCard';
import { ManagementTabs } from './ManagementTabs';
import { RequestCard } from './RequestCard';
import { StepSheets } from './StepSheets';
import { type ManagementTab, useMyRentals } from './useMyRentals';
import { useOpenChat } from './useOpenChat';
import { useRequestActions } from './useRequestActions';

const EMPTY = {
  requests: ['paper-plane-outline', 'rm_no_requests', 'rm_browse_request'],
  incoming: ['file-tray-outline', 'rm_no_incoming', 'rm_incoming_show'],
  active: ['flash-outline', 'rm_no_active', 'rm_active_appear'],
  disputes: ['shield-checkmark-outline', 'rm_no_disputes', 'rm_no_disputes_sub'],
} as const;

export function RentalManagementScreen() {
  useScreenTrack('rentals_manage', 'rentals');
  const t = useText();
  const uid = useAuth().user?.id;
  if (uid)
    return (
      <KeepsWhatIsTyped key={uid}>
        <MyRentals uid={uid} />
      </KeepsWhatIsTyped>
    );
  return (
    <Screen header={<AppHeader />} title={t('rm_my_rentals')}>
      <RowSkeleton rows={3} />
    </Screen>
  );
}

function MyRentals({ uid }: { uid: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { params } = useRoute<RouteProp<RootRoutes, 'RentalManagement'>>();
  const [tab, setTab] = useState<ManagementTab>(params?.initialTab ?? 'requests');
  const { lists, rows, counts, awaitingMyReply: n, disputeOf, reload } = useMyRentals(uid);
  const actions = useRequestActions(uid, reload);
  const chat = useOpenChat(uid, rows, ({ owner_id }) => {
    // Most links name the renter's tab. Behind an owner's chat lies the list that their request is in.
    const [own, other] = owner_id === uid ? (['incoming', 'requests'] as const) : (['requests', 'incoming'] as const);
    if (tab === other) setTab(own);
  });

  const list = lists[tab];
  const [icon, emptyTitle, emptyBody] = EMPTY[tab];
  const onRespond = (dispute: RentalDispute) => actions.open({ kind: 'respond', dispute });

  function toMyListings() {
    chat.close();
    navigation.navigate('Listings');
  }

  function toVerification() {
    chat.close();
    navigation.navigate('VerifyAccount', { focusLevel: 2 });
  }

  return (
    <Screen
      scroll={false}
      header={<AppHeader />}
      title={t('rm_my_rentals')}
      subtitle={n > 0 ? t(byCount('rmx_disputes_many', n), { n }) : null}
      right={
        <Button
          look="tinted"
          icon="pricetags-outline"
          padX="md"
          label={ct('a11y_my_listings', lang)}
          onPress={toMyListings}
        />
      }
    >
      <ManagementTabs {...{ tab, counts }} onChange={setTab} />
      <FlatList<RentalRequest | RentalDispute>
        key={tab}
        data={list.item}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) =>
          'filed_by' in item ? (
            <DisputeCard dispute={item} {...{ uid, onRespond }} />
          ) : (
            <RequestCard request={item} dispute={disputeOf(item)} onChat={chat.open} {...{ uid, onRespond }} />
          )
        }
        ListEmptyComponent={
          <LoadState
            status={list.status === 'ready' ? 'empty' : list.status}
            error={list.error}
            onRetry={reload}
            skeleton={<RowSkeleton rows={3} />}
            empty={{ icon, title: t(emptyTitle), body: t(emptyBody) }}
          />
        }
        refreshing={list.refreshing}
        onRefresh={() => Object.values(lists).forEach((each) => void each.refresh())}
        initialNumToRender={6}
        windowSize={5}
        tabIndex={0}
        contentContainerStyle={{ flexGrow: 1, gap: SPACE.lg, padding: SPACE.lg, paddingBottom: SPACE.lg + bottom }}
      />
      {chat.opened && (
        <ChatModal
          key={chat.opened.request.id}
          {...chat.opened}
          uid={uid}
          stepsTaken={actions.stepsTaken}
          onAction={actions.onAction}
          onClose={chat.close}
        />
      )}
      <StepSheets {...actions} uid={uid} onMyListings={toMyListings} />
      <DisclaimerGate ref={actions.disclaimer.ref} />
      <VerificationGateSheet
        visible={chat.isLocked}
        variant="chatOpen"
        myLevel={chat.myLevel ?? 0}
        requiredLevel={chat.neededLevel}
        lang={lang}
        onClose={chat.close}
        onVerify={toVerification}
      />
    </Screen>
  );
}
