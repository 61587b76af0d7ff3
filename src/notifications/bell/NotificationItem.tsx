import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLines } from '@/design/basics/useLines';
import { useLanguage } from '@/design/language/language';
import { findText, tl } from '@/design/texts/notifications';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { NotificationIcon } from './NotificationIcon';
import { timeAgo } from './timeAgo';
import { faint, getIcon } from './typeIcons';

type Props = { item: NotificationRecord; onPress(item: NotificationRecord): void };

export function NotificationItem({ item, onPress }: Props) {
  const { lang } = useLanguage();
  const lines = useLines();
  const text = useScaledStyles(texts);
  const unread = !item.is_read;
  return (
    <Pressable accessibilityRole="button" onPress={() => onPress(item)} style={[styles.row, unread && styles.unread]}>
      <NotificationIcon type={item.type} />
      <View style={styles.words}>
        <View style={styles.top}>
          <View style={[styles.chip, { backgroundColor: faint(getIcon(item.type).color) }]}>
            <Text style={text.chip}>{findText(`notif_${item.category}`, lang) ?? item.category}</Text>
          </View>
          <Text style={text.age}>{timeAgo(item.created_at)}</Text>
        </View>
        <Text numberOfLines={lines(1)} style={[text.title, unread && styles.bold]}>
          {item.title || tl('x2_notification_overl_notification')}
        </Text>
        {item.body !== '' && (
          <Text numberOfLines={lines(2)} style={text.body}>
            {item.body}
          </Text>
        )}
      </View>
      {unread && <View style={styles.dot} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: COLOR.line,
  },
  unread: { backgroundColor: COLOR.brandTintAlt },
  words: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: SPACE.sm },
  chip: { flexShrink: 1, paddingHorizontal: 7, paddingVertical: 1, borderRadius: RADIUS.chip },
  bold: { fontWeight: '800' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLOR.brand },
});
const texts = StyleSheet.create({
  chip: { fontSize: 10.5, fontWeight: '700', textTransform: 'uppercase', color: COLOR.ink800 },
  age: { fontSize: 11.5, color: COLOR.muted },
  title: { fontSize: 14, lineHeight: 21, fontWeight: '600', color: COLOR.ink },
  body: { fontSize: 12.5, lineHeight: 19, color: COLOR.body },
});
