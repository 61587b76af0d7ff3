import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import { type JobCardComment, v2AddCardComment, v2ReplyCardComment } from '@/lib/api/jobs/questions';
import { useAction } from '@/lib/loading/useAction';
import { useMyProfile } from '@/state/useMyProfile';
import { Age, Fact } from '../kit/cardParts';
import { C, R, S, T } from '../kit/jobsKit';
import type { JobPage } from './useJobPage';

/** Public questions about a job, which its owner answers. */
export function Questions({ page: { card, isOwner, isOpen, comments } }: { page: JobPage }) {
  const t = useText();
  const me = useMyProfile();
  const list = comments.item ?? [];
  const name = me?.first_name || t('jcd_user');
  return (
    <Card>
      <Stack>
        <Text heading {...T.cardTitle}>
          {t('jcd_qa', { n: list.length })}
        </Text>
        <Text {...T.meta}>{t('jcd_qa_hint')}</Text>
      </Stack>
      {list.map((comment) => (
        <CardComment
          key={comment.id}
          comment={comment}
          isOwner={isOwner}
          onReply={(text) => v2ReplyCardComment(comment.id, text).then(comments.reload)}
        />
      ))}
      {isOpen && (
        <SendBox
          placeholder={t('jcd_ask_ph')}
          maxLength={500}
          onSend={(text) => v2AddCardComment(card.id, text, name).then(comments.reload)}
        />
      )}
    </Card>
  );
}

type Send = (text: string) => Promise<unknown>;

/** What is typed stays until it has arrived. */
function SendBox({ onSend, ...field }: { placeholder: string; maxLength: number; autoFocus?: boolean; onSend: Send }) {
  const t = useText();
  const [text, setText] = useState('');
  const send = useAction(() => onSend(text.trim()).then(() => setText('')), { failed: t('jcd_failed') });
  const isEmpty = text.trim() === '';
  return (
    <Field
      multiline
      {...field}
      value={text}
      onChangeText={setText}
      boxStyle={{ paddingRight: 4 }}
      trailing={
        <Tap center label={t('jcd_send')} disabled={isEmpty} busy={send.busy} onPress={() => send.run()}>
          {send.busy ? (
            <ActivityIndicator aria-hidden color={C.primary} />
          ) : (
            <Icon name="send" color={isEmpty ? C.text3 : C.primary} />
          )}
        </Tap>
      }
    />
  );
}

function CardComment({ comment, isOwner, onReply }: { comment: JobCardComment; isOwner: boolean; onReply: Send }) {
  const t = useText();
  const [isReplying, setReplying] = useState(false);
  const mayReply = isOwner && !comment.reply_text;
  return (
    <Stack gap={S.xs} style={{ paddingTop: S.sm, borderTopWidth: 1, borderTopColor: C.border }}>
      <Row gap={S.sm}>
        <Fact icon="person-circle-outline" text={comment.commenter_display || t('jcd_user')} />
        <Age of={comment.created_at} />
      </Row>
      <Text leading={1.45}>{comment.comment_text}</Text>
      {comment.reply_text ? (
        <Row gap={S.sm} pad={S.sm} align="flex-start" radius={R.md} background={C.primarySoft}>
          <Icon name="return-down-forward" size={16} color={C.primaryDark} />
          <Text grow leading={1.45}>
            {comment.reply_text}
          </Text>
        </Row>
      ) : null}
      {mayReply && (
        <Button
          look="text"
          padX={0}
          icon="arrow-undo"
          iconSize={15}
          color={C.primary}
          label={t('jcd_reply')}
          expanded={isReplying}
          style={{ alignSelf: 'flex-start' }}
          onPress={() => setReplying(!isReplying)}
        />
      )}
      {mayReply && isReplying && <SendBox autoFocus placeholder={t('jcd_reply_ph')} maxLength={300} onSend={onReply} />}
    </Stack>
  );
}
