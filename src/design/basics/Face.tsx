import { CachedImage } from '../media/CachedImage';
import { COLOR } from '../theme/theme';
import { Stack } from './Stack';
import { Text } from './Text';

type Props = {
  uri?: string | null;
  name?: string | null;
  size: number;
  /** Of the letter, and of the circle behind it. */
  color?: string;
  background?: string;
};

/** A person's picture in a circle, or the first letter of their name. Screen readers skip it. */
export function Face({ uri, name, size, color = COLOR.onDark, background = COLOR.brandDeep }: Props) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const initial = (
    <Stack center background={background} style={circle}>
      <Text fixed size={Math.round(size * 0.42)} weight={800} color={color}>
        {[...(name?.replace(/^@/, '').trim() || '?')][0]?.toUpperCase()}
      </Text>
    </Stack>
  );
  return (
    <Stack aria-hidden>
      <CachedImage small source={{ uri }} recyclingKey={uri ?? undefined} style={circle} fallback={initial} />
    </Stack>
  );
}
