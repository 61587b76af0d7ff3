import { Busy } from '../basics/Busy';
import { Icon } from '../basics/Icon';
import { Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { withVisible } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';

type Props = {
  /** Alone it makes a round button, whose words are `a11y`. */
  icon?: Glyph;
  label?: string;
  /** What a screen reader says, where the words alone are too little. */
  a11y?: string;
  /** A few words on what follows. */
  note?: string;
  /** What a press does, where label and note tell how things stand. */
  action?: string;
  color: string;
  /** For what is beside the main step. It stands at its left. */
  quiet?: boolean;
  /** Takes the room that is left, as the main step does by itself. */
  grow?: boolean;
  busy?: boolean;
  disabled?: boolean;
  onPress?: () => unknown;
};

/** Every bar below an item's page is as high as this. */
export const useBarHeight = () => Math.max(48, useAccessibility().tap);

/** A large button of the `AppFooter` below an item's page: what somebody can do with it next. */
export function BarStep({ icon, label = '', a11y, note, action, color, quiet, grow = !quiet, ...tap }: Props) {
  const words = [label, note, action].filter(Boolean).join('. ');
  const ink = quiet ? COLOR.ink : COLOR.onDark;
  const iconColor = quiet ? color : ink;
  return (
    <Tap
      row
      center
      grow={grow}
      gap="sm"
      padX={label ? 'lg' : undefined}
      padY={label ? 'xs' : undefined}
      radius={RADIUS.chip}
      background={quiet ? COLOR.surface : color}
      border={quiet ? COLOR.lineStrong : color}
      least={useBarHeight()}
      label={withVisible(words, a11y ?? words)}
      {...tap}
      onPress={() => void tap.onPress?.()}
      style={tap.disabled && !tap.busy && { opacity: 0.55 }}
    >
      {tap.busy ? (
        <Busy color={ink} />
      ) : (
        <>
          {icon && <Icon name={icon} size={20} color={iconColor} />}
          {label ? (
            <Stack grow={Boolean(action)} style={{ flexShrink: 1 }}>
              <Text weight={800} align={action ? undefined : 'center'} color={ink} lines={2}>
                {label}
              </Text>
              {note ? (
                <Text size="label" align={action ? undefined : 'center'} color={ink} lines={1}>
                  {note}
                </Text>
              ) : null}
            </Stack>
          ) : null}
          {action ? (
            <Text size="label" weight={800} color={ink} style={{ textDecorationLine: 'underline' }}>
              {action}
            </Text>
          ) : null}
        </>
      )}
    </Tap>
  );
}
