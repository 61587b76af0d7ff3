import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { nameFrom } from '@/design/language/aloud';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { COLOR, moduleTheme, RADIUS } from '@/design/theme/theme';
import { Speak } from '../speech/Speak';
import {
  CARD_HEADLINE,
  CARD_META,
  CARD_TITLE,
  CardFrame,
  CardPill,
  Drawn,
  dotted,
  idOf,
  Marks,
  PhotoCount,
  present,
  SaveGlyph,
  spokenMarks,
} from './cardParts';
import type { ModuleCardInput } from './ModuleCard';

const BADGE: Record<string, string> = { positive: COLOR.success, negative: COLOR.danger, attention: COLOR.brand };

/** The picture on top, the words below. */
export function StackCard<Item>(input: ModuleCardInput<Item>) {
  const { module, title = '', headline, where, textLed, onPress, onSave, isSaved, speakText } = input;
  const item = input.item as Item;
  const { isEasy, tap, scale, fontScale } = useAccessibility();
  const t = useText();
  const { lang } = useLanguage();
  const { accent, dark, tint, shape } = moduleTheme(module);
  const metaParts = [input.distance, input.when];
  const meta = dotted(...metaParts);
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
      label={nameFrom([title, headline, where, input.badge?.text, ...metaParts, ...spokenMarks(input)])}
      onPress={onPress && (() => onPress(item))}
      radius={shape}
      style={[{ minHeight: 2 * tap }, input.horizontal && { width: Math.min(scale(244), 300) }, input.style]}
    >
      {!textLed && <Media {...input} />}
      <Stack gap="xs" pad={isEasy ? 'lg' : 'md'} style={styles.through}>
        <Row gap="md" style={styles.through}>
          <Drawn grow row gap="md">
            {textLed && (
              <IconTile
                name={glyph(module, true)}
                iconSize={isEasy ? 24 : 20}
                color={accent}
                background={tint}
                radius={Math.max(RADIUS.sm - 2, shape - 6)}
              />
            )}
            <Text {...CARD_TITLE} grow>
              {title}
            </Text>
          </Drawn>
          {!large && buttons}
        </Row>
        <Drawn gap="xs">
          {headline ? (
            <Text {...CARD_HEADLINE} color={dark}>
              {headline}
            </Text>
          ) : null}
          {where ? (
            <Text weight={600} tone="body" lines={1}>
              {where}
            </Text>
          ) : null}
          <Marks trust={input.trust} rating={input.rating}>
            {meta ? (
              <Text {...CARD_META} lines={1}>
                {meta}
              </Text>
            ) : null}
          </Marks>
          {facts.length > 0 && (
            <Row wrap gap="sm">
              {facts.map((fact) => (
                <CardPill
                  key={fact}
                  label={fact}
                  color={dark}
                  background={tint}
                  padX={9}
                  padY={3}
                  text={{ weight: 700 }}
                  style={!large && styles.half}
                />
              ))}
            </Row>
          )}
        </Drawn>
        <Row gap="md" style={styles.through}>
          {large && buttons}
          <Drawn grow row justify="flex-end" gap={2}>
            <Text size="label" weight={900} color={dark}>
              {t('details')}
            </Text>
            <Icon name="chevron-forward" size={scale(isEasy ? 18 : 15)} color={dark} />
          </Drawn>
        </Row>
      </Stack>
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
  const { accent, tint, shape } = moduleTheme(module);
  const corners = { borderTopLeftRadius: shape - 1, borderTopRightRadius: shape - 1 };
  const height = Number(mediaHeight);
  const drawn = (
    <Stack center background={tint} style={styles.picture}>
      <Icon name={glyph(module, true)} size={isEasy ? 44 : 34} color={accent} />
    </Stack>
  );
  return (
    <View style={[styles.media, corners, height > 0 ? { height } : { aspectRatio: 1.6 }]}>
      {media ? (
        // It may hold buttons of its own, so it can't let everything through.
        <Tap role="none" pressedStyle={null} onPress={onPress && (() => onPress(item as Item))} style={styles.picture}>
          {media}
        </Tap>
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
        <CardPill
          aria-hidden
          label={badge.text}
          color={COLOR.onDark}
          background={BADGE[badge.tone ?? ''] ?? COLOR.ink}
          padX={9}
          padY={3}
          style={styles.badge}
        />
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
  dimmed: { opacity: 0.45 },
  badge: { position: 'absolute', left: 8, bottom: 8, maxWidth: '70%', pointerEvents: 'none' },
  through: { pointerEvents: 'box-none' },
  half: { maxWidth: '48%' },
});
