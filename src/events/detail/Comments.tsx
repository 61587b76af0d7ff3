import { useState } from 'react';
import { Section } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/events';
import {
  addEventComment,
  deleteEventComment,
  loadEventComments,
  toggleEventCommentLike,
} from '@/lib/api/events/eventComments';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { orThrow } from '@/lib/api/result';
import { formatDay } from '@/lib/events/timeTexts';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { CommentBox } from '@/shared/comments/CommentBox';
import { CommentsFoot } from '@/shared/comments/CommentsFoot';
import { CommentThread } from '@/shared/comments/CommentThread';
import { type Comment, threadsOf } from '@/shared/comments/comment';
import { useComments } from '@/shared/comments/useComments';
import type { Unlock } from '@/shared/credits/useUnlock';
import { useAuth } from '@/state/AuthProvider';

/** Replies count, too. */
const COMMENTS_AT_ONCE = 50;

async function readComments(eventId: string, limit: number) {
  const threads = await loadEventComments({ eventId, limit });
  return threads
    .flatMap(({ replies, ...comment }) => [comment, ...replies])
    .map(
      (row): Comment => ({
        id: row.id,
        parentId: row.parent_id,
        authorId: row.author_id,
        author: { name: row.author_name ?? '' },
        body: row.body,
        createdAt: row.created_at,
        likeCount: row.like_count,
        myLike: row.my_like,
      }),
    );
}

type Props = { event: CityEvent; unlock: Unlock; reloadEvent(): Promise<boolean>; showBox(): void };

/** The thread. To somebody without access the backend gives only its beginning. */
export function Comments({ event, unlock, reloadEvent, showBox }: Props) {
  const { id: eventId, hasAccess, status, threadCount } = event;
  const t = useText();
  const { user, requireAuth } = useAuth();
  // What is shown stays while more of it is read.
  const [asked, setAsked] = useState({ limit: COMMENTS_AT_ONCE, shown: null as Comment[] | null });
  const list = useItem(
    [eventId, user?.id, hasAccess, asked.limit],
    () => readComments(eventId, asked.limit),
    () => asked.shown,
  );
  const [ownCount, setOwnCount] = useState(0);
  const count = event.commentCount + ownCount;
  const readUpTo = (place: number) => setAsked({ limit: place + COMMENTS_AT_ONCE, shown: list.item });
  const again = useAction(list.reload);
  const nextFailed = Boolean(list.error);
  const isReadingMore = again.busy || (!nextFailed && asked.shown !== null && asked.shown === list.item);

  const comments = useComments({
    list,
    requireSignIn: () => requireAuth({ screen: 'EventDetail', params: { eventId } }),
    add: (body, parentId) => addEventComment({ eventId, body, parentId }),
    /** One's own comment is the newest, and shows at once. */
    async onAdded() {
      setOwnCount(ownCount + 1);
      if (count < asked.limit) await list.reload();
      else readUpTo(count);
    },
    like: toggleEventCommentLike,
    showBox,
    change: (id, changed) =>
      list.change((all) => all.map((comment) => (comment.id === id ? changed(comment) : comment))),
  });
  const deletion = useAction(
    async ({ id }: Comment) => {
      orThrow(await deleteEventComment({ commentId: id }));
      const isGone = (comment: Comment) => comment.id === id || comment.parentId === id;
      list.change((all) => all.filter((comment) => !isGone(comment)));
      if (comments.replyTo && isGone(comments.replyTo)) comments.endReply();
      // Its counts then hold what was written here, too.
      if (await reloadEvent()) setOwnCount(0);
    },
    { failed: t('nd_delete_failed') },
  );
  async function confirmDelete(comment: Comment) {
    const question = {
      title: t('nd_delete_title'),
      message: t('nd_delete_body'),
      yes: t('delete'),
      isDestructive: true,
    };
    if (await ask(question)) await deletion.run(comment);
  }
  const threads = threadsOf(list.item ?? []);

  return (
    <Section title={t('ed_comments_n', { n: Math.max(threadCount, threads.length) })}>
      {!hasAccess && status === 'live' && (
        <LockedRow title={t('ed_unlock_hint')} busy={unlock.busy} onPress={unlock.start} />
      )}
      {threads.map((thread) => (
        <CommentThread
          key={thread.comment.id}
          {...thread}
          moduleKey="events"
          comments={comments}
          mayReply={hasAccess}
          hasPlainReplies
          fewReplies={5}
          ageOf={(createdAt, lang) => formatDay(createdAt, { lang })}
          onDelete={confirmDelete}
        />
      ))}
      {(hasAccess || list.status === 'failed') && (
        <CommentsFoot
          moduleKey="events"
          status={list.item?.length === 0 ? 'empty' : list.status}
          error={list.error}
          empty={t('ed_no_comments')}
          onRetry={list.reload}
          next={
            (nextFailed || isReadingMore || count > asked.limit) && {
              loading: isReadingMore,
              nextFailed,
              loadMore: () => (nextFailed ? again.run() : readUpTo(asked.limit)),
            }
          }
        />
      )}
      {hasAccess && (
        <CommentBox
          multiline
          moduleKey="events"
          comments={comments}
          maxLength={500}
          placeholder={(name) => (name ? t('nd_reply_to_ph', { name }) : t('ed_add_comment'))}
          failed={t('pe_something_wrong')}
        />
      )}
    </Section>
  );
}
