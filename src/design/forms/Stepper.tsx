import type { ReactNode } from 'react';
import { Icon } from '../basics/Icon';
import { Row, Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { a11yLabel } from '../language/labels';
import { COLOR, RADIUS } from '../theme/theme';

type Props = {
  value: number;
  least?: number;
  most: number;
  onChange(value: number): void;
  /** The number, as words or as a field. */
  children: ReactNode;
};

/** A count between a minus and a plus. */
export function Stepper({ value, least = 1, most, onChange, children }: Props) {
  const button = (by: 1 | -1, disabled: boolean) => (
    <Tap
      center
      radius={RADIUS.sm}
      border={COLOR.lineStrong}
      background={COLOR.surface}
      label={a11yLabel(by > 0 ? 'a11y_increase' : 'a11y_decrease')}
      disabled={disabled}
      onPress={() => onChange(Math.max(least, Math.min(most, value + by)))}
    >
      <Icon name={by > 0 ? 'add' : 'remove'} tone={disabled ? 'faint' : 'ink'} />
    </Tap>
  );
  return (
    <Row gap="md">
      {button(-1, value <= least)}
      <Stack grow>{children}</Stack>
      {button(1, value >= most)}
    </Row>
  );
}
