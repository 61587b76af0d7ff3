/*
 * Frames its children in the standard bordered moderation surface; as a row it also centres them,
 * otherwise alignment is left to `Stack`.
 */
import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C, CARD_PAD, R, S } from '@/design/theme/moderation';

export const PlainCard = ({ row, children }: { row?: boolean; children: ReactNode }) => (
  <Stack
    row={row}
    align={row ? 'center' : undefined}
    gap={S.sm}
    pad={CARD_PAD}
    radius={R.block}
    background={C.surface}
    border={C.hairline}
  >
    {children}
  </Stack>
);
