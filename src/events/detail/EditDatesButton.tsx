import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { ask } from '@/design/overlays/ask';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/events';
import { COLOR, MODULE } from '@/design/theme/theme';
import { setEventOccurrences } from '@/lib/api/events/eventPosting';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { orThrow } from '@/lib/api/result';
import { rightDate } from '@/lib/clock';
import { getOccurrences, type Occurrence, occurrenceEnd } from '@/lib/events/occurrences';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { EventScheduleField } from '../schedule/EventScheduleField';
import { isTooFarAhead, type ScheduleValue, scheduleOf } from '../schedule/scheduleValue';

type Props = { event: CityEvent; canCallOff: boolean; reloadEvent(): Promise<boolean> };

/** Brings its sheet along. */
export function EditDatesButton({ event, canCallOff, reloadEvent }: Props) {
  const t = useText();
  const color = MODULE.events.dark;
  const [isOpen, setIsOpen] = useState(false);
  const [openings, setOpenings] = useState(0);
  const [value, setValue] = useState<ScheduleValue>();

  function open() {
    const dates = getOccurrences(event);
    const coming = dates.filter((one) => occurrenceEnd(one) > rightDate());
    setValue(scheduleOf(coming, dates.length > 1));
    setOpenings(openings + 1);
    setIsOpen(true);
  }

  async function send(occurrences: Occurrence[]) {
    orThrow(await setEventOccurrences({ eventId: event.id, occurrences }));
    await reloadEvent();
    setIsOpen(false);
  }

  const save = useAction(
    async () => {
      const occurrences = value?.occurrences ?? [];
      if (occurrences.length === 0) return showAlert(t('error'), t('pe_blk_date'));
      if (occurrences.some(isTooFarAhead)) return showAlert(t('error'), t('pe_blk_horizon'));
      await send(occurrences);
      showAlert(t('ed_dates_updated'), t('ed_dates_updated_body'));
    },
    { failed: t('pe_something_wrong') },
  );
  const callOff = useAction(
    async () => {
      const question = { title: t('ed_call_off'), message: t('ed_call_off_msg'), yes: t('ed_call_off') };
      if (await ask({ ...question, isDestructive: true })) await send([]);
    },
    { failed: t('pe_something_wrong') },
  );

  return (
    <>
      <Button look="text" icon="create-outline" color={color} label={t('ed_edit_dates')} onPress={open} />
      <Sheet
        visible={isOpen}
        title={t('ed_edit_dates')}
        busy={save.busy || callOff.busy}
        onClose={() => setIsOpen(false)}
        footer={<Button icon="checkmark" color={color} label={t('save')} busy={save.busy} onPress={() => save.run()} />}
      >
        <EventScheduleField key={openings} value={value} onChange={setValue} />
        {canCallOff && (
          <Button look="text" color={COLOR.dangerDark} label={t('ed_call_off')} onPress={() => callOff.run()} />
        )}
      </Sheet>
    </>
  );
}
