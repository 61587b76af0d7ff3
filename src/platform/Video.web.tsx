import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoProps } from './Video';

export const videoAvailable = true;

export function Video({ uri, playing, muted, onWaiting, onFail, ref }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (!video.current) return;
    video.current.muted = muted; // as an attribute it would count only at the start
    // A browser may refuse to make a sound before the first tap.
    if (playing) video.current.play().catch(() => {});
    else video.current.pause();
  }, [playing, muted]);
  // The list around it runs no effects while another screen covers it, so it can't be told to pause.
  useEffect(() => {
    const film = video.current;
    return () => film?.pause();
  }, []);
  useImperativeHandle(ref, () => ({
    rewind() {
      if (video.current) video.current.currentTime = 0;
    },
  }));
  return (
    <video
      ref={video}
      src={uri}
      loop
      playsInline
      preload={playing ? 'auto' : 'metadata'}
      onWaiting={() => onWaiting(true)}
      onPlaying={() => onWaiting(false)}
      onError={onFail}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    >
      <track kind="captions" />
    </video>
  );
}
