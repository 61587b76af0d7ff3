import { ActivityIndicator } from 'react-native';
import { Icon } from '../basics/Icon';
import { ListRow } from '../basics/ListRow';
import { COLOR, RADIUS } from '../theme/theme';

type Props = { title: string; subtitle?: string; onPress?: () => void; busy?: boolean };

/** In place of one thing that a listing keeps back. A press leads to what opens it. */
export function LockedRow({ busy, ...row }: Props) {
  return (
    <ListRow
      padX="lg"
      radius={RADIUS.md}
      background={COLOR.brandTintAlt}
      border={COLOR.brandBorder}
      left={<Icon name="lock-closed" size={18} tone="brandDeep" />}
      text={{ tone: 'brandDeep' }}
      right={busy ? <ActivityIndicator aria-hidden size={18} color={COLOR.brandDeep} /> : undefined}
      disabled={busy}
      {...row}
    />
  );
}
