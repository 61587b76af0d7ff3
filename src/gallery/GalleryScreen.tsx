/// <reference types="expo/types" />
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { RootRoutes } from '@/shared/navigation/routes';

// Every file in areas/ is one page of the gallery under its own name: adding a file is all that it takes.
const files = require.context('./areas', false, /\.tsx$/);
const areas = files.keys().map((file) => ({
  name: file.replace(/^\.\/|\.tsx$/g, ''),
  Area: files<{ default: ComponentType }>(file).default,
}));

/** Shows the shared widgets as anybody may see them: in either language, app style and text size. */
export function GalleryScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'Gallery'>>();
  const [name, setName] = useState(params?.area);
  const { lang, setLang } = useLanguage();
  const { uiMode, setUiMode, fontScale, setFontScale } = useAccessibility();
  const { top } = useSafeAreaInsets();
  const Area = areas.find((area) => area.name === name)?.Area;
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.bar}>
        <Choice label="←" onPress={() => setName(undefined)} />
        <Choice label={lang} onPress={() => setLang(lang === 'hi' ? 'en' : 'hi')} />
        <Choice label={uiMode} onPress={() => setUiMode(uiMode === 'easy' ? 'full' : 'easy')} />
        {[1, 1.3, 2].map((scale) => (
          <Choice key={scale} label={`×${scale}`} chosen={scale === fontScale} onPress={() => setFontScale(scale)} />
        ))}
      </View>
      <ScrollView key={name} keyboardShouldPersistTaps="handled">
        {Area ? (
          <Area />
        ) : (
          <View style={styles.areas}>
            {areas.map((area) => (
              <Choice key={area.name} label={area.name} onPress={() => setName(area.name)} />
            ))}
          </View>
        )}
      </ScrollView>
    </View>
  );
}

type ChoiceProps = { label: string; chosen?: boolean; onPress(): void };

function Choice({ label, chosen, onPress }: ChoiceProps) {
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={[styles.choice, chosen && styles.chosen]}>
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.bg },
  bar: { flexDirection: 'row', gap: 4, padding: 6, backgroundColor: COLOR.ink },
  areas: { gap: 8, padding: 12 },
  choice: {
    flexGrow: 1,
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: RADIUS.sm,
    backgroundColor: COLOR.surface,
  },
  chosen: { backgroundColor: COLOR.brandBorder },
  label: { textAlign: 'center', color: COLOR.ink },
});
