import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { PageTitle } from '@/design/basics/PageTitle';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { type Fact, FactChips } from '@/design/detail/detailKit';
import { MediaGallery } from '@/design/media/MediaGallery';
import MediaLightbox, { type MediaItem } from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/common';
import { SPACE } from '@/design/theme/theme';

type Media = { photos: string[]; videos?: string[] };
type Props = Media & {
  /** Of the screen, such as "Place details". */
  title: string;
  share: { label: string; onPress: () => void };
  badges: ReactNode;
  name: string;
  facts: Fact[];
};

/**
 * An item at a glance. The title row is low and the badges keep to one line, so that a small phone shows a name of two
 * lines above the item's own bar and the tab bar.
 */
export function DetailHead({ title, share, photos, videos, badges, name, facts }: Props) {
  return (
    <>
      <PageTitle
        title={title}
        style={styles.title}
        right={
          <Tap center {...share}>
            <Icon name="share-social" size={22} tone="ink" />
          </Tap>
        }
      />
      <Gallery photos={photos} videos={videos} />
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.badges}>
        {badges}
      </ScrollView>
      <Text heading size="h2" weight={900} leading={1.35} style={styles.name}>
        {name}
      </Text>
      <FactChips facts={facts} />
    </>
  );
}

function Gallery({ photos, videos = [] }: Media) {
  const t = useText();
  const [page, setPage] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  const media: MediaItem[] = [
    ...videos.map((uri) => ({ type: 'video' as const, uri })),
    ...photos.map((uri) => ({ type: 'photo' as const, uri })),
  ];
  return (
    <>
      <MediaGallery
        media={media}
        page={page}
        onPage={setPage}
        onOpen={() => setIsOpen(true)}
        openLabel={t('dd_a11y_fullscreen')}
      />
      <MediaLightbox visible={isOpen} media={media} index={page} onClose={() => setIsOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingVertical: 0 },
  badges: { gap: SPACE.sm, paddingHorizontal: 16, paddingTop: SPACE.md, paddingBottom: SPACE.xs },
  name: { paddingHorizontal: 16, paddingBottom: SPACE.md },
});
