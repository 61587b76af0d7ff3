/*
 * Shows a single notification record in a bottom sheet, with its category, title, body, time and
 * buttons. The record doubles as the open switch: null renders nothing, and closing works by the
 * owner clearing it in onClose. The category picks both the colours, through LOOKS, and the pill's
 * words, which fall back to the raw category when no text is found for it.
 */
import { StyleSheet } from 'react-native';
import { MODULES } from '@/constants/modules';
import { Button } from '@/design/basics/Button';
import { CloseButton } from '@/design/basics/CloseButton';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { findText, useText } from '@/design/texts/notifications';
import { COLOR, type ModuleKey, moduleTheme, SPACE } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { formatWhen } from './formatWhen';

/**
 * Turns MODULES round, from module to topic into topic to module: an entry `a: { topic: 'b' }`
 * becomes `b: 'a'`. The three written out below the spread win over a module with the same topic,
 * so they must stay after it.
 */
const LOOKS: Record<string, ModuleKey> = {
  ...Object.fromEntries(Object.entries(MODULES).map(([module, { topic }]) => [topic, module])),
  social: 'feed',
  chat: 'feed',
  marketing: 'offers',
};

/**
 * Without onOpenTarget the sheet has just its close button; with it, a second one in the
 * category's dark colour appears beside it.
 */
type Props = { notification: NotificationRecord | null; onClose(): void; onOpenTarget?(): void };

/** One notification in full, for those that lead to no screen. */
export function NotificationDetailSheet({ notification, onClose, onOpenTarget }: Props) {
  const { lang } = useLanguage();
  const t = useText();
  // This has to stay below the hooks, so that they run in the same order whether or not there is a
  // record.
  if (!notification) return null;
  const { category, title, body, created_at } = notification;
  // A category that LOOKS doesn't list passes undefined here. The tint lies behind the pill; the
  // dark colour serves its words and the open button.
  const { tint, dark } = moduleTheme(LOOKS[category]);
  return (
    <SafeBottomSheet visible onClose={onClose} label={title} showCloseButton={false}>
      <Row justify="space-between">
        <Pill
          label={findText(`notif_${category}`, lang) ?? category}
          color={dark}
          background={tint}
          padX={10}
          text={{ size: 11.5, style: styles.capitals }}
          style={styles.category}
        />
        <CloseButton onPress={onClose} style={styles.cross} />
      </Row>
      <Stack gap="sm">
        <Text heading size={18} weight={800}>
          {title}
        </Text>
        {body !== '' && (
          <Text size={15} tone="body">
            {body}
          </Text>
        )}
        <Text size={12.5} tone="muted">
          {formatWhen(created_at, lang)}
        </Text>
        <Row gap="sm" style={styles.close}>
          <Button grow look="tinted" color={COLOR.body} label={t('close')} least={48} onPress={onClose} />
          {onOpenTarget && <Button grow color={dark} label={t('nox_open')} least={48} onPress={onOpenTarget} />}
        </Row>
      </Stack>
    </SafeBottomSheet>
  );
}

const styles = StyleSheet.create({
  category: { alignSelf: 'center' },
  capitals: { textTransform: 'uppercase' },
  cross: { marginRight: -12 },
  close: { marginTop: SPACE.md },
});
