import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

/** Where the shelves end and the list itself begins. */
export function ListHeading({ title, count }: { title: string; count: string }) {
  return (
    <Row wrap gap="sm" justify="space-between" padX={16} padY={6} style={{ rowGap: 0 }}>
      <Text heading shrink size="title" weight={900}>
        {title}
      </Text>
      <Text size="meta" tone="muted">
        {count}
      </Text>
    </Row>
  );
}
