import type { StyleProp, ViewStyle } from 'react-native';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/openLink';
import { Button, type ButtonProps } from '../basics/Button';
import { Card } from '../basics/Card';
import { Icon } from '../basics/Icon';
import { Row } from '../basics/Stack';
import { Text } from '../basics/Text';
import { tl, useText } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';
import { maskPhone, telHref, whatsappHref } from './phone';

type Props = {
  phone?: string | null;
  /** Where it is another number than the phone's. */
  whatsapp?: string | null;
  unlocked?: boolean;
  chat?: { label?: string; onPress?: () => void } | null;
  /** Where every button leads until the contact is unlocked. */
  onLockedPress?: () => void;
  note?: string;
  style?: StyleProp<ViewStyle>;
};

/** Larger, a whole number wouldn't fit on a line of a small phone. */
const MOST_NUMBER_SIZE = 24;

/** Somebody's number and the ways to reach them. It shows what it is given: a locked number comes without its digits. */
export function ContactBlock({ phone, whatsapp, unlocked = false, chat, onLockedPress, note, style }: Props) {
  const t = useText();
  const { font } = useAccessibility();
  const number = unlocked ? phone || whatsapp : null;
  const explanation = note ?? t('contact_locked_note');
  const button = { unlocked, onLockedPress, hint: explanation };
  return (
    <Card style={style}>
      <Row gap="sm">
        <Icon name={unlocked ? 'call' : 'lock-closed'} size={font.body + 1} tone={unlocked ? 'success' : 'muted'} />
        <Text
          shrink
          selectable={Boolean(number)}
          fixed
          size={Math.min(font.h3, MOST_NUMBER_SIZE)}
          weight={900}
          tone={unlocked ? 'ink' : 'muted'}
          style={{ letterSpacing: 0.5 }}
        >
          {number || maskPhone(unlocked ? null : phone)}
        </Text>
      </Row>
      {!unlocked && (
        <Text size="label" tone="muted">
          {explanation}
        </Text>
      )}
      <Row wrap align="stretch" gap="sm">
        <Action {...button} icon="call" label={t('call')} fill={COLOR.success} onPress={opening(telHref(phone))} />
        <Action
          {...button}
          icon="logo-whatsapp"
          label={t('pe_whatsapp')}
          fill={COLOR.whatsapp}
          onPress={opening(whatsappHref(whatsapp || phone))}
        />
        {chat && (
          <Action
            {...button}
            icon="chatbubble-ellipses"
            label={chat.label || t('chat')}
            fill={COLOR.brand}
            onPress={chat.onPress}
          />
        )}
      </Row>
    </Card>
  );
}

function opening(link: string | undefined) {
  if (!link) return undefined;
  return async () => {
    if (!(await openLink(link))) showAlert(tl('cbox_could_not_open'), tl('cbox_that_app_isn_t_available'));
  };
}

type ActionProps = {
  icon: Glyph;
  label: string;
  fill: string;
  onPress?: () => void;
  unlocked: boolean;
  onLockedPress?: () => void;
  /** What a screen reader says of a locked button. */
  hint: string;
};

/** It looks disabled until there is something to open, but a press on the locked button leads to the unlock. */
function Action({ icon, label, fill, onPress, unlocked, onLockedPress, hint }: ActionProps) {
  const { font, scale } = useAccessibility();
  const press = unlocked ? onPress : onLockedPress;
  const look: Partial<ButtonProps> =
    unlocked && onPress
      ? { color: fill, border: fill }
      : { look: 'outlined', color: COLOR.muted, background: COLOR.fill };
  return (
    <Button
      {...look}
      label={label}
      hint={unlocked ? undefined : hint}
      icon={icon}
      iconSize={font.body + 3}
      text={{ size: 'label', lines: 1 }}
      gap="xs"
      padX="sm"
      padY="xs"
      radius={RADIUS.sm}
      disabled={!press}
      onPress={press}
      style={{ flexGrow: 1, flexBasis: scale(88), opacity: 1 }}
    />
  );
}
