import { useContext } from 'react';
import { Icon } from '../basics/Icon';
import { Tap } from '../basics/Tap';
import { IsAboveTabBar, useFooterPadding } from '../theme/insets';
import { COLOR, SHADOW } from '../theme/theme';

type Props = { label: string; color?: string; onPress: () => void };

/** The round button that floats over a list. Inside a tab there is none: the Post button stands in for it. */
export function AddButton({ label, color = COLOR.brand, onPress }: Props) {
  const bottom = useFooterPadding(22);
  if (useContext(IsAboveTabBar)) return null;
  return (
    <Tap
      center
      least={58}
      radius={29}
      background={color}
      label={label}
      onPress={onPress}
      style={[SHADOW.brand, { position: 'absolute', right: 16, bottom, shadowColor: color }]}
    >
      <Icon name="add" size={30} tone="onDark" />
    </Tap>
  );
}
