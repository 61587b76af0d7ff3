/*
 * Lets the worker pick photos in a sheet and saves the resulting list as a whole. The choice lives
 * in local state, so closing the sheet without saving changes nothing stored. On saving, new
 * photos are uploaded first, as the list that is saved needs their URLs.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import type { WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import { saveWorkPhotos } from '@/lib/api/jobs/workerProfiles';
import { uploadPhoto } from '@/lib/api/uploads';
import { useAction } from '@/lib/loading/useAction';
import { sendEach } from '@/platform/sending';
import { PrimaryButton } from '../../kit/jobsKit';
import { Muted } from '../../people/cardParts';
import { MOST_PHOTOS, photoUrls } from '../../people/WorkPhotos';

const isUploaded = (uri: string) => /^https?:/i.test(uri);

type Props = { worker: WorkerCardV3['worker']; onClose(): void; onSaved(): void };

/** The worker adds photos of finished work, or takes some away. */
export function WorkPhotosSheet({ worker, onClose, onSaved }: Props) {
  const t = useText();
  const stored = worker.work_photos;
  const [photos, setPhotos] = useState(() => photoUrls(stored));
  const save = useAction(async () => {
    const workPhotos = await sendEach(photos, async (uri) =>
      isUploaded(uri) ? uri : uploadPhoto({ bucket: 'profile-photos', uri }),
    );
    // A kept photo goes back as its stored entry, a new one as its bare URL. The comparison uses
    // `photoUrls` because the picker was filled through it, so both sides have the same form.
    await saveWorkPhotos(workPhotos.map((url) => stored.find((photo) => photoUrls([photo])[0] === url) ?? url));
    // Reached just when the uploads and the save have succeeded; otherwise the sheet stays open
    // with the choice intact.
    onSaved();
  });
  return (
    <Sheet
      visible
      title={t('mwp_photos_of_my_work')}
      busy={save.busy}
      onClose={onClose}
      footer={
        <PrimaryButton
          icon="checkmark"
          label={t('mwp_photos_save')}
          loading={save.busy}
          onPress={save.run}
          style={{ flex: 1 }}
        />
      }
    >
      <Stack gap="md">
        <Muted text={t('mwp_photos_lead')} />
        <PhotoPicker
          several
          photos={photos}
          onChange={setPhotos}
          most={MOST_PHOTOS}
          color={C.primaryDark}
          label={t('mwp_photos_of_my_work')}
        />
      </Stack>
    </Sheet>
  );
}
