/// <reference types="expo/types" />
import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ComponentType, Fragment, useState } from 'react';
import { Screen } from '@/design/basics/Screen';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { RootRoutes } from '@/shared/navigation/routes';

// Every file in areas/ is one page of the gallery under its own name: adding a file is all that it takes.
// A page with a list of its own exports `scrollsItself`: a phone can't scroll one inside another.
const files = require.context('./areas', false, /\.tsx$/);
const areas = files.keys().map((file) => ({
  name: file.replace(/^\.\/|\.tsx$/g, ''),
  page: files<{ default: ComponentType; scrollsItself?: boolean }>(file),
}));

/** Shows the shared widgets as anybody may see them: in either language, app style and text size. */
export function GalleryScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'Gallery'>>();
  const [name, setName] = useState(params?.area);
  const { lang, setLang } = useLanguage();
  const { uiMode, setUiMode, fontScale, setFontScale } = useAccessibility();
  const page = areas.find((area) => area.name === name)?.page;
  const Area = page?.default;
  const Frame = page?.scrollsItself ? Fragment : Scroll;
  return (
    <Screen scroll={false}>
      <Row gap={4} pad={6} background={COLOR.ink}>
        <Choice label="←" onPress={() => setName(undefined)} />
        <Choice label={lang} onPress={() => setLang(lang === 'hi' ? 'en' : 'hi')} />
        <Choice label={uiMode} onPress={() => setUiMode(uiMode === 'easy' ? 'full' : 'easy')} />
        {[1, 1.3, 2].map((scale) => (
          <Choice key={scale} label={`×${scale}`} chosen={scale === fontScale} onPress={() => setFontScale(scale)} />
        ))}
      </Row>
      <Frame key={name}>
        {Area ? (
          <Area />
        ) : (
          <Stack gap={8} pad={12}>
            {areas.map((area) => (
              <Choice key={area.name} label={area.name} onPress={() => setName(area.name)} />
            ))}
          </Stack>
        )}
      </Frame>
    </Screen>
  );
}

type ChoiceProps = { label: string; chosen?: boolean; onPress(): void };

function Choice({ label, chosen, onPress }: ChoiceProps) {
  return (
    <Tap
      center
      least={40}
      padX={8}
      radius={RADIUS.sm}
      background={chosen ? COLOR.brandBorder : COLOR.surface}
      onPress={onPress}
      style={{ flexGrow: 1 }}
    >
      <Text fixed size={14}>
        {label}
      </Text>
    </Tap>
  );
}
