import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { COLOR } from '@/design/theme/theme';

const shown = (count: number) => (count > 99 ? '99+' : String(count));

/** The label of a button that bears a `CountBadge`. */
export const withCount = (label: string, count: number) => (count > 0 ? `${label}, ${shown(count)}` : label);

/** A number on the upper right corner of a button. */
export function CountBadge({ count, color, inset }: { count: number; color: string; inset: number }) {
  if (count <= 0) return null;
  const place = { position: 'absolute', top: inset, right: inset, minWidth: 19, height: 19 } as const;
  return (
    <Stack center padX={4} radius={10} background={color} border={COLOR.surface} style={place}>
      <Text fixed size={10} weight={800} tone="onDark">
        {shown(count)}
      </Text>
    </Stack>
  );
}
