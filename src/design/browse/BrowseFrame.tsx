import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { RefreshControl, View } from 'react-native';
import { LongList } from '@/platform/LongList';
import { ListEnd, type NextPage } from '../basics/ListEnd';
import { Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { tl } from '../texts/common';
import type { Glyph } from '../theme/icons';
import { useFooterPadding } from '../theme/insets';
import { COLOR, SPACE } from '../theme/theme';
import { AddButton, type AddButtonProps } from './AddButton';
import { CollapsingBand } from './CollapsingBand';
import { useQuickReturnBar } from './useQuickReturnBar';

export type BrowseFrameProps<Item> = {
  /** Search and filters. They give way while the list is read. */
  band: ReactNode;
  /** Keeps the band in view, as while its search is typed into. */
  locked?: boolean;
  pill?: { text: string; icon: Glyph };
  list: NextPage & { items: Item[]; refreshing: boolean; hasMore: boolean; refresh(): void; onEnd(): void };
  /** Reloads what else the screen shows when somebody pulls the list down. */
  onRefresh?: () => void;
  renderItem: (item: Item) => ReactElement;
  header?: ReactElement | null;
  /** Stands in the list's place while it has no rows: a `LoadState`. */
  empty: ReactElement;
  /** What the list ends with. */
  end?: string | ReactElement;
  add?: AddButtonProps;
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
}: BrowseFrameProps<Item>) {
  const qr = useQuickReturnBar({ locked });
  const bottom = useFooterPadding(22);
  const { items, refreshing, hasMore, refresh } = list;

  // Another list has another `refresh`. It is remounted, to start at its top and not where the old one was.
  const [shown, setShown] = useState({ refresh, key: 0 });
  if (shown.refresh !== refresh) setShown({ refresh, key: shown.key + 1 });
  const { reset } = qr;
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(reset, [shown.key]);

  return (
    <Stack grow background={COLOR.bg} style={{ overflow: 'hidden' }}>
      <CollapsingBand qr={qr} pillText={pill.text} pillIcon={pill.icon} pillA11y={tl('qr_show_bar')}>
        {band}
      </CollapsingBand>
      <LongList
        key={shown.key}
        style={qr.listStyle}
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderItem(item)}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
        ListFooterComponent={
          items.length > 0 && hasMore ? (
            <ListEnd list={list} />
          ) : items.length === 0 || !end ? (
            <Gap />
          ) : typeof end === 'string' ? (
            <Text size="meta" weight={600} tone="muted" align="center" style={{ padding: SPACE.xl }}>
              {end}
            </Text>
          ) : (
            end
          )
        }
        onEndReached={list.onEnd}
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
      {add && <AddButton {...add} />}
    </Stack>
  );
}

const Gap = () => <View style={{ height: 12 }} />;
