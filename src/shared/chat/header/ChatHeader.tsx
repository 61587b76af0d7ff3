import type { ReactElement, ReactNode } from 'react';
import type { View } from 'react-native';
import { BackArrow } from '@/design/basics/BackArrow';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useScreenHeading } from '@/design/basics/useScreenHeading';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/chat';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { inHeading } from '@/platform/screenReader';
import { LINE_BELOW } from '../dividers';
import { ChatAvatar, type ChatAvatarProps } from './ChatAvatar';

/** With words of its own, or with `a11y` for screen readers. */
type Action = { icon: Glyph; color?: string; onPress?(): void } & (
  | { label: string; a11y?: string }
  | { label?: undefined; a11y: string }
);
/** A button that holds a state of its own comes as an element, with a `key`. */
export type HeaderAction = Action | ReactElement | false;

export type ChatHeaderProps = ChatAvatarProps & {
  name?: string;
  subtitle?: string;
  /** A tap on the partner. */
  onPress?(): void;
  /** Null for a chat that lies over a page and has a button to close it. */
  onBack?: null;
  showCallButton?: boolean;
  onCallPress?(): void;
  rightActions?: HeaderAction[];
  nameBadge?: ReactNode;
};

export function ChatHeader({ name, subtitle, onPress, onBack, rightActions, nameBadge, ...props }: ChatHeaderProps) {
  const { showCallButton, onCallPress, ...avatar } = props;
  const t = useText();
  const heading = useScreenHeading<View>(name);
  const partner = (
    <>
      <ChatAvatar {...avatar} />
      <Stack grow padX={6}>
        <Row wrap gap={6} style={{ rowGap: 0 }}>
          <Text heading={!onPress} shrink size="title" weight={800} lines={1}>
            {name ?? t('chx_chat')}
          </Text>
          {nameBadge}
        </Row>
        {subtitle ? (
          <Text size="label" tone={avatar.isOnline ? 'success' : 'muted'} numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </Stack>
    </>
  );
  return (
    <Row gap={2} padX={8} padY={6} background={COLOR.surface} style={LINE_BELOW}>
      <BackArrow onPress={onBack} />
      {onPress ? (
        <Stack grow role="heading">
          <Tap {...inHeading} ref={heading} row gap={2} onPress={onPress}>
            {partner}
          </Tap>
        </Stack>
      ) : (
        partner
      )}
      {showCallButton && (
        <ActionButton icon="call" color={COLOR.success} a11y={a11yLabel('a11y_call')} onPress={onCallPress} />
      )}
      {rightActions?.map(
        (action) => action && ('icon' in action ? <ActionButton key={action.icon} {...action} /> : action),
      )}
    </Row>
  );
}

function ActionButton({ icon, color = COLOR.brand, label, a11y, onPress }: Action) {
  return (
    <Tap row center gap={3} padX={6} least={44} radius={RADIUS.chip} label={a11y} onPress={onPress}>
      <Icon name={icon} size={label ? 18 : 22} color={color} />
      {label ? (
        <Text size="meta" weight={800} color={color}>
          {label}
        </Text>
      ) : null}
    </Tap>
  );
}
