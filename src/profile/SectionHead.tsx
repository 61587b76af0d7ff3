import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { COLOR } from '@/design/theme/theme';

export function SectionHead({ title, color = COLOR.brand }: { title: string; color?: string }) {
  return (
    <Row gap="sm" style={{ marginTop: 8 }}>
      <Stack background={color} radius={2} style={{ width: 4, height: 18 }} />
      <Text heading grow size="title" weight={900}>
        {title}
      </Text>
    </Row>
  );
}
