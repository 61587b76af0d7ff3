/*
 * Draws an icon button with a count beside it. The parent keeps the count and the active state; a
 * tap only calls back.
 */
import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';

type Props = {
  icon: Glyph;
  activeIcon?: Glyph;
  active?: boolean;
  count: number;
  /** While it is active. */
  color?: string;
  /**
   * Read out with the count, as in "Like, 3". At 0 the count is neither read out nor shown.
   */
  label: string;
  onPress(): void;
};

/** A like, comment or share button with its count. */
export function Stat({ icon, activeIcon = icon, active, count, color = COLOR.dangerDark, label, onPress }: Props) {
  // Colours the icon; an inactive count has the body colour instead of this muted one.
  const ink = active ? color : COLOR.muted;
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
      <Icon name={active ? activeIcon : icon} size={18} color={ink} />
      {count > 0 && (
        <Text size="meta" weight={700} color={active ? color : COLOR.body}>
          {count}
        </Text>
      )}
    </Tap>
  );
}
