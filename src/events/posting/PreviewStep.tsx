import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/events';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import { categoryLabel } from '@/lib/events/labels';
import { formatWholeSchedule } from '@/lib/events/scheduleTexts';
import { useAreaName } from '@/shared/city/useAreaName';
import { useCity } from '@/state/CityProvider';
import type { PostEventForm } from './eventForm';

const LINKS = ['phone', 'email', 'whatsapp', 'instagram', 'telegram', 'youtube', 'googleMapsUrl'] as const;

/** The event as its card will begin, for a last look. Only organisers have a `fee`. */
export function PreviewStep({ form, fee }: { form: PostEventForm; fee?: number | string }) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(useCity().selectedCity?.id);
  const { photos, video, schedule, neighborhood, entryFeeText: entryFee } = form;
  const facts = [
    formatWholeSchedule(schedule, { lang }),
    schedule.occurrences.length > 1 && t('pe_stays_listed'),
    form.venueName.trim(),
    neighborhood && `📍 ${areaName(neighborhood.name)}`,
    entryFee && t('x_post_event_entry', { entryFee }),
    LINKS.some((field) => form[field]) && `📎 ${t('pe_links_added')}`,
  ];
  return (
    <>
      <FormHeading text={t('pe_preview_submit')} />
      <Card pad={0} gap={0} border={COLOR.lineStrong} style={{ overflow: 'hidden' }}>
        {photos[0] && <CachedImage source={{ uri: photos[0] }} transition={0} style={{ width: '100%', height: 180 }} />}
        {video && (
          <Pill
            icon="videocam"
            label={`${t('x_post_event_video')} ${video.duration}s`}
            style={{ position: 'absolute', top: SPACE.md, right: SPACE.md }}
          />
        )}
        <Stack gap="xs" pad="lg">
          <Text size="label" weight={800} color={MODULE.events.dark} style={{ textTransform: 'uppercase' }}>
            {categoryLabel(form.categoryId, lang)}
          </Text>
          <Text size="h3" weight={900}>
            {form.title}
          </Text>
          <Text leading={1.7} tone="body">
            {facts.filter(Boolean).join('\n')}
          </Text>
        </Stack>
      </Card>
      {fee !== undefined && <Note icon="information-circle" tone="coin" text={t('pe_nc_deducted', { n: fee })} />}
      <Text size="meta" leading={1.45} tone="muted">
        {t('pe_disclaimer')}
      </Text>
    </>
  );
}
