import { useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { Dots } from '@/design/basics/Dots';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { CachedImage } from '@/design/media/CachedImage';
import EventVideoPlayer from '@/design/media/EventVideoPlayer';
import MediaLightbox, { type MediaItem } from '@/design/media/MediaLightbox';
import { VideoStill } from '@/design/media/VideoStill';
import { useText } from '@/design/texts/moderation';
import { COLOR } from '@/design/theme/theme';

/** The screen's margins and the card's outlines, until the pager has been measured. */
const BESIDE = 35;

export function ReviewMedia({ media, color }: { media: MediaItem[]; color: string }) {
  const t = useText();
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width - BESIDE);
  const [page, setPage] = useState(0);
  const [isEnlarged, setIsEnlarged] = useState(false);
  const size = { width, height: width * 0.62 };
  return (
    <Stack gap="sm" onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}>
      <Stack>
        <ScrollView
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {media.map(({ type, uri, thumb }, number) =>
            type === 'video' ? (
              <Stack key={uri} style={size}>
                {number === page && !isEnlarged ? (
                  <EventVideoPlayer isBesideButton videoUrl={uri} thumbnailUrl={thumb} style={size} />
                ) : (
                  <VideoStill isBesideButton thumbnailUrl={thumb} />
                )}
              </Stack>
            ) : (
              <Tap key={uri} label={t('rqc_open_photo')} pressedStyle={null} onPress={() => setIsEnlarged(true)}>
                <CachedImage source={{ uri }} style={size} />
              </Tap>
            ),
          )}
        </ScrollView>
        <Tap
          center
          least={36}
          radius={18}
          hitSlop={8}
          background={COLOR.scrim}
          label={t('rqc_expand_media')}
          style={{ position: 'absolute', top: 8, right: 8 }}
          onPress={() => setIsEnlarged(true)}
        >
          <Icon name="expand" size={18} tone="onDark" />
        </Tap>
        {media.length > 1 && (
          <Pill
            label={`${page + 1}/${media.length}`}
            color={COLOR.onDark}
            background={COLOR.ink}
            style={{ position: 'absolute', left: 8, bottom: 8 }}
          />
        )}
      </Stack>
      {media.length > 1 && <Dots page={page} count={media.length} color={color} />}
      <MediaLightbox visible={isEnlarged} media={media} index={page} onClose={() => setIsEnlarged(false)} />
    </Stack>
  );
}
