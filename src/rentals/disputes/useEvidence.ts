/*
 * Holds the photos for a reply and sends them when asked. Adding goes from a choice of source
 * through the camera permission to the picker, and appends one photo without uploading it. Later
 * uploadAll runs upload for the photos, which marks each as uploading, then as plain again or as
 * failed.
 */
import { useState } from 'react';
import { R2_BUCKETS } from '@/constants/buckets';
import { useText } from '@/design/texts/rentals';
import { FileTooLarge, uploadPhoto } from '@/lib/api/uploads';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { mayUseCamera, pick, type Source } from '@/platform/picker';
import { sendEach } from '@/platform/sending';

/**
 * The hook itself doesn't count. The response sheet keeps to this limit by hiding its add button
 * at five.
 */
export const MOST_EVIDENCE = 5;
const bucket = 'rental-evidence';

export type Evidence = { uri: string; state?: 'uploading' | 'failed' };

/** The photos that go with a reply. */
export function useEvidence(disputeId: string) {
  const t = useText();
  const [photos, setPhotos] = useState<Evidence[]>([]);
  // Finds the photo by its uri, not by identity, because each change of state puts a new object in
  // its place. The updater form lets changes from several uploads build on one another.
  const replace = (photo: Evidence) => setPhotos((all) => all.map((each) => (each.uri === photo.uri ? photo : each)));

  const adding = useAction(async (source: Source) => {
    if (source === 'camera' && !(await mayUseCamera())) return showAlert(t('dsr_perm_t'), t('dsr_cam_perm'));
    const [photo] = await pick(source, { quality: 0.8, crop: [4, 3] });
    if (photo) setPhotos((all) => [...all, { uri: photo.uri }]);
  });

  const add = () =>
    showAlert(t('dsr_add_photo'), t('dsr_choose_source'), [
      { text: t('dsr_camera'), onPress: () => adding.run('camera') },
      { text: t('dsr_gallery'), onPress: () => adding.run('gallery') },
      { text: t('cancel'), style: 'cancel' },
    ]);

  // The place is part of the name, so two photos sent in the same millisecond still get different
  // names. It counts from zero, so the alert for place 2 speaks of photo 3.
  async function upload({ uri }: Evidence, place: number) {
    replace({ uri, state: 'uploading' });
    try {
      const url = await uploadPhoto({
        bucket,
        name: `disputes/${disputeId}/response_${place}_${Date.now()}`,
        uri,
      });
      replace({ uri });
      return url;
    } catch (error) {
      replace({ uri, state: 'failed' });
      showAlert(
        t('dsr_failed_t'),
        t(error instanceof FileTooLarge ? 'dsr_too_big' : 'dsr_upload_failed', {
          n: place + 1,
          mb: R2_BUCKETS[bucket].megabytes,
        }),
      );
      // Thrown again after the alert, so that uploadAll ends in null and no reply goes out with a
      // photo missing.
      throw error;
    }
  }

  /** Their addresses, or null once one has failed and the person has been told. */
  const uploadAll = () => sendEach(photos, upload).catch(() => null);

  return { photos, add, uploadAll, remove: (photo: Evidence) => setPhotos(photos.filter((each) => each !== photo)) };
}
