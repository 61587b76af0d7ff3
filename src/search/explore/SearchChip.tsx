/*
 * Draws one rounded chip that can be pressed, used for filters and for search terms. The caller
 * holds the state: the chip keeps none, and its colours, marks and spoken label follow from the
 * props.
 */
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type ModuleTheme, moduleTheme, RADIUS } from '@/design/theme/theme';

/**
 * What a chip shows. Apart from the label and the press handler everything may be left out, and
 * the matching part is then not drawn.
 */
type Props = {
  label: string;
  /**
   * Zero or missing hides the number, and the spoken label leaves it out as well.
   */
  count?: number;
  /**
   * A chosen chip is filled with the dark tone of its theme and loses its dot, as the fill already
   * carries the colour.
   */
  on?: boolean;
  icon?: Glyph;
  theme?: ModuleTheme;
  small?: boolean;
  /**
   * Shows a cross while the chip is on. The cross has no handler of its own: pressing it is
   * pressing the chip.
   */
  closable?: boolean;
  /** Says by its colour which module a category belongs to. */
  dot?: boolean;
  /** The module's name, where the colour doesn't tell two chips apart. */
  module?: string;
  onPress: () => void;
};

export function SearchChip({
  label,
  count = 0,
  on,
  icon,
  theme = moduleTheme(),
  small,
  closable,
  dot,
  module,
  onPress,
}: Props) {
  const { tap, isEasy } = useAccessibility();
  // The height follows the tap size but has a floor. With a tap size of 44 a small chip gets 31
  // and a normal one 34; with 60 they get 42 and 47. Easy mode lifts the floor to 44 for both.
  const height = Math.max(isEasy ? 44 : small ? 30 : 34, Math.round(tap * (small ? 0.7 : 0.78)));
  // 99 is shown as it is, 100 becomes 99+.
  const shownCount = count > 99 ? '99+' : count;
  // The accent is too light behind white letters.
  const fill = on ? theme.dark : small ? COLOR.fill : COLOR.surface;
  return (
    <Tap
      row
      gap={6}
      padX={12}
      least={height}
      hitSlop={{ top: 4, bottom: 4 }}
      radius={RADIUS.chip}
      background={fill}
      border={on || small ? fill : COLOR.lineStrong}
      label={[module, label, count > 0 && shownCount].filter(Boolean).join(', ')}
      selected={on}
      onPress={onPress}
    >
      {dot && !on && <Stack radius={4} background={theme.accent} style={{ width: 7, height: 7 }} />}
      {icon && <Icon name={icon} size={15} color={on ? COLOR.onDark : theme.accent} />}
      {module && (
        <Text size="label" tone={on ? 'onDark' : 'body'}>
          {`${module} ·`}
        </Text>
      )}
      <Text size="label" weight={700} numberOfLines={1} tone={on ? 'onDark' : 'ink800'} style={{ maxWidth: 180 }}>
        {label}
      </Text>
      {count > 0 && (
        <Text size="micro" weight={700} tone={on ? 'onDark' : 'body'}>
          {shownCount}
        </Text>
      )}
      {closable && on && <Icon name="close" size={14} tone="onDark" />}
    </Tap>
  );
}
