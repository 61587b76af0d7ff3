import { useIsFocused } from '@react-navigation/native';
import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import { Activity, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

// From its source: the compiled package brings the whole toolkit along, used or not, and is twice the size.
// An import would put that source under our stricter type check.
const { FlashList } = require('@shopify/flash-list/src/FlashList') as typeof import('@shopify/flash-list');

/**
 * In a browser a screen that another one covers has no size. A list that measured itself or took scroll events then
 * would load all its pages and lose its place.
 */
export function LongList<Item>(props: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) {
  return (
    <Activity mode={useIsFocused() ? 'visible' : 'hidden'}>
      <FlashList {...props} renderScrollComponent={renderScroller} />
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
