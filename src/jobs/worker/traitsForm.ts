/*
 * Turns a worker's stored profile and traits into one form, and sends that form back through
 * v3UpsertMyTraits. Pay is edited in rupees and stored in paise. Saving needs the stored traits
 * again, beside the form, because the preferences hold more than the perks that the form shows.
 */
import { PREF_OPTIONS } from '@/constants/jobs/skillVocabulary';
import { type MyTraits, v3UpsertMyTraits } from '@/lib/api/jobs/workerTraits';

/**
 * Zero stays 0 here and only a missing amount becomes null. Paise are rounded away: 49950 gives
 * 500, which is saved as 50000.
 */
const rupeesOf = (paise?: number | null) => (typeof paise === 'number' ? Math.round(paise / 100) : null);
const paiseOf = (rupees: number | null) => (rupees === null ? null : rupees * 100);
/**
 * The known perks decide which preference keys belong to this form, both when reading and when
 * saving.
 */
const PERKS = PREF_OPTIONS.map(({ value }) => value);

export const traitsFormOf = ({ profile, traits }: MyTraits) => ({
  languages: profile?.languages ?? [],
  availableFor: profile?.available_for ?? [],
  workHours: profile?.work_hours || 'flexible',
  pay: {
    min: rupeesOf(profile?.expected_pay_min_paise),
    max: rupeesOf(profile?.expected_pay_max_paise),
    unit: profile?.expected_pay_unit || 'per_day',
  },
  vehicles: traits.vehicles,
  shifts: traits.shifts,
  perks: PERKS.filter((perk) => traits.preferences[perk]),
});
export type TraitsForm = ReturnType<typeof traitsFormOf>;

/** Of the preferences it changes only the perks: the others are the wizard's. */
export function saveTraits({ pay, perks, ...answers }: TraitsForm, { traits }: MyTraits) {
  // These entries go back unchanged with the new ones. A perk that was switched off is in neither
  // list, so its key is left out rather than stored as false.
  const others = Object.entries(traits.preferences).filter(([key]) => !PERKS.includes(key));
  return v3UpsertMyTraits({
    ...answers,
    expectedPayMinPaise: paiseOf(pay.min),
    expectedPayMaxPaise: paiseOf(pay.max),
    expectedPayUnit: pay.unit,
    preferences: Object.fromEntries([...others, ...perks.map((perk) => [perk, true])]),
  });
}
