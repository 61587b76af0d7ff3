import { Chip } from '@/design/basics/Chip';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';

type Props<Value> = {
  label: string;
  options: { value: Value; label: string; icon?: Glyph }[];
  value: Value | null;
  onChange(value: Value): void;
};

/** One out of a few, two to a row. */
export function Choices<Value>({ label, options, value, onChange }: Props<Value>) {
  const { tap } = useAccessibility();
  return (
    <Stack gap="sm">
      <Text weight={800}>{label}</Text>
      <Row wrap gap="sm" accessibilityRole="radiogroup" accessibilityLabel={label}>
        {options.map((option) => (
          <Chip
            key={option.label}
            role="radio"
            label={option.label}
            icon={option.icon}
            active={option.value === value}
            onPress={() => onChange(option.value)}
            style={{ flexGrow: 1, flexBasis: '40%', minHeight: tap, justifyContent: 'center' }}
          />
        ))}
      </Row>
    </Stack>
  );
}
