import { Fragment, type ReactElement } from 'react';
import { View } from 'react-native';
import { ListEnd } from '@/design/basics/ListEnd';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { useFooterPadding } from '@/design/theme/insets';
import { SPACE } from '@/design/theme/theme';
import type { PagedList } from '@/lib/loading/usePagedList';
import { LongList } from '@/platform/LongList';

type Props<Row extends { id: string }> = Pick<LoadStateProps, 'color' | 'skeleton' | 'empty'> & {
  list: Omit<PagedList<Row>, 'change' | 'prepend'>;
  refresh(): void;
  draw(row: Row): ReactElement;
};

/** The cards of one tab of somebody's deals, read on near their end. */
export function DealRows<Row extends { id: string }>({ list, refresh, draw, ...looks }: Props<Row>) {
  const paddingBottom = useFooterPadding();
  return (
    <LongList
      data={list.items}
      keyExtractor={({ id }) => id}
      // A card holds what is being done about its own deal, so none is used again for the next.
      renderItem={({ item }) => <Fragment key={item.id}>{draw(item)}</Fragment>}
      ItemSeparatorComponent={Gap}
      ListEmptyComponent={<LoadState {...looks} status={list.status} error={list.error} onRetry={list.reload} />}
      ListFooterComponent={<ListEnd list={list} color={looks.color} />}
      refreshing={list.refreshing}
      onRefresh={refresh}
      onEndReached={list.onEnd}
      onEndReachedThreshold={0.5}
      maintainVisibleContentPosition={{ disabled: true }}
      // Cards without a button are scrolled by the keyboard too.
      tabIndex={0}
      contentContainerStyle={{ padding: SPACE.md, paddingBottom }}
    />
  );
}

const Gap = () => <View style={{ height: SPACE.md }} />;
