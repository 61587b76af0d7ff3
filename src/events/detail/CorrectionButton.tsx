import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { FORM_NO_AUTOFILL, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { Question } from '@/design/overlays/Question';
import { Sheet } from '@/design/overlays/Sheet';
import { type TextKey, useText } from '@/design/texts/events';
import { COLOR } from '@/design/theme/theme';
import { uploadEventPhoto } from '@/lib/api/events/eventPosting';
import { enrichEvent } from '@/lib/api/events/eventReviews';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { sendEach } from '@/platform/sending';

const MOST_PHOTOS = 5;
const EMPTY = { note: '', description: '', venue: '', photos: [] as string[] };

async function sendCorrection(eventId: string, draft: typeof EMPTY) {
  const photos = await sendEach(draft.photos, (uri) => uploadEventPhoto({ uri }));
  const [description, venue_name] = [draft.description.trim(), draft.venue.trim()];
  const updatedInfo = { ...(description && { description }), ...(venue_name && { venue_name }) };
  await enrichEvent({ eventId, photos, note: draft.note.trim() || null, updatedInfo });
}

/** Brings its sheet along. What was written stays until it has arrived. */
export function CorrectionButton({ eventId, onSent }: { eventId: string; onSent(): unknown }) {
  const t = useText();
  const color = COLOR.successDark;
  const [isOpen, setIsOpen] = useState(false);
  const [draft, setDraft] = useState(EMPTY);
  const change = (fields: Partial<typeof EMPTY>) => setDraft((last) => ({ ...last, ...fields }));
  const isBlank = draft.photos.length === 0 && !(draft.note + draft.description + draft.venue).trim();
  const submit = useAction(
    async () => {
      await sendCorrection(eventId, draft);
      setIsOpen(false);
      setDraft(EMPTY);
      showAlert(t('ed_correction_submitted'), t('ed_correction_desc'));
      onSent();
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
        label={t('ed_correct')}
        onPress={() => setIsOpen(true)}
      />
      <Sheet
        visible={isOpen}
        title={t('ed_suggest_correction')}
        subtitle={t('ed_correction_earn')}
        busy={submit.busy}
        onClose={() => setIsOpen(false)}
        footer={
          <Button
            color={color}
            label={t('ed_submit_correction')}
            disabled={isBlank}
            busy={submit.busy}
            onPress={() => submit.run()}
          />
        }
      >
        <Stack {...FORM_NO_AUTOFILL} gap="lg">
          <Field required multiline maxLength={500} {...text('note', 'ed_what_correcting', 'ed_note_ph')} />
          <Field
            multiline
            numberOfLines={3}
            maxLength={1000}
            {...text('description', 'ed_updated_desc', 'ed_desc_ph')}
          />
          <Field maxLength={200} {...text('venue', 'ed_correct_venue', 'ed_venue_ph')} />
          <Question label={t('ed_add_photos_n', { n: draft.photos.length })}>
            <PhotoPicker
              several
              photos={draft.photos}
              onChange={(photos) => change({ photos })}
              most={MOST_PHOTOS}
              color={color}
            />
          </Question>
          <InfoNote text={t('ed_correction_note')} />
        </Stack>
      </Sheet>
    </>
  );
}
