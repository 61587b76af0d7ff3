/*
 * Draws one comment as a row: the avatar, a filled bubble with the name and the words, and below
 * it the age, a like button and a reply button. It holds no state, so a like shows only once the
 * parent passes in a changed comment.
 */
import { Button } from '@/design/basics/Button';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { InitialAvatar } from './InitialAvatar';
import { Stat } from './Stat';
import { type CommentRow, commentAge } from './thoughtRules';

/**
 * The callbacks get no argument, so the parent has to bind them to this comment.
 */
type Props = { comment: CommentRow; onLike(): void; onReply(): void };

/**
 * The depth sets both the indent and the avatar: depth 0 starts at the edge with an avatar of 36,
 * depth 1 is moved in by 30 with one of 28, and depth 2 by 60, still with 28.
 */
export function CommentLine({ comment, onLike, onReply }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Row gap="sm" align="flex-start" style={{ paddingLeft: comment.depth * 30 }}>
      <InitialAvatar uri={comment.author_avatar} name={comment.author_name} size={comment.depth ? 28 : 36} />
      <Stack grow>
        <Stack padX="lg" padY="sm" radius={RADIUS.md} background={COLOR.fill}>
          <Text size="meta" weight={800}>
            {comment.author_name}
          </Text>
          <Text leading={1.45}>{comment.body}</Text>
        </Stack>
        <Row padX="lg" gap="xs">
          <Text size="label" tone="muted">
            {commentAge(comment.created_at, lang)}
          </Text>
          <Stat
            icon="heart-outline"
            activeIcon="heart"
            active={comment.liked_by_me}
            count={comment.like_count}
            label={t('nd_like')}
            onPress={onLike}
          />
          <Button
            look="text"
            icon="arrow-undo-outline"
            iconSize={16}
            color={COLOR.muted}
            text={{ size: 'meta', weight: 700 }}
            label={t('md_reply')}
            onPress={onReply}
          />
        </Row>
      </Stack>
    </Row>
  );
}
