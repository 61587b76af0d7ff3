import { StyleSheet } from 'react-native';
import { heldAction } from '@/design/basics/heldAction';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/chat';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { capped, INBOX_KIND_STYLES, outlined, statusColor, timeLabel } from './inboxLooks';
import type { InboxThread } from './inboxThread';
import { INBOX_SOURCES } from './sources';

type Props = { thread: InboxThread; onPress(thread: InboxThread): void; onLongPress?(): void };

export function ConversationItem({ thread, onPress, onLongPress }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { isEasy, tap } = useAccessibility();
  const { _module, _role, _context, _preview, _status, _unread } = thread;
  const { icon, accent, dark, tint } = INBOX_KIND_STYLES[_module];
  const isUnread = _unread > 0;
  return (
    <Tap
      row
      gap="md"
      padX={12}
      padY={8}
      radius={RADIUS.card}
      background={isUnread ? COLOR.brandTintAlt : COLOR.surface}
      border={isUnread ? COLOR.brandBorder : COLOR.line}
      least={isEasy ? tap + 28 : tap}
      onPress={() => onPress(thread)}
      {...(onLongPress && {
        hint: t('cix_hold_for_more'),
        delayLongPress: 350,
        ...heldAction(t('cix_more'), onLongPress),
      })}
      style={isUnread && { borderLeftWidth: 3, borderLeftColor: accent }}
    >
      <Picture thread={thread} />
      <Stack grow gap={2}>
        <Row gap="sm">
          <Row grow gap="sm">
            <Text shrink size="title" weight={isUnread ? 900 : 600} numberOfLines={1}>
              {thread._name || t('fr_user')}
            </Text>
            {thread._muted && <Icon name="notifications-off" size={14} tone="muted" />}
          </Row>
          <Text size="label" weight={isUnread ? 800 : 600} color={isUnread ? dark : COLOR.muted}>
            {timeLabel(thread._time)}
          </Text>
        </Row>
        {(_role || _context) && (
          <Row wrap gap="xs">
            {_role && <Pill label={t(`chat_role_${_role}`)} color={dark} background={tint} />}
            {_context && (
              <Pill icon={icon} label={_context} color={dark} background={tint} text={{ numberOfLines: 1 }} />
            )}
          </Row>
        )}
        {_preview ? (
          <Text
            leading={1.4}
            weight={isUnread ? 700 : 400}
            tone={isUnread ? 'ink800' : 'muted'}
            numberOfLines={isEasy ? 2 : 1}
          >
            {_preview}
          </Text>
        ) : null}
        <Row gap="sm">
          <Row grow wrap gap="sm">
            {thread._recipientLocked && <Pill tone="brand" icon="shield" label={t('x_chat_inbox_verify_to_open')} />}
            {_status ? (
              <Pill
                icon="ellipse"
                iconSize={7}
                label={INBOX_SOURCES[_module].statusLabel(_status, lang)}
                color={statusColor(_status)}
                background={COLOR.bg}
              />
            ) : null}
          </Row>
          {isUnread && (
            <Pill
              label={capped(_unread, 99)}
              color={COLOR.onDark}
              background={dark}
              role="img"
              aria-label={t('cix_unread', { n: _unread })}
            />
          )}
        </Row>
      </Stack>
    </Tap>
  );
}

function Picture({ thread: { _module, _avatar, _recipientLocked } }: Pick<Props, 'thread'>) {
  const { icon, accent, tint } = INBOX_KIND_STYLES[_module];
  return (
    <Stack center background={tint} style={styles.picture}>
      {_avatar && !_recipientLocked ? (
        <CachedImage small source={{ uri: _avatar }} style={styles.picture} />
      ) : (
        <Icon name={_recipientLocked ? 'lock-closed' : outlined(icon)} size={22} color={accent} />
      )}
      <Stack center background={accent} style={styles.kind}>
        <Icon name={icon} size={9} tone="onDark" />
      </Stack>
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { width: 50, height: 50, borderRadius: 16 },
  kind: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: COLOR.surface,
  },
});
