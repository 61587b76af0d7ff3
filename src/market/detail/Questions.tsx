import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { addThreadedComment, loadThreadedComments, type ThreadedComment } from '@/lib/api/market/comments';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { SendBox } from '@/shared/comments/SendBox';
import { useReloadOnArrival } from '@/shared/navigation/useReloadOnArrival';

const MOST_REPLIES = 5;
const INDENT = { paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: COLOR.lineStrong };

/** A listing's public questions and their answers. */
export function Questions({ listingId, requireSignIn }: { listingId: string; requireSignIn(): boolean }) {
  const t = useText();
  const { item: questions, status, error, reload } = useItem(listingId, () => loadThreadedComments({ listingId }));
  useReloadOnArrival({ reload });
  const [answeredId, setAnsweredId] = useState<string>();
  const box = { maxLength: 500, color: MARKETPLACE_COLORS.primary, alertTitle: t('error') };

  async function post(text: string, parentId?: string) {
    if (!requireSignIn()) return 'unsent';
    await addThreadedComment({ listingId, text, parentId });
    if (parentId) setAnsweredId(undefined);
    await reload();
  }

  return (
    <Section title={t('md_qna')} right={questions && <Pill label={questions.length} />}>
      <SendBox {...box} placeholder={t('md_ask_question_ph')} onSend={post} />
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
            {answeredId === asked.id && (
              <SendBox autoFocus {...box} placeholder={t('md_write_reply')} onSend={(text) => post(text, asked.id)} />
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
                color={box.color}
                label={t(answeredId === asked.id ? 'cancel' : 'md_answer')}
                style={{ alignSelf: 'flex-start' }}
                onPress={() => setAnsweredId(answeredId === asked.id ? undefined : asked.id)}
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
