import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, RefreshControl, StyleSheet, Text, View } from 'react-native';
import { LongList } from '@/platform/LongList';
import { SkeletonCards } from '../listings/listingKit';
import { tl } from '../texts/common';
import type { Glyph } from '../theme/icons';
import { useFooterPadding } from '../theme/insets';
import { COLOR, type FontTable, SHADOW, SPACE } from '../theme/theme';
import { useFontStyles } from '../theme/useFontStyles';
import { CollapsingBand } from './CollapsingBand';
import { useQuickReturnBar } from './useQuickReturnBar';

type Props<Item> = {
  /** Search and filters. They give way while the list is read. */
  band: ReactNode;
  /** Keeps the band in view, as while its search is typed into. */
  locked?: boolean;
  pill?: { text: string; icon: Glyph };
  list: {
    items: Item[];
    loading: 'first' | 'more' | null;
    refreshing: boolean;
    hasMore: boolean;
    refresh(): void;
    loadMore(): void;
  };
  /** For what else is read anew when somebody pulls the list down. */
  onRefresh?: () => void;
  renderItem: (item: Item) => ReactElement;
  header?: ReactElement | null;
  /** Takes the list's place where there is nothing in it. */
  empty: ReactElement;
  /** What the list ends with. */
  end?: string;
  add?: { label: string; onPress: () => void };
};

/** A module's screen for looking around: a long list below a band that makes room for it. */
export function BrowseFrame<Item extends { id: string }>({
  band,
  locked,
  pill = { text: tl('qr_search_more'), icon: 'search' },
  list,
  onRefresh,
  renderItem,
  header,
  empty,
  end,
  add,
}: Props<Item>) {
  const styles = useFontStyles(makeStyles);
  const qr = useQuickReturnBar({ locked });
  const bottom = useFooterPadding(22);
  const { items, loading, refreshing, hasMore, refresh, loadMore } = list;

  // Another list brings another `refresh`. Drawn anew it begins at its top, not where an item of the old one has gone.
  const [shown, setShown] = useState({ refresh, key: 0 });
  if (shown.refresh !== refresh) setShown({ refresh, key: shown.key + 1 });
  const { reset } = qr;
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(reset, [shown.key]);

  return (
    <View style={styles.area}>
      <CollapsingBand qr={qr} pillText={pill.text} pillIcon={pill.icon} pillA11y={tl('qr_show_bar')}>
        {band}
      </CollapsingBand>
      <LongList
        key={shown.key}
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderItem(item)}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={header}
        ListEmptyComponent={loading ? <SkeletonCards count={3} /> : empty}
        ListFooterComponent={
          loading === 'more' ? (
            <ActivityIndicator color={COLOR.brand} style={styles.more} />
          ) : items.length > 0 && !hasMore && end ? (
            <Text style={styles.end}>{end}</Text>
          ) : (
            <Gap />
          )
        }
        onEndReached={loadMore}
        onEndReachedThreshold={0.4}
        onScroll={qr.onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => {
              refresh();
              onRefresh?.();
            }}
            colors={[COLOR.brand]}
            tintColor={COLOR.brand}
            progressViewOffset={qr.barH}
          />
        }
        contentContainerStyle={{ paddingTop: qr.barH + 4, paddingBottom: add ? bottom + 64 : bottom }}
      />
      {add && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={add.label}
          onPress={add.onPress}
          style={[styles.add, { bottom }]}
        >
          <Ionicons name="add" size={30} color={COLOR.onDark} />
        </Pressable>
      )}
    </View>
  );
}

const Gap = () => <View style={{ height: 12 }} />;

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    area: { flex: 1, overflow: 'hidden', backgroundColor: COLOR.bg },
    more: { paddingVertical: SPACE.xl },
    end: {
      padding: SPACE.xl,
      fontSize: font.meta,
      fontWeight: '600',
      color: COLOR.muted,
      textAlign: 'center',
    },
    add: {
      position: 'absolute',
      right: 16,
      width: 58,
      height: 58,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLOR.brand,
      borderRadius: 29,
      ...SHADOW.brand,
    },
  });
