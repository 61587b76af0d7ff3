import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { COIN, COLOR } from '@/design/theme/theme';

type Props = {
  icon?: Glyph;
  text: string;
  color?: string;
  background?: string;
  /** Such as a button to close it. */
  children?: ReactNode;
};

/** One line across a chat, about the thread as a whole. */
export const Strip = ({ icon, text, color = COLOR.body, background = COLOR.fill, children }: Props) => (
  <Row center={!children} gap={6} padX="md" padY="xs" background={background}>
    {icon && <Icon name={icon} size={14} color={color} />}
    <Text shrink grow={Boolean(children)} size="label" weight={700} color={color}>
      {text}
    </Text>
    {children}
  </Row>
);

/** How to pay safely. */
export const SafetyStrip = ({ text }: { text: string }) => (
  <Strip icon="shield-checkmark" text={text} color={COIN.ink} background={COIN.tint} />
);
