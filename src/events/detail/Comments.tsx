import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import { COLOR, SPACE } from '@/design/theme/theme';
import { type EventComment, loadEventComments, toggleEventCommentLike } from '@/lib/api/events/eventComments';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { formatDay } from '@/lib/events/timeTexts';
import { useItem } from '@/lib/loading/useItem';
import { useAuth } from '@/state/AuthProvider';
import { Composer } from './Composer';
import { LockedRow } from './Locked';
import type { EventUnlock } from './useEventUnlock';

/** Replies count, too. */
const COMMENTS_AT_ONCE = 50;
const FEW_REPLIES = 5;

type Props = { event: CityEvent; unlock: EventUnlock; onReply(): void };

/** The thread. To somebody without access the backend gives only its beginning. */
export function Comments({ event, unlock, onReply }: Props) {
  const { id: eventId, hasAccess, status, threadCount } = event;
  const t = useText();
  // What is shown stays while more of it is read.
  const [asked, setAsked] = useState({ limit: COMMENTS_AT_ONCE, shown: null as EventComment[] | null });
  const comments = useItem(
    [eventId, useAuth().user?.id, hasAccess, asked.limit],
    () => loadEventComments({ eventId, limit: asked.limit }),
    () => asked.shown,
  );
  const [ownCount, setOwnCount] = useState(0);
  const count = event.commentCount + ownCount;
  const [replyTo, setReplyTo] = useState<EventComment>();
  const threads = comments.item ?? [];
  const readUpTo = (place: number) => setAsked({ limit: place + COMMENTS_AT_ONCE, shown: comments.item });

  /** One's own comment is the newest, and shows at once. */
  async function showOwn() {
    setOwnCount(ownCount + 1);
    if (count < asked.limit) await comments.reload();
    else readUpTo(count);
  }

  async function like({ id }: EventComment) {
    await toggleEventCommentLike(id);
    await comments.reload();
  }

  function reply(comment: EventComment) {
    setReplyTo(comment);
    onReply();
  }

  return (
    <Section title={t('ed_comments_n', { n: Math.max(threadCount, threads.length) })}>
      {!hasAccess && status === 'live' && <LockedRow title={t('ed_unlock_hint')} unlock={unlock} />}
      {hasAccess && comments.item?.length === 0 && <Text tone="muted">{t('ed_no_comments')}</Text>}
      {comments.status === 'failed' && (
        <>
          <Text tone="muted">{t('ed_comments_failed')}</Text>
          <Button look="outlined" icon="refresh" label={t('try_again_short')} onPress={() => comments.reload()} />
        </>
      )}
      {threads.map((comment) => (
        <Thread
          key={comment.id}
          comment={comment}
          onLike={() => like(comment)}
          onReply={hasAccess ? () => reply(comment) : undefined}
        />
      ))}
      {hasAccess && threads.length > 0 && count > asked.limit && (
        <Button look="outlined" label={t('ed_more_comments')} onPress={() => readUpTo(asked.limit)} />
      )}
      {hasAccess && (
        <Composer eventId={eventId} replyTo={replyTo} endReply={() => setReplyTo(undefined)} onSent={showOwn} />
      )}
    </Section>
  );
}

function Thread({ comment, onLike, onReply }: { comment: EventComment; onLike(): void; onReply?(): void }) {
  const t = useText();
  const { my_like, like_count, replies } = comment;
  const [showsAll, setShowsAll] = useState(false);
  const likes = like_count > 0 ? String(like_count) : '';
  return (
    <Card gap={0} padY="md">
      <Said comment={comment} iconSize={24} />
      <Row gap="sm">
        <Tap row gap="xs" label={`${a11yLabel('a11y_like')} ${likes}`.trim()} selected={my_like} onPress={onLike}>
          <Icon name={my_like ? 'heart' : 'heart-outline'} size={18} tone={my_like ? 'danger' : 'muted'} />
          <Text size="meta" weight={700} tone="muted">
            {likes}
          </Text>
        </Tap>
        {onReply && (
          <Button
            look="text"
            icon="chatbubble-outline"
            color={COLOR.muted}
            text={{ size: 'meta' }}
            label={t('ed_reply_btn')}
            onPress={() => {
              setShowsAll(true);
              onReply();
            }}
          />
        )}
      </Row>
      {replies.length > 0 && (
        <Stack gap="md" style={{ paddingLeft: SPACE.lg, borderLeftWidth: 2, borderLeftColor: COLOR.lineStrong }}>
          {(showsAll ? replies : replies.slice(0, FEW_REPLIES)).map((reply) => (
            <Said key={reply.id} comment={reply} iconSize={18} />
          ))}
          {!showsAll && replies.length > FEW_REPLIES && (
            <Button
              look="text"
              color={COLOR.body}
              label={t('ed_all_replies', { n: replies.length })}
              onPress={() => setShowsAll(true)}
            />
          )}
        </Stack>
      )}
    </Card>
  );
}

type SaidProps = { comment: Pick<EventComment, 'author_name' | 'created_at' | 'body'>; iconSize: number };

function Said({ comment: { author_name, created_at, body }, iconSize }: SaidProps) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Stack gap="xs">
      <Row gap="sm">
        <Icon name="person-circle" size={iconSize} tone="faint" />
        <Text grow numberOfLines={1} weight={800}>
          {author_name || t('user')}
        </Text>
        <Text size="label" tone="muted">
          {formatDay(created_at, { lang })}
        </Text>
      </Row>
      <Text selectable leading={1.5} tone="body">
        {body}
      </Text>
    </Stack>
  );
}
