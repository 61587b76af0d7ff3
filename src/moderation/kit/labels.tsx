import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { HI, T } from '@/design/theme/moderation';
import { ModText } from './ModText';

type Props = { children?: ReactNode; style?: StyleProp<TextStyle>; color?: string };

const CAPITALS: TextStyle = { textTransform: 'uppercase' };
// Spacing tears Devanagari's head line apart, and its marks need more height.
const DEVANAGARI: TextStyle = { letterSpacing: 0, lineHeight: 16 };

export function Micro({ children, style, color }: Props) {
  const { lang } = useLanguage();
  if (children == null || children === '') return null;
  return (
    <ModText style={[T.micro, lang === 'hi' ? DEVANAGARI : CAPITALS, !!color && { color }, style]}>{children}</ModText>
  );
}

export function Hindi({ children, style, color, numberOfLines }: Props & { numberOfLines?: number }) {
  if (!children) return null;
  return (
    <ModText accessibilityLanguage="hi-IN" numberOfLines={numberOfLines} style={[HI, !!color && { color }, style]}>
      {children}
    </ModText>
  );
}

/** The Hindi beside English words. Where those are shown in Hindi too, it would only repeat them. */
export function Twin({ children }: { children?: string }) {
  return useLanguage().lang === 'hi' ? null : <Hindi numberOfLines={1}>{children}</Hindi>;
}
