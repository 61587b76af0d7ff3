import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useLines } from '../basics/useLines';
import { CachedImage } from '../media/CachedImage';
import { roundTo, useAccessibility } from '../theme/accessibility';
import { type Glyph, glyph } from '../theme/icons';
import { COLOR, type FontTable, type ModuleKey, moduleTheme, RADIUS, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';

export type FeedTile = {
  id: string;
  image?: string | null;
  icon?: Glyph;
  tag?: { icon: Glyph; text: string };
  title: string;
  meta?: string;
  onPress: () => void;
};

type Props = { moduleKey: ModuleKey; title: string; subtitle?: string; tiles: FeedTile[] };

const GUTTER = 12;
const GAP = 10;

/** A few picked items side by side, above or between others. */
export const FeedShelf = memo(function FeedShelf({ moduleKey, title, subtitle, tiles }: Props) {
  const styles = useFontStyles(makeStyles);
  const { isEasy } = useAccessibility();
  const window = useWindowDimensions();
  const { accent, tint } = moduleTheme(moduleKey);
  const perScreen = isEasy ? 1.6 : 2.3;
  const width = Math.round((window.width - GUTTER - GAP * Math.floor(perScreen)) / perScreen);
  if (tiles.length === 0) return null;
  return (
    <View style={styles.shelf}>
      <View style={styles.head}>
        <View style={[styles.mark, { backgroundColor: tint }]}>
          <Ionicons name={glyph(moduleKey, true)} size={isEasy ? 18 : 16} color={accent} />
        </View>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
        </View>
      </View>
      <FlatList
        horizontal
        data={tiles}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Tile tile={item} moduleKey={moduleKey} width={width} />}
        initialNumToRender={4}
        windowSize={7}
        snapToInterval={width + GAP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      />
    </View>
  );
});

const Tile = memo(function Tile({ tile, moduleKey, width }: { tile: FeedTile; moduleKey: ModuleKey; width: number }) {
  const styles = useFontStyles(makeStyles);
  const lines = useLines();
  const { isEasy } = useAccessibility();
  const { accent, tint } = moduleTheme(moduleKey);
  const { id, image, icon = glyph(moduleKey, true), tag, title, meta, onPress } = tile;
  const picture = { width, height: Math.round(0.75 * width) };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[tag?.text, title, meta].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.tile, { width }]}
    >
      <CachedImage
        source={{ uri: image }}
        recyclingKey={id}
        style={picture}
        fallback={
          <View style={[picture, styles.glyph, { backgroundColor: tint }]}>
            <Ionicons name={icon} size={isEasy ? 38 : 32} color={accent} />
          </View>
        }
      />
      {tag && (
        <View style={styles.tag}>
          <Ionicons name={tag.icon} size={isEasy ? 12 : 10} color={COLOR.onDark} />
          <Text numberOfLines={1} style={styles.tagText}>
            {tag.text}
          </Text>
        </View>
      )}
      <View style={styles.words}>
        <Text numberOfLines={lines(2)} style={styles.name}>
          {title}
        </Text>
        {meta ? (
          <Text numberOfLines={lines(1)} style={styles.meta}>
            {meta}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
});

function makeStyles(font: FontTable) {
  const micro = font.micro ?? font.label;
  return StyleSheet.create({
    shelf: { gap: SPACE.md, paddingVertical: SPACE.md },
    head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingHorizontal: GUTTER },
    mark: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
    texts: { flex: 1 },
    title: { fontSize: font.title, fontWeight: '900', color: COLOR.ink },
    subtitle: { fontSize: font.label, color: COLOR.muted },
    row: { gap: GAP, paddingHorizontal: GUTTER },

    tile: {
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.line,
      borderRadius: RADIUS.md,
      overflow: 'hidden',
    },
    glyph: { alignItems: 'center', justifyContent: 'center' },
    tag: {
      position: 'absolute',
      top: 6,
      left: 6,
      maxWidth: '88%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xs,
      paddingHorizontal: 7,
      paddingVertical: 2,
      backgroundColor: COLOR.ink,
      borderRadius: RADIUS.chip,
    },
    tagText: { flexShrink: 1, fontSize: micro, fontWeight: '800', color: COLOR.onDark, textTransform: 'uppercase' },
    words: { gap: 2, padding: SPACE.md },
    name: { fontSize: font.body, lineHeight: roundTo(0, font.body * 1.4), fontWeight: '800', color: COLOR.ink },
    meta: { fontSize: font.label, lineHeight: roundTo(0, font.label * 1.4), color: COLOR.muted },
  });
}
