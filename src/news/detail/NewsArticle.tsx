import { useWindowDimensions } from 'react-native';
import { getCityNewsCategoryShort, getCityNewsTagLabel } from '@/constants/news/cityNewsCatalog';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ItemMedia } from '@/design/media/ItemMedia';
import { useText } from '@/design/texts/news';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { CityNewsPost } from '@/lib/api/news/newsRecords';
import { formatDate } from '@/lib/values/dates';
import { useAreaName } from '@/shared/city/useAreaName';
import { AuthorName } from '../AuthorName';
import { Banner } from '../Banner';
import { ageOf, galleryOf, shownTags } from './newsDetailRules';

const GALLERY_HEIGHT = 220;
const STAMP = { day: '2-digit', month: 'short', year: 'numeric', hour: '2-digit', minute: '2-digit' } as const;

/** The post itself, below what a reader should know before reading it. */
export function NewsArticle({ post, isVisitor }: { post: CityNewsPost; isVisitor: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  const area = useAreaName(post.cityId)(post.neighborhood);
  const { author, categoryKey } = post;
  const tags = shownTags(post, lang);
  return (
    <Stack background={COLOR.surface}>
      <Notices post={post} isVisitor={isVisitor} />
      <Gallery post={post} />
      <Stack gap="md" pad={16}>
        <Row wrap gap="sm">
          {categoryKey ? (
            <Pill
              label={getCityNewsCategoryShort(categoryKey, lang)}
              color={MODULE.news.dark}
              background={MODULE.news.tint}
            />
          ) : null}
          {area ? <Pill icon="location" label={area} /> : null}
          {post.isPinned && <Pill tone="warn" icon="pin" label={t('nd_pinned')} />}
        </Row>
        <Text heading selectable size="h3" weight={900} leading={1.4}>
          {post.title}
        </Text>
        <Row gap="sm">
          <AuthorName name={author.name || t('user')} rank={author.vedavOvod} />
          <Text size="meta" tone="muted">
            {ageOf(post.createdAt, lang)}
          </Text>
        </Row>
        <Text selectable size="title" leading={1.55} tone="ink800">
          {post.description}
        </Text>
        {tags.length > 0 && (
          <Row wrap gap="sm">
            {tags.map((tag) => (
              <Pill key={tag} label={`#${getCityNewsTagLabel(tag, lang)}`} />
            ))}
          </Row>
        )}
        <Text size="label" tone="muted">
          {formatDate(post.createdAt, lang, STAMP)}
        </Text>
      </Stack>
    </Stack>
  );
}

function Notices({ post, isVisitor }: { post: CityNewsPost; isVisitor: boolean }) {
  const t = useText();
  const { moderationStatus, communityNote } = post;
  const warning =
    post.status === 'removed' ? (
      <Banner tone="danger" text={t('nd_removed')} />
    ) : moderationStatus === 'flagged' || moderationStatus === 'escalated' ? (
      <Banner tone="danger" text={t('nd_mod_flagged')} />
    ) : moderationStatus === 'under_review' ? (
      <Banner tone="warn" text={t('nd_mod_review')} />
    ) : null;
  if (!isVisitor && !warning && !communityNote) return null;
  return (
    <Stack gap="sm" padX={16} padY="md">
      {isVisitor && <Banner tone="info" icon="airplane" title={t('nd_visitor_title')} text={t('nd_visitor_body')} />}
      {warning}
      {communityNote ? <Banner tone="info" title={t('nd_context_title')} text={communityNote} /> : null}
    </Stack>
  );
}

function Gallery({ post }: { post: CityNewsPost }) {
  const { width } = useWindowDimensions();
  const { fontScale } = useAccessibility();
  const media = galleryOf(post);
  return media.length > 0 && <ItemMedia media={media} ratio={GALLERY_HEIGHT / fontScale / width} muted={false} />;
}
