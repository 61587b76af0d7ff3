import Ionicons from '@expo/vector-icons/Ionicons';
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '@/platform/Picture';
import { Video, videoAvailable } from '@/platform/Video';
import { a11yLabel } from '../language/labels';
import { COLOR } from '../theme/theme';
import { PlayMark, VideoBadge, VideoStill } from './VideoStill';

export const NativeVideoAvailable = videoAvailable;

export type VideoHandle = { play(): void; pause(): void; stop(): void; mute(): void };
type Props = {
  videoUrl?: string | null;
  thumbnailUrl?: string | null;
  style?: StyleProp<ViewStyle>;
  autoplay?: boolean;
  muted?: boolean;
  showMuteBtn?: boolean;
  /** It stands in a card that is itself pressed. */
  feedMode?: boolean;
  /** A round button lies in its upper right corner. */
  isBesideButton?: boolean;
  ref?: Ref<VideoHandle>;
};

const FLASH_MS = 800;

/** One video in a card or gallery. It can be driven through its `ref`. */
export default function EventVideoPlayer({ videoUrl, ...rest }: Props) {
  return videoUrl ? <Player key={videoUrl} videoUrl={videoUrl} {...rest} /> : null;
}

function Player({
  videoUrl,
  thumbnailUrl,
  style,
  autoplay,
  muted,
  showMuteBtn,
  feedMode,
  isBesideButton,
  ref,
}: Props & { videoUrl: string }) {
  const [playing, setPlaying] = useState(Boolean(autoplay));
  const [silent, setSilent] = useState(muted !== false);
  const [waiting, setWaiting] = useState(false);
  const [failed, setFailed] = useState(false);
  const [flash, setFlash] = useState<{ icon: 'play' | 'pause' }>();
  const video = useRef<{ rewind(): void }>(null);

  useImperativeHandle(
    ref,
    () => ({
      play: () => setPlaying(true),
      pause: () => setPlaying(false),
      stop() {
        setPlaying(false);
        video.current?.rewind();
      },
      mute: () => setSilent(true),
    }),
    [],
  );
  useEffect(() => {
    const timer = flash && setTimeout(() => setFlash(undefined), FLASH_MS);
    return () => clearTimeout(timer);
  }, [flash]);
  const fail = useCallback(() => setFailed(true), []);

  function press() {
    // After a failure it is fetched again.
    setPlaying(failed || !playing);
    setFailed(false);
    setFlash({ icon: failed || !playing ? 'play' : 'pause' });
  }

  const still = !videoAvailable || failed;
  return (
    <View style={[styles.box, style]}>
      {still ? (
        <VideoStill thumbnailUrl={thumbnailUrl} isBesideButton={isBesideButton} />
      ) : (
        thumbnailUrl && <Picture source={{ uri: thumbnailUrl }} style={StyleSheet.absoluteFill} />
      )}
      {!still && (
        <Video ref={video} uri={videoUrl} playing={playing} muted={silent} onWaiting={setWaiting} onFail={fail} />
      )}
      {videoAvailable && !feedMode && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel(playing && !failed ? 'a11y_pause' : 'a11y_play')}
          onPress={press}
          style={StyleSheet.absoluteFill}
        />
      )}
      {!playing && !flash && !still && <PlayMark />}
      {flash && !still && (
        <View style={styles.middle}>
          <View style={styles.flash}>
            <Ionicons name={flash.icon} size={28} color={COLOR.onDark} />
          </View>
        </View>
      )}
      {waiting && playing && !still && !flash && (
        <View style={styles.middle}>
          <ActivityIndicator size="large" color={COLOR.onDark} />
        </View>
      )}
      {!still && <VideoBadge isBesideButton={isBesideButton} />}
      {!still && showMuteBtn !== false && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel(silent ? 'a11y_unmute' : 'a11y_mute')}
          hitSlop={8}
          onPress={() => setSilent(!silent)}
          style={styles.mute}
        >
          <Ionicons name={silent ? 'volume-mute' : 'volume-high'} size={18} color={COLOR.onDark} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', overflow: 'hidden', backgroundColor: COLOR.ink },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  flash: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  mute: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
