import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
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

const BADGE: Record<string, string> = { positive: COLOR.success, negative: COLOR.danger, attention: COLOR.brand };

/** The picture on top, the words below. */
export function StackCard<Item>(input: ModuleCardInput<Item>) {
  const { module, title = '', headline, where, textLed, onPress, onSave, isSaved, speakText } = input;
  const item = input.item as Item;
  const { isEasy, tap, scale, fontScale } = useAccessibility();
  const { lang } = useLanguage();
  const text = useCardTexts();
  const lines = useLines();
  const { accent, dark, tint, shape } = moduleTheme(module);
  const meta = dotted(input.distance, input.when);
  const facts = present(input.facts ?? []).slice(0, 2);
  // Large words need the whole width: the buttons go below.
  const large = fontScale >= 1.3;
  const buttons = (
    <>
      <Speak
        text={speakText}
        color={accent}
        tint={tint}
        accessibilityLabel={`${ct('a11y_read_aloud', lang)}: ${title}`}
      />
      {textLed && onSave && (
        <SaveGlyph saved={isSaved} color={accent} size={isEasy ? 22 : 19} onPress={() => onSave(item)} />
      )}
    </>
  );
  return (
    <CardFrame
      label={present([title, headline, where]).join(', ')}
      onPress={onPress && (() => onPress(item))}
      radius={shape}
      style={[{ minHeight: 2 * tap }, input.horizontal && { width: Math.min(scale(244), 300) }, input.style]}
    >
      {!textLed && <Media {...input} />}
      <View style={[styles.body, { padding: isEasy ? SPACE.lg : SPACE.md }]}>
        <View style={styles.line}>
          <Drawn style={styles.name}>
            {textLed && (
              <View style={[styles.tile, { backgroundColor: tint, borderRadius: Math.max(RADIUS.sm - 2, shape - 6) }]}>
                <Ionicons name={glyph(module, true)} size={isEasy ? 24 : 20} color={accent} />
              </View>
            )}
            <Text numberOfLines={lines(2)} style={[text.title, styles.title]}>
              {title}
            </Text>
          </Drawn>
          {!large && buttons}
        </View>
        <Drawn style={styles.rest}>
          {headline ? (
            <Text numberOfLines={lines(1)} style={[text.headline, { color: dark }]}>
              {headline}
            </Text>
          ) : null}
          {where ? (
            <Text numberOfLines={lines(1)} style={text.where}>
              {where}
            </Text>
          ) : null}
          <Marks trust={input.trust} rating={input.rating}>
            {meta ? (
              <Text numberOfLines={lines(1)} style={text.meta}>
                {meta}
              </Text>
            ) : null}
          </Marks>
          {facts.length > 0 && (
            <View style={styles.facts}>
              {facts.map((fact) => (
                <View key={fact} style={[styles.fact, { backgroundColor: tint, maxWidth: large ? '100%' : '48%' }]}>
                  <Text numberOfLines={lines(1)} style={[text.chip, { color: dark }]}>
                    {fact}
                  </Text>
                </View>
              ))}
            </View>
          )}
        </Drawn>
        <View style={styles.line}>
          {large && buttons}
          <Drawn style={styles.details}>
            <Text style={[text.details, { color: dark }]}>{at('details', lang)}</Text>
            <Ionicons name="chevron-forward" size={scale(isEasy ? 18 : 15)} color={dark} />
          </Drawn>
        </View>
      </View>
    </CardFrame>
  );
}

function Media<Item>({
  module,
  item,
  image,
  media,
  mediaHeight,
  dimMedia,
  badge,
  photoCount,
  onPress,
  onSave,
  isSaved,
}: ModuleCardInput<Item>) {
  const { isEasy } = useAccessibility();
  const text = useCardTexts();
  const lines = useLines();
  const { accent, tint, shape } = moduleTheme(module);
  const corners = { borderTopLeftRadius: shape - 1, borderTopRightRadius: shape - 1 };
  const height = Number(mediaHeight);
  const drawn = (
    <View style={[styles.picture, styles.glyph, { backgroundColor: tint }]}>
      <Ionicons name={glyph(module, true)} size={isEasy ? 44 : 34} color={accent} />
    </View>
  );
  return (
    <View style={[styles.media, corners, height > 0 ? { height } : { aspectRatio: 1.6 }]}>
      {media ? (
        // It may hold buttons of its own, so it can't let everything through.
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={onPress && (() => onPress(item as Item))}
          style={styles.picture}
        >
          {media}
        </Pressable>
      ) : (
        <Drawn style={styles.picture}>
          <CachedImage
            source={{ uri: image }}
            recyclingKey={idOf(item)}
            fallback={drawn}
            style={[styles.picture, dimMedia && styles.dimmed]}
          />
        </Drawn>
      )}
      {badge?.text ? (
        <Drawn style={[styles.badge, { backgroundColor: BADGE[badge.tone ?? ''] ?? COLOR.ink }]}>
          <Text numberOfLines={lines(1)} style={[text.badge, { color: COLOR.onDark }]}>
            {badge.text}
          </Text>
        </Drawn>
      ) : null}
      <PhotoCount count={photoCount} iconSize={isEasy ? 13 : 11} color={COLOR.ink} />
      {onSave && (
        <SaveGlyph
          onPicture
          saved={isSaved}
          color={accent}
          size={isEasy ? 22 : 18}
          onPress={() => onSave(item as Item)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  media: { pointerEvents: 'box-none', width: '100%', backgroundColor: COLOR.fill, overflow: 'hidden' },
  picture: { position: 'absolute', inset: 0 },
  glyph: { alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.45 },
  badge: {
    position: 'absolute',
    left: 8,
    bottom: 8,
    maxWidth: '70%',
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderRadius: RADIUS.chip,
  },
  body: { pointerEvents: 'box-none', gap: SPACE.xs },
  line: { pointerEvents: 'box-none', flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
  rest: { gap: SPACE.xs },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  fact: { paddingHorizontal: 9, paddingVertical: 3, borderRadius: RADIUS.chip },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 2 },
});
