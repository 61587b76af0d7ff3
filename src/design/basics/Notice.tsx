import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '../language/language';
import { at, type TextKey } from '../language/text';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS, SPACE } from '../theme/theme';

type Props = {
  icon?: ComponentProps<typeof Ionicons>['name'];
  title: string;
  body: TextKey;
  action?: { label: TextKey; onPress(): void };
};

/** A whole page that says one thing, and what to do about it. */
export function Notice({ icon = 'cloud-offline-outline', title, body, action }: Props) {
  const { lang } = useLanguage();
  const { font, tap } = useAccessibility();
  return (
    <View style={styles.page}>
      <Ionicons name={icon} size={48} color={COLOR.brand} />
      <Text accessibilityRole="header" style={[styles.title, { fontSize: font.h3 }]}>
        {title}
      </Text>
      <Text style={[styles.body, { fontSize: font.title }]}>{at(body, lang)}</Text>
      {action && (
        <Pressable accessibilityRole="button" style={[styles.button, { minHeight: tap }]} onPress={action.onPress}>
          <Text style={[styles.label, { fontSize: font.title }]}>{at(action.label, lang)}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    gap: SPACE.lg,
    backgroundColor: COLOR.bg,
  },
  title: { fontWeight: '800', color: COLOR.ink, textAlign: 'center' },
  body: { color: COLOR.body, textAlign: 'center', maxWidth: 420 },
  button: {
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderRadius: RADIUS.md,
    backgroundColor: COLOR.brandDeep,
  },
  label: { color: COLOR.onDark, fontWeight: '700', textAlign: 'center' },
});
