import { Row } from '@/design/basics/Stack';
import { C, tone as coloursOf, S, type Tone } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { RULE } from './Card';
import { orDash } from './formats';

export type Fact = readonly [label: string, value: string | number | null | undefined, tone?: Tone];

/** Names and their values, for a card that is not padded. */
export function Facts({ rows }: { rows: readonly Fact[] }) {
  return [...rows.entries()].map(([place, [label, value, tone]]) => (
    <Row key={place} align="flex-start" gap={S.lg} padX={S.xl} padY={S.md} style={place > 0 && RULE}>
      <AdminText look="meta" size={12} lineHeight={18} lines={2} style={{ width: 116 }}>
        {label}
      </AdminText>
      <AdminText grow selectable weight={500} color={tone ? coloursOf(tone).fg : C.ink} lines={4}>
        {orDash(value)}
      </AdminText>
    </Row>
  ));
}
