import { StyleSheet, View } from 'react-native';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Field } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { at, type TextKey } from '@/design/texts/discover';
import { SPACE } from '@/design/theme/theme';
import type { DoctorEntry } from './doctorEntry';

type Props = { doctor: DoctorEntry; onChange: (doctor: DoctorEntry) => void };

export function DoctorFields({ doctor, onChange }: Props) {
  const { lang } = useLanguage();
  const text = (key: keyof DoctorEntry, label: TextKey, maxLength: number) => (
    <Field
      label={at(label, lang)}
      value={doctor[key]}
      onChangeText={(typed) => onChange({ ...doctor, [key]: typed })}
      maxLength={maxLength}
      {...NO_AUTOFILL}
      style={styles.text}
    />
  );
  const number = (key: keyof DoctorEntry, label: TextKey, maxLength: number) => (
    <Field
      label={at(label, lang)}
      value={doctor[key]}
      onChangeText={(typed) => onChange({ ...doctor, [key]: digitsOnly(typed, { maxLength }) })}
      {...NUMERIC_INPUT}
      style={styles.number}
    />
  );
  return (
    <>
      {text('name', 'pd_doctor_name', 100)}
      {text('specialty', 'pd_doctor_specialty', 120)}
      {text('qualification', 'pd_doctor_qualification', 120)}
      <View style={styles.pair}>
        {number('experienceYears', 'pd_doctor_experience', 2)}
        {number('consultationFee', 'pd_doctor_fee', 7)}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 0 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: SPACE.md },
  number: { flexGrow: 1, flexBasis: 130, marginTop: 0 },
});
