import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../basics/Text';
import { PictureButton } from '../detail/PictureButton';
import { a11yLabel } from '../language/labels';
import { tl } from '../language/text';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS } from '../theme/theme';
import { CachedImage } from './CachedImage';
import EventVideoPlayer, { type VideoHandle } from './EventVideoPlayer';
import type { MediaItem } from './MediaLightbox';
import { VideoStill } from './VideoStill';

type Props = {
  media: MediaItem[];
  page: number;
  onPage(page: number): void;
  /** Shows the page's photo or video full screen. */
  onOpen(page: number): void;
  openLabel?: string;
  /** The height for a width of 1. */
  ratio?: number;
  /** Photos are fitted in, not cropped: posters have words at their edges. */
  whole?: boolean;
  /** A video starts by itself once its page is shown. */
  autoplay?: boolean;
  /** The full screen lies over it, and its videos pause. */
  isCovered?: boolean;
  /** False lets a video start with its sound on. */
  muted?: boolean;
  /** The room that it leaves on both sides together, as in a sheet. */
  inset?: number;
};

/** An item's photos and videos at the head of its own page, one beside the other. */
export function MediaGallery({ media, page, onPage, onOpen, openLabel, whole, inset = 0, ...look }: Props) {
  const { autoplay, muted, isCovered } = look;
  // Lower for large letters, so that the first window still shows the name below.
  const usualRatio = 0.7 / useAccessibility().fontScale;
  const ratio = look.ratio ?? usualRatio;
  const width = useWindowDimensions().width - inset;
  const strip = useRef<ScrollView>(null);
  const size = { width, height: Math.round(width * ratio) };
  const player = useRef<VideoHandle>(null);
  const isSeen = useIsFocused() && !isCovered;
  useEffect(() => {
    if (!isSeen) player.current?.pause();
  }, [isSeen]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a turned phone moves the pages
  useEffect(() => {
    // The first stays where it is, and a page that opens needn't be laid out twice.
    if (page > 0) strip.current?.scrollTo({ x: page * width, animated: false });
  }, [width]);

  const noPicture = (words?: string) => (
    <View style={[size, styles.empty]}>
      <Ionicons name="image-outline" size={48} color={COLOR.faint} />
      {words && (
        <Text size="meta" weight={700} tone="muted">
          {words}
        </Text>
      )}
    </View>
  );
  if (media.length === 0) return noPicture(tl('no_image'));
  return (
    <View style={size}>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const seen = Math.max(0, Math.round(nativeEvent.contentOffset.x / width));
          if (seen !== page) onPage(seen);
        }}
      >
        {media.map(({ type, uri, thumb }, number) => (
          <View key={uri} style={size}>
            {Math.abs(number - page) > 1 ? null : type === 'photo' ? (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`${tl('photos')} ${number + 1} / ${media.length}`}
                onPress={() => onOpen(number)}
              >
                <CachedImage
                  source={{ uri }}
                  style={size}
                  contentFit={whole ? 'contain' : 'cover'}
                  fallback={noPicture()}
                />
              </Pressable>
            ) : number === page ? (
              <EventVideoPlayer
                isBesideButton
                ref={player}
                videoUrl={uri}
                thumbnailUrl={thumb}
                autoplay={autoplay}
                muted={muted}
                style={size}
              />
            ) : (
              <VideoStill isBesideButton thumbnailUrl={thumb} />
            )}
          </View>
        ))}
      </ScrollView>
      <View style={styles.expand}>
        <PictureButton icon="expand" label={openLabel ?? a11yLabel('a11y_expand')} onPress={() => onOpen(page)} />
      </View>
      {media.length > 1 && (
        <>
          <View style={[styles.onPicture, styles.counter]}>
            {/* It doesn't grow with the letters: a module's own buttons lie beside it. */}
            <Text fixed size={12} lineHeight={18} weight={800} tone="onDark">{`${page + 1}/${media.length}`}</Text>
          </View>
          <View style={styles.dots}>
            {media.map(({ uri }, number) => (
              <View key={uri} style={[styles.dot, number === page && styles.current]} />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.fill },
  onPicture: { position: 'absolute', borderRadius: RADIUS.chip, backgroundColor: 'rgba(15,23,42,0.6)' },
  expand: { position: 'absolute', top: 8, right: 8 },
  counter: { bottom: 12, left: 12, paddingHorizontal: 10, paddingVertical: 3, pointerEvents: 'none' },
  dots: {
    position: 'absolute',
    left: 60,
    right: 60,
    bottom: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 5,
    pointerEvents: 'none',
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.6)' },
  current: { width: 18, backgroundColor: COLOR.surface },
});
