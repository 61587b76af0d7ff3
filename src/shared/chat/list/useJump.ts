import { type RefObject, useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { tl } from '@/design/texts/chat';
import { showAlert } from '@/platform/alert';
import { useSteadyActions } from '../useSteadyActions';
import type { ThreadItem } from './useThreadItems';

export type ThreadListRef = RefObject<FlatList<ThreadItem> | null>;

const HIGHLIGHT_MS = 2200;
const RETRY_MS = 120;

/** Scrolls a message to the middle of the list, and highlights it for a moment. */
export function useJump(list: ThreadListRef, items: ThreadItem[]) {
  const [highlightedId, setHighlightedId] = useState<string | null>(null);
  const target = useRef<string>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  function later(run: () => void, ms: number) {
    clearTimeout(timer.current);
    timer.current = setTimeout(run, ms);
  }

  const actions = useSteadyActions({
    /** Nothing happens for a message that isn't loaded. */
    jumpTo(id: string | null | undefined) {
      const index = items.findIndex((item) => item.id === id);
      if (!id || index < 0) return;
      target.current = id;
      setHighlightedId(id);
      later(() => setHighlightedId(null), HIGHLIGHT_MS);
      list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
    },
    /** The same for a message that was picked elsewhere: it may be older than the thread shows. */
    openMessage(id: string) {
      if (items.some((item) => item.id === id)) actions.jumpTo(id);
      else showAlert('', tl('icsx_too_old'));
    },
    /** The row isn't drawn yet. Going near it has more rows drawn, until it is among them. */
    onScrollToIndexFailed({ index, averageItemLength }: { index: number; averageItemLength: number }) {
      list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
      later(() => actions.jumpTo(target.current), RETRY_MS);
    },
  });
  return { highlightedId, ...actions };
}
