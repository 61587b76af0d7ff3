import { memo, type ReactNode, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Picture, type PictureProps } from '../platform/Picture';
import { COLOR } from './theme';

type Props = Omit<PictureProps, 'source'> & {
  source?: { uri?: string | null } | number | null;
  /** The older name of `contentFit`, which it overrides. */
  resizeMode?: PictureProps['contentFit'];
  /** Takes the picture's place when there is none or it can't be fetched. */
  fallback?: ReactNode;
};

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
  onError,
  style,
  ...rest
}: Props) {
  const picture = typeof source === 'number' ? source : source?.uri;
  const [failed, setFailed] = useState<typeof picture>();
  if (failed && failed !== picture) setFailed(undefined);
  if (fallback && (!picture || picture === failed)) return fallback;
  if (!picture) return <View style={[{ backgroundColor: COLOR.fill }, style as ViewStyle]} />;
  return (
    <Picture
      {...rest}
      source={typeof picture === 'number' ? picture : { uri: picture }}
      contentFit={resizeMode}
      transition={transition}
      cachePolicy={cachePolicy}
      onError={(event) => {
        setFailed(picture);
        onError?.(event);
      }}
      style={style}
    />
  );
});
export default CachedImage;
