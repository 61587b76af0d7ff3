import { Button } from '@/design/basics/Button';
import { LoadState } from '@/design/basics/LoadState';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import { v2GetMyEngagementsWithUser } from '@/lib/api/jobs/engagements';
import {
  type ProfileComment,
  v2AddProfileComment,
  v2GetProfileComments,
  v2LikeComment,
  v2ReplyToComment,
} from '@/lib/api/jobs/profileComments';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { formatDate } from '@/lib/values/dates';
import { SendBox } from '@/shared/comments/SendBox';
import { useMyProfile } from '@/state/useMyProfile';
import { AnsweredNote } from '../../kit/AnsweredNote';
import { MoreNotes } from '../../kit/MoreNotes';
import { Muted, Section } from '../../people/cardParts';

const PAGE = 50;

/** What people who have finished a job with the worker wrote, and the worker's one answer to each. */
export function WorkerComments({ workerUserId, isMine }: { workerUserId: string; isMine: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  const me = useMyProfile();
  const comments = usePagedList(workerUserId, {
    pageSize: PAGE,
    load: (page) => v2GetProfileComments('worker', workerUserId, PAGE, (page - 1) * PAGE),
  });
  const finishedJobs = useItem([workerUserId, me?.id], isMine ? null : () => v2GetMyEngagementsWithUser(workerUserId));
  // The two may also have worked the other way round.
  const engagementId = finishedJobs.item?.find(({ worker_id }) => worker_id === workerUserId)?.id;
  const alerts = { alertTitle: t('wkd_notes'), failed: t('wkd_post_failed') };

  return (
    <Section icon="chatbox-ellipses" title={t('wkd_notes')} hint={t('wkd_notes_hint')}>
      {comments.items.map((comment) => (
        <AnsweredNote
          key={comment.id}
          {...alerts}
          author={comment.commenter_display || t('wkd_user')}
          when={formatDate(comment.created_at, lang)}
          text={comment.comment_text}
          answer={comment.reply_text}
          mayAnswer={isMine}
          replyLabel={t('wkd_reply')}
          placeholder={t('wkd_write_reply')}
          onAnswer={async (text) => {
            await v2ReplyToComment(comment.id, text);
            await comments.reload();
          }}
        >
          <LikeButton comment={comment} onLiked={comments.reload} />
        </AnsweredNote>
      ))}
      <MoreNotes list={comments} />
      {comments.status === 'failed' && <LoadState status="failed" error={comments.error} onRetry={comments.reload} />}
      {comments.status === 'empty' && <Muted text={t('wkd_nothing')} />}
      {engagementId && (
        <SendBox
          multiline
          {...alerts}
          color={C.primaryDark}
          placeholder={t('wkd_share_exp')}
          maxLength={300}
          onSend={async (commentText) => {
            await v2AddProfileComment({ targetType: 'worker', targetUserId: workerUserId, engagementId, commentText });
            await comments.reload();
          }}
        />
      )}
    </Section>
  );
}

function LikeButton({ comment: { id, like_count }, onLiked }: { comment: ProfileComment; onLiked(): unknown }) {
  const like = useAction(() => v2LikeComment(id).then(onLiked), { inline: true });
  const likes = String(like_count ?? 0);
  return (
    <Button
      look="text"
      color={COLOR.body}
      icon="heart-outline"
      label={likes}
      a11y={`${a11yLabel('a11y_like')}, ${likes}`}
      onPress={() => like.run()}
    />
  );
}
