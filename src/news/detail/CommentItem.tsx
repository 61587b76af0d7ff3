import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import type { NewsComment } from '@/lib/api/news/newsRecords';
import { TrustAvatar } from '../TrustAvatar';
import { TrustPill } from '../TrustPill';
import { ageOf, type Thread } from './newsDetailRules';
import type { CommentThread } from './useCommentThread';

const SMALL = { size: 'meta', weight: 700 } as const;

/** A top-level comment with its replies. */
export function CommentItem({ comment, replies, thread }: Thread & { thread: CommentThread }) {
  const t = useText();
  const isExpanded = Boolean(thread.expanded[comment.id]);
  const viewReplies = t(replies.length === 1 ? 'nd_view_reply_one' : 'nd_view_replies', { count: replies.length });
  return (
    <Stack
      padX={16}
      background={thread.highlightedId === comment.id ? MODULE.news.tint : COLOR.surface}
      style={styles.item}
    >
      <Comment comment={comment} thread={thread}>
        {replies.length > 0 && (
          <Button
            look="text"
            padX={0}
            justify="flex-start"
            color={MODULE.news.dark}
            text={SMALL}
            label={isExpanded ? t('nd_hide_replies') : viewReplies}
            iconRight={isExpanded ? 'chevron-up' : 'chevron-down'}
            iconSize={15}
            expanded={isExpanded}
            onPress={() => thread.showReplies(comment.id, !isExpanded)}
          />
        )}
      </Comment>
      {isExpanded &&
        replies.map((reply) => (
          <Stack key={reply.id} style={styles.reply}>
            <Comment comment={reply} thread={thread} />
          </Stack>
        ))}
    </Stack>
  );
}

function Comment({ comment, thread, children }: { comment: NewsComment; thread: CommentThread; children?: ReactNode }) {
  const t = useText();
  const { lang } = useLanguage();
  const { author, myLike, likeCount, parentId } = comment;
  return (
    <Row gap="md" align="flex-start">
      <TrustAvatar name={author.name} rank={author.vedavOvod} url={author.avatarUrl} size={parentId ? 26 : 34} />
      <Stack grow>
        <Row gap="sm">
          <Text shrink weight={800} numberOfLines={1}>
            {author.name || t('user')}
          </Text>
          {!parentId && <TrustPill rank={author.vedavOvod} />}
          <Text size="label" tone="body" style={styles.age}>
            {ageOf(comment.createdAt, lang)}
          </Text>
        </Row>
        <Text leading={1.5} tone="ink800">
          {comment.body}
        </Text>
        <Row gap="sm">
          <Tap
            row
            gap="xs"
            label={likeCount > 0 ? `${a11yLabel('a11y_like')}, ${likeCount}` : a11yLabel('a11y_like')}
            selected={myLike}
            onPress={() => thread.toggleLikeComment(comment)}
          >
            <Icon name={myLike ? 'heart' : 'heart-outline'} size={18} tone={myLike ? 'danger' : 'muted'} />
            {likeCount > 0 && (
              <Text {...SMALL} tone="body">
                {likeCount}
              </Text>
            )}
          </Tap>
          {thread.mayWrite && (
            <Button
              look="text"
              icon="chatbubble-outline"
              iconSize={16}
              color={COLOR.body}
              text={SMALL}
              label={t('nd_reply')}
              onPress={() => thread.replyToComment(comment)}
            />
          )}
          {comment.authorId === thread.userId && (
            <Tap center label={t('delete')} onPress={() => thread.confirmDeleteComment(comment)}>
              <Icon name="trash-outline" size={17} tone="muted" />
            </Tap>
          )}
        </Row>
        {children}
      </Stack>
    </Row>
  );
}

const styles = StyleSheet.create({
  item: { paddingTop: SPACE.md, borderTopWidth: 1, borderTopColor: COLOR.line },
  reply: { marginLeft: 16, paddingLeft: 26, borderLeftWidth: 1.5, borderLeftColor: COLOR.lineStrong },
  age: { marginLeft: 'auto' },
});
