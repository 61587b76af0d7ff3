import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from './AdminText';

export type Figure = { label: string; value: string | number; color?: string; icon?: Glyph };

/** Small figures side by side on a card, each below its name. */
export function Figures({ figures, columns = figures.length }: { figures: readonly Figure[]; columns?: number }) {
  return (
    <Row wrap align="flex-start" style={{ rowGap: S.md }}>
      {figures.map(({ label, value, color = C.ink, icon }) => (
        <Stack key={label} gap={2} style={{ width: `${Math.floor(100 / columns)}%`, paddingRight: S.xs }}>
          <AdminText look="small">{label}</AdminText>
          <Row gap={3}>
            {icon && <Icon name={icon} size={12} color={color} />}
            <AdminText shrink tabular look="rowTitle" color={color}>
              {value}
            </AdminText>
          </Row>
        </Stack>
      ))}
    </Row>
  );
}
