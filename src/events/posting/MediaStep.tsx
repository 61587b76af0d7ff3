import { Asked } from '@/design/forms/Asked';
import { FormHeading } from '@/design/forms/FormHeading';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { VideoPicker } from '@/design/media/VideoPicker';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/events';
import { MODULE } from '@/design/theme/theme';
import { type EventFormState, MAX_PHOTOS, MAX_VIDEO_MB, MAX_VIDEO_SECONDS } from './eventForm';

export function MediaStep({ minPhotos, form, change }: EventFormState & { minPhotos: number }) {
  const t = useText();
  const { dark } = MODULE.events;
  const help = t('pe_media_hint', { photos: minPhotos, secs: MAX_VIDEO_SECONDS, mb: MAX_VIDEO_MB });
  return (
    <>
      <FormHeading text={t('pe_add_photos_video')} />
      <Asked name="photos">
        <Question required label={t('pe_photos_req')} help={help}>
          <PhotoPicker
            hasCover
            photos={form.photos}
            onChange={(photos) => change({ photos })}
            most={MAX_PHOTOS}
            color={dark}
          />
        </Question>
      </Asked>
      <Question label={t('pe_video')}>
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
