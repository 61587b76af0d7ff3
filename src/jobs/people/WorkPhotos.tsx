import { ScrollView } from 'react-native';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/jobs';
import { RADIUS } from '@/design/theme/theme';
import { Section } from './cardParts';

export const MOST_PHOTOS = 12;

/** Each is stored as its address, or as a record with one. */
type Photos = (string | { url?: string | null })[] | null | undefined;
export const photoUrls = (photos: Photos) => [
  ...new Set((photos ?? []).flatMap((photo) => (typeof photo === 'string' ? photo : photo?.url) || [])),
];

/** Nothing without a photo. */
export function WorkPhotos({ title, photos }: { title: string; photos?: Photos }) {
  const t = useText();
  const urls = photoUrls(photos);
  if (urls.length === 0) return null;
  return (
    <Section icon="images" title={title}>
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: 8 }}>
        {urls.slice(0, MOST_PHOTOS).map((uri, index) => (
          <CachedImage
            key={uri}
            source={{ uri }}
            accessibilityLabel={t('wkd_photo', { n: index + 1 })}
            style={{ width: 112, height: 112, borderRadius: RADIUS.sm }}
          />
        ))}
      </ScrollView>
    </Section>
  );
}
