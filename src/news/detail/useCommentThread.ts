/*
 * Holds the state of a post's comment thread: its paged list, the reply being written, the
 * highlighted comment and which replies are unfolded. Nothing is read until the thread is opened.
 * Changes go to the server and to the held list, and the page's comment counter is moved along
 * with them. Likes are shown before the server answers, while adding and deleting wait for its
 * reply.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { InputHandle } from '@/design/basics/Input';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/news';
import { addNewsComment, deleteNewsComment, getNewsComments, toggleCommentLike } from '@/lib/api/news/newsComments';
import type { NewsComment } from '@/lib/api/news/newsRecords';
import { usePagedList } from '@/lib/loading/usePagedList';
import type { NewsPage } from './useNewsPage';

export const MAX_COMMENT_LENGTH = 500;
const PAGE_SIZE = 30;
const HIGHLIGHT_MS = 3000;

/**
 * Refusal codes that have words of their own; other codes fall back to the general failure text.
 */
const REFUSALS: Record<string, TextKey> = { NOT_HOME_CITY: 'nd_residents_only_comment', RATE_LIMIT: 'nd_daily_limit' };

/** `parentId` is the top-level comment, also where a reply is answered. */
type CommentReplyTarget = { id: string; parentId: string; authorName: string };
export type CommentThread = ReturnType<typeof useCommentThread>;

/** A post's comments, read once they are opened. `onPosted` runs when a new thread stands on top. */
export function useCommentThread(page: NewsPage, onPosted: () => void) {
  const t = useText();
  const { userId, setError, signInFirst } = page;
  const postId = page.post.id;
  const [isOpen, setIsOpen] = useState(false);
  const [replyTarget, setReplyTarget] = useState<CommentReplyTarget>();
  // An object rather than a bare id, so that answering the same comment twice makes a new value
  // and the effect below starts its three seconds afresh.
  const [highlighted, setHighlighted] = useState<{ id: string }>();
  // Kept here, as the list uses its rows again for other comments.
  const [expanded, setExpanded] = useState<Record<string, boolean>>({});
  const box = useRef<InputHandle>(null);

  // Deleted comments move the rest up, and the next page would skip as many.
  const deleted = useRef(0);
  // Pages count from 1. If two comments were deleted after page 1, page 2 starts at 30 - 2 = 28,
  // where the first unread comment now stands. Reading page 1 again starts from the server's
  // present order, so the correction goes back to zero.
  function loadComments(number: number) {
    if (number === 1) deleted.current = 0;
    return getNewsComments({ postId, userId, limit: PAGE_SIZE, offset: (number - 1) * PAGE_SIZE - deleted.current });
  }
  const list = usePagedList([postId, userId], isOpen ? { pageSize: PAGE_SIZE, load: loadComments } : null);

  useEffect(() => {
    const timer = highlighted && setTimeout(() => setHighlighted(undefined), HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [highlighted]);

  const showReplies = (id: string, shown: boolean) => setExpanded((now) => ({ ...now, [id]: shown }));

  // Threads are one level deep. Answering a reply files the new comment under the same top-level
  // comment, and that one is highlighted, not the reply.
  function replyToComment({ id, parentId, author }: NewsComment) {
    setReplyTarget({ id, parentId: parentId ?? id, authorName: author.name || t('user') });
    setHighlighted({ id: parentId ?? id });
    box.current?.focus();
  }

  function cancelCommentReply() {
    setReplyTarget(undefined);
    setHighlighted(undefined);
  }

  /** `onSent` empties the box; after a failure the words stay. */
  async function onAddComment(body: string, onSent: () => void) {
    Keyboard.dismiss();
    if (!userId) return signInFirst();
    if (body.length > MAX_COMMENT_LENGTH) return setError('nd_max_chars');
    // Taken before the request, because `cancelCommentReply` clears the target before the parent
    // is needed again below.
    const parentId = replyTarget?.parentId ?? null;
    const reply = await addNewsComment({ postId, authorId: userId, body, parentId });
    if (!reply.ok) return setError(REFUSALS[reply.code ?? ''] ?? 'nd_comment_failed');
    onSent();
    cancelCommentReply();
    // The list is read again first, so the new comment is there when its thread unfolds or
    // `onPosted` runs.
    await list.refresh();
    page.count('comments', 1);
    if (parentId) showReplies(parentId, true);
    else onPosted();
  }

  async function confirmDeleteComment({ id }: NewsComment) {
    const question = {
      title: t('nd_delete_title'),
      message: t('nd_delete_body'),
      yes: t('delete'),
      isDestructive: true,
    };
    if (!userId || !(await ask(question))) return;
    const reply = await deleteNewsComment({ commentId: id, userId });
    if (!reply.ok) return setError('nd_delete_failed');
    // A comment's replies go with it. Removing a thread with three held replies takes four rows
    // away, and the offset and the counter both move by four.
    const removed = list.items.filter((comment) => comment.id === id || comment.parentId === id);
    for (const comment of removed) list.remove(comment.id);
    deleted.current += removed.length;
    page.count('comments', -removed.length);
    // The reply in progress has lost its parent. If only the answered reply was deleted, the
    // parent still stands and the target is kept.
    if (replyTarget?.parentId === id) cancelCommentReply();
    // Some of its replies may stand on a page that hasn't been read.
    if (list.hasMore) await page.recount();
  }

  async function toggleLikeComment({ id, myLike, likeCount }: NewsComment) {
    if (!userId) return signInFirst();
    // Shown at once from the comment as it was pressed. On failure the same two old values are
    // written back, and the count never drops below zero.
    list.change(id, (now) => ({ ...now, myLike: !myLike, likeCount: Math.max(0, likeCount + (myLike ? -1 : 1)) }));
    const reply = await toggleCommentLike({ commentId: id, userId });
    if (!reply.ok) list.change(id, (now) => ({ ...now, myLike, likeCount }));
  }

  return {
    list,
    box,
    isOpen,
    openCommentThread: () => setIsOpen(true),
    userId,
    mayWrite: page.isHomeCityUser && !page.isRemoved,
    replyTarget,
    highlightedId: highlighted?.id,
    expanded,
    showReplies,
    replyToComment,
    cancelCommentReply,
    onAddComment,
    confirmDeleteComment,
    toggleLikeComment,
  };
}
