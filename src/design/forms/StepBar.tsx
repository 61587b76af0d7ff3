import type { ReactNode, Ref } from 'react';
import type { View } from 'react-native';
import { Icon } from '../basics/Icon';
import { Row, Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR } from '../theme/theme';

export type Step = { label: string /** In place of its number. */; icon?: Glyph };

type Props = {
  steps: Step[];
  /** Counted from 0. */
  step: number;
  color: string;
  /** Lets a press open the steps up to `last`. */
  jumps?: { last: number; onStep: (step: number) => void };
  ref?: Ref<View>;
};

const LARGEST_LABEL = 13;

/** Where somebody is on their way through a long form. */
export function StepBar({ steps, step, color, jumps, ref }: Props) {
  const { font } = useAccessibility();
  // With large letters only the present step says its name.
  const hasRoom = (font.micro ?? font.label) <= LARGEST_LABEL;
  const here = `${step + 1}/${steps.length} ${steps[step]?.label ?? ''}`;
  const percent = Math.max(2, (step / (steps.length - 1)) * 100);
  const progress = {
    accessible: true,
    accessibilityRole: 'progressbar',
    accessibilityLabel: here,
    'aria-valuemin': 1,
    'aria-valuemax': steps.length,
    'aria-valuenow': step + 1,
  } as const;
  const bar = (
    <Stack radius={2} background={COLOR.fill} {...(jumps && progress)}>
      <Stack radius={2} background={color} style={{ width: `${percent}%`, height: 4 }} />
    </Stack>
  );
  return (
    <Stack ref={ref} gap="sm" padX="lg" padY="sm" background={COLOR.surface} {...(!jumps && progress)}>
      <Row align="flex-start">
        {steps.map(({ label, icon }, place) => {
          const isReached = place <= step;
          const ink = place === step ? COLOR.onDark : COLOR.muted;
          return (
            <Entry key={label} label={label} place={place} isHere={place === step} jumps={jumps}>
              <Stack center radius={12} background={isReached ? color : COLOR.fill} style={{ width: 24, height: 24 }}>
                {place < step ? (
                  <Icon name="checkmark" size={14} tone="onDark" />
                ) : icon ? (
                  <Icon name={icon} size={14} color={ink} />
                ) : (
                  <Text fixed size={12} weight={800} color={ink}>
                    {place + 1}
                  </Text>
                )}
              </Stack>
              {hasRoom && (
                <Text size="micro" weight={700} color={isReached ? color : COLOR.muted} numberOfLines={1}>
                  {label}
                </Text>
              )}
            </Entry>
          );
        })}
      </Row>
      {!hasRoom && (
        <Text weight={800} color={color}>
          {here}
        </Text>
      )}
      {bar}
    </Stack>
  );
}

type EntryProps = Pick<Props, 'jumps'> & { label: string; place: number; isHere: boolean; children: ReactNode };

function Entry({ label, place, isHere, jumps, children }: EntryProps) {
  const layout = { grow: true, align: 'center', gap: 'xs' } as const;
  if (!jumps) return <Stack {...layout}>{children}</Stack>;
  return (
    <Tap
      {...layout}
      least={44}
      label={label}
      selected={isHere}
      disabled={place > jumps.last}
      onPress={() => jumps.onStep(place)}
      style={{ minWidth: 0 }}
    >
      {children}
    </Tap>
  );
}
