import { View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture';

/** A bundled picture is a number on a phone only: for a browser the bundler gives its address too. */
const addressOf = (source: PictureProps['source']) => (source as { uri: string }).uri;

/** A browser keeps pictures by itself. In a long list its own element is drawn in half the time of the package's. */
export function Picture({
  source,
  contentFit = 'cover',
  placeholder,
  transition = 0,
  cachePolicy: _,
  recyclingKey,
  priority,
  onLoad,
  onError,
  accessibilityLabel = '',
  style,
  ...rest
}: PictureProps) {
  return (
    <View {...rest} style={[{ overflow: 'hidden' }, style as ViewStyle]}>
      <img
        key={recyclingKey}
        src={addressOf(source)}
        alt={accessibilityLabel}
        loading={priority ? 'eager' : 'lazy'}
        fetchPriority={priority}
        decoding="async"
        draggable={false}
        onLoad={({ currentTarget: image }) => {
          image.animate({ opacity: [0] }, transition);
          onLoad?.({ source: { width: image.naturalWidth, height: image.naturalHeight } });
        }}
        onError={onError}
        style={{
          position: 'absolute',
          inset: 0,
          width: '100%',
          height: '100%',
          objectFit: contentFit,
          background: placeholder ? `url("${addressOf(placeholder)}") center / ${contentFit} no-repeat` : undefined,
        }}
      />
    </View>
  );
}
