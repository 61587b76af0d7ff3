/*
 * Collects a reason and a description for a new dispute and files it for a fee. Both inputs are
 * kept under the request's id, and the photos from the handovers are loaded to be looked at while
 * writing. Filing goes through payAgreed, which wraps the actual call. After that the drafts are
 * emptied, the parent is told and an alert confirms it.
 */
import { Button } from '@/design/basics/Button';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { counted } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { Question } from '@/design/overlays/Question';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import { fileDispute } from '@/lib/api/rentals/disputes';
import { loadHandoverPhotos } from '@/lib/api/rentals/handoverPhotos';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { payAgreed } from '@/shared/credits/payAgreed';
import { filedEarlier } from '@/shared/deals/disputes';
import { useKept } from '@/shared/deals/useKept';
import { PhotoStrip } from '../handover/PhotoStrip';
import { hasDeposit } from '../manage/requestFacts';
import { trackRequest } from '../manage/trackRequest';
import { DEPOSIT_REASON, DISPUTE_FEE_NC, RENTAL_DISPUTE_REASONS, STATEMENT } from './disputeWords';

type Props = { request: RentalRequest; isOwner: boolean; onClose: () => void; onFiled: () => void };

export function FileDisputeSheet({ request, isOwner, onClose, onFiled }: Props) {
  const t = useText();
  const requestId = request.id;
  // Undefined until something has loaded, and then neither the note nor the strip shows. The note
  // about missing photos needs a list that really is empty, so it doesn't flash up during loading.
  const photos = useItem(requestId, () => loadHandoverPhotos({ requestId })).item;
  const [reason, setReason] = useKept(`dispute reason ${requestId}`, '');
  const [description, setDescription] = useKept(`dispute ${requestId}`, '');

  const filing = useAction(
    async () => {
      // The fee of 10 goes to payAgreed, and the limit it hands to the callback is passed on as
      // maxFeeNc. A rejection from either goes to filedEarlier, whose answer 'earlier' counts as
      // filed and only changes the closing text.
      const filed = await payAgreed(DISPUTE_FEE_NC, (maxFeeNc) =>
        fileDispute({ requestId, reason, description: description.trim(), maxFeeNc }),
      ).catch(filedEarlier);
      // Nothing was filed, so the action ends without an alert of its own, and the sheet and both
      // drafts stay as they were.
      if (!filed) return;
      trackRequest('rented_disputed', request, { reason });
      // Emptied only after filing has worked. Doing it sooner would lose the text on a failure,
      // and not doing it would bring the old complaint back for the same request.
      setReason('');
      setDescription('');
      onFiled();
      showAlert(t('rm_dispute_filed'), t(filed === 'earlier' ? 'dsp_filed_earlier' : 'rm_dispute_fee'));
    },
    { failed: t('rm_dispute_file_failed') },
  );
  // The deposit reason is offered to the renter alone, and only where the request has a deposit.
  // An owner therefore chooses from eight of the nine reasons, and so does a renter who paid none.
  const reasons = RENTAL_DISPUTE_REASONS.filter(({ id }) => id !== DEPOSIT_REASON || (!isOwner && hasDeposit(request)));
  // Measured after trimming, just as the text is sent: "broken" with spaces around it is 6
  // characters, short of the 10 needed.
  const isReady = reason !== '' && description.trim().length >= STATEMENT.least;

  return (
    <Sheet
      visible
      title={t('rm_file_a_dispute')}
      subtitle={t('rm_costs_10nc')}
      busy={filing.busy}
      closeOnBackdrop={description === ''}
      onClose={onClose}
      footer={
        <Button
          size="large"
          color={COLOR.escalated}
          label={t('rm_file_dispute_btn')}
          disabled={!isReady}
          busy={filing.busy}
          onPress={() => filing.run()}
        />
      }
    >
      <Stack gap="md">
        <ChipChoice
          activeColor={COLOR.escalated}
          label={t('rm_reason_required')}
          options={reasons.map(({ id, key }) => ({ value: id, label: t(key) }))}
          value={reason}
          onChange={setReason}
        />
        <Field
          multiline
          numberOfLines={4}
          {...counted(description, STATEMENT.most)}
          label={t('rm_desc_required')}
          placeholder={t('rm_describe_detail')}
          value={description}
          onChangeText={setDescription}
        />
        {photos?.length === 0 && <InfoNote text={t('rm_no_handover_photos')} />}
        {photos?.length ? (
          <Question label={t('rm_handover_photos')} help={t('rm_handover_photos_sub')}>
            <PhotoStrip
              photos={photos.map(({ photo_url, handover_stage, photo_type }) => ({
                uri: photo_url,
                caption: t(`rmx_stage_${handover_stage}`) + (photo_type === 'product' ? '' : ` · ${photo_type}`),
              }))}
            />
          </Question>
        ) : null}
        <InfoNote tone="warn" text={t('rm_dispute_cost_note')} />
        <Button look="text" label={t('cancel')} disabled={filing.busy} onPress={onClose} />
      </Stack>
    </Sheet>
  );
}
