/*
 * Draws a comment and its replies, all through `OneComment`, with a button that opens or closes a
 * long row of replies. It keeps no state: which threads are open and which one is highlighted come
 * from `comments`, and likes, replies and opening go back there. A row that a list reuses for
 * another thread therefore shows that thread's own state. `CommentLook` carries what differs
 * between places, such as the picture, the badge and where the age stands.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR, type ModuleKey, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
import { useAuth } from '@/state/AuthProvider';
import { CountButton } from '../items/CountButton';
import type { Comment, Thread } from './comment';
import type { Comments } from './useComments';

export type CommentLook = {
  moduleKey?: ModuleKey;
  /**
   * Gets the language along with the time, as its answer is shown as it is.
   */
  ageOf(createdAt: string, lang: string): string;
  /** The author's picture; without it everybody has the same. */
  face?(comment: Comment, size: number): ReactNode;
  /** Stands beside the author's name. */
  badge?(comment: Comment): ReactNode;
  /** The words stand in a bubble, with their age below. */
  inBubbles?: boolean;
  /** How many replies show before somebody asks for all. */
  fewReplies?: number;
};

type Props = Thread &
  CommentLook & {
    comments: Comments;
    mayReply: boolean;
    /** Only the comment itself can be liked and answered. */
    hasPlainReplies?: boolean;
    /** What the author of a comment can do with it. */
    onDelete?(comment: Comment): void;
  };

/**
 * Used as a negative margin and an equal padding, which cancel out: the words stay in line and
 * only the tint grows by 8 on each side. `CommentSheet` needs the same number to leave room for
 * it.
 */
export const THREAD_EDGE = 8;
const SMALL = { size: 'meta', weight: 700 } as const;

/** A comment with its replies. */
export function CommentThread({ comment, replies, ...thread }: Props) {
  const t = useText();
  // With `Infinity`, `slice` returns all replies and `n > fewReplies` is never true, so there is
  // no button.
  const { comments, fewReplies = Infinity, hasPlainReplies } = thread;
  const { dark, tint } = moduleTheme(thread.moduleKey);
  // A thread that nobody has touched has no entry in `opened` and counts as closed.
  const showsAll = Boolean(comments.opened[comment.id]);
  const n = replies.length;
  // The button's words while closed. With `fewReplies` 2 and 5 replies, 2 show and it offers all
  // of them; with 0 none show, so it offers to view the replies, with a separate text for a single
  // one.
  const viewReplies = fewReplies > 0 ? 'ed_all_replies' : n === 1 ? 'nd_view_reply_one' : 'nd_view_replies';
  // `highlightedId` is the id of a top comment even when one of its replies is being answered, so
  // the tint covers the whole thread.
  return (
    <Stack style={styles.thread} background={comments.highlightedId === comment.id ? tint : undefined}>
      <OneComment {...thread} comment={comment} hasActions />
      {n > 0 && (
        <Stack style={styles.replies}>
          {replies.slice(0, showsAll ? n : fewReplies).map((reply) => (
            <OneComment key={reply.id} {...thread} comment={reply} hasActions={!hasPlainReplies} />
          ))}
          {n > fewReplies && (
            <Button
              look="text"
              padX={0}
              justify="flex-start"
              color={dark}
              text={SMALL}
              label={t(showsAll ? 'nd_hide_replies' : viewReplies, { count: n })}
              iconRight={showsAll ? 'chevron-up' : 'chevron-down'}
              iconSize={15}
              expanded={showsAll}
              onPress={() => comments.showReplies(comment.id, !showsAll)}
            />
          )}
        </Stack>
      )}
    </Stack>
  );
}

/**
 * `hasActions` is true for the comment itself, and for replies unless `hasPlainReplies` is set. It
 * governs liking and replying, not deleting.
 */
type OneProps = Omit<Props, keyof Thread> & { comment: Comment; hasActions: boolean };

function OneComment({ comment, hasActions, comments, mayReply, onDelete, ...look }: OneProps) {
  const t = useText();
  const { lang } = useLanguage();
  const userId = useAuth().user?.id;
  const { author, body, createdAt, parentId, myLike, likeCount } = comment;
  // `look` also collects the thread's own settings, such as `fewReplies`, which have no use here.
  const { ageOf, face, badge, inBubbles } = look;
  // The hook has to come first: behind `inBubbles ||` it would be skipped for bubbles, and React
  // needs the same hooks on each render.
  const hasAgeBelow = useHasLargeLetters() || inBubbles;
  // A reply's picture is smaller, 26 against 34.
  const size = parentId ? 26 : 34;
  // Built once and placed in one of two spots: at the end of the name's row, or below the words
  // when `hasAgeBelow` is set.
  const age = (
    <Text size="label" tone="body">
      {ageOf(createdAt, lang)}
    </Text>
  );
  // A null name drops the whole top row, badge included, while an empty one shows the general word
  // for a user. The like button depends on `comments.toggleLike`, which is undefined where the
  // backend can't store likes. Replying to a reply works too: `useComments` files the answer under
  // the top comment, which keeps threads one level deep.
  return (
    <Row gap="md" align="flex-start">
      {face ? face(comment, size) : <Icon name="person-circle" size={size} tone="faint" />}
      <Stack grow>
        <Stack style={inBubbles && styles.bubble}>
          {author.name !== null && (
            <Row gap="sm">
              <Text shrink weight={800} lines={1}>
                {author.name || t('user')}
              </Text>
              {badge?.(comment)}
              {!hasAgeBelow && <Stack style={styles.atEnd}>{age}</Stack>}
            </Row>
          )}
          <Text selectable leading={1.5} tone="ink800">
            {body}
          </Text>
        </Stack>
        <Row wrap gap="sm">
          {hasAgeBelow && age}
          {hasActions && comments.toggleLike && (
            <CountButton
              icon="heart-outline"
              activeIcon="heart"
              active={myLike}
              count={likeCount}
              label={a11yLabel('a11y_like')}
              onPress={() => comments.toggleLike?.(comment)}
            />
          )}
          {hasActions && mayReply && (
            <Button
              look="text"
              icon="chatbubble-outline"
              iconSize={16}
              color={COLOR.body}
              text={SMALL}
              label={t('nd_reply')}
              onPress={() => comments.reply(comment)}
            />
          )}
          {onDelete && comment.authorId === userId && (
            <Tap center label={t('delete')} onPress={() => onDelete(comment)}>
              <Icon name="trash-outline" size={17} tone="muted" />
            </Tap>
          )}
        </Row>
      </Stack>
    </Row>
  );
}

/**
 * `atEnd` pushes the age to the far side of the name's row, as an automatic left margin takes up
 * the free space.
 */
const styles = StyleSheet.create({
  // The tint reaches a little beyond the words.
  thread: {
    gap: SPACE.sm,
    marginHorizontal: -THREAD_EDGE,
    paddingHorizontal: THREAD_EDGE,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.sm,
  },
  replies: { marginLeft: 16, paddingLeft: 16, gap: SPACE.sm, borderLeftWidth: 1.5, borderLeftColor: COLOR.lineStrong },
  bubble: {
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: COLOR.fill,
  },
  atEnd: { marginLeft: 'auto' },
});
