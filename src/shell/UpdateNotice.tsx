import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/language/text';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SHADOW, SPACE } from '@/design/theme/theme';
import { type KnownPolicy, openStore } from '@/lib/appVersion';
import { Modal } from '@/platform/Modal';
import { newVersionsComeFrom } from '@/platform/update';

type Props = { policy: KnownPolicy; onLater: () => void };

const RELOADS = newVersionsComeFrom === 'reload';

export function UpdateNotice({ policy, onLater }: Props) {
  return policy.status === 'hard' ? <Block policy={policy} /> : <Card policy={policy} onLater={onLater} />;
}

const noteIn = ({ note }: KnownPolicy, lang: string) => String(note[lang] || note.en || '').trim();

function Block({ policy }: { policy: KnownPolicy }) {
  const { lang } = useLanguage();
  const { font, tap } = useAccessibility();
  const { top, bottom } = useSafeAreaInsets();
  const { current, min, storeUrl } = policy;
  return (
    // No way to close it: the back button does nothing here.
    <Modal
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={at('upd_title', lang)}
    >
      <View style={[styles.page, { paddingTop: top + SPACE.xl, paddingBottom: bottom + SPACE.xl }]}>
        <ScrollView style={styles.words} contentContainerStyle={styles.centred}>
          <View style={styles.tile}>
            <Ionicons name="arrow-up-circle" size={56} color={COLOR.brand} />
          </View>
          <Text accessibilityRole="header" style={[styles.title, { fontSize: font.h1 }]}>
            {at('upd_title', lang)}
          </Text>
          <Text style={[styles.body, { fontSize: font.body, lineHeight: font.body * 1.45 }]}>
            {noteIn(policy, lang) || at(RELOADS ? 'upd_body_reload' : 'upd_body', lang)}
          </Text>
        </ScrollView>
        <Pressable
          accessibilityRole="button"
          style={[styles.button, styles.filled, { minHeight: Math.max(tap, 52) }]}
          onPress={() => openStore(storeUrl)}
        >
          <Ionicons name={RELOADS ? 'refresh' : 'logo-google-playstore'} size={font.h3} color={COLOR.onDark} />
          <Text style={[styles.label, { fontSize: font.title }]}>
            {at(RELOADS ? 'upd_reload' : 'upd_button', lang)}
          </Text>
        </Pressable>
        <Text style={[styles.version, { fontSize: font.label }]}>{atf('upd_version', lang, { current, min })}</Text>
      </View>
    </Modal>
  );
}

function Card({ policy, onLater }: Props) {
  const { lang } = useLanguage();
  const { font, tap } = useAccessibility();
  const { bottom } = useSafeAreaInsets();
  const text = { fontSize: font.label };
  return (
    <View style={[styles.card, { bottom: bottom + SPACE.md }]} accessibilityLiveRegion="polite">
      <View style={styles.row}>
        <Ionicons name="sparkles" size={font.h3} color={COLOR.brand} />
        <Text style={[styles.cardText, text]}>{noteIn(policy, lang) || at('upd_soft', lang)}</Text>
      </View>
      <View style={[styles.row, styles.actions]}>
        <Pressable accessibilityRole="button" style={[styles.button, { minHeight: tap }]} onPress={onLater}>
          <Text style={[styles.later, text]}>{at('upd_later', lang)}</Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          style={[styles.button, styles.filled, { minHeight: tap }]}
          onPress={() => openStore(policy.storeUrl)}
        >
          <Text style={[styles.label, text]}>{at(RELOADS ? 'upd_reload' : 'upd_button_short', lang)}</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: SPACE.lg, paddingHorizontal: 24, backgroundColor: COLOR.surface },
  // A browser puts the focus on text that scrolls, and a frame around it.
  words: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.lg },
  tile: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    backgroundColor: COLOR.brandTint,
  },
  title: { fontWeight: '800', color: COLOR.ink, textAlign: 'center' },
  body: { color: COLOR.body, textAlign: 'center', maxWidth: 420 },
  version: { color: COLOR.muted, textAlign: 'center' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    paddingHorizontal: 18,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  filled: { backgroundColor: COLOR.brandDeep },
  label: { color: COLOR.onDark, fontWeight: '700', textAlign: 'center' },
  later: { color: COLOR.brandDeep, fontWeight: '700' },
  card: {
    position: 'absolute',
    left: SPACE.md,
    right: SPACE.md,
    padding: SPACE.lg,
    gap: SPACE.sm,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.brandBorder,
    ...SHADOW.lift,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  actions: { justifyContent: 'flex-end', flexWrap: 'wrap' },
  cardText: { flex: 1, color: COLOR.body, fontWeight: '600' },
});
