/*
 * Shows a doctor's name and a finished line of facts, with a button to remove the doctor. The
 * button's spoken label includes the name, as several rows would otherwise all sound the same. A
 * tap is merely reported: asking for confirmation and removing are up to the parent.
 */
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';

type Props = { name: string; facts: string; busy?: boolean; onRemove: () => void };

/** A doctor in a list that its owner can shorten. */
export function DoctorRow({ name, facts, busy, onRemove }: Props) {
  return (
    <ListRow
      radius={RADIUS.sm}
      background={COLOR.bg}
      title={name}
      subtitle={facts}
      text={{ size: 'title' }}
      style={{ paddingLeft: SPACE.lg }}
      right={
        <Tap center label={`${a11yLabel('a11y_remove')}: ${name}`} busy={busy} onPress={onRemove}>
          <Icon name="trash-outline" tone="dangerDark" />
        </Tap>
      }
    />
  );
}
