import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { useLines } from '@/design/basics/useLines';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { at } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { COLOR, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
import { Speak } from '../speech/Speak';
import { CardFrame, Drawn, dotted, idOf, Marks, PhotoCount, present, SaveGlyph, useCardTexts } from './cardParts';
import type { ModuleCardInput } from './ModuleCard';

/** A small picture at the left, the words beside it. */
export function RowCard<Item>(input: ModuleCardInput<Item>) {
  const { module, title = '', headline, where, badge, onPress, onSave, speakText } = input;
  const item = input.item as Item;
  const { isEasy, scale, fontScale } = useAccessibility();
  const { lang } = useLanguage();
  const text = useCardTexts();
  const lines = useLines();
  const { accent, dark, tint, shape } = moduleTheme(module);
  const place = dotted(where, input.distance, input.when);
  const [fact] = present(input.facts ?? []);
  // Large words get the card's whole width.
  const below = fontScale >= 1.3;
  const words = (
    <Drawn style={[styles.words, below && styles.below]}>
      <Text numberOfLines={lines(2)} style={text.title}>
        {title}
      </Text>
      {headline ? (
        <Text
          numberOfLines={lines(1)}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          style={[text.headline, { color: dark }]}
        >
          {headline}
        </Text>
      ) : null}
      {place ? (
        <View style={styles.place}>
          {where ? <Ionicons name="location-outline" size={scale(isEasy ? 15 : 13)} color={COLOR.muted} /> : null}
          <Text numberOfLines={lines(2)} style={text.meta}>
            {place}
          </Text>
        </View>
      ) : null}
      <Marks trust={input.trust} rating={input.rating}>
        {fact ? (
          <View style={styles.fact}>
            <Text numberOfLines={lines(1)} style={[text.chip, { color: COLOR.body }]}>
              {fact}
            </Text>
          </View>
        ) : null}
      </Marks>
    </Drawn>
  );
  return (
    <CardFrame
      label={present([badge?.text, title, headline, where, input.when]).join(', ')}
      hint={at('details', lang)}
      onPress={onPress && (() => onPress(item))}
      radius={shape}
      style={[styles.row, input.style]}
    >
      <Thumbnail {...input} />
      <View style={styles.beside}>
        <View style={styles.top}>
          <Drawn style={styles.badgeSide}>
            {badge?.text ? (
              <View style={[styles.badge, { backgroundColor: tint }]}>
                {badge.icon && <Ionicons name={badge.icon} size={scale(isEasy ? 14 : 12)} color={dark} />}
                <Text numberOfLines={lines(1)} style={[text.badge, styles.capitals, { color: dark }]}>
                  {badge.text}
                </Text>
              </View>
            ) : null}
          </Drawn>
          <Speak
            text={speakText}
            color={accent}
            tint={tint}
            accessibilityLabel={`${ct('a11y_read_aloud', lang)}: ${title}`}
          />
          {onSave && (
            <SaveGlyph saved={input.isSaved} color={accent} size={isEasy ? 22 : 19} onPress={() => onSave(item)} />
          )}
        </View>
        {!below && words}
      </View>
      {below && words}
    </CardFrame>
  );
}

function Thumbnail<Item>({ module, item, image, dimMedia, textLed, photoCount }: ModuleCardInput<Item>) {
  const { isEasy } = useAccessibility();
  const { accent, tint, shape } = moduleTheme(module);
  const [side, size] = textLed ? (isEasy ? [64, 30] : [56, 26]) : isEasy ? [120, 40] : [104, 34];
  const drawn = <Ionicons name={glyph(module, true)} size={size} color={accent} />;
  return (
    <Drawn
      style={[
        styles.thumbnail,
        { width: side, height: side, borderRadius: Math.max(RADIUS.sm, shape - 4), backgroundColor: tint },
      ]}
    >
      {textLed ? (
        drawn
      ) : (
        <CachedImage
          source={{ uri: image }}
          recyclingKey={idOf(item)}
          fallback={drawn}
          style={[styles.picture, dimMedia && styles.dimmed]}
        />
      )}
      <PhotoCount count={photoCount} iconSize={isEasy ? 12 : 10} color={COLOR.scrim} />
    </Drawn>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md, padding: SPACE.md },
  thumbnail: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  dimmed: { opacity: 0.45 },
  beside: { pointerEvents: 'box-none', flex: 1, gap: SPACE.xs },
  top: { pointerEvents: 'box-none', flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  badgeSide: { flex: 1, alignItems: 'flex-start' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: RADIUS.chip,
  },
  capitals: { textTransform: 'uppercase' },
  below: { width: '100%' },
  words: { gap: SPACE.xs },
  place: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  fact: {
    flexShrink: 1,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: RADIUS.chip,
    backgroundColor: COLOR.fill,
  },
});
