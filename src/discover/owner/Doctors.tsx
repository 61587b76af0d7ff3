/*
 * Shows an owner the doctors of a place, to add to and to remove from. Both actions run through
 * useOwnerAction and hand it the list's reload, so the list is read again and not patched by hand.
 * The form for a new doctor is mounted while it is in use, keeps its own draft and closes after a
 * successful add. What was typed goes through doctorData and is joined by the chosen days before
 * it is sent.
 */
import { useState } from 'react';
import { DAY_SHORT, tDayShort } from '@/constants/discover/discoverI18n';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { Question } from '@/design/overlays/Question';
import { at, atf, useText } from '@/design/texts/discover';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { fetchDoctorsForPlace } from '@/lib/api/discover';
import { addDoctor, removeDoctor } from '@/lib/api/discover/placeOwners';
import { normalizeDoctors, type PlaceDoctor } from '@/lib/api/discover/placeRecords';
import { doctorDays } from '@/lib/discover/openingHours';
import { useItem } from '@/lib/loading/useItem';
import { formatRupees } from '@/lib/values/numbers';
import { showAlert } from '@/platform/alert';
import { DoctorFields } from '../fields/DoctorFields';
import { DoctorRow } from '../fields/DoctorRow';
import { doctorData, NO_DOCTOR } from '../fields/doctorEntry';
import { useOwnerAction } from './useOwnerAction';

/** Who practises at a place, to add to and to take from. */
export function Doctors({ placeId }: { placeId: string }) {
  const t = useText();
  const { lang } = useLanguage();
  // The raw answer is normalised as part of reading, so the rows deal with PlaceDoctor records
  // alone.
  const read = async () => normalizeDoctors(await fetchDoctorsForPlace({ placeId }));
  const { item: doctors, status, error, reload } = useItem(placeId, read);
  // One action serves all rows, so while one doctor is being removed every row counts as busy. The
  // form has an action of its own, with another text for failure.
  const { busy, run } = useOwnerAction(reload, 'od_error_doctor_remove');
  const [isAdding, setAdding] = useState(false);

  // Nothing is sent until the question has been answered with yes. The text for success goes along
  // with the call, while the one for failure was given to the hook above.
  async function remove({ id: doctorId }: PlaceDoctor) {
    const isSure = await ask({
      title: t('od_remove_doctor'),
      message: t('od_remove_doctor_confirm'),
      yes: t('od_remove_btn'),
      isDestructive: true,
    });
    if (isSure) await run(() => removeDoctor({ placeId, doctorId }), 'od_doctor_removed');
  }

  // The add button gives way to the form, so there is one draft at a time. The text for an empty
  // list needs a length of 0, which a list that hasn't arrived doesn't have, and it too makes room
  // for the form.
  return (
    <Section
      title={t('od_doctors')}
      right={
        !isAdding && (
          <Tap center label={t('od_add_doctor')} onPress={() => setAdding(true)}>
            <Icon name="add" size={22} tone="ink" />
          </Tap>
        )
      }
    >
      {isAdding && <NewDoctor placeId={placeId} reload={reload} onClose={() => setAdding(false)} />}
      <LoadState status={status} error={error} onRetry={reload} color={MODULE.discover.dark}>
        {doctors?.map((doctor) => (
          <DoctorRow
            key={doctor.id}
            name={doctor.name}
            facts={factsOf(doctor, lang)}
            busy={busy}
            onRemove={() => remove(doctor)}
          />
        ))}
        {doctors?.length === 0 && !isAdding && (
          <Text size="meta" tone="muted">
            {t('od_no_doctors')}
          </Text>
        )}
      </LoadState>
    </Section>
  );
}

/**
 * The language comes in as an argument, as this is a plain function that can't call the useText
 * hook.
 */
function factsOf(doctor: PlaceDoctor, lang: string): string {
  const { qualification, specialty, experienceYears, consultationFee, availableDays } = doctor;
  // Whatever is missing turns falsy and is filtered out, so no separator stands alone: a
  // qualification, no specialty and 5 years give two parts with one dot between them. Years or a
  // fee of 0 drop out in the same way.
  const facts = [
    qualification,
    specialty,
    experienceYears && atf('od_years', lang, { count: experienceYears }),
    consultationFee && formatRupees(consultationFee) + at('od_per_consultation', lang),
    doctorDays(availableDays, lang),
  ];
  return facts.filter(Boolean).join(' • ');
}

type NewDoctorProps = { placeId: string; reload: () => Promise<unknown>; onClose: () => void };

/**
 * The draft lives in this component, so cancelling unmounts it, and the next form starts empty.
 */
function NewDoctor({ placeId, reload, onClose }: NewDoctorProps) {
  const t = useText();
  const { lang } = useLanguage();
  const { busy, run } = useOwnerAction(reload, 'od_error_doctor');
  const [doctor, setDoctor] = useState(NO_DOCTOR);
  // Holds the English short names from DAY_SHORT, in the order in which they were tapped. Neither
  // the codes nor the translated labels are sent.
  const [days, setDays] = useState<string[]>([]);

  async function add() {
    // The name is the one thing that must be there, and spaces don't count as one. The other
    // fields may stay blank, which doctorData turns into null.
    if (!doctor.name.trim()) return showAlert(t('error'), t('od_error_fill_fields'));
    const send = () => addDoctor({ placeId, doctorData: { ...doctorData(doctor), availableDays: days } });
    // The form closes on success alone; otherwise it stays open with all that was typed.
    if (await run(send, 'od_doctor_added')) onClose();
  }

  return (
    <Stack gap="lg" pad="lg" radius={RADIUS.md} border={COLOR.lineStrong}>
      <DoctorFields doctor={doctor} onChange={setDoctor} />
      <Question label={t('od_available_days')}>
        <Row wrap gap="sm">
          {Object.entries(DAY_SHORT.en ?? {}).map(([code, day]) => {
            // Compared by the English name whatever language is shown, so a change of language
            // doesn't lose the choice.
            const chosen = days.includes(day);
            return (
              <Chip
                key={code}
                moduleKey="discover"
                role="switch"
                label={tDayShort(code, lang)}
                active={chosen}
                onPress={() => setDays(chosen ? days.filter((other) => other !== day) : [...days, day])}
              />
            );
          })}
        </Row>
      </Question>
      <Row gap="md">
        <Button grow look="outlined" color={COLOR.ink} label={t('cancel')} disabled={busy} onPress={onClose} />
        <Button grow color={MODULE.discover.dark} label={t('od_add_doctor')} busy={busy} onPress={add} />
      </Row>
    </Stack>
  );
}
