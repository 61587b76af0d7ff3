/*
 * Shows a place's opening hours as one line and opens the picker for the week when that is tapped.
 * The hours belong to the parent; all that is kept here is whether the picker is open. Confirmed
 * hours go straight to the parent, and the line changes once they come back as a property.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { PickerTrigger } from '@/design/overlays/SearchablePicker';
import { useText } from '@/design/texts/discover';
import type { OperatingHours } from '@/lib/api/discover/placeRecords';
import { summarizeOperatingHours } from '@/lib/discover/openingHours';
import { OperatingHoursPicker } from './OperatingHoursPicker';

type Props = { hours: OperatingHours | null; onChange: (hours: OperatingHours) => void; help?: string };

/** Opens a place's week, and sums it up. */
export function HoursField({ hours, onChange, help }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [open, setOpen] = useState(false);
  // Hours that are null, or that sum up to an empty text, leave the trigger as a placeholder that
  // asks for them.
  const summary = hours && summarizeOperatingHours(hours, lang);
  return (
    <Question label={t('pd_operating_hours')} help={help}>
      <PickerTrigger
        label={summary || t('pd_set_hours')}
        accessibilityLabel={t('pd_set_hours')}
        leadingIcon="time-outline"
        isPlaceholder={!summary}
        onPress={() => {
          // Another field of the form may still have the keyboard open, which would take up room
          // that the sheet needs.
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <OperatingHoursPicker
        visible={open}
        value={hours ?? {}}
        is24_7={hours?.is24_7}
        onConfirm={onChange}
        onClose={() => setOpen(false)}
      />
    </Question>
  );
}
