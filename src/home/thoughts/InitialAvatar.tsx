/*
 * Draws a round picture of the given size and hands CachedImage a coloured circle with one letter
 * as its fallback. Both share one style, so they take up the same space.
 */
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { COLOR } from '@/design/theme/theme';

type Props = { uri?: string | null; name?: string | null; size: number; background?: string };

const initialOf = (name?: string | null) => [...(name ?? '').replace(/^@/, '').trim()][0]?.toUpperCase() ?? '?';

/** Somebody's picture, or else the first letter of their name. */
export function InitialAvatar({ uri, name, size, background = COLOR.brandDeep }: Props) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <CachedImage
      source={{ uri }}
      recyclingKey={uri ?? undefined}
      style={circle}
      fallback={
        <Stack aria-hidden center background={background} style={circle}>
          <Text fixed size={size * 0.4} weight={800} tone="onDark">
            {initialOf(name)}
          </Text>
        </Stack>
      }
    />
  );
}
