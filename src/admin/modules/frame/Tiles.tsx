import { Row, Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, R, S, type Tone } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { orDash } from '../../kit/formats';
import { useIsWide } from '../../kit/useIsWide';

export type Tile = {
  label: string;
  value: string | number | null | undefined;
  tone?: Tone;
  /** A text that takes the whole width. It is left out while it is empty. */
  wide?: boolean;
};

/** Captions over their values, two to a row, and five on a desk's screen. */
export function Tiles({ tiles, look = 'rowTitle' }: { tiles: readonly Tile[]; look?: 'rowTitle' | 'number' | 'body' }) {
  const width = useIsWide() ? '18%' : '46%';
  return (
    <Row wrap align="stretch" gap={S.sm}>
      {tiles
        .filter(({ wide, value }) => !wide || value)
        .map(({ label, value, tone, wide }) => (
          <Stack
            key={label}
            gap={3}
            pad={S.md}
            radius={R.md}
            background={wide && tone ? coloursOf(tone).soft : C.surfaceSunken}
            style={{ flexGrow: 1, width: wide ? '100%' : width }}
          >
            <AdminText look="meta" size={11} weight={600}>
              {label}
            </AdminText>
            <AdminText selectable look={wide ? 'body' : look} color={tone && !wide ? coloursOf(tone).fg : C.ink}>
              {orDash(value)}
            </AdminText>
          </Stack>
        ))}
    </Row>
  );
}

/** The small heading of a part of a sheet or a card. */
export const Caption = ({ children }: { children: string }) => (
  <AdminText look="meta" size={11} weight={700}>
    {children}
  </AdminText>
);
