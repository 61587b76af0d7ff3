import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { v2AddCardComment, v2ReplyCardComment } from '@/lib/api/jobs/questions';
import { timeAgo } from '@/lib/values/ages';
import { SendBox } from '@/shared/comments/SendBox';
import { AnsweredNote } from '../kit/AnsweredNote';
import { C, T } from '../kit/jobsKit';
import { MoreNotes } from '../kit/MoreNotes';
import type { JobPage } from './useJobPage';

/** Public questions about a job, which its owner answers. */
export function Questions({ page: { card, isOwner, isOpen, comments } }: { page: JobPage }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Card>
      <Stack>
        <Text heading {...T.cardTitle}>
          {t('jcd_qa', { n: `${comments.items.length}${comments.hasMore ? '+' : ''}` })}
        </Text>
        <Text {...T.meta}>{t('jcd_qa_hint')}</Text>
      </Stack>
      {comments.items.map((question) => (
        <AnsweredNote
          key={question.id}
          author={question.commenter_display || t('jcd_user')}
          when={timeAgo(question.created_at, lang)}
          text={question.comment_text}
          answer={question.reply_text}
          mayAnswer={isOwner}
          replyLabel={t('jcd_reply')}
          placeholder={t('jcd_reply_ph')}
          failed={t('jcd_failed')}
          onAnswer={async (text) => {
            await v2ReplyCardComment(question.id, text);
            await comments.reload();
          }}
        />
      ))}
      <MoreNotes list={comments} />
      {comments.status === 'failed' && <LoadState status="failed" error={comments.error} onRetry={comments.reload} />}
      {isOpen && (
        <SendBox
          multiline
          color={C.primaryDark}
          placeholder={t('jcd_ask_ph')}
          maxLength={500}
          failed={t('jcd_failed')}
          onSend={async (text) => {
            await v2AddCardComment(card.id, text);
            await comments.reload();
          }}
        />
      )}
    </Card>
  );
}
