import type { ReactNode } from 'react';
import { Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, R, S, type Tone } from '@/design/theme/admin';

/** One row or notice inside a card: outlined, or tinted where it has a tone. */
export const Box = ({ tone, children }: { tone?: Tone; children: ReactNode }) => (
  <Stack gap={S.sm} pad={S.md} radius={R.md} {...(tone ? { background: coloursOf(tone).soft } : { border: C.border })}>
    {children}
  </Stack>
);
