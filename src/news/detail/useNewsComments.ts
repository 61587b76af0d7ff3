/*
 * Connects a post's paged comments to the shared comment logic and to the page around it. The list
 * starts reading when the thread is opened. The shared hook is given functions that add, like and
 * reload, while deletion is handled here. Refusals appear in the page's banner, and the page's
 * comment counter follows what was added or removed.
 */
import { useState } from 'react';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/news';
import { addNewsComment, deleteNewsComment, getNewsComments, toggleCommentLike } from '@/lib/api/news/newsComments';
import { usePagedList } from '@/lib/loading/usePagedList';
import type { Comment } from '@/shared/comments/comment';
import { useComments } from '@/shared/comments/useComments';
import type { NewsPage } from './useNewsPage';

const PAGE_SIZE = 30;
const REFUSALS: Record<string, TextKey> = {
  NOT_HOME_CITY: 'nd_residents_only_comment',
  RATE_LIMIT: 'nd_daily_limit',
  news_comment_gone: 'nd_comment_gone',
};

export type NewsComments = ReturnType<typeof useNewsComments>;

/** A post's comments, read once they are opened. */
export function useNewsComments(page: NewsPage) {
  const t = useText();
  const { userId = '', setError } = page;
  const postId = page.post.id;
  const [isOpen, setIsOpen] = useState(false);

  // One more, or an answer to the last comment that is held would be the first that isn't.
  const loadRows = (offset: number, count: number): Promise<Comment[]> =>
    getNewsComments({ postId, userId, limit: count + 1, offset });
  // Without a loader until the thread is opened. The post and the reader form the key, as comments
  // are read for a given reader.
  const list = usePagedList([postId, userId], isOpen ? { pageSize: PAGE_SIZE, loadRows } : null);

  const comments = useComments({
    list,
    requireSignIn: page.requireSignIn,
    // Clears the last error before sending. Returning nothing means the comment was stored;
    // 'unsent' reports that it wasn't, after the banner has said why.
    async add(body, parentId) {
      setError(undefined);
      const reply = await addNewsComment({ postId, authorId: userId, body, parentId });
      if (reply.ok) return;
      page.tellRefusal(reply, REFUSALS, 'nd_comment_failed');
      return 'unsent';
    },
    // Reloads before counting, so the number doesn't rise ahead of the list.
    async onAdded() {
      await list.reload();
      page.count('comments', 1);
    },
    like: (commentId, liked) => toggleCommentLike({ commentId, userId, liked }),
    change: list.change,
  });

  async function confirmDelete({ id }: Comment) {
    const question = {
      title: t('nd_delete_title'),
      message: t('nd_delete_body'),
      yes: t('delete'),
      isDestructive: true,
    };
    if (!(await ask(question))) return;
    const reply = await deleteNewsComment({ commentId: id, userId });
    if (!reply.ok) return page.tellRefusal(reply, REFUSALS, 'nd_delete_failed');
    // Takes the held replies along with the comment. The counter drops by the rows removed, so a
    // comment with two held replies lowers it by three.
    const removed = list.items.filter((comment) => comment.id === id || comment.parentId === id);
    for (const comment of removed) list.remove(comment.id);
    page.count('comments', -removed.length);
    // Ends a reply in progress if its target was the deleted comment or one of the replies that
    // went with it.
    if (comments.replyTo && removed.some((comment) => comment.id === comments.replyTo?.id)) comments.endReply();
    // Some of its replies may stand on a page that hasn't been read.
    if (list.hasMore) await page.recount();
  }

  // Only residents of the post's city may write, and no one once the post is removed.
  const mayWrite = page.isHomeCityUser && !page.isRemoved;
  return { list, comments, mayWrite, isOpen, open: () => setIsOpen(true), confirmDelete };
}
