import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import { trustTone } from '@/lib/news/trustTiers';

type Props = { name: string; rank: number; url?: string | null; size: number };

/** A person's photo, or their initial in the colours of their trust tier. */
export function TrustAvatar({ name, rank, url, size }: Props) {
  const { text, tint } = trustTone(rank);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const initial = (
    <Stack aria-hidden center background={tint} style={circle}>
      <Text fixed size={size * 0.42} weight={800} color={text}>
        {[...name.trim()][0]?.toUpperCase() ?? 'U'}
      </Text>
    </Stack>
  );
  return <CachedImage source={{ uri: url }} recyclingKey={url ?? undefined} style={circle} fallback={initial} />;
}
