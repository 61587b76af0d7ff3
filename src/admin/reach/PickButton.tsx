import { Icon } from '@/design/basics/Icon';
import { C, LAYOUT, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from '../kit/AdminText';
import { Press } from '../kit/Press';

type Props = {
  icon: Glyph;
  value?: string | null;
  placeholder?: string;
  /** Read out before the value. */
  name: string;
  disabled?: boolean;
  /** Its share of a row. The chevron then leaves its room to the value. */
  flex?: number;
  onPress(): void;
};

/** Looks like a field, and opens the sheet on which its value is chosen. */
export const PickButton = ({ icon, value, placeholder = '—', name, flex, ...press }: Props) => (
  <Press
    row
    gap={S.sm}
    padX={S.md}
    radius={R.lg}
    border={C.border}
    background={press.disabled ? C.surfaceSunken : C.surface}
    label={`${name}: ${value || placeholder}`}
    style={{ minHeight: LAYOUT.input, flex }}
    {...press}
  >
    <Icon name={icon} size={16} color={C.muted} />
    <AdminText grow lines={1} size={13.5} color={value && !press.disabled ? C.ink : C.muted}>
      {value || placeholder}
    </AdminText>
    {!press.disabled && !flex && <Icon name="chevron-down" size={14} color={C.muted} />}
  </Press>
);
