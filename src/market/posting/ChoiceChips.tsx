import { Chip } from '@/design/basics/Chip';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';

type Props<Id> = { label: string; options: { id: Id; label: string }[]; value: Id | null; onChange(id: Id): void };

/** One of a few answers, all in view. */
export function ChoiceChips<Id extends string>({ label, options, value, onChange }: Props<Id>) {
  return (
    <Stack gap="sm">
      <Text weight={700}>{label}</Text>
      <Row accessibilityRole="radiogroup" accessibilityLabel={label} wrap gap="sm">
        {options.map(({ id, label: name }) => (
          <Chip
            key={id}
            role="radio"
            moduleKey="market"
            label={name}
            active={id === value}
            onPress={() => onChange(id)}
          />
        ))}
      </Row>
    </Stack>
  );
}
