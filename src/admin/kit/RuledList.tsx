/*
 * Draws a list of rows with a rule above each but the first, or one such row for callers that lay
 * out the list themselves. A row reads everything from its record: a leading mark, the title with
 * its pill, the meta text and what stands at the right end. Presses go through `MaybePress`, so a
 * record without a handler becomes plain content.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, LAYOUT, S, type Tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText, EmptyLine } from './AdminText';
import { StatusDot, StatusPill } from './adminStatus';
import { RULE } from './Card';
import { IconTile } from './IconTile';
import { MaybePress } from './Press';
import { useIsWide } from './useIsWide';

export type ListRow = {
  /**
   * Identity falls back from `key` to `id` to the position. Rows with neither are matched by place
   * when the list is reordered, so give one of them where order can change.
   */
  key?: string | number;
  id?: string | number;
  title?: string | null;
  meta?: string | null;
  tag?: string | null;
  tagTone?: Tone;
  /** The row begins with a dot of this tone, else with its icon, else with `left`. */
  tone?: Tone;
  icon?: Glyph;
  iconTint?: string;
  left?: ReactNode;
  /**
   * A string or a number is set as text, an element is placed as it is. Null and undefined leave
   * out the whole column, `rightSub` with it; a 0 is shown.
   */
  right?: ReactNode;
  rightSub?: string;
  onPress?: () => void;
  chevron?: boolean;
  /**
   * Withholds `onPress` from `MaybePress`, which then draws a plain view.
   */
  disabled?: boolean;
  /** In a list to choose from. */
  selected?: boolean;
};

type Props = { rows: readonly ListRow[]; emptyLabel?: string; style?: StyleProp<ViewStyle> };

export function RuledList({ rows, emptyLabel, style }: Props) {
  // Without an `emptyLabel` an empty list still draws its view, with `style` and no rows in it.
  if (rows.length === 0 && emptyLabel) return <EmptyLine>{emptyLabel}</EmptyLine>;
  return (
    <View style={style}>
      {rows.map((row, index) => (
        <RuledRow key={row.key ?? row.id ?? index} row={row} first={index === 0} />
      ))}
    </View>
  );
}

/** One row alone, for a list too long to draw at once. */
export function RuledRow({ row, first }: { row: ListRow; first?: boolean }) {
  const { title, meta, right, rightSub, onPress, chevron = true } = row;
  // The hook stands before the `&&` so that it runs on every render; behind `meta` it would be
  // skipped for some rows and break the order of hooks.
  const isOneLine = useIsWide() && !!meta;
  return (
    <MaybePress
      variant="row"
      selected={row.selected}
      onPress={row.disabled ? undefined : onPress}
      style={!first && RULE}
    >
      <Row gap={S.md} padX={S.xl} padY={S.md} style={{ minHeight: LAYOUT.rowMin }}>
        <LeadingMark row={row} />
        <Stack grow row={isOneLine} gap={isOneLine ? S.xl : 3}>
          <Row wrap gap={S.sm} style={isOneLine && { width: '36%' }}>
            <AdminText shrink look="rowTitle" lines={2}>
              {title}
            </AdminText>
            <StatusPill compact label={row.tag} tone={row.tagTone} />
          </Row>
          {meta ? (
            <AdminText grow={isOneLine} look="meta" lineHeight={16} lines={2}>
              {meta}
            </AdminText>
          ) : null}
        </Stack>
        {right !== undefined && right !== null && (
          <Stack align="flex-end" gap={2} style={{ maxWidth: 132 }}>
            {typeof right === 'object' ? (
              right
            ) : (
              <AdminText tabular look="rowTitle" weight={700} numberOfLines={1}>
                {right}
              </AdminText>
            )}
            {rightSub ? (
              <AdminText look="meta" size={11} numberOfLines={1}>
                {rightSub}
              </AdminText>
            ) : null}
          </Stack>
        )}
        {onPress && chevron && <Icon name="chevron-forward" size={16} color={C.chevron} />}
      </Row>
    </MaybePress>
  );
}

function LeadingMark({ row: { tone, icon, iconTint, left } }: { row: ListRow }) {
  if (tone) return <StatusDot tone={tone} />;
  return icon ? <IconTile icon={icon} color={iconTint} /> : left;
}
