import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { StyleSheet, Text, type TextProps } from 'react-native';

// A browser loads a font when it first draws with it, and the next only for an icon that the one before lacks. The first
// two are made by scripts/icons.mjs.
const fonts: Record<string, string> = {
  startIcons: require('../../assets/startIcons.woff2'),
  icons: require('../../assets/icons.woff2'),
  ionicons: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
};
for (const [name, source] of Object.entries(fonts))
  document.fonts.add(new FontFace(name, `url(${source})`, { display: 'block' }));

type Props = TextProps & { name: keyof typeof glyphs; size?: number; color?: string };

/**
 * Takes the place of the package's component, which brings 60 KB of code for other platforms along. To a screen reader an
 * icon would be a letter that it doesn't know.
 */
export default function Ionicons({ name, size = 12, color, style, ...rest }: Props) {
  return (
    <Text aria-hidden selectable={false} {...rest} style={[{ fontSize: size, color }, style, styles.glyph]}>
      {String.fromCodePoint(glyphs[name] ?? glyphs.help)}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: 'startIcons, icons, ionicons', fontWeight: 'normal', fontStyle: 'normal' },
});
