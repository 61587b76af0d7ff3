import { requireOptionalNativeModule } from 'expo';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';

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

/** A video without controls that fills its box and begins again at its end. */
export function Video({ uri, playing, muted, onWaiting, onFail, ref }: VideoProps) {
  const { useVideoPlayer, VideoView } = expoVideo as NonNullable<typeof expoVideo>;
  const player = useVideoPlayer(uri, (created) => {
    created.loop = true;
    created.muted = muted;
  });
  useEffect(() => {
    quietly(() => {
      player.muted = muted;
    });
  }, [player, muted]);
  useEffect(() => quietly(() => (playing ? player.play() : player.pause())), [player, playing]);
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
