import { getCityNewsCategoryDisplay } from '@/constants/news/cityNewsCatalog';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { SafeModal } from '@/design/overlays/SafeModal';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { useAreaName } from '@/shared/city/useAreaName';
import { Banner } from '../Banner';
import { useFormText } from './createNewsStrings';
import type { NewsForm } from './newsForm';
import type { NewsMedia } from './newsMedia';

type Props = { visible: boolean; cityId?: string | null; form: NewsForm; media: NewsMedia; onClose(): void };

/**
 * Used for the photo and for the icon in its place, so the card keeps its layout with or without a
 * photo.
 */
const THUMBNAIL = 80;

/** The form as the feed will show it. */
export function NewsPreview({ visible, cityId, form, media, onClose }: Props) {
  const t = useFormText();
  const { lang } = useLanguage();
  const { dark, tint } = MODULE.news;
  // useAreaName gives back a function, which is called at once with the form's locality. When the
  // result is empty the card has no pill for it.
  const locality = useAreaName(cityId)(form.locality);
  // Title and description are trimmed before the fallback is chosen, so a title of three spaces
  // counts as blank and shows the wording for an empty headline. The form itself keeps its spaces.
  // Only the first photo is shown; with none, photos[0] is undefined and the fallback icon is
  // there to fill the place.
  return (
    <SafeModal visible={visible} title={t('preview')} onClose={onClose}>
      <Stack gap="md">
        <Card border={COLOR.lineStrong}>
          <Row wrap gap="sm">
            <Pill
              color={dark}
              background={tint}
              label={getCityNewsCategoryDisplay(form.categoryKey, lang) || t('previewCategory')}
            />
            {locality ? <Pill label={locality} text={{ numberOfLines: 1 }} /> : null}
          </Row>
          <Row gap="md" align="flex-start">
            <Stack grow gap="xs">
              <Text size="title" weight={900} leading={1.4} lines={2}>
                {form.title.trim() || t('previewHeadlineFallback')}
              </Text>
              <Text size="meta" leading={1.4} tone="body" lines={4}>
                {form.description.trim() || t('previewDescFallback')}
              </Text>
            </Stack>
            <CachedImage
              source={media.photos[0]}
              style={{ width: THUMBNAIL, height: THUMBNAIL, borderRadius: RADIUS.sm }}
              fallback={<IconTile name="image-outline" size={THUMBNAIL} radius={RADIUS.sm} color={COLOR.muted} />}
            />
          </Row>
          <Row gap="xs">
            <Pill label={t('by')} />
            <Text grow size="meta" weight={800} align="right" color={dark}>
              {t('readMore')}
            </Text>
            <Icon name="chevron-forward" size={14} color={dark} />
          </Row>
        </Card>
        {media.video && <Banner tone="info" icon="videocam-outline" text={t('videoNote')} />}
      </Stack>
    </SafeModal>
  );
}
