import { Card } from '@/design/basics/Card';
import { Stack } from '@/design/basics/Stack';
import { COLOR, RADIUS } from '@/design/theme/theme';

export const Skeleton = () => (
  <Stack gap="md" aria-hidden>
    {[1, 2, 3, 4].map((card) => (
      <Card key={card} row gap={12} pad="md">
        <Stack radius={RADIUS.sm} background={COLOR.fill} style={{ width: 84, height: 84 }} />
        <Stack grow gap="md">
          {(['40%', '85%', '55%'] as const).map((width) => (
            <Stack key={width} radius={6} background={COLOR.fill} style={{ width, height: 12 }} />
          ))}
        </Stack>
      </Card>
    ))}
  </Stack>
);
