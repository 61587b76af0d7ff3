import { Image, type ImageProps } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  source: { uri: string } | number;
  contentFit?: 'cover' | 'contain';
  /** Shown until the picture is there. */
  placeholder?: { uri: string } | number | null;
  /** How long it takes to appear, in milliseconds. */
  transition?: number;
  cachePolicy?: ImageProps['cachePolicy'];
  /**
   * What the picture belongs to. When the key changes, the old picture disappears at once, not only when the new one
   * has loaded.
   */
  recyclingKey?: string;
  /** Which of several pictures is loaded first. */
  priority?: 'low' | 'high';
  onLoad?: (event: { source: { width: number; height: number } }) => void;
  onError?: (event: unknown) => void;
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
};

/** A picture that the phone keeps. */
export const Picture = (props: PictureProps) => <Image placeholderContentFit={props.contentFit} {...props} />;
