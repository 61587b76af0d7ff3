import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import type { Glyph } from '@/design/theme/icons';
import { C } from '@/design/theme/jobs';

export const initialsOf = (name?: string | null) =>
  (name ?? '')
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => [...word][0] ?? '')
    .join('')
    .toUpperCase() || '?';

type Props = {
  uri?: string | null;
  name?: string | null /** In place of the initials. */;
  icon?: Glyph;
  size?: number;
  color?: string;
};

export function Avatar({ uri, name, icon, size = 44, color = C.primaryDark }: Props) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  const letters = (
    <Stack aria-hidden center background={`${color}14`} style={round}>
      {icon ? (
        <Icon name={icon} size={size / 2} color={color} />
      ) : (
        <Text fixed size={size * 0.36} weight={900} color={color}>
          {initialsOf(name)}
        </Text>
      )}
    </Stack>
  );
  return uri ? <CachedImage small source={{ uri }} recyclingKey={uri} style={round} fallback={letters} /> : letters;
}
