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

/** Covers of listings and news have one, see `sendThumbnail`. Samples and what else lies in their buckets have none. */
const HAS_THUMBNAIL =
  /\/((event|marketplace|rental)-photos|city-news-media\/[^/]+\/[\da-f-]{36})\/[\da-f-]{36}\/[^/]+$/;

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
  const [failed, setFailed] = useState<typeof picture>();
  if (failed && failed !== picture) setFailed(undefined);
  // What got lost with the line comes back with it.
  useEffect(() => {
    if (!failed) return;
    let wasAway = false;
    return onNetworkChange((type) => {
      if (wasAway && type !== 'none') setFailed(undefined);
      wasAway = type === 'none';
    });
  }, [failed]);
  if (!picture || picture === failed)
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
        setFailed(picture);
        onError?.(event);
      }}
      style={style}
    />
  );
});
export default CachedImage;
