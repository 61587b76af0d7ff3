/*
 * Draws a pill of icon, label and cross that is one single button. It keeps no state; the caller
 * removes it.
 */
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { RADIUS } from '@/design/theme/theme';

type Props = { icon: Glyph; label: string; color: string; accessibilityLabel: string; onRemove: () => void };

/** A filter that is on. A press takes it off. */
export function ActiveChip({ icon, label, color, accessibilityLabel, onRemove }: Props) {
  // At a `tap` of 44, `least` is 36, and the `hitSlop` of 4 on each side brings the touch area
  // back to 44.
  const { tap } = useAccessibility();
  // `color` must be six-digit hex, since two alpha digits are appended: `12` is about 7 percent,
  // `55` a third.
  return (
    <Tap
      row
      gap={6}
      padX="md"
      radius={RADIUS.chip}
      background={`${color}12`}
      border={`${color}55`}
      least={tap - 8}
      hitSlop={4}
      label={accessibilityLabel}
      onPress={onRemove}
    >
      <Icon name={icon} size={14} color={color} />
      <Text size="meta" leading={1.5} weight={800} color={color} numberOfLines={1}>
        {label}
      </Text>
      <Icon name="close" size={14} color={color} />
    </Tap>
  );
}
