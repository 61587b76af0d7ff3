import { Button } from '@/design/basics/Button';
import { PostedPhotos } from '@/design/media/PostedPhotos';
import { ask } from '@/design/overlays/ask';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/events';
import { COLOR } from '@/design/theme/theme';
import { removeEventMedia } from '@/lib/api/events/eventPosting';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { useAction } from '@/lib/loading/useAction';

type Props = { event: CityEvent; color: string; reloadEvent(): Promise<boolean> };

/** What the event's page shows, for its poster to take from. It goes at once: somebody may be on it who doesn't want to be. */
export function PostedMedia({ event, color, reloadEvent }: Props) {
  const t = useText();
  const { id: eventId, photos, videoUrl } = event;
  const remove = useAction(
    async (file: string) => {
      await removeEventMedia({ eventId, file });
      await reloadEvent();
    },
    { failed: t('pe_something_wrong') },
  );
  async function removeVideo(video: string) {
    if (await ask({ title: t('ed_remove_video_q'), yes: t('pd_remove'), isDestructive: true })) await remove.run(video);
  }
  return (
    <>
      <Question label={t('ed_posted_photos')}>
        <PostedPhotos photos={photos} label={t('ed_posted_photos')} color={color} onRemove={remove.run} />
      </Question>
      {videoUrl && (
        <Button
          look="outlined"
          icon="trash-outline"
          color={COLOR.dangerDark}
          label={t('ed_remove_video')}
          busy={remove.busy}
          onPress={() => removeVideo(videoUrl)}
        />
      )}
    </>
  );
}
