import { ScrollView } from 'react-native';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/jobs';
import { RADIUS } from '@/design/theme/theme';
import { Section } from './cardParts';

const MOST_PHOTOS = 12;

/** Nothing without a photo. Each is stored as its address, or as a record with one. */
export function WorkPhotos({ title, photos }: { title: string; photos?: (string | { url?: string | null })[] | null }) {
  const t = useText();
  const urls = (photos ?? []).flatMap((photo) => (typeof photo === 'string' ? photo : photo?.url) || []);
  if (urls.length === 0) return null;
  return (
    <Section icon="images" title={title}>
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: 8 }}>
        {[...new Set(urls)].slice(0, MOST_PHOTOS).map((uri, index) => (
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
