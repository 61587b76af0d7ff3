/*
 * Shows friend requests received and sent under two tabs, and lets the user accept, decline or
 * withdraw them. Both lists are loaded together as one item, so switching tabs needs no new read
 * and both counts are known from the start. Answers and withdrawals go through one shared action;
 * on success the row is dropped from its list at once. The list is also reloaded when the user
 * returns or something new arrives.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Screen } from '@/design/basics/Screen';
import { Row } from '@/design/basics/Stack';
import { RowSkeleton } from '@/design/basics/skeletons';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/chat';
import { COLOR, RADIUS } from '@/design/theme/theme';
import {
  cancelFriendRequest,
  getPendingRequests,
  getSentRequests,
  respondToFriendRequest,
} from '@/lib/api/chat/friendships';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { CardList } from '../CardList';
import { CountPill } from '../CountPill';
import { IncomingCard, type ListedRequest, SentCard } from './requestCards';
import { withCityNames } from './withCityNames';

/**
 * The keys double as the names of the loaded lists and as part of the text keys for an empty tab,
 * such as fr_no_sent, so renaming one touches all three.
 */
const TABS = {
  incoming: { icon: 'arrow-down-circle', label: 'fr_incoming', emptyIcon: 'person-add-outline' },
  sent: { icon: 'arrow-up-circle', label: 'fr_sent_tab', emptyIcon: 'send-outline' },
} as const;
type Tab = keyof typeof TABS;

/**
 * Gives both lists the same row shape. The other person is the requester in one and the addressee
 * in the other, and is copied to `user` so that cards and city lookup needn't know the direction.
 */
async function loadRequests(): Promise<Record<Tab, ListedRequest[]>> {
  // Both reads start at once and either failure fails the load. The city lookups below run one
  // after the other.
  const [incoming, sent] = await Promise.all([getPendingRequests(), getSentRequests()]);
  return {
    incoming: await withCityNames(
      incoming.map((row) => ({ ...row, user: row.requester })),
      ({ user }) => user,
    ),
    sent: await withCityNames(
      sent.map((row) => ({ ...row, user: row.addressee })),
      ({ user }) => user,
    ),
  };
}

export function FriendRequestsScreen() {
  const t = useText();
  const [tab, setTab] = useState<Tab>('incoming');
  const requests = useItem([], loadRequests);
  useReloadOnReturn(requests);
  useReloadOnArrival(requests);
  // Until the first load is done both lists count as empty, so the tabs can be drawn without
  // counts.
  const lists = requests.item ?? { incoming: [], sent: [] };
  // One for the whole screen, so that every card waits while any request is being answered.
  const action = useAction((act: () => Promise<void>) => act(), { failed: t('fr_action_failed') });

  // Removes one row from the named list and leaves the other list as it was.
  const drop = (from: Tab, id: string) =>
    requests.change((known) => ({ ...known, [from]: known[from].filter((row) => row.id !== id) }));

  // Accepts or declines a received request. The steps run inside the shared action, which marks
  // every card busy meanwhile.
  const respond = (id: string, answer: 'accept' | 'decline') =>
    action.run(async () => {
      // Must come first: when it throws, the success message, the drop and the reload are all
      // skipped and the request stays listed.
      orThrow(await respondToFriendRequest(id, answer));
      // One key serves both texts: accepting shows fr_added as the title and fr_added_body below
      // it.
      const done = answer === 'accept' ? 'fr_added' : 'fr_declined';
      showAlert(t(done), t(`${done}_body`));
      // Dropped before the reload, so the answered card doesn't linger while the lists are being
      // read again.
      drop('incoming', id);
      await requests.reload();
    });

  // Takes back a sent request. Unlike an answer, it ends with the local drop and doesn't reload
  // the lists.
  async function withdraw({ id, user }: ListedRequest) {
    const message = t('fr_cancel_body', { name: user.full_name || t('fr_user') });
    // Asked outside the action, so the cards aren't held busy while the question is open.
    if (!(await ask({ title: t('fr_cancel_q'), message, yes: t('fr_yes_cancel'), no: t('no'), isDestructive: true })))
      return;
    await action.run(async () => {
      // A throw here leaves the card in the sent list and shows no success message.
      orThrow(await cancelFriendRequest(id));
      showAlert(t('fr_cancelled'), t('fr_cancelled_body'));
      drop('sent', id);
    });
  }

  // The number beside the title counts received requests on either tab and is hidden at 0. As in
  // the list of blocked people, "ready" without rows is shown as empty, here with the icon and
  // texts of the open tab.
  return (
    <Screen
      header={<AppHeader />}
      title={t('fr_title_requests')}
      right={lists.incoming.length > 0 && <CountPill count={lists.incoming.length} />}
      scroll={false}
    >
      <Row
        role="tablist"
        radius={RADIUS.md}
        background={COLOR.surface}
        border={COLOR.lineStrong}
        style={{ marginTop: 10, marginHorizontal: 16, overflow: 'hidden' }}
      >
        {(['incoming', 'sent'] as const).map((name) => (
          <TabButton
            key={name}
            name={name}
            count={lists[name].length}
            selected={name === tab}
            onPress={() => setTab(name)}
          />
        ))}
      </Row>
      <CardList
        rows={lists[tab]}
        keyOf={(row) => row.id}
        draw={(row) =>
          tab === 'incoming' ? (
            <IncomingCard item={row} busy={action.busy} onAction={(answer) => respond(row.id, answer)} />
          ) : (
            <SentCard item={row} busy={action.busy} onCancel={() => withdraw(row)} />
          )
        }
        refreshing={requests.refreshing}
        onRefresh={requests.refresh}
        otherwise={
          <LoadState
            status={requests.status === 'ready' ? 'empty' : requests.status}
            error={requests.error}
            onRetry={requests.reload}
            skeleton={<RowSkeleton />}
            failed={{ title: t('fr_load_failed') }}
            empty={{ icon: TABS[tab].emptyIcon, title: t(`fr_no_${tab}`), body: t(`fr_no_${tab}_hint`) }}
          />
        }
      />
    </Screen>
  );
}

/**
 * One half of the tab bar, with its icon, label and count. It keeps no state; the screen decides
 * which tab is selected.
 */
function TabButton({
  name,
  count,
  selected,
  onPress,
}: {
  name: Tab;
  count: number;
  selected: boolean;
  onPress(): void;
}) {
  const t = useText();
  const tone = selected ? 'onDark' : 'muted';
  // The pill reverses the tab's colours so that it stands out on both backgrounds, and it is left
  // out at 0.
  return (
    <Tap
      row
      grow
      center
      gap={6}
      role="tab"
      selected={selected}
      background={selected ? COLOR.brandDeep : undefined}
      onPress={onPress}
    >
      <Icon name={TABS[name].icon} size={16} tone={tone} />
      <Text shrink weight={800} tone={tone} numberOfLines={1}>
        {t(TABS[name].label)}
      </Text>
      {count > 0 && (
        <Pill
          label={count}
          padY={1}
          color={selected ? COLOR.brandDeep : COLOR.onDark}
          background={selected ? COLOR.surface : COLOR.brandDeep}
          style={{ alignSelf: 'center' }}
        />
      )}
    </Tap>
  );
}
