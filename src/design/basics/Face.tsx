import { CachedImage } from '../media/CachedImage';
import { COLOR } from '../theme/theme';
import { Stack } from './Stack';
import { Text } from './Text';

/** A person's picture in a circle, or the first letter of their name. Screen readers skip it. */
export function Face({ uri, name, size }: { uri?: string | null; name?: string | null; size: number }) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const initial = (
    <Stack center background={COLOR.brandBorder} style={circle}>
      <Text fixed size={Math.round(size * 0.42)} weight={800}>
        {[...(name?.trim() || '?')][0]?.toUpperCase()}
      </Text>
    </Stack>
  );
  return (
    <Stack aria-hidden>
      <CachedImage source={{ uri }} style={circle} fallback={initial} />
    </Stack>
  );
}
