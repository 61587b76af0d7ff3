import { StyleSheet } from 'react-native';
import { IconTile } from '../basics/IconTile';
import { ModuleButton } from '../basics/ModuleButton';
import { Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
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
  const { tap } = useAccessibility();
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
      <Stack align="center" gap="md" style={styles.content}>
        <IconTile
          name={live ? 'checkmark-circle' : 'time'}
          size={76}
          iconSize={40}
          color={live ? COLOR.successDark : dark}
          background={live ? COLOR.successTint : theme.tint}
        />
        <Text heading size="h3" weight={900} align="center">
          {title || at(live ? 'ps_live_title' : 'ps_review_title', lang)}
        </Text>
        <Text weight={600} leading={1.45} tone="muted" align="center" style={styles.body}>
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
      </Stack>
    </SafeBottomSheet>
  );
}
export default PostedSheet;

const styles = StyleSheet.create({
  content: { paddingTop: SPACE.lg },
  body: { marginBottom: SPACE.sm },
  button: { alignSelf: 'stretch' },
});
