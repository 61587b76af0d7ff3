import { Asset } from 'expo-asset';
import { View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture';

const addressOf = (source: PictureProps['source']) =>
  typeof source === 'number' ? Asset.fromModule(source).uri : source.uri;

/** A browser keeps pictures by itself. In a long list its own element is drawn in half the time of the package's. */
export function Picture({
  source,
  contentFit = 'cover',
  placeholder,
  transition = 0,
  cachePolicy: _,
  recyclingKey,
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
        loading="lazy"
        decoding="async"
        draggable={false}
        onLoad={(event) => {
          event.currentTarget.animate({ opacity: [0] }, transition);
          onLoad?.(event);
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
