import { StyleSheet } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';

type Props = { active: boolean; title: string; subtitle: string; preview: keyof typeof PREVIEWS; onPress(): void };

const PREVIEWS = { lines: Lines, grid: Grid };

/** One of the app's two looks, with a small picture of it. */
export function ModeCard({ active, title, subtitle, preview, onPress }: Props) {
  const Preview = PREVIEWS[preview];
  const wordWidth = useWordWidth('title', 1.4);
  return (
    <Card
      grow
      gap="xs"
      pad="md"
      radius={RADIUS.md}
      background={active ? COLOR.brandTint : COLOR.surface}
      border={active ? COLOR.brand : COLOR.lineStrong}
      role="radio"
      label={`${title}. ${subtitle}`}
      selected={active}
      onPress={onPress}
      style={{ flexBasis: wordWidth }}
    >
      <Preview />
      <Text size="title" weight={800} tone={active ? 'brandDeep' : 'ink'}>
        {title}
      </Text>
      <Text size="label" leading={1.35} tone="muted">
        {subtitle}
      </Text>
      {active && <Icon name="checkmark-circle" tone="brand" style={styles.check} />}
    </Card>
  );
}

function Lines() {
  return (
    <Stack gap={6} justify="center" style={styles.lines}>
      {(['90%', '70%', '80%', '55%', '75%'] as const).map((width) => (
        <Stack key={width} radius={3} background={COLOR.lineStrong} style={{ width, height: 5 }} />
      ))}
    </Stack>
  );
}

function Grid() {
  return (
    <Row wrap gap={7} style={styles.grid}>
      {[MODULE.rentals, MODULE.jobs, MODULE.market, MODULE.events].map(({ tint, accent }) => (
        <Stack key={accent} radius={7} background={tint} border={accent} style={styles.tile} />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  check: { position: 'absolute', top: 8, right: 8 },
  lines: { height: 55, marginBottom: SPACE.xs },
  grid: { width: 55, height: 55, marginBottom: SPACE.xs },
  tile: { width: 24, height: 24 },
});
