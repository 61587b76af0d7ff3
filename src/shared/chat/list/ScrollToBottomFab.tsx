import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { useText } from '@/design/texts/chat';
import { COLOR, SHADOW } from '@/design/theme/theme';
import { CountBadge, withCount } from '../CountBadge';

type Props = { visible: boolean; count?: number; onPress(): void; bottom?: number };

export function ScrollToBottomFab({ visible, count = 0, onPress, bottom = 14 }: Props) {
  const t = useText();
  if (!visible) return null;
  return (
    <Tap
      center
      least={42}
      hitSlop={6}
      radius={21}
      background={COLOR.surface}
      border={COLOR.brandTint}
      label={withCount(t('sbx_to_newest'), count)}
      onPress={onPress}
      style={[SHADOW.card, { position: 'absolute', right: 14, bottom }]}
    >
      <Icon name="chevron-down" size={22} tone="brand" />
      <CountBadge count={count} color={COLOR.brand} inset={-6} />
    </Tap>
  );
}
