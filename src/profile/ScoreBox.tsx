import type { ReactNode } from 'react';
import { Card } from '@/design/basics/Card';
import { Text } from '@/design/basics/Text';

export function ScoreBox({ mark, value, label }: { mark: ReactNode; value: string | number; label: string }) {
  return (
    <Card grow center gap={2} pad="md" accessible accessibilityLabel={`${value} ${label}`}>
      {mark}
      <Text size="h2" weight={900}>
        {value}
      </Text>
      <Text size="meta" weight={700} tone="muted" align="center">
        {label}
      </Text>
    </Card>
  );
}
