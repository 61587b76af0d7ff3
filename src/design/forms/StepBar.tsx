import { Icon } from '../basics/Icon';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { useAccessibility } from '../theme/accessibility';
import { COLOR } from '../theme/theme';

type Props = {
  steps: string[];
  /** Counted from 0. */
  step: number;
  color: string;
};

const LARGEST_LABEL = 13;

/** Where somebody is on their way through a long form. */
export function StepBar({ steps, step, color }: Props) {
  const { font } = useAccessibility();
  // With large letters only the present step says its name.
  const hasRoom = (font.micro ?? font.label) <= LARGEST_LABEL;
  const here = `${step + 1}/${steps.length} ${steps[step] ?? ''}`;
  const percent = Math.max(2, (step / (steps.length - 1)) * 100);
  return (
    <Stack
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={here}
      aria-valuemin={1}
      aria-valuemax={steps.length}
      aria-valuenow={step + 1}
      gap="sm"
      padX="lg"
      padY="md"
      background={COLOR.surface}
    >
      <Row align="flex-start">
        {steps.map((label, place) => (
          <Stack key={label} grow align="center" gap="xs">
            <Stack center radius={12} background={place <= step ? color : COLOR.fill} style={{ width: 24, height: 24 }}>
              {place < step ? (
                <Icon name="checkmark" size={14} tone="onDark" />
              ) : (
                <Text fixed size={12} weight={800} tone={place === step ? 'onDark' : 'muted'}>
                  {place + 1}
                </Text>
              )}
            </Stack>
            {hasRoom && (
              <Text size="micro" weight={700} color={place <= step ? color : COLOR.muted} numberOfLines={1}>
                {label}
              </Text>
            )}
          </Stack>
        ))}
      </Row>
      {!hasRoom && (
        <Text weight={800} color={color}>
          {here}
        </Text>
      )}
      <Stack radius={2} background={COLOR.fill}>
        <Stack radius={2} background={color} style={{ width: `${percent}%`, height: 4 }} />
      </Stack>
    </Stack>
  );
}
