import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { summarizeOperatingHours } from '@/lib/discover/openingHours';
import { useAreaName } from '@/shared/city/useAreaName';
import { useCity } from '@/state/CityProvider';
import type { PlacePostForm } from './placeForm';

/** The place as its card will begin, for a last look. */
export function PreviewStep({ form, category, fee }: { form: PlacePostForm; category: string; fee: number | null }) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(useCity().selectedCity?.id);
  const { photos, video, area, address, hours, tags } = form;
  const summary = summarizeOperatingHours(hours, lang);
  const facts = [
    area && `📍 ${areaName(area)}`,
    form.shortDescription.trim().slice(0, 120),
    address,
    summary && `🕒 ${summary}`,
    tags.length > 0 && `📎 ${tags.join(', ')}`,
  ];
  return (
    <>
      <FormHeading text={t('pd_preview')} />
      <Card pad={0} gap={0} border={COLOR.lineStrong} style={{ overflow: 'hidden' }}>
        {photos[0] && <CachedImage source={{ uri: photos[0] }} transition={0} style={{ width: '100%', height: 180 }} />}
        <Stack gap="xs" pad="lg">
          {video && <Pill icon="videocam" label={t('pd_video_meta', { seconds: video.duration })} />}
          <Text size="label" weight={800} color={MODULE.discover.dark} style={{ textTransform: 'uppercase' }}>
            {category}
          </Text>
          <Text size="h3" weight={900}>
            {form.placeName.trim()}
          </Text>
          {facts.map((fact) =>
            fact ? (
              <Text key={fact} leading={1.45} tone="body">
                {fact}
              </Text>
            ) : null,
          )}
        </Stack>
      </Card>
      {form.mode === 'owner' && (
        <Note icon="wallet" tone="coin" text={fee === null ? t('loading') : t('pd_monthly_sub', { fee })} />
      )}
      <Text size="meta" leading={1.45} tone="muted">
        {t('pd_disclaimer')}
      </Text>
    </>
  );
}
