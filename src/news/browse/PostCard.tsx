import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/news';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import type { CityNewsPost } from '@/lib/api/news/newsRecords';
import { pickCover } from '@/lib/news/pickCover';
import { formatAge } from '@/lib/values/ages';
import { useAreaName } from '@/shared/city/useAreaName';
import { AuthorName } from '../AuthorName';
import { CoverPicture } from '../CoverPicture';
import { integrityOf } from './integrity';

const { dark, tint, shape } = MODULE.news;
const STRIP = { radius: 0, padX: 'lg', padY: 5, style: { alignSelf: 'stretch' } } as const;

/** A post in the city's list. */
export const PostCard = memo(function PostCard({ item, onPress }: { item: CityNewsPost; onPress(id: string): void }) {
  const t = useText();
  const { lang } = useLanguage();
  const area = useAreaName(item.cityId)(item.neighborhood);
  const integrity = integrityOf(item);
  const category = getCityNewsCategoryShort(item.categoryKey, lang) || t('cn_general');
  return (
    <Card pad={0} gap={0} radius={shape} border={COLOR.lineStrong} onPress={() => onPress(item.id)} style={styles.card}>
      {item.isPinned && <Pill {...STRIP} tone="warn" icon="pin" label={t('cn_pinned')} />}
      {item.communityNote ? (
        <Pill {...STRIP} color={dark} background={tint} icon="information-circle" label={t('cn_community_context')} />
      ) : null}
      {['flagged', 'escalated'].includes(item.moderationStatus) && (
        <Pill {...STRIP} tone="danger" icon="alert-circle" label={t('cn_under_review')} />
      )}
      <CoverPicture postId={item.id} cover={pickCover(item)} />
      <Stack gap="sm" pad="lg">
        <Row gap="sm">
          <Pill label={category.toUpperCase()} color={dark} background={tint} text={{ numberOfLines: 1 }} />
          {area ? <Pill icon="location" label={area} text={{ numberOfLines: 1 }} style={styles.locality} /> : null}
          <Text size="label" tone="muted" style={styles.atEnd}>
            {formatAge(item.createdAt, lang, { now: t('cn_just_now'), upTo: { m: 60, h: 24, d: Infinity } })}
          </Text>
        </Row>
        <Text size="title" weight={900} leading={1.45} lines={2}>
          {item.title || t('cn_untitled')}
        </Text>
        <Text leading={1.5} tone="body" lines={2}>
          {item.description}
        </Text>
        <Row wrap gap="sm" style={styles.footer}>
          <AuthorName name={item.author.name || t('cn_anonymous')} rank={item.author.vedavOvod} />
          <Row gap="sm" style={styles.atEnd}>
            <Count icon="heart" color={COLOR.danger} count={item.likeCount} label="nd_likes_n" />
            <Count icon="chatbubble" color={COLOR.muted} count={item.commentCount} label="nd_comments_n" />
            {integrity && <Pill tone={integrity.tone} label={t(integrity.key)} />}
          </Row>
        </Row>
      </Stack>
    </Card>
  );
});

type CountProps = { icon: Glyph; color: string; count: number; label: 'nd_likes_n' | 'nd_comments_n' };

function Count({ icon, color, count, label }: CountProps) {
  const t = useText();
  if (count <= 0) return null;
  return (
    <Row gap={3} role="img" aria-label={t(label, { n: count })}>
      <Icon name={icon} size={13} color={color} />
      <Text size="label" weight={700} tone="body">
        {count}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, overflow: 'hidden' },
  locality: { flexShrink: 1 },
  atEnd: { marginLeft: 'auto' },
  footer: { paddingTop: SPACE.md, borderTopWidth: 1, borderTopColor: COLOR.line },
});
