import { Icon } from '@/design/basics/Icon';
import { Row, type StackProps } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { COLOR } from '@/design/theme/theme';

/** A warning of fraud. */
export function DangerStrip({ text, size = 11.5, ...row }: StackProps & { text: string; size?: number }) {
  return (
    <Row gap={6} padX="md" padY={6} radius={10} background={COLOR.dangerTint} {...row}>
      <Icon name="warning" size={14} tone="danger" />
      <Text shrink size={size} weight={700} tone="dangerDark">
        {text}
      </Text>
    </Row>
  );
}
