import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { useSumSize } from '@/design/theme/textScale';
import { RADIUS } from '@/design/theme/theme';
import { TINTS, type Tint } from '../walletParts';

type Props = { tint: Tint; icon?: Glyph; label: string; figure: string; below: string; children?: ReactNode };

/** One large figure, and what it means. */
export function Banner({ tint, icon, label, figure, below, children }: Props) {
  const { color, background } = TINTS[tint];
  const sumSize = useSumSize();
  return (
    <Stack gap="xs" pad="lg" radius={RADIUS.md} background={background}>
      <Row gap="xs">
        {icon && <Icon name={icon} size={16} color={color} />}
        <Text grow size="meta" weight={800} color={color}>
          {label}
        </Text>
      </Row>
      <Text fixed size={sumSize(icon ? 24 : 30)} weight={900} color={color}>
        {figure}
      </Text>
      <Text size="meta" leading={1.45} tone="body">
        {below}
      </Text>
      {children}
    </Stack>
  );
}
