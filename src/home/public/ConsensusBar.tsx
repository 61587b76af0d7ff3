import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/home';
import { COLOR } from '@/design/theme/theme';

type Props = { approve: number; reject: number; threshold: number };

/** How near the votes on a place have come to a decision. */
export function ConsensusBar({ approve, reject, threshold }: Props) {
  const t = useText();
  const target = Math.max(1, threshold || 0);
  const side = (label: string, given: number, color: string) => {
    const score = Math.max(0, given || 0);
    return (
      <Stack gap="xs">
        <Row justify="space-between">
          <Text size="meta" weight={700}>
            {label}
          </Text>
          <Text size="meta" weight={800} color={color}>{`${score.toFixed(1)} / ${target.toFixed(1)}`}</Text>
        </Row>
        <ProgressBar percent={(100 * score) / target} label={label} color={color} />
      </Stack>
    );
  };
  return (
    <Stack gap="sm">
      <Text heading size="label" weight={800} tone="muted">
        {t('dvd_consensus', { target: target.toFixed(1) }).toUpperCase()}
      </Text>
      {side(t('dvd_approve'), approve, COLOR.successDark)}
      {side(t('dvd_reject'), reject, COLOR.danger)}
    </Stack>
  );
}
