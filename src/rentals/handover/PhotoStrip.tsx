/*
 * Lays photos out as small tiles that wrap, and opens the lightbox at the one pressed. The
 * lightbox gets the whole list along with the place, not just a single picture. The one piece of
 * state is which place is open.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { CachedImage } from '@/design/media/CachedImage';
import MediaLightbox from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/rentals';
import { RADIUS } from '@/design/theme/theme';

/**
 * The uri doubles as the tile's key, so it should be unique within a list. A caption shows under
 * the photo and starts the spoken label, which ends in a count such as (2/3).
 */
type Props = { photos: { uri: string; caption?: string }[] };

/** Photos that are evidence. A press shows one over the whole screen. */
export function PhotoStrip({ photos }: Props) {
  const t = useText();
  // Null means closed. The check below has to compare with null, because the first photo has place
  // 0, which is falsy.
  const [opened, setOpened] = useState<number | null>(null);
  return (
    <Row wrap gap="sm" align="flex-start">
      {photos.map(({ uri, caption }, place) => (
        <Tap
          key={uri}
          align="center"
          gap={2}
          label={`${caption ?? t('photos')} (${place + 1}/${photos.length})`}
          onPress={() => setOpened(place)}
        >
          <CachedImage source={{ uri }} style={{ width: 92, height: 92, borderRadius: RADIUS.sm }} />
          {caption ? (
            <Text size="label" tone="body">
              {caption}
            </Text>
          ) : null}
        </Tap>
      ))}
      {opened !== null && (
        <MediaLightbox visible media={photos.map(({ uri }) => uri)} index={opened} onClose={() => setOpened(null)} />
      )}
    </Row>
  );
}
