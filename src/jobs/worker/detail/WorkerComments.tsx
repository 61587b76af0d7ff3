import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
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
import { formatDate } from '@/lib/values/dates';
import { useMyProfile } from '@/state/useMyProfile';
import { SafetyNote } from '../../kit/jobsKit';
import { Muted, Section } from '../../people/cardParts';

/** What people who have finished a job with the worker wrote, and the worker's one answer to each. */
export function WorkerComments({ workerUserId, isMine }: { workerUserId: string; isMine: boolean }) {
  const t = useText();
  const me = useMyProfile();
  const comments = useItem(workerUserId, () => v2GetProfileComments('worker', workerUserId));
  const finishedJobs = useItem([workerUserId, me?.id], isMine ? null : () => v2GetMyEngagementsWithUser(workerUserId));
  // The two may also have worked the other way round.
  const engagementId = finishedJobs.item?.find(({ worker_id }) => worker_id === workerUserId)?.id;

  return (
    <Section icon="chatbox-ellipses" title={t('wkd_notes')} hint={t('wkd_notes_hint')}>
      {comments.item?.map((comment) => (
        <CommentItem key={comment.id} comment={comment} canReply={isMine} onChanged={comments.reload} />
      ))}
      {comments.item?.length === 0 && <Muted text={t('wkd_nothing')} />}
      {engagementId && (
        <Composer
          multiline
          placeholder={t('wkd_share_exp')}
          send={async (commentText) => {
            await v2AddProfileComment({
              targetType: 'worker',
              targetUserId: workerUserId,
              engagementId,
              commentText,
              commenterDisplay: me?.full_name || t('wkd_user'),
            });
            await comments.reload();
          }}
        />
      )}
    </Section>
  );
}

function CommentItem({
  comment,
  canReply,
  onChanged,
}: {
  comment: ProfileComment;
  canReply: boolean;
  onChanged(): unknown;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const [isReplying, setReplying] = useState(false);
  const like = useAction(() => v2LikeComment(comment.id).then(onChanged), { inline: true });
  const likes = String(comment.like_count ?? 0);
  const mayReply = canReply && !comment.reply_text;
  return (
    <Stack gap="xs" style={{ paddingTop: 10, borderTopWidth: 1, borderTopColor: COLOR.line }}>
      <Row gap="sm">
        <Icon name="person-circle-outline" tone="muted" />
        <Text grow size="meta" weight={800} lines={1}>
          {comment.commenter_display || t('wkd_user')}
        </Text>
        <Text size="label" tone="muted">
          {formatDate(comment.created_at, lang)}
        </Text>
      </Row>
      <Text leading={1.45} tone="body">
        {comment.comment_text}
      </Text>
      {comment.reply_text ? <SafetyNote tone="primary" icon="return-down-forward" text={comment.reply_text} /> : null}
      <Row>
        <Button
          look="text"
          color={COLOR.body}
          icon="heart-outline"
          label={likes}
          a11y={`${a11yLabel('a11y_like')}, ${likes}`}
          onPress={() => like.run()}
        />
        {mayReply && (
          <Button
            look="text"
            color={C.primaryDark}
            label={t('wkd_reply')}
            expanded={isReplying}
            onPress={() => setReplying(!isReplying)}
          />
        )}
      </Row>
      {mayReply && isReplying && (
        <Composer
          placeholder={t('wkd_write_reply')}
          send={(text) => v2ReplyToComment(comment.id, text).then(onChanged)}
        />
      )}
    </Stack>
  );
}

/** The words stay until they have been posted. */
function Composer({
  send,
  ...field
}: {
  placeholder: string;
  multiline?: boolean;
  send(text: string): Promise<unknown>;
}) {
  const t = useText();
  const [text, setText] = useState('');
  const post = useAction(
    async () => {
      await send(text.trim());
      setText('');
    },
    { title: t('wkd_notes'), failed: t('wkd_post_failed') },
  );
  return (
    <Row gap="sm">
      <Field {...NO_AUTOFILL} {...field} maxLength={300} value={text} onChangeText={setText} style={{ flex: 1 }} />
      <Button
        padX="md"
        color={C.primaryDark}
        label={a11yLabel('a11y_send')}
        disabled={!text.trim()}
        busy={post.busy}
        onPress={() => post.run()}
      />
    </Row>
  );
}
