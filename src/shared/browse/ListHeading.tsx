import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

/** Where the shelves end and the list itself begins. */
export function ListHeading({ title, count }: { title: string; count: string }) {
  return (
    <Stack gap={2} padX={16} padY="md">
      <Text heading size="title" weight={900}>
        {title}
      </Text>
      <Text size="meta" tone="muted">
        {count}
      </Text>
    </Stack>
  );
}
