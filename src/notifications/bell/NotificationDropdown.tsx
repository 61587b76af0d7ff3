import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '@/design/basics/CloseButton';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useBackdropPress } from '@/design/overlays/useBackdropPress';
import { at, type TextKey } from '@/design/texts/notifications';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, RADIUS, SHADOW, SPACE } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { Modal } from '@/platform/Modal';
import { useNotifications } from '@/state/NotificationProvider';
import { NotificationItem } from './NotificationItem';

const FROM_TOP = 94;
const HIGHEST = 460;
/** From this text size on, the room is for the notifications themselves. */
const LARGE = 1.3;

type Props = { onOpen(notification: NotificationRecord): void; onTasks(): void; onSeeAll(): void };

/** The list that the bell opens. */
export function NotificationDropdown({ onOpen, onTasks, onSeeAll }: Props) {
  const { notifications, dropdownOpen, setDropdownOpen, loadMore, loading } = useNotifications();
  const { lang } = useLanguage();
  const { fontScale } = useAccessibility();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const text = useScaledStyles(texts);
  const room = height - top - bottom - FROM_TOP - SPACE.md;
  const close = () => setDropdownOpen(false);
  const pressBehind = useBackdropPress(dropdownOpen, close);
  const open = (notification: NotificationRecord) => {
    // The second press of an impatient finger.
    if (dropdownOpen) onOpen(notification);
  };

  return (
    <Modal
      visible={dropdownOpen}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={close}
      accessibilityLabel={at('nox_notifications', lang)}
    >
      <View style={styles.page}>
        <View style={[styles.panel, { marginTop: top + FROM_TOP, maxHeight: Math.min(room, HIGHEST * fontScale) }]}>
          <Header onClose={close} />
          <Pressable accessibilityRole="button" onPress={onTasks} style={styles.tasks}>
            <Ionicons name="trophy" size={20} color={COLOR.brandDeep} />
            <View style={styles.words}>
              <Text style={text.tasks}>{at('nox_task_center_earn_nc', lang)}</Text>
              {fontScale < LARGE && <Text style={text.small}>{at('nox_new_tasks_progress_rewards_missed', lang)}</Text>}
            </View>
            <Ionicons name="chevron-forward" size={16} color={COLOR.brandDeep} />
          </Pressable>
          {notifications.length > 0 ? (
            <FlatList
              data={notifications}
              keyExtractor={({ id }) => `notif_${id}`}
              renderItem={({ item }) => <NotificationItem item={item} onPress={open} />}
              onEndReached={loadMore}
              onEndReachedThreshold={0.3}
              showsVerticalScrollIndicator={false}
              ListFooterComponent={loading ? <ActivityIndicator color={COLOR.brand} style={styles.more} /> : null}
              style={styles.list}
            />
          ) : (
            <Nothing />
          )}
          <Pressable accessibilityRole="button" onPress={onSeeAll} style={styles.all}>
            <Text style={text.all}>{at('nox_see_all', lang)}</Text>
            <Ionicons name="chevron-forward" size={16} color={COLOR.brandDeep} />
          </Pressable>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel('a11y_close')}
          onPress={pressBehind}
          style={styles.behind}
        />
      </View>
    </Modal>
  );
}

function Header({ onClose }: { onClose(): void }) {
  const { unreadCount, markAllRead } = useNotifications();
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  return (
    <View style={styles.header}>
      <Ionicons name="notifications" size={20} color={COLOR.brand} />
      <Text accessibilityRole="header" style={[text.title, styles.title]}>
        {at('nox_notifications', lang)}
      </Text>
      {unreadCount > 0 && (
        <Pressable accessibilityRole="button" onPress={markAllRead} style={styles.readAll}>
          <Ionicons name="checkmark-done" size={16} color={COLOR.brandDeep} />
          <Text style={text.readAll}>{at('nox_read_all', lang)}</Text>
        </Pressable>
      )}
      <CloseButton onPress={onClose} style={styles.close} />
    </View>
  );
}

/** In place of the list: it is on its way, out of reach, or empty. */
function Nothing() {
  const { loading, failed, refresh } = useNotifications();
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  if (loading) return <ActivityIndicator color={COLOR.brand} style={styles.nothing} />;
  const [icon, title, body]: [Glyph, TextKey, TextKey] = failed
    ? ['cloud-offline-outline', 'no_connection_title', 'no_connection_body']
    : ['notifications-off-outline', 'nox_no_notifications', 'nox_new_notifications_will_appear_here'];
  return (
    <View style={styles.nothing}>
      <Ionicons name={icon} size={36} color={COLOR.faint} />
      <Text style={text.nothing}>{at(title, lang)}</Text>
      <Text style={[text.small, styles.centred]}>{at(body, lang)}</Text>
      {failed && (
        <Pressable accessibilityRole="button" onPress={refresh} style={styles.readAll}>
          <Text style={text.readAll}>{at('try_again_short', lang)}</Text>
        </Pressable>
      )}
    </View>
  );
}

const TOUCH = 48;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  // After the panel in reading order, below it in depth.
  behind: { position: 'absolute', inset: 0, zIndex: -1 },
  panel: {
    marginHorizontal: 12,
    borderRadius: RADIUS.cardLg,
    backgroundColor: COLOR.surface,
    overflow: 'hidden',
    ...SHADOW.lift,
  },
  // Large words need a second line; the cross keeps its corner.
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: SPACE.sm,
    minHeight: TOUCH,
    paddingVertical: 4,
    paddingLeft: 14,
    paddingRight: TOUCH + 8,
  },
  title: { flexGrow: 1 },
  words: { flex: 1 },
  readAll: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    minHeight: 40,
    paddingHorizontal: 12,
    borderRadius: RADIUS.chip,
    backgroundColor: COLOR.brandTint,
  },
  close: { position: 'absolute', top: 0, right: 4, width: TOUCH, height: TOUCH },
  tasks: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: 14,
    paddingVertical: 8,
    backgroundColor: COLOR.brandTint,
  },
  list: { flexShrink: 1 },
  more: { padding: SPACE.lg },
  nothing: { alignItems: 'center', gap: SPACE.sm, padding: 28 },
  centred: { textAlign: 'center' },
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    minHeight: TOUCH,
    paddingVertical: SPACE.sm,
    borderTopWidth: 1,
    borderTopColor: COLOR.line,
  },
});
const texts = StyleSheet.create({
  title: { fontSize: 16, fontWeight: '800', color: COLOR.ink },
  readAll: { fontSize: 12.5, fontWeight: '700', color: COLOR.brandDeep },
  tasks: { fontSize: 13.5, fontWeight: '700', color: COLOR.brandDeep },
  small: { fontSize: 12, color: COLOR.body },
  nothing: { fontSize: 15, fontWeight: '700', color: COLOR.ink, textAlign: 'center' },
  all: { fontSize: 14, fontWeight: '700', color: COLOR.brandDeep },
});
