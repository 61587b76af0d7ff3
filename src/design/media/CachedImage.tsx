import { memo, type ReactNode, useEffect, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { thumbnailOf } from '@/constants/buckets';
import { onNetworkChange } from '@/platform/network';
import { Picture, type PictureProps } from '@/platform/Picture';
import { COLOR } from '../theme/theme';

type Props = Omit<PictureProps, 'source'> & {
  source?: { uri?: string | null } | number | null;
  /** The older name of `contentFit`, which it overrides. */
  resizeMode?: PictureProps['contentFit'];
  /** Takes the picture's place when there is none or it can't be fetched; else a grey field does. */
  fallback?: ReactNode;
  /** In a small frame: a photo that has a small copy is shown by that. */
  small?: boolean;
};

/** Faces and covers have one, see `sendThumbnail`. Samples and what else lies in their buckets have none. */
const HAS_THUMBNAIL =
  /\/((discover|event|marketplace|profile|rental)-photos|city-news-media\/[^/]+\/[\da-f-]{36})\/[\da-f-]{36}\/[^/]+$/;

/** What got lost on a weak line is asked for again. A photo that is gone isn't asked for for ever. */
const AGAIN_AFTER_MS = [3000, 15_000, 60_000];

/**
 * A picture that is fetched once and kept on the phone. `style` says how large it is, so that nothing moves when it comes.
 * In a list whose cells are used again, `recyclingKey` keeps the last item's picture out of the next one's cell.
 */
export const CachedImage = memo(function CachedImage({
  source,
  contentFit = 'cover',
  resizeMode = contentFit,
  transition = 200,
  cachePolicy = 'memory-disk',
  fallback,
  small = false,
  onError,
  style,
  ...rest
}: Props) {
  const given = typeof source === 'number' ? source : source?.uri;
  const [withoutThumbnail, setWithoutThumbnail] = useState<typeof given>();
  const hasThumbnail = small && given !== withoutThumbnail && HAS_THUMBNAIL.test(String(given));
  const picture = hasThumbnail ? thumbnailOf(String(given)) : given;
  const [failure, setFailure] = useState({ of: given, times: 0, isNow: false });
  if (failure.of !== given) setFailure({ of: given, times: 0, isNow: false });
  useEffect(() => {
    if (!failure.isNow) return;
    const tryAgain = () => setFailure((last) => ({ ...last, isNow: false }));
    const pause = AGAIN_AFTER_MS[failure.times - 1];
    const timer = pause && setTimeout(tryAgain, pause);
    let wasAway = false;
    const stop = onNetworkChange((type) => {
      if (wasAway && type !== 'none') tryAgain();
      wasAway = type === 'none';
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [failure]);
  if (!picture || (failure.of === given && failure.isNow))
    return fallback ?? <View style={[{ backgroundColor: COLOR.fill }, style as ViewStyle]} />;
  return (
    <Picture
      {...rest}
      source={typeof picture === 'number' ? picture : { uri: picture }}
      contentFit={resizeMode}
      transition={transition}
      cachePolicy={cachePolicy}
      onError={(event) => {
        if (picture !== given) return setWithoutThumbnail(given);
        setWithoutThumbnail(undefined); // both got lost: the next try is for the small one again
        setFailure({ of: given, times: failure.times + 1, isNow: true });
        onError?.(event);
      }}
      style={style}
    />
  );
});
export default CachedImage;
