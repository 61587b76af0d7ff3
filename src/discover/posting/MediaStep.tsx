import { useLanguage } from '@/design/language/language';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { VideoPicker } from '@/design/media/VideoPicker';
import { Question } from '@/design/overlays/Question';
import { at, atf } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import { FormHeading } from './FormHeading';
import { MAX_PHOTOS, MAX_VIDEO_MB, MAX_VIDEO_SECONDS, MIN_PHOTOS } from './placeForm';
import type { PlaceFormState } from './usePlaceForm';

export function MediaStep({ form, change }: PlaceFormState) {
  const { lang } = useLanguage();
  const { dark } = MODULE.discover;
  const needed = atf('pd_min_photos', lang, { count: MIN_PHOTOS });
  return (
    <>
      <FormHeading text={at('pd_photos', lang)} />
      <Question label={at('pd_photos', lang)} required help={`${needed} ${at('pd_photo_help', lang)}`}>
        <PhotoPicker
          photos={form.photos}
          onChange={(photos) => change({ photos })}
          most={MAX_PHOTOS}
          hasCover
          color={dark}
        />
      </Question>
      <Question
        label={at('pd_videos', lang)}
        help={atf('pd_media_optional', lang, { seconds: MAX_VIDEO_SECONDS, mb: MAX_VIDEO_MB })}
      >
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
