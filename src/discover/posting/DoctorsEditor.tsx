import { Keyboard } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';
import { DoctorFields } from '../fields/DoctorFields';
import { DoctorRow } from '../fields/DoctorRow';
import { NO_DOCTOR } from '../fields/doctorEntry';
import type { PlaceFormState } from './usePlaceForm';

/** Who practises at a place. They are saved together with it. */
export function DoctorsEditor({ form: { doctors, newDoctor }, change }: PlaceFormState) {
  const t = useText();

  function add() {
    const name = newDoctor.name.trim();
    if (!name) return showAlert(t('error'), t('pd_doctor_name_required'));
    change({ doctors: [...doctors, { ...newDoctor, name }], newDoctor: NO_DOCTOR });
    Keyboard.dismiss();
  }

  return (
    <Question label={t('pd_doctors_title')} help={t('pd_doctors_help')}>
      {doctors.map((doctor, place) => (
        <DoctorRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two doctors may have one name
          key={place}
          name={doctor.name}
          facts={[doctor.specialty, doctor.qualification].filter(Boolean).join(' · ')}
          onRemove={() => change({ doctors: doctors.filter((_, other) => other !== place) })}
        />
      ))}
      <DoctorFields doctor={newDoctor} onChange={(newDoctor) => change({ newDoctor })} />
      <Button look="outlined" color={MODULE.discover.dark} icon="add" label={t('pd_doctor_add')} onPress={add} />
      {doctors.length > 0 && (
        <Text size="meta" tone="muted">
          {[
            t(byCount('pd_doctors_count_many', doctors.length), {
              count: doctors.length,
            }),
            t('pd_doctor_saved_after'),
          ].join(' · ')}
        </Text>
      )}
    </Question>
  );
}
