/*
 * Draws one horizontal bar for each step, with its count on it and the change at the right.
 * Lengths are measured against the first step, but the change against the step just before.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S, tone } from '@/design/theme/admin';
import type { Amount } from '@/lib/values/numbers';
import { AdminText } from '../AdminText';
import { Bubble } from '../adminStatus';
import { asNumber, count } from '../formats';
import { funnelDrop } from './chartMath';

type Props = { steps: readonly { label: string; value: Amount }[]; color?: string };

/** How many are left after each step. */
export function Funnel({ steps, color = C.brand }: Props) {
  if (steps.length === 0) return null;
  // The floor of 1 keeps a first step of 0 from causing a division by zero.
  const base = Math.max(1, asNumber(steps[0]?.value));
  return (
    <Stack gap={S.sm}>
      {steps.map(({ label, value }, index) => {
        // The first step has none before it, so `funnelDrop` gets undefined there.
        const drop = funnelDrop(steps[index - 1]?.value, value);
        // With a first step of 200, a step of 50 is 25% wide; 1 is raised from 0.5% to 2% to stay
        // visible, and 300 is cut from 150% to 100%.
        const width = `${Math.min(100, Math.max(2, (asNumber(value) / base) * 100))}%` as const;
        return (
          <Row key={label} gap={S.sm}>
            <AdminText look="small" lines={2} style={{ width: 110 }}>
              {label}
            </AdminText>
            <Row grow radius={R.xs} background={C.fill} style={{ minHeight: 22, overflow: 'hidden' }}>
              <Stack background={color} style={{ position: 'absolute', top: 0, bottom: 0, width, opacity: 0.85 }} />
              <Bubble
                label={count(value)}
                color={C.ink}
                fill={C.surface}
                height={16}
                radius={4}
                style={{ marginLeft: 3 }}
              />
            </Row>
            <AdminText tabular look="micro" align="right" color={tone(drop?.tone).fg} style={{ minWidth: 38 }}>
              {drop?.label}
            </AdminText>
          </Row>
        );
      })}
    </Stack>
  );
}
