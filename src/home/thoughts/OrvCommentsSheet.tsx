import { useMemo, useState } from 'react';
import { Face } from '@/design/basics/Face';
import { useText } from '@/design/texts/homeWidgets';
import {
  addSocialComment,
  getSocialComments,
  SOCIAL_BODY_MAX,
  type SocialComment,
  toggleSocialCommentLike,
} from '@/lib/api/home/socialApi';
import { orThrow } from '@/lib/api/result';
import { usePagedList } from '@/lib/loading/usePagedList';
import { CommentSheet } from '@/shared/comments/CommentSheet';
import type { Comment } from '@/shared/comments/comment';
import { useComments } from '@/shared/comments/useComments';
import { useOpened } from '@/shared/navigation/useOpened';
import { useAuth } from '@/state/AuthProvider';
import { commentAge, threadsOfThought } from './thoughtRules';
import { useOpenings } from './useOpenings';

type Props = {
  visible: boolean;
  post: { id: string } | null;
  onClose(): void;
  onCommentAdded?(postId: string): void;
};

/** What was typed and not sent, by the thought's id. */
type Drafts = Record<string, { current: string }>;

const asComment = (row: SocialComment): Comment => ({
  id: row.id,
  parentId: row.parent_id,
  author: { name: row.author_name ?? '', avatarUrl: row.author_avatar },
  body: row.body,
  createdAt: row.created_at,
  likeCount: row.like_count,
  myLike: row.liked_by_me,
});

/** The comments of a thought, and the field to write one. Every opening reads them anew; what was typed is still there. */
export function OrvCommentsSheet(props: Props) {
  const [drafts] = useState<Drafts>(() => ({}));
  const opening = useOpenings(props.visible && props.post ? props.post.id : null);
  return <ThoughtComments key={opening} {...props} drafts={drafts} />;
}

function ThoughtComments({ visible, post, onClose, onCommentAdded, drafts }: Props & { drafts: Drafts }) {
  const t = useText();
  const { isAuthed, requireAuth } = useAuth();
  // The feed lets go of the post while the sheet is still sliding away.
  const [postId] = useState((visible && post?.id) || '');
  useOpened(postId && `/thoughts/${postId}`);
  const [draft] = useState(() => (drafts[postId] ??= { current: '' }));
  /** The newest first, as the list grows towards the earlier ones. */
  const loadRows = async (offset: number, limit: number) =>
    orThrow(await getSocialComments({ postId, limit, offset }))
      .comments.map(asComment)
      .reverse();
  const list = usePagedList(postId, postId ? { pageSize: 100, loadRows } : null);
  const comments = useComments({
    list,
    draft,
    requireSignIn() {
      // The sign-in sheet would open behind this one.
      if (!isAuthed) onClose();
      return requireAuth();
    },
    add: (body, parentId) => addSocialComment({ postId, body, parentId }),
    onAdded() {
      onCommentAdded?.(postId);
      return list.reload();
    },
    like: toggleSocialCommentLike,
    change: list.change,
  });
  return (
    <CommentSheet
      {...{ visible, onClose, list, comments }}
      multiline
      mayReply
      newest="last"
      title={t('nd_comments_header')}
      empty={t('nd_first_comment')}
      threads={useMemo(() => threadsOfThought([...list.items].reverse()), [list.items])}
      ageOf={commentAge}
      face={({ author }, size) => <Face uri={author.avatarUrl} name={author.name} size={size} />}
      maxLength={SOCIAL_BODY_MAX}
      placeholder={(name) => (name ? t('x2_orv_comments_sheet_reply_to', { name }) : t('ed_add_comment'))}
    />
  );
}
