import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CloseButton } from '@/design/basics/CloseButton';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { at, findText } from '@/design/texts/notifications';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, type ModuleKey, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { formatWhen } from './formatWhen';

const MODULES: Record<string, ModuleKey> = {
  rentals: 'rentals',
  marketplace: 'market',
  jobs: 'jobs',
  events: 'events',
  city_news: 'news',
  discover: 'discover',
  social: 'feed',
  chat: 'feed',
  marketing: 'offers',
};

type Props = { notification: NotificationRecord | null; onClose(): void };

/** One notification in full, for those that lead to no screen. */
export function NotificationDetailSheet({ notification, onClose }: Props) {
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  if (!notification) return null;
  const { category, title, body, created_at } = notification;
  const { tint, dark } = moduleTheme(MODULES[category]);
  return (
    <SafeBottomSheet visible onClose={onClose} showCloseButton={false}>
      <View style={styles.top}>
        <View style={[styles.chip, { backgroundColor: tint }]}>
          <Text style={[text.chip, { color: dark }]}>{findText(`notif_${category}`, lang) ?? category}</Text>
        </View>
        <CloseButton onPress={onClose} style={styles.cross} />
      </View>
      <Text accessibilityRole="header" style={text.title}>
        {title}
      </Text>
      {body !== '' && <Text style={text.body}>{body}</Text>}
      <Text style={text.time}>{formatWhen(created_at, lang)}</Text>
      <Pressable accessibilityRole="button" onPress={onClose} style={styles.close}>
        <Text style={text.close}>{at('close', lang)}</Text>
      </Pressable>
    </SafeBottomSheet>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chip: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: RADIUS.chip },
  cross: { marginRight: -12 },
  close: {
    minHeight: 48,
    paddingVertical: SPACE.sm,
    marginTop: SPACE.xl,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
    backgroundColor: COLOR.fill,
  },
});
const texts = StyleSheet.create({
  chip: { fontSize: 11.5, fontWeight: '800', textTransform: 'uppercase' },
  title: { fontSize: 18, fontWeight: '800', color: COLOR.ink },
  body: { marginTop: SPACE.sm, fontSize: 15, color: COLOR.body },
  time: { marginTop: SPACE.md, fontSize: 12.5, color: COLOR.muted },
  close: { fontSize: 15, fontWeight: '700', color: COLOR.body },
});
