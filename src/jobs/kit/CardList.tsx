import type { ComponentProps, ReactElement } from 'react';
import { FlatList } from 'react-native';
import { ListEnd } from '@/design/basics/ListEnd';
import { LoadState } from '@/design/basics/LoadState';
import { C, S } from '@/design/theme/jobs';
import type { PagedList } from '@/lib/loading/usePagedList';
import { EmptyState, SkeletonList, useListBottomPadding } from './frames';

type Props<Row extends { id: string }> = {
  rows: PagedList<Row>;
  card: (row: Row) => ReactElement;
  empty: ComponentProps<typeof EmptyState>;
};

/** A list of cards in all its states. It reads on as somebody scrolls. */
export function CardList<Row extends { id: string }>({ rows, card, empty }: Props<Row>) {
  const paddingBottom = useListBottomPadding();
  return (
    <FlatList
      data={rows.items}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => card(item)}
      refreshing={rows.refreshing}
      onRefresh={rows.refresh}
      onEndReached={rows.onEnd}
      ListFooterComponent={<ListEnd list={rows} color={C.primaryDark} />}
      contentContainerStyle={{ flexGrow: 1, padding: S.lg, paddingBottom }}
      ListEmptyComponent={
        <LoadState
          status={rows.status === 'empty' ? 'ready' : rows.status}
          error={rows.error}
          onRetry={rows.reload}
          color={C.primaryDark}
          skeleton={<SkeletonList />}
        >
          <EmptyState {...empty} />
        </LoadState>
      }
    />
  );
}
