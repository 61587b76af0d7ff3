import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, Platform, StyleSheet, View } from 'react-native';
import { useText } from '@/design/texts/chat';
import { type MessageRow, rowsGrouped } from '@/lib/chat/chatModel';
import { DateSeparator, NewMessagesDivider } from './DateSeparator';
import { IN_READING_ORDER } from './readingOrder';
import { NEAR_END } from './useFollowEnd';
import type { ThreadListRef } from './useJump';
import type { ThreadItem } from './useThreadItems';

type Props = Omit<FlatListProps<ThreadItem>, 'data' | 'renderItem'> & {
  listRef: ThreadListRef;
  /** Newest first. */
  items: ThreadItem[];
  draw(row: MessageRow, grouped: boolean): ReactElement | null;
  /** Whose row it is, for who can't see the side on which it stands. */
  nameOf(row: MessageRow): string | undefined;
};

const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: NEAR_END };

/**
 * A thread's messages, the newest at the bottom. The list is inverted: it opens at the newest message without drawing
 * all older ones first, and stays there when the keyboard comes. Its header is thus below the rows, its footer above.
 */
export function ThreadList({ listRef, items, draw, nameOf, ...list }: Props) {
  const t = useText();
  return (
    <FlatList
      ref={listRef}
      inverted
      {...IN_READING_ORDER}
      role="log"
      aria-label={t('tlx_messages')}
      // Older rows come too, while the reader scrolls. `announce` tells of new ones.
      aria-live="off"
      tabIndex={0}
      data={items}
      keyExtractor={(item) => item.id}
      renderItem={({ item, index }) => {
        if ('__sep' in item) return <DateSeparator label={item.label} />;
        if ('__unread' in item) return <NewMessagesDivider />;
        const row = draw(item, rowsGrouped(items[index + 1], item));
        return (
          row && (
            <View role="group" aria-label={nameOf(item)}>
              {row}
            </View>
          )
        );
      }}
      initialNumToRender={15}
      maxToRenderPerBatch={12}
      windowSize={11}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={KEEP_PLACE}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      {...list}
      // A browser counts any scrolling as a drag, and the field would lose its focus with each new message.
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : list.keyboardDismissMode}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 12, paddingVertical: 8 },
});
