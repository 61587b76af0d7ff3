import { Row, Stack } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Chip, type Option } from './Chip';

type Props = { label: string; options: readonly Option<string>[]; value: string[]; onChange(value: string[]): void };

/** Chips of which any number are on. The value lists them in the order in which they were switched on. */
export const ToggleChips = ({ label, options, value, onChange }: Props) => (
  <Stack gap={S.sm}>
    <AdminText size={12} weight={600}>
      {label}
    </AdminText>
    <Row wrap gap={S.sm}>
      {options.map((option) => {
        const isOn = value.includes(option.value);
        const toggled = isOn ? value.filter((one) => one !== option.value) : [...value, option.value];
        return <Chip key={option.value} label={option.label} active={isOn} onPress={() => onChange(toggled)} />;
      })}
    </Row>
  </Stack>
);
