/*
 * Shows the paged inbox with its tabs, the unread counts and the ways to mark things read. The
 * tab, the user and the language choose what the paged list loads; live rows are put in front of
 * it, and two rules from inboxRules then thin and fold the loaded rows into entries. Opening an
 * entry or marking all changes the rows in the list and has the counts read again. An entry that
 * points somewhere navigates there, and the others open in a sheet on this screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { ListEnd } from '@/design/basics/ListEnd';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Scroll } from '@/design/basics/Scroll';
import { Row } from '@/design/basics/Stack';
import { RowSkeleton } from '@/design/basics/skeletons';
import { Tap } from '@/design/basics/Tap';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import {
  getUnreadByCategory,
  listNotifications,
  markAllRead,
  markRead,
  type NotificationRecord,
  subscribeToNotifications,
} from '@/lib/api/notifications';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { hasSpecificTarget, type NavigationRef, navigateForNotification } from '@/lib/notifications/routing';
import { showAlert } from '@/platform/alert';
import { LongList } from '@/platform/LongList';
import { useEffectEvent } from '@/platform/useEffectEvent';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationDetailSheet } from '../bell/NotificationDetailSheet';
import {
  categoriesOf,
  collapseByGroup,
  INBOX_TABS,
  type InboxTab,
  isOfTab,
  newestOfThreads,
  unreadOf,
} from './inboxRules';
import { NotificationRow } from './NotificationRow';

/**
 * Serves as the limit and as the page size of the list, which have to agree for the offsets to
 * line up.
 */
const PAGE = 50;
/**
 * Makes a copy, since the list's row is also held by the memoised entries.
 */
const asRead = (row: NotificationRecord) => ({ ...row, is_read: true });

/** Everything that a person was told, the newest first. Each tab reads its own. */
export function NotificationsInboxScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const userId = useAuth().user?.id;
  const { unreadCount, refresh } = useNotifications();
  const [tab, setTab] = useState<InboxTab>('all');
  // Pages count from 1, so page 3 starts at offset 100. The tab is filtered by the backend, not
  // here, so a page holds rows of this tab alone.
  const load = (page: number) =>
    listNotifications({ limit: PAGE, offset: (page - 1) * PAGE, lang, ...categoriesOf(tab) });
  // The key names what the answer depends on: the person, the language and the tab. Something new
  // that load reads belongs in it too. Without a user there is nothing to load from.
  const list = usePagedList([userId, lang, tab], userId ? { pageSize: PAGE, load } : null);
  const unread = useItem(userId, userId ? getUnreadByCategory : null);
  useReloadOnReturn(list, unread);
  useReloadOnArrival(unread);
  // The subscription outlives a change of tab, so the handler has to see the tab of the latest
  // render and not the one it was made in. A wallet row that arrives while the chat tab is open is
  // not put into that list.
  const arrive = useEffectEvent((row: NotificationRecord) => isOfTab(tab, row.category) && list.prepend(row));
  // What subscribeToNotifications returns becomes the cleanup, which React runs before it
  // subscribes for another user and when the screen goes.
  useEffect(() => (userId ? subscribeToNotifications(userId, (row) => arrive(row)) : undefined), [userId]);
  const [isMarking, setMarking] = useState(false);
  const [selected, setSelected] = useState<NotificationRecord | null>(null);
  // Threads are thinned first, because a dropped row can make two others neighbours. With a chat c
  // and a group g, the rows c, g, c, g become c, g, g and then c and one g with a count of 2. The
  // other way round, both g would stay apart.
  const entries = useMemo(() => collapseByGroup(newestOfThreads(list.items)), [list.items]);
  // The subtitle counts from the store and the tabs count by category, so both are read again.
  const recount = () => Promise.all([refresh(), unread.reload()]);

  function open(row: NotificationRecord) {
    // The row changes without waiting for the request, while the counts are read only after it, so
    // that they can include this change.
    list.change(row.id, asRead);
    void markRead({ notificationId: row.id }).then(recount);
    const { id: notificationId, category, type, deep_link } = row;
    // Keys of action_data replace the row's own of the same name, and source comes last so that
    // nothing in action_data can replace it.
    const payload = { notificationId, category, type, deep_link, ...row.action_data, source: 'inbox_tap' };
    // The payload is judged as a whole, so a target may come from deep_link or from action_data.
    // The sheet gets a read copy, because `row` is still the object from before the change.
    if (hasSpecificTarget(payload)) navigateForNotification(navigation as NavigationRef, payload);
    else setSelected(asRead(row));
  }

  async function markAll() {
    setMarking(true);
    if (await markAllRead()) {
      // Runs over the loaded rows and not over the entries, so that rows folded away or dropped as
      // older messages change too. Nothing changes here when the backend refuses.
      for (const { id, is_read } of list.items) if (!is_read) list.change(id, asRead);
      await recount();
    } else showAlert(t('error'), t('nib_mark_all_failed'));
    // The button stays busy until the counts are back.
    setMarking(false);
  }

  return (
    <Screen
      header={<AppHeader />}
      title={t('nox_notifications')}
      subtitle={unreadCount > 0 ? t('nib_unread_count', { n: unreadCount }) : t('nib_all_caught_up')}
      scroll={false}
      right={
        <Tap
          center
          label={t('nfp_notification_settings')}
          onPress={() => navigation.navigate('NotificationPreferences')}
        >
          <Icon name="options-outline" size={24} tone="ink" />
        </Tap>
      }
    >
      <ListRow
        padX={16}
        icon="trophy"
        title={t('nox_task_center_earn_nc')}
        subtitle={t('nix_new_tasks_progress_rewards_missed')}
        onPress={() => navigation.navigate('TaskCenter', { audience: 'USER' })}
      />
      <Row wrap justify="flex-end" padY="sm">
        <Scroll
          horizontal
          showsHorizontalScrollIndicator={false}
          // Large words put the button below.
          style={{ flexGrow: 1, flexBasis: '62%' }}
          contentContainerStyle={{ gap: 8, paddingHorizontal: 16 }}
        >
          {INBOX_TABS.map(({ key, labelKey, icon }) => {
            // Until the counts are there the sum is 0, and the tab shows its name alone.
            const count = unreadOf(key, unread.item ?? {});
            // 99 is written out, 100 becomes "99+".
            const label = count ? `${t(labelKey)} ${count > 99 ? '99+' : count}` : t(labelKey);
            return (
              <Chip
                key={key}
                icon={icon}
                label={label}
                active={tab === key}
                activeColor={COLOR.brandDeep}
                onPress={() => setTab(key)}
              />
            );
          })}
        </Scroll>
        {unreadCount > 0 && (
          <Button
            look="text"
            padX="lg"
            icon="checkmark-done"
            label={t('nox_read_all')}
            busy={isMarking}
            onPress={markAll}
          />
        )}
      </Row>
      <LongList
        data={entries}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <NotificationRow notification={item} onPress={() => open(item)} />}
        ListEmptyComponent={
          <LoadState
            status={list.status}
            error={list.error}
            onRetry={list.reload}
            skeleton={<RowSkeleton />}
            empty={{
              icon: 'notifications-off-outline',
              title: t(`nib_empty_${tab}_title`),
              body: t(`nib_empty_${tab}_body`),
            }}
          />
        }
        ListFooterComponent={<ListEnd list={list} />}
        refreshing={list.refreshing}
        onRefresh={list.refresh}
        onEndReached={list.onEnd}
        onEndReachedThreshold={0.4}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 24 }}
      />
      <NotificationDetailSheet notification={selected} onClose={() => setSelected(null)} />
    </Screen>
  );
}
