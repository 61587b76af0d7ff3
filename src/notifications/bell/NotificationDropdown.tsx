/*
 * Draws the bell's list as a modal panel below the header, with a row for the tasks on top and a
 * button for the full list at the bottom. Whether it is open, its records and its paging all come
 * from useNotifications, so closing means setting dropdownOpen there. Presses on rows and links go
 * to the callbacks, which must close the list themselves. The area behind the panel is a separate
 * Tap that closes it.
 */
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { ListEnd } from '@/design/basics/ListEnd';
import { ListRow } from '@/design/basics/ListRow';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useBackdropPress } from '@/design/overlays/useBackdropPress';
import { useText } from '@/design/texts/notifications';
import { useAccessibility } from '@/design/theme/accessibility';
import { NOTIFICATION_COLOR } from '@/design/theme/notifications';
import { COLOR, RADIUS, SHADOW, SPACE } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { Modal } from '@/platform/Modal';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationItem } from './NotificationItem';

/**
 * Counted from below the top inset. It sets the panel's margin and is also taken off the room, so
 * both follow when it changes.
 */
const FROM_TOP = 94;
/**
 * The cap at normal text size. It grows with the font scale: at 1.5 it is 690.
 */
const HIGHEST = 460;
/** From this text size on, the room is for the notifications themselves. */
const LARGE = 1.3;

/**
 * None of these closes the list here. The owner has to do that before it shows anything else.
 */
type Props = { onOpen(notification: NotificationRecord): void; onTasks(): void; onSeeAll(): void };

/** The list that the bell opens. */
export function NotificationDropdown({ onOpen, onTasks, onSeeAll }: Props) {
  // `failed` matters here while the list is empty, `nextFailed` once there are records and a
  // further page didn't come.
  const { notifications, dropdownOpen, setDropdownOpen, loading, failed, nextFailed, loadMore, refresh } =
    useNotifications();
  const t = useText();
  const { fontScale } = useAccessibility();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // What is left for the panel between the insets. In a window 800 high with insets of 47 and 34
  // that is 625 less SPACE.md, so at normal text size the cap of 460 decides; in a low window, or
  // with large text, the room does.
  const room = height - top - bottom - FROM_TOP - SPACE.md;
  const close = () => setDropdownOpen(false);
  // For the Tap behind the panel. The cross and the system's back request call close directly.
  const pressBehind = useBackdropPress(dropdownOpen, close);
  // While the modal fades out its rows are still drawn, though dropdownOpen is already false.
  // Letting a second press through would run onOpen twice for one visit to the list.
  const open = (notification: NotificationRecord) => {
    // The second press of an impatient finger.
    if (dropdownOpen) onOpen(notification);
  };

  // The panel has a greatest height and the list alone may shrink, so the header, the tasks row
  // and the bottom button stay in view however many records there are. With no records, loading
  // goes before failed and failed before empty. onEndReached is taken away while the list is empty
  // or after a page has failed; otherwise scrolling at the end would ask for the failed page
  // again, and now ListEnd is given loadMore for that.
  return (
    <Modal
      visible={dropdownOpen}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={close}
      accessibilityLabel={t('nox_notifications')}
    >
      <Stack grow background={NOTIFICATION_COLOR.backdrop} style={styles.page}>
        <Stack
          background={COLOR.surface}
          radius={RADIUS.cardLg}
          style={[styles.panel, { marginTop: top + FROM_TOP, maxHeight: Math.min(room, HIGHEST * fontScale) }]}
        >
          <Header onClose={close} />
          <ListRow
            left={<Icon name="trophy" tone="brandDeep" />}
            title={t('nox_task_center_earn_nc')}
            subtitle={fontScale < LARGE ? t('nox_new_tasks_progress_rewards_missed') : null}
            text={{ tone: 'brandDeep' }}
            padX={14}
            background={COLOR.brandTint}
            onPress={onTasks}
          />
          <FlatList
            data={notifications}
            keyExtractor={({ id }) => `notif_${id}`}
            renderItem={({ item }) => <NotificationItem item={item} onPress={open} />}
            onEndReached={notifications.length > 0 && !nextFailed ? loadMore : undefined}
            onEndReachedThreshold={0.3}
            showsVerticalScrollIndicator={false}
            ListEmptyComponent={
              <LoadState
                status={loading ? 'loading' : failed ? 'failed' : 'empty'}
                onRetry={refresh}
                empty={{
                  icon: 'notifications-off-outline',
                  title: t('nox_no_notifications'),
                  body: t('nox_new_notifications_will_appear_here'),
                }}
                failed={{ icon: 'cloud-offline-outline', title: t('no_connection_title') }}
              />
            }
            ListFooterComponent={
              notifications.length > 0 ? <ListEnd list={{ loading: loading && 'more', nextFailed, loadMore }} /> : null
            }
            style={styles.list}
          />
          <Button
            look="text"
            label={t('nox_see_all')}
            iconRight="chevron-forward"
            least={TOUCH}
            radius={0}
            onPress={onSeeAll}
            style={styles.all}
          />
        </Stack>
        <Tap label={a11yLabel('a11y_close')} onPress={pressBehind} style={styles.behind} />
      </Stack>
    </Modal>
  );
}

/**
 * Takes the unread count from the shared state itself, so the button for reading all goes as soon
 * as that count reaches 0. The row may wrap, which is why the cross is placed absolutely and not
 * as the last item.
 */
function Header({ onClose }: { onClose(): void }) {
  const { unreadCount, markAllRead } = useNotifications();
  const t = useText();
  return (
    <Row wrap padY={4} style={styles.header}>
      <Icon name="notifications" tone="brand" />
      <Text heading size={16} weight={800} style={styles.title}>
        {t('nox_notifications')}
      </Text>
      {unreadCount > 0 && (
        <Button
          look="tinted"
          icon="checkmark-done"
          iconSize={16}
          label={t('nox_read_all')}
          text={{ size: 'meta' }}
          least={40}
          padX={12}
          radius={RADIUS.chip}
          onPress={markAllRead}
        />
      )}
      <CloseButton onPress={onClose} style={styles.close} />
    </Row>
  );
}

/**
 * The styles below read this while the module loads, so it must be declared before them. The
 * component above reads it when it renders, which is later.
 */
const TOUCH = 48;

/**
 * The header keeps 56 free on its right. The cross is 48 wide and sits 4 from the edge, so 4
 * remain between it and the words.
 */
const styles = StyleSheet.create({
  page: { zIndex: 0 },
  // After the panel in reading order, but drawn below it. Without the zIndex above, Android would put it out of reach.
  behind: { position: 'absolute', inset: 0, zIndex: -1 },
  panel: { marginHorizontal: 12, overflow: 'hidden', ...SHADOW.lift },
  // Large words need a second line; the cross keeps its corner.
  header: { alignContent: 'center', columnGap: SPACE.sm, minHeight: TOUCH, paddingLeft: 14, paddingRight: TOUCH + 8 },
  title: { flexGrow: 1 },
  close: { position: 'absolute', top: 0, right: 4, width: TOUCH, height: TOUCH },
  list: { flexShrink: 1 },
  all: { borderTopWidth: 1, borderTopColor: COLOR.line },
});
