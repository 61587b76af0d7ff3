import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { C, R } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';

type Props = { icon: Glyph; color?: string; fill?: string; side?: number; radius?: number };

export const IconTile = ({ icon, color = C.muted, fill = C.fill, side = 30, radius = R.md }: Props) => (
  <Stack center radius={radius} background={fill} style={{ width: side, height: side }}>
    <Icon name={icon} size={Math.min(side / 2, 22)} color={color} />
  </Stack>
);
