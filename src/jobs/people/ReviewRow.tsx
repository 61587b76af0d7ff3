import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { JobReview } from '@/lib/api/jobs/workerCards';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { timeAgo } from '@/lib/values/ages';
import { Muted, Rating } from './cardParts';

export function ReviewRow({ review }: { review: JobReview }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Stack gap={2} style={{ paddingTop: 10, borderTopWidth: 1, borderTopColor: COLOR.line }}>
      <Row gap="sm">
        <Rating value={review.overall} />
        <Text grow size="meta" weight={800} lines={1}>
          {review.rater_name}
        </Text>
        <Text size="label" tone="muted">
          {timeAgo(review.created_at, lang)}
        </Text>
      </Row>
      {review.role ? <Muted text={t('wcpx_for') + roleShort(review.role, lang)} /> : null}
      {review.review_text ? (
        <Text leading={1.45} tone="body">
          {review.review_text}
        </Text>
      ) : null}
      {review.review_photo ? (
        <CachedImage
          source={{ uri: review.review_photo }}
          accessibilityLabel={t('wkd_photo', { n: 1 })}
          style={{ width: 112, height: 112, marginTop: 6, borderRadius: RADIUS.sm }}
        />
      ) : null}
    </Stack>
  );
}
