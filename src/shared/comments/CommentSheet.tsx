/*
 * Shows comment threads in a bottom sheet, with the writing box fixed below the list. One
 * `comments` object serves both: a press on reply in a thread changes what the box shows, and a
 * sent comment raises `added`, which scrolls the list to it. `newest` sets the direction for
 * everything else, namely which end is scrolled to, where further pages are loaded and whether the
 * list holds its position. The box stands outside the loading state, so it is there while the list
 * loads, fails or is empty.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { ListEnd } from '@/design/basics/ListEnd';
import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { SheetHead } from '@/design/overlays/SheetHead';
import { useText } from '@/design/texts/common';
import type { PagedList } from '@/lib/loading/usePagedList';
import { LongList } from '@/platform/LongList';
import { CommentBox, type CommentBoxProps } from './CommentBox';
import { type CommentLook, CommentThread, THREAD_EDGE } from './CommentThread';
import type { Comment, Thread } from './comment';

/**
 * `moduleKey` is left out, so the threads and the box both take the theme that `moduleTheme` gives
 * without a key.
 */
type Props = Pick<CommentLook, 'ageOf' | 'face'> &
  Omit<CommentBoxProps, 'moduleKey'> & {
    visible: boolean;
    onClose(): void;
    title: string;
    threads: Thread[];
    mayReply: boolean;
    /** Where a new comment comes to stand. */
    newest: 'first' | 'last';
    /** Says that nobody has written yet. */
    empty: string;
    list: PagedList<Comment>;
  };

// A new comment on top must show there, not above what is in view. Earlier ones are put above it.
const STAY_AT_OFFSET = { disabled: true };

/** A thread of comments over the screen, with the box to write one. */
export function CommentSheet({ visible, onClose, title, threads, mayReply, newest, empty, list, ...props }: Props) {
  // What remains in `box` is exactly what `CommentBox` takes, including `comments`, which the
  // threads below read from it too.
  const { ageOf, face, ...box } = props;
  const t = useText();
  const { height } = useWindowDimensions();
  const rows = useRef<FlashListRef<Thread>>(null);
  const { added } = props.comments;
  useEffect(() => {
    // Zero means that nothing has been posted yet, so a sheet that opens stays where it is. The
    // first new comment makes it 1 and scrolls; a reply leaves the number alone, and with it the
    // reader's place.
    if (added === 0) return;
    // The list isn't mounted while `LoadState` shows something in its place, hence the optional
    // calls.
    if (newest === 'first') rows.current?.scrollToOffset({ offset: 0, animated: true });
    else rows.current?.scrollToEnd({ animated: true });
  }, [added, newest]);
  // The sheet takes 80% of the window, 640 of 800 for instance, and leaves scrolling to the list
  // inside. The list's wrapper is widened by `THREAD_EDGE` on each side and its content padded by
  // as much: words line up with the rest of the sheet, while a highlighted thread can reach past
  // them without being clipped by `overflow: 'hidden'`.
  return (
    <SafeBottomSheet
      visible={visible}
      label={title}
      showCloseButton={false}
      noScroll
      contentStyle={{ height: height * 0.8 }}
      onClose={onClose}
    >
      <SheetHead title={title} onClose={onClose} />
      <Stack grow style={{ overflow: 'hidden', marginHorizontal: -THREAD_EDGE }}>
        <LoadState
          status={list.status}
          error={list.error}
          onRetry={list.reload}
          empty={{ icon: 'chatbubbles-outline', title: empty }}
        >
          <LongList
            ref={rows}
            tabIndex={0}
            data={threads}
            keyExtractor={({ comment }) => comment.id}
            contentContainerStyle={{ paddingHorizontal: THREAD_EDGE }}
            maintainVisibleContentPosition={newest === 'first' ? STAY_AT_OFFSET : undefined}
            onEndReached={newest === 'first' ? list.onEnd : undefined}
            ListFooterComponent={newest === 'first' ? <ListEnd list={list} /> : null}
            ListHeaderComponent={
              newest === 'last' && list.hasMore ? (
                <ListEnd list={list} more={{ icon: 'chevron-up', label: t('nd_load_earlier') }} />
              ) : null
            }
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <CommentThread inBubbles {...item} {...{ ageOf, face, mayReply }} comments={box.comments} />
            )}
          />
        </LoadState>
      </Stack>
      <Stack padY="xs">
        <CommentBox {...box} />
      </Stack>
    </SafeBottomSheet>
  );
}
