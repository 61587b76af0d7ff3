/*
 * Holds the layout pieces of the jobs page: a titled card, a small note, a bordered box and a list
 * that starts short. They keep no data of their own beyond whether a list is unfolded. The callers
 * pass in the content and any refresh action.
 */
import { type ReactNode, useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from '../../kit/AdminText';
import { Button, IconButton } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { IconTile } from '../../kit/IconTile';

type Props = { icon: Glyph; title: string; hint?: string; onRefresh?(): unknown; children: ReactNode };

/** The frame that the sections of the jobs page share. */
export function Section({ icon, title, hint, onRefresh, children }: Props) {
  return (
    <Card>
      <Row gap={S.md}>
        <IconTile icon={icon} />
        <AdminText heading grow look="cardTitle">
          {title}
        </AdminText>
        {onRefresh && (
          <IconButton icon="refresh" size={36} accessibilityLabel={`Refresh ${title}`} onPress={onRefresh} />
        )}
      </Row>
      {hint ? <Hint>{hint}</Hint> : null}
      {children}
    </Card>
  );
}

export const Hint = ({ children, color }: { children: string; color?: string }) => (
  <AdminText look="meta" color={color}>
    {children}
  </AdminText>
);

/**
 * The right slot sits in the title row, so it shows only when there is a title.
 */
type BoxProps = { title?: string; right?: ReactNode; border?: string; children: ReactNode };

/** One entry or one form inside a section. */
export function Box({ title, right, border = C.border, children }: BoxProps) {
  return (
    <Stack gap={S.sm} pad={S.md} radius={R.md} border={border}>
      {title ? (
        <Row gap={S.sm}>
          <AdminText grow look="rowTitle" lines={2}>
            {title}
          </AdminText>
          {right}
        </Row>
      ) : null}
      {children}
    </Stack>
  );
}

const FIRST_ROWS = 10;

/** The catalogue has hundreds of rows, which would bury the sections below it. */
export function LongList<Entry>({ rows, children }: { rows: readonly Entry[]; children(row: Entry): ReactNode }) {
  const [isWhole, setWhole] = useState(false);
  return (
    <>
      {(isWhole ? rows : rows.slice(0, FIRST_ROWS)).map((row) => children(row))}
      {rows.length > FIRST_ROWS && (
        <Button
          size="md"
          label={isWhole ? 'Show fewer' : `Show all ${rows.length}`}
          onPress={() => setWhole(!isWhole)}
        />
      )}
    </>
  );
}
