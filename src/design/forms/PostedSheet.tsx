import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { ModuleButton } from '../basics/ModuleButton';
import { type Lang, useLanguage } from '../language/language';
import { SafeBottomSheet } from '../overlays/SafeBottomSheet';
import { at } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, MODULE, type ModuleKey, SPACE } from '../theme/theme';

type Action = () => unknown;
type Props = {
  visible: boolean;
  moduleKey: ModuleKey | (string & {});
  /** In place of the module's dark colour. */
  color?: string;
  /** False while the post waits for its review. */
  live?: boolean;
  title?: string;
  body?: string;
  onView?: Action;
  onMine?: Action;
  mineLabel?: string;
  /** Leaves the posting screen. The back button leads here, and so does an action that fails. */
  onDone: Action;
  lang?: Lang;
};

/** What a posting screen ends with: the post is saved, and there are ways on. */
export function PostedSheet({ live = true, title, body, mineLabel, visible, onView, onMine, onDone, ...look }: Props) {
  const { lang: shown } = useLanguage();
  const { font, tap } = useAccessibility();
  const { moduleKey, lang = shown } = look;
  const theme = MODULE[moduleKey as ModuleKey] ?? { dark: COLOR.brandDeep, tint: COLOR.fill };
  const dark = look.color ?? theme.dark;
  const minHeight = Math.max(48, tap);
  const canView = live && onView;

  async function run(action: Action) {
    try {
      await action();
    } catch {
      onDone();
    }
  }

  return (
    <SafeBottomSheet visible={visible} onClose={() => void onDone()} closeOnBackdrop={false} showCloseButton={false}>
      <View style={styles.content}>
        <View style={[styles.badge, { backgroundColor: live ? COLOR.successTint : theme.tint }]}>
          <Ionicons name={live ? 'checkmark-circle' : 'time'} size={40} color={live ? COLOR.successDark : dark} />
        </View>
        <Text accessibilityRole="header" style={[styles.title, { fontSize: font.h3 }]}>
          {title || at(live ? 'ps_live_title' : 'ps_review_title', lang)}
        </Text>
        <Text style={[styles.body, { fontSize: font.body, lineHeight: Math.round(font.body * 1.45) }]}>
          {body || at(live ? 'ps_live_body' : 'ps_review_body', lang)}
        </Text>
        {canView && (
          <ModuleButton
            icon="eye"
            label={at('ps_view', lang)}
            color={dark}
            onPress={() => run(onView)}
            style={[styles.button, { minHeight }]}
          />
        )}
        {onMine && (
          <ModuleButton
            icon="pricetags"
            label={mineLabel || at('ps_mine', lang)}
            color={dark}
            look={canView ? 'outlined' : 'filled'}
            onPress={() => run(onMine)}
            style={[styles.button, { minHeight }]}
          />
        )}
        <ModuleButton
          label={at('ps_done', lang)}
          color={dark}
          look="text"
          onPress={() => run(onDone)}
          style={[styles.button, { minHeight }]}
        />
      </View>
    </SafeBottomSheet>
  );
}
export default PostedSheet;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: SPACE.md, paddingTop: SPACE.lg },
  badge: { width: 76, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center' },
  title: { fontWeight: '900', color: COLOR.ink, textAlign: 'center' },
  body: { fontWeight: '600', color: COLOR.muted, textAlign: 'center', marginBottom: SPACE.sm },
  button: { alignSelf: 'stretch' },
});
