import { Text } from 'react-native';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR } from '@/design/theme/theme';

export function FormHeading({ text }: { text: string }) {
  const { font } = useAccessibility();
  return (
    <Text accessibilityRole="header" style={{ fontSize: font.h3, fontWeight: '900', color: COLOR.ink }}>
      {text}
    </Text>
  );
}
