/*
 * Lays out saved rows together with the states around them: skeletons until the rows are read, a
 * panel when there are none, and a strip above the list after a failure. It keeps no data of its
 * own. Tapping the strip and pulling the list down both call the same `refresh`.
 */
import type { ReactElement } from 'react';
import { RefreshControl, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/basics/Icon';
import { ListEnd, type NextPage } from '@/design/basics/ListEnd';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { SkeletonCards } from '@/design/listings/listingKit';
import { type TextKey, useText } from '@/design/texts/profile';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { LongList } from '@/platform/LongList';

/** Lets the last row scroll clear of the undo bar. */
const END_SPACE = 96;

type Props<Row> = {
  /** Null until they have been read. */
  rows: Row[] | null;
  /**
   * Must be unique within the list and stay the same for a row, as React matches rows by it.
   */
  keyOf(row: Row): string;
  renderRow(row: Row): ReactElement;
  /**
   * Shown above the rows and not in their place, so what was read earlier stays visible. With null
   * rows it also ends the skeletons.
   */
  failure: TextKey | null;
  /**
   * Used only when the rows have been read and there are none.
   */
  empty: ReactElement | null;
  /** Where the rows come page by page. */
  list?: NextPage & { onEnd(): void };
  refreshing: boolean;
  refresh(): unknown;
};

export function SavedList<Row>({ rows, keyOf, renderRow, failure, empty, list, refreshing, refresh }: Props<Row>) {
  const t = useText();
  // The undo bar sits above the safe area, so both heights count: an inset of 34 gives 130.
  const bottom = useSafeAreaInsets().bottom + END_SPACE;
  return (
    <Stack grow>
      {failure && (
        <Tap
          row
          gap="sm"
          padX="md"
          radius={RADIUS.sm}
          background={COLOR.dangerTint}
          onPress={refresh}
          style={{ marginHorizontal: SPACE.lg }}
        >
          <Icon name="alert-circle-outline" tone="danger" />
          <Text grow size="meta" tone="dangerDark" lines={2}>
            {t(failure)}
          </Text>
          <Text size="meta" weight={800} tone="dangerDark">
            {t('retry')}
          </Text>
        </Tap>
      )}
      <LongList
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderRow(item)}
        ListEmptyComponent={rows ? empty : failure ? null : <SkeletonCards />}
        onEndReached={list?.onEnd}
        ListFooterComponent={list && <ListEnd list={list} />}
        ItemSeparatorComponent={Gap}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} colors={[COLOR.brand]} />}
        contentContainerStyle={{ paddingTop: SPACE.sm, paddingBottom: bottom }}
      />
    </Stack>
  );
}

/**
 * Defined outside the component to keep its identity. An inline one would be a new component type
 * on each render and remount every gap.
 */
const Gap = () => <View style={{ height: SPACE.md }} />;
