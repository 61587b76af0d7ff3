/*
 * Shows a signed-in user's rentals under four tabs and hosts what can open above them: the chat,
 * the step sheets and the gates. The outer component waits for a user id and then mounts the inner
 * one, which ties the hooks together. useMyRentals supplies the lists for the chosen tab,
 * useRequestActions gets its reload so that steps can refresh them, and useOpenChat decides which
 * chat is open or locked. Cards only report presses, which go to those hooks.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Screen } from '@/design/basics/Screen';
import { RowSkeleton } from '@/design/basics/skeletons';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/rentals';
import { useScreenTrack } from '@/lib/analytics';
import type { RentalDispute, RentalRequest } from '@/lib/api/rentals/records';
import { DealRows } from '@/shared/deals/DealRows';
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

/**
 * Icon, title and body for a tab with no rows, in that order, since they are taken apart by
 * position. Each tab needs an entry.
 */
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
  // The id is the key, so a change of user remounts everything below, and neither the drafts nor
  // the tab of one account carry over to the next.
  if (uid)
    return (
      <KeepsWhatIsTyped key={uid}>
        <MyRentals uid={uid} />
      </KeepsWhatIsTyped>
    );
  // Until there is a user id the same header and title stand over placeholder rows.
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
  const { params } = useRoute<RouteProp<RootRoutes, 'RentalManagement'>>();
  // The route's tab is only the starting value; a later change of the params doesn't move the
  // user.
  const [tab, setTab] = useState<ManagementTab>(params?.initialTab ?? 'requests');
  const { lists, counts, reload, refresh } = useMyRentals(uid, tab);
  // Counted apart from the tabs, as the number of disputes for the subtitle. At 0, or before the
  // counts are there, the subtitle is left out.
  const n = counts?.to_answer ?? 0;
  const actions = useRequestActions(uid, reload);
  const chat = useOpenChat(uid, ({ owner_id }) => {
    // Most links name the renter's tab. Behind an owner's chat lies the list that their request is in.
    const [own, other] = owner_id === uid ? (['incoming', 'requests'] as const) : (['requests', 'incoming'] as const);
    // Only a switch between the two request lists is made. A renter who arrives on incoming is
    // moved to requests, but someone on active or disputes stays there.
    if (tab === other) setTab(own);
  });

  // The disputes tab holds another kind of row than the rest. The draw function below tells them
  // apart by filed_by, which decides between the two cards, and the list is keyed by tab so that
  // each one starts afresh.
  const list = lists[tab];
  const [icon, emptyTitle, emptyBody] = EMPTY[tab];
  // Shared by both cards, as a dispute can be answered from its own row or from the banner on its
  // request.
  const onRespond = (dispute: RentalDispute) => actions.open({ kind: 'respond', dispute });

  // The chat is closed before leaving, or it would still be open over this screen on the way back.
  // The header button and the completion sheet both come through here.
  function toMyListings() {
    chat.close();
    navigation.navigate('Listings');
  }

  // Reached from the gate that shows while a chat is locked. Closing the chat first also ends that
  // locked state, so the gate doesn't stay up over the next screen.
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
      <DealRows<RentalRequest | RentalDispute>
        key={tab}
        {...{ list, refresh }}
        skeleton={<RowSkeleton rows={3} />}
        empty={{ icon, title: t(emptyTitle), body: t(emptyBody) }}
        draw={(row) =>
          'filed_by' in row ? (
            <DisputeCard dispute={row} {...{ uid, onRespond }} />
          ) : (
            <RequestCard request={row} onChat={chat.open} {...{ uid, onRespond }} />
          )
        }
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
