import { useIsFocused } from '@react-navigation/native';
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { Activity, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

// From its source: the compiled package brings the whole toolkit along, used or not, and is twice the size.
// An import would put that source under our stricter type check.
const { FlashList } = require('@shopify/flash-list/src/FlashList') as typeof import('@shopify/flash-list');
const { RecyclerViewManager } = require('@shopify/flash-list/src/recyclerview/RecyclerViewManager') as {
  RecyclerViewManager: { prototype: { getRenderStack(): Map<string, Row> } };
};

type Row = { index: number; stableId: string };

/**
 * The Tab key and screen readers go through a page in the order of its elements, whatever their place on the screen. The
 * list reuses the elements of rows that have scrolled away, in any order, so entries would be skipped. Here each row has
 * elements of its own, in their order: moving them instead would stop a video and lose a shelf's place.
 */
const { getRenderStack } = RecyclerViewManager.prototype;
RecyclerViewManager.prototype.getRenderStack = function () {
  const rows = [...getRenderStack.call(this).values()].sort((a, b) => a.index - b.index);
  return new Map(rows.map((row) => [row.stableId, row]));
};

/**
 * In a browser a screen that another one covers has no size. A list that measured itself or took scroll events then
 * would load all its pages and lose its place.
 */
export function LongList<Item>(props: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) {
  return (
    <Activity mode={useIsFocused() ? 'visible' : 'hidden'}>
      <FlashList {...props} maxItemsInRecyclePool={0} renderScrollComponent={renderScroller} />
    </Activity>
  );
}

const renderScroller = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    onScroll={(event) => {
      if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event);
    }}
  />
);
