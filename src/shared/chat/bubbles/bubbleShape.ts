import type { ViewStyle } from 'react-native';

/** Rounded, with a sharper lower corner on the sender's side. */
export const bubbleShape = (isMine: boolean): ViewStyle => ({
  paddingHorizontal: 11,
  paddingVertical: 7,
  borderRadius: 16,
  [isMine ? 'borderBottomRightRadius' : 'borderBottomLeftRadius']: 4,
});

export const onSendersSide = (isMine: boolean, maxWidth: `${number}%`): ViewStyle => ({
  maxWidth,
  alignSelf: isMine ? 'flex-end' : 'flex-start',
});

export const ITALIC = { fontStyle: 'italic' } as const;
