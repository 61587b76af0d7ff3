import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Scroll } from '@/design/basics/Scroll';
import { Spinner } from '@/design/basics/Spinner';
import { Row } from '@/design/basics/Stack';
import { RowSkeleton } from '@/design/basics/skeletons';
import { Tap } from '@/design/basics/Tap';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import {
  listNotifications,
  markAllRead,
  markRead,
  type NotificationRecord,
  subscribeToNotifications,
} from '@/lib/api/notifications';
import { usePagedList } from '@/lib/loading/usePagedList';
import { hasSpecificTarget, type NavigationRef, navigateForNotification } from '@/lib/notifications/routing';
import { showAlert } from '@/platform/alert';
import { LongList } from '@/platform/LongList';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationDetailSheet } from '../bell/NotificationDetailSheet';
import { collapseByGroup, INBOX_TABS, type InboxTab, newestOfThreads, rowsOfTab } from './inboxRules';
import { NotificationRow } from './NotificationRow';

const PAGE = 50;
/** Fewer don't fill a screen, so nobody could scroll on to the next page. */
const FEW = 10;
const asRead = (row: NotificationRecord) => ({ ...row, is_read: true });

/** Everything that a person was told, the newest first. */
export function NotificationsInboxScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const userId = useAuth().user?.id;
  const { unreadCount, refresh } = useNotifications();
  const load = (page: number) => listNotifications({ limit: PAGE, offset: (page - 1) * PAGE, lang });
  const list = usePagedList([userId, lang], userId ? { pageSize: PAGE, load } : null);
  useReloadOnReturn(list);
  const { prepend, loadMore } = list;
  const items = useMemo(() => newestOfThreads(list.items), [list.items]);
  useEffect(() => (userId ? subscribeToNotifications(userId, prepend) : undefined), [userId, prepend]);
  const [tab, setTab] = useState<InboxTab>('all');
  const [isMarking, setMarking] = useState(false);
  const [selected, setSelected] = useState<NotificationRecord | null>(null);
  const entries = useMemo(() => collapseByGroup(rowsOfTab(items, tab)), [items, tab]);
  const unread = useMemo(() => items.filter((row) => !row.is_read), [items]);
  // What a tab holds may all be on later pages.
  const isReadingOn = list.status === 'ready' && list.hasMore && !list.error && entries.length < FEW;
  const statusOfNone = isReadingOn ? 'loading' : list.error ? 'failed' : 'empty';
  useEffect(() => {
    if (isReadingOn && !list.loading) void loadMore();
  }, [isReadingOn, list.loading, loadMore]);

  function open(row: NotificationRecord) {
    list.change(row.id, asRead);
    void markRead({ notificationId: row.id }).then(refresh);
    const { id: notificationId, category, type, deep_link } = row;
    const payload = { notificationId, category, type, deep_link, ...row.action_data, source: 'inbox_tap' };
    if (hasSpecificTarget(payload)) navigateForNotification(navigation as NavigationRef, payload);
    else setSelected(asRead(row));
  }

  async function markAll() {
    setMarking(true);
    if (await markAllRead()) {
      for (const { id } of unread) list.change(id, asRead);
      await refresh();
    } else showAlert(t('error'), t('nib_mark_all_failed'));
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
            const count = rowsOfTab(unread, key).length;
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
            status={list.status === 'ready' ? statusOfNone : list.status}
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
        ListFooterComponent={list.loading === 'more' ? <Spinner /> : null}
        refreshing={list.refreshing}
        onRefresh={list.refresh}
        onEndReached={loadMore}
        onEndReachedThreshold={0.4}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 24 }}
      />
      <NotificationDetailSheet notification={selected} onClose={() => setSelected(null)} />
    </Screen>
  );
}
