import { type ComponentRef, useEffect, useRef } from 'react';
import type { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/moderation';
import type { ReviewVote } from '@/lib/api/discover/placeRecords';
import { announce, moveFocusTo } from '@/platform/screenReader';

/**
 * The next item takes the place of the one that was judged, below the same buttons. For who can't see that, it is said
 * what became of the last one, and reading goes on at the next one's title: on a button, a second press would judge what
 * nobody has heard. Give `title` to the item's heading, or to the page's where none is left.
 */
export function useNextItem(itemKey: string | undefined) {
  const t = useText();
  const title = useRef<ComponentRef<typeof Text>>(null);
  const hasMoved = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the title is another one for each item
  useEffect(() => {
    if (hasMoved.current && title.current) moveFocusTo([title.current], true);
    hasMoved.current = false;
  }, [itemKey]);

  return {
    title,
    /** Call it as the next item comes, or with what the page says where there is none. */
    tell(done: ReviewVote | 'skip', noMore?: string | false) {
      hasMoved.current = true;
      announce([t(`rvq_said_${done}`), noMore].filter(Boolean).join('. '));
    },
  };
}
