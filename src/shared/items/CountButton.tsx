/*
 * Draws an icon and its count as one pressable row and keeps no state: the parent passes `active`
 * and `count`, and has to change them itself after `onPress`.
 */
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';

type Props = {
  icon: Glyph;
  /**
   * Without it the same icon serves both states, and only the tone tells them apart.
   */
  activeIcon?: Glyph;
  active?: boolean;
  /**
   * Zero is neither drawn nor spoken: a label "Like" is read as "Like, 3" for three and as plain
   * "Like" for none.
   */
  count: number;
  label: string;
  onPress(): void;
};

/** A like, comment or share button with its count. */
export function CountButton({ icon, activeIcon = icon, active, count, label, onPress }: Props) {
  return (
    <Tap
      row
      center
      gap={6}
      padX="md"
      label={count > 0 ? `${label}, ${count}` : label}
      selected={active}
      onPress={onPress}
    >
      <Icon name={active ? activeIcon : icon} size={18} tone={active ? 'dangerDark' : 'muted'} />
      {count > 0 && (
        <Text size="meta" weight={700} tone={active ? 'dangerDark' : 'body'}>
          {count}
        </Text>
      )}
    </Tap>
  );
}
