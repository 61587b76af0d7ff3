import { useText } from '@/design/texts/rentals';
import { listRentalComments, postRentalComment } from '@/lib/api/rentals/detailPage';
import { usePagedList } from '@/lib/loading/usePagedList';
import { formatDate } from '@/lib/values/dates';
import { CommentSheet } from '@/shared/comments/CommentSheet';
import { type Comment, threadsOf } from '@/shared/comments/comment';
import { useComments } from '@/shared/comments/useComments';

type Props = {
  visible: boolean;
  rentalId: string;
  requireSignIn(): boolean;
  onPosted(): unknown;
  onClose(): void;
};

const readComments = async (rentalId: string, offset: number, limit: number) =>
  (await listRentalComments(rentalId, { offset, limit })).map(
    ({ id, text, created_at }): Comment => ({
      id,
      parentId: null,
      // Here people comment without their names.
      author: { name: null },
      body: text,
      createdAt: created_at,
      likeCount: 0,
      myLike: false,
    }),
  );

/** What people have said of a rental in public, the newest first. */
export function CommentsSheet({ visible, rentalId, requireSignIn, onPosted, onClose }: Props) {
  const t = useText();
  const list = usePagedList(
    rentalId,
    visible ? { pageSize: 50, loadRows: (offset, limit) => readComments(rentalId, offset, limit) } : null,
  );
  const comments = useComments({
    list,
    requireSignIn,
    add: (text) => postRentalComment(rentalId, text),
    onAdded: () => Promise.all([list.refresh(), onPosted()]),
  });
  return (
    <CommentSheet
      {...{ visible, onClose, list, comments }}
      title={t('rd_comments')}
      empty={t('rd_no_comments')}
      threads={threadsOf(list.items)}
      mayReply={false}
      newest="first"
      ageOf={(createdAt, lang) => formatDate(createdAt, lang, 'dayTime')}
      maxLength={500}
      placeholder={() => t('rd_write_comment')}
      failed={t('x_rental_detail_could_not_post_comment')}
    />
  );
}
