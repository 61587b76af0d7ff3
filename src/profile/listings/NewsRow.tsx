import { useNavigation } from '@react-navigation/native';
import { getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { InlineStats, ListingCard, Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import type { CityNewsPost } from '@/lib/api/news/newsRecords';
import { toDate } from '@/lib/values/dates';
import { useAreaName } from '@/shared/city/useAreaName';
import { DAY_MS } from '../membership';
import { metaLine } from './metaLine';

function newsWhyGone(post: CityNewsPost) {
  if (post.status === 'removed') return ['problem', 'mlist_news_removed'] as const;
  return ['flagged', 'escalated'].includes(post.moderationStatus)
    ? (['review', 'mlist_news_flagged'] as const)
    : (['ended', 'mlist_news_expired'] as const);
}

/** The state of one's own news post, and how people have reacted. */
export function NewsRow({ post, tab, now }: { post: CityNewsPost; tab: string; now: Date }) {
  const { navigate } = useNavigation();
  const { lang } = useLanguage();
  const areaName = useAreaName(post.cityId);
  const t = useText();
  const isLive = tab === 'LIVE';
  const [tone, label] = isLive ? (['live', 'mlist_news_live'] as const) : newsWhyGone(post);
  const end = isLive ? toDate(post.expiresAt) : null;
  const daysLeft = end ? Math.ceil((end.getTime() - now.getTime()) / DAY_MS) : null;
  return (
    <ListingCard
      moduleKey="news"
      image={post.images[0]}
      status={{ tone, label: t(label) }}
      title={post.title}
      meta={metaLine(areaName(post.neighborhood), getCityNewsCategoryShort(post.tag, lang))}
      onPress={() => navigate('NewsDetail', { postId: post.id })}
    >
      {daysLeft !== null && (
        <Row gap="xs">
          <Icon name="trophy" size={14} tone="success" />
          <Text grow size="meta" weight={700} tone="successDark">
            {metaLine(
              daysLeft <= 1 ? t('mlist_news_last_day') : t('mlist_days_left_n', { n: daysLeft }),
              t('mlist_news_reward'),
            )}
          </Text>
        </Row>
      )}
      {post.communityNote ? <Note icon="chatbubble" text={`${t('mlist_news_note')}: ${post.communityNote}`} /> : null}
      <InlineStats
        items={[
          { icon: 'thumbs-up', value: Math.round(post.helpfulScore), label: t('mlist_news_helpful') },
          { icon: 'heart', value: post.likeCount, label: t('mlist_news_likes') },
          { icon: 'chatbubble', value: post.commentCount, label: t('mlist_news_comments') },
        ]}
      />
    </ListingCard>
  );
}
