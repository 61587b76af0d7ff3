import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/chat';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { LINE_BELOW } from '../lines';
import { ChatAvatar, type ChatAvatarProps } from './ChatAvatar';

/** With words of its own, or with `a11y` for screen readers. */
type HeaderAction = { icon: Glyph; color?: string; onPress?(): void } & (
  | { label: string; a11y?: string }
  | { label?: undefined; a11y: string }
);

type Props = ChatAvatarProps & {
  name?: string;
  subtitle?: string;
  showCallButton?: boolean;
  onCallPress?(): void;
  rightActions?: HeaderAction[];
  nameBadge?: ReactNode;
};

export function ChatHeader({ name, subtitle, showCallButton, onCallPress, rightActions, nameBadge, ...avatar }: Props) {
  const t = useText();
  return (
    <Row gap={2} padX={8} padY={6} background={COLOR.surface} style={LINE_BELOW}>
      <ChatAvatar {...avatar} />
      <Stack grow padX={6}>
        <Row wrap gap={6} style={{ rowGap: 0 }}>
          <Text heading shrink size="title" weight={800} numberOfLines={1}>
            {name ?? t('chx_chat')}
          </Text>
          {nameBadge}
        </Row>
        {subtitle ? (
          <Text size="label" tone="muted" numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </Stack>
      {showCallButton && (
        <Action icon="call" color={COLOR.success} a11y={a11yLabel('a11y_call')} onPress={onCallPress} />
      )}
      {rightActions?.map((action) => (
        <Action key={action.icon} {...action} />
      ))}
    </Row>
  );
}

function Action({ icon, color = COLOR.brand, label, a11y, onPress }: HeaderAction) {
  return (
    <Tap row center gap={3} padX={6} least={44} radius={RADIUS.chip} label={a11y} onPress={onPress}>
      <Icon name={icon} size={18} color={color} />
      {label ? (
        <Text size="meta" weight={800} color={color}>
          {label}
        </Text>
      ) : null}
    </Tap>
  );
}
