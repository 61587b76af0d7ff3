import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { FORM_NO_AUTOFILL, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import type { PinnedLocation } from '@/design/maps/useLocationPin';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { type PickedVideo, VideoPicker } from '@/design/media/VideoPicker';
import { ask } from '@/design/overlays/ask';
import { Question } from '@/design/overlays/Question';
import { Sheet } from '@/design/overlays/Sheet';
import { type TextKey, useText } from '@/design/texts/events';
import { COLOR } from '@/design/theme/theme';
import { uploadEventPhoto } from '@/lib/api/events/eventPosting';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { type EventDetailsChange, enrichEvent } from '@/lib/api/events/eventReviews';
import { getRewardProgramStatus } from '@/lib/api/rewardProgram';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { isBrokenMobile } from '@/lib/values/validators';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';
import { MAX_VIDEO_MB, MAX_VIDEO_SECONDS, SHORTEST_TITLE } from '../posting/eventForm';
import { OwnDetailFields } from './OwnDetailFields';
import { changedDetails, namesAnotherPlace, type OwnDetails, ownDetailsOf, pinOf } from './ownDetails';
import { PostedMedia } from './PostedMedia';

const MOST_PHOTOS = 5;
const EMPTY = { note: '', description: '', venue: '', photos: [] as string[], video: null as PickedVideo | null };

async function sendCorrection(event: CityEvent, draft: typeof EMPTY, contacts: EventDetailsChange, hasMoved: boolean) {
  const photos = await sendEach(draft.photos, (uri) => uploadEventPhoto({ uri }));
  const videoUrl = draft.video && (await uploadEventPhoto(draft.video));
  const [description, venue_name] = [draft.description.trim(), draft.venue.trim()];
  const updatedInfo = {
    ...(description && { description }),
    ...(venue_name && { venue_name }),
    ...(Object.keys(contacts).length > 0 && { contacts }),
    ...(hasMoved && { has_moved: true }),
  };
  await enrichEvent({ eventId: event.id, photos, videoUrl, note: draft.note.trim() || null, updatedInfo });
}

type Props = { event: CityEvent; isOwn: boolean; onSent(): unknown; reloadEvent(): Promise<boolean> };

/** Brings its sheet along. What was written stays until it has arrived. */
export function CorrectionButton({ event, isOwn, onSent, reloadEvent }: Props) {
  const t = useText();
  const color = COLOR.successDark;
  const [isOpen, setIsOpen] = useState(false);
  const [draft, setDraft] = useState(EMPTY);
  const [typed, setTyped] = useState<Partial<OwnDetails>>({});
  const [movedPin, setMovedPin] = useState<PinnedLocation | null>();
  const details = { ...ownDetailsOf(event), ...typed };
  const pin = movedPin === undefined ? pinOf(event) : movedPin;
  const changed = isOwn ? changedDetails(event, details, pin) : {};
  const paysAnew = 'upi_id' in changed || 'payment_link' in changed;
  const rewards = useItem('rewards', isOpen ? getRewardProgramStatus : null).item;
  const change = (fields: Partial<typeof EMPTY>) => setDraft((last) => ({ ...last, ...fields }));
  const isBlank =
    draft.photos.length === 0 &&
    !draft.video &&
    Object.keys(changed).length === 0 &&
    !(draft.note + draft.description + draft.venue).trim();
  const isBroken =
    isOwn &&
    (details.title.trim().length < SHORTEST_TITLE ||
      [details.phone, details.phone2, details.social_whatsapp].some(isBrokenMobile));
  const submit = useAction(
    async () => {
      const isElsewhere = namesAnotherPlace(event, isOwn ? changed : { venue_name: draft.venue.trim() });
      const hasMoved =
        isElsewhere && (await ask({ title: t('ed_moved'), message: t('ed_moved_msg'), yes: t('ed_moved_yes') }));
      await sendCorrection(event, draft, changed, hasMoved);
      setIsOpen(false);
      setDraft(EMPTY);
      setTyped({});
      setMovedPin(undefined);
      showAlert(t('ed_correction_submitted'), t('ed_correction_desc'));
      onSent();
      if (paysAnew) await reloadEvent();
    },
    { failed: t('ed_submit_error') },
  );
  const text = (field: 'note' | 'description' | 'venue', label: TextKey, placeholder: TextKey) => ({
    ...NO_AUTOFILL,
    label: t(label),
    placeholder: t(placeholder),
    value: draft[field],
    onChangeText: (typed: string) => change({ [field]: typed }),
  });

  return (
    <>
      <Button
        grow
        look="outlined"
        icon="create-outline"
        color={color}
        label={t(isOwn ? 'ed_correct_own' : 'ed_correct')}
        onPress={() => setIsOpen(true)}
      />
      <Sheet
        visible={isOpen}
        title={t(isOwn ? 'ed_correct_own' : 'ed_suggest_correction')}
        // Who hasn't accepted the reward programme gets none.
        subtitle={rewards?.acknowledged && !isOwn ? t('ed_correction_earn') : undefined}
        busy={submit.busy}
        onClose={() => setIsOpen(false)}
        footer={
          <Button
            color={color}
            label={t('ed_submit_correction')}
            disabled={isBlank || isBroken}
            busy={submit.busy}
            onPress={() => submit.run()}
          />
        }
      >
        <Stack {...FORM_NO_AUTOFILL} gap="lg">
          {isOwn ? (
            <>
              <OwnDetailFields
                event={event}
                details={details}
                onChange={(fields) => setTyped((last) => ({ ...last, ...fields }))}
                pin={pin}
                onMovePin={setMovedPin}
              />
              <PostedMedia event={event} color={color} reloadEvent={reloadEvent} />
            </>
          ) : (
            <>
              <Field required multiline maxLength={500} {...text('note', 'ed_what_correcting', 'ed_note_ph')} />
              <Field
                multiline
                numberOfLines={3}
                maxLength={1000}
                {...text('description', 'ed_updated_desc', 'ed_desc_ph')}
              />
              <Field maxLength={200} {...text('venue', 'ed_correct_venue', 'ed_venue_ph')} />
            </>
          )}
          <Question label={t(isOwn ? 'ed_new_photos_n' : 'ed_add_photos_n', { n: draft.photos.length })}>
            <PhotoPicker
              several
              photos={draft.photos}
              onChange={(photos) => change({ photos })}
              most={MOST_PHOTOS}
              color={color}
            />
          </Question>
          {isOwn && !event.videoUrl && (
            <VideoPicker
              video={draft.video}
              onChange={(video) => change({ video })}
              mostSeconds={MAX_VIDEO_SECONDS}
              mostMB={MAX_VIDEO_MB}
              color={color}
            />
          )}
          <InfoNote text={t(paysAnew ? 'ed_new_way_to_pay' : 'ed_correction_note')} />
        </Stack>
      </Sheet>
    </>
  );
}
