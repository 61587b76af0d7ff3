import { View } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from '../AdminText';
import { fractions } from './chartMath';

type Props = {
  /** Each column's parts from the bottom up, one for each colour. */
  columns: readonly { key: string | number; parts: readonly number[] }[];
  colors: readonly string[];
  /** Spread along the foot, from its left end to its right. */
  axis: readonly string[];
  height?: number;
  /** The lowest that a column is drawn, in percent. */
  least?: number;
};

/** Upright bars side by side; the highest fills its track. */
export function Columns({ columns, colors, axis, height = 60, least = 0 }: Props) {
  const totals = columns.map(({ parts }) => parts.reduce((sum, part) => sum + part, 0));
  const heights = fractions(totals);
  return (
    <Stack gap={S.xs}>
      <Row gap={S.xxs} align="stretch" style={{ height }}>
        {columns.map(({ key, parts }, place) => (
          <Stack key={key} grow justify="flex-end" background={C.fill}>
            <View
              style={{
                height: `${Math.max(least, (heights[place] ?? 0) * 100)}%`,
                flexDirection: 'column-reverse',
                backgroundColor: colors[0],
              }}
            >
              {colors.map((color, part) => (
                <View key={color} style={{ flexGrow: parts[part], backgroundColor: color }} />
              ))}
            </View>
          </Stack>
        ))}
      </Row>
      <Row justify="space-between">
        {axis.map((label, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same label can stand at both ends
          <AdminText key={place} look="small">
            {label}
          </AdminText>
        ))}
      </Row>
    </Stack>
  );
}
