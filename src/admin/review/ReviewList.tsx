import type { ReactElement, ReactNode } from 'react';
import { FlatList } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { LAYOUT, S } from '@/design/theme/admin';
import { useSheetInset } from '@/design/theme/insets';
import { EmptyLine } from '../kit/AdminText';
import { Skeleton } from '../kit/EmptyState';
import { LoadError, LoadMore } from '../kit/Loaded';
import type { Next } from '../kit/useQueue';

type Props<Item> = {
  of: { status: string; error: unknown; refreshing: boolean; reload(): unknown; refresh(): unknown } & Partial<Next> & {
      /** Of a queue, which is read on as somebody comes to its end. */
      onEnd?(): unknown;
    };
  items: readonly Item[] | null | undefined;
  draw(item: Item): ReactElement;
  keyOf?(item: Item): string;
  /** The filters. They scroll away with the list. */
  header: ReactNode;
  empty: ReactElement;
  footer?: ReactElement | null;
  /** The title above the error of a failed read. */
  failed: string;
};

/** A list of cards that is drawn lazily and can be pulled down. A failed read never looks like an empty list. */
export function ReviewList<Item extends { id: string }>({ of, items, draw, keyOf, ...parts }: Props<Item>) {
  const paddingBottom = LAYOUT.scrollPad + useSheetInset();
  const nothing = of.status === 'loading' ? <Skeleton rows={4} /> : parts.empty;
  return (
    <FlatList
      data={items}
      keyExtractor={keyOf ?? ((item) => item.id)}
      renderItem={({ item }) => draw(item)}
      ListHeaderComponent={
        <Stack gap={S.sm}>
          {parts.header}
          <LoadError of={of} title={parts.failed} />
        </Stack>
      }
      ListEmptyComponent={of.error ? null : nothing}
      ListFooterComponent={
        of.nextFailed ? (
          <LoadMore of={of} />
        ) : of.loading === 'more' ? (
          <EmptyLine>Loading more…</EmptyLine>
        ) : (
          parts.footer
        )
      }
      refreshing={of.refreshing}
      onRefresh={() => of.refresh()}
      onEndReached={() => of.onEnd?.()}
      onEndReachedThreshold={0.4}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ gap: S.md, paddingHorizontal: S.xl, paddingTop: S.md, paddingBottom }}
    />
  );
}
