/*
 * Lays out a table from a list of columns and a list of rows. MiniTable draws the header and then
 * either the empty line or one pressable row of Cells for each entry. Header and cells share the
 * same gap, side padding and flex, which is what keeps the columns in line, so a change to one
 * must be made to the other. With a minimum width the whole table, header included, moves into a
 * sideways scroller.
 */
import { ScrollView } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, LAYOUT, S } from '@/design/theme/admin';
import { AdminText, EmptyLine } from '../AdminText';
import { RULE } from '../Card';
import { orDash } from '../formats';
import { MaybePress } from '../Press';

/** A column at the right holds numbers. */
type Column = { key?: string; label: string; flex?: number; align?: 'left' | 'right' | 'center'; wrap?: boolean };
/** Its values are its `cells`, in the columns' order, or else its fields of the columns' keys. */
type TableRow = { key?: string | number; cells?: readonly unknown[]; tint?: string; onPress?: () => void } & Record<
  string,
  unknown
>;

type Props = {
  cols: readonly Column[];
  /**
   * A row without a key is keyed by its index, so rows that can change places should bring their
   * own.
   */
  rows: readonly TableRow[];
  /** A table wider than the screen scrolls sideways. */
  minWidth?: number;
  emptyLabel?: string;
};

export function MiniTable({ cols, rows, minWidth, emptyLabel = 'Nothing to show.' }: Props) {
  const table = (
    <Stack style={minWidth ? { flex: 1, minWidth } : null}>
      <Row gap={S.md} padX={S.xl} padY={S.md} background={C.surfaceSunken}>
        {cols.map(({ key, label, flex = 1, align }, column) => (
          <AdminText
            key={key ?? column}
            look="micro"
            color={C.fainter}
            align={align}
            numberOfLines={1}
            style={{ flex }}
          >
            {label}
          </AdminText>
        ))}
      </Row>
      {rows.length === 0 && <EmptyLine>{emptyLabel}</EmptyLine>}
      {rows.map((row, index) => (
        <MaybePress key={row.key ?? index} variant="row" onPress={row.onPress} style={index > 0 && RULE}>
          <Cells cols={cols} row={row} />
        </MaybePress>
      ))}
    </Stack>
  );
  // The scroller's content is minWidth wide but may grow. With 600, a space of 400 scrolls and a
  // space of 900 is filled to its full width.
  if (!minWidth) return table;
  return (
    <ScrollView
      horizontal
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ flexGrow: 1, width: minWidth }}
    >
      {table}
    </ScrollView>
  );
}

/**
 * Where a row has `cells`, they win over its named fields, and a column beyond their end shows a
 * dash. A value of 0 is shown as "0", since orDash tests the text and not the number.
 */
function Cells({ cols, row }: { cols: readonly Column[]; row: TableRow }) {
  return (
    <Row gap={S.md} padX={S.xl} padY={S.md} style={{ minHeight: LAYOUT.minTap }}>
      {cols.map(({ key, flex = 1, align, wrap }, column) => {
        // The first column and those at the right are set heavier and darker. A row's tint
        // replaces the colour of all its cells but leaves this weight as it is.
        const isStrong = column === 0 || align === 'right';
        return (
          <AdminText
            key={key ?? column}
            tabular={align === 'right'}
            align={align}
            weight={isStrong ? 600 : 400}
            color={row.tint ?? (isStrong ? C.ink : C.inkSoft)}
            numberOfLines={wrap ? 3 : 1}
            style={{ flex }}
          >
            {orDash(row.cells ? row.cells[column] : row[key ?? ''])}
          </AdminText>
        );
      })}
    </Row>
  );
}
