import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { VideoPicker } from '@/design/media/VideoPicker';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import { MAX_PHOTOS, MAX_VIDEO_MB, MAX_VIDEO_SECONDS } from './placeForm';
import type { PlaceFormState } from './usePlaceForm';

export function MediaStep({ minPhotos, form, change }: PlaceFormState & { minPhotos: number }) {
  const t = useText();
  const { dark } = MODULE.discover;
  const needed = t('pd_min_photos', { count: minPhotos });
  return (
    <>
      <FormHeading text={t('pd_photos')} />
      <Asked name="photos">
        <Question label={t('pd_photos')} required help={`${needed} ${t('pd_photo_help')}`}>
          <PhotoPicker
            photos={form.photos}
            onChange={(photos) => change({ photos })}
            most={MAX_PHOTOS}
            hasCover
            color={dark}
          />
        </Question>
      </Asked>
      <Question label={t('pd_videos')} help={t('pd_media_optional', { seconds: MAX_VIDEO_SECONDS, mb: MAX_VIDEO_MB })}>
        <VideoPicker
          video={form.video}
          onChange={(video) => change({ video })}
          mostSeconds={MAX_VIDEO_SECONDS}
          mostMB={MAX_VIDEO_MB}
          color={dark}
        />
      </Question>
    </>
  );
}
