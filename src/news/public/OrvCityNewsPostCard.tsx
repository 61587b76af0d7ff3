/*
 * Draws a news post as a card of the home feed, from the kicker above it down to the row of like,
 * comment and share. The raw row is normalised first, and nearly everything shown is read from the
 * result. Whether the cover has an address decides the layout: without one, the category and
 * description move into the text part. Opening the post is left to the caller, and likes are
 * handled by OrvEngagementRow, which reports them back through `onEngaged`.
 */
import { memo } from 'react';
import { getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER, FeedKicker } from '@/design/browse/FeedKicker';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/news';
import { MODULE } from '@/design/theme/theme';
import { normalizePostRow, type PostRow } from '@/lib/api/news/newsRecords';
import { pickCover } from '@/lib/news/pickCover';
import { formatAge } from '@/lib/values/ages';
import { useAreaName } from '@/shared/city/useAreaName';
import { AuthorName } from '../AuthorName';
import { CoverPicture } from '../CoverPicture';
import { type Engagement, OrvEngagementRow } from './OrvEngagementRow';

/**
 * In `totals` a count of 0 is a real value and wins; only a missing one falls back to the post's
 * own count.
 */
type Props = {
  /**
   * Added to the row type here and read from the raw row, not from the normalised post.
   */
  post: PostRow & { liked_by_me?: boolean };
  /** The feed's running counts, which win over the post's own. */
  totals?: { likes?: number; comments?: number };
  /**
   * Serves both a tap on the card and the comment button. As memo compares props by identity, a
   * new function on each render of the feed makes the card draw again.
   */
  onPress(): void;
  onEngaged?(what: Engagement): void;
};

/** A post among the other blocks of the home feed. */
export const OrvCityNewsPostCard = memo(function OrvCityNewsPostCard({ post: row, totals, onPress, onEngaged }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const post = normalizePostRow(row);
  const { author } = post;
  // May come out empty: the kicker then shows the category, or failing that a fixed text, and the
  // line with the age leaves the area out.
  const area = useAreaName(post.cityId)(post.neighborhood);
  // Can be missing or lack an address, so the layout below tests `cover?.url` and not just
  // `cover`.
  const cover = pickCover(post);
  const category = getCityNewsCategoryShort(post.categoryKey, lang);
  // Handed to CoverPicture in either case, and repeated above the title when the cover has no
  // address.
  const categoryPill = <Pill label={category} color={MODULE.news.dark} background={MODULE.news.tint} />;
  const balance = post.helpfulScore - post.misleadingScore;
  // Five helpful against two misleading gives 3 and the verified badge; one against three gives -2
  // and the disputed one. From -1 to 2 there is no badge, and the top row then appears only for a
  // pinned post.
  const badge =
    balance >= 3 ? (
      <Pill tone="success" label={t('verified')} />
    ) : (
      balance < -1 && <Pill tone="danger" label={t('cn_disputed')} />
    );
  const age = formatAge(post.createdAt, lang, { now: t('cn_just_now'), upTo: { m: 60, h: 24, d: 7 } });
  return (
    <Stack>
      <FeedKicker moduleKey="news" label={t('home_citynews')} sub={area || category || t('home_citynews_desc')} />
      <Card pad={0} gap={0} style={{ marginHorizontal: FEED_GUTTER, overflow: 'hidden' }}>
        <Tap onPress={onPress}>
          {(post.isPinned || badge) && (
            <Row justify="space-between" padX="lg" padY="sm">
              <Stack>{post.isPinned && <Pill tone="warn" icon="pin" label={t('nd_pinned')} />}</Stack>
              {badge}
            </Row>
          )}
          <CoverPicture postId={post.id} cover={cover}>
            {categoryPill}
          </CoverPicture>
          <Stack gap="sm" pad="lg">
            {!cover?.url && categoryPill}
            <Text size="title" weight={900} leading={1.45} lines={3}>
              {post.title}
            </Text>
            {!cover?.url && (
              <Text leading={1.5} tone="body" lines={2}>
                {post.description}
              </Text>
            )}
            <Row wrap gap="sm">
              <AuthorName name={author.name} rank={author.vedavOvod} />
              {author.verificationLevel >= 2 && <Icon name="shield-checkmark" size={14} tone="success" />}
              <Text shrink size="meta" tone="muted" numberOfLines={1}>
                {area ? `• ${age} • ${area}` : `• ${age}`}
              </Text>
            </Row>
          </Stack>
        </Tap>
        <OrvEngagementRow
          postId={post.id}
          likeCount={totals?.likes ?? post.likeCount}
          commentCount={totals?.comments ?? post.commentCount}
          likedByMe={row.liked_by_me}
          shareTitle={post.title}
          shareSubtitle={post.neighborhood}
          shareThumb={cover?.url}
          onEngaged={onEngaged}
          onCommentPress={onPress}
        />
      </Card>
    </Stack>
  );
});
