/*
 * Sets a label on the left against its value on the right, both able to shrink so that long texts
 * share the width; strong makes the pair heavier and recolours it.
 */
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

type Props = { label: string; value: string; strong?: boolean };

/** One line of a summary of money. */
export function FactRow({ label, value, strong }: Props) {
  return (
    <Row gap="md" align="flex-start" justify="space-between">
      <Text shrink weight={strong ? 900 : 500} tone={strong ? 'brandDeep' : 'body'}>
        {label}
      </Text>
      <Text shrink weight={strong ? 900 : 700} tone={strong ? 'brandDeep' : 'ink'} align="right">
        {value}
      </Text>
    </Row>
  );
}
