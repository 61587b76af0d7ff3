import { useContext } from 'react';
import { Icon } from '../basics/Icon';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import type { Glyph } from '../theme/icons';
import { IsAboveTabBar, useFooterPadding } from '../theme/insets';
import { COLOR, SHADOW } from '../theme/theme';

export type AddButtonProps = {
  label: string;
  color?: string;
  /** In place of the plus. The label then shows beside it. */
  icon?: Glyph;
  onPress: () => void;
};

/** The round button that floats over a list. Inside a tab there is none: the Post button stands in for it. */
export function AddButton({ label, color = COLOR.brand, icon, onPress }: AddButtonProps) {
  const bottom = useFooterPadding(22);
  if (useContext(IsAboveTabBar)) return null;
  return (
    <Tap
      row
      center
      gap="sm"
      padX={icon && 'xl'}
      least={58}
      radius={29}
      background={color}
      label={label}
      onPress={onPress}
      style={[SHADOW.brand, { position: 'absolute', right: 16, bottom, shadowColor: color }]}
    >
      <Icon name={icon ?? 'add'} size={icon ? 22 : 30} tone="onDark" />
      {icon && (
        <Text size="action" weight={800} tone="onDark">
          {label}
        </Text>
      )}
    </Tap>
  );
}
