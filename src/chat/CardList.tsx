/*
 * Wraps FlatList with the spacing, pull to refresh and paging shared by the chat lists. The caller
 * supplies the rows, a key and a way to draw each one, plus an element for when there are none.
 */
import type { ReactElement } from 'react';
import { FlatList, RefreshControl } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ListEnd, type NextPage } from '@/design/basics/ListEnd';
import { COLOR } from '@/design/theme/theme';

type Props<Row> = {
  rows: Row[];
  keyOf(row: Row): string;
  draw(row: Row): ReactElement;
  /** Stands in place of the rows while there are none. */
  otherwise: ReactElement;
  refreshing?: boolean;
  /**
   * Without it there is no pull to refresh at all.
   */
  onRefresh?: () => unknown;
  /** Where there are more rows to read. */
  next?: NextPage;
};

/** The list of the inbox and of the three lists of people. */
export function CardList<Row>({ rows, keyOf, draw, otherwise, refreshing = false, onRefresh, next }: Props<Row>) {
  // The bottom inset is added to the padding so that the last card can scroll clear of the system
  // bar.
  const { bottom } = useSafeAreaInsets();
  const aroundRows = { gap: 8, paddingHorizontal: 16, paddingTop: 10, paddingBottom: 30 + bottom };
  return (
    <FlatList
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => draw(item)}
      ListEmptyComponent={otherwise}
      ListFooterComponent={next && rows.length > 0 ? <ListEnd list={next} /> : null}
      refreshControl={
        onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[COLOR.brand]} />
      }
      onEndReached={next?.nextFailed ? undefined : next?.loadMore}
      onEndReachedThreshold={0.5}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      initialNumToRender={12}
      maxToRenderPerBatch={10}
      windowSize={9}
      contentContainerStyle={rows.length > 0 ? aroundRows : { flexGrow: 1 }}
    />
  );
}
