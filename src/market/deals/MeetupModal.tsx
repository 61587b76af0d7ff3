import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { InfoNote } from '@/design/basics/InfoNote';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Stack } from '@/design/basics/Stack';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { useKept } from '@/shared/deals/useKept';
import type { Meetup } from './useDealSteps';

type Props = { offerId: string; visible: boolean; busy: boolean; onClose(): void; onSubmit(meetup: Meetup): void };

/** It keeps what was typed while it is closed. */
export function MeetupModal({ offerId, onSubmit, ...sheet }: Props) {
  const t = useText();
  const [location, setLocation] = useKept(`meetup place ${offerId}`, '');
  const [note, setNote] = useKept(`meetup note ${offerId}`, '');
  return (
    <Sheet
      {...sheet}
      title={t('mm_meetup_title')}
      subtitle={t('mm_meetup_desc')}
      footer={
        <Button
          grow
          size="large"
          icon="location"
          color={COLOR.successDark}
          label={t('mm_set_meetup')}
          disabled={!location.trim()}
          busy={sheet.busy}
          onPress={() => onSubmit({ location: location.trim(), note: note.trim() })}
        />
      }
    >
      <Stack gap="md">
        <Field
          {...NO_AUTOFILL}
          icon="location-outline"
          label={t('mc_location_req')}
          placeholder={t('mm_meetup_loc')}
          maxLength={200}
          value={location}
          onChangeText={setLocation}
        />
        <Field
          {...NO_AUTOFILL}
          multiline
          label={t('mm_note_opt')}
          placeholder={t('mm_meetup_note')}
          maxLength={500}
          value={note}
          onChangeText={setNote}
        />
        <InfoNote text={t('mm_meetup_safety')} />
      </Stack>
    </Sheet>
  );
}
