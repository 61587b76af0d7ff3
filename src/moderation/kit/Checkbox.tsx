import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { C, R } from '@/design/theme/moderation';

/** Only the look: the `Press` around it has the role and the label. */
export function Checkbox({ checked }: { checked?: boolean }) {
  return (
    <Stack
      center
      radius={R.checkbox}
      background={checked ? C.accent : C.surface}
      border={checked ? C.accent : C.checkboxBorder}
      style={{ width: 26, height: 26, borderWidth: 1.5 }}
    >
      {checked && <Icon name="checkmark" size={16} color={C.onAccent} />}
    </Stack>
  );
}
