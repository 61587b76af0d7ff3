import { Icon } from '../basics/Icon';
import { ListRow } from '../basics/ListRow';
import { COLOR, RADIUS } from '../theme/theme';

/** In place of one thing that a listing keeps back. A press leads to what opens it. */
export function LockedRow(row: { title: string; subtitle?: string; onPress?: () => void }) {
  return (
    <ListRow
      padX="lg"
      radius={RADIUS.md}
      background={COLOR.brandTintAlt}
      border={COLOR.brandBorder}
      left={<Icon name="lock-closed" size={18} tone="brandDeep" />}
      text={{ tone: 'brandDeep' }}
      {...row}
    />
  );
}
