import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { SendField } from '@/design/forms/SendField';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { addThreadedComment, loadThreadedComments, type ThreadedComment } from '@/lib/api/market/comments';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';

const MOST_REPLIES = 5;
const FIELD = { maxLength: 500, color: MARKETPLACE_COLORS.primary };
const INDENT = { paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: COLOR.lineStrong };

/** A listing's public questions and their answers. */
export function Questions({ listingId, requireSignIn }: { listingId: string; requireSignIn(): boolean }) {
  const t = useText();
  const { item: questions, status, error, reload } = useItem(listingId, () => loadThreadedComments({ listingId }));
  const [question, setQuestion] = useState('');
  const [reply, setReply] = useState<{ to: string; text: string }>();

  async function post(text: string, parentId?: string) {
    if (!requireSignIn()) return;
    await addThreadedComment({ listingId, text, parentId });
    if (parentId) setReply(undefined);
    else setQuestion('');
    await reload();
  }
  const postQuestion = useAction(post, { title: t('error') });
  const postReply = useAction(post, { title: t('error') });

  return (
    <Section title={t('md_qna')} right={questions && <Pill label={questions.length} />}>
      <SendField
        {...FIELD}
        placeholder={t('md_ask_question_ph')}
        value={question}
        onChangeText={setQuestion}
        busy={postQuestion.busy}
        onSend={postQuestion.run}
      />
      <LoadState status={status} error={error} onRetry={reload}>
        {questions?.length === 0 && <Text tone="muted">{t('md_no_questions')}</Text>}
        {questions?.map(({ replies, ...asked }) => (
          <Card key={asked.id} gap="sm" radius={RADIUS.md}>
            <Comment comment={asked} />
            {replies.map((answer) => (
              <Stack key={answer.id} style={INDENT}>
                <Comment comment={answer} />
              </Stack>
            ))}
            {reply?.to === asked.id && (
              <SendField
                {...FIELD}
                autoFocus
                placeholder={t('md_write_reply')}
                value={reply.text}
                onChangeText={(text) => setReply({ to: asked.id, text })}
                busy={postReply.busy}
                onSend={(text) => postReply.run(text, asked.id)}
              />
            )}
            {replies.length >= MOST_REPLIES ? (
              <Text size="label" tone="muted">
                {t('md_max_replies')}
              </Text>
            ) : (
              <Button
                look="text"
                padX={0}
                least={36}
                color={FIELD.color}
                label={t(reply?.to === asked.id ? 'cancel' : 'md_answer')}
                style={{ alignSelf: 'flex-start' }}
                onPress={() => setReply(reply?.to === asked.id ? undefined : { to: asked.id, text: '' })}
              />
            )}
          </Card>
        ))}
      </LoadState>
    </Section>
  );
}

function Comment({ comment }: { comment: Pick<ThreadedComment, 'user_name' | 'text' | 'created_at'> }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Stack accessible gap={2}>
      <Text size="label" weight={700} tone="muted">
        {`${comment.user_name || t('user')} · ${formatDate(comment.created_at, lang, 'dayMonth')}`}
      </Text>
      <Text leading={1.45}>{comment.text}</Text>
    </Stack>
  );
}
