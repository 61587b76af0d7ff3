/*
 * Shows tiles in a row that scrolls sideways, under a heading and, where categories differ, chips
 * to filter by. The parent owns the tiles and the loading of more; the shelf itself keeps only the
 * chosen category. Chips are counted from the tiles at hand, so they change as more arrive. `Head`
 * and `End` get the shelf's own props, and both can lead to the whole module.
 */
import { memo, useMemo, useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '../basics/Button';
import { Card } from '../basics/Card';
import { Chip } from '../basics/Chip';
import { IconTile } from '../basics/IconTile';
import { Spinner } from '../basics/Spinner';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { useText } from '../texts/common';
import { useAccessibility } from '../theme/accessibility';
import { glyph } from '../theme/icons';
import { COLOR, type ModuleKey, moduleTheme, RADIUS } from '../theme/theme';
import { FEED_GUTTER } from './FeedKicker';
import { type FeedTile, ShelfTile } from './ShelfTile';

export type { FeedTile };

type Props = {
  moduleKey: ModuleKey;
  title: string;
  subtitle?: string;
  tiles: FeedTile[];
  /** Opens the module, which `moduleName` names for screen readers. */
  onSeeAll?(): void;
  moduleName?: string;
  /** The items have no pictures. */
  textLed?: boolean;
  /**
   * Called near the row's end, but only while `hasMore` is set and `loadingMore` isn't.
   */
  onLoadMore?(): void;
  hasMore?: boolean;
  loadingMore?: boolean;
};

/**
 * The tile width, the snapping and the row's style all use this. If they differed, tiles would
 * stop out of line.
 */
const GAP = 10;
const MOST_CHIPS = 6;

/** The most frequent categories with their counts; none where there is nothing to choose between. */
function chipsOf(tiles: FeedTile[]): [category: string, count: number][] {
  // Tiles without a category are skipped here, though the chip for all still counts them.
  // Categories A, B, B, C give B 2, A 1, C 1: the sort is stable, so equals stay in the order they
  // were met. A single category gives no chips.
  const counts = new Map<string, number>();
  for (const { category } of tiles) if (category) counts.set(category, (counts.get(category) ?? 0) + 1);
  return counts.size < 2 ? [] : [...counts].sort(([, a], [, b]) => b - a).slice(0, MOST_CHIPS);
}

/** A few picked items side by side, above or between others. */
export const FeedShelf = memo(function FeedShelf(props: Props) {
  const { moduleKey, tiles, textLed, onLoadMore, hasMore, loadingMore } = props;
  const t = useText();
  const { isEasy } = useAccessibility();
  const window = useWindowDimensions();
  const row = useRef<FlatList<FeedTile>>(null);
  const chips = useMemo(() => chipsOf(tiles), [tiles]);
  const [chosen, setChosen] = useState<string>();
  // New tiles can drop the chosen category or push it out of the top six. Without this the row
  // would stay filtered with no chip shown as active. React renders again at once, and the
  // condition is false by then.
  if (chosen && !chips.some(([category]) => category === chosen)) setChosen(undefined);
  const perScreen = isEasy ? 1.6 : 2.3;
  // The fraction leaves a part of the next tile in sight. For a window of 390 and 2.3 tiles, 390 -
  // 12 - 2 × 10 = 358, and 358 / 2.3 rounds to 156.
  const width = Math.round((window.width - FEED_GUTTER - GAP * Math.floor(perScreen)) / perScreen);
  // Has to stay below the hooks: their number must not change when tiles come or go.
  if (tiles.length === 0) return null;

  // An undefined category stands for all of them, which is also what `chosen` starts as.
  const chip = (category: string | undefined, count: number) => (
    <Chip
      key={category ?? ''}
      moduleKey={moduleKey}
      label={`${category ?? t('all')} · ${count}`}
      active={category === chosen}
      onPress={() => {
        setChosen(category);
        // The filtered row may be shorter than the old offset, so it starts again from its first
        // tile.
        row.current?.scrollToOffset({ offset: 0 });
      }}
    />
  );
  // The filter only affects what the row shows. Reaching the end of a filtered row still asks for
  // more of everything. It snaps at a tile plus its gap, as 156 + 10 = 166.
  return (
    <Stack gap="sm" padY="sm">
      <Head {...props} />
      {chips.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          {chip(undefined, tiles.length)}
          {chips.map(([category, count]) => chip(category, count))}
        </ScrollView>
      )}
      <FlatList
        ref={row}
        horizontal
        data={chosen ? tiles.filter(({ category }) => category === chosen) : tiles}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ShelfTile tile={item} moduleKey={moduleKey} width={width} textLed={textLed} />}
        ListFooterComponent={<End {...props} width={width} />}
        ListFooterComponentStyle={styles.end}
        onEndReached={() => hasMore && !loadingMore && onLoadMore?.()}
        onEndReachedThreshold={0.6}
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

/**
 * Without `onSeeAll` there is no button. `moduleName` only changes what screen readers hear, not
 * the visible label.
 */
function Head({ moduleKey, title, subtitle, onSeeAll, moduleName }: Props) {
  const t = useText();
  const { isEasy } = useAccessibility();
  const { accent, dark, tint } = moduleTheme(moduleKey);
  return (
    <Row gap="md" padX={FEED_GUTTER}>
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
      {onSeeAll && (
        <Button
          look="text"
          padX={0}
          gap={2}
          color={dark}
          label={t('shelf_see_all')}
          a11y={moduleName && t('shelf_open_module', { module: moduleName })}
          iconRight="chevron-forward"
          iconSize={15}
          text={{ size: 'meta' }}
          onPress={onSeeAll}
        />
      )}
    </Row>
  );
}

/**
 * Counts all loaded tiles, even when a chip filters the row: 12 with more to come reads as "12+".
 * Both widths are shares of a tile's: of 156, the spinner gets 78 and the card 112.
 */
function End({ moduleKey, tiles, onSeeAll, hasMore, loadingMore, width }: Props & { width: number }) {
  const t = useText();
  const { accent, dark, tint } = moduleTheme(moduleKey);
  return (
    <>
      {loadingMore && (
        <Stack style={{ width: Math.round(0.5 * width) }}>
          <Spinner color={accent} />
        </Stack>
      )}
      {/* Of one or two, all are in sight. */}
      {onSeeAll && (tiles.length > 2 || hasMore) && (
        <Card
          center
          radius={RADIUS.md}
          background={tint}
          style={{ width: Math.round(0.72 * width) }}
          onPress={onSeeAll}
        >
          <IconTile name="arrow-forward" color={COLOR.onDark} background={accent} />
          <Text size="meta" weight={800} align="center" color={dark} lines={2}>
            {t('shelf_see_all_n', { n: `${tiles.length}${hasMore ? '+' : ''}` })}
          </Text>
        </Card>
      )}
    </>
  );
}

/**
 * The footer is one child of the row, so the row's gap doesn't reach between its spinner and card.
 * `end` sets that gap itself.
 */
const styles = StyleSheet.create({
  chips: { gap: 7, paddingHorizontal: FEED_GUTTER },
  row: { gap: GAP, paddingHorizontal: FEED_GUTTER },
  end: { flexDirection: 'row', gap: GAP },
});
