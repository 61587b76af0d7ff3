/*
 * Draws the inputs for one doctor and keeps no state: each change hands the parent a whole new
 * entry in which one key is replaced. The numbers stay strings as well, so that a field can be
 * empty while someone types. The parent turns the entry into what is sent.
 */
import { Field } from '@/design/basics/Field';
import { digitsOnly, NO_AUTOFILL, NUMERIC_INPUT } from '@/design/basics/inputPresets';
import { Row } from '@/design/basics/Stack';
import { type TextKey, useText } from '@/design/texts/discover';
import type { DoctorEntry } from './doctorEntry';

type Props = { doctor: DoctorEntry; onChange: (doctor: DoctorEntry) => void };

export function DoctorFields({ doctor, onChange }: Props) {
  const t = useText();
  // This returns an element and isn't used as a component. A component declared in here would be a
  // new type on each render, so the input would be mounted again and lose its focus at every
  // letter.
  const text = (key: keyof DoctorEntry, label: TextKey, maxLength: number) => (
    <Field
      label={t(label)}
      value={doctor[key]}
      onChangeText={(typed) => onChange({ ...doctor, [key]: typed })}
      maxLength={maxLength}
      {...NO_AUTOFILL}
    />
  );
  // Here the limit goes to digitsOnly and not to the field, so what reaches the entry has already
  // been filtered: up to 2 digits for the years and 7 for the fee.
  const number = (key: keyof DoctorEntry, label: TextKey, maxLength: number) => (
    <Field
      label={t(label)}
      value={doctor[key]}
      onChangeText={(typed) => onChange({ ...doctor, [key]: digitsOnly(typed, { maxLength }) })}
      {...NUMERIC_INPUT}
      style={{ flexGrow: 1, flexBasis: 130 }}
    />
  );
  return (
    <>
      {text('name', 'pd_doctor_name', 100)}
      {text('specialty', 'pd_doctor_specialty', 120)}
      {text('qualification', 'pd_doctor_qualification', 120)}
      <Row wrap align="flex-end" gap="md">
        {number('experienceYears', 'pd_doctor_experience', 2)}
        {number('consultationFee', 'pd_doctor_fee', 7)}
      </Row>
    </>
  );
}
