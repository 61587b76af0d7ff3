import { requireOptionalNativeModule } from 'expo';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import { useIsInFront } from './foreground';

export type VideoProps = {
  uri: string;
  playing: boolean;
  muted: boolean;
  /** Called when the video starts or stops waiting for the network. */
  onWaiting(waiting: boolean): void;
  /** It cannot be played, or the network is gone. */
  onFail(): void;
  ref?: Ref<{ rewind(): void }>;
};

// Importing the package fails where the app was built without it.
const expoVideo = requireOptionalNativeModule('ExpoVideo')
  ? (require('expo-video') as typeof import('expo-video'))
  : null;

export const videoAvailable = Boolean(expoVideo);

// Videos that were loaded stay on the phone, or each would be loaded anew whenever it begins again. By itself the package
// would keep 1 GB of them.
const KEPT_BYTES = 100 * 1024 * 1024;
void expoVideo?.setVideoCacheSizeAsync(KEPT_BYTES).catch(() => {});

/** A video without controls that fills its box and begins again at its end. */
export function Video({ uri, playing, muted, onWaiting, onFail, ref }: VideoProps) {
  const { useVideoPlayer, VideoView } = expoVideo as NonNullable<typeof expoVideo>;
  const isInFront = useIsInFront();
  const player = useVideoPlayer({ uri, useCaching: true }, (created) => {
    created.loop = true;
    created.muted = muted;
  });
  useEffect(() => {
    quietly(() => {
      player.muted = muted;
      // One that plays by itself must not keep the screen lit for as long as its page is open.
      if (player.keepScreenOnWhilePlaying === muted) player.keepScreenOnWhilePlaying = !muted;
    });
  }, [player, muted]);
  // Android stops it when the app is left, and doesn't go on by itself.
  useEffect(() => quietly(() => (playing && isInFront ? player.play() : player.pause())), [player, playing, isInFront]);
  useEffect(() => {
    const { remove } = player.addListener('statusChange', ({ status }) => {
      onWaiting(status === 'loading');
      if (status === 'error') onFail();
    });
    return remove;
  }, [player, onWaiting, onFail]);
  useImperativeHandle(ref, () => ({
    rewind: () =>
      quietly(() => {
        player.currentTime = 0;
      }),
  }));
  // The default surface ignores round corners and lags behind a box that is moved.
  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}

/** A player may be gone before its view is; then there is nothing left to do. */
function quietly(act: () => void) {
  try {
    act();
  } catch {}
}
