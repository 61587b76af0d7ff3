/*
 * Draws one post of the feed: its author, the words, and buttons to like, comment, share and
 * report. The card holds no state and hands the post to the parent's handlers, so counts and
 * hearts change only with a new post object. Anonymity is kept up in two places: the card gives no
 * way to the author's page, and Author replaces name and face with a mask.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Face } from '@/design/basics/Face';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/homeWidgets';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import type { SocialPost } from '@/lib/api/home/socialApi';
import { inHeading } from '@/platform/screenReader';
import { CountButton } from '@/shared/items/CountButton';
import { AUDIENCES, postAge } from './thoughtRules';

/**
 * Each handler gets the post, so one function can serve all the cards. That matters for `memo`,
 * which compares props by identity: a handler made anew at each render would draw every card
 * again.
 */
type Props = Partial<Record<'onLike' | 'onComment' | 'onShare' | 'onReport', (post: SocialPost) => void>> & {
  /**
   * Without a post nothing is drawn.
   */
  post?: SocialPost | null;
  onOpenAuthor?: (authorId: string) => void;
};

/** A thought or a question in the feed. */
export const OrvThoughtCard = memo(function OrvThoughtCard({ post, ...on }: Props) {
  // Stands before the early return, since hooks have to be called in the same order at every
  // render, with or without a post.
  const t = useText();
  if (!post) return null;
  const isQuestion = post.post_kind === 'question';
  // Null for an anonymous post even if the post carries an author's id, so the heading below
  // becomes plain text and can't be tapped.
  const authorId = post.is_anonymous ? null : post.author_id;

  // Later styles win, so for an anonymous question the question's border colour and background
  // replace the anonymous ones, while the width of 1.5 stays on three sides and the left one is 4.
  return (
    <Card gap="sm" style={[styles.card, post.is_anonymous && styles.anonymous, isQuestion && styles.question]}>
      <Row align="flex-start">
        {/* Who hears the feed goes from heading to heading. */}
        <Stack grow role="heading">
          {authorId && on.onOpenAuthor ? (
            <Tap {...inHeading} onPress={() => on.onOpenAuthor?.(authorId)}>
              <Author post={post} />
            </Tap>
          ) : (
            <Stack accessible {...inHeading}>
              <Author post={post} />
            </Stack>
          )}
        </Stack>
        <Tap center least={32} hitSlop={8} label={a11yLabel('a11y_more')} onPress={() => on.onReport?.(post)}>
          <Icon name="ellipsis-horizontal" size={18} tone="muted" />
        </Tap>
      </Row>
      {isQuestion && <Pill tone="warn" icon="help-circle" label={t('x_orv_thought_card_question_for_locals')} />}
      <Text size="title" leading={1.5}>
        {post.body}
      </Text>
      <Row gap="sm" style={styles.actions}>
        <CountButton
          icon="heart-outline"
          activeIcon="heart"
          active={post.liked_by_me}
          count={post.like_count}
          label={t('nd_like')}
          onPress={() => on.onLike?.(post)}
        />
        <CountButton
          icon={isQuestion ? 'chatbubbles-outline' : 'chatbubble-outline'}
          count={post.comment_count}
          label={t(isQuestion ? 'x2_orv_thought_card_answer' : 'nd_comment')}
          onPress={() => on.onComment?.(post)}
        />
        <CountButton
          icon="arrow-redo-outline"
          count={post.share_count}
          label={t('share')}
          onPress={() => on.onShare?.(post)}
        />
      </Row>
    </Card>
  );
});

/**
 * The heading of the card: who wrote, from where and when. An anonymous post gets the icon and a
 * pill, and neither the name nor the verified mark, but the visitor or local pill still shows.
 */
function Author({ post }: { post: SocialPost }) {
  const t = useText();
  const { lang } = useLanguage();
  // `||` rather than `??`, so that an empty name also becomes the general word for somebody.
  const name = post.author_name || t('x2_chat_message_list_someone');
  const audience = AUDIENCES[post.audience];
  // The Hindi name is used only if the language is Hindi and the name is there; otherwise the
  // usual one is, so a city without a Hindi name still shows.
  const city = (lang === 'hi' && post.city_name_hi) || post.city_name;
  const neighborhood = (lang === 'hi' && post.neighborhood_name_hi) || post.neighborhood_name;
  // Picks the place that matches the audience. Friends have none, and a city or neighbourhood may
  // lack a name; the line below then falls back to the audience's label, as in "label · age".
  const place = { city, neighborhood, friends: null }[post.audience];

  return (
    <Row gap="md">
      {post.is_anonymous ? (
        <IconTile name="eye-off" color={COLOR.onDark} background={COLOR.ink800} />
      ) : (
        <Face uri={post.author_avatar} name={name} size={40} />
      )}
      <Stack grow gap={2}>
        <Row wrap gap={6}>
          {post.is_anonymous ? (
            <Pill
              icon="shield-half"
              label={t('x_orv_thought_card_anonymous')}
              color={COLOR.onDark}
              background={COLOR.ink800}
            />
          ) : (
            <Text shrink weight={800} numberOfLines={1}>
              {name}
            </Text>
          )}
          {!post.is_anonymous && post.author_verification >= 2 && (
            <Stack role="img" aria-label={t('x_orv_thought_card_verified')}>
              <Icon name="checkmark-circle" size={15} color={MODULE.news.dark} />
            </Stack>
          )}
          {post.poster_relation === 'visitor' && (
            <Pill icon="navigate" iconSize={11} background={COLOR.line} label={t('x_orv_thought_card_visitor')} />
          )}
          {post.poster_relation === 'local' && (
            <Pill icon="home" iconSize={11} tone="success" label={t('x_orv_thought_card_local')} />
          )}
        </Row>
        <Row gap="xs">
          <Icon name={audience.icon} size={13} tone="muted" />
          <Text shrink size="label" tone="muted">
            {`${place || t(audience.label)} · ${postAge(post.created_at, lang)}`}
          </Text>
        </Row>
      </Stack>
    </Row>
  );
}

/**
 * The order of the keys means nothing here; the array in the card decides which style wins. The
 * negative margin of `actions` moves the row of buttons to the left by SPACE.md.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md, paddingBottom: 0, borderWidth: 1 },
  anonymous: { borderWidth: 1.5, borderColor: COLOR.danger, backgroundColor: COLOR.headerBg },
  question: { borderColor: COLOR.warn, borderLeftWidth: 4, backgroundColor: COLOR.surface },
  actions: { marginLeft: -SPACE.md },
});
