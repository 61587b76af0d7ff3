import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/platform/Modal';
import { SwipedPages } from '../browse/SwipedPages';
import { a11yLabel } from '../language/labels';
import { useLanguage } from '../language/language';
import { at, tl } from '../texts/common';
import { useScaledStyles } from '../theme/textScale';
import { COLOR, RADIUS } from '../theme/theme';
import EventVideoPlayer from './EventVideoPlayer';
import { VideoStill } from './VideoStill';
import { ZoomableImage } from './ZoomableImage';

export type MediaItem = { type: 'photo' | 'video'; uri: string; thumb?: string };

/** Photos and videos in any form that records of the app hold them in. */
export function normalizeMedia(media: unknown): MediaItem[] {
  if (!Array.isArray(media)) return [];
  return media.flatMap((entry) => {
    if (!entry) return [];
    if (typeof entry === 'string') return { type: 'photo', uri: entry };
    const uri = entry.uri || entry.url;
    const thumb = entry.thumb || entry.thumbnailUrl || undefined;
    return uri ? { type: entry.type === 'video' ? 'video' : 'photo', uri, thumb } : [];
  });
}

type Props = { visible: boolean; media: unknown; index?: number; onClose(): void };

/** Photos and videos over the whole screen, one page each. */
export default function MediaLightbox({ visible, media, index = 0, onClose }: Props) {
  const items = normalizeMedia(media);
  if (items.length === 0) return null;
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
      accessibilityLabel={tl('photos')}
    >
      <Gallery key={index} items={items} first={index} onClose={onClose} />
    </Modal>
  );
}

type GalleryProps = { items: MediaItem[]; first: number; onClose(): void };

function Gallery({ items, first, onClose }: GalleryProps) {
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  const { top, bottom } = useSafeAreaInsets();
  const [asked, turnTo] = useState(first);
  const page = Math.min(Math.max(asked, 0), items.length - 1);
  const several = items.length > 1;
  const counter = `${page + 1} / ${items.length}`;
  const turn = (by: number) => turnTo(Math.min(Math.max(page + by, 0), items.length - 1));

  return (
    <View style={styles.screen}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={a11yLabel('a11y_close')}
        hitSlop={12}
        onPress={onClose}
        style={[styles.close, { top: top + 20 }]}
      >
        <Ionicons name="close" size={24} color={COLOR.onDark} />
      </Pressable>
      {several && (
        <View style={[styles.counter, { top: top + 20 }]}>
          <Text style={text.counter}>{counter}</Text>
        </View>
      )}
      <View style={[styles.foot, { bottom: bottom + 12 }]}>
        {several && (
          <View
            accessible
            accessibilityRole="adjustable"
            aria-label={at('photos', lang)}
            aria-valuemin={1}
            aria-valuemax={items.length}
            aria-valuenow={page + 1}
            aria-valuetext={counter}
            accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
            onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
            style={styles.dots}
          >
            {[...items.keys()].map((number) => (
              <View key={number} style={[styles.dot, number === page && styles.current]} />
            ))}
          </View>
        )}
        {items[page]?.type === 'photo' && (
          <View style={styles.hint}>
            <Ionicons name="scan-outline" size={14} color={COLOR.onDark} />
            <Text style={text.hint}>{at('x_media_lightbox_double_tap_or_pinch_to', lang)}</Text>
          </View>
        )}
      </View>
      <SwipedPages page={page} count={items.length} onTurn={turn}>
        {(number, hold) => {
          const { type, uri, thumb } = items[number] as MediaItem;
          const active = number === page;
          if (type === 'photo')
            return <ZoomableImage uri={uri} label={`${number + 1} / ${items.length}`} active={active} onHold={hold} />;
          return (
            <View style={styles.video}>
              {active ? (
                <EventVideoPlayer
                  videoUrl={uri}
                  thumbnailUrl={thumb}
                  autoplay
                  muted={false}
                  style={StyleSheet.absoluteFill}
                />
              ) : (
                <VideoStill thumbnailUrl={thumb} />
              )}
            </View>
          );
        }}
      </SwipedPages>
    </View>
  );
}

const texts = StyleSheet.create({
  counter: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: COLOR.onDark },
  hint: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: COLOR.onDark },
});

const onPicture = { backgroundColor: 'rgba(0,0,0,0.5)', borderRadius: RADIUS.chip } as const;
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.ink, overflow: 'hidden' },
  video: { width: '100%', aspectRatio: 1 },
  counter: {
    position: 'absolute',
    left: 16,
    paddingHorizontal: 12,
    paddingVertical: 4,
    ...onPicture,
    pointerEvents: 'none',
  },
  close: {
    position: 'absolute',
    right: 16,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    ...onPicture,
  },
  // As high as with a hint, so that the dots stay where they are.
  foot: {
    position: 'absolute',
    left: 16,
    right: 16,
    minHeight: 41,
    gap: 8,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.4)' },
  current: { backgroundColor: COLOR.surface },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, paddingVertical: 4, ...onPicture },
});
