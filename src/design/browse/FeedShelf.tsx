import { memo } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import { Card } from '../basics/Card';
import { Icon } from '../basics/Icon';
import { IconTile } from '../basics/IconTile';
import { Pill } from '../basics/Pill';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { CachedImage } from '../media/CachedImage';
import { useAccessibility } from '../theme/accessibility';
import { type Glyph, glyph } from '../theme/icons';
import { COLOR, type ModuleKey, moduleTheme, RADIUS } from '../theme/theme';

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
  const { isEasy } = useAccessibility();
  const window = useWindowDimensions();
  const { accent, tint } = moduleTheme(moduleKey);
  const perScreen = isEasy ? 1.6 : 2.3;
  const width = Math.round((window.width - GUTTER - GAP * Math.floor(perScreen)) / perScreen);
  if (tiles.length === 0) return null;
  return (
    <Stack gap="md" padY="md">
      <Row gap="md" padX={GUTTER}>
        <IconTile
          name={glyph(moduleKey, true)}
          size={32}
          iconSize={isEasy ? 18 : 16}
          radius={10}
          color={accent}
          background={tint}
        />
        <Stack grow>
          <Text heading size="title" weight={900}>
            {title}
          </Text>
          {subtitle ? (
            <Text size="label" tone="muted">
              {subtitle}
            </Text>
          ) : null}
        </Stack>
      </Row>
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
    </Stack>
  );
});

const Tile = memo(function Tile({ tile, moduleKey, width }: { tile: FeedTile; moduleKey: ModuleKey; width: number }) {
  const { isEasy } = useAccessibility();
  const { accent, tint } = moduleTheme(moduleKey);
  const { id, image, icon = glyph(moduleKey, true), tag, title, meta, onPress } = tile;
  const picture = { width, height: Math.round(0.75 * width) };
  return (
    <Card
      pad={0}
      gap={0}
      radius={RADIUS.md}
      label={[tag?.text, title, meta].filter(Boolean).join(', ')}
      onPress={onPress}
      style={{ width, overflow: 'hidden' }}
    >
      <CachedImage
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
          style={styles.tag}
        />
      )}
      <Stack gap={2} pad="md">
        <Text weight={800} leading={1.4} lines={2}>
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

const styles = StyleSheet.create({
  row: { gap: GAP, paddingHorizontal: GUTTER },
  tag: { position: 'absolute', top: 6, left: 6, maxWidth: '88%' },
  capitals: { textTransform: 'uppercase' },
});
