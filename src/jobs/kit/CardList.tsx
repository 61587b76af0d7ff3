import type { ComponentProps, ReactElement } from 'react';
import { FlatList } from 'react-native';
import { LoadState } from '@/design/basics/LoadState';
import { C, S } from '@/design/theme/jobs';
import type { LoadedItem } from '@/lib/loading/useItem';
import { EmptyState, SkeletonList, useListBottomPadding } from './frames';

type Props<Row> = {
  rows: LoadedItem<Row[]>;
  keyOf: (row: Row) => string;
  card: (row: Row) => ReactElement;
  empty: ComponentProps<typeof EmptyState>;
};

/** A short list of cards that comes in one answer, in all its states. */
export function CardList<Row>({ rows, keyOf, card, empty }: Props<Row>) {
  const paddingBottom = useListBottomPadding();
  return (
    <FlatList
      data={rows.item}
      keyExtractor={keyOf}
      renderItem={({ item }) => card(item)}
      refreshing={rows.refreshing}
      onRefresh={rows.refresh}
      contentContainerStyle={{ flexGrow: 1, padding: S.lg, paddingBottom }}
      ListEmptyComponent={
        <LoadState
          status={rows.status === 'missing' ? 'ready' : rows.status}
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
