import { StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { nameFrom } from '@/design/language/aloud';
import { ct } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/language/text';
import { CachedImage } from '@/design/media/CachedImage';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { COLOR, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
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

/** A small picture at the left, the words beside it. */
export function RowCard<Item>(input: ModuleCardInput<Item>) {
  const { module, title = '', headline, where, badge, onPress, onSave, speakText } = input;
  const item = input.item as Item;
  const { isEasy, scale, fontScale } = useAccessibility();
  const t = useText();
  const { lang } = useLanguage();
  const { accent, dark, tint, shape } = moduleTheme(module);
  const place = dotted(where, input.distance, input.when);
  const [fact] = present(input.facts ?? []);
  // Large words get the card's whole width.
  const below = fontScale >= 1.3;
  const words = (
    <Drawn gap="xs" style={below && styles.below}>
      <Text {...CARD_TITLE}>{title}</Text>
      {headline ? (
        <Text {...CARD_HEADLINE} color={dark} adjustsFontSizeToFit minimumFontScale={0.8}>
          {headline}
        </Text>
      ) : null}
      {place ? (
        <Row gap={3}>
          {where ? <Icon name="location-outline" size={scale(isEasy ? 15 : 13)} tone="muted" /> : null}
          <Text {...CARD_META} lines={2}>
            {place}
          </Text>
        </Row>
      ) : null}
      <Marks trust={input.trust} rating={input.rating}>
        {fact ? <CardPill label={fact} text={{ weight: 700 }} /> : null}
      </Marks>
    </Drawn>
  );
  return (
    <CardFrame
      label={nameFrom([badge?.text, title, headline, where, input.when, input.distance, ...spokenMarks(input)])}
      hint={t('details')}
      onPress={onPress && (() => onPress(item))}
      radius={shape}
      style={[styles.row, input.style]}
    >
      <Thumbnail {...input} />
      <Stack grow gap="xs" style={styles.through}>
        <Row gap="md" style={styles.through}>
          <Drawn grow align="flex-start">
            {badge?.text ? (
              <CardPill
                label={badge.text}
                icon={badge.icon}
                iconSize={scale(isEasy ? 14 : 12)}
                color={dark}
                background={tint}
                text={{ style: styles.capitals }}
              />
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
        </Row>
        {!below && words}
      </Stack>
      {below && words}
    </CardFrame>
  );
}

function Thumbnail<Item>({ module, item, image, dimMedia, textLed, photoCount }: ModuleCardInput<Item>) {
  const { isEasy } = useAccessibility();
  const { accent, tint, shape } = moduleTheme(module);
  const [side, size] = textLed ? (isEasy ? [64, 30] : [56, 26]) : isEasy ? [120, 40] : [104, 34];
  const drawn = <Icon name={glyph(module, true)} size={size} color={accent} />;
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
          small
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
  through: { pointerEvents: 'box-none' },
  capitals: { textTransform: 'uppercase' },
  below: { width: '100%' },
});
