/*
 * Draws one notification as a pressable row: icon, category, age, title and body. The type decides
 * the icon and the pill's background, while the category decides the pill's words. The row keeps
 * no state and hands the whole record back when pressed, so marking it read is up to the owner.
 */
import { StyleSheet } from 'react-native';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { findText, useText } from '@/design/texts/notifications';
import { COLOR } from '@/design/theme/theme';
import type { NotificationRecord } from '@/lib/api/notifications';
import { formatAge } from '@/lib/values/ages';
import { NotificationIcon } from './NotificationIcon';
import { faint, getIcon } from './typeIcons';

/**
 * The callback gets the record itself, so one function can serve all rows of a list.
 */
type Props = { item: NotificationRecord; onPress(item: NotificationRecord): void };

/**
 * An empty title is replaced by a general word, so the row still has a heading; an empty body is
 * left out, with no blank line in its place.
 */
export function NotificationItem({ item, onPress }: Props) {
  const { lang } = useLanguage();
  const t = useText();
  // Drives the tinted background, the heavier title and the dot together, so all three go once the
  // record comes back as read.
  const isUnread = !item.is_read;
  return (
    <Tap
      row
      gap="md"
      padX={14}
      padY={10}
      background={isUnread ? COLOR.brandTintAlt : undefined}
      style={styles.row}
      onPress={() => onPress(item)}
    >
      <NotificationIcon type={item.type} />
      <Stack grow>
        <Row justify="space-between" gap="sm">
          <Pill
            label={findText(`notif_${item.category}`, lang) ?? item.category}
            color={COLOR.ink800}
            background={faint(getIcon(item.type).color)}
            padX={7}
            padY={1}
            text={{ size: 10.5, weight: 700, style: styles.capitals }}
          />
          <Text size={11.5} tone="muted">
            {formatAge(item.created_at, lang, 'weeks')}
          </Text>
        </Row>
        <Text lines={1} size={14} leading={1.5} weight={isUnread ? 800 : 600}>
          {item.title || t('x2_notification_overl_notification')}
        </Text>
        {item.body !== '' && (
          <Text lines={2} size={12.5} leading={1.5} tone="body">
            {item.body}
          </Text>
        )}
      </Stack>
      {isUnread && <Stack pad={4} radius={4} background={COLOR.brand} />}
    </Tap>
  );
}

/**
 * The line is on top of each row, so it also parts the first one from whatever stands above the
 * list.
 */
const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderTopColor: COLOR.line },
  capitals: { textTransform: 'uppercase' },
});
