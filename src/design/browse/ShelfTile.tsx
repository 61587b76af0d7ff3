/*
 * Draws one item of a feed as a card of fixed width, with a top part and the item's words below
 * it. The top is a picture with badges laid over it, or a plain strip with an icon where `textLed`
 * is set. Both tops get the same props as the tile. The card carries one spoken name, joined from
 * the words, and one press for the whole surface.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../basics/Card';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Pill } from '../basics/Pill';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { nameFrom } from '../language/aloud';
import { CachedImage } from '../media/CachedImage';
import { useAccessibility } from '../theme/accessibility';
import { type Glyph, glyph } from '../theme/icons';
import { COLOR, type ModuleKey, moduleTheme, RADIUS } from '../theme/theme';

export type FeedTile = {
  id: string;
  image?: string | null;
  /**
   * Over a picture tile it is only the fallback's icon, while the strip draws it each time.
   * Without one, the module's own icon is used.
   */
  icon?: Glyph;
  tag?: { icon: Glyph; text: string } | null;
  /** The day of the month, above its short name. */
  date?: { top: string; bottom: string } | null;
  /** Of photos; shown when there are several. */
  count?: number;
  category?: string | null;
  /** The price or the pay. */
  headline?: string | null;
  title: string;
  meta?: string;
  onPress: () => void;
};

/**
 * `width` also sets the picture's height. `textLed` swaps the picture for the strip and gives the
 * title three lines instead of two.
 */
type Props = { tile: FeedTile; moduleKey: ModuleKey; width: number; textLed?: boolean };

/**
 * `memo` compares props by identity, so a tile object built anew on each render of the list draws
 * the card again even if its content is equal.
 */
export const ShelfTile = memo(function ShelfTile(props: Props) {
  const { tile, moduleKey, width, textLed } = props;
  const { tag, date, category, headline, title, meta, onPress } = tile;
  // A top of "12" and a bottom of "Mar" are read as "12 Mar". Without a date this stays empty and
  // adds no words.
  const day = date && `${date.top} ${date.bottom}`;
  // The order is the one in which the tile is read from top to bottom. The number of photos is
  // left out, and its badge is hidden from screen readers too.
  const words = [tag?.text, day, category, headline, title, meta];
  return (
    <Card
      pad={0}
      gap={0}
      radius={RADIUS.md}
      label={nameFrom(words)}
      onPress={onPress}
      style={{ width, overflow: 'hidden' }}
    >
      {textLed ? <Strip {...props} /> : <Cover {...props} />}
      <Stack gap={2} pad="md">
        {category ? (
          <Text size="micro" weight={700} color={moduleTheme(moduleKey).dark} lines={1}>
            {category}
          </Text>
        ) : null}
        {headline ? (
          <Text size={14} weight={900}>
            {headline}
          </Text>
        ) : null}
        <Text weight={800} leading={1.4} lines={textLed ? 3 : 2}>
          {title}
        </Text>
        {meta ? (
          <Text size="label" leading={1.4} tone="muted" lines={1}>
            {meta}
          </Text>
        ) : null}
      </Stack>
    </Card>
  );
});

/** Stands in the picture's place for items that never have one. */
function Strip({ tile: { icon, tag }, moduleKey }: Props) {
  const { isEasy } = useAccessibility();
  // Only the tag's text is drawn in the strip. The tag's own icon appears on the picture's badge
  // alone.
  const { accent, dark, tint } = moduleTheme(moduleKey);
  return (
    <Row gap="sm" pad="md" background={tint}>
      <IconTile
        name={icon ?? glyph(moduleKey, true)}
        size={32}
        iconSize={isEasy ? 20 : 18}
        radius={10}
        color={accent}
        background={COLOR.surface}
      />
      <Text shrink size="micro" weight={800} color={dark} numberOfLines={1} style={styles.capitals}>
        {tag?.text}
      </Text>
    </Row>
  );
}

function Cover({ tile, moduleKey, width }: Props) {
  const { isEasy } = useAccessibility();
  const { accent, dark, tint } = moduleTheme(moduleKey);
  // The defaults stand in for undefined only. A missing count becomes 0 and, like a count of 1,
  // shows no badge.
  const { id, image, icon = glyph(moduleKey, true), tag, date, count = 0 } = tile;
  // The picture and its fallback share this box, so the words below keep their place whichever is
  // shown. A width of 160 gives a height of 120, and the photo count then starts at 92, which is
  // 28 above the lower edge.
  const picture = { width, height: Math.round(0.75 * width) };
  return (
    <>
      <CachedImage
        small
        source={{ uri: image }}
        recyclingKey={id}
        style={picture}
        fallback={
          <Stack center background={tint} style={picture}>
            <Icon name={icon} size={isEasy ? 38 : 32} color={accent} />
          </Stack>
        }
      />
      {tag && (
        <Pill
          label={tag.text}
          icon={tag.icon}
          iconSize={isEasy ? 12 : 10}
          color={COLOR.onDark}
          background={COLOR.ink}
          padX={7}
          padY={2}
          text={{ size: 'micro', numberOfLines: 1, style: styles.capitals }}
          style={[styles.tag, date && { maxWidth: width - 56 }]}
        />
      )}
      {date && (
        <Stack center padX="sm" padY={2} radius={8} background={COLOR.surface} style={styles.date}>
          <Text size="title" weight={900}>
            {date.top}
          </Text>
          <Text size="micro" weight={800} color={dark} style={styles.capitals}>
            {date.bottom}
          </Text>
        </Stack>
      )}
      {count > 1 && (
        <Pill
          aria-hidden
          label={count}
          icon="images"
          iconSize={11}
          color={COLOR.onDark}
          background={COLOR.ink}
          text={{ size: 'micro' }}
          style={{ position: 'absolute', right: 6, top: picture.height - 28 }}
        />
      )}
    </>
  );
}

/**
 * Tag and date share the top edge. On a tile 160 wide the tag may take 88%, about 141, but beside
 * a date it is held to 160 - 56 = 104. It then ends at 110, which leaves 44 for the date before
 * its own margin of 6.
 */
const styles = StyleSheet.create({
  tag: { position: 'absolute', top: 6, left: 6, maxWidth: '88%' },
  date: { position: 'absolute', top: 6, right: 6 },
  capitals: { textTransform: 'uppercase' },
});
