/*
 * Shows the photos of one handover stage and lets the person add to them. The photos of the whole
 * request are loaded and then narrowed to the stage. A new one goes from the chosen source to the
 * upload, is recorded against the request, and appears once the list has been loaded again. The
 * list on screen comes from that loading alone, so nothing is added to it by hand.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import { addHandoverPhoto, loadHandoverPhotos } from '@/lib/api/rentals/handoverPhotos';
import type { HandoverStage } from '@/lib/api/rentals/records';
import { uploadPhoto } from '@/lib/api/uploads';
import { useItem } from '@/lib/loading/useItem';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { mayUseCamera, pick, type Source } from '@/platform/picker';
import { parseUploadError } from './handoverFailures';
import { PhotoStrip } from './PhotoStrip';

/**
 * Counts the photos of the stage whoever took them, so both sides share the ten. At ten the add
 * button is disabled.
 */
const MAX_PHOTOS_PER_STAGE = 10;

type Props = { requestId: string; stage: HandoverStage; uid: string; onClose: () => void };

/** The item's condition at one handover, as both sides have photographed it. */
export function HandoverPhotoCapture({ requestId, stage, uid, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const isPickup = stage === 'pickup';
  const stored = useItem(requestId, () => loadHandoverPhotos({ requestId }));
  // Loading goes by request and not by stage, so photos of the other stage are dropped here. Until
  // the first load is done this is an empty list, which keeps the counts below simple.
  const photos = stored.item?.filter((photo) => photo.handover_stage === stage) ?? [];
  const [isUploading, setUploading] = useState(false);

  // A refused camera ends here with an alert, before the busy flag is touched. The gallery skips
  // this question.
  async function capture(source: Source) {
    if (source === 'camera' && !(await mayUseCamera()))
      return showAlert(t('permission_required'), t('x_handover_photo_cap_camera_access_is_needed_to'));
    try {
      const [photo] = await pick(source, { quality: 0.75 });
      // Closing the picker without a choice gives no photo. This return has to stay above
      // setUploading(true), since it skips the reset at the end and would leave the button busy
      // for good.
      if (!photo) return;
      setUploading(true);
      // Request, person and time make up the name, so photos that both sides take at the same
      // moment don't collide.
      const photoUrl = await uploadPhoto({
        bucket: 'rental-photos',
        name: `handover/${requestId}/${uid}/${Date.now()}`,
        uri: photo.uri,
      });
      // Comes after the upload because the record needs the address. If the upload throws, no
      // record is made.
      await addHandoverPhoto({ requestId, photoUrl, handoverStage: stage });
      // Awaited so that the button stays busy until the reload has settled and isn't free again
      // while the list is still old.
      await stored.reload();
    } catch (error) {
      showAlert(t('x_handover_photo_cap_upload_failed'), parseUploadError(error, lang));
      // Where only the answer got lost, the photo is there, and nobody need take it once more.
      void stored.reload();
    }
    // Reached after success and failure alike, as the catch above doesn't throw again.
    setUploading(false);
  }

  // Offers camera, gallery or cancel in an alert. Nothing is asked of the system until a source is
  // pressed, and cancel leaves everything as it was.
  const chooseSource = () =>
    showAlert(t('x_handover_photo_cap_add_handover_photo'), t(`handover_photo_at_${stage}`), [
      { text: t('x_handover_photo_cap_take_photo'), onPress: () => capture('camera') },
      { text: t('x_handover_photo_cap_choose_from_gallery'), onPress: () => capture('gallery') },
      { text: t('cancel'), style: 'cancel' },
    ]);

  return (
    <Sheet
      visible
      title={t(`rm_c_${stage}_photos`)}
      subtitle={t('rm_photos_evidence_note')}
      onClose={onClose}
      footer={<Button label={t('done')} onPress={onClose} />}
    >
      <LoadState status={stored.status} error={stored.error} onRetry={stored.reload}>
        <Card background={COLOR.bg}>
          <Row gap="sm">
            <Icon name="camera" size={18} tone="brand" />
            <Text grow weight={800}>
              {t(`x2_handover_photo_cap_${stage}_photos`)}{' '}
              <Text weight={500} tone="muted">
                {t('rp_optional')}
              </Text>
            </Text>
            {photos.length > 0 && <Pill label={`${photos.length}/${MAX_PHOTOS_PER_STAGE}`} />}
          </Row>
          {photos.length > 0 && (
            <PhotoStrip
              photos={photos.map((photo) => ({
                uri: photo.photo_url,
                caption: formatDate(photo.created_at, lang, 'time'),
              }))}
            />
          )}
          <Button
            look="outlined"
            icon="camera"
            label={t(
              isUploading
                ? 'x_handover_photo_cap_uploading'
                : photos.length > 0
                  ? 'x2_handover_photo_cap_add_more'
                  : 'al_add_photo',
            )}
            busy={isUploading}
            disabled={photos.length >= MAX_PHOTOS_PER_STAGE}
            onPress={chooseSource}
          />
          <Text size="meta" leading={1.4} tone="body">
            {t(
              isPickup
                ? 'x2_handover_photo_cap_photograph_the_item_before_handover'
                : 'x2_handover_photo_cap_photograph_the_item_on_return',
            )}
          </Text>
        </Card>
      </LoadState>
    </Sheet>
  );
}
