/** As typed. The fee is in rupees. */
export type DoctorEntry = Record<
  'name' | 'specialty' | 'qualification' | 'experienceYears' | 'consultationFee',
  string
>;

export const NO_DOCTOR: DoctorEntry = {
  name: '',
  specialty: '',
  qualification: '',
  experienceYears: '',
  consultationFee: '',
};

/** What is sent: nothing where nothing was typed. */
export function doctorData({ name, specialty, qualification, experienceYears, consultationFee }: DoctorEntry) {
  const number = (digits: string) => (digits ? Number(digits) : null);
  return {
    name: name.trim(),
    qualification: qualification.trim() || null,
    specialty: specialty.trim() || null,
    experienceYears: number(experienceYears),
    consultationFee: number(consultationFee),
  };
}
