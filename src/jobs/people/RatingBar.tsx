/*
 * Draws a rating as a label, a bar and a number, or nothing at all when there is no score.
 */
import { Icon } from '@/design/basics/Icon';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { C } from '@/design/theme/jobs';
import type { Amount } from '@/lib/values/numbers';
import { oneDecimal } from './figures';

type Props = { label: string; value: Amount; icon?: Glyph; color?: string };

/** One aspect of the ratings, out of 10. An aspect that nobody has rated has no row. */
export function RatingBar({ label, value, icon, color = C.gold }: Props) {
  // Text is turned into a number, and anything missing or unreadable becomes 0, which hides the
  // row. The score runs to 10 and the bar to 100, hence the factor below: 8.5 fills 85 percent.
  const score = Number(value) || 0;
  if (score <= 0) return null;
  return (
    <Row gap="sm">
      {icon && <Icon name={icon} size={16} color={color} />}
      <Text size="meta" tone="body" style={{ width: '42%' }}>
        {label}
      </Text>
      <Stack grow>
        <ProgressBar percent={score * 10} {...{ label, color }} />
      </Stack>
      <Text size="meta" weight={900}>
        {oneDecimal(score)}
      </Text>
    </Row>
  );
}
